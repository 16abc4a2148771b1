#pragma once

#include "engine/controls/DropDown.h"
#include "engine/controls/Toggle.h"
#include "engine/data/ParameterTable.h"

namespace Trovenna {
using namespace engine;

enum class FilterType { Default, Bloodline, Distance, Characteristic, Runtype, Field };

/// Narrows the ranking of horses by their traits. Each trait has a switch and a choice, and they combine.
class LeaderboardFilters : public Control {
public:
    LeaderboardFilters(Component* window, const QString& name);

    Signal<QString, ParameterValue> changed;  ///< a key of the query, and its value or none
    Signal<> cleared;                         ///< the player wants no filter

    bool IsAnyOn() const;
    void Clear() { none.SetOn(true); }
    /// Without a notice.
    void ResetEntireFilterCustoms();

private:
    struct FilterCustom : Control {
        using Control::Control;
        Toggle tonggle{this, "tonggle"};
        DropDown dropdown{this, "dropdown"};
    };
    struct Trait;
    static Trait TraitOf(FilterType type);
    void SetUp(FilterCustom& filter, const Trait& trait);

    Toggle none{this, "Default"};
    FilterCustom filters[5]{{this, "Bloodline"},
                            {this, "Distance"},
                            {this, "Characteristic"},
                            {this, "Runtype"},
                            {this, "Field"}};
};

}  // namespace Trovenna
