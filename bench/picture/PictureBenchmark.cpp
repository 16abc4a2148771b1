// Whether the picture of a race tells the truth: races of the local server, looked at frame by frame. The
// first argument says how many.
#include <QCoreApplication>

#include "Goal.h"
#include "StartedGame.h"
#include "picture/Finishing.h"
#include "picture/Following.h"
#include "picture/ServedRun.h"
#include "picture/Viewer.h"
#include "stage/HorseFigure.h"

using namespace Trovenna;

namespace {

constexpr double FrameSeconds = 1.0 / 60;
constexpr float DeadHeat = 0.001f;

BaseHorseController* Furthest(const std::vector<BaseHorseController*>& field) {
    return *std::ranges::max_element(field, {}, [](auto* horse) { return horse->Position().z(); });
}

/// In a view from the left, where the horses run to the left.
BaseHorseController* FurthestInThePicture(const Viewer& viewer,
                                          const std::vector<BaseHorseController*>& field) {
    return *std::ranges::min_element(field, {}, [&](auto* horse) { return viewer.NoseOf(*horse).x(); });
}

/// By how much the way that a horse's legs make differs from the one that it gets on.
class Slip {
public:
    explicit Slip(const BaseHorseController& horse) : m_horse(horse) {}
    double Metres() const { return m_metres; }

    // Compares the strides made since the last look, times the stride's length, with the metres
    // moved along z: 0.05 strides of 6 m make 0.30 m, and a way of 0.32 m then adds 0.02. The
    // amounts are added without their sign, so sliding forwards and backwards doesn't cancel out.
    // While the horse doesn't gallop, its legs count as 0 m and its whole way is added.
    void Look() {
        const HorseRig& rig = m_horse.figure.rig;
        const double strides = rig.Strides() - std::exchange(m_strides, rig.Strides());
        const double legs = rig.Gallops() ? strides * rig.Stride() : 0;
        const float z = m_horse.Position().z();
        m_metres += std::abs(legs - (z - std::exchange(m_z, z)));
    }

private:
    // Must stay ahead of m_strides and m_z, whose initial values read the horse through it.
    const BaseHorseController& m_horse;
    double m_strides = m_horse.figure.rig.Strides();
    float m_z = m_horse.Position().z();
    double m_metres = 0;
};

/// What is wrong with the picture of one race.
struct Faults {
    int otherLeads = 0;  ///< frames of the last 50 m
    int otherLeadsFromTheLeft = 0;
    int leaderCut = 0;
    int lineLate = 0;
    int nobodyAtTheLine = 0;
    // Stays true unless the slow motion has a frame in which just one horse is across and that
    // horse is the winner. If the first two cross in the same frame, it stays true as well.
    bool otherWins = true;  ///< in the slow motion
    double slid = 0;
};

// Watches one race from its first metres until the end is shown or camWinSolo draws. The slow
// motion is judged by the order in the picture alone and skips the other checks, which go by the
// horses' positions on the course.
Faults Watch(TestGame& game, const ServedRun& run) {
    GameController& race = OpenRace(game, run.Serve(*game.http));
    game.Run(1);
    race.StepSkip();
    while (race.GetHorseMaxPosition().z() <= 0) game.Frame(FrameSeconds);
    race.ChangeCamModeVer2();

    Faults faults;
    const Viewer viewer{*race.stage};
    const std::vector<BaseHorseController*> field = race.GetListAvailableHorses();
    Slip slip(*field.front());
    std::vector<BaseHorseController*> across;
    while (!race.IsShowEnd() && viewer.Camera() != "camWinSolo") {
        game.Frame(FrameSeconds);
        const BaseHorseController& leader = *Furthest(field);
        const float left = viewer.Line() - leader.Position().z();
        const QString camera = viewer.Camera();
        if (camera == "camReplay") {
            const double line = viewer.At({0, 1.6f, viewer.Line() + Viewer::Nose}).x();
            // A horse is across once its nose is left of the post in the picture. It is added
            // once, so the list keeps the order of crossing.
            for (BaseHorseController* horse : field)
                if (viewer.NoseOf(*horse).x() < line && std::ranges::find(across, horse) == across.end())
                    across.push_back(horse);
            // The verdict falls while one horse alone is across; those that follow no longer
            // change it.
            if (across.size() == 1) faults.otherWins = across[0]->Data->RaceData->id != race.WinnerId();
            continue;
        }
        if (left > 0) slip.Look();
        // Compares places on the course rather than the horses themselves, so that a tie is no
        // fault: 0.5 mm apart passes, 2 cm doesn't.
        const bool otherLeads =
            leader.Position().z() - FurthestInThePicture(viewer, field)->Position().z() > DeadHeat;
        if (camera == "LEFT") faults.otherLeadsFromTheLeft += otherLeads;
        if (left > 0 && left <= 50) faults.otherLeads += otherLeads;
        if (left > 0 && left <= 290) faults.leaderCut += !viewer.ShowsWhole(leader.Position());
        if (left > 0 && left <= 8)
            faults.lineLate += viewer.At({0, 0, viewer.Line() + Viewer::Nose}).x() < Viewer::PanelsEnd;
        if (left <= 0)
            faults.nobodyAtTheLine +=
                std::ranges::none_of(field, [&](auto* horse) { return viewer.Shows(horse->Position(), -1); });
    }
    faults.slid = slip.Metres();
    return faults;
}

// Counts races, not frames: three bad frames in one race count as 1. The comparison with 0 serves
// the numbers and the bool alike.
void Tell(const std::string& what, const std::vector<Faults>& races, auto fault) {
    const auto wrong = std::ranges::count_if(races, [=](const Faults& race) { return race.*fault != 0; });
    bench::Tell(what, "in " + std::to_string(wrong) + " races", "of " + std::to_string(races.size()), "none",
                wrong == 0);
}

}  // namespace

int main(int argc, char** argv) {
    qputenv("QT_QPA_PLATFORM", "offscreen");
    QCoreApplication application(argc, argv);
    const QStringList arguments = application.arguments().mid(1);
    // Workers must return here. Past this point a process starts workers of its own, so one that
    // went on would start ever more.
    if (arguments.value(0) == "follow") return FollowRaces(arguments.mid(1)), 0;
    if (arguments.value(0) == "finish") return FinishRaces(arguments.mid(1)), 0;
    MeasureFollowing();
    MeasureFinishing();
    if (arguments.value(0) == "following") return 0;
    const int count = argc > 1 ? std::atoi(argv[1]) : 60;
    TestGame game;
    Start(game);

    const QStringList courses{"TOKYO", "TOKYO CITY", "SEOUL", "LIGHT CITY", "GALAXY ROAD"};
    std::vector<Faults> races;
    for (int number = 0; number < count; ++number) {
        // Distance, course and number of horses repeat after 3, 5 and 2 races, so each combination
        // comes once in 30 races and twice in the usual 60. Race 7 runs over 1200 m in SEOUL with
        // 7 horses.
        races.push_back(Watch(game, {number, 1000 + number % 3 * 200, courses[number % 5]}));
        const Faults& race = races.back();
        std::printf("race %d: %d %d %d %d %d %d, slid %.2f m\n", number, race.otherLeads,
                    race.otherLeadsFromTheLeft, race.leaderCut, race.lineLate, race.nobodyAtTheLine,
                    race.otherWins, race.slid);
        std::fflush(stdout);
        game.log.clear();
        game.http->sent.clear();
    }
    Tell("another horse seems to lead over the last 50 m", races, &Faults::otherLeads);
    Tell("another horse seems to lead in the view from the left", races, &Faults::otherLeadsFromTheLeft);
    Tell("the leader isn't whole in the picture of the last 300 m", races, &Faults::leaderCut);
    Tell("the line isn't in sight over the last 8 m", races, &Faults::lineLate);
    Tell("nobody is in sight at the line", races, &Faults::nobodyAtTheLine);
    Tell("another horse seems to win in the slow motion", races, &Faults::otherWins);
    // Not told through Tell above, as sliding has a limit other than zero; the worst race decides.
    const double slid = std::ranges::max(races, {}, &Faults::slid).slid;
    bench::Tell("hooves slide over the ground from the gate to the line", bench::Figure(slid, "m"), "none",
                "under 0.5 m", slid < 0.5);
}
