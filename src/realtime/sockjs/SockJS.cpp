/*
 * Runs one session from the first question to the last event. The constructor asks for the
 * server's info, ReceiveInfo picks the candidates, and TryNextTransport goes through them until an
 * open frame arrives or none is left. After that, SockJS frames from the transport are unpacked
 * into STOMP frames for Received, while Send goes the other way. Connect, Subscribe and Send must
 * wait for Opened, for they throw before it. Failures, a close frame and Close all run into End,
 * which acts once. The timer m_attempt first limits the transport attempts and later the wait for
 * CONNECTED.
 */
#include "realtime/sockjs/SockJS.h"

#include "engine/Log.h"
#include "realtime/sockjs/Random.h"

namespace Trovenna {

namespace {

constexpr double HeartBeatPause = 10000;  // milliseconds, for both sides
constexpr double Patience = 60000;        // a server that says nothing for a minute is gone
constexpr double ConnectLimit = 20000;    // milliseconds until CONNECTED

/// What is wrong with an address; empty when it will do.
QString ProblemOf(const QUrl& url) {
    if (url.host().isEmpty() || url.scheme().isEmpty()) return "The URL '" + url.toString() + "' is invalid";
    if (!url.fragment().trimmed().isEmpty()) return "The URL must not contain a fragment";
    if (url.scheme() != "http" && url.scheme() != "https")
        return "The URL's scheme must be either 'http' or 'https'. '" + url.scheme() + "' is not allowed.";
    return {};
}

QString ProblemOf(const QStringList& protocols) {
    for (const QString& entry : protocols) {
        if (entry.trimmed().isEmpty()) return "The protocols entry '" + entry + "' is invalid.";
        if (protocols.count(entry) > 1) return "The protocols entry '" + entry + "' is duplicated.";
    }
    return {};
}

// AddPath puts a slash before each new step, so one left here would be doubled: "/echo//" becomes
// "/echo", and "/" becomes empty.
QUrl WithoutTrailingSlashes(QUrl url) {
    QString path = url.path();
    while (path.endsWith('/')) path.chop(1);
    url.setPath(path);
    return url;
}

}  // namespace

int SockJS::s_counter = 0;

void SockJS::SetLogger(std::shared_ptr<ILogger> logger) {
    // Logger is never left null, because the functions in sockjs::Log call it unchecked.
    sockjs::Log::Logger = logger ? std::move(logger) : std::make_shared<DefaultDebugger>();
}

SockJS::SockJS(const QString& url, const QStringList& protocols, const Options& options)
    : m_options(options), m_url(WithoutTrailingSlashes(url)), m_patience(Patience) {
    // Bad arguments throw before the server is asked anything. When both are wrong, the address is
    // the one reported.
    for (const QString& problem : {ProblemOf(m_url), ProblemOf(protocols)})
        if (!problem.isEmpty()) throw std::invalid_argument(problem.toStdString());
    if (m_options.Server.isEmpty()) m_options.Server = Random::GetNumberString(1000);
    if (!m_options.SessionIdGenerator) m_options.SessionIdGenerator = [] { return Random::GetString(8); };
    m_info = std::make_unique<InfoReceiver>(
        m_url,
        [this](const std::optional<InfoDto>& info, qint64 milliseconds) { ReceiveInfo(info, milliseconds); });
}

void SockJS::ReceiveInfo(const std::optional<InfoDto>& info, qint64 milliseconds) {
    if (!info) return End({false, 1002, "Cannot connect to server"});
    // With m_info gone, a later End knows that the server did answer and doesn't dispatch Failed.
    m_info.reset();

    // The time that the info took sets the limit for one round trip: 50 ms give 350, 200 ms give
    // 800. TryNextTransport multiplies it by the factory's RoundTrips, so 50 ms and two trips
    // allow 700.
    m_roundTripTimeout = milliseconds <= 100 ? milliseconds + 300 : milliseconds * 4;
    const QUrl elsewhere = WithoutTrailingSlashes(info->BaseUrl);
    // An empty or unusable BaseUrl has a problem too, and then the address from the constructor
    // stays.
    if (ProblemOf(elsewhere).isEmpty()) m_url = elsewhere;
    m_untried = TransportCollection::FilterToEnabled(TransportFactoryFactory::GetTransportFactories(),
                                                     m_options.Transports, *info)
                    .Main;
    TryNextTransport();
}

void SockJS::TryNextTransport() {
    DropTransport();
    if (m_untried.empty()) return End({false, 2000, "All transports failed"});
    // This must be a copy, since the erase below would destroy what a reference points to.
    const ITransportFactory factory = m_untried.front();
    m_untried.erase(m_untried.begin());

    sockjs::Log::Debug("Trying " + factory.TransportName);
    // The server part stays for the whole session, but each attempt calls the generator anew.
    // "/echo" with server "042" and id "abcdefgh" gives "/echo/042/abcdefgh".
    const QUrl session =
        UriExtensions::AddPath(m_url, m_options.Server + '/' + m_options.SessionIdGenerator());
    m_transport = factory.Build(session, m_options.TransportOptions.value(factory.TransportName));
    // A transport begins its work in its constructor, so both callbacks have to be in place before
    // control goes back and the first answer can come.
    m_transport->messageReceived = [this](const QByteArray& text) { OnTransportMessage(text); };
    m_transport->closed = [this](int code, const QString& reason) { OnTransportClosed(code, reason); };
    m_attempt.SetLimit(m_roundTripTimeout * factory.RoundTrips,
                       [this] { OnTransportClosed(2007, "Transport timed out"); });
}

void SockJS::DropTransport() {
    if (m_transport) m_transport->Close();
    // We are often inside a callback of this very transport, so it is closed now and destroyed
    // later. The move leaves m_transport null, which Send and SendHeartBeat check.
    ReleaseLater(std::move(m_transport));
}

void SockJS::OnTransportClosed(int code, const QString& reason) {
    sockjs::Log::Error(QString("Transport lost: %1 %2").arg(code).arg(reason));
    // These codes end the session even while it connects. Others, such as 2007 from the time limit
    // or 1006, only move it on to the next transport; once it is open, any loss ends it.
    const bool isFinal = code == 1000 || code == 2000 || (code >= 3000 && code <= 4999);
    if (m_state == ReadyState::CONNECTING && !isFinal)
        TryNextTransport();
    else
        End({false, code, reason});
}

void SockJS::OnTransportMessage(const QByteArray& text) {
    // Whatever arrives proves that the server lives, even a frame of unknown kind.
    m_silence = 0;
    const SockJsFrame frame = SockJsFrame::Parse(text);
    switch (frame.kind) {
        case SockJsFrame::Open:
            return Open();
        case SockJsFrame::Messages:
            for (const QByteArray& message : frame.messages) HandleStomp(message);
            return;
        case SockJsFrame::Close:
            return End({true, frame.code, frame.reason});
        case SockJsFrame::HeartBeat:
        case SockJsFrame::Unknown:
            return;
    }
}

void SockJS::Open() {
    // A second open frame means that the server began a new session and has forgotten ours.
    if (m_state != ReadyState::CONNECTING) return End({false, 1006, "Server lost session"});
    m_attempt.Clear();
    sockjs::Log::Info("Open");
    SetState(ReadyState::OPEN);
    // A listener of StateChanged may have closed the session just now.
    if (m_state == ReadyState::OPEN) Opened.Dispatch();
}

void SockJS::HandleStomp(const QByteArray& message) {
    if (message.trimmed().isEmpty()) onPong.Dispatch();
    for (const QByteArray& text : m_reader.Read(message)) {
        // A listener may have ended the session during the frame before; the rest is then dropped.
        if (m_state != ReadyState::OPEN) return;
        const std::optional<StompFrame> frame = StompFrame::Parse(text);
        if (!frame) {
            Log::Error("A broken STOMP frame was skipped");
            continue;
        }
        if (frame->code == StatusCodeEnum::CONNECTED) {
            m_isConnected = true;
            m_attempt.Clear();
            // A server may promise a slower heart-beat than ours.
            const double promised = frame->GetHeader("heart-beat").section(',', 0, 0).toDouble();
            // A promise of 40000 ms allows 80000 of silence; 10000, or no header, leaves the usual
            // 60000.
            m_patience = std::max(Patience, 2 * promised);
        }
        try {
            Received.Dispatch(*frame);
        } catch (const std::exception& error) {
            Log::Error(QString("A message from the server wasn't handled: ") + error.what());
        }
    }
}

void SockJS::Connect(const StompHeaders& headers) {
    // The heart-beat text repeats HeartBeatPause, so the two must change together.
    Send(StompFrame::Write("CONNECT",
                           headers + StompHeaders{{"accept-version", "1.2"}, {"heart-beat", "10000,10000"}}));
    m_attempt.SetLimit(ConnectLimit, [this] { End({false, 1006, "The server doesn't speak STOMP"}); });
    SendHeartBeat(HeartBeatPause);
}

void SockJS::SetPing(double milliseconds) {
    if (m_state == ReadyState::OPEN)
        m_heartBeat.Set(milliseconds, [=, this] { SendHeartBeat(milliseconds); });
}

void SockJS::SendHeartBeat(double pause) {
    // Silence grows by one pause per beat, not by the clock. With a pause of 10000 and a patience
    // of 60000, six unanswered beats fill it and the seventh call ends the session.
    if (m_silence >= m_patience) return End({false, 1006, "The server fell silent"});
    m_silence += pause;
    Send("\n");
    if (m_transport) m_transport->Ping();
    SetPing(pause);
}

void SockJS::Subscribe(const QString& destination, const StompHeaders& headers) {
    if (m_subscriptions.contains(destination)) return;
    const QString id = "sub-" + QString::number(s_counter);
    Send(StompFrame::Write("SUBSCRIBE",
                           StompHeaders{{"id", id}} + headers + StompHeaders{{"destination", destination}}));
    // Noted only after Send, so that a throw while connecting leaves neither an entry nor a used
    // number behind.
    m_subscriptions[destination] = id;
    ++s_counter;
}

void SockJS::Unsubscribe(const QString& destination) {
    const QString id = m_subscriptions.take(destination);
    if (!id.isEmpty()) Send(StompFrame::Write("UNSUBSCRIBE", {{"id", id}}));
}

void SockJS::Send(const QString& text) {
    if (m_state == ReadyState::CONNECTING)
        throw InvalidStateException("The connection has not been established yet");
    // After the end there is no transport, and the text is dropped silently.
    if (m_transport) m_transport->Send(Escape::Quote(text));
}

void SockJS::Close(int code, const QString& reason) {
    if (code != 1000 && (code < 3000 || code > 4999)) throw InvalidAccessException("Invalid code");
    if (reason.size() >= 124) throw std::invalid_argument("reason argument has an invalid length");
    End({true, 1000, reason});
}

void SockJS::End(const CloseEvent& event) {
    if (m_state == ReadyState::CLOSING || m_state == ReadyState::CLOSED) return;
    sockjs::Log::Info(QString("Closed: %1 %2").arg(event.Code).arg(event.Reason));
    // Has to be read before m_info is reset, as it decides whether Failed is told.
    const bool wasAsking = m_info != nullptr;
    m_isConnected = false;
    m_info.reset();
    m_attempt.Clear();
    m_heartBeat.Clear();
    DropTransport();
    m_subscriptions.clear();
    // The last events come by an alarm, outside the call that ended the session. The alarm belongs
    // to the session: if that is destroyed first, Closed is never told.
    m_ending.Set(0, [=, this] {
        SetState(ReadyState::CLOSED);
        if (wasAsking) Failed.Dispatch();
        Closed.Dispatch(event);
    });
    SetState(ReadyState::CLOSING);
}

void SockJS::SetState(ReadyState state) {
    // The new state is stored before the listeners hear of it, so State() already agrees with what
    // they are told.
    StateChanged.Dispatch(std::exchange(m_state, state), state);
}

}  // namespace Trovenna
