#pragma once

#include <memory>
#include <vector>

#include "server/push/SockJsSession.h"

namespace server {

/// The address of the push connection: says what it offers and opens sessions on it.
class SockJsPort {
public:
    std::function<void(std::shared_ptr<SockJsSession>)> onOpen;

    bool offersWebSocket = true;

    /// Paths are those below the port's own address.
    void Handle(const Request& request, const Reply& reply);
    bool AcceptsWebSocket(const QStringList& path) const;
    void Accept(std::unique_ptr<QWebSocket> socket);

    void Tick(qint64 now);
    void SetSilent(bool silent);
    void DropAll();
    void SendFrameToAll(const QString& frame);

private:
    void Open(const std::shared_ptr<SockJsSession>& session);

    std::vector<std::shared_ptr<SockJsSession>> m_sessions;
    QHash<QString, std::shared_ptr<XhrSession>> m_polled;  // by the id that the client gave
    bool m_silent = false;
};

}  // namespace server
