#include "economy/boosters/DopingUseItemPopup.h"

#include "economy/items/ItemController.h"

namespace Trovenna {

void DopingUseItemPopup::AddListeners() {
    card.button.SetInteractable(false);
    inputFieldAmount.SetLimit(6);
    inputFieldAmount.changed.AddListener(this, &DopingUseItemPopup::OnTyped);
    btnAdd.clicked.AddListener(this, [this] { SetAmount(_amount + 1); });
    btnMinus.clicked.AddListener(this, [this] { SetAmount(_amount - 1); });
    btnUse.clicked.AddListener(this, &DopingUseItemPopup::OnUse);
    btnClose.clicked.AddListener(this, [this] { UI_Close(); });
}

void DopingUseItemPopup::OnPropertiesSet() {
    if (IsBack()) return;
    const BoostRecord& stack = Properties().Data.Record;
    card.Init(stack.boost, QString::number(stack.amount));
    SetAmount(1);
}

void DopingUseItemPopup::OnTyped(const QString& text) {
    if (!text.isEmpty()) return SetAmount(text.toInt());
    btnUse.SetInteractable(false);
    txtError.SetText({});
}

void DopingUseItemPopup::SetAmount(int amount) {
    _amount = amount;
    inputFieldAmount.SetTextSilently(QString::number(amount));
    txtError.SetText(amount <= 0                                ? "You must enter the number greater than 0"
                     : amount > Properties().Data.Record.amount ? "You don't have enough items"
                                                                : "");
    btnUse.SetInteractable(txtError.GetText().isEmpty());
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
