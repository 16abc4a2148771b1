/*
 * Carries one HTTP request to its end on Qt's network manager and calls the callback at most once.
 * The constructor starts the timers and queues Start, which checks the request; SendTo sends it,
 * ReadBody gathers the answer, and Finish either judges it or lets Redirect go back to SendTo.
 * Failure, success and cancelling all meet in End, which drops the reply and has the object
 * deleted later. A null m_reply after a step means that the exchange is over.
 */
#include "engine/device/qt/HttpExchange.h"

#include <algorithm>

#include "engine/device/qt/HttpForm.h"
#include "engine/device/qt/SingleUseBody.h"

namespace engine {
namespace {

constexpr int MaxRedirects = 20;

// Bytes from 0x80 on are refused whether char is signed or not: they are either negative or above
// 0x7f.
bool IsToken(const QByteArray& text) {
    return !text.isEmpty() && std::all_of(text.begin(), text.end(), [](char c) {
        return c > ' ' && c < 0x7f && !strchr("()<>@,;:\\\"/[]?={}", c);
    });
}

// A line break in a value would end the header and let the rest pass for another one.
bool IsHeader(const HttpHeader& header) {
    return IsToken(header.name) && std::none_of(header.value.begin(), header.value.end(),
                                                [](char c) { return c == '\r' || c == '\n' || c == '\0'; });
}

bool IsWebAddress(const QUrl& address) {
    return (address.scheme() == u"http" || address.scheme() == u"https") && !address.host().isEmpty();
}

// Others of the 3xx range, such as 304, are handed to the caller as answers.
bool IsRedirect(int status) {
    return status == 301 || status == 302 || status == 303 || status == 307 || status == 308;
}

/// The same machine may have another server on another port.
bool IsSameServer(const QUrl& a, const QUrl& b) {
    // A missing port stands for the scheme's own, so https without a port equals https on 443 but
    // not on 8443.
    const auto port = [](const QUrl& address) {
        return address.port(address.scheme() == u"https" ? 443 : 80);
    };
    return a.scheme() == b.scheme() && a.host() == b.host() && port(a) == port(b);
}

QString CharsetOf(const QByteArray& contentType) {
    const QList<QByteArray> parameters = contentType.split(';');
    // The first piece is the media type itself and is skipped: text/html; Charset="UTF-8" gives
    // UTF-8.
    for (const QByteArray& parameter : parameters.mid(1)) {
        const qsizetype equals = parameter.indexOf('=');
        if (parameter.left(equals).trimmed().compare("charset", Qt::CaseInsensitive) == 0)
            return QString::fromLatin1(parameter.mid(equals + 1).trimmed().replace('"', ""));
    }
    return {};
}

}  // namespace

HttpExchange::HttpExchange(QNetworkAccessManager& manager, const HttpRequest& request,
                           Http::Callback answered)
    : QObject(&manager), m_manager(manager), m_request(request), m_answered(std::move(answered)) {
    // An empty callback means a finished or cancelled exchange to Start, so a caller that wants no
    // answer gets one that does nothing.
    if (!m_answered) m_answered = [](const HttpAnswer&) {};
    if (!m_request.form.empty()) {
        const HttpForm form(m_request.form);
        m_request.body = form.body;
        m_request.SetHeader("Content-Type", form.contentType);
    }
    // This limit spans the whole exchange, redirects included, and is never restarted. The one for
    // silence starts anew whenever bytes of a body arrive.
    FailAfter(m_request.timeout, m_timeout);
    FailAfter(m_request.longestSilence, m_silence);

    // Whatever comes of it, the caller hears of it only after it has its call in hand.
    QMetaObject::invokeMethod(this, &HttpExchange::Start, Qt::QueuedConnection);
}

void HttpExchange::FailAfter(double seconds, QTimer& timer) {
    // Zero or less means no limit.
    if (seconds <= 0) return;
    timer.setSingleShot(true);
    connect(&timer, &QTimer::timeout, this, [this] { Fail("no answer in time"); });
    timer.start(int(seconds * 1000));
}

void HttpExchange::Cancel() {
    // With the callback gone first, End tells nobody.
    m_answered = nullptr;
    End({});
}

void HttpExchange::Start() {
    // The queued call still comes when the exchange was cancelled or timed out before it; nothing
    // may be sent then.
    if (!m_answered) return;
    if (!IsToken(m_request.method)) return Fail("not a method");
    if (!std::all_of(m_request.headers.begin(), m_request.headers.end(), IsHeader))
        return Fail("not a header");
    SendTo(QUrl::fromEncoded(m_request.address.toUtf8()));
}

void HttpExchange::SendTo(const QUrl& address) {
    if (!IsWebAddress(address)) return Fail("not an address of the web");

    QNetworkRequest request(address);
    // Qt must not follow redirects by itself, or the rules in Redirect would be passed by. Cookies
    // are neither sent nor stored.
    request.setAttribute(QNetworkRequest::RedirectPolicyAttribute, QNetworkRequest::ManualRedirectPolicy);
    request.setAttribute(QNetworkRequest::CookieLoadControlAttribute, QNetworkRequest::Manual);
    request.setAttribute(QNetworkRequest::CookieSaveControlAttribute, QNetworkRequest::Manual);
    // Qt would lose requests over HTTP/2 when the server ends the connection.
    request.setAttribute(QNetworkRequest::Http2AllowedAttribute, false);
    request.setDecompressedSafetyCheckThreshold(m_request.maxSize);  // or Qt unpacks it all before we see any
    for (const HttpHeader& header : m_request.headers) request.setRawHeader(header.name, header.value);

    // Only a GET without a body goes without a device; a POST with an empty body still gets one.
    const bool changesNothing = m_request.method == "GET" && m_request.body.isEmpty();
    auto* const body = changesNothing ? nullptr : new SingleUseBody(m_request.body);
    m_reply = m_manager.sendCustomRequest(request, m_request.method, body);
    m_reply->setParent(this);
    // The body has to last as long as the reply that reads from it.
    if (body) body->setParent(m_reply);

    connect(m_reply, &QNetworkReply::requestSent, this, [this] { m_hasLeft = true; });
    connect(m_reply, &QNetworkReply::readyRead, this, &HttpExchange::ReadBody);
    connect(m_reply, &QNetworkReply::finished, this, &HttpExchange::Finish);
}

void HttpExchange::ReadBody() {
    const qsizetype before = m_body.size();
    char piece[16384];
    while (true) {
        const qint64 size = m_reply->read(piece, sizeof piece);
        if (size <= 0) break;
        // Tested before appending, so the kept body never exceeds maxSize.
        if (m_body.size() + size > m_request.maxSize) return Fail("the answer is too long");
        m_body.append(piece, size);
    }
    if (m_body.size() > before && m_silence.isActive()) m_silence.start();
    // The listener gets the whole body so far, not just the new piece, and only from a 200: pages
    // of errors and redirects don't reach it.
    if (m_request.received && m_body.size() > before &&
        m_reply->attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt() == 200)
        m_request.received(m_body);
}

void HttpExchange::Finish() {
    ReadBody();
    // Reading the rest may have ended the exchange, by an answer that is too long or a listener
    // that cancelled.
    if (!m_reply) return;

    const int status = m_reply->attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt();
    const QByteArray location = m_reply->rawHeader("Location");
    // Location may be relative and is resolved against the address that answered. Without one the
    // redirect counts as a plain answer.
    if (IsRedirect(status) && !location.isEmpty())
        return Redirect(m_reply->url().resolved(QUrl::fromEncoded(location)));

    // An error that the status doesn't explain means that the answer is not whole.
    const bool explained = status >= 400 && m_reply->error() >= QNetworkReply::ContentAccessDenied;
    // A 404 that Qt reports as content not found is explained and goes on as an answer; a 200 with
    // a lost connection fails. Status 0 means that no answer came at all. The host's name is taken
    // out of the message.
    if (status == 0 || (m_reply->error() != QNetworkReply::NoError && !explained))
        return Fail(m_reply->errorString().remove(m_reply->url().host()), HasLeft());
    if (IsCutOff()) return Fail("the answer was cut off");

    HttpAnswer answer;
    answer.outcome = status < 400 ? HttpAnswer::Success : HttpAnswer::ProtocolError;
    answer.status = status;
    answer.body = m_body;
    answer.charset = CharsetOf(m_reply->rawHeader("Content-Type"));
    if (status >= 400)
        answer.error = m_reply->attribute(QNetworkRequest::HttpReasonPhraseAttribute).toString();
    End(answer);
}

/// Qt tells it only of requests with a body. Of the others that is sure which found nobody.
bool HttpExchange::HasLeft() const {
    const QNetworkReply::NetworkError error = m_reply->error();
    const bool foundNobody =
        error == QNetworkReply::ConnectionRefusedError || error == QNetworkReply::HostNotFoundError;
    return m_hasLeft || (m_request.body.isEmpty() && !foundNobody);
}

/// Qt sometimes takes the end of an unencrypted connection for the end of the answer.
bool HttpExchange::IsCutOff() const {
    const QVariant announced = m_reply->header(QNetworkRequest::ContentLengthHeader);
    const int status = m_reply->attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt();
    // Answers to HEAD and those with 304 may announce a length without sending a body. Otherwise
    // 600 bytes of an announced 1000 are a cut-off answer; without an announcement nothing can be
    // told.
    const bool hasBody = m_request.method != "HEAD" && status != 304;
    return hasBody && announced.isValid() && m_body.size() < announced.toLongLong();
}

/// As in a browser, except that what was made for one server, such as a token or a password, never reaches
/// another.
void HttpExchange::Redirect(const QUrl& address) {
    const QUrl from = m_reply->url();
    const int status = m_reply->attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt();
    // The twentieth redirect is still followed, the twenty-first fails.
    if (++m_redirects > MaxRedirects) return Fail("redirected too often");
    if (from.scheme() == u"https" && address.scheme() != u"https")
        return Fail("redirected to an open connection");

    const auto drop = [this](auto&& isUnwanted) { std::erase_if(m_request.headers, isUnwanted); };
    // A POST answered with 302 goes on as a GET without body and Content-Type; 307 and 308 keep
    // method and body.
    if (status < 307 && m_request.method != "GET" && m_request.method != "HEAD") {
        m_request.method = "GET";
        m_request.body.clear();
        drop([](const HttpHeader& header) { return header.name.toLower() == "content-type"; });
    }
    if (!IsSameServer(from, address)) {
        if (!m_request.body.isEmpty())
            return Fail("redirected to another server, which must not get the body");
        // The headers are removed from the request itself, so they stay away even if a later
        // redirect leads back to the first server.
        drop([](const HttpHeader& header) {
            const QByteArray name = header.name.toLower();
            return name != "accept" && name != "content-type";
        });
    }

    m_reply->deleteLater();
    m_body.clear();
    // A server has already had the request, so a failure further on must not look as if nothing
    // was sent.
    m_hasLeft = true;
    SendTo(address);
}

void HttpExchange::Fail(const QString& why, bool hasLeft) {
    HttpAnswer answer;
    answer.error = why;
    answer.hasLeft = hasLeft;
    End(answer);
}

void HttpExchange::End(const HttpAnswer& answer) {
    m_timeout.stop();
    m_silence.stop();
    if (m_reply) {
        // Disconnecting comes first, because abort emits finished and would lead back into Finish.
        // The reply is a child of this object and is deleted with it.
        m_reply->disconnect(this);
        m_reply->abort();
        m_reply = nullptr;
    }
    deleteLater();
    // The callback is taken out before it is called, so a second End finds none.
    if (const auto answered = std::exchange(m_answered, nullptr)) answered(answer);
}

}  // namespace engine
