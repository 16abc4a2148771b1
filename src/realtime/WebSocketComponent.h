#pragma once

#include <QStringList>

#include "base/DSingleton.h"
#include "engine/objects/Callback.h"
#include "realtime/MessageNotificationPanel.h"
#include "realtime/Notifications.h"
#include "realtime/TopicRouter.h"
#include "realtime/sockjs/SockJS.h"

namespace Trovenna {
using namespace engine;

/// The game's one connection for what the server tells unasked: races that start, gates that fill, jackpots.
///
/// Screens ask for topics at any time, connected or not, and hear of them through signals (see
/// TopicRouter.h). After every failure the connection comes back by itself, with all the topics that are
/// still wanted.
class WebSocketComponent : public DSingleton<WebSocketComponent> {
public:
    /// Makes the connection anew. `onConnected` runs once it stands. A second call in the same frame does
    /// nothing. False when it can't even be tried.
    bool OnRunSocketJs(const Callback<>& onConnected = {});
    void Reconnect() {
        if (m_sockJs) OnRunSocketJs();
    }

    // Topics for all: true asks for one, false gives it up.
    void OnSubStatus(bool sub) { Want(AddressOf(Topic::RACE_STATUS), sub); }
    void OnSubSpecialRaceStatus(bool sub) { Want(AddressOf(Topic::TOPIC_SPECIAL_RACE_STATUS), sub); }
    void OnSubEventStatus(bool sub) { Want(AddressOf(Topic::TOPIC_EVENT_STATUS), sub); }
    void OnSubJackpotNotification(bool sub) { Want(AddressOf(Topic::TOPIC_JACKPORT_NOTIFICATION), sub); }
    void OnSubNewRecordNotification(bool sub) { Want(AddressOf(Topic::TOPIC_NEW_RECORD_NOTIFICATION), sub); }
    void OnSubGuildNotification(bool sub) { Want(AddressOf(Topic::TOPIC_GUILD_NOTIFICATION), sub); }
    void OnSubCurrentWeather() { Want(AddressOf(Topic::TOPIC_CURRENT_WEATHER), true); }

    // The gates of a race that is open for entries.
    void OnSubRace(int raceId) { Want(AddressOf(Topic::RACE_GATE, QString::number(raceId)), true); }
    void OnUnSubRace(int raceId) { Want(AddressOf(Topic::RACE_GATE, QString::number(raceId)), false); }
    void OnCloseRace();  ///< all of them

    // A race that is running. `onDone` runs at once, connected or not; `OnError` in its place for an id that
    // can't be part of a topic.
    void OnSubLiveRace(const QString& raceId, const Callback<>& onDone = {}, const Callback<>& OnError = {});
    void OnUnsubLiveRace(const QString& raceId);
    void OnSubLiveSpecialRace(const QString& raceId, const Callback<>& onDone = {},
                              const Callback<>& OnError = {});
    void OnUnsubLiveSpecialRace(const QString& raceId);

    /// The connection has failed: the race is told, and the server is asked until it answers again.
    void OnSendMessError(const QString& what);

    bool isError() const { return m_isError; }            ///< the connection was lost and isn't back yet
    bool IsDisconnect() const { return m_isDisconnect; }  ///< the server can't be reached at all
    bool isInitializing() const { return m_justBegun.IsRunning(); }
    /// The server was out of reach at some time: a broadcast that begins again takes a new service.
    bool NeedDestroySocketGO() const { return m_wasUnreachable; }

    Ref<MessageNotificationPanel> _messageNotificationPanel;  ///< set by the scene; may be none

    void OnCreated() override;
    void OnUpdate() override;
    void OnDestroyed() override;

private:
    // The pauses between questions to a lost server, in seconds. The first question leaves at once.
    static constexpr double FirstEcho = 1;
    static constexpr double socketEchoCountdown = 10;
    // The pauses before another attempt to connect, in milliseconds.
    static constexpr double FirstPause = 250;
    static constexpr double LongestPause = 60000;
    /// A connection that is lost sooner was one more attempt in vain.
    static constexpr double Steady = 10000;

    void Want(const QString& address, bool wanted);
    void RequestRaceSoFar(const QString& raceId);
    bool IsConnected() const { return m_sockJs && m_sockJs->IsConnected(); }
    bool IsChanging() const;  ///< the session is on its way up or down
    void CloseSession();

    void OnFrame(const StompFrame& frame);
    void OnConnected();
    void OnClosed(const CloseEvent& event);
    void OnUnreachable();
    void BeginAsking();

    std::unique_ptr<SockJS> m_sockJs;  ///< a closed one stays until the next takes its place
    Callback<> m_onConnected;
    Timeout m_justBegun;

    QStringList m_topics;            ///< the addresses of all that are wanted
    QStringList m_listLiveTracking;  ///< races whose course so far must be asked for

    bool m_isError = false;
    bool m_isDisconnect = false;
    bool m_wasUnreachable = false;
    double _socketEchoCountdown = 0;  ///< until the next question
    double m_nextEcho = FirstEcho;
    Timeout m_steady;
    Timeout m_pause;  ///< before the next attempt
    double m_nextPause = FirstPause;

    Notifications m_notifications;
};

}  // namespace Trovenna
