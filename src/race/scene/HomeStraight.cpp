/*
 * Follows the leader down the track at each fixed step, from the start until the ending begins. It
 * moves a row of distance posts along with him, starts the recording for the finish replay just
 * before the line, and switches to silhouettes for the last 300 m. ShowWinnerStage undoes that
 * switch. IsHighlightRaceMode on the controller tells both this code and the controls which look
 * is on.
 */
#include "race/scene/HomeStraight.h"

#include "content/scenery/TrackPostController.h"
#include "kit/GameConstant.h"
#include "race/RaceStage.h"
#include "race/playback/GameReplayController.h"
#include "race/scene/RaceEnding.h"
#include "race/scene/RaceStart.h"
#include "race/ui/UIIngameController.h"

namespace Trovenna {

namespace {

// Metres.
constexpr int PostGap = 100;
constexpr int PostsBehind = 500;
constexpr float LastStretch = 300;
constexpr float RecordingFrom = 3;  // before the line
constexpr float LongestFrame = 32;  // run in one by a race that catches up

}  // namespace

void HomeStraight::InitTrackPost() {
    TrackPostController* post = game.environmentController->GetTrackPosition();
    if (!post) return;
    trackPosts = {post};
    // Together with the first that makes 11 posts, enough from 500 m behind the leader's last full
    // hundred to 500 m ahead.
    for (int copy = 0; copy < 10; ++copy) trackPosts.push_back(&post->Copy());
    MovePosts(0);
}

void HomeStraight::OnFixedStep() {
    if (!Start().IsStarted() || Ending().HasBegun()) return;
    const float leader = game.GetHorseMaxPosition().z();
    const float left = game.FinishLine() - leader;
    if (left < RecordingFrom + LongestFrame) {
        // Begun anew until he is at the line: the next frame may find him beyond it.
        if (!m_isAtTheLine && left > 0) FinishReplay().Forget();
        m_isAtTheLine = left < RecordingFrom;
        // Does nothing while a recording is kept. With 20 m left it is begun anew; at 2 m once
        // more, and then it stays. A leap from 10 m before the line to beyond it keeps the one
        // begun at 10 m.
        FinishReplay().StartRecord(game.Horses);
    }
    if (trackPosts.empty()) return;
    if (left >= LastStretch)
        MovePosts(leader);
    else if (!game.IsHighlightRaceMode)
        ShowLast300m();
}

void HomeStraight::MovePosts(float leader) {
    // Whole division rounds down to a full hundred: a leader at 1234 m gives 1200 - 500, so the
    // posts stand from 700 to 1700 m.
    int distance = int(leader) / PostGap * PostGap - PostsBehind;
    for (TrackPostController* post : trackPosts) {
        post->SetDistance(distance);
        distance += PostGap;
    }
}

void HomeStraight::ShowLast300m() {
    // Sets IsHighlightRaceMode, which keeps OnFixedStep from coming here again at the next step.
    ShowEnvironment(false);
    // One post is enough now: it marks the finish, and the others are switched off.
    trackPosts.front()->SetDistance(int(game.FinishLine()));
    for (TrackPostController* post : trackPosts) post->Owner().SetActive(post == trackPosts.front());
    ShowHorseMaterial(false);
    PlayMusic(GameConstant::BGM_INGAME_TENSION, true);
}

void HomeStraight::ShowWinnerStage() {
    // Clears IsHighlightRaceMode, so the ending must have begun by now, or OnFixedStep would bring
    // the silhouettes back.
    ShowEnvironment(true);
    ShowHorseMaterial(true);
}

void HomeStraight::ShowEnvironment(bool show) {
    game.IsHighlightRaceMode = !show;
    Panels().SetHighlightRaceMode(!show);
    Cameras().InitCamera300EndRace(show, game.NumberFinish());
    Panels().UpdateCamMode("LEFT");

    EnvironmentController& course = *game.environmentController;
    // The winner's stage is placed just on the way back to the normal look.
    if (!show) return course.PerformActionForLast300M();
    course.PerformActionForRaceFinished();
    const QVector3D spot = game.stage->transWin.WorldPosition();
    course.SetWinnerStagePosition(spot.x(), spot.y(), spot.z());
}

void HomeStraight::ShowHorseMaterial(bool show) {
    for (BaseHorseController* horse : game.GetListAvailableHorses()) horse->LoadMaterial(show);
}

}  // namespace Trovenna
