/*
 * Makes races from a number and plays the server that has run them. Run draws gates and horses and
 * hands them to server::RaceRun; Runners takes the result and, if a lead is set, holds back the
 * losers; Serve turns that into the answers for one finished race. Nothing is kept between calls:
 * each call of Runners runs the race again, so callers that need its result twice should hold on
 * to it.
 */
#pragma once

#include <random>

#include "api/records/RaceProcessRecords.h"
#include "server/race/LiveRaces.h"
#include "support/SampleRace.h"
#include "support/StagedRace.h"

namespace Trovenna {

/// One of the races that the local server runs, with 7 or 12 horses. The same number gives the same race.
struct ServedRun {
    int number = 0;
    int distance = 1200;
    QString course = "TOKYO";
    QString weather = "CLEAR";
    int ownGate = 0;  ///< of the player's horse, if any
    double lead = 0;  ///< seconds that the second finishes after the first, where not as the race has it

    int Field() const { return number % 2 ? 7 : 12; }
    bool HasGate(int gate) const {
        return std::ranges::any_of(Runners(), [=](const auto& runner) { return runner.entry.gate == gate; });
    }

    QList<server::RaceRun::Runner> Runners() const {
        QList<server::RaceRun::Runner> runners = Run().Runners();
        if (lead <= 0) return runners;
        const auto timeOf = [&](int place) {
            return std::ranges::find(runners, place, [](const auto& runner) { return runner.entry.place; })
                ->entry.time;
        };
        // The lead in milliseconds less the gap that the race already has, in whole steps. With a
        // lead of 3 s and the second 400 ms behind, 2600 ms are missing; a remainder shorter than
        // a step is dropped. The lead must not be shorter than the gap.
        const int late =
            (int(lead * 1000) - timeOf(2) + timeOf(1)) / server::RaceRun::StepLength;  // in their stalls
        for (server::RaceRun::Runner& runner : runners) {
            if (runner.entry.place == 1) continue;
            // Steps and time must be put off by the same amount, or the run and its result would
            // disagree. All but the winner wait equally long, so their order and the gaps between
            // them stay.
            runner.steps = QList<server::RaceRun::Step>(late, runner.steps.first()) + runner.steps;
            runner.entry.time += late * server::RaceRun::StepLength;
        }
        return runners;
    }

    /// Lets the server know it as a finished race, and no other.
    RaceDetailData Serve(TestHttp& http) const {
        Record row = SampleRaceRow(5, "RESULT");
        row.distance = distance;
        RaceDetailData race = DetailOf(row);
        race.racecourse_type = race.course.name = course;
        race.weather.name = weather;

        RaceProcess process;
        process.data.id = race.id;
        process.data.distance = distance;
        process.data.data_url = "https://files.example/steps";
        RaceResData file;
        RacePrizeRes prizes;
        const QList<server::RaceRun::Runner> runners = Runners();
        for (const server::RaceRun::Runner& runner : runners) {
            RaceHorseData horse{.id = runner.entry.horseId,
                                .name = QString("Runner %1").arg(runner.entry.gate)};
            horse.gate = QString("GATE_%1").arg(runner.entry.gate);
            horse.race_time = runner.entry.time;
            process.data.race_data.horses << horse;
            // Set only after the copy above, so the result lists the horses without steps and the
            // steps file has them with.
            horse.steps =
                server::LiveRaces::StepsOf(runner, 0, int(runner.steps.size()) * server::RaceRun::StepLength);
            file.horses << horse;
            HorseDetailData detail = StagedHorse(runner.entry.gate - 1);
            detail.id = horse.id;
            // The user id that FinishRaces and FollowRaces sign in with; they must agree.
            if (runner.entry.gate == ownGate) detail.owner.id = 7;
            prizes.data.append({runner.entry.place, 10, 10, runner.entry.time, horse.gate, detail});
            http.Always(QString("/horse/%1/race/5").arg(horse.id), 200,
                        WriteRecord(HorseDetailResponse{200, detail}));
        }
        std::ranges::sort(prizes.data, {}, &RaceIngamePrize::race_position);
        const auto winner =
            std::ranges::find(runners, 1, [](const auto& runner) { return runner.entry.place; });
        http.Always("/races/5", 200, RaceAnswer(race));
        http.Always("/races/5/live", 400, {});
        http.Always("/races/5/result", 200, WriteRecord(process));
        http.Always("/steps", 200, WriteRecord(file));
        http.Always("/races/5/prize", 200, WriteRecord(prizes));
        http.Always("/races/5/reveal-positions", 200,
                    WriteRecord(RevealPositionsResponse{200, {.winner = {1, winner->entry.horseId}}}));
        return race;
    }

private:
    server::RaceRun Run() const {
        std::mt19937 chance(number);
        std::vector<int> gates(12);
        std::ranges::generate(gates, [gate = 1]() mutable { return gate++; });
        // std::mt19937 gives the same numbers with each standard library, but std::shuffle may use
        // them differently, so this loop keeps a race the same everywhere. All 12 gates are
        // shuffled even for 7 horses, which leaves five gates empty; hence HasGate.
        for (int i = 11; i > 0; --i) std::swap(gates[i], gates[chance() % (i + 1)]);

        QList<server::Entry> entries;
        for (int i = 0; i < Field(); ++i) {
            // The order of the draws is part of the race: one more or one fewer changes those that
            // come after it. The run type gets 1 to 4 and each stat 40 to 99.
            server::Entry entry{.horseId = i + 1, .gate = gates[i], .runType = int(chance() % 4) + 1};
            for (int& stat : entry.stats) stat = 40 + int(chance() % 60);
            entries << entry;
        }
        std::ranges::sort(entries, {}, &server::Entry::gate);
        return {server::Race{.distance = distance, .seed = quint32(number)}, entries};
    }
};

}  // namespace Trovenna
