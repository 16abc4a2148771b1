#include "race/playback/GameRecorderController.h"

#include <algorithm>

#include "engine/Log.h"
#include "engine/World.h"
#include "engine/data/NumberText.h"
#include "kit/GameConstant.h"
#include "race/horse/BaseHorseController.h"
#include "race/playback/RaceRecording.h"
#include "race/playback/StepConversion.h"
#include "realtime/SocketRaceData.h"

namespace Trovenna {

namespace {

constexpr double StepSeconds = RaceStep::Length / 1000.;

/// Steps of a live race that are kept in hand, so that a frame may be half a second late unnoticed.
constexpr double Reserve = 5;

VFXLevel LevelOf(const HorseRaceStep& step) {
    if (step.phase == GameConstant::SPURT) return VFXLevel::SPURT;
    return step.stepData.v >= step.stepData.mv ? VFXLevel::MAX_SPEED : VFXLevel::NORMAL_RUN;
}

void Move(BaseHorseController& horse, const HorseRaceStep& step, double seconds, double late) {
    if (!horse.AutoPlay) return horse.ManualMove(step, seconds, late);
    // It has run on by itself meanwhile, so what is left of the step doesn't tell its speed.
    horse.ManualMove(step, seconds - late);
    if (step.speed > 0) horse.RunSpeed = step.speed * float(StepSeconds / seconds);
}

}  // namespace

// Filling the queue

void GameRecorderController::RecordUpdateFromServer(const QList<RaceStep>& steps) {
    raceData.steps << steps;
}

void GameRecorderController::RecordSocketUpdate(const SocketRaceData& frame, double raceTime) {
    const bool isFirst = std::exchange(isFirstPack, false);
    if (isFirst) {
        FinishEarlierHorses(frame.positions);
        ClearRaceData();
    }
    if (isFirst || !isStarted) Later([this] { raceRuns.Dispatch(); });
    if (std::ranges::any_of(frame.positions, [](int place) { return place >= 0; }))
        Later([this] { finishHasBegun.Dispatch(); });

    if (frame.lastFrame) return lastFrameCame.Dispatch();
    Queue(ConvertLiveSteps(frame.horseSteps, raceTime));
    if (!IEDoReplay.IsRunning() && !raceData.steps.isEmpty())
        Later([this] { StartRoutine(IEDoRestartProcess()); });
}

void GameRecorderController::FinishEarlierHorses(const QList<int>& positions) {
    std::vector<std::pair<int, int>> finished;
    for (int slot = 0; slot < positions.size(); ++slot)
        if (positions[slot] >= 0) finished.emplace_back(positions[slot], slot);
    std::ranges::sort(finished);
    for (const auto& placeAndSlot : finished)
        Later([this, slot = placeAndSlot.second] { finishedEarlier.Dispatch(slot); });
}

void GameRecorderController::Queue(QList<RaceStep> steps) {
    const double covered = double(steps.size()) * StepSeconds;
    steps.removeIf([this](const RaceStep& step) {
        const bool isKnown = _socketCheck.contains(step.time);
        _socketCheck.insert(step.time);
        return isKnown || step.time < _time_delay || step.time <= _time_current;
    });
    if (steps.isEmpty()) return;

    if (!isStarted) DropStepsBefore(steps.first().time);  // a viewer begins with the latest frame
    raceData.steps << steps;
    std::ranges::stable_sort(raceData.steps, {}, &RaceStep::time);  // frames may overtake each other

    // All that waits is to be played by the time the next frame comes, but never at a crawl.
    const auto waiting = double(raceData.steps.size());
    _stepInterval = std::min(covered / (waiting - std::min(Reserve, waiting / 4)), StepSeconds * 1.5);
}

void GameRecorderController::DropStepsBefore(float time) {
    raceData.steps.removeIf([=](const RaceStep& step) { return step.time < time; });
}

RaceData GameRecorderController::SplitDataToSkip(const RaceData& data) {
    const auto first = std::ranges::find_if(data.steps, &RaceStep::isSkip);
    return first == data.steps.end() ? data : RaceData{{first, data.steps.end()}};
}

void GameRecorderController::Later(std::function<void()> action) {
    World::Current().mainThread.Add(Guard(this, std::move(action)));
}

// Playing it

void GameRecorderController::RecordPlay(bool isReplay) {
    Stop();
    m_isReplay = isReplay;
    if (playSource == PLaySource::File) raceData.steps = RaceRecording::Load();
    m_mayPlay = true;
    IEDoReplay = StartRoutine(DoReplay());
}

void GameRecorderController::Stop() {
    m_mayPlay = false;
    IEDoReplay.Stop();
}

void GameRecorderController::OnUpdate() {
    constexpr double LongestStall = 3;  // seconds; a longer gap was spent in the background
    const double passed = World::Current().RealDelta();
    if (IEDoReplay.IsRunning() && passed <= LongestStall) _timeCount += passed;
}

Routine GameRecorderController::IEDoRestartProcess() {
    co_await Wait::Seconds(0.1);
    if (m_mayPlay && !IEDoReplay.IsRunning()) IEDoReplay = StartRoutine(DoReplay());
}

Routine GameRecorderController::DoReplay() {
    for (double due = Clock().Now(); m_mayPlay && !raceData.steps.isEmpty();) {
        if (std::exchange(isSkipTo300m, false)) raceData = SplitDataToSkip(raceData);
        const RaceStep step = raceData.steps.takeFirst();
        isStarted = true;
        _time_current = step.time;
        const double late = std::max(0., Clock().Now() - due);
        if (m_isReplay)
            _stepInterval = CatchUpInterval(late);
        else if (IsFinishNear())
            _stepInterval = std::max(_stepInterval, StepSeconds);

        MoveHorses(step, late);
        stepPlayed.Dispatch(step.time);
        if (!raceData.steps.isEmpty()) Announce(raceData.steps.first());

        due += _stepInterval;
        while (Clock().Now() < due - 1e-6) co_await Wait::Frame();
    }
    ranDry.Dispatch();
}

/// A replay that is a second behind the wall clock saves a frame on each step, up to double speed.
double GameRecorderController::CatchUpInterval(double late) const {
    const bool isBehind = int(_time_current) / 1000 < int(_timeCount - late - 1e-3);
    return isBehind ? std::max(StepSeconds - Clock().Delta(), StepSeconds / 2) : StepSeconds;
}

/// There is nothing behind the finish of a live race that a viewer who lags would have to catch up with.
bool GameRecorderController::IsFinishNear() const {
    constexpr qsizetype StepsAhead = 10;
    const auto isHome = [](const auto& horse) { return horse && horse->stepData.rt > 0; };
    return std::any_of(raceData.steps.begin(),
                       raceData.steps.begin() + std::min(StepsAhead, raceData.steps.size()),
                       [&](const RaceStep& step) { return std::ranges::any_of(step.horses, isHome); });
}

void GameRecorderController::MoveHorses(const RaceStep& step, double late) {
    // Of horses that finish within one step, the one with the better time must finish first.
    std::vector<int> order;
    for (int slot = 0; slot < step.horses.size() && slot < std::ssize(m_horses); ++slot)
        if (step.horses[slot]) order.push_back(slot);
    std::ranges::stable_sort(order, {}, [&](int slot) { return step.horses[slot]->stepData.rt; });

    for (const int slot : order) Move(*m_horses[slot], *step.horses[slot], _stepInterval, late);
}

void GameRecorderController::Announce(const RaceStep& next) {
    for (int slot = 0; slot < next.horses.size() && slot < std::ssize(m_horses); ++slot) {
        BaseHorseController& horse = *m_horses[slot];
        if (!next.horses[slot] || horse.IsFinish()) continue;
        horse.StepData = next.horses[slot]->stepData;
        horse.SwitchLevelVFX(LevelOf(*next.horses[slot]));
    }
}

// In the background

void GameRecorderController::Pause(double timeIntroRemain) {
    _time_pause = Device().time->SinceStart();
    _time_intro_remain = timeIntroRemain;
}

void GameRecorderController::Resume() {
    if (!_time_pause) return;
    const double elapsed =
        Device().time->SinceStart() - *std::exchange(_time_pause, std::nullopt) - _time_intro_remain;
    _time_delay = elapsed > 0 ? float(elapsed * 1000) + _time_current : 0;
    DropStepsBefore(_time_delay);
    Log::Line("Time Pass: " + NumberText(elapsed));
}

}  // namespace Trovenna
