/*
 * Gives the horses their places as they finish and plays the closing sequence as a routine. The
 * last horse home, a forced end and a skip all go through Begin, which starts DoShowEndRaceEffect,
 * and m_phase then moves from Finished through Winner to Over. The phase also tells which calls
 * still count: a skip is ignored from Winner on, and so is a horse that crosses the line. The
 * winner is brought by a routine of its own, so a late result doesn't hold up the end panel.
 */
#include "race/scene/RaceEnding.h"

#include <QRandomGenerator>

#include "kit/GameConstant.h"
#include "race/RaceStage.h"
#include "race/camera/CameraManager.h"
#include "race/horse/BaseHorseController.h"
#include "race/playback/GameRecorderController.h"
#include "race/playback/GameReplayController.h"
#include "race/playback/RaceRecording.h"
#include "race/scene/HomeStraight.h"
#include "race/scene/RaceResult.h"
#include "race/scene/RaceStart.h"
#include "race/ui/UIIngameController.h"

namespace Trovenna {

// The finish

void RaceEnding::EndRace(BaseHorseController& horse) {
    if (!GameController::IsAvailableHorse(&horse) || horse.IsFinish() || m_phase >= Phase::Winner) return;
    Panels().LeaderboardChangeMode(LeaderMode::TARGET);
    // Places count from zero: the first horse gets 0 and leaves the counter at 1, which the next
    // test looks for. With 12 horses the last gets 11, and the counter reaches 12 and begins the
    // ending.
    horse.Data->FinishPosition = _numberFinish++;
    if (_numberFinish == 1 && !HasBegun()) {
        Result().RevealPositions();
        Cameras().LoadCamFinish();
        Panels().LeaderboardShow();
    }
    if (!HasBegun()) Panels().LeaderboardHorseEndRace(horse);
    if (_numberFinish >= game.GetAmountHorsesInCurrentRace()) Begin(Way::Whole);
}

void RaceEnding::SetHorseFinish(int horseIndex) {
    if (horseIndex < 0 || horseIndex >= game.GetAmountHorsesInCurrentRace()) return;
    BaseHorseController& horse = *game.Horses[horseIndex];
    if (!GameController::IsAvailableHorse(&horse) || horse.IsFinish()) return;
    horse.PlaceInLane();
    // This must be read before EndRace raises the counter. It marks that the viewer missed the
    // winner's finish, and HasSeenFinish then leaves out the slow motion.
    if (_numberFinish == 0) m_isWinnerHomeEarlier = true;
    // The upper bound is excluded, so the horse stands 5 to 9 beyond the line: with the line at
    // 1200, somewhere from 1205 to 1209.
    const float beyond = float(QRandomGenerator::global()->bounded(5, 10));
    horse.SetPosition({horse.Position().x(), 0, game.FinishLine() + beyond});
    EndRace(horse);
}

void RaceEnding::ForceEndRace() {
    Begin(Way::WithoutReplay);
}

void RaceEnding::SkipToWinner() {
    if (m_phase >= Phase::Winner) return;
    IEDoShowEndRaceEffect.Stop();
    FinishReplay().StopAllRoutines();
    SlowDown(false);
    // Begin returns early when the ending has begun. As the running sequence was stopped above,
    // the phase has to go back to Racing, or nothing would lead on to the winner.
    m_phase = Phase::Racing;
    Begin(Way::StraightToWinner);
    Playback().ClearRaceData();
}

// The end sequence

void RaceEnding::Begin(Way way) {
    // These two come before the check on purpose: a second call doesn't restart the sequence, but
    // it still asks for the result.
    Result().RevealPositions();
    Result().GetPrize();
    if (HasBegun()) return;
    m_phase = Phase::Finished;
    Start().StartAtOnce();  // its panels show the result, also of a race that nobody saw run
    Recording().RecordRaceSave();
    Panels().ShowSetting(false);
    Panels().SetReloadRankSkip300m(false);
    Panels().LeaderboardChangeMode(LeaderMode::TARGET);
    IEDoShowEndRaceEffect = StartRoutine(DoShowEndRaceEffect(way));
}

// Only Way::Whole can include the slow motion. Without it the end panel comes after about 6.2 s
// (0.2 + 1 + 5), and on the way straight to the winner after 5.2 s, since the pause on the prize
// table is left out.
Routine RaceEnding::DoShowEndRaceEffect(Way way) {
    co_await Wait::Seconds(0.2);
    Cameras().HideCameraInMatch();
    if (way == Way::Whole && HasSeenFinish()) co_await ReplayFinish();

    Panels().ShowButtonSkipIntro(false);
    if (Result().WinnerId() < 0 && game.IsForGameStreaming()) {
        // Nobody is there to press anything: the busy panel's time-out leads to the next race.
        SlowDown(false);
        Panels().ShowLoadingRaceData(true);
        HideHorses();
        // The phase stays at Finished here, so IsShowEnd() remains false and this routine doesn't
        // dispatch raceOver.
        co_return;
    }
    Panels().ShowPrize();
    if (way != Way::StraightToWinner) co_await Wait::RealSeconds(1);

    ShowWinner();
    co_await Wait::RealSeconds(5);

    Panels().ShowEndPanel();
    // Set before the dispatch, so that listeners already find IsShowEnd() true. The loader, for
    // one, then drops its requests for horse details.
    m_phase = Phase::Over;
    game.raceOver.Dispatch();
}

/// Otherwise the slow motion would show an empty line.
bool RaceEnding::HasSeenFinish() const {
    return FinishReplay().IsStart() && !m_isWinnerHomeEarlier;
}

Routine RaceEnding::ReplayFinish() {
    co_await Wait::Seconds(1);
    Playback().Stop();
    const double seconds = FinishReplay().Stop().value_or(1);
    Cameras().LoadCamReplay();
    Panels().LeaderboardHide();
    SlowDown(true);
    FinishReplay().ReplayRecord();
    // A recording of 0.4 s is given 0.4 s, one of 3 s is cut to 1 s, and a missing length counts
    // as 1 s.
    co_await Wait::Seconds(std::min(seconds, 1.));
    FinishReplay().ForceStop();
}

void RaceEnding::ShowWinner() {
    m_phase = Phase::Winner;
    HideHorses();
    // This has to follow HideHorses, which switches off every horse, the winner too; BringWinner
    // switches that one on again. It isn't awaited, because it may wait long for the winner's id.
    StartRoutine(BringWinner());
    SlowDown(false);
    PlayMusic(GameConstant::BGM_WIN, true);
    Cameras().ShowCameraWin();
    Straight().ShowWinnerStage();
}

/// A server that was away may name it when the stage is long ready.
Routine RaceEnding::BringWinner() {
    if (Result().WinnerId() < 0) co_await Wait::Until([this] { return Result().WinnerId() > 0; });
    for (BaseHorseController* horse : game.GetListAvailableHorses())
        if (horse->Data->RaceData->id == Result().WinnerId()) _winner = horse;
    // If no available horse carries the winning id, the stage stays empty and the winner's panel
    // isn't filled, while the sequence goes on.
    if (!_winner) co_return;
    _winner->Owner().SetActive(true);
    _winner->ForceStop();
    _winner->SwitchLevelVFX(VFXLevel::NONE);
    _winner->Win();
    _winner->SetPosition(game.stage->transWin.WorldPosition());
    Panels().ShowWinner(*_winner, Result().HasHorseReachedNewRecord());
}

void RaceEnding::HideHorses() {
    Playback().Stop();
    for (BaseHorseController* horse : game.Horses) horse->Owner().SetActive(false);
}

}  // namespace Trovenna
