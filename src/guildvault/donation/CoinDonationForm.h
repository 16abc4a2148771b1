#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "kit/AmountField.h"

namespace Trovenna {

/// Which coins the player wants to give, and how many of those they have.
class CoinDonationForm : public Control {
public:
    CoinDonationForm(Control* whole, const QString& name);

    Text _textOwningOrva{this, "_textOwningOrva"};
    Text _textOwningTalin{this, "_textOwningTalin"};
    Text _textOwningSeko{this, "_textOwningSeko"};
    Button purses[3]{{this, "ORVA"}, {this, "TALIN"}, {this, "SEKO"}};  ///< a tap on a balance chooses it
    AmountField _ipfInputDonation{this, "_ipfInputDonation"};
    Button _btnSwitchCurrency{this, "_btnSwitchCurrency"};
    Image _imgCurrency{this, "_imgCurrency"};
    Text _textCurrencyKind{this, "_textCurrencyKind"};
    Control _goWaningForDonateSeko{this, "_goWaningForDonateSeko"};  ///< nothing would be left for the fees

    void Reset();  ///< to 0 of the first currency

    QString GetCurrencyKind() const { return _currencyIcons[mCurrentCurrencyIndex]; }
    bool IsOnChain() const { return GetCurrencyKind() == "SEKO"; }
    double GetAmountOwningCurrency() const;

private:
    static inline const QStringList _currencyIcons{"ORVA_NEW", "TALIN_NEW", "SEKO"};

    void SwitchTo(int index);
    void UpdateCurrencyTexts();
    void UpdateWarning();

    int mCurrentCurrencyIndex = 0;
};

}  // namespace Trovenna
