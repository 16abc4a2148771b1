#pragma once

#include <QByteArray>
#include <QString>
#include <functional>
#include <memory>

namespace engine {

/// One WebSocket connection. All callbacks run on the main thread and never inside a call of this class;
/// none runs after the object is gone.
class WebSocket {
public:
    virtual ~WebSocket() = default;

    /// Connects to a ws or wss address. Ends in one call of `opened`, or of `closed` when it can't.
    virtual void Open(const QString& address) = 0;
    virtual void SendText(const QString& text) = 0;
    virtual void Ping() = 0;  ///< whoever is still there answers, see `ponged`
    virtual void Close(int code, const QString& reason) = 0;
    virtual bool IsOpen() const = 0;

    std::function<void()> opened;
    std::function<void(const QString& text)> textReceived;
    std::function<void()> ponged;

    /// Once for every Open, whoever closed. Code 1006 stands for a connection that ended without a goodbye.
    std::function<void(int code, const QString& reason)> closed;
};

class WebSockets {
public:
    virtual ~WebSockets() = default;
    virtual std::unique_ptr<WebSocket> Create() = 0;
};

}  // namespace engine
