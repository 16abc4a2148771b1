#include "realtime/sockjs/XhrTransport.h"

namespace Trovenna {

XhrPollingTransport::XhrPollingTransport(const QUrl& session) : m_session(session) {
    Poll();
}

void XhrPollingTransport::Close() {
    if (std::exchange(m_isClosed, true)) return;
    if (m_poll) m_poll->Cancel();
    if (m_batch) m_batch->Cancel();
    m_pollPause.Clear();
    m_batchPause.Clear();
}

void XhrPollingTransport::Fail(const QString& reason) {
    Close();
    closed(1006, reason);
}

void XhrPollingTransport::Poll() {
    HttpRequest request{.method = "POST", .address = AddPath(m_session, "xhr").toString(QUrl::FullyEncoded)};
    m_poll = Device().http->Send(request, [this](const HttpAnswer& answer) { OnPolled(answer); });
}

void XhrPollingTransport::OnPolled(const HttpAnswer& answer) {
    if (answer.status != 200) return Fail("permanent");

    bool isEmpty = true;
    for (const QByteArray& frame : answer.body.split('\n')) {
        if (frame.isEmpty()) continue;
        isEmpty = false;
        messageReceived(frame);
        if (m_isClosed) return;
    }
    if (isEmpty)
        m_pollPause.Set(PauseAfterNothing, [this] { Poll(); });
    else
        Poll();
}

void XhrPollingTransport::Send(const QByteArray& quoted) {
    m_waiting << quoted;
    if (!m_batch && !m_batchPause.IsRunning()) SendBatch();
}

void XhrPollingTransport::SendBatch() {
    if (m_waiting.isEmpty() || m_isClosed) return;
    HttpRequest request{.method = "POST",
                        .address = AddPath(m_session, "xhr_send").toString(QUrl::FullyEncoded)};
    request.SetHeader("Content-type", "text/plain");
    request.body = '[' + std::exchange(m_waiting, {}).join(',') + ']';
    m_batch = Device().http->Send(request, [this](const HttpAnswer& answer) { OnSent(answer); });
}

void XhrPollingTransport::OnSent(const HttpAnswer& answer) {
    m_batch = nullptr;
    if (answer.status != 200 && answer.status != 204)
        return Fail("Sending error: http status " + QString::number(answer.status));
    m_batchPause.Set(PauseBetweenBatches, [this] { SendBatch(); });
}

}  // namespace Trovenna
