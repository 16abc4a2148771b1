/*
 * Moves the player between popups, menu windows and the home panel by dispatching signals. Going
 * home can also reset the race state shared through GameApp and request the home strip again.
 */
#include "kit/Navigation.h"

#include "api/MainMenuApiHelper.h"
#include "base/RaceStatus.h"
#include "content/UISoundManager.h"
#include "core/GameApp.h"
#include "kit/Reading.h"
#include "ui/popups/UserInfoPopupProperties.h"

namespace Trovenna {

void ClosePopup(const QString& id) {
    Signals::Get<FrameManagerCloseWindowSignal>().Dispatch(id);
}

void CloseMenuWindow(const QString& id) {
    Signals::Get<OnCloseMenuWindow>().Dispatch(id);
}

void ReturnHome() {
    Signals::Get<OnActiveMenuStreamSignal>().Dispatch(true);
    Signals::Get<OnCloseAllMenuWindow>().Dispatch();
}

ParameterTable HomeQuery() {
    return {{"limit", 10}, {"page", 0}, {"status", RaceStatus::SCHEDULE}};
}

void ReturnHomeAndRefresh() {
    ReturnHome();
    GameApp& app = *GameApp::Instance();
    // Set before the request, which takes its query from app.Param. The strip asks for page 0,
    // whereas a PagedList never asks for a page below 1.
    app.Param = HomeQuery();
    app.RACESTATUS = RaceStatus::SCHEDULE;
    app.TitleStatus = "NEXT RACES";
    if (UISoundManager* sounds = UISoundManager::Instance()) sounds->SwichMusic("Menu");

    // Behind the overlay, so that no window can have opened by the time the answer shows the home panel.
    const auto show = [](const RaceListData& page) { Show<OnShowMenuStream>(page.records); };
    MainMenuApiHelper::GetNextRaceList(app.Param, Read(&app, Reading::Covered, show));
}

void ShowUserInfo(int userId) {
    // Zero and negative ids stand for no player, so no card is made for them.
    if (userId <= 0) return;
    auto card = std::make_shared<UserInfoPopupProperties>();
    card->UserId = userId;
    OpenPopup(ScreenIds::UserInfoPopup, card, Opening::Over);
}

}  // namespace Trovenna
