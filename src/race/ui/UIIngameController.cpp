/*
 * Makes the panels of a race and passes the race's wishes on to them, while most panels that hear
 * the player answer through the shared signals in tells. CreateUI has to run first, since many
 * methods use its panels without asking whether they exist. Panels that only some races need, such
 * as those for waiting and for errors, are made at their first use. Several methods show one panel
 * and hide others, so the order of calls decides what the viewer sees in the end.
 */
#include "race/ui/UIIngameController.h"

#include "api/records/RaceProcessRecords.h"
#include "base/Broadcast.h"
#include "engine/View.h"
#include "race/ui/WeatherPanel.h"
#include "race/ui/info/RaceInforPanel.h"
#include "race/ui/intro/HorseShowUpPanel.h"
#include "race/ui/intro/JackpotRacePanel.h"
#include "race/ui/intro/StartRaceInfoPanel.h"
#include "race/ui/intro/TimeCountDownPanel.h"
#include "race/ui/ranking/MainGamePanel.h"
#include "race/ui/result/EndGamePanel.h"
#include "race/ui/result/WinnerPanel.h"
#include "race/ui/waiting/ErrorLoadingPanel.h"
#include "race/ui/waiting/InGameErrorPopup.h"
#include "race/ui/waiting/LoadingMapUI.h"
#include "race/ui/waiting/SpecialRaceWaitingPanel.h"
#include "race/ui/waiting/WaitingPanel.h"

namespace Trovenna {

UIIngameController& UIIngameController::AddTo(Object& parent) {
    Object& ui = parent.AddChild("UIIngameController", [](Object& object) {
        // The view is added before the controller, as in Create, so the controller is built on an
        // object that already has its looks.
        object.Add<View>("race/ui/UIIngameController.qml");
        object.Add<UIIngameController>();
    });
    return *ui.Get<UIIngameController>();
}

/// A hidden panel, in front of those made before it.
template <class Panel, class... Arguments>
Panel* UIIngameController::Create(const QString& looks, Arguments&&... arguments) {
    // The object is named after the last part of the path: "ranking/MainGamePanel" gives
    // "MainGamePanel". The whole path is needed below to find the QML file.
    Object& object = Owner().AddChild(looks.section('/', -1));
    // Switched off before the looks are added, so a new panel isn't seen until one of the show
    // methods asks for it. The object keeps the panel; the caller gets a plain pointer and must
    // not delete it.
    object.SetActive(false);
    object.Add<View>("race/ui/" + looks + ".qml");
    return &object.Add<Panel>(std::forward<Arguments>(arguments)...);
}

void UIIngameController::CreateUI() {
    // The order of these lines is the order of the layers. The ranking lies at the back and the
    // loading map in front of all the others here; moving a line changes what covers what. A panel
    // made later, at its first use, comes in front of them all.
    _mainGamePanel = Create<MainGamePanel>("ranking/MainGamePanel", tells);
    _startRaceInfoPanel = Create<StartRaceInfoPanel>("intro/StartRaceInfoPanel");
    _horseShowUpPanel = Create<HorseShowUpPanel>("intro/HorseShowUpPanel");
    winnerPanel = Create<WinnerPanel>("result/WinnerPanel");
    endGamePanel = Create<EndGamePanel>("result/EndGamePanel", tells);
    _raceInfoPanel = Create<RaceInforPanel>("info/RaceInforPanel", tells);
    weatherPanel = Create<WeatherPanel>("WeatherPanel");
    jackpotRacePanel = Create<JackpotRacePanel>("intro/JackpotRacePanel");
    _timeCountDownPanel = Create<TimeCountDownPanel>("intro/TimeCountDownPanel");
    _loadingPanel = Create<ErrorLoadingPanel>("waiting/BusyNotice", *this, "Loading...");
    _loadingDataPanel = Create<ErrorLoadingPanel>("waiting/BusyCover", *this, "Loading the race...");
    _loadingMapUI = Create<LoadingMapUI>("waiting/LoadingMapUI");

    // Create has hidden every panel, so those to be there from the beginning are switched on here.
    // The cover over the race data lies on top of them until ShowLoadingRaceData(false); for a
    // viewer who came late, RaceStart calls it.
    _raceInfoPanel->Owner().SetActive(true);
    weatherPanel->Owner().SetActive(true);
    ShowLoadingRaceData(true);
}

// Waiting and failing

void UIIngameController::ShowLoading(bool show) {
    // Without its panel this does nothing, as do ShowLoadingMap and setCD. ShowLoadingRaceData has
    // no such check and needs CreateUI before it.
    if (_loadingPanel) _loadingPanel->SetActive(show);
}

void UIIngameController::ShowLoadingRaceData(bool show) {
    _loadingDataPanel->SetActive(show);
}

void UIIngameController::ShowErrorLoading(bool show) {
    // Has the same looks as the loading notice but is a panel of its own, so the two are shown and
    // hidden independently. Even a call that hides it makes it first.
    if (!_errorLoadingPanel)
        _errorLoadingPanel = Create<ErrorLoadingPanel>("waiting/BusyNotice", *this, "Reconnecting...");
    _errorLoadingPanel->SetActive(show);
}

void UIIngameController::ShowLoadingMap(bool show, bool isRightAway) {
    if (!_loadingMapUI) return;
    if (show)
        _loadingMapUI->Show(isRightAway);
    else
        _loadingMapUI->Hide();
}

void UIIngameController::ShowPopupMess(bool isShow, bool showBack, const QString& text,
                                       const Callback<>& onBack) {
    if (!_inGameErrorPopup) _inGameErrorPopup = Create<InGameErrorPopup>("waiting/InGameErrorPopup", tells);
    _inGameErrorPopup->ShowPopupMess(isShow, showBack, text, onBack);
}

void UIIngameController::SetMiniError(const QString& error) {
    // Stopped first, or the running animation would soon write the old message over the new one. A
    // blank message ends here, with no dots after it.
    m_ticker.Kill();
    txtMiniError.SetText(error);
    if (error.trimmed().isEmpty()) return;
    const auto addDots = [this, error](double dots) {
        // The number runs evenly from 0 to 4 within a second, so no dot, one, two and three dots
        // each stand for a quarter of it. After 0.65 s it is 2.6, which gives two dots; the limit
        // of 3 catches the very end, where it is 4.
        txtMiniError.SetText(error + QString(std::min(int(dots), 3), '.'));
    };
    m_ticker = Tween::Number(0, 4, 1, addDots).For(this).Ease(QEasingCurve::Linear).Loops(-1);
}

// Before the start

void UIIngameController::ShowStartingPanel(bool show, qint64 time, double introSeconds,
                                           const Callback<>& onStartCDDone) {
    if (!_waitingPanel) _waitingPanel = Create<WaitingPanel>("waiting/WaitingPanel", tells);
    // The callback is what leads on from the waiting: RaceStart passes its StartGame here.
    _waitingPanel->ShowPanel(show, time, introSeconds, onStartCDDone);
}

RoutineHandle UIIngameController::ShowSpecialRaceWaitingPanel(qint64 raceStartTime, double introSeconds) {
    ShowLoading(false);
    ShowMainGamePanel(false);
    if (!_specialRaceWaitingPanel)
        _specialRaceWaitingPanel = Create<SpecialRaceWaitingPanel>("waiting/SpecialRaceWaitingPanel", tells);
    _specialRaceWaitingPanel->Owner().SetActive(true);
    // The handle goes to the caller, who can follow or stop the waiting with it.
    return _specialRaceWaitingPanel->Init(raceStartTime, introSeconds);
}

void UIIngameController::ShowIntro(const Horses& horses) {
    _startRaceInfoPanel->Init(horses);
    ShowStartRaceInfoPanel(true);
    // Making the ranking takes longer than a frame: better now than at the start.
    _mainGamePanel->Init(horses);
    _mainGamePanel->Owner().Get<View>()->Prepare();
}

void UIIngameController::ShowStartRaceInfoPanel(bool visible) {
    _startRaceInfoPanel->Owner().SetActive(visible);
}

void UIIngameController::ShowHorseDetail(int gateIndex, BaseHorseController& horse, double timeShowEffect,
                                         const Callback<>& onChangeEvent) {
    // The start information gives way to the horse, and HideHorseDetail doesn't bring it back. The
    // footer and the prize pool are only put aside until then.
    ShowStartRaceInfoPanel(false);
    _horseShowUpPanel->Init(gateIndex, horse, timeShowEffect, onChangeEvent);
    _raceInfoPanel->ShowFooter(false);
    _raceInfoPanel->SetEnablePanelPrizePool(false);
}

void UIIngameController::HideHorseDetail() {
    // Also called when no horse is shown, as when an intro is settled, so it sets the whole state
    // instead of undoing single steps.
    _horseShowUpPanel->Owner().SetActive(false);
    _raceInfoPanel->ShowFull();
    _raceInfoPanel->SetEnablePanelPrizePool(true);
}

void UIIngameController::SetEnableJackpotRaceIntroPanel(bool isJackpotRace,
                                                        const Callback<>& completedCallback) {
    if (isJackpotRace) {
        jackpotRacePanel->Owner().SetActive(true);
        return jackpotRacePanel->Setup(completedCallback);
    }
    // Without a jackpot there is nothing to play, so the callback runs within this call. A caller
    // can build on it in both cases, but must be ready for it before this returns.
    completedCallback();
    jackpotRacePanel->Owner().SetActive(false);
}

void UIIngameController::SetEnableJackpotRaceIcon(bool isEnable) {
    if (isEnable) jackpotRacePanel->Owner().SetActive(true);
    // The intro may be cut short in the middle of its animation, which would otherwise go on
    // working on the panel after the icon is set. Switching the icon off leaves the panel's object
    // active.
    jackpotRacePanel->KillTweenAnimations();
    jackpotRacePanel->SetEnableJackpotIcon(isEnable);
}

void UIIngameController::setCD(bool show, qint64 milliseconds) {
    if (_timeCountDownPanel) _timeCountDownPanel->SetTimeCountDown(show, milliseconds);
}

// The race information

void UIIngameController::ShowRaceDetail(const RaceDetailData& race) {
    // The full data of a race go to four panels. The overload for the process below renews only
    // the information panel, so the other three keep what they were given here.
    _raceInfoPanel->UpdateRaceDetail(race);
    _startRaceInfoPanel->SetRace(race);
    weatherPanel->InitWeatherIcon(race);
    endGamePanel->SetSpecialRace(race.special_race);
}

void UIIngameController::ShowRaceDetail(const RaceProcessData& process) {
    _raceInfoPanel->UpdateRaceDetail(process);
}

void UIIngameController::ShowRaceInfo(bool show) {
    // ShowWinner and ShowEndPanel hide only the contents, while HideAllInGamePanel switches the
    // whole object off. Showing has to undo both.
    _raceInfoPanel->Owner().SetActive(show);
    _raceInfoPanel->ShowRaceInfo(show);
}

void UIIngameController::ShowButtonSkipIntro(bool show) {
    _raceInfoPanel->ShowButtonSkipIntro(show);
}

void UIIngameController::ShowSetting(bool show) {
    _raceInfoPanel->ShowSetting(show);
}

void UIIngameController::ShowSettingCamAutoOnOff(bool isShow) {
    // A broadcast never gets the switch, whatever the caller asks for.
    _raceInfoPanel->ShowCamAutoOnOff(isShow && !Broadcast::IsRunning());
}

void UIIngameController::SetHighlightRaceMode(bool isOn) {
    _raceInfoPanel->SetHighlightRaceMode(isOn);
}

void UIIngameController::SetRaceStatus(const QString& status) {
    _raceInfoPanel->SetRaceStatus(status);
}

void UIIngameController::UpdateCamMode(const QString& mode) {
    _raceInfoPanel->UpdateCameMode(mode);
}

void UIIngameController::SetTimeTextVisible(bool visible) {
    _raceInfoPanel->SetTimeTextVisible(visible);
}

void UIIngameController::UpdateTime(double milliseconds) {
    _raceInfoPanel->UpdateTime(milliseconds);
}

void UIIngameController::RaceInfoSetDistance(double leaderZ) {
    _raceInfoPanel->SetDistance(leaderZ);
}

// The ranking

void UIIngameController::ShowMainGamePanel(bool show, const Horses& horses) {
    _mainGamePanel->Owner().SetActive(show);
    // An empty list leaves the ranking as it is. ShowPrize depends on that: it brings the panel
    // back with the rows it had.
    if (show && !horses.empty()) _mainGamePanel->Init(horses);
}

void UIIngameController::LeaderboardShow() {
    _mainGamePanel->LeaderboardShow();
}

void UIIngameController::LeaderboardHide() {
    _mainGamePanel->LeaderboardHide();
}

void UIIngameController::LeaderboardChangeMode(LeaderMode mode) {
    _mainGamePanel->ChangeMode(mode);
}

void UIIngameController::LeaderboardHorseEndRace(BaseHorseController& horse) {
    _mainGamePanel->AddFinish(horse);
}

void UIIngameController::SetReloadRankSkip300m(bool skip) {
    _mainGamePanel->SetReloadRankSkip300m(skip);
}

// The result

void UIIngameController::LoadPrizePanel(const RacePrizeRes& prizes, const RaceDetailData& race,
                                        bool hasHorseReachedNewRecord) {
    // Can come twice for one race: RaceResult calls it again when the winner becomes known after
    // the prizes, as only then the record can be marked.
    _mainGamePanel->InitPrizes(prizes, race, hasHorseReachedNewRecord);
}

void UIIngameController::ShowPrize() {
    ShowStartRaceInfoPanel(false);  // a race can be over before its start was shown
    ShowMainGamePanel(true);
    _mainGamePanel->ShowPrize();
}

void UIIngameController::ShowWinner(BaseHorseController& horse, bool hasHorseReachedNewRecord) {
    _raceInfoPanel->ShowFooter(false);
    _raceInfoPanel->ShowRaceInfo(false);
    // Filled before it is switched on, so the panel doesn't appear with nothing or an earlier
    // horse in it.
    winnerPanel->InitData(horse, hasHorseReachedNewRecord);
    winnerPanel->Owner().SetActive(true);
}

void UIIngameController::ShowEndPanel() {
    _raceInfoPanel->ShowFooter(false);
    _raceInfoPanel->ShowRaceInfo(false);
    endGamePanel->Owner().SetActive(!Broadcast::IsRunning());  // its buttons would lead out of the broadcast
}

void UIIngameController::HideAllInGamePanel() {
    // The ranking loses only its prize table and otherwise stays as it was. The notices, the
    // waiting panels, the weather and the countdown are not touched either, whatever the name
    // says.
    _mainGamePanel->HidePrize();
    for (Object* panel : {&winnerPanel->Owner(), &endGamePanel->Owner(), &_horseShowUpPanel->Owner(),
                          &_raceInfoPanel->Owner()})
        panel->SetActive(false);
}

}  // namespace Trovenna
