/*
 * Lets the player choose filters and hands them back as a query table. Each entry of m_choices
 * ties a control to its query key and a list of values, in which the control's index picks the
 * value. Setting shows the current query, and Apply reads the controls and calls the stored
 * callback.
 */
#include "kit/race/RaceFilterPanel.h"

namespace Trovenna {

void RaceFilterPanel::Listen() {
    SetShown(false);
    // This assignment replaces the list, so it has to come before Offer, which appends to it.
    m_choices = {{&region, EnumName(RaceFilter::region), region.Values()}};
    Offer(raceType, RaceFilter::privateRace, {{"All", {}}, {"Normal", false}, {"Private", true}});
    // Reset only moves the controls. The list isn't told until Apply is tapped.
    _btnReset.clicked.AddListener(this, [this] { Show({}); });
    _btnApply.clicked.AddListener(this, &RaceFilterPanel::OnApply);
    btnClose.clicked.AddListener(this, [this] { SetShown(false); });
}

void RaceFilterPanel::Offer(DropDown& control, RaceFilter filter, const ParameterTable& options) {
    QList<ParameterValue> values;
    control.ClearOptions();
    for (const auto& [caption, value] : options) {
        control.AddOption({caption, {}});
        // Added in step with the options, so that index 2 of the race type means "Private" in one
        // and true in the other.
        values << value;
    }
    m_choices.push_back({&control, EnumName(filter), values});
}

void RaceFilterPanel::Setting(const ParameterTable& query,
                              const Callback<const ParameterTable&>& applyCallback) {
    mApplyCallback = applyCallback;
    Show(query);
    SetShown(true);
}

void RaceFilterPanel::Show(const ParameterTable& query) {
    for (const Choice& choice : m_choices) {
        // Compared as text, so a value counts as chosen when it reads the same, whatever type the
        // query holds it in.
        const auto isChosen = [text = query.Value(choice.key).ToText()](const ParameterValue& value) {
            return value.ToText() == text;
        };
        const auto chosen = std::ranges::find_if(choice.values, isChosen);
        choice.control->SetValueSilently(int(chosen - choice.values.begin()));
    }
}

void RaceFilterPanel::OnApply() {
    ParameterTable chosen;
    // QList::value answers an index out of range with a default value instead of failing.
    for (const Choice& choice : m_choices) chosen[choice.key] = choice.values.value(choice.control->Value());
    // Hidden before the callback runs, so that a callback which opens the panel again isn't
    // undone.
    SetShown(false);
    mApplyCallback(chosen);
}

bool RaceFilterPanel::Narrows(const ParameterTable& query) const {
    return std::ranges::any_of(m_choices, [&](const Choice& choice) { return query.Contains(choice.key); });
}

ParameterTable RaceFilterPanel::Nothing() const {
    ParameterTable nothing;
    // The keys are present with empty values instead of missing, so that laid over a query they
    // replace the earlier choices.
    for (const Choice& choice : m_choices) nothing[choice.key] = {};
    return nothing;
}

}  // namespace Trovenna
