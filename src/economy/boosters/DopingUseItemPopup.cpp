/*
 * Asks for a number of boosters and sends it off. Typing and the plus and minus buttons both end
 * in CheckAmount, which keeps _amount, the error text and the buttons in step. The use button then
 * hands _amount to ItemController, as a first use or as a change of the equipped booster.
 */
#include "economy/boosters/DopingUseItemPopup.h"

#include "economy/items/ItemController.h"
#include "routes/ProfileRoutes.h"

namespace Trovenna {

void DopingUseItemPopup::AddListeners() {
    card.button.SetInteractable(false);
    inputFieldAmount.mostDigits = 6;
    inputFieldAmount.edited.AddListener(this, [this](double amount) { CheckAmount(int(amount)); });
    btnAdd.clicked.AddListener(this, [this] { SetAmount(_amount + 1); });
    btnMinus.clicked.AddListener(this, [this] { SetAmount(_amount - 1); });
    btnUse.clicked.AddListener(this, &DopingUseItemPopup::OnUse);
    btnClose.clicked.AddListener(this, [this] { UI_Close(); });
    Signals::Get<OnBoostersInDoubt>().AddListener(this, [this](int horseId, BoostType kind, bool) {
        const bool isIt = Properties().Data.HorseId == horseId && kind == BoostType::DOPING;
        if (IsOpen() && isIt) UI_Close();  // it may have been done
    });
}

void DopingUseItemPopup::OnPropertiesSet() {
    // Coming back to the popup keeps the amount that was entered.
    if (IsBack()) return;
    const BoostRecord& stack = Properties().Data.Record;
    card.Init(stack.boost, QString::number(stack.amount));
    SetAmount(1);
}

void DopingUseItemPopup::SetAmount(int amount) {
    inputFieldAmount.SetAmount(amount);
    // Called directly, so the check doesn't depend on the field reporting a change made by code.
    CheckAmount(amount);
}

void DopingUseItemPopup::CheckAmount(int amount) {
    _amount = amount;
    const bool isTooMuch = amount > Properties().Data.Record.amount;
    // With a stack of 5, an amount of 6 gives the last error and 0 the first. A cleared field is
    // tested before both and shows none.
    txtError.SetText(inputFieldAmount.GetText().isEmpty() ? ""
                     : amount <= 0                        ? "You must enter the number greater than 0"
                     : isTooMuch                          ? "You don't have enough items"
                                                          : "");
    btnUse.SetInteractable(amount > 0 && !isTooMuch);
    btnMinus.SetInteractable(amount > 0);
}

void DopingUseItemPopup::OnUse() {
    const DopingAPIProperty& doping = Properties().Data;
    if (Properties().IsChangeItem)
        ItemController::Instance()->ChangeBoost(doping.EquippedId, doping, _amount);
    else
        ItemController::Instance()->UseBoost(doping, _amount);
}

}  // namespace Trovenna
