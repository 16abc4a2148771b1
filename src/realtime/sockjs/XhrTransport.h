#pragma once

#include <QByteArrayList>

#include "realtime/sockjs/Timeout.h"
#include "realtime/sockjs/Transport.h"

namespace Trovenna {

/// Carries the frames over plain requests, where WebSocket isn't to be had: one that the server holds back
/// until it has news, again and again, and beside it one at a time with the messages that have gathered.
class XhrPollingTransport : public ITransport {
public:
    explicit XhrPollingTransport(const QUrl& session);
    ~XhrPollingTransport() override { Close(); }

    void Send(const QByteArray& quoted) override;
    void Close() override;

private:
    // Milliseconds.
    static constexpr double PauseBetweenBatches = 25;
    static constexpr double PauseAfterNothing = 1000;  // for a server that doesn't hold requests back

    void Poll();
    void OnPolled(const HttpAnswer& answer);
    void SendBatch();
    void OnSent(const HttpAnswer& answer);
    void Fail(const QString& reason);

    QUrl m_session;
    bool m_isClosed = false;
    std::shared_ptr<HttpCall> m_poll;
    Timeout m_pollPause;
    QByteArrayList m_waiting;
    std::shared_ptr<HttpCall> m_batch;  ///< none while nothing is on its way
    Timeout m_batchPause;
};

}  // namespace Trovenna
