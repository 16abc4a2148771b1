#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/DropDown.h"
#include "engine/data/ParameterTable.h"
#include "engine/objects/Callback.h"

namespace Trovenna {
using namespace engine;

/// Narrows a list of races by region (0 both, 1 Tokyo, 2 Seoul) and by type (0 both, 1 normal, 2 private). It
/// starts hidden. Only Apply keeps a choice.
class RaceFilterPanel : public Control {
public:
    template <class Parent>
    RaceFilterPanel(Parent* parent, const QString& name, Need need = Required) : Control(parent, name, need) {
        Listen();
    }

    DropDown region{this, "region"};
    DropDown raceType{this, "raceType"};
    Button _btnReset{this, "_btnReset"};
    Button _btnApply{this, "_btnApply"};
    Button btnClose{this, "btnClose"};

    /// Shows the panel with the choice that was applied last.
    void Setting(const Callback<int, int>& applyCallback);
    void ResetAllFilters();

    /// Puts a choice into a query, as "region" and "privateRace".
    static void Write(int region, int raceType, ParameterTable& query);

private:
    void Listen();
    void ShowCachedChoice();
    void OnApply();

    int mCachedIndexFilterRegion = 0;
    int mCachedIndexFilterRaceType = 0;
    Callback<int, int> mApplyCallback;
};

}  // namespace Trovenna
