/*
 * Shows a guild's revenue in two currencies and sends withdrawals from it. _currentCurrencyIndex
 * decides the icon, the cap and the currency of the request, while the kept copy of the record
 * supplies the balances. Init replaces that copy and empties the form, whereas the guild signal
 * replaces the copy alone. A successful withdrawal reads the guild again and ends in Init.
 */
#include "guild/management/GuildBalanceView.h"

#include "base/Currency.h"
#include "base/FunctionUtils.h"
#include "base/StringUtils.h"
#include "content/GameDataConfig.h"
#include "core/GameApp.h"
#include "guild/GuildController.h"
#include "kit/GameConstant.h"

namespace Trovenna {

namespace {
// The index steps through this array. A currency added here also needs its balance in
// GetAmountOwningCurrency, or its cap will be 0.
constexpr std::array RevenueCurrencies{GameConstant::ORVA_NEW, GameConstant::TALIN_NEW};
}

GuildBalanceView::GuildBalanceView(Component* owner, const QString& name) : Control(owner, name) {
    // A function and not a number, so the cap follows the present record and currency.
    inputField.cap = [this] { return GetAmountOwningCurrency(GetCurrencyKind()); };
    inputField.edited.AddListener(this, [this](double) { ShowAmount(); });
    btnSwitchcurrency.clicked.AddListener(this, &GuildBalanceView::OnSwitchCurrency);
    btnWithdraw.clicked.AddListener(this, &GuildBalanceView::OnWithdraw);
    Signals::Get<OnGuildRead>().AddListener(this, [this](const GuildRecord& guild) {
        // News of other guilds is ignored. ShowRevenue is used here because Init would wipe an
        // amount being typed.
        if (guild.id == _currentGuildRecord.id) ShowRevenue(guild);
    });
}

void GuildBalanceView::ShowRevenue(const GuildRecord& record) {
    _currentGuildRecord = record;
    textOwningOrva.SetText(StringUtils::GetNumberFormatWithoutThousandComma(record.prize_orva));
    textOwningTalin.SetText(StringUtils::GetNumberFormatWithoutThousandComma(record.prize_talin));
}

void GuildBalanceView::Init(const GuildRecord& record) {
    ShowRevenue(record);
    // Reset before UpdateCurrencyUI, which reads the index for the icon and the name.
    _currentCurrencyIndex = 0;
    inputField.SetAmount(0);
    UpdateCurrencyUI();
    ShowAmount();
}

QString GuildBalanceView::GetCurrencyKind() const {
    return RevenueCurrencies[_currentCurrencyIndex];
}

double GuildBalanceView::GetAmountOwningCurrency(const QString& code) const {
    if (code == GameConstant::ORVA_NEW) return _currentGuildRecord.prize_orva;
    return code == GameConstant::TALIN_NEW ? _currentGuildRecord.prize_talin : 0;
}

void GuildBalanceView::OnSwitchCurrency() {
    // The remainder wraps round: with two currencies the index goes 0, 1, 0.
    _currentCurrencyIndex = (_currentCurrencyIndex + 1) % int(RevenueCurrencies.size());
    UpdateCurrencyUI();
    // The amount carries over to the new currency but is cut to what is owned: 50 typed becomes 20
    // if the guild holds 20 of it, and stays 50 if it holds 80.
    if (const double owned = inputField.cap(); FunctionUtils::IsGreaterThan(inputField.Amount(), owned))
        inputField.SetAmount(owned);
    ShowAmount();
}

void GuildBalanceView::UpdateCurrencyUI() {
    imgCurrencyIcon.SetSprite(GameDataConfig::Instance().GetIconCurrency(GetCurrencyKind()));
    textCurrencyKind.SetText(Currency::Name(GetCurrencyKind()));
}

void GuildBalanceView::ShowAmount() {
    outputField.SetText(StringUtils::GetNumberFormatWithoutThousandComma(GetBalanceWithdrawAmount()));
    btnWithdraw.SetInteractable(GetBalanceWithdrawAmount() > 0);
}

void GuildBalanceView::OnWithdraw() {
    GuildController::Instance()->WithdrawCurrencyByGuildMaster(GetCurrencyKind(), GetBalanceWithdrawAmount(),
                                                               {this, &GuildBalanceView::OnWithdrawSuccess});
}

void GuildBalanceView::OnWithdrawSuccess() {
    // Emptied at once, which also disables the button, without waiting for the new record.
    inputField.SetAmount(0);
    ShowAmount();
    GuildController::Instance()->GetGuildDetailById(_currentGuildRecord.id, {this, &GuildBalanceView::Init});
    GameApp::Instance()->LoadUserResource(false);
}

}  // namespace Trovenna
