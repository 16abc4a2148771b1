/*
 * Connects the menu's signals to one UI frame and starts the menu. OnCreated makes the frame and
 * gives each show signal a route, so other code can open a screen by sending a signal without
 * knowing the frame. OnStarted then asks for the next races, and their answer travels the same
 * way: it is sent as OnShowMenuStream, whose route shows the home panel. The routes must therefore
 * be in place before the start.
 */
#include "menu/MainMenuUIController.h"

#include "api/MainMenuApiHelper.h"
#include "base/RaceStatus.h"
#include "content/UISoundManager.h"
#include "core/GameApp.h"
#include "farm/lending/LendingSignals.h"
#include "farm/special/SpecialRaceHorseDetailWindow.h"
#include "farm/special/SpecialRaceSelectHorseWindow.h"
#include "hub/detail/MainMenuSelectHorseWindow.h"
#include "kit/GameConstant.h"
#include "kit/Navigation.h"
#include "kit/Reading.h"
#include "kit/race/RaceTypeTagElement.h"
#include "messaging/push/PushNotificationController.h"
#include "realtime/WebSocketComponent.h"
#include "routes/EconomyRoutes.h"
#include "routes/FarmRoutes.h"
#include "routes/GuildRoutes.h"
#include "routes/HubRoutes.h"
#include "routes/MessagingRoutes.h"
#include "routes/ProfileRoutes.h"
#include "ui/FadeAnimation.h"

namespace Trovenna {

void MainMenuUIController::OnCreated() {
    // Comes first, since the listeners below are bound to this frame.
    uIFrame = &uISettings.CreateUIInstance(&Owner());
    Signals::Get<OnOpenWindow>().AddListener(uIFrame.Get(), &UIFrame::OpenWindow);
    Signals::Get<OnCloseMenuWindow>().AddListener(uIFrame.Get(), &UIFrame::CloseWindow);
    Signals::Get<OnCloseAllMenuWindow>().AddListener(this, [this] { uIFrame->CloseAllWindows(); });
    ListenToShowSignals();
}

template <class WindowSignal>
void MainMenuUIController::Route(const ScreenId<typename WindowSignal::Properties>& id, Overlay overlay) {
    using Properties = typename WindowSignal::Properties;
    // The listener outlives this call, so it keeps its own copies of id and overlay, although id
    // came in as a reference.
    Signals::Get<WindowSignal>().AddListener(this, [=, this](std::shared_ptr<Properties> properties) {
        // The type of the properties decides at compile time between panel and window, so the list
        // of routes need not say which of them a screen is.
        if constexpr (std::derived_from<Properties, PanelProperties>)
            uIFrame->ShowPanel(id, properties);
        else
            uIFrame->OpenWindow(id, properties);
        // Follows the opening, so the overlay begins to go once the new screen has been asked for.
        if (overlay == FadesOut) FadeAnimation::Instance()->WaitingFadeOut();
    });
}

// A new show signal needs a line here, or this controller does not react to it. FadesOut belongs
// to a screen that leaves the overlay to its route.
void MainMenuUIController::ListenToShowSignals() {
    Route<OnShowMenuStream>(ScreenIds::MainMenuStreamPanel);

    Route<OnShowMainMenuRaceListWindow>(ScreenIds::MainMenuRaceListWindow, FadesOut);
    Route<OnShowMainMenuRaceDetailWindow>(ScreenIds::MainMenuRaceDetailWindow, FadesOut);
    Route<OnShowSelectHorseWindow>(ScreenIds::MainMenuSelectHorseWindow, FadesOut);
    Route<OnShowMainMenuCreateRaceWindowSignal>(ScreenIds::MainMenuCreateRaceWindow);
    Route<OnShowMainLeaderboardWindow>(ScreenIds::MainMenuLeaderboardWindow);
    Route<OnShowListHorseNewRecordWindowSignal>(ScreenIds::ListHorseNewRecordWindow);

    Route<OnShowYourProfileWindow>(ScreenIds::YourProfileWindow, FadesOut);
    Route<OnShowRaceHistoryWindow>(ScreenIds::RaceHistoryWindow);

    Route<OnShowBalanceWindow>(ScreenIds::BalanceWindow);
    Route<OnShowShopAPWindow>(ScreenIds::ShopAPWindow);

    Route<OnShowLendingWindow>(ScreenIds::LendingWindow, FadesOut);
    Route<OnShowLendingDetailWindow>(ScreenIds::LendingDetailWindow);
    Route<OnShowLendingInFarmWindow>(ScreenIds::LendingInFarmWindow);
    Route<OnShowLendingProfitSharingWindow>(ScreenIds::LendingProfitSharingWindow, FadesOut);
    Route<OnShowSpecialRaceWindow>(ScreenIds::SpecialRaceWindow);
    Route<OnShowSpecialRaceHorseDetailWindow>(ScreenIds::SpecialRaceHorseDetailWindow);
    Route<OnShowSpecialRaceSelectHorseWindow>(ScreenIds::SpecialRaceSelectHorseWindow);

    Route<OnShowGuildListRaceWindowSignal>(ScreenIds::GuildListRaceWindow);

    Route<OnShowMailBoxWindow>(ScreenIds::MailBoxWindow, FadesOut);
    Route<OnShowWatchAndEarnWindowSignal>(ScreenIds::WatchAndEarnWindow);
}

void MainMenuUIController::OnStarted() {
    LoadNextRaces();
    UISoundManager::Instance()->SwichMusic("Menu");
    PushNotificationController& pushes = *PushNotificationController::Instance();
    if (!pushes.IsInitialized()) pushes.InitializePushService();  // the game has started with a saved sign-in
    pushes.GetWarningNotification();
    WebSocketComponent::Instance()->OnSubEventStatus(true);
    WebSocketComponent::Instance()->OnSubCurrentWeather();
    // The table is static and outlasts this controller, so a later visit to the menu finds it
    // filled and sends no request.
    if (RaceTypeTagElement::DicRaceTypeInfo.isEmpty()) LoadRaceTypeInfo();
}

/// The home panel holds every button, so it comes whatever the server answers.
void MainMenuUIController::LoadNextRaces() {
    // Puts the shared query, status and title back to the next races, whatever list was chosen
    // before the menu was entered.
    GameApp& app = *GameApp::Instance();
    app.Param = HomeQuery();
    app.RACESTATUS = RaceStatus::SCHEDULE;
    app.TitleStatus = GameConstant::SCHEDULE_RACE;

    // Serves a good answer and a failed one. After a failure the page is empty, so the panel opens
    // with an empty strip, and the subscriptions still start, after the first list has been handed
    // over.
    const auto showHome = [](const RaceListData& page) {
        Show<OnShowMenuStream>(page.records);
        WebSocketComponent::Instance()->OnSubStatus(true);
        WebSocketComponent::Instance()->OnSubSpecialRaceStatus(true);
    };
    MainMenuApiHelper::GetNextRaceList(app.Param,
                                       Read(this, Reading::Covered, showHome, [=] { showHome({}); }));
}

/// The server only adds to the explanations that the game knows by itself.
void MainMenuUIController::LoadRaceTypeInfo() {
    // Must come before the request: add skips the tags that are known, so the game's own texts win
    // over the server's.
    RaceTypeTagElement::AssignDefaultValueForDicRaceTypeInfo();
    const auto add = [](const QList<RaceTypeInfo>& types) {
        auto& known = RaceTypeTagElement::DicRaceTypeInfo;
        for (const RaceTypeInfo& type : types) {
            const auto tag = EnumFromName<RaceTypeTag>(type.name);
            // The tag is turned back into a name to catch names the game does not know. Whatever
            // tag such a name was given, that tag's own name differs from it, and the entry is
            // skipped.
            if (EnumName(tag) == type.name && !known.contains(tag)) known[tag] = type.description;
        }
    };
    MainMenuApiHelper::GetRaceTypeInfo(Read(this, Reading::Silent, add));
}

}  // namespace Trovenna
