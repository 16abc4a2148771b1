/*
 * Serves small HTML pages that need no sign-in: four with fixed text, and two that show a race's
 * result. The result handlers find the race by the argument in the path, take its placed entries
 * from ByPlace and turn them into a list or a table. Page wraps that into a whole document.
 * Titles, horse names and table cells get escaped on the way, while content passes through Page as
 * HTML.
 */
#include "server/start/PageEndpoints.h"

#include "engine/data/Decimal.h"
#include "server/hub/RaceEndpoints.h"
#include "server/state/SampleData.h"

namespace server {

namespace {

// Puts `content` in as it stands, so callers escape the names in it. One arg call fills both marks
// in a single pass, and a %1 inside a title or a name stays plain text.
Answer Page(const QString& title, const QString& content) {
    const QString page =
        "<!doctype html><meta charset=\"utf-8\"><title>%1</title>"
        "<style>td, th { padding: .2em .8em .2em 0; text-align: left }</style>"
        "<body style=\"font: 18px/1.5 sans-serif; max-width: 50em; margin: 3em auto\"><h1>%1</h1>%2";
    return {200, page.arg(title.toHtmlEscaped(), content).toUtf8(), "text/html; charset=utf-8"};
}

QString Row(const QStringList& cells, const QString& kind = "td") {
    QString row;
    for (const QString& cell : cells) row += QString("<%1>%2</%1>").arg(kind, cell.toHtmlEscaped());
    return "<tr>" + row + "</tr>";
}

// A race's result

QList<Entry> ByPlace(Game& game, const Race& race) {
    // Entries whose place is 0 or less drop out, so a race without results gives an empty list.
    QList<Entry> entries = game.state.races.Entries(race.id);
    entries.removeIf([](const Entry& entry) { return entry.place <= 0; });
    std::ranges::sort(entries, {}, &Entry::place);
    return entries;
}

Answer ShowOrder(Game& game, const Request& request) {
    const Race race = FindRace(game, request.arguments[0]);
    QString places;
    for (const Entry& entry : ByPlace(game, race))
        places += "<li>" + game.state.horses.Find(entry.horseId)->name.toHtmlEscaped() + "</li>";
    // The list numbers itself, so the order from ByPlace is what gives each horse its number.
    return Page(race.name, "<ol>" + places + "</ol>");
}

Answer ShowDetails(Game& game, const Request& request) {
    const Race race = FindRace(game, request.arguments[0]);
    // Keeps what stands before the first underscore: ORVA_NEW becomes ORVA.
    const QString coin = ' ' + RaceResults::CurrencyOf(race).section('_', 0, 0);
    // Times are in milliseconds: 83456 shows as 1:23.456. A horse without a prize gets an empty
    // cell.
    QString rows = Row({"Place", "Gate", "Horse", "Player", "Time", "Prize"}, "th");
    for (const Entry& entry : ByPlace(game, race))
        rows +=
            Row({QString::number(entry.place), QString::number(entry.gate),
                 game.state.horses.Find(entry.horseId)->name, game.state.accounts.Find(entry.ownerId)->name,
                 QTime::fromMSecsSinceStartOfDay(entry.time).toString("m:ss.zzz"),
                 entry.prize > 0 ? engine::Decimal::FromDouble(entry.prize).ToText() + coin : QString()});
    const QString start =
        QDateTime::fromMSecsSinceEpoch(race.GatesOpenAt(), Qt::UTC).toString("d MMMM yyyy, HH:mm");
    const QString facts = QString("%1, %2 m, %3, %4. Started on %5 UTC.")
                              .arg(race.region, QString::number(race.distance), race.field.toLower(),
                                   race.weather.toLower(), start);
    return Page(race.name, "<p>" + facts + "</p><table>" + rows + "</table>");
}

}  // namespace

void AddPageEndpoints(Router& router, Game& game) {
    const QString account = QString("On this machine sign in with %1 and the password %2.")
                                .arg(SampleData::Email, SampleData::Password);
    const auto add = [&](const QString& path, const QString& title, const QString& text) {
        // The handler runs after this call has ended, so it copies title and text; references to
        // them would dangle.
        router.Add({{"GET", path, [=](const Request&) { return Page(title, "<p>" + text + "</p>"); },
                     Access::Anyone}});
    };
    add("/partner/register", "Register", account);
    add("/partner/forgot-password", "Forgot your password?", account);
    add("/privacy-policy", "Privacy", "This server runs on your own machine and tells nobody anything.");
    add("/guild-policy", "Guild policy", "Race fairly, lend honestly, and share what the guild wins.");

    router.Add({
        {"GET", "/race-result/{0}", With(game, ShowOrder), Access::Anyone},
        {"GET", "/race-result/{0}/details", With(game, ShowDetails), Access::Anyone},
    });
}

}  // namespace server
