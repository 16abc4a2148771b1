#include "picture/Following.h"

#include <QCoreApplication>
#include <QProcess>
#include <QThread>
#include <iostream>
#include <sstream>

#include "Goal.h"
#include "api/NetworkManager.h"
#include "picture/ServedRun.h"
#include "picture/Viewer.h"
#include "race/camera/CameraManager.h"
#include "race/camera/Sight.h"
#include "race/horse/BaseHorseController.h"

namespace Trovenna {

namespace {

constexpr int Races = 40, Gates = 12;
constexpr double FrameSeconds = 1.0 / 20;
constexpr std::array Views{"FRONT", "LEFT", "RIGHT"};

// Metres.
constexpr float OutOfTheGates = 30, LastStretch = 300;
constexpr float InTheFight = 2;  // behind the leader
constexpr float HorseHeight = 2.15f;

// For a horse to be in sight.
constexpr double LeastHeight = 60 / 1080.;  // of the picture's
constexpr float LeastShare = 1 / 3.f;       // of the horse

constexpr double LongestWithoutFight = 1, LongestWithoutOwn = 8;  // seconds
constexpr double LeastSeen = 0.6, LeastLeader = 0.25;

/// For how long something has been out of sight at most, in seconds.
struct Absence {
    void Look(bool isThere) {
        m_now = isThere ? 0 : m_now + FrameSeconds;
        longest = std::max(longest, m_now);
    }
    double longest = 0;

private:
    double m_now = 0;
};

/// What the owner of one horse gets to see of one race.
struct Followed {
    int view = 0, number = 0, gate = 0;
    double seconds = 0, seen = 0;  ///< from the gates to the line; the own horse
    double away = 0;               ///< the own horse, before the last 300 m
    double fightAway = 0;
    double leaderHeight = 1;  ///< the least of the last 300 m, as a part of the picture's

    friend std::ostream& operator<<(std::ostream& out, const Followed& race) {
        return out << race.view << ' ' << race.number << ' ' << race.gate << ' ' << race.seconds << ' '
                   << race.seen << ' ' << race.away << ' ' << race.fightAway << ' ' << race.leaderHeight;
    }
    friend std::istream& operator>>(std::istream& in, Followed& race) {
        return in >> race.view >> race.number >> race.gate >> race.seconds >> race.seen >> race.away >>
               race.fightAway >> race.leaderHeight;
    }
};

double HeightOf(const Viewer& viewer, QVector3D horse) {
    return (viewer.At(horse + QVector3D(0, HorseHeight, 0)).y() - viewer.At(horse).y()) / 2;
}

bool IsInSight(const Viewer& viewer, QVector3D horse, const std::vector<QVector3D>& field) {
    const auto isInPicture = [&](QVector3D point) { return viewer.Shows(point); };
    return HeightOf(viewer, horse) >= LeastHeight &&
           ShareInSight(viewer.lens.GetPosition(), horse, field, isInPicture) >= LeastShare;
}

/// A race that only the cameras watch: nothing else of the game runs, and nothing is drawn.
class FilmedRace {
public:
    FilmedRace(TestGame& game, const ServedRun& run)
        : m_game(game),
          m_runners(run.Run().Runners()),
          m_stage(RaceStage::Build(game.world.scenes.Active().Add("Race"))) {
        m_stage.SetDistance(float(run.distance));
        for (const server::RaceRun::Runner& runner : m_runners) {
            auto data = std::make_shared<HorseData>();
            data->RaceData = std::make_shared<RaceHorseData>(RaceHorseData{.id = runner.entry.horseId});
            BaseHorseController& horse = m_stage.AddHorse(runner.entry.gate - 1, data);
            HorseDetailData detail = StagedHorse(runner.entry.gate - 1);
            detail.owner.id =
                runner.entry.gate == run.ownGate ? NetworkManager::Instance()->UserInfo().user_id : -1;
            horse.LoadData(detail, true);
            horse.HorseView().SetActive(false);
            horse.PlaceInLane();
            horses.push_back(&horse);
            if (runner.entry.gate == run.ownGate) own = &horse;
        }
        cameras.SetTarget(horses);
    }
    ~FilmedRace() { m_stage.Owner().Parent()->Destroy(), m_game.Frame(FrameSeconds); }

    void Frame() {
        m_seconds += FrameSeconds;
        const double steps = m_seconds * 1000 / server::RaceRun::StepLength;
        const auto leader = [&] {
            return *std::ranges::max_element(horses, {}, [](auto* horse) { return horse->Position().z(); });
        };
        for (std::size_t i = 0; i < horses.size(); ++i) {
            const auto& way = m_runners[i].steps;
            const int step = std::min(int(steps), int(way.size()) - 2);
            const float part = float(steps - step);
            const float z = way[step].distance + (way[step + 1].distance - way[step].distance) * part;
            horses[i]->SetPosition({horses[i]->Position().x(), 0, z});
        }
        cameras.UpdateCam(*leader());
        m_game.Frame(FrameSeconds);
    }

private:
    TestGame& m_game;
    const QList<server::RaceRun::Runner> m_runners;
    RaceStage& m_stage;
    double m_seconds = 0;

public:
    CameraManager& cameras = m_stage.cameraManager;
    std::vector<BaseHorseController*> horses;
    BaseHorseController* own = nullptr;
    const Viewer viewer{m_stage};
};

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
        std::vector<QVector3D> field;
        for (const BaseHorseController* horse : race.horses) field.push_back(horse->Position());
        std::ranges::sort(field, std::greater(), &QVector3D::z);
        const float leader = field[0].z(), left = viewer.Line() - leader;
        if (left <= 0) break;
        if (left < LastStretch && !std::exchange(isLastStretch, true))
            race.cameras.InitCamera300EndRace(false, 0);
        if (leader < OutOfTheGates) continue;

        const bool isSeen = IsInSight(viewer, race.own->Position(), field);
        seen.seconds += FrameSeconds;
        seen.seen += isSeen ? FrameSeconds : 0;
        if (!isLastStretch) own.Look(isSeen);
        // In the last stretch those who are level cover each other: from the side, so that one sees who
        // leads.
        const bool isFightSeen = isLastStretch ? viewer.Shows(field[1] + QVector3D(0, 1, Viewer::Nose))
                                               : IsInSight(viewer, field[1], field);
        fight.Look(leader - field[1].z() > InTheFight || isFightSeen);
        if (left < LastStretch - 10)
            seen.leaderHeight = std::min(seen.leaderHeight, HeightOf(viewer, field[0]));
    }
    seen.away = own.longest;
    seen.fightAway = fight.longest;
    return seen;
}

std::vector<Followed> OnAllCores() {
    const int cores = QThread::idealThreadCount();
    std::vector<std::unique_ptr<QProcess>> shares;
    for (int core = 0; core < cores; ++core) {
        shares.push_back(std::make_unique<QProcess>());
        shares.back()->setProcessChannelMode(QProcess::ForwardedErrorChannel);
        shares.back()->start(QCoreApplication::applicationFilePath(),
                             {"follow", QString::number(core), QString::number(cores)});
    }
    std::vector<Followed> races;
    for (const auto& share : shares) {
        share->waitForFinished(-1);
        std::istringstream lines(share->readAllStandardOutput().toStdString());
        for (Followed race; lines >> race;) races.push_back(race);
    }
    return races;
}

}  // namespace

void FollowRaces(const QStringList& arguments) {
    const int share = arguments.value(0).toInt(), shares = arguments.value(1).toInt();
    TestGame game;
    game.Add<NetworkManager>().InitSignInfo({.user_id = 7});
    for (int turn = share; turn < Races * Gates; turn += shares) {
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
    const std::vector<Followed> all = OnAllCores();
    for (int view = 0; view < std::ssize(Views); ++view) {
        std::vector<Followed> races;
        std::ranges::copy_if(all, std::back_inserter(races),
                             [=](const auto& race) { return race.view == view; });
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
            leastSeen = std::min(leastSeen, seconds > 0 ? seen / seconds : 0);
        }
        std::printf("\n");
        tell("the own horse is in sight, from the worst gate", bench::Figure(100 * leastSeen, "%"),
             "at least 60 % of the race", leastSeen >= LeastSeen);
        tell("longest without the own horse before the last 300 m", bench::Figure(most(&Followed::away), "s"),
             "at most 8 s", most(&Followed::away) <= LongestWithoutOwn);
        tell("longest without the fight for the lead", bench::Figure(most(&Followed::fightAway), "s"),
             "at most 1 s", most(&Followed::fightAway) <= LongestWithoutFight);
        if (view > 0) continue;  // the last 300 m are the same in each
        const double leader =
            races.empty() ? 0 : std::ranges::min(races, {}, &Followed::leaderHeight).leaderHeight;
        tell("the leader's height in the last 300 m", bench::Figure(100 * leader, "%"),
             "at least 25 % of the picture", leader >= LeastLeader);
    }
}

}  // namespace Trovenna
