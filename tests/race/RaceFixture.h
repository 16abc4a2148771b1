/*
 * Builds a signed-in game around one four-horse race and plays both the server and the player. A
 * test may edit the runners first, then registers the answers and opens the scene, because the
 * answers are made from the runners at the time they are registered. Replays get their steps from
 * one file, live races from frames that the test sends itself; both use the same step formula, so
 * their courses agree.
 */
#pragma once

#include <gmock/gmock.h>

#include "engine/data/Record.h"
#include "race/RaceScene.h"
#include "realtime/ConnectionSignals.h"
#include "realtime/SocketRaceData.h"
#include "realtime/WebSocketComponent.h"
#include "support/GameTest.h"
#include "support/RaceViewer.h"

namespace Trovenna {

/// The whole game, and a server that knows one race: number 5, over 400 m, whose horses run at an even speed.
struct RaceFixture : GameTest, RaceViewer {
    struct Runner {
        int id;  ///< 0 leaves its slot empty
        int gate;
        int time;  ///< ms
    };
    static constexpr int Distance = 400;

    /// Gate 9 wins by a nose from gate 2, within one step.
    QList<Runner> runners{{11, 2, 24'090}, {12, 5, 25'000}, {13, 9, 24'030}, {14, 12, 24'500}};
    // Follows from the times above: 24.03, 24.09, 24.5 and 25 s. Change both together.
    const QList<int> GatesInOrder{9, 2, 12, 5};
    std::shared_ptr<RaceDetailData> race = std::make_shared<RaceDetailData>();

    RaceFixture() {
        race->id = 5;
        race->name = "Tokyo Cup";
        race->distance.distance = Distance;
        race->racecourse_type = "TOKYO";
        StartSignedIn();
        // A connection that never begins can't fail: the test itself says what it brings.
        WebSocketComponent::Instance()->Owner().Destroy();
        game->Add<WebSocketComponent>();
    }
    // The options outlive the fixture, so a test's choice would otherwise reach the next test.
    ~RaceFixture() override { RaceOptions::chosen = {}; }

    // What the server has.

    static HorseStep StepOf(const Runner& runner, int time) {
        // Runner 12 needs 25,000 ms, which makes 16 m/s: 200 m at 12,500 ms, 400 m at the finish.
        // Later steps go on past the line, and rt stays 0 until the finish time is reached.
        const float speed = Distance * 1000.f / float(runner.time);
        return {.t = float(time),
                .rt = time >= runner.time ? runner.time : 0,
                .v = speed,
                .mv = 18,
                .d = speed * float(time) / 1000};
    }
    QList<HorseStep> StepsOf(const Runner& runner, int from, int to) const {
        QList<HorseStep> steps;
        // The end is excluded, so neighbouring frames share no step. An empty slot gives an empty
        // list.
        for (int time = from; time < to && runner.id > 0; time += 100) steps << StepOf(runner, time);
        return steps;
    }
    RaceResData Field(bool withSteps) const {
        RaceResData field;
        for (const Runner& runner : runners) {
            RaceHorseData& horse = field.horses.emplaceBack();
            horse.id = runner.id;
            horse.name = "Horse " + QString::number(runner.id);
            horse.gate = "GATE_" + QString::number(runner.gate);
            horse.race_time = runner.time;
            if (withSteps) horse.steps = StepsOf(runner, 0, 28'000);
        }
        return field;
    }
    // startsIn is in milliseconds and negative for a race already begun. The horses go without
    // steps, which come from the address in data_url.
    QByteArray Process(qint64 startsIn) const {
        const qint64 now = game->time->UnixMilliseconds();
        RaceProcess process;
        process.data.id = race->id;
        process.data.current_time = now;
        process.data.real_start_at = now + startsIn;
        process.data.start_at = now + startsIn - 3000;
        process.data.end_at = now + startsIn + 30'000;
        process.data.distance = Distance;
        process.data.jackpot = race->jackpot;
        process.data.race_data = Field(false);
        process.data.data_url = "https://files.example/steps";
        return WriteRecord(process);
    }
    void ServeHorsesAndResult() {
        for (const Runner& runner : runners) {
            const QByteArray detail = R"({"data":{"id":)" + QByteArray::number(runner.id) + "}}";
            Answer(QString("/horse/%1").arg(runner.id), detail);
            Answer(QString("/horse/%1/race/5").arg(runner.id), detail);
        }
        Answer("/races/5/reveal-positions", R"({"data":{"winner":{"horse_id":13}}})");
        Answer("/races/5/prize",
               R"({"data":[{"race_position":1,"race_time":24030,"gate":"GATE_9","horse":{"id":13}}]})");
    }
    void ServeReplay() {
        ServeHorsesAndResult();
        Refuse("/races/5/live", 400);
        Answer("/races/5/result", Process(-600'000));
        Answer("/steps", WriteRecord(Field(true)));
    }

    /// A live frame: two seconds of the race, as they come at its beginning.
    void SendFrame(int number) const {
        SocketRaceData frame{.frame = number, .lastFrame = number >= 15};
        for (const Runner& runner : runners) {
            frame.horseSteps << StepsOf(runner, number * 2000, (number + 1) * 2000);
            // Judged at the frame's beginning: frame 12 starts at 24,000 ms with nobody home,
            // frame 13 at 26,000 ms with all four. Places count from 0, and -1 means still running
            // or an empty slot.
            const bool isHome = runner.id > 0 && runner.time <= number * 2000;
            frame.positions << (isHome ? int(GatesInOrder.indexOf(runner.gate)) : -1);
        }
        Signals::Get<OnLiveRaceFrame>().Dispatch(frame, number == 0);
    }

    // What the player does.

    void Open() {
        game->http->Never("/currentTime");
        App().CurrentRaceDetailData = race;
        game->world.scenes.Load("Game");
        // Eight frames of 1 ms let the answers arrive while game time moves by just 8 ms.
        for (int frame = 0; frame < 8; ++frame) game->Frame(0.001);
    }
    void OpenReplay() {
        ServeReplay();
        Open();
    }
    void OpenLive(double startsIn) {
        ServeHorsesAndResult();
        Answer("/races/5/live", Process(qint64(startsIn * 1000)));
        Open();
    }

    /// Gives the seconds that it took.
    template <class Condition>
    double RunUntil(Condition condition, double most = 120) {
        // The condition is checked before the first frame, so one that already holds gives 0. The
        // limit counts game time; passing it throws, which ends the test as failed.
        const double began = game->time->sinceStart;
        while (!condition()) {
            if (game->time->sinceStart > began + most) throw std::runtime_error("It never came to that");
            game->Frame(frameLength);
        }
        return game->time->sinceStart - began;
    }
    double frameLength = 1.0 / 60;
};

}  // namespace Trovenna
