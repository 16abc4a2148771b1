/*
 * Replays the recorded steps of a race on a stage so that camera behaviour can be checked without
 * drawing. The constructor sets up the stage with one horse for each runner and hands them to the
 * cameras. After that each call of Frame advances the time by a fixed amount, places the horses
 * between their recorded steps, points the cameras at the leader and runs one frame of the game.
 * Field and the public members give the state after the latest frame, and Absence adds up how long
 * something stays unseen, one Look for each frame.
 */
#pragma once

#include "api/NetworkManager.h"
#include "picture/ServedRun.h"
#include "picture/Viewer.h"
#include "race/camera/CameraManager.h"

namespace Trovenna {

/// A race that only the cameras watch: nothing else of the game runs, and nothing is drawn.
class FilmedRace {
public:
    static constexpr double FrameSeconds = 1.0 / 20;

    FilmedRace(TestGame& game, const ServedRun& run)
        : m_game(game),
          m_runners(run.Runners()),
          m_stage(RaceStage::Build(game.world.scenes.Active().Add("Race"))) {
        m_stage.SetDistance(float(run.distance));
        for (const server::RaceRun::Runner& runner : m_runners) {
            auto data = std::make_shared<HorseData>();
            data->RaceData = std::make_shared<RaceHorseData>(RaceHorseData{.id = runner.entry.horseId});
            // Gates count from 1 and the slots of the stage from 0, so gate 1 becomes slot 0.
            BaseHorseController& horse = m_stage.AddHorse(runner.entry.gate - 1, data);
            HorseDetailData detail = StagedHorse(runner.entry.gate - 1);
            // Only the horse in the run's own gate gets the signed-in user as its owner; the
            // others get -1. NetworkManager must therefore exist before this object is made.
            detail.owner.id =
                runner.entry.gate == run.ownGate ? NetworkManager::Instance()->UserInfo().user_id : -1;
            horse.LoadData(detail, true);
            horse.HorseView().SetActive(false);
            horse.PlaceInLane();
            // Horses are added in the order of m_runners, and Frame relies on it: horses[i]
            // follows the steps of m_runners[i].
            horses.push_back(&horse);
            // If no runner stands in the own gate, own stays null and ownPlace stays 0.
            if (runner.entry.gate != run.ownGate) continue;
            own = &horse;
            ownPlace = runner.entry.place;
        }
        cameras.SetTarget(horses);
    }
    // Destroys the parent of the stage's object, then runs one more frame on the game, which must
    // still be alive here.
    ~FilmedRace() { m_stage.Owner().Parent()->Destroy(), m_game.Frame(FrameSeconds); }

    void Frame() {
        m_seconds += FrameSeconds;
        // The time in units of recorded steps, with a fraction. If StepLength were 100, 0.25 s
        // would give 2.5, halfway between steps 2 and 3.
        const double steps = m_seconds * 1000 / server::RaceRun::StepLength;
        for (std::size_t i = 0; i < horses.size(); ++i) {
            const auto& way = m_runners[i].steps;
            // Stops at the last but one step so that step + 1 exists, which takes at least two
            // steps for each runner. After the end part grows beyond 1 and the horse keeps its
            // last pace: from 990 and 1000, a part of 2 gives 1010.
            const int step = std::min(int(steps), int(way.size()) - 2);
            const float part = float(steps - step);
            const float z = way[step].distance + (way[step + 1].distance - way[step].distance) * part;
            // Only the distance along z changes; x keeps the lane that PlaceInLane gave.
            horses[i]->SetPosition({horses[i]->Position().x(), 0, z});
        }
        // The leader is the horse with the greatest z. The first star turns the iterator into a
        // pointer, the second the pointer into the horse.
        cameras.UpdateCam(
            **std::ranges::max_element(horses, {}, [](auto* horse) { return horse->Position().z(); }));
        m_game.Frame(FrameSeconds);
    }

    std::vector<QVector3D> Field() const {  ///< the leader's place first
        std::vector<QVector3D> field;
        for (const BaseHorseController* horse : horses) field.push_back(horse->Position());
        std::ranges::sort(field, std::greater(), &QVector3D::z);
        return field;
    }

private:
    TestGame& m_game;
    const QList<server::RaceRun::Runner> m_runners;
    RaceStage& m_stage;
    double m_seconds = 0;

public:
    // This and viewer are initialised from m_stage, so they have to be declared after it.
    CameraManager& cameras = m_stage.cameraManager;
    std::vector<BaseHorseController*> horses;
    BaseHorseController* own = nullptr;
    int ownPlace = 0;  ///< in which it finishes
    const Viewer viewer{m_stage};
};

/// For how long something has been out of sight at most, in seconds.
struct Absence {
    // To be called once a frame, as each call stands for FrameSeconds. Three calls with false make
    // 0.15 s; a call with true sets the running time back to 0, but longest keeps 0.15.
    void Look(bool isThere) {
        m_now = isThere ? 0 : m_now + FilmedRace::FrameSeconds;
        longest = std::max(longest, m_now);
    }
    double longest = 0;

private:
    double m_now = 0;
};

}  // namespace Trovenna
