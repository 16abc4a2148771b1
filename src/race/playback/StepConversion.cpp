/*
 * Turns lists of steps for each horse into a list of moments that hold all horses, and filters
 * recordings by the same limits. MomentOf gathers one index across the slots; BuildSteps then
 * stamps the times itself, while ConvertLiveSteps keeps the server's and checks them. An
 * impossible step empties just its own slot.
 */
#include "race/playback/StepConversion.h"

#include <algorithm>
#include <cmath>

#include "engine/data/Record.h"

namespace Trovenna {

namespace {

constexpr qsizetype MostSteps = 36'000;  // an hour
constexpr qsizetype MostSlots = 32;

// A number that isn't one fails each of these.
bool IsTime(float time) {
    return time >= 0 && time <= MostSteps * RaceStep::Length;
}

bool IsPossible(const HorseRaceStep& step) {
    return std::abs(step.x) < 100'000 && std::abs(step.speed) < 1000;
}

// Lists may differ in length. The longest sets the number of moments, and MomentOf leaves the
// slots of shorter ones empty.
qsizetype Longest(const QList<QList<HorseStep>>& horseSteps) {
    qsizetype longest = 0;
    for (const QList<HorseStep>& steps : horseSteps) longest = std::max(longest, steps.size());
    return std::min(longest, MostSteps);
}

RaceStep MomentOf(const QList<QList<HorseStep>>& horseSteps, qsizetype index) {
    RaceStep moment;
    moment.horses.resize(std::min(horseSteps.size(), MostSlots));
    for (qsizetype slot = 0; slot < moment.horses.size(); ++slot) {
        if (index >= horseSteps[slot].size()) continue;
        const HorseStep& step = horseSteps[slot][index];
        const HorseRaceStep entry{
            .phase = step.p, .x = step.d, .speed = step.v, .a = step.a, .stepData = step};
        if (!IsPossible(entry)) continue;
        moment.horses[slot] = entry;
        // The last slot with a usable step sets the time; it stays 0 when no slot has one.
        moment.time = step.t;
    }
    return moment;
}

}  // namespace

QList<RaceStep> BuildSteps(const QList<RaceHorseData>& horses, qint64 fromTime, float skipDistance) {
    QList<QList<HorseStep>> horseSteps;
    for (const RaceHorseData& horse : horses) horseSteps << horse.steps;

    QList<RaceStep> steps;
    const qsizetype count = Longest(horseSteps);
    // Steps are found by their index, one for each 100 ms: from 12,300 ms on, the first is number
    // 123.
    for (qint64 index = fromTime / RaceStep::Length; index < count; ++index) {
        RaceStep step = MomentOf(horseSteps, index);
        // Replaces the time from MomentOf, so that the moments stay 100 ms apart even where every
        // slot is empty.
        step.time = float(fromTime + steps.size() * RaceStep::Length);
        step.isSkip = std::ranges::any_of(
            step.horses, [=](const auto& horse) { return horse && horse->x > skipDistance; });
        steps << std::move(step);
    }
    return steps;
}

QList<RaceStep> ConvertLiveSteps(const QList<QList<HorseStep>>& horseSteps, double raceTime) {
    constexpr double ClocksDiffer = 5000;
    QList<RaceStep> steps;
    const qsizetype count = Longest(horseSteps);
    // One from the far future would make all that follow it count as played.
    const double latest = raceTime + double(count * RaceStep::Length) + ClocksDiffer;
    for (qsizetype index = 0; index < count; ++index)
        if (RaceStep step = MomentOf(horseSteps, index); IsTime(step.time) && step.time <= latest)
            steps << std::move(step);
    return steps;
}

QList<RaceStep> ReadRecording(const QByteArray& text) {
    QList<RaceStep> steps = engine::ReadRecord<RaceData>(text).steps;
    // A bad time costs the whole moment, a bad horse just its slot.
    steps.removeIf([](const RaceStep& step) { return !IsTime(step.time); });
    for (RaceStep& step : steps)
        for (auto& horse : step.horses)
            if (horse && !IsPossible(*horse)) horse.reset();
    return steps;
}

}  // namespace Trovenna
