/*
 * Lets testers steer the running server: they force answers, silence it, drop sockets, and hold,
 * hurry or cancel races. Nearly every route goes through the local add, which parses the body with
 * Orders, runs the handler and answers Done(). The handlers set fields or call methods on the
 * shared game, faults and ports. They hold these by reference, so the objects must outlive the
 * router.
 */
#include "server/control/ControlEndpoints.h"

#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>

namespace server {

namespace {

// An empty body counts as an empty object, so orders without details need no body and each handler
// falls back on its defaults. A body that doesn't parse, or whose root is an array, is refused.
QJsonObject Orders(const Request& request) {
    const QJsonDocument document = QJsonDocument::fromJson(request.body);
    if (!request.body.isEmpty() && !document.isObject())
        throw Refusal{400, "The body must be a JSON object."};
    return document.object();
}

/// Text stays as it is, so that broken JSON can be ordered too; anything else is written as JSON.
QByteArray TextOf(const QJsonValue& value) {
    if (value.isString()) return value.toString().toUtf8();
    // A QJsonDocument has an array or an object at its root, hence the two branches. An order
    // without a body ends in the second one and gives {}.
    if (value.isArray()) return QJsonDocument(value.toArray()).toJson(QJsonDocument::Compact);
    return QJsonDocument(value.toObject()).toJson(QJsonDocument::Compact);
}

Faults::Forced ReadForced(const QJsonObject& orders) {
    Faults::Forced forced{.path = orders["path"].toString()};
    if (forced.path.isEmpty()) throw Refusal{400, "\"path\" is missing."};
    const int status = orders["status"].toInt(200);
    // A body wins over a message: with one, the answer is that text under the status, or under 200
    // if none is given. A status alone makes a refusal, so {"path": "/x", "status": 503} answers
    // 503 with "Forced answer". With neither, answer keeps its default and only the delay or the
    // drop is ordered.
    if (orders.contains("body"))
        forced.answer = Answer{status, TextOf(orders["body"])};
    else if (orders.contains("status"))
        forced.answer = Refuse(status, orders["message"].toString("Forced answer"));
    forced.delay = orders["delay"].toInteger();
    forced.drop = orders["drop"].toBool();
    forced.times = orders["times"].toInt(1);
    return forced;
}

RaceCalendar::Wish ReadWish(Game& game, const QJsonObject& orders) {
    RaceCalendar::Wish wish;
    // The order is clamped before it is multiplied by 1000: the default 80 becomes 80000, and 7200
    // is cut to 3600 and becomes 3600000. A negative number puts the start into the past, by 3600
    // at most.
    wish.startsIn = qint64(std::clamp(orders["startsIn"].toDouble(80), -3600., 3600.) * 1000);
    wish.course = orders["course"].toString(wish.course);
    wish.weather = orders["weather"].toString(wish.weather);
    // Numbers out of range are moved to the nearest bound, not refused: a distance of 5000 becomes
    // 4000. What the order leaves out starts from the default that RaceCalendar::Wish brings
    // along.
    wish.distance = std::clamp(orders["distance"].toInt(wish.distance), 400, 4000);
    wish.horses = std::clamp(orders["horses"].toInt(wish.horses), 1, 12);
    wish.jackpot = orders["jackpot"].toBool();
    wish.isSpecial = orders["special"].toBool();
    // The loop doesn't stop at a match, so of several horses that qualify the last one becomes
    // wish.horse. A horse qualifies if this player can enter it and it isn't entered in a race
    // yet. If no account or no such horse is found, the field keeps its default.
    if (const auto player = game.state.accounts.FindByEmail(orders["player"].toString("nobody")))
        for (const Horse& horse : game.state.horses.OwnedOrRentedBy(player->id))
            if (horse.CanBeEnteredBy(player->id) && !game.state.races.IsEntered(horse.id)) wish.horse = horse;
    return wish;
}

}  // namespace

void AddControlEndpoints(Router& router, Game& game, Faults& faults, SockJsPort& sockJs,
                         SocketIoPort& socketIo) {
    // The route keeps its own copy of handler, because the parameter is gone once add returns
    // while the route lives on. Orders runs before the handler, so a malformed body is refused
    // before anything changes, and Done() is reached only if the handler doesn't throw.
    const auto add = [&](const QByteArray& method, const QString& path, auto handler) {
        router.Add({{method, "/control" + path,
                     [handler](const Request& request) {
                         handler(request, Orders(request));
                         return Done();
                     },
                     Access::Anyone}});
    };

    add("POST", "/answers",
        [&](const Request&, const QJsonObject& orders) { faults.Force(ReadForced(orders)); });
    add("DELETE", "/answers", [&](const Request&, const QJsonObject&) { faults.Clear(); });
    add("POST", "/silence", [&](const Request&, const QJsonObject& orders) {
        // The silence is kept as its end on the game's clock, not as a length: 2.5 seconds set it
        // to 2500 after now. A new order replaces the old end and doesn't add to it.
        faults.silentUntil = game.clock.Now() + qint64(orders["seconds"].toDouble() * 1000);
    });
    add("POST", "/maintenance", [&](const Request&, const QJsonObject& orders) {
        // An order without "on" reads as false and so ends the maintenance. The flag in faults and
        // the push to the clients are set together so that both tell the same.
        faults.maintenance = orders["on"].toBool();
        QStringList exempt;
        for (const QJsonValue& address : orders["exempt"].toArray()) exempt << address.toString();
        game.pushes.Maintenance(faults.maintenance, exempt);
    });
    add("POST", "/version", [&](const Request&, const QJsonObject& orders) {
        // The two fields treat a missing order differently: has_new_version falls back to false,
        // while the store page stays as it is.
        game.hasNewVersion = orders["has_new_version"].toBool();
        game.storePage = orders["url"].toString(game.storePage);
    });
    add("POST", "/sessions/expire", [&](const Request&, const QJsonObject& orders) {
        const auto account = game.state.accounts.FindByEmail(orders["email"].toString());
        if (!account) throw Refusal{400, "There is no account with this \"email\"."};
        game.state.sessions.Expire(account->id);
    });

    add("POST", "/transactions", [&](const Request&, const QJsonObject& orders) {
        // Each order sets both fields, so one that names a single field puts the other back to its
        // default: {"fail": true} also sets the checks to 2.
        game.state.transactions.checksUntilDone = orders["checks"].toInt(2);
        game.state.transactions.allFail = orders["fail"].toBool();
    });

    add("POST", "/push", [&](const Request&, const QJsonObject& orders) {
        game.broker.PublishToAll(orders["topic"].toString(), TextOf(orders["body"]));
    });
    add("POST", "/socket", [&](const Request&, const QJsonObject& orders) {
        sockJs.offersWebSocket = orders["websocket"].toBool();
    });
    add("POST", "/socket/drop", [&](const Request&, const QJsonObject&) {
        sockJs.DropAll();
        socketIo.DropAll();
    });
    add("POST", "/socket/frame", [&](const Request&, const QJsonObject& orders) {
        sockJs.SendFrameToAll(orders["frame"].toString());
    });

    add("POST", "/races", [&](const Request&, const QJsonObject& orders) {
        // A missing pace reads as 0, which the lower bound refuses, so this order can't be sent
        // empty.
        const double pace = orders["pace"].toDouble();
        if (pace < 0.1 || pace > 10) throw Refusal{400, "\"pace\" must lie between 0.1 and 10."};
        game.calendar.SetPace(pace, game.clock.Now());
    });
    // Registered without add, because add answers Done() and this route has to return the id of
    // the new race.
    router.Add({{"POST", "/control/races/new",
                 [&](const Request& request) {
                     const int id = game.calendar.Hold(ReadWish(game, Orders(request)), game.clock.Now());
                     return Answer{200, TextOf(QJsonObject{{"id", id}})};
                 },
                 Access::Anyone}});
    add("POST", "/races/{0}/cancel", [&](const Request& request, const QJsonObject& order) {
        const auto race = game.state.races.Find(request.Id(0));
        // The comparison relies on the order of the RaceStatus values: whatever comes from Live on
        // can't be cancelled any more. The order's "by" counts only if it is exactly "SYSTEM";
        // anything else, or nothing, means the admin.
        if (!race || race->status >= RaceStatus::Live) throw Refusal{400, "There is no such race to come."};
        game.calendar.Cancel(*race, order["by"] == "SYSTEM" ? Canceller::System : Canceller::Admin);
    });
    add("POST", "/races/{0}/next", [&](const Request& request, const QJsonObject&) {
        const auto race = game.state.races.Find(request.Id(0));
        // The bound is Result here and not Live, so hurrying stays possible up to a later status
        // than cancelling does.
        if (!race || race->status >= RaceStatus::Result) throw Refusal{400, "There is no such race to come."};
        game.calendar.Hurry(*race, game.clock.Now());
    });
}

}  // namespace server
