#include "server/start/PageEndpoints.h"

#include "server/hub/RaceEndpoints.h"
#include "server/state/SampleData.h"

namespace server {

namespace {

Answer Page(const QString& title, const QString& text) {
    const QString page =
        "<!doctype html><meta charset=\"utf-8\"><title>%1</title><body style=\"font: 18px/1.5 sans-serif; max-width: 30em; margin: 3em auto\"><h1>%1</h1><p>%2</p>";
    return {200, page.arg(title.toHtmlEscaped(), text.toHtmlEscaped()).toUtf8(), "text/html; charset=utf-8"};
}

}  // namespace

void AddPageEndpoints(Router& router, Game& game) {
    const QString account = QString("On this machine sign in with %1 and the password %2.")
                                .arg(SampleData::Email, SampleData::Password);
    const auto add = [&](const QString& path, const QString& title, const QString& text) {
        router.Add({{"GET", path, [=](const Request&) { return Page(title, text); }, Access::Anyone}});
    };
    add("/partner/register", "Register", account);
    add("/partner/forgot-password", "Forgot your password?", account);
    add("/privacy-policy", "Privacy", "This server runs on your own machine and tells nobody anything.");
    add("/guild-policy", "Guild policy", "Race fairly, lend honestly, and share what the guild wins.");

    router.Add({{"GET", "/race-result/{0}",
                 [&game](const Request& request) {
                     const Race race = FindRace(game, request.arguments[0]);
                     QStringList places;
                     for (const Entry& entry : game.state.races.Entries(race.id))
                         if (entry.place > 0)
                             places << QString("%1. %2")
                                           .arg(entry.place, 2)
                                           .arg(game.state.horses.Find(entry.horseId)->name);
                     places.sort();
                     return Page(race.name, places.join(", "));
                 },
                 Access::Anyone}});
}

}  // namespace server
