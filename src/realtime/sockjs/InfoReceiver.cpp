/*
 * Asks a SockJS server for its info and reports it once, with the milliseconds that took. The
 * answer and the time limit both end in Finish, which stops the other before it tells; a failure,
 * a timeout or an unreadable answer gives no info.
 */
#include "realtime/sockjs/InfoReceiver.h"

#include "engine/data/Json.h"
#include "realtime/sockjs/Transport.h"

namespace Trovenna {

std::optional<InfoDto> InfoDto::Parse(const QByteArray& text) {
    const Json json = Json::Parse(text);
    if (!json.IsObject()) return {};
    InfoDto info{.BaseUrl = json["BaseUrl"].ToText(),
                 .Entropy = json["entropy"].ToLong(),
                 .CookieNeeded = json["cookie_needed"].ToBool(),
                 .WebSocket = json["websocket"].ToBool()};
    for (const Json& origin : json["origins"].Elements()) info.Origins << origin.ToText();
    return info;
}

InfoReceiver::InfoReceiver(const QUrl& baseUrl, Finished finished)
    : m_finished(std::move(finished)), m_begin(Device().time->SinceStart()) {
    QUrl address = UriExtensions::AddPath(baseUrl, "info");
    // The time makes each address a new one, so no cache can answer in the server's place.
    address.setQuery("t=" + QString::number(Device().time->UnixMilliseconds()));

    HttpRequest request;
    request.address = address.toString(QUrl::FullyEncoded);
    m_call = Device().http->Send(request, [this](const HttpAnswer& answer) {
        Finish(answer.outcome == HttpAnswer::Success ? InfoDto::Parse(answer.body) : std::nullopt);
    });
    m_limit.SetLimit(Timeout, [this] { Finish({}); });
}

InfoReceiver::~InfoReceiver() {
    // The callback holds a bare pointer to this, so the call mustn't outlive it.
    m_call->Cancel();
}

void InfoReceiver::Finish(const std::optional<InfoDto>& info) {
    m_limit.Clear();
    m_call->Cancel();
    // Counted from the construction: 0.25 seconds are told as 250.
    const double seconds = Device().time->SinceStart() - m_begin;
    // Whoever is told may let go of this.
    std::exchange(m_finished, nullptr)(info, qint64(seconds * 1000));
}

}  // namespace Trovenna
