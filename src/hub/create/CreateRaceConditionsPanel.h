#pragma once

#include <optional>

#include "api/records/RaceRecords.h"
#include "engine/controls/Button.h"
#include "engine/controls/Toggle.h"

namespace Trovenna {
using namespace engine;

/// Where the creator of a race chooses which factors count in it. It starts hidden. Only Save keeps a choice.
class CreateRaceConditionsPanel : public Control {
public:
    template <class Parent>
    CreateRaceConditionsPanel(Parent* parent, const QString& name) : Control(parent, name) {
        Listen();
    }

    /// By RaceFactorConditionKind.
    Toggle toggles[8]{{this, "Field"},     {this, "Distance"}, {this, "Weather"}, {this, "Characteristic"},
                      {this, "Attribute"}, {this, "Doping"},   {this, "Armor"},   {this, "Skin"}};
    Button _btnClose{this, "_btnClose"};
    Button _btnSave{this, "_btnSave"};
    Button _btnSelectAll{this, "_btnSelectAll"};
    Button _btnUnSelectAll{this, "_btnUnSelectAll"};

    void Show();        ///< with the choice that was saved last
    void ResetPanel();  ///< saves all as on

    /// None before the first Save or reset. Unlike in a race's own record, true means on.
    const std::optional<Trovenna::RaceConditionsInfo>& RaceConditionsInfo() const {
        return mRaceConditionsInfo;
    }

private:
    void Listen();
    void SwitchAll(bool on);
    void OfferSelectAll(bool offered);
    void Store();

    std::optional<Trovenna::RaceConditionsInfo> mRaceConditionsInfo;
};

}  // namespace Trovenna
