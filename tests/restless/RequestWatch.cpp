/*
 * Passes requests on to the real network, and keeps in m_twice those that change something and
 * repeat, judged by method, address, body and form.
 */
#include "restless/RequestWatch.h"

#include <QRegularExpression>
#include <QUrl>

using namespace engine;

namespace {

/// Signing in, the push connection, subscriptions, marking mail as read, asking about adverts and the
/// player's picture cost nothing.
bool ChangesSomething(const HttpRequest& request) {
    static const QRegularExpression harmless(
        "/(stomp|fcm|auth)/|/read(-all)?$|/track-view$|/user/update-information$");
    return request.method != "GET" && !QUrl(request.address).path().contains(harmless);
}

}  // namespace

std::shared_ptr<HttpCall> RequestWatch::Send(const HttpRequest& request, Callback callback) {
    if (!ChangesSomething(request)) return m_network->Send(request, std::move(callback));

    QString whole = QString::fromUtf8(request.method + ' ' + request.address.toUtf8() + ' ' + request.body);
    // Just the first 40 bytes of a value count, so forms that differ later pass for twins.
    for (const HttpFormField& field : request.form) whole += QString::fromUtf8(' ' + field.value.left(40));
    if (m_onTheWay.contains(whole) || m_sinceMove.contains(whole)) m_twice << whole;
    m_onTheWay << whole;
    m_sinceMove << whole;
    return m_network->Send(request, [this, whole, callback = std::move(callback)](const HttpAnswer& answer) {
        // Comes before the callback, so that a repeat sent from there counts through m_sinceMove
        // alone.
        m_onTheWay.remove(whole);
        callback(answer);
    });
}
