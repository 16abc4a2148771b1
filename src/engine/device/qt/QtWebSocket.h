#pragma once

#include <QWebSocket>
#include <memory>

#include "engine/device/WebSocket.h"

namespace engine {

/// A WebSocket over Qt's. Opening it again ends the connection that is on.
class QtWebSocket : public QObject, public WebSocket {
public:
    void Open(const QString& address) override;
    void SendText(const QString& text) override;
    void Ping() override;
    void Close(int code, const QString& reason) override;
    bool IsOpen() const override;

private:
    void Drop(int code, const QString& reason);
    void End();

    std::unique_ptr<QWebSocket> m_socket;  ///< none while there is nothing to report any more
    QString m_error;                       ///< why the connection broke; empty when it was closed properly
};

class QtWebSockets : public WebSockets {
public:
    std::unique_ptr<WebSocket> Create() override { return std::make_unique<QtWebSocket>(); }
};

}  // namespace engine
