/*
 * Lets the player pick one of three currencies and type an amount of it. The chosen index is the
 * shared state: the balance, the field's cap, the icon and the fee warning all follow from it.
 * Signals about changed balances refresh the three totals.
 */
#include "guildvault/donation/CoinDonationForm.h"

#include "base/Currency.h"
#include "base/FunctionUtils.h"
#include "base/StringUtils.h"
#include "core/GameApp.h"
#include "guildvault/RewardKinds.h"

namespace Trovenna {

CoinDonationForm::CoinDonationForm(Control* whole, const QString& name) : Control(whole, name) {
    // Looks up the balance of whichever currency is chosen when the cap is asked for, so the cap
    // needs no update on a switch.
    _ipfInputDonation.cap = [this] { return GetAmountOwningCurrency(); };
    _ipfInputDonation.edited.AddListener(this, [this](double) { UpdateWarning(); });
    // Wraps around: with three currencies, index 2 is followed by 0.
    _btnSwitchCurrency.clicked.AddListener(
        this, [this] { SwitchTo((mCurrentCurrencyIndex + 1) % int(_currencyIcons.size())); });
    // The buttons stand in the same order as _currencyIcons, and the index links the two;
    // reordering one alone would choose the wrong coin.
    for (int index = 0; index < std::ssize(purses); ++index)
        purses[index].clicked.AddListener(this, [this, index] { SwitchTo(index); });
    Signals::Get<UpdateInGameTokenUISignal>().AddListener(this, &CoinDonationForm::UpdateCurrencyTexts);
    Signals::Get<UpdateUserTokenUISignal>().AddListener(this, &CoinDonationForm::UpdateCurrencyTexts);
}

void CoinDonationForm::Reset() {
    // Cleared before the switch, so that the warning is worked out for 0 and not for the old
    // amount.
    _ipfInputDonation.SetAmount(0);
    SwitchTo(0);
    UpdateCurrencyTexts();
}

double CoinDonationForm::GetAmountOwningCurrency() const {
    const GameApp& app = *GameApp::Instance();
    return IsOnChain() ? app.GetTokenAmount(GetCurrencyKind()) : app.GetResourcesAmount(GetCurrencyKind());
}

void CoinDonationForm::SwitchTo(int index) {
    mCurrentCurrencyIndex = index;
    _imgCurrency.SetSprite(RewardSprite(GetCurrencyKind()));
    _textCurrencyKind.SetText(Currency::Name(GetCurrencyKind()));
    UpdateWarning();
}

void CoinDonationForm::UpdateCurrencyTexts() {
    const GameApp& app = *GameApp::Instance();
    _textOwningOrva.SetText(StringUtils::GetNumberFormat(app.GetResourcesAmount("ORVA_NEW")));
    _textOwningTalin.SetText(StringUtils::GetNumberFormat(app.GetResourcesAmount("TALIN_NEW")));
    _textOwningSeko.SetText(StringUtils::GetNumberFormat(app.GetTokenAmount("SEKO")));
}

void CoinDonationForm::UpdateWarning() {
    const double amount = _ipfInputDonation.Amount();
    // Shown when the gift would use up the whole on-chain balance: with 10 owned, giving 10 shows
    // it and giving 9 does not.
    _goWaningForDonateSeko.SetShown(IsOnChain() && amount > 0 &&
                                    !FunctionUtils::IsGreaterThan(GetAmountOwningCurrency(), amount));
}

}  // namespace Trovenna
