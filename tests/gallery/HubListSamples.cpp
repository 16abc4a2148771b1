// The lists of races and the rankings, each reached from the home panel.
#include "engine/controls/DropDown.h"
#include "engine/controls/Toggle.h"
#include "gallery/SignIn.h"
#include "support/SampleRace.h"
#include "support/SampleRankings.h"

using namespace Trovenna;

namespace {

using Answers = QList<std::pair<QString, QByteArray>>;

// Signs in, sets the answers, presses one button of the home panel and lets the game run before
// the optional last step. The data is copied into the lambda, which outlives this call.
Sample Behind(const QString& name, const QString& button, const Answers& answers,
              const std::function<void()>& then = {}) {
    return {"hub-" + name, [=](TestGame& game) {
                Gallery::SignIn(game);
                // The answers must be known before the press, which opens the screen that asks for
                // them.
                for (const auto& [path, body] : answers) game.http->Always(path, 200, body);
                Player::Press(button);
                game.Run(1);
                if (then) then();
            }};
}

// Makes ten races that take the statuses in turn. With five statuses, race 6 gets index 5 % 5 = 0,
// the first one again. The list must not be empty, or the remainder would divide by zero.
QByteArray Races(const QStringList& statuses) {
    QList<Record> races;
    for (int id = 1; id <= 10; ++id) {
        Record race = SampleRaceRow(id, statuses[(id - 1) % statuses.size()]);
        // A few rows differ so that one page shows several cases: race 5 has the jackpot, races 2
        // and 4 have author 9, and race 4 also belongs to guild 3. Elsewhere the ids are 0.
        race.jackpot = id == 5;
        race.author.id = id == 2 || id == 4 ? 9 : 0;
        race.guild.id = id == 4 ? 3 : 0;
        races << race;
    }
    return RacePage(races, 12);
}

}  // namespace

static Samples HubListSamples() {
    const Answers open{{"/races/list", Races({"OPEN"})}};
    const Answers none{{"/races/list", RacePage({})}};
    // The leaderboard samples share these three answers, whichever tab they show. One stable has a
    // much longer name than the rest, to try the width of its column.
    const Answers ranked{
        {"/top-victory-horses", RankedHorses(12)},
        {"/horse/top-victory-stables",
         RankedStables({"Haru", "Mina", "The Seven Furlongs Racing Club", "Sora", "Ren", "Emi"})},
        {"/my-top-victory-stables", WriteRecord(UserRankResponse{200, RankedStable(12, "Ana")})}};
    // The answers still have status 200, so these samples show empty rankings and not a failed
    // request.
    const Answers unranked{
        {"/top-victory-horses", RankedHorses(0)},
        {"/horse/top-victory-stables", RankedStables({})},
        {"/my-top-victory-stables", WriteRecord(UserRankResponse{200, RankedStable(0, "Ana")})}};
    // Tabs count from 0, so this picks the second one. It runs after Behind has opened the
    // leaderboard.
    const auto stables = [] { Player::On<DropDown>("tabs").Choose(1); };
    return {
        Behind("race-list", "m_btnOpenRace", open),
        Behind("race-list-mine", "m_btnYourRace",
               {{"/races/list", Races({"OPEN", "SCHEDULING", "WAITING", "LIVE", "RESULT"})}}),
        Behind("race-list-empty", "m_btnOpenRace", none),
        Behind("race-search", "m_btnOpenRace", open, [] { Player::Press("races.btnSearch"); }),
        Behind("created-races", "m_btnShowCreateRaceUI", open),
        Behind("created-races-empty", "m_btnShowCreateRaceUI", none),
        Behind("leaderboard", "m_btnLeaderBoard", ranked),
        Behind("leaderboard-filters-empty", "m_btnLeaderBoard", unranked,
               [] {
                   // The filters are shown first, because the next toggle lies inside them.
                   Player::On<Toggle>("m_toggleShowFilters").Press();
                   Player::On<Toggle>("filters.Bloodline.tonggle").Press();
               }),
        Behind("leaderboard-stables", "m_btnLeaderBoard", ranked, stables),
        Behind("leaderboard-stables-empty", "m_btnLeaderBoard", unranked, stables),
        Behind("new-records", "m_btnShowListHorseNewRecord", {{"/top-new-record", CourseRecords(12)}}),
        Behind("new-records-empty", "m_btnShowListHorseNewRecord", {{"/top-new-record", CourseRecords(0)}}),
    };
}

// The room is given the function itself, not a finished list of samples.
static const Gallery::Room hubListRoom(HubListSamples);
