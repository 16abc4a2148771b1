#pragma once

#include <QStringList>
#include <QWebSocket>
#include <functional>
#include <memory>

#include "server/http/HttpPort.h"

namespace server {

/// One client of the push connection. Frames wait in a queue until the transport can carry them.
class SockJsSession {
public:
    std::function<void(const QString& message)> onMessage;

    virtual ~SockJsSession() = default;

    void Send(const QString& message);
    void SendFrame(const QString& frame);  // as it is, also when it is none of SockJS
    void Close(int code, const QString& reason);
    virtual void Drop() = 0;  // cuts the connection without a word
    virtual void Tick(qint64 now) = 0;

    void SetSilent(bool silent);  // a silent session takes messages and answers nothing

    bool IsClosed() const { return m_isClosed; }
    virtual bool IsGone() const = 0;  // closed, and the client knows or will never ask

protected:
    static constexpr qint64 HeartBeat = 25'000;

    /// Passes the client's messages on; false when the text is not what SockJS sends.
    bool Receive(const QByteArray& json);
    void Release();  // lets the waiting frames go, unless the session is silent
    virtual void Flush() = 0;

    QStringList m_frames;
    bool m_isClosed = false;

private:
    bool m_silent = false;
};

class WebSocketSession : public SockJsSession {
public:
    explicit WebSocketSession(std::unique_ptr<QWebSocket> socket);
    void Drop() override;
    void Tick(qint64 now) override;
    bool IsGone() const override { return m_socket->state() == QAbstractSocket::UnconnectedState; }

private:
    void Flush() override;

    std::unique_ptr<QWebSocket> m_socket;
    qint64 m_lastBeat = 0;
};

/// Its client asks again and again; a request without news is held back until there are some.
class XhrSession : public SockJsSession {
public:
    void Poll(const Reply& reply);
    Answer Take(const QByteArray& messages);
    void Drop() override;
    void Tick(qint64 now) override;
    bool IsGone() const override { return m_isClosed && m_frames.isEmpty(); }

private:
    static constexpr qint64 Patience = 10'000;  // without a request, before the client counts as gone

    void Flush() override;

    std::optional<Reply> m_waiting;
    std::optional<qint64> m_since;  // when the client began to wait, or stopped asking
};

}  // namespace server
