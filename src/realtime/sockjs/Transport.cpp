#include "realtime/sockjs/Transport.h"

#include "realtime/sockjs/WebSocketTransport.h"
#include "realtime/sockjs/XhrTransport.h"

namespace Trovenna {

namespace {

template <class Transport>
std::unique_ptr<ITransport> BuildTransport(const QUrl& session) {
    return std::make_unique<Transport>(session);
}

}  // namespace

const std::vector<ITransportFactory>& TransportFactoryFactory::GetTransportFactories() {
    static const std::vector<ITransportFactory> factories{
        {"websocket", 2, [](const InfoDto& info) { return info.websocket; },
         BuildTransport<WebSocketTransport>},
        {"xhr-streaming", 2, [](const InfoDto&) { return false; }, BuildTransport<XhrStreamingTransport>},
        {"xhr-polling", 2, [](const InfoDto&) { return true; }, BuildTransport<XhrPollingTransport>},
    };
    return factories;
}

QUrl UriExtensions::AddPath(QUrl url, const QString& segment) {
    url.setPath(url.path() + '/' + segment);
    return url;
}

}  // namespace Trovenna
