#include "engine/device/qt/QtHttp.h"

#include <QPointer>

#include "engine/device/qt/HttpExchange.h"

namespace engine {
namespace {

/// A manager opens no more connections than this to one server and lets further requests wait. Some requests
/// stay open for minutes until the server has news, so none may stand in the way of others.
constexpr int RequestsPerManager = 6;

class QtHttpCall : public HttpCall {
public:
    explicit QtHttpCall(HttpExchange* exchange) : m_exchange(exchange) {}
    void Cancel() override {
        if (m_exchange) m_exchange->Cancel();
    }

private:
    QPointer<HttpExchange> m_exchange;
};

}  // namespace

std::shared_ptr<HttpCall> QtHttp::Send(const HttpRequest& request, Callback callback) {
    return std::make_shared<QtHttpCall>(new HttpExchange(FreeManager(), request, std::move(callback)));
}

QNetworkAccessManager& QtHttp::FreeManager() {
    for (const auto& manager : m_managers)
        if (manager->findChildren<HttpExchange*>(Qt::FindDirectChildrenOnly).size() < RequestsPerManager)
            return *manager;
    return *m_managers.emplace_back(std::make_unique<QNetworkAccessManager>());
}

}  // namespace engine
