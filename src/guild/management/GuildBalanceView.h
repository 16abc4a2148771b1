#pragma once

#include "api/records/GuildRecords.h"
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "kit/AmountField.h"

namespace Trovenna {

/// The guild's revenue, and the form by which its master withdraws from it. Its looks are a GuildBalance.
class GuildBalanceView : public Control {
public:
    GuildBalanceView(Component* owner, const QString& name);

    Text textOwningOrva{this, "textOwningOrva"};
    Text textOwningTalin{this, "textOwningTalin"};
    Text textCurrencyKind{this, "textCurrencyKind"};
    Image imgCurrencyIcon{this, "imgCurrencyIcon"};
    AmountField inputField{this, "inputField"};
    Text outputField{this, "outputField"};  ///< what the master will get
    Button btnWithdraw{this, "btnWithdraw"};
    Button btnSwitchcurrency{this, "btnSwitchcurrency"};

    /// Shows this guild's revenue over an empty form.
    void Init(const GuildRecord& record);

    QString GetCurrencyKind() const;
    double GetBalanceWithdrawAmount() const { return inputField.Amount(); }
    double GetAmountOwningCurrency(const QString& code) const;

private:
    void ShowRevenue(const GuildRecord& record);
    void OnSwitchCurrency();
    void UpdateCurrencyUI();
    void ShowAmount();
    void OnWithdraw();
    void OnWithdrawSuccess();

    GuildRecord _currentGuildRecord;
    int _currentCurrencyIndex = 0;
};

}  // namespace Trovenna
