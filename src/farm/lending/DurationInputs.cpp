/*
 * Keeps the price terms of the ticked rows in a map by row index, fed by two signals, and
 * dispatches changed after it takes one in.
 */
#include "farm/lending/DurationInputs.h"

#include "kit/GameConstant.h"

namespace Trovenna {

DurationInputs::DurationInputs(Component* window, const QString& name) : Control(window, name) {
    Signals::Get<OnInputDurationSinal>().AddListener(this, &DurationInputs::OnInputDurationChange);
    Signals::Get<ResetDurationDataSignal>().AddListener(this, [this] {
        _inputDurations.clear();
        changed.Dispatch();
    });
}

void DurationInputs::OnInputDurationChange(const QString& action, int index, const PriceConfig& config) {
    using namespace GameConstant;
    // A modify counts just for a row already in the map: with rows 0 and 2 ticked, an edit in row
    // 1 is dropped.
    if (action == ACTION_REMOVE)
        _inputDurations.remove(index);
    else if (action == ACTION_ADD || (action == ACTION_MODIFY && _inputDurations.contains(index)))
        _inputDurations[index] = config;
    else
        return;
    changed.Dispatch();
}

}  // namespace Trovenna
