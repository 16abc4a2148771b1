#pragma once

#include <QMap>
#include <QUrl>
#include <functional>
#include <memory>
#include <vector>

#include "realtime/sockjs/InfoReceiver.h"

namespace Trovenna {

/// One attempt to reach the server and, when it succeeds, the connection that follows. It begins when it is
/// made; the first frame tells that it succeeded.
class ITransport {
public:
    virtual ~ITransport() = default;

    /// Takes a message that is a JSON string already. Messages leave in the order of the calls.
    virtual void Send(const QByteArray& quoted) = 0;
    /// Asks for a sign of life, where a server needn't give one unasked. It comes as a heart-beat frame.
    virtual void Ping() {}
    /// Ends it. Nothing is told any more.
    virtual void Close() = 0;

    std::function<void(const QByteArray& frame)> messageReceived;
    std::function<void(int code, const QString& reason)> closed;
};

/// What the maker of a session tells one kind of transport. Our three kinds need none of it.
struct TransportOptions {
    QMap<QString, QString> Headers;
};

/// A kind of transport.
struct ITransportFactory {
    QString TransportName;
    int RoundTrips;  ///< how many an attempt may take
    bool (*Enabled)(const InfoDto& info);
    std::unique_ptr<ITransport> (*Build)(const QUrl& session, const TransportOptions& options);
    const ITransportFactory* FacadeTransport = nullptr;  ///< a kind that helps this one
};

/// The kinds that a session may try, in their order, and their helpers.
struct TransportCollection {
    std::vector<ITransportFactory> Main;
    std::vector<ITransportFactory> Facade;

    /// Those that the server takes and the whitelist names. An empty whitelist names all.
    static TransportCollection FilterToEnabled(const std::vector<ITransportFactory>& factories,
                                               const QStringList& whitelist, const InfoDto& info);
};

namespace TransportFactoryFactory {
/// All kinds, the best one first.
const std::vector<ITransportFactory>& GetTransportFactories();
}  // namespace TransportFactoryFactory

namespace UriExtensions {
/// The address with one more step at the end of its path.
QUrl AddPath(QUrl url, const QString& segment);
}  // namespace UriExtensions

}  // namespace Trovenna
