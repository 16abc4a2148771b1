/*
 * Changes an amount of one currency into another, in one of four directions. A table maps the
 * BalanceType of the properties to two currencies and the request between them, and the title,
 * buttons, balances and question follow from that entry. Edits update the output and the buttons.
 * Confirming builds the steps of an Action, with a wallet step where SEKO is involved, and
 * m_exchange runs them.
 */
#include "economy/exchange/ExchangePopup.h"

#include "api/MainMenuApiHelper.h"
#include "base/StringUtils.h"
#include "content/GameDataConfig.h"
#include "core/GameApp.h"
#include "core/Messages.h"
#include "engine/Log.h"
#include "engine/device/Services.h"
#include "kit/deeds/Truths.h"
#include "ui/FadeAnimation.h"

namespace Trovenna {

namespace {

// The label is for the player and the code for look-ups: ORVA is shown as "ORVA", but its balance
// is kept under "ORVA_NEW".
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

// In the table below at most one end is in the wallet, so a direction is a claim, a deposit or
// neither.
struct Direction {
    Currency from;
    Currency to;
    std::function<void(double amount, const DeedCallback&)> send;

    bool IsClaim() const { return to.isInWallet; }
    bool IsDeposit() const { return from.isInWallet; }
};

const Direction& DirectionOf(const ExchangeProperties& exchange) {
    // Indexed by BalanceType, so the rows must keep the order of that enum, as must the buttons in
    // BalanceWindow.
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
    // A function rather than a number, so the cap can follow the balance and the direction of the
    // day.
    input.cap = [this] { return DirectionOf(Properties()).from.Balance(); };
    input.capsToWhole = true;
    input.isGrouped = true;
    input.edited.AddListener(this, [this](double) { OnChangeInput(); });
    for (Button* button : {&btnExchange, &btnWithdraw, &btnDeposit})
        button->clicked.AddListener(this, &ExchangePopup::OnConfirm);
    btnClose.clicked.AddListener(this, [this] { UI_Close(); });
    Signals::Get<UpdateInGameTokenUISignal>().AddListener(this, &ExchangePopup::ShowBalances);
    Signals::Get<UpdateUserTokenUISignal>().AddListener(this, &ExchangePopup::ShowBalances);
}

void ExchangePopup::OnPropertiesSet() {
    const Direction& way = DirectionOf(Properties());
    txtTitle.SetText(way.IsClaim() ? "Claim" : "Exchange");
    txtRate.SetText(QString("Exchange rate\n1<color=#F84A51> %1</color>  =  %2 %3")
                        .arg(way.from.label, TextOf(exchangeRate), way.to.label));
    ShowBalances();
    // Exactly one of the three is shown, and all of them lead to OnConfirm.
    btnDeposit.SetShown(way.IsDeposit());
    btnWithdraw.SetShown(way.IsClaim());
    btnExchange.SetShown(!way.IsDeposit() && !way.IsClaim());
    // Coming back refreshes what stands above but keeps the typed amount.
    if (IsBack()) return;
    _lastvalue.clear();
    input.SetTextSilently({});
    ShowOutput();
    // OnChangeInput takes text in the clipboard for a paste. Without this, the first key typed
    // after copying something elsewhere would be refused.
    Device().phone->SetClipboard({});
}

void ExchangePopup::OnChangeInput() {
    if (Phone& phone = *Device().phone; !phone.Clipboard().isEmpty()) {
        Log::Line("Don't allow Copy - Paste - ");
        // If "12" was accepted last, an edit to "12345" with text in the clipboard puts "12" back.
        // The clipboard is then emptied, so the next edit goes through.
        input.SetTextSilently(_lastvalue);
        return phone.SetClipboard({});
    }
    _lastvalue = input.GetText();
    ShowOutput();
}

void ExchangePopup::ShowOutput() {
    // The output is floored to five decimals: at the rate of 1, an input of 1.234567 gives 1.23456
    // before formatting.
    txtOutput.SetText(TextOf(OutputAmount()));
    ShowButtons();
}

void ExchangePopup::ShowButtons() {
    for (Button* button : {&btnExchange, &btnWithdraw, &btnDeposit})
        button->SetInteractable(InputAmount() > 0 && !m_exchange.IsRunning());
}

void ExchangePopup::ShowBalances() {
    const Direction& way = DirectionOf(Properties());
    ShowCurrency(way.from, imgFrom, txtFrom, txtFromBalance);
    ShowCurrency(way.to, imgTo, txtTo, txtToBalance);
}

void ExchangePopup::OnConfirm() {
    const Direction& way = DirectionOf(Properties());
    const QString question = QString("Do you want to %1 %2 %3 to %4 %5?")
                                 .arg(way.IsClaim() ? "claim" : "exchange", TextOf(InputAmount()),
                                      way.from.label, TextOf(OutputAmount()), way.to.label);
    // The amount is bound now, so the request sends what the question named even if the field
    // changes before the player agrees.
    Action::Steps steps{.deed = {"exchange", int(Properties().BalanceType), Truths::OfBalances()},
                        .question = Question{"Information", question},
                        .send = std::bind_front(way.send, InputAmount().ToDouble())};
    // Claims and deposits get a wallet step and their own handler for refusals. An exchange within
    // the game has neither and sets done instead.
    if (way.IsClaim()) {
        steps.wallet = WalletStep{"claimSeko", MainMenuApiHelper::CheckNone};
        steps.refused = OnClaimRefused;
    } else if (way.IsDeposit()) {
        steps.wallet = WalletStep{"depositSeko", MainMenuApiHelper::CheckNone};
        steps.refused = OnDepositRefused;
    } else {
        steps.deed = steps.deed.CostingEachTime();
        steps.done = OnExchange;
    }
    m_exchange.Run(steps);
}

}  // namespace Trovenna
