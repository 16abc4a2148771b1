#pragma once

#include <functional>

#include "engine/controls/InputField.h"
#include "engine/data/Decimal.h"

namespace Trovenna {
using namespace engine;

/// An amount of money as the player types it: five decimals at most, and no more than a cap. The text stays
/// as typed until the player goes on to something else, and TypedNumber says what it means.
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

    QString Number() const;  ///< the amount as the server reads it, "12.50"; empty where nothing is typed
    double Amount() const;   ///< 0 where nothing is typed
    void SetAmount(double amount);  ///< without a notice

protected:
    QString Allowed(const QString& typed) const override;

private:
    void SetUp();
    void FinishEditing();
    Decimal Read(const QString& text) const;
    Decimal Capped(const Decimal& amount) const;

    bool m_isTyped = false;  ///< since editing last ended
};

}  // namespace Trovenna
