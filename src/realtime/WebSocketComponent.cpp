/*
 * Keeps a STOMP session over SockJS alive and brings it back when it is lost. Once the socket
 * opens, the session connects, and OnConnected subscribes to everything in m_topics, a list that
 * outlives the sessions. Messages then go through OnFrame to RouteMessage. Recovery runs in
 * OnUpdate in two stages: while m_isDisconnect is set the server is only asked whether it answers,
 * and after that new sessions are tried, with growing pauses, until m_isError is cleared.
 */
#include "realtime/WebSocketComponent.h"

#include "api/NetworkManager.h"
#include "api/ReachSignals.h"
#include "core/GameServerTime.h"
#include "engine/Log.h"
#include "realtime/ConnectionSignals.h"
#include "realtime/sockjs/SockJsWrapper.h"
#include "routes/SessionSignals.h"

namespace Trovenna {

namespace {

/// A line break or a NUL would end the header or the frame that it stands in.
bool FitsATopic(const QString& id) {
    // An empty id would leave the bare prefix that all races share.
    return !id.isEmpty() && std::ranges::all_of(id, [](QChar letter) { return letter.isPrint(); });
}

}  // namespace

void WebSocketComponent::OnCreated() {
    DSingleton::OnCreated();
    if (IsDestroyed()) return;
    m_topics = AddressesOfEveryConnection();
    const auto begin = [this] {
        // Whichever signal comes first begins the session. A closed session still fills m_sockJs,
        // so a later signal leaves the retry to OnUpdate.
        if (!m_sockJs) OnRunSocketJs();
    };
    Signals::Get<OnVersionChecked>().AddListener(this, begin);
    Signals::Get<OnSignedIn>().AddListener(this, begin);  // the game was started offline
    Signals::Get<OnServerUnreachable>().AddListener(this, &WebSocketComponent::OnUnreachable);
    // m_isError stays set, and that is what lets OnUpdate go on to a new session.
    Signals::Get<OnServerAnswered>().AddListener(this, [this] { m_isDisconnect = false; });
}

void WebSocketComponent::OnDestroyed() {
    CloseSession();
}

void WebSocketComponent::OnUpdate() {
    if (m_isDisconnect) {
        _socketEchoCountdown -= Clock().Delta();
        if (_socketEchoCountdown <= 0) {
            // After the first question the pauses run 1, 2, 4, 8 and then 10 seconds each time.
            _socketEchoCountdown = m_nextEcho;
            m_nextEcho = std::min(m_nextEcho * 2, socketEchoCountdown);
            if (GameServerTime* server = GameServerTime::Instance()) server->CheckServerConnection();
        }
    } else if (m_isError && m_sockJs && !IsChanging() && !m_pause.IsRunning()) {
        // A session on its way up or down is left to finish. Before the first session there is
        // nothing to retry.
        OnRunSocketJs();
    }
    if (_messageNotificationPanel) m_notifications.ShowNext(*_messageNotificationPanel);
}

// The session

bool WebSocketComponent::OnRunSocketJs(const Callback<>& onConnected) {
    if (m_justBegun.IsRunning()) return true;
    // Marks the start for one millisecond; a call within it returns true, but its callback isn't
    // kept.
    m_justBegun.Set(1, [] {});
    m_onConnected = onConnected;
    CloseSession();
    try {
        m_sockJs = std::make_unique<SockJS>(NetworkManager::Instance()->ServerURL() + "/stomp");
    } catch (const std::invalid_argument& error) {
        Log::Error(error.what());
        return false;
    }
    m_sockJs->Opened.AddListener(this, [this] { m_sockJs->Connect(); });
    m_sockJs->Received.AddListener(this, &WebSocketComponent::OnFrame);
    m_sockJs->Closed.AddListener(this, &WebSocketComponent::OnClosed);
    return true;
}

void WebSocketComponent::CloseSession() {
    if (!m_sockJs) return;
    // Removed first, so that closing on purpose doesn't count as a failure and set off a retry.
    m_sockJs->Closed.RemoveListener(this);
    m_sockJs->Close(1000, "Normal closure");
    // This may run inside one of the session's own signals, as when onConnected begins anew, so
    // the session mustn't be destroyed on the spot.
    ReleaseLater(std::move(m_sockJs));
}

bool WebSocketComponent::IsChanging() const {
    return m_sockJs && m_sockJs->State() != ReadyState::CLOSED && !IsConnected();
}

void WebSocketComponent::OnFrame(const StompFrame& frame) {
    if (frame.code == StatusCodeEnum::CONNECTED) OnConnected();
    if (frame.code == StatusCodeEnum::MESSAGE) RouteMessage(frame.Topic(), frame.content, m_notifications);
    // Only logged: by the STOMP standard the server closes the connection after an ERROR frame,
    // and OnClosed does the rest.
    if (frame.code == StatusCodeEnum::ERROR)
        Log::Error("The real-time server reports an error: " + frame.GetHeader("message") + ' ' +
                   QString::fromUtf8(frame.content.left(500)));
}

void WebSocketComponent::OnConnected() {
    m_isError = false;
    // Only ten steady seconds bring the pause back to its start. A connection that drops sooner
    // lets it grow on: 250, 500, 1000 and so on, with 60000 from the ninth failure.
    m_steady.Set(Steady, [this] { m_nextPause = FirstPause; });
    for (const QString& topic : m_topics) m_sockJs->Subscribe(topic);
    // Comes after the subscriptions, because the answer arrives on one of those topics.
    for (const QString& raceId : m_listLiveTracking) RequestRaceSoFar(raceId);
    const Callback<> onConnected = m_onConnected;  // it may begin anew and so replace itself
    onConnected();
    Signals::Get<OnSocketConnectedSignal>().Dispatch();
}

// Failures

void WebSocketComponent::OnClosed(const CloseEvent& event) {
    Log::Warn(QString("The real-time connection was closed: %1 %2").arg(event.Code).arg(event.Reason));
    m_steady.Clear();
    m_pause.Set(m_nextPause, [] {});
    m_nextPause = std::min(m_nextPause * 2, LongestPause);
    OnSendMessError(event.Reason);
}

void WebSocketComponent::OnSendMessError(const QString& what) {
    // Only the first failure starts the questions. Later failed attempts just lengthen the pause,
    // though the signal goes out for each.
    if (!std::exchange(m_isError, true)) BeginAsking();
    Signals::Get<OnSocketErrorSignal>().Dispatch(what);
}

void WebSocketComponent::OnUnreachable() {
    m_wasUnreachable = true;
    BeginAsking();
    if (std::exchange(m_isError, true)) return;
    Signals::Get<OnSocketErrorSignal>().Dispatch({});
}

void WebSocketComponent::BeginAsking() {
    // Questions already under way keep their rhythm; starting over would ask at once each time.
    if (std::exchange(m_isDisconnect, true)) return;
    _socketEchoCountdown = 0;
    m_nextEcho = FirstEcho;
}

// Topics

void WebSocketComponent::Want(const QString& address, bool wanted) {
    m_topics.removeAll(address);
    if (wanted) m_topics << address;
    // Without a connection the list is enough, as OnConnected subscribes to all that is in it.
    if (!IsConnected()) return;
    if (wanted)
        m_sockJs->Subscribe(address);
    else
        m_sockJs->Unsubscribe(address);
}

void WebSocketComponent::OnCloseRace() {
    // Goes through a copy, because Want changes m_topics.
    for (const QString& topic : QStringList(m_topics))
        if (topic.startsWith(AddressOf(Topic::RACE_GATE))) Want(topic, false);
}

void WebSocketComponent::OnSubLiveRace(const QString& raceId, const Callback<>& onDone,
                                       const Callback<>& OnError) {
    if (!FitsATopic(raceId)) return OnError();
    if (!m_listLiveTracking.contains(raceId)) m_listLiveTracking << raceId;
    Want(AddressOf(Topic::LIVE_RACE_SO_FAR, raceId), true);
    Want(AddressOf(Topic::LIVE_RACE, raceId), true);
    // Without a connection the request is left to OnConnected, which goes through
    // m_listLiveTracking.
    if (IsConnected()) RequestRaceSoFar(raceId);
    onDone();
}

void WebSocketComponent::OnUnsubLiveRace(const QString& raceId) {
    m_listLiveTracking.removeAll(raceId);
    Want(AddressOf(Topic::LIVE_RACE_SO_FAR, raceId), false);
    Want(AddressOf(Topic::LIVE_RACE, raceId), false);
}

void WebSocketComponent::OnSubLiveSpecialRace(const QString& raceId, const Callback<>& onDone,
                                              const Callback<>& OnError) {
    if (!FitsATopic(raceId)) return OnError();
    // The race isn't put into m_listLiveTracking, so no request for its course so far is sent.
    Want(AddressOf(Topic::LIVE_RACE_SO_FAR, raceId), true);
    Want(AddressOf(Topic::TOPIC_LIVE_SPECIAL_RACE, raceId), true);
    onDone();
}

void WebSocketComponent::OnUnsubLiveSpecialRace(const QString& raceId) {
    Want(AddressOf(Topic::LIVE_RACE_SO_FAR, raceId), false);
    Want(AddressOf(Topic::TOPIC_LIVE_SPECIAL_RACE, raceId), false);
}

void WebSocketComponent::RequestRaceSoFar(const QString& raceId) {
    // Needs a connected session; the callers see to that.
    SockJsWrapper::Send(*m_sockJs, "/app/live-race/current-data", raceId);
}

}  // namespace Trovenna
