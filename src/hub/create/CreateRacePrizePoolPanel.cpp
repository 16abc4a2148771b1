/*
 * Keeps a prize for each finishing position, as amounts in the fields and as a saved list. Save
 * copies the fields into the list, and Setup copies the list back, so amounts typed before a plain
 * close are dropped. The total is taken from the saved list.
 */
#include "hub/create/CreateRacePrizePoolPanel.h"

#include "core/GameApp.h"
#include "hub/create/RacePrice.h"
#include "kit/GameConstant.h"

namespace Trovenna {

void CreateRacePrizePoolPanel::Listen() {
    SetShown(false);
    // Fills the saved list with zeros from the start; Setup walks that list and would otherwise
    // reach no field.
    ResetPanel();
    _btnClose.clicked.AddListener(this, [this] { SetShown(false); });
    _btnClearAll.clicked.AddListener(this, [this] { ResetAllInputFieldsToDefault(); });
    _btnSave.clicked.AddListener(this, [this] {
        SetPrizeSettings();
        SetShown(false);
    });
}

void CreateRacePrizePoolPanel::Setup(int maxHorseInRace, bool isUsingForGuildCreateRace) {
    const auto balance = [] { return GameApp::Instance()->GetResourcesAmount(GameConstant::ORVA_NEW); };
    for (const PrizeInfo& saved : mListPrizeInfos) {
        // Positions count from 1, so position 1 belongs to prizes[0].
        AmountField& field = prizes[saved.position - 1];
        field.SetAmount(saved.value);
        field.SetInteractable(saved.position <= maxHorseInRace);
        // The balance is read when the cap is asked for, not when the panel opens. A guild's race
        // gets an empty function instead.
        field.cap = isUsingForGuildCreateRace ? std::function<double()>() : balance;
    }
    SetShown(true);
}

void CreateRacePrizePoolPanel::ResetPanel() {
    ResetAllInputFieldsToDefault();
    SetPrizeSettings();
}

void CreateRacePrizePoolPanel::ResetAllInputFieldsToDefault() {
    for (AmountField& field : prizes) field.SetAmount(0);
}

void CreateRacePrizePoolPanel::SetPrizeSettings() {
    mListPrizeInfos.clear();
    for (const AmountField& field : prizes)
        mListPrizeInfos.append({int(mListPrizeInfos.size()) + 1, field.Amount()});
}

void CreateRacePrizePoolPanel::ResetInputFieldToDefault(int maxHorse) {
    for (PrizeInfo& prize : mListPrizeInfos)
        if (prize.position > maxHorse) prize.value = 0;
}

Decimal CreateRacePrizePoolPanel::TotalPrize() const {
    return RacePrice::Total(mListPrizeInfos);
}

}  // namespace Trovenna
