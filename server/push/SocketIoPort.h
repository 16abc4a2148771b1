#pragma once

#include <QWebSocket>
#include <memory>
#include <vector>

namespace server {

/// Just enough Socket.IO for the preview scenes' trial: it lets clients into "/ws/battles" and pings them.
class SocketIoPort {
public:
    void Accept(std::unique_ptr<QWebSocket> socket);
    void Tick(qint64 now);
    void DropAll();

private:
    std::vector<std::unique_ptr<QWebSocket>> m_sockets;
    qint64 m_lastPing = 0;
};

}  // namespace server
