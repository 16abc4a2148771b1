/*
 * Runs the home panel: it turns button presses into windows, shows mail and weather, and keeps the
 * broadcast loaded while the panel can be seen. A handler either shows its window at once or
 * fetches the data first, and then calls MakeWay, which hides the panel through SetActive if
 * something has opened. Several of the fetches share m_opening, and Presence looks at it to see
 * whether the player has asked for something else meanwhile. On entry FollowHomeAction uses the
 * same handlers to lead back to where the player came from, by what GameApp has kept.
 */
#include "menu/MainMenuStreamPanel.h"

#include "api/LumacastApiHelper.h"
#include "api/MainMenuApiHelper.h"
#include "content/UISoundManager.h"
#include "core/GameApp.h"
#include "farm/lending/LendingController.h"
#include "guild/GuildController.h"
#include "kit/GameConstant.h"
#include "kit/Questions.h"
#include "kit/race/WeatherController.h"
#include "messaging/adverts/DailyAdManager.h"
#include "messaging/adverts/WatchAndEarnWindow.h"
#include "messaging/mail/MailBoxController.h"
#include "routes/EconomyRoutes.h"
#include "routes/FarmRoutes.h"
#include "routes/GuildRoutes.h"
#include "routes/HubRoutes.h"
#include "routes/MessagingRoutes.h"
#include "routes/ProfileRoutes.h"
#include "ui/frame/ScreenMoves.h"
#include "ui/popups/SettingsPopUpProperties.h"

namespace Trovenna {

namespace {

constexpr double timeForUpdateMails = 60;  // seconds

GameApp& App() {
    return *GameApp::Instance();
}

}  // namespace

// Coming and going

void MainMenuStreamPanel::AddListeners() {
    Signals::Get<OnActiveMenuStreamSignal>().AddListener(this, &MainMenuStreamPanel::SetActive);
    Signals::Get<OnReceiveAllUnreadSignal>().AddListener(this, &MainMenuStreamPanel::GetAllUnread);
    Signals::Get<OnUpdateWeatherRealTimeSignal>().AddListener(this, &MainMenuStreamPanel::ShowWeather);
    BindButtons();
    // Gives both displays a defined state before the first answers: no counts add up to zero,
    // which hides the badge, and an empty weather name brings the disabled icon.
    ShowAllUnread({});
    ShowWeather({});
}

// The next races come with the properties, so the strip is filled without a request of its own.
// The weather is asked for here and reaches ShowWeather by the callback.
void MainMenuStreamPanel::OnPropertiesSet() {
    WeatherController::Instance()->GetCurrentWeather({this, &MainMenuStreamPanel::ShowWeather});
    strip.Fill(Properties().Record);
    App().LoadGameStream();
}

void MainMenuStreamPanel::OnStarted() {
    Signals::Get<ReloadTopBar>().Dispatch();
    FollowHomeAction();
    GetAllUnread();
    DailyAdManager::Instance()->CheckAndShowDailyAd();
}

// GetAllUnread sets the passed time back to zero, so a count asked for elsewhere, such as by
// OnReceiveAllUnreadSignal, also starts the minute over.
void MainMenuStreamPanel::OnUpdate() {
    RestUnderWindows();
    _currentPassedTime += Clock().Delta();
    if (_currentPassedTime > timeForUpdateMails) GetAllUnread();
}

/// A race that is opened from the strip leaves the panel active. A broadcast would keep the screen drawing
/// even out of sight.
void MainMenuStreamPanel::RestUnderWindows() {
    // The shown state of uncovered remembers which branch ran last, so the broadcast is loaded or
    // unloaded on a change and not in each frame. A window that exists but is not yet visible fits
    // neither branch, and the panel stays as it is until the window appears.
    const IWindowController* window = Frame().CurrentWindow();
    if (window && window->IsVisible() && uncovered.IsShown()) {
        uncovered.SetShown(false);
        App().UnloadGameStream();
    } else if (!window && !uncovered.IsShown()) {
        uncovered.SetShown(true);
        App().LoadGameStream();
    }
}

void MainMenuStreamPanel::OnApplicationPause(bool paused) {
    // Reloads without asking whether the strip has noted missed news, since time has passed in
    // which it may have noted nothing.
    if (!paused) strip.Reload();
}

// While the panel is inactive the strip does not apply pushed changes but only notes that there
// were some, so CatchUp has to follow when the panel comes back.
void MainMenuStreamPanel::SetActive(bool active) {
    Owner().SetActive(active);
    if (!active) return App().UnloadGameStream();
    LendingController::CatchUpWithRentals();
    App().LoadGameStream();
    strip.CatchUp();
}

/// Hides the panel, but only for a window that has really opened: the player needs something to press.
void MainMenuStreamPanel::MakeWay(const QString& music) {
    // The lending window is looked for as a panel, so it counts even when there is no current
    // window. If neither is there, the music stays as it is too.
    if (!Frame().CurrentWindow() && !Frame().IsPanelOpen(ScreenIds::LendingWindow)) return;
    if (!music.isEmpty()) UISoundManager::Instance()->SwichMusic(music);
    SetActive(false);
}

/// Tells later whether the player is still here, and has asked for nothing else.
std::function<bool()> MainMenuStreamPanel::Presence() const {
    // Watch() runs now and its result is kept, so Presence() must be called before the request is
    // sent. Whether m_opening is running is looked up later, when the answer comes.
    return [this, isHere = ScreenMoves::Watch()] { return isHere() && !m_opening.IsRunning(); };
}

// The buttons

void MainMenuStreamPanel::BindButtons() {
    using Home = MainMenuStreamPanel;
    // The pairs hold references, so the listeners are put on the panel's own buttons. A new button
    // needs a row here, with a handler that takes no arguments.
    const std::pair<Button&, void (Home::*)()> buttons[] = {
        {m_btnOpenRace, &Home::OnClickOpenRace},
        {m_btnScheduleRace, &Home::OnClickSchedule},
        {m_btnResultRace, &Home::OnClickResultRace},
        {m_btnYourRace, &Home::OnClickYourRace},
        {m_btnShowCreateRaceUI, &Home::OnShowCreateRaceUI},
        {m_btnLeaderBoard, &Home::OnClickLeaderBoard},
        {m_btnShowListHorseNewRecord, &Home::OnShowListHorseNewRecord},
        {m_btnUserProfile, &Home::OnClickProfile},
        {m_btnSetting, &Home::OnClickSetting},
        {m_btnBalance, &Home::OnClickBalance},
        {m_btnShopAP, &Home::OnClickShopAP},
        {m_btnLending, &Home::OnClickLending},
        {m_btnSpecialRace, &Home::OnClickSpecialRace},
        {btnGuild, &Home::OnClickGuild},
        {m_btnEmail, &Home::OnClickMailBox},
        {m_btnWatchAndEarn, &Home::OnShowWatchAndEarn},
    };
    for (const auto& [button, handler] : buttons) button.clicked.AddListener(this, handler);
}

void MainMenuStreamPanel::OpenRaceList(RaceListKind kind) {
    // Has to come before the request: the kind is not passed on to it, and App().Param is read
    // just below.
    ChooseRaceList(kind);
    const auto open = [this](const RaceListData& page) {
        Trovenna::Show<OnShowMainMenuRaceListWindow>({page});
        App().LoadUserResource(true);
        MakeWay("Race");
    };
    MainMenuApiHelper::GetRaceList(App().Param, m_opening.Into(Reading::Covered, open));
}

// Needs no data beforehand, so the window is shown and the panel makes way in the same call. If
// the window did not open, MakeWay leaves the panel where it is.
void MainMenuStreamPanel::OnShowCreateRaceUI() {
    Trovenna::Show<OnShowMainMenuCreateRaceWindowSignal>();
    MakeWay("Race");
}

void MainMenuStreamPanel::OnClickLeaderBoard() {
    Trovenna::Show<OnShowMainLeaderboardWindow>();
    MakeWay("Rank");
}

void MainMenuStreamPanel::OnShowListHorseNewRecord() {
    Trovenna::Show<OnShowListHorseNewRecordWindowSignal>();
    MakeWay("Rank");
}

void MainMenuStreamPanel::OnClickProfile() {
    const auto open = [this](const UserInfomation& player) {
        YourProfileProperties profile;
        // Also stores the fresh player in GameApp, where the top bar reads the name and avatar at
        // its next ReloadTopBar.
        profile.UserInfomation = App().UserInfomation = player;
        Trovenna::Show<OnShowYourProfileWindow>(profile);
        MakeWay();
    };
    MainMenuApiHelper::GetUserInfo(m_opening.Into(Reading::QuietlyCovered, open), false);
}

void MainMenuStreamPanel::OnClickSetting() {
    // MakeWay is not called for this popup, so the panel stays active beneath it.
    OpenPopup(ScreenIds::SettingsPopup, std::make_shared<SettingsPopUpProperties>());
}

void MainMenuStreamPanel::OnClickBalance() {
    if (!RequireWallet()) return;
    Trovenna::Show<OnShowBalanceWindow>();
    MakeWay();
}

void MainMenuStreamPanel::OnClickShopAP() {
    ShopAPProperties shop;
    shop.StartMenu = App().ShopStartMenu;
    Trovenna::Show<OnShowShopAPWindow>(shop);
    MakeWay();
}

void MainMenuStreamPanel::OnClickLending() {
    // The market is fetched by its controller and not through m_opening, so a late answer has to
    // be stopped here. If the player presses the lending button and then a race list, m_opening is
    // running when the market arrives, isHere() gives false and the market stays closed.
    const auto open = [this, isHere = Presence()](const LendingData& page) {
        if (!isHere()) return;
        LendingWindowProperties market;
        market.Data = page;
        Trovenna::Show<OnShowLendingWindow>(market);
        MakeWay();
    };
    LendingController::Instance()->GetMarket(1, {this, open});
}

void MainMenuStreamPanel::OnClickSpecialRace() {
    Trovenna::Show<OnShowSpecialRaceWindow>();
    MakeWay();
}

void MainMenuStreamPanel::OnClickGuild() {
    GuildController& guilds = *GuildController::Instance();
    guilds.GetMasterData();  // spares the guild form a wait
    if (guilds.IsJoinedGuild())
        OpenMenuWindow(ScreenIds::GuildWindow,
                       std::make_shared<GuildProperties>(App().UserInfomation.guild_id));
    else
        OpenMenuWindow(ScreenIds::SelectOptionGuildWindow,
                       std::make_shared<SelectOptionGuildWindowProperties>());
    MakeWay();
}

void MainMenuStreamPanel::OnClickMailBox() {
    const auto open = [this, isHere = Presence()] {
        // The button is released before the check for presence. Otherwise a player who had moved
        // on would come back to a mail button that no longer works.
        m_btnEmail.SetInteractable(true);
        if (!isHere()) return;
        Trovenna::Show<OnShowMailBoxWindow>();
        MakeWay();
    };
    const auto release = [this] { m_btnEmail.SetInteractable(true); };
    // Keeps a second press from sending the request again. Both callbacks release the button, so a
    // failed request does not leave it locked.
    m_btnEmail.SetInteractable(false);
    // The page and type go into a local table, because the race lists send App().Param as their
    // own query.
    ParameterTable firstPage = App().Param;
    firstPage["page"] = 1;
    firstPage["type"] = EmailType::RACE;
    MailBoxController::Instance()->SendAPIGetEmail(firstPage, {this, open}, {this, release});
}

void MainMenuStreamPanel::OnShowWatchAndEarn() {
    const auto watch = [this] {
        Trovenna::Show<OnShowWatchAndEarnWindowSignal>();
        MakeWay();
    };
    // The steps run in turn: boosters, preview, then the window. Each lambda holds a copy of the
    // next one, since this method has returned by the time they are called.
    const auto preview = [=, this](const QList<RewardBoosterItem>& boosters) {
        WatchAndEarnWindow::ShowPreview(boosters, {this, watch});
    };
    // The second callback goes on with an empty list, so the preview appears without the boosters
    // too.
    LumacastApiHelper::GetRewardBoosters(m_opening.Into(Reading::Quiet, preview, [=] { preview({}); }));
}

// The way back from the race and from the stable

void MainMenuStreamPanel::FollowHomeAction() {
    // Both values are taken out before anything acts on them, so a way back is followed once. The
    // next start of the panel finds NONE and opens nothing.
    const HomeAction action = std::exchange(App().homeAction, HomeAction::NONE);
    const auto backToList = std::exchange(App().BackToRaceList, {});
    switch (action) {
        case HomeAction::NONE:
            return;
        case HomeAction::OPENRACE:
            // Without a kept list this is the same as a press on the button. With one, the call
            // brings the list back itself, and what is left is to hide the panel.
            if (!backToList) return OnClickOpenRace();
            backToList();
            return MakeWay("Race");
        case HomeAction::PROFILE:
            return OnClickProfile();
        case HomeAction::SHOP:
            return OnClickShopAP();
        case HomeAction::SPECIAL_RACE_DETAIL:
            return ReturnToSpecialRace();
        case HomeAction::RESULT:
        case HomeAction::SCHEDULE:
            // Prepares the list that belongs behind the details. ChooseRaceList fetches nothing
            // here; GetRace then opens the details and makes the panel give way.
            if (backToList)
                backToList();
            else
                ChooseRaceList(action == HomeAction::RESULT ? RaceListKind::Results : RaceListKind::Next);
            return GetRace(GameConstant::TITLE_RACE_DETAIL);
    }
}

void MainMenuStreamPanel::ReturnToSpecialRace() {
    // Reading the flag sets it back to true, so a false holds for one return.
    const bool toDetail = std::exchange(App().SpecialRaceIsShowRaceDetail, true);
    OnClickSpecialRace();
    if (!toDetail) return;

    // The mode counts only if the player left from the RACE screen. A HISTORY that is left over
    // while another screen is set becomes NONE, and the title stays empty.
    const auto mode = App().SpecialRaceScreen == SpecialRaceScreen::RACE ? App().SpecialRaceModeScreen
                                                                         : SpecialRaceModeScreen::NONE;
    GetRace(mode == SpecialRaceModeScreen::HISTORY   ? GameConstant::TITLE_RACE_HISTORY_DETAIL
            : mode == SpecialRaceModeScreen::CURRENT ? GameConstant::TITLE_CURRENT_RACE_DETAIL
                                                     : "");
}

/// Opens the details of the race that the player has just watched.
void MainMenuStreamPanel::GetRace(const QString& title) {
    // With no race kept there is nothing to return to and the panel stays. Otherwise only the id
    // is used, and the details shown are fetched anew.
    if (!App().CurrentRaceDetailData) return;
    const auto open = [this, title](const RaceDetailData& race) {
        MainMenuRaceDetailProperties detail(race, false, true);
        detail.Title = title;
        detail.FromGamelay = true;
        Trovenna::Show<OnShowMainMenuRaceDetailWindow>(detail);
        MakeWay("Race");
    };
    MainMenuApiHelper::GetRaceById(App().CurrentRaceDetailData->id, m_opening.Into(Reading::Covered, open));
}

// Mail and weather

void MainMenuStreamPanel::GetAllUnread() {
    // Set when the request goes out and not when it is answered, or OnUpdate would ask again in
    // each frame until the answer came.
    _currentPassedTime = 0;
    const auto show = [this](const QList<Unread>& counts) { ShowAllUnread({200, counts}); };
    MainMenuApiHelper::ReceiveMails(m_unread.Into(Reading::Silent, show));
}

void MainMenuStreamPanel::ShowAllUnread(const MailBoxUnread& unread) {
    qint64 sum = 0;
    for (const Unread& kind : unread.data) sum += kind.unread_number;
    // A sum of 0 hides the badge, 99 is shown as it is, and 100 becomes "99+".
    allUnread.SetShown(sum > 0);
    allUnread.SetText(sum > 99 ? "99+" : QString::number(sum));
}

// One of the two icons is shown at a time. The empty name is still passed on, because that clears
// the moving icon.
void MainMenuStreamPanel::ShowWeather(const WeatherRecord& weather) {
    m_objDisabledWeatherIcon.SetShown(weather.name.isEmpty());
    weatherIcon.SetShown(!weather.name.isEmpty());
    WeatherController::CreateWeatherUIIcon(weather.name, weatherIcon);
}

}  // namespace Trovenna
