#pragma once

#include "kit/AmountField.h"

namespace Trovenna {

/// A number of things, or a price in whole coins.
class WholeAmountField : public AmountField {
public:
    template <class Parent>
    WholeAmountField(Parent* parent, const QString& name, Need need = Required)
        : AmountField(parent, name, need) {
        SetContent(WholeNumber);
        cap = [] { return INT_MAX; };
    }

    int Amount() const { return int(AmountField::Amount()); }
};

}  // namespace Trovenna
