#include "core/GameServerTime.h"

#include "api/NetworkManager.h"
#include "api/ServerRequest.h"
#include "engine/data/Json.h"

namespace Trovenna {

qint64 GameServerTime::Milliseconds() const {
    return miliseconds + qint64((Device().time->SinceStart() - m_toldAt) * 1000);
}

void GameServerTime::SetCurrentMilliseconds(qint64 milliseconds) {
    miliseconds = milliseconds;
    m_toldAt = Device().time->SinceStart();
}

void GameServerTime::SyncGameServerTime() {
    ServerRequest(METHODE::GET, API::GetCurrentTime)
        .Send(RequestCallback(this, &GameServerTime::GetTime).Silently());
}

void GameServerTime::CheckServerConnection() {
    const NetworkManager& server = *NetworkManager::Instance();
    WebRequestManager::Instance()->Probe(server.GetURL(API::GetCurrentTime), server.CreateHeaders(true));
}

void GameServerTime::GetTime(bool, int code, const QByteArray& body) {
    if (code != 200) return;
    const qint64 now = Json::Parse(body)["current_time"].ToLong();
    if (now > 0) SetCurrentMilliseconds(now);
}

}  // namespace Trovenna
