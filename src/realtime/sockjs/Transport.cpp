#include "realtime/sockjs/Transport.h"

#include "realtime/sockjs/WebSocketTransport.h"
#include "realtime/sockjs/XhrTransport.h"

namespace Trovenna {

const std::vector<ITransportFactory>& GetTransportFactories() {
    static const std::vector<ITransportFactory> factories{
        {"websocket", 2, [](const InfoDto& info) { return info.websocket; },
         [](const QUrl& session) -> std::unique_ptr<ITransport> {
             return std::make_unique<WebSocketTransport>(session);
         }},
        {"xhr-polling", 2, [](const InfoDto&) { return true; },
         [](const QUrl& session) -> std::unique_ptr<ITransport> {
             return std::make_unique<XhrPollingTransport>(session);
         }},
    };
    return factories;
}

QUrl AddPath(QUrl url, const QString& segment) {
    url.setPath(url.path() + '/' + segment);
    return url;
}

}  // namespace Trovenna
