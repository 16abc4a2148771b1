/*
 * Leads out of the race by noting in GameApp what the menu is to open and then changing the scene,
 * both of which end in Leave. A confirmed way home goes through the quit popup, whose answers call
 * Quit or GoOn. While it is open, _isShowPausePanel is set, the sound is stopped and a replay
 * stands still; GoOn undoes all three.
 */
#include "race/scene/RaceExits.h"

#include "api/MainMenuApiHelper.h"
#include "content/UISoundManager.h"
#include "core/PanelLoading.h"
#include "kit/GameConstant.h"
#include "kit/Reading.h"
#include "routes/HubRoutes.h"
#include "ui/UIFrameManager.h"
#include "ui/popups/MessegerPopupProperties.h"

namespace Trovenna {

namespace {

// Without a GameApp the scene is still loaded, but the action has nowhere to be kept and is lost.
void Leave(HomeAction action, const QString& scene = GameConstant::GameScene::HOME) {
    GameApp* app = GameApp::Instance();
    if (!app) return PanelLoading::LoadScene(scene);
    app->homeAction = action;
    app->ChangeScene(scene);
}

bool IsQuitPopupOpen() {
    const UIFrameManager* windows = UIFrameManager::Instance();
    return windows && windows->IsOpen(ScreenIds::PopupQuitRace);
}

void CloseIfOpen(const QString& window) {
    UIFrameManager* windows = UIFrameManager::Instance();
    if (windows && windows->IsOpen(window)) windows->CloseWindow(window);
}

}  // namespace

void RaceExits::Home(bool confirm) {
    // While the quit popup is open, a further call is ignored, even one that asks for no
    // confirmation.
    if (_isShowPausePanel) return;
    if (confirm) return AskToQuit();
    GameApp& app = *GameApp::Instance();
    // The special race screens go back to their starting point, so that the menu doesn't reopen a
    // tab from an earlier visit.
    app.SpecialRaceScreen = SpecialRaceScreen::STATUS;
    app.SpecialRaceModeScreen = SpecialRaceModeScreen::CURRENT;
    app.SpecialRaceSubTabData.reset();
    Leave(HomeAction::NONE);
}

void RaceExits::Restart() {
    Leave(HomeAction::NONE, GameConstant::GameScene::GAME);
}

void RaceExits::HomeOpenRace() {
    GameApp::Instance()->SpecialRaceScreen = SpecialRaceScreen::RACE;
    GameApp::Instance()->BackToRaceList = {};  // the open races are wanted, whatever list they came by
    Leave(HomeAction::OPENRACE);
}

void RaceExits::GameGoToSpecialRace() {
    GameApp::Instance()->SpecialRaceScreen = SpecialRaceScreen::RACE;
    GameApp::Instance()->SpecialRaceIsShowRaceDetail = false;
    Leave(HomeAction::SPECIAL_RACE_DETAIL);
}

void RaceExits::LeaveCancelledRace() {
    if (Race().special_race) return GameGoToSpecialRace();
    // BackToRaceList is only tested here and not cleared as in HomeOpenRace, so the list the
    // player came by is kept.
    Leave(GameApp::Instance()->BackToRaceList ? HomeAction::OPENRACE : HomeAction::NONE);
}

// The quit popup

void RaceExits::AskToQuit() {
    if (game.IsShowEnd()) return;
    // The order of the tests matters: a special race that is live leads to SPECIAL_RACE_DETAIL,
    // not to SCHEDULE. An ordinary race leads to SCHEDULE when live and to RESULT as a replay.
    const HomeAction back = Race().special_race ? HomeAction::SPECIAL_RACE_DETAIL
                            : game.IsLive()     ? HomeAction::SCHEDULE
                                                : HomeAction::RESULT;
    auto question = std::make_shared<MessegerPopupProperties>();
    question->Title = "Quit Race";
    question->Message = "Do you want to exit this race?";
    question->ShowOption = true;
    question->OnClickOK = {this, [this] { Quit(HomeAction::NONE); }};
    question->OnClickCancel = {this, &RaceExits::GoOn};
    question->OnClickBack = {this, [=, this] { Quit(back); }};
    if (UIFrameManager* windows = UIFrameManager::Instance())
        windows->OpenWindow(ScreenIds::PopupQuitRace, question, true);
    // If the popup couldn't be opened, nobody could answer it. The player then leaves at once,
    // before anything is paused.
    if (!IsQuitPopupOpen()) return Leave(HomeAction::NONE);

    _isShowPausePanel = true;
    if (UISoundManager* sound = UISoundManager::Instance()) sound->StopSound(true, true);
    // A live race runs on at the server, so only a replay is frozen.
    Freeze(!game.IsLive());
}

void RaceExits::GoOn() {
    _isShowPausePanel = false;
    if (UISoundManager* sound = UISoundManager::Instance()) sound->ResumeSound();
    Freeze(false);
}

void RaceExits::Quit(HomeAction action) {
    // The pause is undone before the scene changes, so that neither the stopped sound nor the
    // freeze outlasts the race. It also clears the flag, and OnDestroyed then leaves the popup
    // alone.
    GoOn();
    if (Race().special_race) GameApp::Instance()->SpecialRaceScreen = SpecialRaceScreen::RACE;
    Leave(action);
}

void RaceExits::OnUpdate() {
    // When the popup goes without one of its buttons, none of its callbacks runs. Without this
    // check a replay would stay frozen and silent, and Home would do nothing any more.
    if (_isShowPausePanel && !IsQuitPopupOpen()) GoOn();  // a message has taken its place
}

void RaceExits::OnDestroyed() {
    if (_isShowPausePanel) CloseIfOpen(ScreenIds::PopupQuitRace);
    CloseIfOpen(ScreenIds::MainMenuRaceDetailWindow);  // it can lead to a race itself
}

// The race's own window

void RaceExits::OpenRaceDetail() {
    const auto open = [](const RaceDetailData& race) {
        auto detail = std::make_shared<MainMenuRaceDetailProperties>(race, false, true);
        detail->FromGamelay = true;
        // The callback captures nothing, so the window can be closed without reaching back into
        // this object.
        detail->OnBack = [] { CloseIfOpen(ScreenIds::MainMenuRaceDetailWindow); };
        UIFrameManager::Instance()->OpenWindow(ScreenIds::MainMenuRaceDetailWindow, detail, true);
    };
    MainMenuApiHelper::GetRaceById(Race().id, Reading(this, Reading::Here).Into(Reading::Told, open));
}

}  // namespace Trovenna
