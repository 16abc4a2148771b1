#include "economy/exchange/ExchangePopup.h"

#include <cmath>

#include "api/MainMenuApiHelper.h"
#include "base/StringUtils.h"
#include "content/GameDataConfig.h"
#include "core/GameApp.h"
#include "core/Messages.h"
#include "economy/EconomyMessages.h"
#include "engine/Log.h"
#include "engine/device/Services.h"
#include "ui/FadeAnimation.h"

namespace Trovenna {

namespace {

struct Currency {
    const char* label;
    const char* code;
    bool isInWallet = false;

    double Balance() const {
        const GameApp& app = *GameApp::Instance();
        return isInWallet ? app.GetTokenAmount(code) : app.GetResourcesAmount(code);
    }
};

constexpr Currency Seko{"SEKO", "SEKO", true};
constexpr Currency Orva{"ORVA", "ORVA_NEW"};
constexpr Currency Talin{"TALIN", "TALIN_NEW"};

struct Direction {
    Currency from;
    Currency to;
    std::function<void(double amount, const RequestCallback&)> send;

    bool IsClaim() const { return to.isInWallet; }
    bool IsDeposit() const { return from.isInWallet; }
};

const Direction& DirectionOf(const ExchangeProperties& exchange) {
    static const Direction byType[] = {
        {Seko, Orva, MainMenuApiHelper::ExchangeSekoToOrva},
        {Talin, Orva, MainMenuApiHelper::Exchange},
        {Talin, Seko, MainMenuApiHelper::ExchangeTalinToSeko},
        {Orva, Seko, MainMenuApiHelper::ExchangeOrvaToSeko},
    };
    return byType[int(exchange.BalanceType)];
}

void ShowCurrency(const Currency& currency, Image& icon, Text& label, Text& balance) {
    icon.SetSprite(GameDataConfig::Instance().GetIconCurrency(currency.code));
    label.SetText(currency.label);
    balance.SetText("Balance: " + StringUtils::GetNumberFormat(currency.Balance()));
}

/// What a text stands for: five decimals at most and, from the balance on, the balance's whole part.
Decimal AmountOf(QString text, double balance) {
    const double typed = std::abs(text.remove(u',').toDouble());
    if (!std::isfinite(typed)) return {};
    const Decimal wanted = Decimal::FromDouble(std::min(typed, balance)), most = Decimal::FromDouble(balance);
    return wanted < most ? wanted.Floor(5) : most.Floor(0);
}

QString TextOf(const Decimal& amount) {
    return StringUtils::GetNumberFormat(amount.ToDouble());
}

void OnExchange(const QByteArray&) {
    FadeAnimation::Instance()->FadeOutThen([] { ShowToast("Transaction succesful."); });
    GameApp::Instance()->LoadUserResource(false);
}

void OnClaimRefused(const QByteArray& answer) {
    Log::Line("Claim error");
    ShowTransactionError(answer);
}

void OnDepositRefused(const QByteArray& answer) {
    Log::Line("Deposit error");
    ShowRefusal(answer);
}

}  // namespace

void ExchangePopup::AddListeners() {
    input.changed.AddListener(this, &ExchangePopup::OnChangeInput);
    for (Button* button : {&btnExchange, &btnWithdraw, &btnDeposit})
        button->clicked.AddListener(this, &ExchangePopup::OnConfirm);
    btnClose.clicked.AddListener(this, [this] { UI_Close(); });
}

void ExchangePopup::OnPropertiesSet() {
    const Direction& way = DirectionOf(Properties());
    txtTitle.SetText(way.IsClaim() ? "Claim" : "Exchange");
    txtRate.SetText(QString("Exchange rate\n1<color=#F84A51> %1</color>  =  %2 %3")
                        .arg(way.from.label, TextOf(exchangeRate), way.to.label));
    ShowCurrency(way.from, imgFrom, txtFrom, txtFromBalance);
    ShowCurrency(way.to, imgTo, txtTo, txtToBalance);
    btnDeposit.SetShown(way.IsDeposit());
    btnWithdraw.SetShown(way.IsClaim());
    btnExchange.SetShown(!way.IsDeposit() && !way.IsClaim());
    if (IsBack()) return;
    SetAmount({}, {});
    Device().phone->SetClipboard({});
}

void ExchangePopup::OnChangeInput(const QString& text) {
    if (Phone& phone = *Device().phone; !phone.Clipboard().isEmpty()) {
        Log::Line("Don't allow Copy - Paste - ");
        input.SetTextSilently(_lastvalue);
        return phone.SetClipboard({});
    }
    const Decimal amount = AmountOf(text, DirectionOf(Properties()).from.Balance());
    // A "0" in an emptied field would stand behind the next digit, and make 50 of 5.
    SetAmount(amount, text.isEmpty() ? text : TextOf(amount));
}

void ExchangePopup::SetAmount(const Decimal& amount, const QString& text) {
    inputAmount = amount;
    _lastvalue = text;
    input.SetTextSilently(_lastvalue);
    txtOutput.SetText(TextOf(OutputAmount()));
    ShowButtons();
}

void ExchangePopup::ShowButtons() {
    for (Button* button : {&btnExchange, &btnWithdraw, &btnDeposit})
        button->SetInteractable(inputAmount > 0 && !m_exchange.IsRunning());
}

void ExchangePopup::OnConfirm() {
    const Direction& way = DirectionOf(Properties());
    const QString question = QString("Do you want to %1 %2 %3 to %4 %5?")
                                 .arg(way.IsClaim() ? "claim" : "exchange", TextOf(inputAmount),
                                      way.from.label, TextOf(OutputAmount()), way.to.label);
    Action::Steps steps{.question = Question{"Information", question},
                        .send = std::bind_front(way.send, inputAmount.ToDouble()),
                        .reread = [this] { ShowButtons(); }};
    if (way.IsClaim()) {
        steps.wallet = WalletStep{"claimSeko", MainMenuApiHelper::CheckNone};
        steps.refused = OnClaimRefused;
    } else if (way.IsDeposit()) {
        steps.wallet = WalletStep{"depositSeko", MainMenuApiHelper::CheckNone};
        steps.refused = OnDepositRefused;
    } else {
        steps.done = OnExchange;
        steps.failed = CheckBalances;
    }
    m_exchange.Run(steps);
}

}  // namespace Trovenna
