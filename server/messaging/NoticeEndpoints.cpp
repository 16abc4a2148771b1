/*
 * Puts handlers on two routers and one hook on the game's calendar. Subscriptions go to
 * game.devices, through which the calendar hook, /control/notification and the test broadcast then
 * send. The warning takes another way: a post to /control/warning replaces a shared list, and the
 * GET route hands that list out when asked. The handlers keep references to the game and its
 * devices, so the game has to outlive both routers.
 */
#include "server/messaging/NoticeEndpoints.h"

#include "api/records/WeatherRecords.h"
#include "server/http/Fields.h"
#include "server/race/Weather.h"

namespace server {

using namespace Trovenna;

namespace {

Answer Acknowledge() {
    return Accept(FCMResponse{200, "OK"});
}

/// The local game's topic is empty, and an empty segment of a path is no segment.
QString TopicOf(const Request& request) {
    // The token comes last in both forms of the path. "/fcm/subscribe/news/abc" gives the topic
    // "news" and the token "abc"; "/fcm/subscribe/abc" has one argument, which is the token, so
    // the topic is empty.
    return request.arguments.size() > 1 ? request.arguments.first() : QString();
}

void AddSubscriptions(Router& api, Devices& devices) {
    const auto subscribe = [&devices](const Request& request) {
        devices.Subscribe(TopicOf(request), request.arguments.last(), request.account.id);
        return Acknowledge();
    };
    const auto unsubscribe = [&devices](const Request& request) {
        devices.Unsubscribe(request.arguments.last());
        return Acknowledge();
    };
    api.Add({
        {"POST", "/fcm/subscribe/{0}/{1}", subscribe},
        {"POST", "/fcm/subscribe/{0}", subscribe},
        // A device leaves when its sign-in has been taken away; the token is its proof.
        {"POST", "/fcm/unsubscribe/{0}/{1}", unsubscribe, Access::Anyone},
        {"POST", "/fcm/unsubscribe/{0}", unsubscribe, Access::Anyone},
    });
}

/// None for a start that the server has slept through.
void CallToStart(Game& game, const Race& race) {
    if (race.startAt <= game.clock.Now()) return;
    // Without a time zone given, Qt writes the hour in the server's local one.
    const QString start = QDateTime::fromMSecsSinceEpoch(race.startAt).toString("HH:mm:ss");
    const NotificationData call{0, "Your race is about to start", race.name + " starts at " + start + '.'};
    QSet<int> players;  // in a tournament's race one may have several horses
    for (const Entry& entry : game.state.races.Entries(race.id)) players << entry.ownerId;
    for (const int player : players) game.devices.SendLater(player, {.notification = call});
}

}  // namespace

void AddNoticeEndpoints(Router& api, Router& rest, Game& game) {
    game.calendar.onWaiting.push_back([&game](const Race& race) { CallToStart(game, race); });

    // Shared by the handler that sets the warning and the one that shows it, and kept alive by
    // their copies of the pointer. It lives in memory, so a restart forgets the warning.
    const auto warnings = std::make_shared<QList<WarningNotificationData>>();
    const auto warn = [warnings](const Request& request) {
        const auto warning = engine::ReadRecord<NotificationData>(request.body);
        // Clearing first keeps the list at one warning at the most. A body without a title
        // therefore takes the warning back.
        warnings->clear();
        if (!warning.title.isEmpty())
            *warnings << WarningNotificationData{1, warning, "BROADCAST", "ACTIVE", "WARNING"};
        return Acknowledge();
    };
    const auto notify = [&game](const Request& request) {
        const auto message = engine::ReadRecord<PushMessage>(request.body);
        // The same body is read twice: as the message itself, and as plain fields for the topic it
        // goes to.
        const int reached = game.devices.Send(ReadFields(request.body)["topic"], message);
        return Answer{200, R"({"reached":)" + QByteArray::number(reached) + '}'};
    };
    rest.Add({{"POST", "/control/warning", warn, Access::Anyone},
              {"POST", "/control/notification", notify, Access::Anyone}});

    AddSubscriptions(api, game.devices);
    api.Add({
        {"POST", "/fcm/test-broadcast/{0}",
         [&game](const Request& request) {
             game.devices.Send(request.arguments[0],
                               {.notification = {0, "Test", "This is a test broadcast."}});
             return Acknowledge();
         }},

        {"GET", "/fcm/warning-notification",
         [warnings](const Request&) { return Accept(WarningNotificationResponse{200, *warnings}); }},

        {"GET", "/weather/current",
         [&game](const Request&) {
             const QString weather = WeatherAt(game.clock.Now());
             return Accept(Trovenna::GetWeatherResponse{200, {0, weather, weather}});
         }},
    });
}

}  // namespace server
