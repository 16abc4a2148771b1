#include "server/race/RaceRun.h"

#include <algorithm>
#include <cmath>
#include <random>

namespace server {

namespace {

constexpr float StepSeconds = RaceRun::StepLength / 1000.f;
constexpr float SpurtLength = 400;  // metres before the finish line
constexpr float RunOutSeconds = 3;  // how long a horse is still seen behind it

// How much of its pace a horse shows early and keeps for the end: front runner, stalker, closer, deep closer.
struct Tactics {
    float early, late;
};
constexpr Tactics TacticsOf[] = {{1.020f, 0.985f}, {1.008f, 0.998f}, {0.992f, 1.012f}, {0.980f, 1.024f}};

/// One horse on the track. Everything that chance decides comes from the race's own generator.
class Galloper {
public:
    Galloper(const Race& race, const Entry& entry, std::mt19937& chance)
        : m_distance(race.distance), m_chance(chance) {
        const auto stat = [&](Horse::Stat which) { return entry.stats[which] / 100.f; };
        m_tactics = TacticsOf[std::clamp(entry.runType, 1, 4) - 1];
        const float shape = 1 + 0.008f * Normal();
        m_top = (16.6f + 1.3f * stat(Horse::Speed)) * shape;
        m_strength = 2.6f + 1.6f * stat(Horse::Muscle);
        m_reaction = 0.5f - 0.3f * stat(Horse::Agility) + 0.1f * std::abs(Normal());
        m_spirit = 1 + 0.03f * stat(Horse::Spirit);
        m_unrest = 0.5f - 0.3f * stat(Horse::Iq);
        // A long way tires every horse; stamina says how much.
        m_tiring = (1.25f - 0.6f * stat(Horse::Stamina)) * m_distance / 2400;
    }

    float TopSpeed() const { return m_top; }

    RaceRun::Step Next() {
        m_seconds += StepSeconds;
        if (m_seconds < m_reaction) return m_state;
        const float speed = m_state.speed;
        const float wanted = WantedSpeed();
        const float change = std::clamp((wanted - speed) * 0.8f, -1.2f, m_strength);
        m_state.speed = std::max(0.f, speed + change * StepSeconds);
        m_state.acceleration = change;
        m_state.distance += (speed + m_state.speed) / 2 * StepSeconds;
        m_state.energy = std::max(0.f, 1 - 0.7f * m_tiring * m_state.distance / m_distance);
        m_state.spurt = m_state.distance >= m_distance - SpurtLength;
        return m_state;
    }

private:
    float WantedSpeed() {
        if (m_state.distance >= m_distance) return m_top * 0.75f;
        m_mood += (-m_mood * 0.05f) + m_unrest * 0.06f * Normal();
        const float done = m_state.distance / m_distance;
        const float pace = m_tactics.early + (m_tactics.late - m_tactics.early) * done;
        const float freshness = 1 - 0.05f * m_tiring * done;
        const float effort = m_state.spurt ? 0.985f * m_spirit : 0.95f;
        return m_top * pace * freshness * effort + m_mood;
    }

    float Normal() {
        // The sum of a few even draws: unlike the library's distributions it is the same everywhere.
        float sum = 0;
        for (int i = 0; i < 6; ++i) sum += float(m_chance() >> 8) / float(1 << 24);
        return (sum - 3) * 1.41421f;
    }

    float m_distance;
    std::mt19937& m_chance;
    Tactics m_tactics{};
    float m_top, m_strength, m_reaction, m_spirit, m_unrest, m_tiring;
    float m_seconds = 0;
    float m_mood = 0;
    RaceRun::Step m_state{.energy = 1};
};

/// The moment between two steps at which the line was crossed; never the first of the two itself.
int CrossingTime(const RaceRun::Step& before, const RaceRun::Step& after, int distance, int stepsBefore) {
    const float part = (distance - before.distance) / (after.distance - before.distance);
    return int(std::ceil((stepsBefore + part) * RaceRun::StepLength));
}

RaceRun::Runner Run(const Race& race, const Entry& entry, std::mt19937& chance) {
    Galloper galloper(race, entry, chance);
    RaceRun::Runner runner{
        .entry = entry, .topSpeed = galloper.TopSpeed(), .steps = {RaceRun::Step{.energy = 1}}};
    runner.entry.time = 0;
    int left = int(RunOutSeconds / StepSeconds);
    while (left > 0) {
        const RaceRun::Step before = runner.steps.last();
        const RaceRun::Step step = galloper.Next();
        if (runner.entry.time == 0 && step.distance >= race.distance)
            runner.entry.time = CrossingTime(before, step, race.distance, int(runner.steps.size()) - 1);
        if (runner.entry.time > 0) --left;
        runner.steps.append(step);
    }
    return runner;
}

}  // namespace

RaceRun::RaceRun(const Race& race, const QList<Entry>& entries) {
    std::mt19937 chance(race.seed);
    for (const Entry& entry : entries) m_runners.append(Run(race, entry, chance));

    QList<Entry*> order;
    for (Runner& runner : m_runners) order.append(&runner.entry);
    std::stable_sort(order.begin(), order.end(),
                     [](const Entry* a, const Entry* b) { return a->time < b->time; });
    for (int i = 0; i < order.size(); ++i) order[i]->place = i + 1;
}

int RaceRun::Duration() const {
    qsizetype steps = 0;
    for (const Runner& runner : m_runners) steps = std::max(steps, runner.steps.size());
    return int(steps) * StepLength;
}

}  // namespace server
