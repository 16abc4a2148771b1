#pragma once

#include "engine/controls/Button.h"
#include "engine/objects/Callback.h"
#include "kit/RegionChoice.h"
#include "kit/race/RaceFilter.h"

namespace Trovenna {

/// Narrows a list of races by region and by type. It starts hidden. Only Apply keeps a choice.
class RaceFilterPanel : public Control {
public:
    template <class Parent>
    RaceFilterPanel(Parent* parent, const QString& name, Need need = Required) : Control(parent, name, need) {
        Listen();
    }

    RegionChoice region{this, "region"};
    DropDown raceType{this, "raceType"};
    Button _btnReset{this, "_btnReset"};
    Button _btnApply{this, "_btnApply"};
    Button btnClose{this, "btnClose"};

    /// Shows the panel with what the query is narrowed by. `applyCallback` gets what the player chooses, for
    /// PagedListBase::Filter.
    void Setting(const ParameterTable& query, const Callback<const ParameterTable&>& applyCallback);

    bool Narrows(const ParameterTable& query) const;  ///< whether one of its choices does
    ParameterTable Nothing() const;                   ///< the choice that ends that

private:
    struct Choice {
        DropDown* control;
        QString key;
        QList<ParameterValue> values;  ///< the first one narrows nothing
    };

    void Listen();
    /// The options by their captions, with what each stands for. The first one narrows nothing.
    void Offer(DropDown& control, RaceFilter filter, const ParameterTable& options);
    void Show(const ParameterTable& query);
    void OnApply();

    std::vector<Choice> m_choices;
    Callback<const ParameterTable&> mApplyCallback;
};

}  // namespace Trovenna
