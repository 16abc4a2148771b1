/*
 * Builds the controller with its parts, wires the signals of panels, stage and playback to them,
 * and passes calls on to the part that does the work. AddTo links everything; OnCreated then
 * connects the listeners and fills the gates, and OnStarted begins to load. A player's race comes
 * from the app and is set up in OnCreated, while a broadcast hands one over later through
 * ShowRace. What the parts share, such as the field, the race data and the camera mode, is held
 * here.
 */
#include "race/scene/GameController.h"

#include "base/Broadcast.h"
#include "content/UISoundManager.h"
#include "core/GameServerTime.h"
#include "kit/GameConstant.h"
#include "kit/race/WeatherController.h"
#include "race/RaceStage.h"
#include "race/intro/RaceIntro.h"
#include "race/playback/GameRecorderController.h"
#include "race/playback/GameReplayController.h"
#include "race/playback/RaceRecording.h"
#include "race/scene/HomeStraight.h"
#include "race/scene/LiveConnection.h"
#include "race/scene/RaceCancellation.h"
#include "race/scene/RaceEnding.h"
#include "race/scene/RaceExits.h"
#include "race/scene/RaceLoader.h"
#include "race/scene/RaceResult.h"
#include "race/scene/RaceSkip.h"
#include "race/scene/RaceStart.h"
#include "race/ui/UIIngameController.h"
#include "ui/FadeAnimation.h"

namespace Trovenna {

// The scene

GameController& GameController::AddTo(Object& object, RaceStage& stage, UIIngameController& panels) {
    GameController& game = object.Add<GameController>();
    game.stage = &stage;
    game.cameraManager = &stage.cameraManager;
    game.environmentController = &stage.environmentController;
    game.UIController = &panels;
    // OnCreated hands several of these pointers to AddListener and calls through others, so all of
    // them must be set before it runs.
    game.gameRecorderController = &object.Add<GameRecorderController>(game.Horses);
    game.m_finishReplay = &object.Add<GameReplayController>();
    game.m_recording = &object.Add<RaceRecording>(game);
    game.m_loader = &object.Add<RaceLoader>(game);
    game.m_intro = &object.Add<RaceIntro>(game);
    game.m_start = &object.Add<RaceStart>(game);
    game.m_connection = &object.Add<LiveConnection>(game);
    game.m_skip = &object.Add<RaceSkip>(game);
    game.m_homeStraight = &object.Add<HomeStraight>(game);
    game.m_result = &object.Add<RaceResult>(game);
    game.m_ending = &object.Add<RaceEnding>(game);
    game.m_exits = &object.Add<RaceExits>(game);
    game.m_cancellation = &object.Add<RaceCancellation>(game);
    return game;
}

void GameController::OnCreated() {
    // Comes first, so that whatever is called below can already find this controller through
    // Instance().
    s_instance = this;
    Device().phone->KeepScreenOn(true);
    camMode = isStreaming ? CamMode::AUTO : CamMode::manual;
    UIController->CreateUI();
    // The listeners are in place before InitRaceData, so that signals sent while the race is being
    // set up are heard.
    ListenToPanels();
    ListenToStage();
    ListenToPlayback();

    // Each gate gets a horse with blank data, before it is known how many will run. An index in
    // Horses is therefore the slot number, and code that wants real runners has to go through
    // GetListAvailableHorses.
    for (int slot = 0; slot < Gates; ++slot) {
        BaseHorseController& horse = stage->AddHorse(slot, std::make_shared<HorseData>());
        // The capture refers to the stage's horse itself, not to a variable of this loop, so it
        // still holds when the horse finishes.
        horse.finished.AddListener(this, [this, &horse] { m_ending->EndRace(horse); });
        Horses.push_back(&horse);
    }
    cameraManager->SetTarget(Horses);

    // A broadcast skips this even when the app has a race at hand: its race arrives through
    // ShowRace.
    if (const GameApp* app = GameApp::Instance(); app && app->CurrentRaceDetailData && !isStreaming) {
        m_raceData = app->CurrentRaceDetailData;
        InitRaceData();
    }
    if (GameServerTime* clock = GameServerTime::Instance()) clock->SyncGameServerTime();
}

void GameController::ListenToPanels() {
    PanelSignals& tells = UIController->tells;
    tells.skipPressed.AddListener(this, &GameController::StepSkip);
    tells.graphicsPressed.AddListener(this, &GameController::ChangeGraphicSetting);
    tells.cameraPressed.AddListener(this, &GameController::ChangeCamModeVer2);
    tells.autoCameraSwitched.AddListener(this, &GameController::CamAutoOnOff);
    tells.exitPressed.AddListener(this, [this] { Home(true); });
    tells.homePressed.AddListener(this, [this] { Home(false); });
    tells.restartPressed.AddListener(this, &GameController::Restart);
    tells.joinRacePressed.AddListener(this, &GameController::HomeOpenRace);
    tells.raceDetailPressed.AddListener(this, &GameController::OpenRaceDetail);
    tells.specialRacePressed.AddListener(this, &GameController::GameGoToSpecialRace);
    tells.leaderRanked.AddListener(this, &GameController::UpdateCam);
    tells.lastStretchShown.AddListener(m_skip, &RaceSkip::OnLastStretch);
    tells.broadcastRestartDue.AddListener(this, &GameController::RestartScene);
}

void GameController::ListenToPlayback() {
    GameRecorderController& tells = *gameRecorderController;
    tells.raceRuns.AddListener(m_start, &RaceStart::SetSkipIntroOnLive);
    tells.finishedEarlier.AddListener(m_ending, &RaceEnding::SetHorseFinish);
    tells.finishHasBegun.AddListener(this, [this] {
        for (BaseHorseController* horse : GetListAvailableHorses()) horse->AutoPlay = true;
    });
    tells.lastFrameCame.AddListener(m_connection, &LiveConnection::OnLastFrame);
    // Played steps bring the clock and the distance forward here; in a race that is being
    // recorded, RaceRecording does the same for itself.
    tells.stepPlayed.AddListener(this, [this](float time) {
        UIController->SetTimeTextVisible(true);
        UIController->UpdateTime(time);
        UpdateDistance();
    });
    // Running out of steps is left alone in a live race, with steps from another source than the
    // server, and once the ending has begun.
    tells.ranDry.AddListener(this, [this] {
        // Steps that don't bring every horse home must not leave the player on the track.
        if (!IsLive() && gameRecorderController->playSource == GameRecorderController::PLaySource::Server &&
            !m_ending->HasBegun())
            m_ending->ForceEndRace();
    });
}

void GameController::ListenToStage() {
    cameraManager->camModeNamed.AddListener(UIController, &UIIngameController::UpdateCamMode);
    cameraManager->autoToggleShown.AddListener(UIController, &UIIngameController::ShowSettingCamAutoOnOff);
    environmentController->loadingMap.AddListener(this,
                                                  [this](bool show) { SetEnableLoadingMap(show, false); });
}

// Needs m_raceData to be set: OnCreated takes it from the app, ShowRace from its caller.
void GameController::InitRaceData() {
    const RaceDetailData& race = *m_raceData;
    if (UISoundManager* sound = UISoundManager::Instance()) {
        sound->InitBMGByFieldType(race.special_race, race.field_type.type, race.background_music);
        sound->PlayInGameMusic(GameConstant::BGM_INTRO, false);
    }
    UIController->ShowRaceDetail(race);
    stage->SetDistance(float(race.distance.distance));
    cameraManager->SetDOF(race.racecourse_type);
    cameraManager->SetFarClipPlaneForCameraIntro(race.racecourse_type);

    // Given to InitEnvironment as a callback, since InitTrackPost copies a post that belongs to
    // the environment. It reads m_raceData when it is called and keeps no reference to the local
    // race, which ShowRace or Consider may have replaced by then.
    const auto finishCourse = [this] {
        m_homeStraight->InitTrackPost();
        environmentController->InitFence(FinishLine(), m_raceData->racecourse_type);
        environmentController->SetFinishLinePos(0, 0, FinishLine());
    };
    environmentController->InitEnvironment(race.racecourse_type, race.field_type.type,
                                           {race.weather.name, &cameraManager->CamFollowTrans()},
                                           {this, finishCourse});
}

void GameController::OnStarted() {
    // Whoever listens takes over from here: nothing is loaded until ShowRace is called, and the
    // overlay isn't faded out by this method. A broadcast without a listener loads nothing either,
    // but goes on to the fade.
    if (isStreaming && raceWanted.HasListeners()) return raceWanted.Dispatch();
    if (!isStreaming) m_loader->Load();
    // The way into a race leaves the loading overlay up until the race can be seen.
    if (FadeAnimation* overlay = FadeAnimation::Instance()) overlay->WaitingFadeOut();
}

void GameController::ShowRace(std::shared_ptr<RaceDetailData> race, ServerMode mode) {
    // Race and mode are stored first, because InitRaceData reads the one and the loader runs after
    // both are known.
    m_raceData = std::move(race);
    serverMode = mode;
    InitRaceData();
    m_loader->Load();
}

void GameController::OnUpdate() {
    // Q hides the panels and brings them back, though not in a broadcast.
    if (isStreaming || !World::Current().input.IsKeyPressed(Qt::Key_Q)) return;
    // Out of sight, not switched off: the ranking also leads the camera.
    Placement& panels = UIController->Owner().GetPlacement();
    panels.SetScale(panels.Scale() > 0 ? 0 : 1);
}

void GameController::OnDestroyed() {
    // The weather controller isn't one of the parts added in AddTo, so its effects are cleared
    // explicitly when the race goes.
    if (WeatherController* weather = WeatherController::Instance()) weather->CleanWeatherVfxInGame();
}

// The race

float GameController::FinishLine() const {
    // On the same axis as the horses' z, so that the distance left is a plain subtraction.
    return stage->finalTarget.place.GetPosition().z();
}

bool GameController::HasWeather() const {
    // A name made up of blanks counts as no weather, and a set race_conditions.weather rules it
    // out whatever the name.
    return !m_raceData->weather.name.trimmed().isEmpty() && !m_raceData->race_conditions.weather;
}

bool GameController::IsForGameStreaming() const {
    return isStreaming && Broadcast::Is(Broadcast::Alone);
}

float GameController::GetTotalIntroDurations() const {
    constexpr int SecondsForEachHorse = 3;
    const int horses = GetAmountHorsesInCurrentRace();
    // Each empty gate takes 3 s off the intro: 9 horses in 12 gates leave 3 empty and save 9 s.
    // Without any horse nothing is taken off, so a field that hasn't been filled yet counts as a
    // full one.
    const int emptyGates = horses == 0 ? 0 : int(Horses.size()) - horses;
    const float jackpot = m_raceData->jackpot ? GameConstant::TIME_JACKPOT_INTRO : 0;
    return float(GameConstant::TIME_START_RACE - emptyGates * SecondsForEachHorse) + jackpot;
}

int GameController::NumberFinish() const {
    return m_ending->NumberFinish();
}
int GameController::WinnerId() const {
    return m_result->WinnerId();
}
bool GameController::HasHorseReachedNewRecord() const {
    return m_result->HasHorseReachedNewRecord();
}
bool GameController::IsShowEnd() const {
    return m_ending->IsShowEnd();
}
BaseHorseController* GameController::Winner() const {
    return m_ending->Winner();
}

// The field

bool GameController::IsAvailableHorse(const BaseHorseController* horse) {
    // Accepts null, so callers may pass a horse that they don't have.
    return horse && horse->IsAvailable();
}

std::vector<BaseHorseController*> GameController::GetListAvailableHorses() const {
    std::vector<BaseHorseController*> available;
    // Keeps the order of the gates, but an index in the result is no longer a slot number.
    std::ranges::copy_if(Horses, std::back_inserter(available), IsAvailableHorse);
    return available;
}

QVector3D GameController::GetHorseMaxPosition() const {
    BaseHorseController* leader = nullptr;
    HorseMinMaxPosition(&leader);
    // Without a runner this is the origin, so the panels show a distance of 0.
    return leader ? leader->Position() : QVector3D();
}

QVector2D GameController::HorseMinMaxPosition(BaseHorseController** horseMax) const {
    const auto field = GetListAvailableHorses();
    // Cleared before the early return, so that the caller isn't left with an old pointer when the
    // field is empty.
    if (horseMax) *horseMax = nullptr;
    if (field.empty()) return {};
    // Compares by z alone. Of equal leaders the last in gate order is taken: places 40, 55 and 55
    // give (40, 55) and the third horse.
    const auto [last, leader] =
        std::ranges::minmax(field, {}, [](const auto* horse) { return horse->Position().z(); });
    if (horseMax) *horseMax = leader;
    return {last->Position().z(), leader->Position().z()};
}

// The course of the race

void GameController::StartGame() {
    m_start->StartGame();
}
void GameController::EventIntro1() {
    m_start->EventIntro1();
}
void GameController::SkipIntroFromSocket() {
    m_start->SkipIntroFromSocket();
}

void GameController::UpdateDistance() {
    UIController->RaceInfoSetDistance(GetHorseMaxPosition().z());
}

// The player's controls

void GameController::StepSkip() {
    m_skip->StepSkip();
}
void GameController::StepSkipToResult() {
    m_skip->StepSkipToResult();
}
void GameController::NextHorse() {
    m_intro->NextHorse();
}
void GameController::CamAutoOnOff(bool isOn) {
    cameraManager->CamAutoOnOff(isOn);
}
void GameController::ChangeCamManualMode(int change) {
    cameraManager->ChangeCamManualMode(change);
}
void GameController::UpdateCam(BaseHorseController& target) {
    cameraManager->UpdateCam(target);
}
void GameController::SetEnableLoadingMap(bool show, bool isRightAway) {
    UIController->ShowLoadingMap(show, isRightAway);
}

void GameController::ChangeCamModeVer2() {
    // The view can't be changed before the start, nor in the silhouettes of the last 300 m, for
    // which HomeStraight sets the camera.
    if (IsHighlightRaceMode || !m_start->IsStarted()) return;
    camMode = cameraManager->ChangeCamModeVer2(camMode);
    LoadCamUI();
}

void GameController::ChangeCamMode() {
    camMode = camMode == CamMode::manual ? CamMode::AUTO : CamMode::manual;
    // Before the start the new mode is just remembered; a later LoadCamUI hands it to the camera.
    if (m_start->IsStarted()) LoadCamUI();
}

void GameController::LoadCamUI() {
    // From the first horse's finish on, a change of mode no longer reaches the camera through
    // here.
    if (NumberFinish() == 0) cameraManager->LoadCamUI(camMode);
}

void GameController::ChangeGraphicSetting() {
    // Ignored in the silhouettes, while the environment is in its special state for the last 300
    // m.
    if (!IsHighlightRaceMode) environmentController->OnSettingChange();
}

void GameController::ChangeGameMode() {
    // Fixed once the race has started; before that, each call switches between the two modes.
    if (!m_start->IsStarted()) gameMode = gameMode == GameMode::AUTO ? GameMode::replay : GameMode::AUTO;
}

// The ways out

void GameController::Home(bool confirm) {
    m_exits->Home(confirm);
}
void GameController::Restart() {
    m_exits->Restart();
}
void GameController::HomeOpenRace() {
    m_exits->HomeOpenRace();
}
void GameController::GameGoToSpecialRace() {
    m_exits->GameGoToSpecialRace();
}
void GameController::OpenRaceDetail() {
    m_exits->OpenRaceDetail();
}

}  // namespace Trovenna
