#include "server/GameServer.h"

#include <QDebug>
#include <algorithm>

#include "server/account/AuthEndpoints.h"
#include "server/account/UserEndpoints.h"
#include "server/control/ControlEndpoints.h"
#include "server/economy/BoosterEndpoints.h"
#include "server/economy/ExchangeEndpoints.h"
#include "server/economy/ItemEndpoints.h"
#include "server/economy/ShopEndpoints.h"
#include "server/economy/WalletEndpoints.h"
#include "server/farm/LendingEndpoints.h"
#include "server/farm/LendingOffice.h"
#include "server/farm/SpecialRaceEndpoints.h"
#include "server/farm/TournamentSteward.h"
#include "server/guild/GuildEndpoints.h"
#include "server/guild/farm/GuildFarmEndpoints.h"
#include "server/guild/farm/GuildFarmOffice.h"
#include "server/guild/members/MemberEndpoints.h"
#include "server/guildvault/donation/DonationEndpoints.h"
#include "server/guildvault/races/GuildRaceEndpoints.h"
#include "server/guildvault/stock/VaultEndpoints.h"
#include "server/guildvault/templates/TemplateEndpoints.h"
#include "server/hub/CreatedRaceEndpoints.h"
#include "server/hub/RaceEndpoints.h"
#include "server/hub/RankingEndpoints.h"
#include "server/hub/ResultEndpoints.h"
#include "server/messaging/AdvertEndpoints.h"
#include "server/messaging/MailEndpoints.h"
#include "server/messaging/NoticeEndpoints.h"
#include "server/profile/HorseEndpoints.h"
#include "server/profile/HorsePortraits.h"
#include "server/race/BroadcastEndpoints.h"
#include "server/race/WatchEndpoints.h"
#include "server/start/PageEndpoints.h"
#include "server/start/StartEndpoints.h"
#include "server/state/SampleData.h"

namespace server {

namespace {

/// What one order or one moment changes: clients hear of it once it is kept, and of nothing that isn't.
class Step {
public:
    explicit Step(Game& game)
        : m_writing(game.state.database), m_pushes(game.broker), m_devices(game.devices) {}
    ~Step() { m_devices.DropWaiting(); }

    void Keep() {
        m_writing.Keep();
        m_pushes.Send();
        m_devices.SendWaiting();
    }

private:
    Database::Transaction m_writing;
    StompBroker::Draft m_pushes;
    Devices& m_devices;
};

}  // namespace

GameServer::GameServer(const Options& options)
    : m_options(options),
      m_game(options.stateFile, options.assets, options.clock ? *options.clock : m_systemClock,
             options.chance ? QRandomGenerator(*options.chance) : QRandomGenerator::securelySeeded()) {
    m_http.onRequest = [this](Request request, const Reply& reply) { Receive(std::move(request), reply); };
    m_http.acceptsWebSocket = [this](const Request& request) {
        const QStringList& path = request.path;
        if (path == QStringList{"stomp"}) return request.query.queryItemValue("EIO") == "4";
        if (path == QStringList{"push"}) return true;
        return path.value(0) == "stomp" && m_sockJs.AcceptsWebSocket(path.mid(1));
    };
    m_http.onWebSocket = [this](std::unique_ptr<QWebSocket> socket) {
        const QString path = socket->requestUrl().path();
        if (path == "/push") return m_game.devices.Accept(std::move(socket));
        if (!path.endsWith("/websocket")) return m_socketIo.Accept(std::move(socket));
        m_sockJs.Accept(std::move(socket));
    };
    m_sockJs.onOpen = [this](auto session) { m_game.broker.Add(std::move(session)); };

    AddControlEndpoints(m_rest, m_game, m_faults, m_sockJs, m_socketIo);
    AddStartEndpoints(m_api, m_rest, m_game);
    AddAuthEndpoints(m_api, m_game);
    AddUserEndpoints(m_api, m_game);
    AddHorseEndpoints(m_api, m_game);
    AddMailEndpoints(m_api, m_game);
    AddNoticeEndpoints(m_api, m_rest, m_game);
    AddAdvertEndpoints(m_api, m_rest, m_game, m_faults);
    AddRaceEndpoints(m_api, m_game);
    AddCreatedRaceEndpoints(m_api, m_game);
    AddGuildRaceEndpoints(m_api, m_game);
    AddResultEndpoints(m_api, m_game);
    AddRankingEndpoints(m_api, m_game);
    AddWatchEndpoints(m_api, m_rest, m_game);
    AddBroadcastEndpoints(m_api, m_rest, m_game, options.apiKey);
    AddLendingEndpoints(m_api, m_game);
    AddGuildEndpoints(m_api, m_game);
    AddMemberEndpoints(m_api, m_game);
    AddGuildFarmEndpoints(m_api, m_game);
    AddSpecialRaceEndpoints(m_api, m_rest, m_game);
    AddExchangeEndpoints(m_api, m_game);
    AddItemEndpoints(m_api, m_game);
    AddBoosterEndpoints(m_api, m_game);
    AddShopEndpoints(m_api, m_game);
    AddVaultEndpoints(m_api, m_game);
    AddDonationEndpoints(m_api, m_game);
    AddTemplateEndpoints(m_api, m_game);
    AddWalletEndpoints(m_rest, m_game);
    AddPageEndpoints(m_rest, m_game);
    HorsePortraits::AddTo(m_rest, m_game);

    m_rest.Add({{"GET", "/files/uploads/{0}",
                 [this](const Request& request) {
                     const auto upload = m_game.state.uploads.Read(request.path.mid(1).join('/'));
                     return upload ? *upload : Refuse(404, "Not found");
                 },
                 Access::Anyone}});

    if (m_game.state.accounts.IsEmpty()) SampleData::Fill(m_game.state, m_game.clock.Now());
}

GameServer::~GameServer() = default;

bool GameServer::Listen() {
    if (!std::ranges::any_of(m_options.ports, [this](quint16 port) { return m_http.Listen(port); }))
        return false;
    m_game.files.SetServerAddress(Address());
    m_game.state.database.NoteAddress(Address());
    Tick();
    if (!m_options.clock) {
        connect(&m_timer, &QTimer::timeout, this, &GameServer::Tick);
        m_timer.start(50);
    }
    return true;
}

void GameServer::Tick() {
    const qint64 now = m_game.clock.Now();
    if (now >= m_stuckUntil) AdvanceGame(now);
    m_sockJs.SetSilent(now < m_faults.silentUntil);
    m_sockJs.Tick(now);
    m_socketIo.Tick(now);

    QList<Late> waiting;
    waiting.swap(m_late);
    for (const Late& late : waiting)
        if (late.dueAt <= now)
            late.act();
        else
            m_late.append(late);
}

void GameServer::AdvanceGame(qint64 now) {
    const RaceCalendar::Progress before = m_game.calendar.Reached();
    try {
        m_game.live.AdvanceTo(now);  // first, for a race that ends now still has its last frame to show
        Step step(m_game);
        m_game.calendar.AdvanceTo(now);
        TournamentSteward(m_game).Advance();
        LendingOffice(m_game).EndDueRentals();
        GuildFarmOffice(m_game).EndDueRentals();
        step.Keep();
        m_stuckUntil = 0;
    } catch (const std::exception& error) {
        m_game.calendar.GoBackTo(before);
        m_game.runs.Forget();
        if (m_stuckUntil == 0) qWarning() << "The game stands still:" << error.what();
        m_stuckUntil = now + Second;
    }
}

void GameServer::Receive(Request request, const Reply& reply) {
    const bool isOrder = request.path.value(0) == "control";
    if (isOrder && !request.headers.value("content-type").startsWith("application/json"))
        return reply.Send(Refuse(400, "An order must be JSON."));
    if (isOrder || m_game.clock.Now() >= m_faults.silentUntil) return Serve(request, reply);
    m_late.append({m_faults.silentUntil, [this, request, reply]() mutable { Serve(request, reply); }});
}

void GameServer::Serve(Request& request, const Reply& reply) {
    const bool isApi = request.path.mid(0, 2) == QStringList{"api", "v1"};
    if (isApi) request.path.remove(0, 2);

    const auto forced = m_faults.Take('/' + request.path.join('/'));
    auto answer = [=, this]() mutable {
        if (forced && forced->drop) return reply.Drop();
        if (forced && forced->answer) return reply.Send(*forced->answer);
        if (request.path.value(0) == "stomp") {
            request.path.removeFirst();
            return m_sockJs.Handle(request, reply);
        }
        reply.Send(isApi ? AnswerApi(request) : AnswerRest(request));
    };
    if (forced && forced->delay > 0)
        m_late.append({m_game.clock.Now() + forced->delay, answer});
    else
        answer();
}

Answer GameServer::AnswerApi(Request& request) {
    return m_faults.maintenance ? Refuse(503, "Maintenance") : Run(m_api, request);
}

Answer GameServer::AnswerRest(Request& request) {
    // Pictures of what horses wear have an address of their own.
    const QString root = request.path.value(0);
    if (root == "files" || root == "_horse") {
        const QString name =
            root == "files" ? request.path.mid(1).join('/') : "pictures/" + request.path.join('/');
        if (const auto file = m_game.files.Read(name)) return *file;
    }
    return Run(m_rest, request);
}

Answer GameServer::Run(const Router& router, Request& request) {
    const Route* route = router.Find(request);
    if (!route) return Refuse(404, "Not found");
    try {
        Admit(request, route->access);
        Step step(m_game);
        const Answer answer = route->handler(request);
        step.Keep();
        return answer;
    } catch (const Refusal& refusal) {
        return Refuse(refusal);
    } catch (const std::exception& error) {
        m_game.runs.Forget();
        qWarning() << "/" + request.path.join('/') << "failed:" << error.what();
        return Refuse(500, "The server has failed.");
    }
}

void GameServer::Admit(Request& request, Access access) {
    if (access == Access::Anyone) return;
    const QByteArray authorization = request.headers.value("authorization");
    const QString token =
        authorization.startsWith("Bearer ") ? QString::fromUtf8(authorization.mid(7)) : QString();
    const Sessions::Finding session = m_game.state.sessions.Check(token, m_game.clock.Now());
    if (session.standing == Sessions::Standing::Unknown) throw Refusal{403, "Forbidden"};
    if (session.standing == Sessions::Standing::Superseded)
        throw Refusal{401, "Your account is currently logged onto another device"};
    request.account = m_game.state.accounts.Find(session.accountId).value();
    if (request.account.disabled) throw Refusal{401, "User account is disabled"};
}

}  // namespace server
