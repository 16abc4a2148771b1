#include "race/scene/LiveConnection.h"

#include "core/GameServerTime.h"
#include "race/playback/GameRecorderController.h"
#include "race/scene/RaceEnding.h"
#include "race/scene/RaceLoader.h"
#include "race/scene/RaceResult.h"
#include "race/scene/RaceStart.h"
#include "race/ui/UIIngameController.h"
#include "realtime/ConnectionSignals.h"
#include "realtime/RealtimeScreens.h"
#include "realtime/WebSocketComponent.h"

namespace Trovenna {

void LiveConnection::OnCreated() {
    Signals::Get<OnSocketConnectedSignal>().AddListener(this, &LiveConnection::OnSocketConnected);
    Signals::Get<OnSocketErrorSignal>().AddListener(this, [this](const QString&) { OnSocketError(); });
    Signals::Get<OnSocketUpdateSignal>().AddListener(this, [this] { Panels().ShowErrorLoading(false); });
    Signals::Get<OnLiveRaceFrame>().AddListener(
        this, [this](const SocketRaceData& frame, bool) { OnFrame(frame); });

    if (const WebSocketComponent* socket = WebSocketComponent::Instance()) {
        if (socket->isError()) OnSocketError();
    } else {
        for (const Template& service : RealtimeScreens().managers) service.Instantiate();
        WebSocketComponent::Instance()->OnRunSocketJs();
    }
}

void LiveConnection::OnDestroyed() {
    WebSocketComponent* socket = WebSocketComponent::Instance();
    if (!socket || m_subscribed.isEmpty()) return;
    socket->OnUnsubLiveSpecialRace(m_subscribed);
    socket->OnUnsubLiveRace(m_subscribed);
}

// The socket

void LiveConnection::Subscribe() {
    WebSocketComponent* socket = WebSocketComponent::Instance();
    if (!socket) return;
    m_subscribed = game.RaceId();
    const Callback<> onDone{
        this, [this, socket] {
            Panels().ShowErrorLoading(socket->isError());
            World::Current().mainThread.Add(Guard(this, [this] { Start().StartUnlessWaiting(); }));
        }};
    const Callback<> onError{this, [this] { Loader().Fail(); }};
    if (Race().special_race)
        socket->OnSubLiveSpecialRace(m_subscribed, onDone, onError);
    else
        socket->OnSubLiveRace(m_subscribed, onDone, onError);
}

void LiveConnection::OnFrame(const SocketRaceData& frame) {
    if (!m_subscribed.isEmpty() && game.gameMode == GameController::GameMode::replay)
        Playback().RecordSocketUpdate(frame);
}

void LiveConnection::OnSocketConnected() {
    if (game.IsForGameStreaming() && Ending().HasBegun()) return game.RestartScene();
    Panels().ShowErrorLoading(false);
    Loader().LoadAgainAfterFailure();  // its message has just gone, and would leave an empty course
    if (IsWatchingLive() && IsRaceOver()) Ending().ForceEndRace();  // no more frames will come
    if (!Ending().HasBegun()) return;
    // What was asked while the server was away has had no answer.
    Result().RevealPositions();
    Result().GetPrize();
}

void LiveConnection::OnSocketError() {
    if (!game.IsForGameStreaming()) Panels().ShowErrorLoading(true);
}

// The background

void LiveConnection::OnApplicationPause(bool paused) {
    if (game.isStreaming) return;
    if (!paused) return OnComeBack();
    if (!IsWatchingLive()) return;
    const qint64 left = game.StartTime() - GameServerTime::Instance()->Milliseconds();
    Playback().Pause(std::max(0., double(left) / 1000));
}

void LiveConnection::OnComeBack() {
    game.Home(true);
    if (!IsWatchingLive()) return;
    const WebSocketComponent* socket = WebSocketComponent::Instance();
    if (IsRaceOver() && socket && !socket->IsDisconnect()) Ending().ForceEndRace();

    // The server's clock hasn't been moved on yet; the device's has.
    const qint64 left = game.StartTime() - Device().time->UnixMilliseconds();
    if (left < 1000 || Start().IsStarted())
        Playback().Resume();
    else
        Start().ComeBack(left);
}

bool LiveConnection::IsWatchingLive() const {
    return game.IsLive() && Loader().IsLoaded() && !Ending().IsShowEnd();
}

bool LiveConnection::IsRaceOver() const {
    return Race().end_at > 0 && Race().end_at < Device().time->UnixMilliseconds();
}

}  // namespace Trovenna
