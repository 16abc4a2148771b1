#include "race/scene/LiveConnection.h"

#include "race/playback/GameRecorderController.h"
#include "race/scene/RaceEnding.h"
#include "race/scene/RaceLoader.h"
#include "race/scene/RaceResult.h"
#include "race/scene/RaceStart.h"
#include "race/ui/UIIngameController.h"
#include "realtime/ConnectionSignals.h"
#include "realtime/RealtimeScreens.h"
#include "realtime/StompWebSocketManager.h"
#include "realtime/WebSocketComponent.h"

namespace Trovenna {

namespace {

/// On a slow line the last ones are still on their way when the race has long ended.
bool AreStepsComing() {
    const StompWebSocketManager* frames = StompWebSocketManager::Instance();
    return frames && frames->IsExpectingSteps();
}

}  // namespace

void LiveConnection::OnCreated() {
    Signals::Get<OnSocketConnectedSignal>().AddListener(this, &LiveConnection::OnSocketConnected);
    Signals::Get<OnSocketErrorSignal>().AddListener(this, [this](const QString&) { m_isLost = true; });
    Signals::Get<OnSocketUpdateSignal>().AddListener(this, [this] { m_isLost = false; });
    Signals::Get<OnLiveRaceFrame>().AddListener(
        this, [this](const SocketRaceData& frame, bool) { OnFrame(frame); });

    if (const WebSocketComponent* socket = WebSocketComponent::Instance()) {
        m_isLost = socket->isError();
    } else {
        for (const Template& service : RealtimeScreens().managers) service.Instantiate();
        WebSocketComponent::Instance()->OnRunSocketJs();
    }
    StartRoutine(WaitForTheResult());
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
            m_isLost = socket->isError();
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
        Playback().RecordSocketUpdate(frame, double(ServerNow() - game.StartTime()));
}

void LiveConnection::OnSocketConnected() {
    if (game.IsForGameStreaming() && Ending().HasBegun()) return game.RestartScene();
    m_isLost = m_isTold = false;
    m_stalledFor = 0;
    Panels().ShowErrorLoading(false);
    Loader().LoadAgainAfterFailure();  // its message has just gone, and would leave an empty course
    if (IsWatchingLive() && IsDue(ServerNow())) m_isOver = true;
    if (!Ending().HasBegun()) return;
    // What was asked while the server was away has had no answer.
    Result().RevealPositions();
    Result().GetPrize();
}

void LiveConnection::TellOfTrouble() {
    constexpr double Patience = 3;
    constexpr double Blink = 0.5;  // a single request that fails isn't worth a word
    const bool needsServer = !(Ending().HasBegun() && Result().IsComplete());
    const bool isTrouble =
        needsServer && !game.IsForGameStreaming() && (m_lostFor > Blink || m_stalledFor > Patience);
    if (std::exchange(m_isTold, isTrouble) != isTrouble) Panels().ShowErrorLoading(isTrouble);
}

// The course of the race

void LiveConnection::OnUpdate() {
    constexpr double LongestFrame = 1;  // seconds; more was spent in the background
    const bool hasNothingToRun = IsWatchingLive() && !Ending().HasBegun() && !Playback().HasSteps() &&
                                 game.gameMode == GameController::GameMode::replay;
    if (hasNothingToRun && m_isOver) Ending().ForceEndRace();

    // Without steps the horses would gallop on the spot, or on and on.
    const bool isStalled = hasNothingToRun && !m_isOver && Start().IsStarted();
    const double passed = std::min(World::Current().RealDelta(), LongestFrame);
    m_stalledFor = isStalled ? m_stalledFor + passed : 0;
    m_lostFor = m_isLost ? m_lostFor + passed : 0;
    Hold(isStalled && Playback().HasPlayed());
    TellOfTrouble();
}

/// The last frame may be lost. Then the race is over once the server knows how it ended.
Routine LiveConnection::WaitForTheResult() {
    constexpr qint64 Late = 3000, MuchTooLate = 40'000;  // milliseconds
    constexpr double Aftermath = 2;
    co_await Wait::Until([this] { return IsWatchingLive() && IsDue(ServerNow() - Late); });
    Result().GetPrize();
    co_await Wait::Until([this] { return Result().HasPrizes() || IsDue(ServerNow() - MuchTooLate); });
    co_await Wait::RealSeconds(Aftermath);  // a server that was silent sends its frames along with the answer
    co_await Wait::Until([] { return !AreStepsComing(); });
    m_isOver = true;
}

// The background

void LiveConnection::OnApplicationPause(bool paused) {
    if (game.IsForGameStreaming()) return;  // it has the whole race, and shows all of it
    if (!paused) return OnComeBack();
    if (!IsWatchingLive()) return;
    const qint64 left = game.StartTime() - ServerNow();
    Playback().Pause(std::max(0., double(left) / 1000));
}

void LiveConnection::OnComeBack() {
    if (game.isStreaming) return Playback().Resume();  // it only catches up
    if (!Start().IsCalledOff()) game.Home(true);       // else a message leads out already
    if (!IsWatchingLive()) return;
    const qint64 now = ServerNow();
    const WebSocketComponent* socket = WebSocketComponent::Instance();
    if (IsDue(now) && socket && !socket->IsDisconnect()) m_isOver = true;

    const qint64 left = game.StartTime() - now;
    if (left < 1000 || Start().IsStarted())
        Playback().Resume();
    else
        Start().ComeBack(left);
}

bool LiveConnection::IsWatchingLive() const {
    return game.IsLive() && Loader().IsLoaded() && !Start().IsCalledOff() && !Ending().IsShowEnd();
}

bool LiveConnection::IsDue(qint64 time) const {
    return Race().end_at > 0 && Race().end_at < time;
}

}  // namespace Trovenna
