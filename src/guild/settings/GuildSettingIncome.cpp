/*
 * Lets the shares of a guild's income be edited, and saved only while they total 100. Init copies
 * the guild's percentages into four fields; an edit stores the new value and raises `changed`, on
 * which CheckTotal adds up the stored values and sets Save. The system's share stays locked but
 * counts in the total.
 */
#include "guild/settings/GuildSettingIncome.h"

#include "guild/GuildController.h"

namespace Trovenna {

GuildInputFieldElement::GuildInputFieldElement(Control* whole, const QString& name, const QString& whose)
    : Control(whole, name) {
    inputField.mostDigits = 3;
    inputField.edited.AddListener(this, [this, whose](double percent) {
        // Returns before the value is stored and `changed` is raised, so the total goes on
        // counting the last number.
        if (inputField.GetText().isEmpty())
            return txtError.SetText("Please input your " + whose + " income!");
        m_value = int(percent);
        // A value such as 150 is still stored and passed on; here it only gets a message, and
        // CheckTotal decides about Save.
        txtError.SetText(m_value > 100 ? "Percent max is 100% !" : "");
        changed.Dispatch();
    });
    inputField.ended.AddListener(this, [this](const QString& percent) {
        if (percent.isEmpty()) inputField.SetText(QString::number(m_value));
    });
}

void GuildInputFieldElement::InitData(int value) {
    m_value = value;
    inputField.SetAmount(value);
    txtError.SetText({});
}

GuildSettingIncome::GuildSettingIncome(Component* owner, const QString& name) : GuildSetting(owner, name) {
    systemIncome.inputField.SetInteractable(false);
    for (auto* share : {&guildIncome, &ownerIncome, &memberIncome})
        share->changed.AddListener(this, [this] { CheckTotal(); });
}

void GuildSettingIncome::Init() {
    GuildSetting::Init();
    // Without a guild at hand the fields show a default record.
    const GuildRecord guild = GuildController::Instance()->MyGuildInfo.value_or(GuildRecord());
    systemIncome.InitData(int(guild.profit_system));
    guildIncome.InitData(int(guild.profit_guild));
    ownerIncome.InitData(int(guild.profit_owner));
    memberIncome.InitData(int(guild.profit_renter));
    CheckTotal();
}

void GuildSettingIncome::SetInteractable(bool interact) {
    for (auto* share : {&guildIncome, &ownerIncome, &memberIncome})
        share->inputField.SetInteractable(interact);
}

void GuildSettingIncome::CheckTotal() {
    const int total = systemIncome.Value() + guildIncome.Value() + ownerIncome.Value() + memberIncome.Value();
    txtTotal.SetText(QString("TOTAL %1%").arg(total));
    txtError.SetText(total == 100 ? "" : "Total is 100%");
    btnSave.SetInteractable(total == 100);
}

void GuildSettingIncome::OnClickSave() {
    // The system's share is not sent.
    GuildController::Instance()->EditIncome(guildIncome.Value(), ownerIncome.Value(), memberIncome.Value(),
                                            Refresh());
}

}  // namespace Trovenna
