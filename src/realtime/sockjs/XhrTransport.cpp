/*
 * Carries a session over plain HTTP, with one request that waits for frames and another that
 * sends. Poll, TakeFrames and OnPolled form the receiving loop; Send, SendBatch and OnSent form
 * the sending one. Both stop when m_isClosed is set.
 */
#include "realtime/sockjs/XhrTransport.h"

namespace Trovenna {

AjaxBasedTransport::AjaxBasedTransport(const QUrl& session, const QString& receivePath)
    : m_receiveUrl(UriExtensions::AddPath(session, receivePath)),
      m_sendUrl(UriExtensions::AddPath(session, "xhr_send")) {
    Poll();
}

void AjaxBasedTransport::Close() {
    if (std::exchange(m_isClosed, true)) return;
    if (m_poll) m_poll->Cancel();
    if (m_batch) m_batch->Cancel();
    m_pollPause.Clear();
    m_batchPause.Clear();
}

void AjaxBasedTransport::Fail(const QString& reason) {
    // Closed first, so that the other request and both pauses are stopped before the listener
    // acts.
    Close();
    closed(1006, reason);
}

void AjaxBasedTransport::Poll() {
    // The position counts within one answer, so each poll starts again at zero.
    m_bufferPosition = 0;
    m_hasNews = false;
    HttpRequest request{.method = "POST", .address = m_receiveUrl.toString(QUrl::FullyEncoded)};
    request.received = [this](const QByteArray& soFar) { TakeFrames(soFar); };
    m_poll = Device().http->Send(request, [this](const HttpAnswer& answer) { OnPolled(answer); });
}

/// A line without its end waits for the rest.
void AjaxBasedTransport::TakeFrames(const QByteArray& soFar) {
    // Checked for every frame, because messageReceived may close the transport.
    while (!m_isClosed) {
        const qsizetype end = soFar.indexOf('\n', m_bufferPosition);
        if (end < 0) return;
        const QByteArray frame = soFar.sliced(m_bufferPosition, end - m_bufferPosition);
        m_bufferPosition = end + 1;
        if (frame.isEmpty()) continue;
        m_hasNews = true;
        messageReceived(frame);
    }
}

void AjaxBasedTransport::OnPolled(const HttpAnswer& answer) {
    if (answer.status != 200) return Fail("permanent");
    // The body holds the frames already taken as well; m_bufferPosition skips those.
    TakeFrames(answer.body);
    if (m_isClosed) return;
    if (m_hasNews)
        Poll();
    else
        m_pollPause.Set(PauseAfterNothing, [this] { Poll(); });
}

void AjaxBasedTransport::Send(const QByteArray& quoted) {
    m_waiting << quoted;
    // With one batch under way at a time, messages can't overtake each other. Those that come
    // meanwhile wait for the next batch.
    if (!m_batch && !m_batchPause.IsRunning()) SendBatch();
}

void AjaxBasedTransport::SendBatch() {
    if (m_waiting.isEmpty() || m_isClosed) return;
    HttpRequest request{.method = "POST", .address = m_sendUrl.toString(QUrl::FullyEncoded)};
    request.SetHeader("Content-type", "text/plain");
    request.body = '[' + std::exchange(m_waiting, {}).join(',') + ']';
    m_batch = Device().http->Send(request, [this](const HttpAnswer& answer) { OnSent(answer); });
}

void AjaxBasedTransport::OnSent(const HttpAnswer& answer) {
    // Must be cleared, or Send would take the batch for a running one and never start another.
    m_batch = nullptr;
    if (answer.status != 200 && answer.status != 204)
        return Fail("Sending error: http status " + QString::number(answer.status));
    m_batchPause.Set(PauseBetweenBatches, [this] { SendBatch(); });
}

}  // namespace Trovenna
