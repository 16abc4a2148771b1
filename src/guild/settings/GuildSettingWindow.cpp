/*
 * Switches between the settings tabs and admits only the guild's master. Opening the window and
 * turning a tab on both end in ShowTab(), which decides what is visible and has the shown panel
 * load itself.
 */
#include "guild/settings/GuildSettingWindow.h"

namespace Trovenna {

void GuildSettingWindow::AddListeners() {
    for (Toggle* tab : {&tgInformation, &tgIncome, &tgDisbandGuild, &tgGuildUpgradeTab}) {
        tab->SetGroup(&m_tabs);
        tab->changed.AddListener(this, [this](bool isOn) {
            // Changing tabs turns one toggle off and another on; reacting to the latter alone
            // avoids a second refresh.
            if (isOn) ShowTab();
        });
    }
    btnBack.clicked.AddListener(this, [this] {
        settingInformation.form.logo.ResetData();
        CloseMenuWindow(ScreenIds::GuildSettingWindow);
    });
}

void GuildSettingWindow::OnPropertiesSet() {
    const bool toUpgrade = Properties().guilddSettingWindowTab == GuildSettingWindowTab::UpgradeGuild;
    (toUpgrade ? tgGuildUpgradeTab : tgInformation).SetOnSilently(true);
    // Called by hand because the toggle was set silently and its listener did not run.
    ShowTab();
}

void GuildSettingWindow::ShowTab() {
    const GuildController& guilds = *GuildController::Instance();
    const bool isMaster = guilds.MyRole() == GuildRole::MASTER;
    objNoPermission.SetShown(!isMaster);
    settingInformation.SetShown(isMaster && tgInformation.IsOn());
    settingIncome.SetShown(isMaster && tgIncome.IsOn());
    settingDisband.SetShown(isMaster && tgDisbandGuild.IsOn());
    settingUpgrade.SetShown(isMaster && tgGuildUpgradeTab.IsOn());

    // Runs after visibility is settled, so hidden panels start no work and a returning tab is set
    // up afresh.
    if (settingInformation.IsShown()) settingInformation.Init();
    if (settingIncome.IsShown()) settingIncome.Init();
    if (settingUpgrade.IsShown()) settingUpgrade.Setup(guilds.MyGuildInfo->id);
}

}  // namespace Trovenna
