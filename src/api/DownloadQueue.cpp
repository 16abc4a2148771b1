#include "api/DownloadQueue.h"

#include <algorithm>

#include "engine/World.h"

namespace Trovenna {

namespace {

constexpr int AtATime = 6;

}  // namespace

void DownloadQueue::Add(const HttpRequest& request, const Http::Callback& answered) {
    Server& server = ServerOf(request.address);
    server.waiting.push_back({request, answered});
    SendNext(server);
}

void DownloadQueue::Prefer(const QString& address) {
    const auto isOther = [&](const Download& download) { return download.request.address != address; };
    std::ranges::stable_partition(ServerOf(address).waiting, isOther);
}

DownloadQueue::Server& DownloadQueue::ServerOf(const QString& address) {
    return m_servers[QUrl(address).resolved(QUrl("/"))];
}

void DownloadQueue::SendNext(Server& server) {
    if (server.waiting.empty() || server.sent == AtATime) return;
    const Download next = std::move(server.waiting.back());
    server.waiting.pop_back();
    ++server.sent;
    Device().http->Send(next.request, [this, &server, answered = next.answered](const HttpAnswer& answer) {
        --server.sent;
        SendNext(server);
        answered(answer);
    });
}

}  // namespace Trovenna
