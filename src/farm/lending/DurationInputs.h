#pragma once

#include <QMap>

#include "farm/lending/LendingInputDurationElement.h"

namespace Trovenna {

/// The five input rows of an offer, and what the ticked ones hold.
class DurationInputs : public Control {
public:
    DurationInputs(Component* window, const QString& name);

    LendingInputDurationElement rows[5]{{this, 0}, {this, 1}, {this, 2}, {this, 3}, {this, 4}};
    Signal<> changed;

    QList<PriceConfig> Ticked() const { return _inputDurations.values(); }  ///< in the order of the rows

private:
    void OnInputDurationChange(const QString& action, int index, const PriceConfig& config);

    QMap<int, PriceConfig> _inputDurations;
};

}  // namespace Trovenna
