/*
 * Plays served races as the owner of one horse sees them and checks whether that horse and the
 * fight for the lead stay in sight. FollowRaces, run in worker processes, takes its share of race
 * and gate pairs, watches each in three views and writes one Followed per line to standard output.
 * MeasureFollowing gathers these through OnAllCores, groups them by view and tells them against
 * the goals. WatchAsOwner does the watching, from 30 m after the gates until the leader reaches
 * the line.
 */
#include "picture/Following.h"

#include <iostream>

#include "Goal.h"
#include "picture/FilmedRace.h"
#include "picture/Shares.h"
#include "race/camera/Sight.h"

namespace Trovenna {

namespace {

constexpr int Races = 40, Gates = 12;
constexpr double FrameSeconds = FilmedRace::FrameSeconds;
// A view's index is also the number of presses that lead to it in WatchAsOwner, so the order must
// follow that of ChangeCamModeVer2.
constexpr std::array Views{"FRONT", "LEFT", "RIGHT"};

// Metres.
constexpr float OutOfTheGates = 30, LastStretch = 300;
constexpr float InTheFight = 2;  // behind the leader

// For a horse to be in sight.
constexpr double LeastHeight = 60 / 1080.;  // of the picture's
constexpr float LeastShare = 1 / 3.f;       // of the horse

constexpr double LongestWithoutFight = 1, LongestWithoutOwn = 8;  // seconds
constexpr double LeastSeen = 0.6;

/// What the owner of one horse gets to see of one race.
struct Followed {
    int view = 0, number = 0, gate = 0;
    double seconds = 0, seen = 0;  ///< from the gates to the line; the own horse
    double away = 0;               ///< the own horse, before the last 300 m
    double fightAway = 0;

    // Written by one process and read by another: both operators must keep the same order, with a
    // space between the figures.
    friend std::ostream& operator<<(std::ostream& out, const Followed& race) {
        return out << race.view << ' ' << race.number << ' ' << race.gate << ' ' << race.seconds << ' '
                   << race.seen << ' ' << race.away << ' ' << race.fightAway;
    }
    friend std::istream& operator>>(std::istream& in, Followed& race) {
        return in >> race.view >> race.number >> race.gate >> race.seconds >> race.seen >> race.away >>
               race.fightAway;
    }
};

// A horse must be both tall enough, 60 lines of a picture of 1080, and a third of it visible.
// ShareInSight is only asked about horses that pass the first test.
bool IsInSight(const Viewer& viewer, QVector3D horse, const std::vector<QVector3D>& field) {
    const auto isInPicture = [&](QVector3D point) { return viewer.Shows(point); };
    return viewer.HeightOf(horse) >= LeastHeight &&
           ShareInSight(viewer.lens.GetPosition(), horse, field, isInPicture) >= LeastShare;
}

Followed WatchAsOwner(TestGame& game, int view, const ServedRun& run) {
    FilmedRace race(game, run);
    CamMode mode = CamMode::manual;
    for (int press = 0; press < view; ++press) mode = race.cameras.ChangeCamModeVer2(mode);
    race.cameras.LoadCamUI(mode);

    Followed seen{view, run.number, run.ownGate};
    const Viewer& viewer = race.viewer;
    Absence own, fight;
    bool isLastStretch = false;
    while (true) {
        race.Frame();
        const std::vector<QVector3D> field = race.Field();
        const float leader = field[0].z(), left = viewer.Line() - leader;
        if (left <= 0) break;
        // The exchange is reached only when less than 300 m are left, and returns false just the
        // first time, so the camera is changed once.
        if (left < LastStretch && !std::exchange(isLastStretch, true))
            race.cameras.InitCamera300EndRace(false, 0);
        if (leader < OutOfTheGates) continue;

        const bool isSeen = IsInSight(viewer, race.own->Position(), field);
        seen.seconds += FrameSeconds;
        seen.seen += isSeen ? FrameSeconds : 0;
        // The own horse's longest absence ends with the last 300 m, while seconds and seen go on
        // to the line.
        if (!isLastStretch) own.Look(isSeen);
        // In the last stretch those who are level cover each other: from the side, so that one sees who
        // leads.
        const bool isFightSeen = isLastStretch ? viewer.Shows(field[1] + QVector3D(0, 1, Viewer::Nose))
                                               : IsInSight(viewer, field[1], field);
        // A second horse more than 2 m behind makes no fight, and such a frame passes as if the
        // fight were seen.
        fight.Look(leader - field[1].z() > InTheFight || isFightSeen);
    }
    seen.away = own.longest;
    seen.fightAway = fight.longest;
    return seen;
}

}  // namespace

void FollowRaces(const QStringList& arguments) {
    const Share share(arguments);
    TestGame game;
    game.Add<NetworkManager>().InitSignInfo({.user_id = 7});
    for (int turn = share.first; turn < Races * Gates; turn += share.step) {
        ServedRun run{turn / Gates, 1000 + turn / Gates % 3 * 200};
        run.ownGate = turn % Gates + 1;
        if (!run.HasGate(run.ownGate)) continue;
        for (int view = 0; view < std::ssize(Views); ++view) {
            std::cout << WatchAsOwner(game, view, run) << std::endl;
            game.log.clear();
        }
    }
}

void MeasureFollowing() {
    const std::vector<Followed> all = OnAllCores<Followed>("follow");
    for (int view = 0; view < std::ssize(Views); ++view) {
        std::vector<Followed> races;
        std::ranges::copy_if(all, std::back_inserter(races),
                             [=](const auto& race) { return race.view == view; });
        // Without races the figure is NAN, which fails the comparison with the goal, so an empty
        // view isn't told as a success.
        const auto most = [&](auto figure) {
            return races.empty() ? NAN : std::ranges::max(races, {}, figure).*figure;
        };
        const auto tell = [&](const std::string& what, const std::string& ours, const std::string& goal,
                              bool met) {
            bench::Tell(std::string(Views[view]) + ": " + what, ours, std::to_string(Races) + " races", goal,
                        met);
        };

        double leastSeen = 1;
        std::printf("%s: the own horse is in sight from gate", Views[view]);
        for (int gate = 1; gate <= Gates; ++gate) {
            double seconds = 0, seen = 0;
            for (const Followed& race : races)
                if (race.gate == gate) seconds += race.seconds, seen += race.seen;
            std::printf(" %d: %.0f %%", gate, 100 * seen / seconds);
            // A gate without a race counts as 0 and fails the goal. Without the test, 0 / 0 would
            // give a NaN, which std::min would pass over here, as leastSeen comes first.
            leastSeen = std::min(leastSeen, seconds > 0 ? seen / seconds : 0);
        }
        std::printf("\n");
        tell("the own horse is in sight, from the worst gate", bench::Figure(100 * leastSeen, "%"),
             "at least 60 % of the race", leastSeen >= LeastSeen);
        tell("longest without the own horse before the last 300 m", bench::Figure(most(&Followed::away), "s"),
             "at most 8 s", most(&Followed::away) <= LongestWithoutOwn);
        tell("longest without the fight for the lead", bench::Figure(most(&Followed::fightAway), "s"),
             "at most 1 s", most(&Followed::fightAway) <= LongestWithoutFight);
    }
}

}  // namespace Trovenna
