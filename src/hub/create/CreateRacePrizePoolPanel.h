#pragma once

#include "api/records/RaceCreationRecords.h"
#include "engine/controls/Button.h"
#include "engine/data/Decimal.h"
#include "kit/AmountField.h"

namespace Trovenna {

/// Where the creator of a race sets the prize of each place. It starts hidden. Only Save keeps the amounts.
class CreateRacePrizePoolPanel : public Control {
public:
    template <class Parent>
    CreateRacePrizePoolPanel(Parent* parent, const QString& name) : Control(parent, name) {
        Listen();
    }

    AmountField prizes[12]{{this, "place1"}, {this, "place2"},  {this, "place3"},  {this, "place4"},
                           {this, "place5"}, {this, "place6"},  {this, "place7"},  {this, "place8"},
                           {this, "place9"}, {this, "place10"}, {this, "place11"}, {this, "place12"}};
    Button _btnClose{this, "_btnClose"};
    Button _btnSave{this, "_btnSave"};
    Button _btnClearAll{this, "_btnClearAll"};

    /// Shows the panel with the saved amounts. Outside a guild, none can be more than the player has.
    void Setup(int maxHorseInRace, bool isUsingForGuildCreateRace);
    void ResetPanel();  ///< saves no prize for any place
    void ResetAllInputFieldsToDefault();
    void SetPrizeSettings();
    void ResetInputFieldToDefault(int maxHorse);  ///< takes the saved prizes from the places beyond

    // What is saved.
    const QList<PrizeInfo>& ListPrizeInfos() const { return mListPrizeInfos; }  ///< always of all places
    Decimal TotalPrize() const;
    bool HasEnteredPrizeSetting() const { return TotalPrize() > 0; }

private:
    void Listen();

    QList<PrizeInfo> mListPrizeInfos;
};

}  // namespace Trovenna
