// The home panel.
#include "gallery/SignIn.h"
#include "support/SampleRace.h"

using namespace Trovenna;

static Samples MenuSamples() {
    return {
        {"menu-home",
         [](TestGame& game) {
             // The answers go in through SignIn's callback because nothing is pressed afterwards:
             // the home panel is the screen to show.
             Gallery::SignIn(game, [&] {
                 // Eight races in all: one live, one waiting and six scheduled.
                 QList<Record> races{SampleRaceRow(1, "LIVE"), SampleRaceRow(2, "WAITING")};
                 for (int id = 3; id < 9; ++id) races << SampleRaceRow(id, "SCHEDULING");
                 game.http->Always("/races/next-race", 200, RacePage(races));
                 game.http->Always("/user/notifications/unread", 200, R"({"data":[{"unread_number":12}]})");
                 // The raw string is split around the picture's address, so its second half must
                 // close the JSON string and both braces.
                 game.http->Always(
                     "/user/information", 200,
                     R"({"data":{"id":7,"name":"Ana of Green Meadows","guild_tag":"ACE","avatar":")" +
                         PictureAddress("users/user_2.png").toUtf8() + R"("}})");
             });
         }},
        {"menu-home-empty",
         [](TestGame& game) {
             Gallery::SignIn(game, [&] { game.http->Always("/weather/current", 200, "{}"); });
         }},
    };
}

static const Gallery::Room menuRoom(MenuSamples);
