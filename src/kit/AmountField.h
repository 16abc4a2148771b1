#pragma once

#include <functional>

#include "engine/controls/InputField.h"
#include "engine/data/Decimal.h"

namespace Trovenna {
using namespace engine;

/// An amount of money as the player types it: five decimals at most, and no more than a cap. A comma or a
/// point is the decimal sign. The text stays as typed until the player goes on to something else.
class AmountField : public InputField {
public:
    template <class Parent>
    AmountField(Parent* parent, const QString& name, Need need = Required) : InputField(parent, name, need) {
        SetUp();
    }

    std::function<double()> cap;  ///< asked at each key; none for no cap
    bool capsToWhole = false;     ///< what reaches the cap becomes its whole part
    std::optional<int> least;     ///< what anything smaller becomes in the end, an empty text too
    bool isGrouped = false;       ///< in the end it reads "1,234.5"
    bool takesPastes = true;
    int mostDigits = 14;
    Signal<double> edited;  ///< after each edit, with Amount()

    QString Number() const;                       ///< what the text says, as the server reads it: "12.50"
    double Amount() const;                        ///< 0 where the text is no number
    double LastAmount() const { return m_last; }  ///< what the last text that was a number said
    void SetAmount(double amount);                ///< without a notice

protected:
    QString Allowed(const QString& typed) const override;

private:
    void SetUp();
    void FinishEditing();
    QString Capped(const QString& text) const;

    double m_last = 0;
    bool m_isTyped = false;  ///< since editing last ended
};

}  // namespace Trovenna
