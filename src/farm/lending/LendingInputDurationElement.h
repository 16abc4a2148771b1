#pragma once

#include "api/records/LendingRecords.h"
#include "engine/controls/Text.h"
#include "engine/controls/Toggle.h"
#include "kit/WholeAmountField.h"

namespace Trovenna {
using namespace engine;

/// An input row was ticked ("ADD"), unticked ("REMOVE") or edited ("MODIFY"); its index, and what it holds.
struct OnInputDurationSinal : Signal<QString, int, const PriceConfig&> {};
/// Whether all input rows take a share in percent, rather than a price.
struct ShowTextPercentSignal : Signal<bool> {};
/// All input rows are unticked and show their defaults.
struct ResetDurationDataSignal : Signal<> {};

/// A duration and its price, which an owner ticks and types. Its looks are a DurationInput.
class LendingInputDurationElement : public Control {
public:
    template <class Parent>
    LendingInputDurationElement(Parent* parent, int index)
        : Control(parent, QString("row%1").arg(index)), m_index(index) {
        Listen();
    }

    Toggle tgDuration{this, "tgDuration"};
    WholeAmountField inputDay{this, "inputDay"};
    Text txtDay{this, "txtDay"};  ///< "day" or "days"
    WholeAmountField inputPrice{this, "inputPrice"};
    Text txtPrice{this, "txtPrice"};  ///< the percent mark

    void ResetData();
    /// As its window opens: the same, but with the lowest price that is allowed.
    void Open();

private:
    void Listen();
    void SetInteractable(bool isEditable);
    void OnValueChanged(bool isOn);
    void ShowPercent(bool isShare);
    void ShowUnit();
    void Tell(const QString& action) const;

    int m_index;
};

}  // namespace Trovenna
