#pragma once

#include "engine/controls/Text.h"
#include "guild/settings/GuildSetting.h"
#include "kit/WholeAmountField.h"

namespace Trovenna {

/// One share of the income, in whole percent. While its field is empty it keeps its last value, which
/// stands there again in the end.
class GuildInputFieldElement : public Control {
public:
    /// `whose` as it stands in "Please input your owner income!".
    GuildInputFieldElement(Control* whole, const QString& name, const QString& whose);

    WholeAmountField inputField{this, "inputField"};
    Text txtError{this, "txtError"};

    Signal<> changed;

    void InitData(int value);
    int Value() const { return m_value; }

private:
    int m_value = 0;
};

/// How the guild shares what its horses win. The four shares must total 100.
class GuildSettingIncome : public GuildSetting {
public:
    GuildSettingIncome(Component* owner, const QString& name);

    GuildInputFieldElement systemIncome{this, "systemIncome", "system"};  ///< only shown
    GuildInputFieldElement guildIncome{this, "guildIncome", "guild"};
    GuildInputFieldElement ownerIncome{this, "ownerIncome", "owner"};
    GuildInputFieldElement memberIncome{this, "memberIncome", "member"};
    Text txtTotal{this, "txtTotal"};
    Text txtError{this, "txtError"};

    void Init() override;

private:
    void OnClickSave() override;
    void SetInteractable(bool interact) override;
    void CheckTotal();
};

}  // namespace Trovenna
