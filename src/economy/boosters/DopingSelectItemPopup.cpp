/*
 * Lists the boosters that fit a slot or a horse and passes the chosen stack on. The first page
 * comes with the properties, and AskForPage fetches others. Cells report a tap through
 * OnSelectItemSignal to Select, which keeps the stack and switches the buttons; OnView and OnUse
 * then build on it through Choice.
 */
#include "economy/boosters/DopingSelectItemPopup.h"

#include "economy/items/ItemController.h"
#include "routes/ProfileRoutes.h"
#include "ui/ScreenIds.h"

namespace Trovenna {

namespace {

// Copies the stack, so that the cell's item owns its data apart from the response.
std::shared_ptr<DopingItemData> ItemFor(const BoostRecord& stack, int) {
    return std::make_shared<DopingItemData>(DopingItemData{std::make_shared<BoostRecord>(stack)});
}

}  // namespace

void DopingSelectItemPopup::AddListeners() {
    btnView.clicked.AddListener(this, &DopingSelectItemPopup::OnView);
    btnUse.clicked.AddListener(this, &DopingSelectItemPopup::OnUse);
    btnClose.clicked.AddListener(this, [this] { UI_Close(); });
    Signals::Get<OnSelectItemSignal>().AddListener(this, &DopingSelectItemPopup::Select);
    Signals::Get<OnBoostersInDoubt>().AddListener(this, &DopingSelectItemPopup::RereadChoice);
}

void DopingSelectItemPopup::OnPropertiesSet() {
    if (IsBack()) return;
    txtTitle.SetText(Properties().IsEnergyList ? "Choose an energy booster" : "Choose a doping");
    SelectNone();
    scrollView.Clear();
    // Show is given a finished response and no query, so the page it stands for is noted here by
    // hand.
    scrollView.query = {{"page", 1}};
    const auto ask = [this](const ParameterTable& query, const CallbackFor<BoostResponse>& callback) {
        AskForPage(query.Value("page").ToInt(), callback);
    };
    scrollView.From(ask, ItemFor);
    scrollView.Show(Properties().BoostResponse, ItemFor);
}

/// A booster may have been used, and the slot that the player chooses for may be filled.
void DopingSelectItemPopup::RereadChoice(int horseId, BoostType used, bool) {
    const bool isEnergy = used == BoostType::ENERGY;
    // Say the popup offers dopings for horse 7. A doping used on horse 7 closes it, one used on
    // horse 8 makes it read the list again, and an energy booster leaves it alone.
    if (!IsOpen() || Properties().IsEnergyList != isEnergy) return;
    if (!isEnergy && Properties().HorseId == horseId) return UI_Close();
    SelectNone();
    scrollView.Start({{"page", 1}});
}

void DopingSelectItemPopup::AskForPage(int page, const CallbackFor<BoostResponse>& callback) const {
    if (Properties().IsEnergyList)
        ItemController::Instance()->GetBoost(BoostType::ENERGY, page, callback);
    else
        ItemController::Instance()->GetDoping(Choice(), Properties().IsChangeItem, page, callback);
}

void DopingSelectItemPopup::SelectNone() {
    // The list's index and the popup's stack both remember the choice. Without this line a cell
    // could stay highlighted while the buttons are off.
    scrollView.rows.SharedContext().SelectedIndex = -1;
    Select({});
}

void DopingSelectItemPopup::Select(std::shared_ptr<BoostRecord> stack) {
    _selectedBoostRecord = stack;
    btnView.SetInteractable(stack != nullptr);
    btnUse.SetInteractable(stack != nullptr);
}

DopingAPIProperty DopingSelectItemPopup::Choice() const {
    const DopingSelectItemProperties& slot = Properties();
    // AskForPage comes here even while nothing is chosen, so a default record takes the place of
    // the missing stack.
    return {_selectedBoostRecord ? *_selectedBoostRecord : BoostRecord(), slot.HorseId, slot.Position,
            slot.SlotType, slot.EquippedId};
}

void DopingSelectItemPopup::OnView() {
    auto details = std::make_shared<DopingItemInformationProperties>();
    details->Data = Choice();
    details->IsChangeItem = Properties().IsChangeItem;
    OpenPopup(ScreenIds::DopingItemInformationPopup, details, Opening::Over);
}

void DopingSelectItemPopup::OnUse() {
    // Follows the pointer unchecked; Select keeps btnUse off while it is null.
    const BoostData& booster = _selectedBoostRecord->boost;
    // An energy booster is used right here, while a doping goes on to another popup together with
    // its slot.
    if (booster.BoostType() == BoostType::ENERGY)
        return ItemController::Instance()->RecoverEnergy(
            Properties().HorseId, EnumFromName<RecoverType>(booster.effect.recover), false);
    auto use = std::make_shared<DopingUseItemProperties>();
    use->Data = Choice();
    use->IsChangeItem = Properties().IsChangeItem;
    OpenPopup(ScreenIds::DopingUseItemPopup, use, Opening::Over);
}

}  // namespace Trovenna
