#pragma once

#include <QHash>
#include <QStringList>
#include <QUrl>
#include <stdexcept>

#include "engine/Signals.h"
#include "realtime/sockjs/Logger.h"
#include "realtime/sockjs/SockJsFrame.h"
#include "realtime/sockjs/StompFrame.h"
#include "realtime/sockjs/Transport.h"

namespace Trovenna {

enum class ReadyState { CONNECTING, OPEN, CLOSING, CLOSED };

/// What a session does by default; for servers and tests that want it otherwise.
struct Options {
    QStringList ProtocolWhitelist;  ///< the old name of the next one; it counts no more
    QStringList Transports;         ///< only these may be tried; empty: all
    QMap<QString, Trovenna::TransportOptions> TransportOptions;  ///< by the transport's name
    std::function<QString()> SessionIdGenerator;                 ///< 8 random characters when none is given
    QString Server;                                              ///< three random digits when empty
};

struct CloseEvent {
    bool WasClean = false;  ///< one side said goodbye
    int Code = 0;
    QString Reason;
    qint64 TimeStamp = Device().time->UnixMilliseconds();
};

/// An operation that the state of the session doesn't allow.
struct InvalidStateException : std::logic_error {
    using std::logic_error::logic_error;
};

/// An argument that the protocol doesn't allow.
struct InvalidAccessException : std::invalid_argument {
    using std::invalid_argument::invalid_argument;
};

/// One session with a SockJS server that speaks STOMP 1.2.
///
/// It asks the server for its info, tries the transports one after another, and then carries STOMP frames
/// both ways. It is never opened again: to reconnect, make another one. What it tells, it tells on the main
/// thread, and its listeners may let go of it through ReleaseLater.
class SockJS : public Referable {
public:
    /// An address that isn't plain http or https gives std::invalid_argument, and so does a blank or repeated
    /// protocol. SockJS has no way to tell the server of protocols.
    explicit SockJS(const QString& url, const QStringList& protocols = {}, const Options& options = {});

    Signal<> Opened;                              ///< a transport is through: time to Connect
    Signal<const StompFrame&> Received;           ///< every STOMP frame, CONNECTED and MESSAGE above all
    Signal<> onPong;                              ///< a sign of life from the STOMP broker
    Signal<> Failed;                              ///< just before Closed, when the server never gave its info
    Signal<const CloseEvent&> Closed;             ///< once, and last
    Signal<ReadyState, ReadyState> StateChanged;  ///< from and to

    /// For all sessions. None makes them quiet again.
    static void SetLogger(std::shared_ptr<ILogger> logger);

    ReadyState State() const { return m_state; }
    bool IsConnected() const { return m_isConnected; }  ///< the server speaks STOMP with us

    /// Opens the STOMP conversation and keeps it alive with a heart-beat every 10 seconds.
    void Connect(const StompHeaders& headers = {});
    /// From now on an open session sends its heart-beat with this pause.
    void SetPing(double milliseconds);
    /// Once for each destination.
    void Subscribe(const QString& destination, const StompHeaders& headers = {});
    void Unsubscribe(const QString& destination);
    /// One frame as it is; see SockJsWrapper.
    void Send(const QString& text);

    /// `code` is 1000 or between 3000 and 4999, `reason` shorter than 124 characters.
    void Close(int code, const QString& reason);

private:
    void ReceiveInfo(const std::optional<InfoDto>& info, qint64 milliseconds);
    void TryNextTransport();
    void DropTransport();
    void OnTransportMessage(const QByteArray& text);
    void OnTransportClosed(int code, const QString& reason);
    void Open();
    void HandleStomp(const QByteArray& message);
    void SendHeartBeat(double pause);
    void End(const CloseEvent& event);
    void SetState(ReadyState state);

    static int s_counter;  // of subscription ids; it goes on from session to session

    Options m_options;
    QUrl m_url;
    ReadyState m_state = ReadyState::CONNECTING;
    std::unique_ptr<InfoReceiver> m_info;
    double m_roundTripTimeout = 0;  // milliseconds
    std::vector<ITransportFactory> m_untried;
    std::unique_ptr<ITransport> m_transport;
    Timeout m_attempt;

    StompReader m_reader;
    QHash<QString, QString> m_subscriptions;  // destination to id
    bool m_isConnected = false;
    Timeout m_heartBeat;
    double m_silence = 0;  // milliseconds, counted by our heart-beats, since the server was last heard
    double m_patience;     // how long it may last
    Timeout m_ending;
};

}  // namespace Trovenna
