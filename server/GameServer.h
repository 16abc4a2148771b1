#pragma once

#include <QObject>
#include <QTimer>

#include "server/Game.h"
#include "server/http/Faults.h"
#include "server/http/HttpPort.h"
#include "server/http/Router.h"
#include "server/push/SockJsPort.h"
#include "server/push/SocketIoPort.h"

namespace server {

/// The whole local game server: REST below /api/v1, pushes below /stomp, files below /files, the wallet's
/// page at /wallet and the testers' orders below /control, all on one port of this machine.
class GameServer : public QObject {
public:
    struct Options {
        QString stateFile = ":memory:";
        QString assets = "assets";
        QList<quint16> ports = {0};          // takes the first that is free; 0 is any
        const Clock* clock = nullptr;        // none: the system's; with another one the owner calls Tick
        std::optional<quint32> chance = {};  // the same number makes the same races
        QByteArray apiKey = {};              // that a broadcast must show; none: there is no broadcast
    };

    explicit GameServer(const Options& options);
    ~GameServer() override;

    bool Listen();
    quint16 Port() const { return m_http.Port(); }
    QString Address() const { return "http://127.0.0.1:" + QString::number(Port()); }

    /// Does all that has become due by the clock. What the database refuses is tried again a second later.
    void Tick();

    Game& World() { return m_game; }
    const Router& Api() const { return m_api; }  ///< what lies below /api/v1

private:
    struct Late {
        qint64 dueAt;
        std::function<void()> act;
    };

    void AdvanceGame(qint64 now);
    void Receive(Request request, const Reply& reply);
    void Serve(Request& request, const Reply& reply);
    Answer AnswerApi(Request& request);
    Answer AnswerRest(Request& request);
    Answer Run(const Router& router, Request& request);
    void Admit(Request& request, Access access);

    Options m_options;
    Clock m_systemClock;
    Game m_game;
    Faults m_faults;
    Router m_api, m_rest;
    SockJsPort m_sockJs;
    SocketIoPort m_socketIo;
    HttpPort m_http;
    QList<Late> m_late;
    qint64 m_stuckUntil = 0;  // 0 while the game goes on
    QTimer m_timer;
};

}  // namespace server
