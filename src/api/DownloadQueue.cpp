/*
 * Holds downloads back per server and sends another whenever one is added or answered. Add and
 * Prefer keep each waiting list in order of frame, latest last, and SendNext relies on that order
 * to find the newest group.
 */
#include "api/DownloadQueue.h"

#include <algorithm>

#include "engine/World.h"

namespace Trovenna {

namespace {

constexpr int AtATime = 6;

}  // namespace

void DownloadQueue::Add(const HttpRequest& request, const Http::Callback& answered) {
    Server& server = ServerOf(request.address);
    server.waiting.push_back({request, answered, World::Current().Frame()});
    SendNext(server);
}

void DownloadQueue::Prefer(const QString& address) {
    const auto isOther = [&](const Download& download) { return download.request.address != address; };
    // Moves the downloads of this address to the end, keeps the order of the others, and gives
    // back the moved ones, which then count as asked for in this frame. One that is already sent
    // is no longer in the list.
    for (Download& download : std::ranges::stable_partition(ServerOf(address).waiting, isOther))
        download.frame = World::Current().Frame();
}

DownloadQueue::Server& DownloadQueue::ServerOf(const QString& address) {
    return m_servers[QUrl(address).resolved(QUrl("/"))];
}

void DownloadQueue::SendNext(Server& server) {
    if (server.waiting.empty() || server.sent == AtATime) return;
    // With frames 7, 7, 9, 9 waiting, the third goes first, then the fourth, then the two of frame
    // 7 in turn.
    const auto first = std::ranges::find(server.waiting, server.waiting.back().frame, &Download::frame);
    const Download next = std::move(*first);
    server.waiting.erase(first);
    ++server.sent;
    // The reference to `server` stays valid because a std::map doesn't move its entries when
    // others are added.
    Device().http->Send(next.request, [this, &server, answered = next.answered](const HttpAnswer& answer) {
        --server.sent;
        // The free place is filled before `answered` runs, so what that adds can't take it from a
        // download that already waits.
        SendNext(server);
        answered(answer);
    });
}

}  // namespace Trovenna
