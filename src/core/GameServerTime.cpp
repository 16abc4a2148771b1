/*
 * Keeps the server's time as the value told last plus the real time that has passed since.
 * SyncGameServerTime notes when it asks, and GetTime passes a usable answer with that moment to
 * SetCurrentMilliseconds. The clock then moves only as far as the answer proves it wrong.
 */
#include "core/GameServerTime.h"

#include <algorithm>

#include "api/NetworkManager.h"
#include "api/ServerRequest.h"
#include "engine/data/Json.h"

namespace Trovenna {

qint64 GameServerTime::Milliseconds() const {
    return miliseconds + qint64((Device().time->SinceStart() - m_toldAt) * 1000);
}

void GameServerTime::SetCurrentMilliseconds(qint64 milliseconds, double askedAt) {
    const double now = Device().time->SinceStart();
    const qint64 latest = milliseconds + qint64((now - askedAt) * 1000);
    // Asked at 5 s, answered 10000 at 7 s: the true time is between 10000 and 12000. A clock at
    // 11000 stays, 9000 becomes 10000, 12500 becomes 12000. This must come before m_toldAt
    // changes, since Milliseconds() counts from it.
    miliseconds = std::clamp(Milliseconds(), milliseconds, latest);
    m_toldAt = now;
}

void GameServerTime::SyncGameServerTime() {
    const auto take = [this, askedAt = Device().time->SinceStart()](bool, int code, const QByteArray& body) {
        GetTime(askedAt, code, body);
    };
    ServerRequest(METHODE::GET, API::GetCurrentTime).Send(RequestCallback(this, take).Silently());
}

void GameServerTime::CheckServerConnection() {
    const NetworkManager& server = *NetworkManager::Instance();
    WebRequestManager::Instance()->Probe(server.GetURL(API::GetCurrentTime), server.CreateHeaders(true));
}

void GameServerTime::GetTime(double askedAt, int code, const QByteArray& body) {
    if (code != 200) return;
    const qint64 now = Json::Parse(body)["current_time"].ToLong();
    if (now > 0) SetCurrentMilliseconds(now, askedAt);
}

}  // namespace Trovenna
