/*
 * Runs the profile scene around a HorseProfile: opening it for a horse, dressing the horse,
 * showing its history and records, and leaving. Open uses a record loaded beforehand if it fits,
 * or has the profile fetch one. Both ways reach InitHorseData through the profile's `filled`
 * signal, where the window adds its own badges, equipment and items. CurrentHorse is empty until
 * then, so what works on the record checks for it first, while refreshing and the records popup go
 * by the id in the properties.
 */
#include "profile/horse/MainMenuUserProfileWindow.h"

#include "content/UISoundManager.h"
#include "core/GameApp.h"
#include "core/LoginInfoLoader.h"
#include "economy/items/ItemController.h"
#include "profile/Connection.h"
#include "profile/history/RaceNewRecordsInfoPopup.h"
#include "routes/ProfileRoutes.h"
#include "ui/FadeAnimation.h"
#include "ui/ScreenIds.h"

namespace Trovenna {

namespace {

void AskToQuit() {
    // The stored login is deleted before the app quits, so the next start can't use it.
    Ask(Parting({"Notification", "Do you want to quit game?"}), [] {
        LoginInfoLoader::DeleteAll();
        Device().phone->Quit();
    });
}

/// The player's record is still fresh, so the menu is loaded without the usual change of scene.
void GoToYourProfile() {
    // Without a connection the player stays here, and nothing has been changed yet.
    if (!RequireConnection()) return;
    // Set before the scene is loaded, so that the menu can find out where to go once it starts.
    GameApp::Instance()->homeAction = HomeAction::PROFILE;
    FadeAnimation::Instance()->OnFadeIn({}, ShowIconType::CircleRotation, true);
    UISoundManager::Instance()->SwichMusic("Menu");
    World::Current().scenes.Load("MainMenu");
}

/// The horse isn't fetched again when it is dressed, but popups draw its portrait from the record.
void NoteOutfit(HorseDetailData* horse, const ItemData& item, bool isWorn) {
    if (!horse || horse->id != item.HorseId) return;
    QList<WeaponData>& outfit = horse->weapon_items_equipped;
    // A body part carries one piece. The old one is removed in either case, so putting on a second
    // hat replaces the first, and taking one off just leaves the place empty.
    outfit.removeIf([&](const WeaponData& piece) { return piece.BodyPart() == item.BodyPart; });
    if (isWorn && item.Data) outfit << *item.Data;
}

}  // namespace

void MainMenuUserProfileWindow::AddListeners() {
    using Window = MainMenuUserProfileWindow;
    m_btnBack.clicked.AddListener(this, &Window::OnGoBack);
    m_btnQuit.clicked.AddListener(this, AskToQuit);
    m_btnRefresh.clicked.AddListener(this, &Window::OnReset);
    m_btnRaceHistory.clicked.AddListener(this, &Window::OnOpenRaceHistory);
    m_btnShowNewRecordDetails.clicked.AddListener(this, &Window::OnShowNewRecordDetails);
    m_btnItems.clicked.AddListener(this, [this] {
        if (CurrentHorse()) itemWindow.Init();
    });

    horse.filled.AddListener(this, &Window::InitHorseData);
    // `fetched` also follows a failed read, so the panel doesn't stay up when no horse comes.
    horse.fetched.AddListener(this, [this] { OnSetActiveLoadingPanel(false); });
    Signals::Get<SetActiveLoadingPanelSignal>().AddListener(this, &Window::OnSetActiveLoadingPanel);
    Signals::Get<OnLeaveHorseProfile>().AddListener(this, &Window::OnGoBack);
    Signals::Get<OnUseWeaponSignal>().AddListener(
        this, [this](const ItemData& item, bool) { NoteOutfit(CurrentHorse().get(), item, true); });
    Signals::Get<OnRemoveWeaponSignal>().AddListener(
        this, [this](const ItemData& item) { NoteOutfit(CurrentHorse().get(), item, false); });
}

void MainMenuUserProfileWindow::Open(int horseId) {
    // Kept even if the horse never arrives, since refreshing and the records popup take the id
    // from here.
    Properties().HorseId = horseId;
    std::shared_ptr<HorseDetailData>& preloaded = GameApp::Instance()->PreloadedHorseDetail;
    const bool isThere = preloaded && preloaded->id == horseId;
    // The panel is settled before the horse is shown, because filling from a preloaded record
    // sends no `fetched` that would hide it.
    OnSetActiveLoadingPanel(!isThere);
    if (isThere)
        horse.InitHorseData(*std::exchange(preloaded, {}));
    else
        horse.Fetch(horseId);
}

// Runs each time the profile has been filled, also after a reload, so every badge is set both ways
// and not just switched on.
void MainMenuUserProfileWindow::InitHorseData(const HorseDetailData& detail) {
    // Shares the profile's record instead of copying `detail`, so changes made to it here, such as
    // the outfit, are seen there too.
    ItemController::Instance()->ShownHorse = CurrentHorse();
    const bool isOwn = detail.own_status == "OWNER";
    m_borrowIcon.SetShown(!isOwn);
    horse.ShowOwnersControls(isOwn);
    m_imgHorseInactive.SetShown(!detail.active);
    objIconNewRecord.SetShown(detail.is_new_record);
    objIconVipPass.SetShown(detail.msp_details.msp);
    m_equipmentSlots.InitData(detail.id, detail.weapon_items_equipped);
    itemWindow.OnHorseChanged(detail);
}

/// Also the way on when the horse has never come.
void MainMenuUserProfileWindow::OnReset() {
    horse.Fetch(Properties().HorseId);
}

void MainMenuUserProfileWindow::OnGoBack() {
    // Leaves at once when nothing would be lost; points that are set but not saved are given up
    // only after a question.
    if (!horse.HasPendingPoints()) return GoToYourProfile();
    Ask(Parting({"Information", "Your changes will not be saved. \nContinue?"}), GoToYourProfile);
}

void MainMenuUserProfileWindow::OnOpenRaceHistory() {
    if (!CurrentHorse() || !RequireConnection()) return;
    auto history = std::make_shared<RaceHistoryWindowProperties>();
    history->HorseId = CurrentHorse()->id;
    OpenPopup(ScreenIds::RaceHistoryWindow, history);
}

void MainMenuUserProfileWindow::OnShowNewRecordDetails() {
    auto records = std::make_shared<RaceNewRecordsInfoProperties>();
    records->horseId = Properties().HorseId;
    OpenPopup(ScreenIds::RaceNewRecordsInfoPopup, records);
}

}  // namespace Trovenna
