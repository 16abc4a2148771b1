#pragma once

#include "api/records/RaceRecords.h"
#include "content/SpriteManager.h"
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"

namespace Trovenna {

/// The eight factors of a race as icons: in force, or switched off. A tap explains one.
class RaceFactorConditions : public Control {
public:
    /// One of the icons.
    struct Factor : Control {
        using Control::Control;
        Button button{this, "button"};
        Image icon{this, "icon"};
        Control disabledMark{this, "disabledMark"};
    };

    template <class Parent>
    RaceFactorConditions(Parent* parent, const QString& name, Need need = Required)
        : Control(parent, name, need) {
        Listen();
    }

    Factor factors[8]{{this, "Field"},     {this, "Distance"}, {this, "Weather"}, {this, "Characteristic"},
                      {this, "Attribute"}, {this, "Doping"},   {this, "Armor"},   {this, "Skin"}};

    /// In this record true means switched off.
    void Setup(const RaceConditionsInfo& conditions);
    bool IsInForce(RaceFactorConditionKind kind) const { return !factors[int(kind)].disabledMark.IsShown(); }

    static QString GetTooltipTitle(RaceFactorConditionKind kind);
    static QString GetTooltipInfo(RaceFactorConditionKind kind, bool isEnableState);

private:
    void Listen();
};

}  // namespace Trovenna
