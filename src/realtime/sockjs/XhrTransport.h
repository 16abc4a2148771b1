#pragma once

#include <QByteArrayList>

#include "realtime/sockjs/Timeout.h"
#include "realtime/sockjs/Transport.h"

namespace Trovenna {

/// Carries the frames over plain requests, where WebSocket isn't to be had: one whose answer brings a frame
/// in each line, again and again, and beside it one at a time with the messages that have gathered.
class AjaxBasedTransport : public ITransport {
public:
    ~AjaxBasedTransport() override { Close(); }

    void Send(const QByteArray& quoted) override;
    void Close() override;

protected:
    AjaxBasedTransport(const QUrl& session, const QString& receivePath);

private:
    // Milliseconds.
    static constexpr double PauseBetweenBatches = 25;
    static constexpr double PauseAfterNothing = 1000;  // for a server that doesn't hold requests back

    void Poll();
    void TakeFrames(const QByteArray& soFar);
    void OnPolled(const HttpAnswer& answer);
    void SendBatch();
    void OnSent(const HttpAnswer& answer);
    void Fail(const QString& reason);

    QUrl m_receiveUrl;
    QUrl m_sendUrl;
    bool m_isClosed = false;
    std::shared_ptr<HttpCall> m_poll;
    qsizetype m_bufferPosition = 0;  ///< in its answer: where the lines begin that aren't handed on yet
    bool m_hasNews = false;          ///< it has brought a frame
    Timeout m_pollPause;
    QByteArrayList m_waiting;
    std::shared_ptr<HttpCall> m_batch;  ///< none while nothing is on its way
    Timeout m_batchPause;
};

/// The server holds each answer back until it has news.
class XhrPollingTransport : public AjaxBasedTransport {
public:
    explicit XhrPollingTransport(const QUrl& session) : AjaxBasedTransport(session, "xhr") {}
};

/// The server keeps each answer open and writes one frame after another into it.
class XhrStreamingTransport : public AjaxBasedTransport {
public:
    explicit XhrStreamingTransport(const QUrl& session) : AjaxBasedTransport(session, "xhr_streaming") {}
};

}  // namespace Trovenna
