#pragma once

#include <functional>

#include "engine/controls/InputField.h"

namespace Trovenna {
using namespace engine;

/// An amount of money as the player types it: never negative, five decimals at most, and no more than a cap.
/// What is only half typed, such as "1." or "1.50", stays as it stands.
class AmountField : public InputField {
public:
    template <class Parent>
    AmountField(Parent* parent, const QString& name, Need need = Required) : InputField(parent, name, need) {
        changed.AddListener(this, [this](const QString& text) { Check(text); });
    }

    std::function<double()> cap;  ///< asked at each edit; none for no cap
    Signal<double> edited;        ///< after each edit, with Amount()

    double Amount() const;                        ///< what the text says; 0 where it is no number
    double LastAmount() const { return m_last; }  ///< what the last text that was a number said
    void SetAmount(double amount);                ///< without a notice

private:
    void Check(QString text);
    QString Corrected(const QString& text) const;

    double m_last = 0;
};

}  // namespace Trovenna
