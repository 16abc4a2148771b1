#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "engine/data/Decimal.h"
#include "kit/Action.h"
#include "kit/AmountField.h"
#include "routes/EconomyRoutes.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// Changes an amount of one currency into another. What comes from the wallet or goes there, the player
/// confirms in the wallet.
class ExchangePopup : public AWindowController<ExchangeProperties> {
public:
    void OnUpdate() override { ShowButtons(); }  ///< they wait for an earlier exchange to end

private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void OnChangeInput();
    void ShowOutput();
    void ShowButtons();
    void ShowBalances();
    Decimal InputAmount() const { return Decimal::FromDouble(input.Amount()); }
    Decimal OutputAmount() const { return (InputAmount() * exchangeRate).Floor(5); }
    void OnConfirm();

    Text txtTitle{this, "txtTitle"};
    Text txtRate{this, "txtRate"};
    Image imgFrom{this, "imgFrom"};
    Text txtFrom{this, "txtFrom"};
    Text txtFromBalance{this, "txtFromBalance"};
    AmountField input{this, "input"};
    Image imgTo{this, "imgTo"};
    Text txtTo{this, "txtTo"};
    Text txtToBalance{this, "txtToBalance"};
    Text txtOutput{this, "txtOutput"};
    Button btnExchange{this, "btnExchange"};
    Button btnWithdraw{this, "btnWithdraw"};
    Button btnDeposit{this, "btnDeposit"};
    Button btnClose{this, "btnClose"};

    const Decimal exchangeRate = 1;
    QString _lastvalue;
    Action m_exchange{this};
};

}  // namespace Trovenna
