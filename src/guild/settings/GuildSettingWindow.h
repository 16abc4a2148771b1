/*
 * Lays out the settings window: four toggles, a panel for each, and a notice for those who may not
 * use them. The toggles share one group, and ShowTab() matches panels to toggles by hand, so a new
 * tab needs a toggle, a panel and a line there.
 */
#pragma once

#include "guild/GuildController.h"
#include "guild/settings/GuildSettingIncome.h"
#include "guild/settings/GuildSettingInformation.h"
#include "guild/settings/GuildSettingProperties.h"
#include "guild/settings/GuildSettingUpgrade.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// The tab that ends the guild.
class GuildSettingDisband : public Control {
public:
    GuildSettingDisband(Component* owner, const QString& name) : Control(owner, name) {
        // The click goes straight to the controller; this panel holds no state, which is why the
        // window has nothing to initialise when showing it.
        btnDisband.clicked.AddListener(this, [] { GuildController::Instance()->DisbandGuild(); });
    }

    Button btnDisband{this, "btnDisband"};
};

/// What only the guild's master may set. Everybody else is told so.
class GuildSettingWindow : public AWindowController<GuildSettingProperties> {
public:
    Button btnBack{this, "btnBack"};
    Toggle tgInformation{this, "tgInformation"};
    Toggle tgIncome{this, "tgIncome"};
    Toggle tgDisbandGuild{this, "tgDisbandGuild"};
    Toggle tgGuildUpgradeTab{this, "tgGuildUpgradeTab"};

    Control objNoPermission{this, "objNoPermission"};
    GuildSettingInformation settingInformation{this, "settingInformation"};
    GuildSettingIncome settingIncome{this, "settingIncome"};
    GuildSettingDisband settingDisband{this, "settingDisband"};
    GuildSettingUpgrade settingUpgrade{this, "settingUpgrade"};

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

private:
    void ShowTab();

    // The toggles join it in AddListeners(), so that turning one on releases the others.
    ToggleGroup m_tabs;
};

}  // namespace Trovenna
