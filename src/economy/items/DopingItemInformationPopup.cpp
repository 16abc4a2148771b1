/*
 * Shows one item, be it a weapon, a ticket or a booster, and offers what can be done with it.
 * OnPropertiesSet draws the item and then derives the buttons and the attention text from flags in
 * the properties. The buttons call ItemController, send a signal or open a further popup. A signal
 * that boosters are in doubt closes the popup if it shows that kind for the same horse.
 */
#include "economy/items/DopingItemInformationPopup.h"

#include "api/records/HorseRecords.h"
#include "core/GameApp.h"
#include "economy/items/ItemController.h"
#include "routes/ProfileRoutes.h"
#include "ui/ScreenIds.h"
#include "ui/UIFrameManager.h"

namespace Trovenna {

void DopingItemInformationPopup::AddListeners() {
    btnUse.clicked.AddListener(this, &DopingItemInformationPopup::OnUse);
    btnChange.clicked.AddListener(this,
                                  [this] { ItemController::Instance()->GetDoping(Properties().Data, true); });
    btnRemove.clicked.AddListener(this, [this] {
        // Record.id is the equipped booster here: the button needs IsChangeFromOrigin, which
        // ItemController sets along with the record of a filled slot.
        ItemController::Instance()->RemoveBoost(Properties().Data.Record.id, Properties().Data.HorseId);
    });
    btnChangeWeapon.clicked.AddListener(this, &DopingItemInformationPopup::OnChangeWeapon);
    btnRemoveWeapon.clicked.AddListener(this, &DopingItemInformationPopup::OnRemoveWeapon);
    btnClose.clicked.AddListener(this, [this] { UI_Close(); });
    Signals::Get<OnBoostersInDoubt>().AddListener(this, &DopingItemInformationPopup::OnInDoubt);
}

/// What it offers may have been done.
void DopingItemInformationPopup::OnInDoubt(int horseId, BoostType used, bool isFirst) {
    const bool isEnergy = used == BoostType::ENERGY;
    const int horse = isEnergy ? HorseToRecover() : Properties().Data.HorseId;
    // A first signal about ENERGY for horse 7 closes the popup only if it shows an energy booster
    // meant for horse 7. Repeats come with isFirst false and close nothing.
    if (isFirst && IsOpen() && IsEnergyBooster() == isEnergy && horse == horseId) UI_Close();
}

void DopingItemInformationPopup::OnPropertiesSet() {
    ShowItem();
    ShowActions();
}

void DopingItemInformationPopup::ShowItem() {
    const DopingItemInformationProperties& shown = Properties();
    // The order matters: the booster record is the fallback when there is neither weapon nor
    // ticket, as in IsBooster.
    if (shown.WeaponData)
        item.Show(shown.WeaponData->WeaponData);
    else if (shown.TicketRecord)
        item.Show(*shown.TicketRecord);
    else
        item.Show(shown.Data.Record.boost);
    item.SetOwner(GameApp::Instance()->UserInfomation.name);
}

void DopingItemInformationPopup::ShowActions() {
    const DopingItemInformationProperties& shown = Properties();
    // IsViewOnly takes away every action, for weapons and boosters alike.
    const bool actsOnPiece = shown.WeaponData && !shown.IsViewOnly;
    const bool actsOnBooster = IsBooster() && !shown.IsViewOnly;
    const bool isOnlyExplained = IsBooster() && shown.IsDopingInProfile;

    btnChange.SetShown(actsOnBooster && shown.IsChangeFromOrigin);
    btnRemove.SetShown(actsOnBooster && shown.IsChangeFromOrigin);
    btnChangeWeapon.SetShown(actsOnPiece && shown.WeaponData->CanChangeWeapon);
    btnRemoveWeapon.SetShown(actsOnPiece && shown.WeaponData->CanRemoveWeapon);
    // A weapon can be used if it came from a card and can't be removed. A booster shows either
    // this button or change and remove, never both. A ticket gets none of them.
    btnUse.SetShown(actsOnPiece ? shown.WeaponData->ItemCardElement && !shown.WeaponData->CanRemoveWeapon
                                : actsOnBooster && !shown.IsChangeFromOrigin);
    txtUse.SetText(isOnlyExplained ? "OK" : "USE");

    const auto horse = shown.IsDopingInShop ? ItemController::Instance()->ShownHorse : nullptr;
    // Disabled just for an energy booster whose shown horse is full, such as 4 of 4. Without a
    // shown horse it stays enabled.
    btnUse.SetInteractable(!(IsEnergyBooster() && horse && horse->current_energy == horse->max_energy));

    // When only viewing, weapons and boosters get the hint and tickets don't; otherwise it appears
    // for a booster with IsDopingInProfile.
    _txtAttention.SetShown(shown.IsViewOnly ? shown.WeaponData || IsBooster() : isOnlyExplained);
    _txtAttention.SetText(shown.IsViewOnly ? "To use this item, open the profile of a horse."
                                           : "To use a doping, tap a free doping slot of a horse.");
}

bool DopingItemInformationPopup::IsEnergyBooster() const {
    return IsBooster() && Properties().Data.Record.boost.BoostType() == BoostType::ENERGY;
}

/// An energy booster in the horse's item window is for the horse that the screen shows.
int DopingItemInformationPopup::HorseToRecover() const {
    const auto horse = Properties().IsDopingInShop ? ItemController::Instance()->ShownHorse : nullptr;
    return horse ? horse->id : Properties().Data.HorseId;
}

void DopingItemInformationPopup::OnUse() {
    // A copy, so the steps below keep their data should the properties be replaced while signals
    // are sent and popups open.
    const DopingItemInformationProperties shown = Properties();
    if (shown.WeaponData) {
        if (const auto& card = shown.WeaponData->ItemCardElement)
            Signals::Get<UseWeaponSignal>().Dispatch(*card, true);
    } else if (IsEnergyBooster()) {
        // The last argument says that no currency is paid, so ItemController asks about using the
        // item instead of naming a price.
        ItemController::Instance()->RecoverEnergy(
            HorseToRecover(), EnumFromName<RecoverType>(shown.Data.Record.boost.effect.recover), false);
    } else if (shown.IsDopingInShop) {
        UIFrameManager::Instance()->CloseAllWindow();  // first: the way back may have something to say
        Signals::Get<OnLeaveHorseProfile>().Dispatch();
    } else {
        auto use = std::make_shared<DopingUseItemProperties>();
        use->Data = shown.Data;
        // Decides whether the amount popup ends in ChangeBoost or UseBoost.
        use->IsChangeItem = shown.IsChangeItem;
        OpenPopup(ScreenIds::DopingUseItemPopup, use, Opening::Over);
    }
}

void DopingItemInformationPopup::OnChangeWeapon() {
    const auto& worn = Properties().WeaponData;
    if (!worn) return;
    auto choice = std::make_shared<WeaponSelectPopupProperties>();
    choice->BodyPart = worn->WeaponData.BodyPart();
    choice->HorseId = worn->HorseId;
    choice->IsChangeWeapon = true;
    OpenPopup(ScreenIds::WeaponSelectPopup, choice);
}

void DopingItemInformationPopup::OnRemoveWeapon() {
    // Without a slot there is nothing to hand to the signal, so the tap does nothing.
    if (const auto worn = Properties().WeaponData; worn && worn->ItemSlotElement)
        Signals::Get<RemoveWeaponSignal>().Dispatch(*worn->ItemSlotElement, true);
}

}  // namespace Trovenna
