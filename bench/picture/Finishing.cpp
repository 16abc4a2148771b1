/*
 * Holds what the picture shows over the last 300 m against goals. FinishRaces, run by worker
 * processes, films its share of race and gate pairs with WatchFinish and writes the figures of
 * each finish as one line to standard output. MeasureFinishing gathers these through OnAllCores
 * and tells the results. The stream operators of Finish are thus the format between the processes.
 * Runs with an artificial lead count only beyond the line, so they are filtered out before the
 * other figures are taken.
 */
#include "picture/Finishing.h"

#include <deque>
#include <iostream>

#include "Goal.h"
#include "picture/FilmedRace.h"
#include "picture/Shares.h"

namespace Trovenna {

namespace {

constexpr int Races = 40, Gates = 12;
// Each lead is watched with the own horse in one gate: 1 s in gate 1, 3 s in gate 2, 5 s in gate
// 3. MeasureFinishing lists the same values again, so a lead added here must be added there too.
constexpr std::array Leads{1, 3, 5};  // seconds, of races that count only for what comes after the line

// Metres.
constexpr float LastStretch = 300;
constexpr float AtThePost = 8;                  // before the line
constexpr float LooksAhead = 36;                // where the picture begins to make room for the post
constexpr float Chasing = 12, ChasingHome = 6;  // behind the leader; the latter at the post
constexpr int Across = 5;                       // horses, when the picture has been seen

/// What the picture of one finish shows.
struct Finish {
    int number = 0, lead = 0, place = 0;
    double leader = 1, after = 1;  ///< least heights, as parts of the picture's: to the line, and beyond it
    double growth = 1;             ///< the largest change of size within a second
    double secondCut = 0;          ///< seconds in which he is near, but not whole in the picture
    double waiting = -1;           ///< how far to the right the leader is before the post comes
    double seconds = 0, seen = 0;  ///< of the own horse, until the first is across
    bool crosses = false;          ///< in sight
    double postGone = 0;           ///< seconds, from the first across to the fifth
    double nobody = 0;             ///< the longest time without a horse, from the first across to the fifth

    // Writing and reading both go through this one list, so their order can't differ. A field left
    // out here would arrive in MeasureFinishing with its default.
    auto Figures() {
        return std::tie(number, lead, place, leader, after, growth, secondCut, waiting, seconds, seen,
                        crosses, postGone, nobody);
    }
    friend std::ostream& operator<<(std::ostream& out, Finish finish) {
        std::apply([&](auto&... figure) { ((out << figure << ' '), ...); }, finish.Figures());
        return out;
    }
    friend std::istream& operator>>(std::istream& in, Finish& finish) {
        std::apply([&](auto&... figure) { ((in >> figure), ...); }, finish.Figures());
        return in;
    }
};

/// By how much a size changes within a second.
class Growth {
public:
    double most = 1;

    // Holds the sizes of about the last second and compares the largest with the least, whichever
    // came first, so shrinking counts like growing: 0.20 and 0.25 in the same second give 1.25.
    // Sizes must be above zero, as the least is the divisor.
    void Look(double size) {
        m_sizes.push_back(size);
        if (std::ssize(m_sizes) > 1 / FilmedRace::FrameSeconds) m_sizes.pop_front();
        const auto [least, largest] = std::ranges::minmax(m_sizes);
        most = std::max(most, largest / least);
    }

private:
    std::deque<double> m_sizes;
};

Finish WatchFinish(TestGame& game, const ServedRun& run) {
    FilmedRace race(game, run);
    const Viewer& viewer = race.viewer;
    const auto noseOf = [](QVector3D horse) { return horse + QVector3D(0, 1, Viewer::Nose); };
    // Metres that the leader has yet to run. This relies on Field() giving the furthest horse
    // first, as do field[0] and field[1] below.
    const auto left = [&] { return viewer.Line() - race.Field().front().z(); };
    const auto across = [&] {
        return std::ranges::count_if(race.Field(),
                                     [&](QVector3D horse) { return horse.z() >= viewer.Line(); });
    };
    while (left() > LastStretch) race.Frame();
    race.cameras.InitCamera300EndRace(false, 0);

    Finish seen{run.number, int(run.lead), race.ownPlace};
    Growth size;
    // A frame runs before the first look, so that the figures start with a picture taken after the
    // change of camera.
    for (race.Frame(); left() > 0; race.Frame()) {
        const std::vector<QVector3D> field = race.Field();
        const QVector3D leader = field[0], second = field[1];
        // Falls from 1 at 36 m to 0 at 8 m before the line, and with it the gap at which the
        // second still counts as near. With 22 m left, room is 14 / 28 = 0.5 and near is 6 + 6 *
        // 0.5 = 9 m.
        const float room = std::clamp((left() - AtThePost) / (LooksAhead - AtThePost), 0.f, 1.f);
        const float near = ChasingHome + (Chasing - ChasingHome) * room;
        const double height = viewer.HeightOf(leader);
        seen.leader = std::min(seen.leader, height);
        size.Look(height);
        if (leader.z() - second.z() <= near && !viewer.ShowsWhole(second))
            seen.secondCut += FilmedRace::FrameSeconds;
        if (viewer.At({0, 0, viewer.Line() + Viewer::Nose}).x() < Viewer::PanelsEnd)
            seen.waiting = std::max(seen.waiting, viewer.At(noseOf(leader)).x());
        seen.seconds += FilmedRace::FrameSeconds;
        seen.seen += viewer.Shows(noseOf(race.own->Position())) ? FilmedRace::FrameSeconds : 0;
    }
    seen.growth = size.most;

    race.cameras.LoadCamFinish();
    Absence anybody;
    const auto isOwnAcross = [&] { return race.own->Position().z() >= viewer.Line(); };
    // Goes on until five are across and the own horse too, as it may come in last.
    for (bool wasAcross = false; across() < Across || !wasAcross; race.Frame()) {
        const auto isSeen = [&](QVector3D horse) { return viewer.Shows(noseOf(horse), -1); };
        const bool isOwnSeen = isSeen(race.own->Position());
        // Overwritten in each frame until the own horse is across, so what stays is whether it was
        // in sight in the frame that first finds it beyond the line.
        if (!wasAcross) {
            seen.crosses = isOwnSeen;
            wasAcross = isOwnAcross();
        }
        // Waiting for a late own horse must not add to the figures that end with the fifth.
        if (across() >= Across) continue;
        seen.after = std::min(seen.after, viewer.HeightOf({MiddleLane, 0, viewer.Line()}));
        if (!viewer.Shows({0, 0, viewer.Line() + Viewer::Nose})) seen.postGone += FilmedRace::FrameSeconds;
        anybody.Look(std::ranges::any_of(race.Field(), isSeen));
    }
    seen.nobody = anybody.longest;
    return seen;
}

void Tell(const std::string& what, const std::string& ours, const std::string& yardstick,
          const std::string& goal, bool met) {
    bench::Tell("last 300 m: " + what, ours, yardstick, goal, met);
}

std::string Percent(double share) {
    return bench::Figure(100 * share, "%");
}

void TellOfOwnHorses(const std::vector<Finish>& races) {
    struct Places {
        int first, last;
        double least;
    };
    // Places 7 to 12 have no least share: their time in sight is only printed, but they too must
    // be seen as they cross.
    for (const Places places : {Places{1, 1, 0.9}, {2, 3, 0.9}, {4, 6, 0.5}, {7, 12, 0}}) {
        double seconds = 0, seen = 0;
        int horses = 0, crossing = 0;
        for (const Finish& race : races) {
            if (race.place < places.first || race.place > places.last) continue;
            // Sums times rather than shares, so a longer finish weighs more: 9 of 10 s and 10 of
            // 20 s give 19 / 30, or 63 %, not 70 %.
            seconds += race.seconds, seen += race.seen;
            ++horses, crossing += race.crosses;
        }
        const std::string last = places.last > places.first ? " to " + std::to_string(places.last) : "";
        const std::string which = "the own horse in place " + std::to_string(places.first) + last,
                          count = std::to_string(horses) + " horses";
        if (places.least > 0)
            Tell(which + " is in sight", Percent(seen / seconds), count,
                 "at least " + Percent(places.least) + " of the time", seen / seconds >= places.least);
        else
            std::printf("%s is in sight for %.0f %% of the time\n", which.c_str(), 100 * seen / seconds);
        Tell(which + " is seen as it crosses the line", std::to_string(crossing), count, "all",
             crossing == horses);
    }
}

}  // namespace

void FinishRaces(const QStringList& arguments) {
    const Share share(arguments);
    TestGame game;
    game.Add<NetworkManager>().InitSignInfo({.user_id = 7});
    const auto watch = [&](const ServedRun& run) {
        // Odd races have 7 horses spread over 12 gates, so some gates stand empty.
        if (!run.HasGate(run.ownGate)) return;
        std::cout << WatchFinish(game, run) << std::endl;
        game.log.clear();
    };
    // One number stands for race and gate: turn 27 is race 27 / 12 = 2 and gate 27 % 12 + 1 = 4,
    // over 1000 + 2 * 200 = 1400 m.
    for (int turn = share.first; turn < Races * Gates; turn += share.step) {
        ServedRun run{turn / Gates, 1000 + turn / Gates % 3 * 200};
        run.ownGate = turn % Gates + 1;
        watch(run);
        run.lead = run.ownGate <= std::ssize(Leads) ? Leads[run.ownGate - 1] : 0;
        if (run.lead > 0) watch(run);
    }
}

void MeasureFinishing() {
    const std::vector<Finish> all = OnAllCores<Finish>("finish");
    std::vector<Finish> races;
    std::ranges::copy_if(all, std::back_inserter(races), [](const Finish& race) { return race.lead == 0; });
    // The projection finds the race, then the same member pointer reads its figure. There must be
    // at least one race.
    const auto least = [&](auto figure) { return std::ranges::min(races, {}, figure).*figure; };
    const auto most = [&](auto figure) { return std::ranges::max(races, {}, figure).*figure; };
    const std::string count = std::to_string(Races) + " races";

    Tell("the leader's height to the line", Percent(least(&Finish::leader)), count,
         "at least a sixth of the picture", least(&Finish::leader) >= 1 / 6.);
    Tell("the size changes within a second", Percent(most(&Finish::growth) - 1), count, "at most by a fifth",
         most(&Finish::growth) <= 1.2);
    Tell("the second isn't whole in the picture", bench::Figure(most(&Finish::secondCut), "s"), count,
         "never up to 12 m behind; over the last 36 m, ever less, and 6 m at the post",
         most(&Finish::secondCut) == 0);
    // Turns the leader's x into a share of a stretch that begins at -0.5 and is 1.5 long: 0.25
    // gives 0.75 / 1.5 = 50 %, the goal.
    Tell("the picture before the leader, without the post", Percent((most(&Finish::waiting) + 0.5) / 1.5),
         count, "at most half", most(&Finish::waiting) <= 0.25);
    TellOfOwnHorses(races);
    for (const int lead : {0, 1, 3, 5}) {
        std::vector<Finish> races;
        std::ranges::copy_if(all, std::back_inserter(races),
                             [=](const Finish& race) { return race.lead == lead; });
        const std::string after = lead ? ", after a lead of " + std::to_string(lead) + " s" : "";
        const double height = std::ranges::min(races, {}, &Finish::after).after,
                     gone = std::ranges::max(races, {}, &Finish::postGone).postGone,
                     nobody = std::ranges::max(races, {}, &Finish::nobody).nobody;
        const std::string count = std::to_string(races.size()) + " finishes";
        Tell("a horse's height beyond the line" + after, Percent(height), count,
             "at least a tenth of the picture", height >= 0.1);
        Tell("the post is out of sight before five are across" + after, bench::Figure(gone, "s"), count,
             "never", gone == 0);
        std::printf("longest without a horse at the line%s: %.2f s\n", after.c_str(), nobody);
    }
}

}  // namespace Trovenna
