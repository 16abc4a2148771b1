#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/DropDown.h"
#include "engine/objects/Callback.h"
#include "kit/race/RaceFilter.h"

namespace Trovenna {
using namespace engine;

/// Narrows a list of races by region and by type. It starts hidden. Only Apply keeps a choice.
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

    /// Shows the panel with what the list is narrowed by. `applyCallback` gets that with the player's
    /// changes.
    void Setting(const RaceFilter& filter, const Callback<const RaceFilter&>& applyCallback);

private:
    void Listen();
    void Show(const RaceFilter& filter);
    void OnApply();

    RaceFilter m_filter;
    Callback<const RaceFilter&> mApplyCallback;
};

}  // namespace Trovenna
