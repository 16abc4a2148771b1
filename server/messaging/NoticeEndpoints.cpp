#include "server/messaging/NoticeEndpoints.h"

#include "api/records/MailRecords.h"
#include "api/records/WeatherRecords.h"
#include "server/race/Weather.h"

namespace server {

void AddNoticeEndpoints(Router& router, Game& game) {
    // No message service reaches a device from here, so there is nothing to remember.
    const auto accept = [](const Request&) { return Accept(Trovenna::FCMResponse{200, "OK"}); };

    router.Add({
        {"POST", "/fcm/subscribe/{0}/{1}", accept},
        {"POST", "/fcm/unsubscribe/{0}/{1}", accept},
        {"POST", "/fcm/test-broadcast/{0}", accept},

        {"GET", "/user/notifications/unread",
         [](const Request&) {
             return Accept(Trovenna::MailBoxUnread{200, {}});
         }},

        {"GET", "/weather/current",
         [&game](const Request&) {
             const QString weather = WeatherAt(game.clock.Now());
             return Accept(Trovenna::GetWeatherResponse{200, {0, weather, weather}});
         }},
    });
}

}  // namespace server
