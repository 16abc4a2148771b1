#include "server/race/RaceRun.h"

#include <algorithm>
#include <cmath>
#include <random>

namespace server {

namespace {

constexpr float StepSeconds = RaceRun::StepLength / 1000.f;
constexpr float SpurtLength = 400;  // metres before the finish line
constexpr float SurgeSeconds = 3.5;
constexpr int RunOut = 3000;  // how many milliseconds the last horse is still seen behind it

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
        // Abilities and the day's shape differ by so little that a field comes home within some lengths.
        const float shape = 1 + 0.003f * Normal();
        m_top = (17.0f + 0.5f * stat(Horse::Speed)) * shape;
        m_strength = 3.1f + 0.6f * stat(Horse::Muscle);
        m_reaction = 0.5f - 0.3f * stat(Horse::Agility) + 0.1f * std::abs(Normal());
        m_spirit = 1.01f + 0.012f * stat(Horse::Spirit);
        m_unrest = 0.5f - 0.3f * stat(Horse::Iq);
        // A long way tires every horse; stamina says how much.
        m_tiring = (1.05f - 0.25f * stat(Horse::Stamina)) * m_distance / 2400;
        m_surgeAt = 20 + 4 * Normal();
    }

    float TopSpeed() const { return m_top; }

    RaceRun::Step Next() {
        m_seconds += StepSeconds;
        if (m_seconds < m_reaction) return m_state;
        const float speed = m_state.speed;
        const float wanted = WantedSpeed();
        const float change = std::clamp((wanted - speed) * 0.8f, -1.2f, m_strength);
        m_state.speed = std::max(0.f, speed + change * StepSeconds);
        if (!m_state.spurt) m_state.speed = std::min(m_state.speed, m_top);
        m_state.acceleration = (m_state.speed - speed) / StepSeconds;
        m_state.distance += (speed + m_state.speed) / 2 * StepSeconds;
        m_state.energy = std::max(0.f, 1 - 0.7f * m_tiring * m_state.distance / m_distance);
        m_state.spurt = m_state.distance >= m_distance - SpurtLength;
        return m_state;
    }

private:
    float WantedSpeed() {
        if (m_state.distance >= m_distance) return m_top * 0.75f;
        m_mood += (-m_mood * 0.05f) + m_unrest * 0.06f * Normal();
        if (!m_state.spurt && IsSurging()) return m_top * 1.06f;
        const float done = m_state.distance / m_distance;
        const float pace = m_tactics.early + (m_tactics.late - m_tactics.early) * done;
        const float freshness = 1 - 0.05f * m_tiring * done;
        const float effort = m_state.spurt ? 0.985f * m_spirit : 0.95f;
        return m_top * pace * freshness * effort + m_mood;
    }

    /// Every now and then a horse tries for a better place, as fast as it can.
    bool IsSurging() {
        if (m_seconds > m_surgeAt + SurgeSeconds) m_surgeAt = m_seconds + 22 + 5 * Normal();
        return m_seconds >= m_surgeAt;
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
    float m_surgeAt = 0;
    RaceRun::Step m_state{.energy = 1};
};

/// The moment between two steps at which the line was crossed; never the first of the two itself.
int CrossingTime(const RaceRun::Step& before, const RaceRun::Step& after, int distance, int stepsBefore) {
    const float part = (distance - before.distance) / (after.distance - before.distance);
    return int(std::ceil((stepsBefore + part) * RaceRun::StepLength));
}

RaceRun::Runner RunToTheLine(Galloper& galloper, const Entry& entry, int distance) {
    RaceRun::Runner runner{
        .entry = entry, .topSpeed = galloper.TopSpeed(), .steps = {RaceRun::Step{.energy = 1}}};
    QList<RaceRun::Step>& steps = runner.steps;
    while (steps.last().distance < distance) steps.append(galloper.Next());
    const int before = int(steps.size()) - 2;
    runner.entry.time = CrossingTime(steps[before], steps.last(), distance, before);
    return runner;
}

}  // namespace

RaceRun::RaceRun(const Race& race, const QList<Entry>& entries) {
    std::mt19937 chance(race.seed);
    std::vector<Galloper> gallopers;
    for (const Entry& entry : entries)
        m_runners.append(RunToTheLine(gallopers.emplace_back(race, entry, chance), entry, race.distance));
    const int steps = Duration() / StepLength;
    for (int i = 0; i < m_runners.size(); ++i)
        while (m_runners[i].steps.size() < steps) m_runners[i].steps.append(gallopers[i].Next());

    QList<Entry*> order;
    for (Runner& runner : m_runners) order.append(&runner.entry);
    std::stable_sort(order.begin(), order.end(),
                     [](const Entry* a, const Entry* b) { return a->time < b->time; });
    for (int i = 0; i < order.size(); ++i) order[i]->place = i + 1;
}

int RaceRun::LastFinish() const {
    int last = 0;
    for (const Runner& runner : m_runners) last = std::max(last, runner.entry.time);
    return last;
}

int RaceRun::Duration() const {
    return (LastFinish() + RunOut) / StepLength * StepLength;
}

}  // namespace server
