/*
 * Holds the table of transport kinds and picks from it those that a session may try. SockJS takes
 * the picked factories from the front and calls their Build with an address made by AddPath.
 */
#include "realtime/sockjs/Transport.h"

#include "realtime/sockjs/WebSocketTransport.h"
#include "realtime/sockjs/XhrTransport.h"

namespace Trovenna {

namespace {

template <class Transport>
std::unique_ptr<ITransport> BuildTransport(const QUrl& session, const TransportOptions&) {
    return std::make_unique<Transport>(session);
}

}  // namespace

const std::vector<ITransportFactory>& TransportFactoryFactory::GetTransportFactories() {
    // The order here is the order of the attempts. "xhr-streaming" refuses whatever the info says,
    // so it isn't tried even when the whitelist names it.
    static const std::vector<ITransportFactory> factories{
        {"websocket", 2, [](const InfoDto& info) { return info.WebSocket; },
         BuildTransport<WebSocketTransport>},
        {"xhr-streaming", 2, [](const InfoDto&) { return false; }, BuildTransport<XhrStreamingTransport>},
        {"xhr-polling", 2, [](const InfoDto&) { return true; }, BuildTransport<XhrPollingTransport>},
    };
    return factories;
}

TransportCollection TransportCollection::FilterToEnabled(const std::vector<ITransportFactory>& factories,
                                                         const QStringList& whitelist, const InfoDto& info) {
    TransportCollection enabled;
    for (const ITransportFactory& factory : factories) {
        // The whitelist can only narrow the choice. If nothing remains, the session ends with code
        // 2000.
        const bool isWanted = whitelist.isEmpty() || whitelist.contains(factory.TransportName);
        if (!isWanted || !factory.Enabled(info)) continue;
        enabled.Main.push_back(factory);
        if (factory.FacadeTransport) enabled.Facade.push_back(*factory.FacadeTransport);
    }
    return enabled;
}

QUrl UriExtensions::AddPath(QUrl url, const QString& segment) {
    // "/echo" with "websocket" or with "/websocket" gives "/echo/websocket".
    url.setPath(url.path() + (segment.startsWith('/') ? segment : '/' + segment));
    return url;
}

}  // namespace Trovenna
