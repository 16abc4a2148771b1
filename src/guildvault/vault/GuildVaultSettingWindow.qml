import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.guildvault

MenuWindow {
    id: root
    light: Theme.turf

    back: screen._btnBack
    title: screen._textTitle
    confirm: screen._guildRewardPackageSettingPanel.shown ? screen._guildRewardPackageSettingPanel.parts._btnSave
        : screen._guildVaultDonationPanel.shown ? screen._guildVaultDonationPanel.parts._btnDonate : null
    tabs: [
        GameToggle { control: root.screen._tgGuildVault; kind: "tab"; text: "Holdings" },
        GameToggle { control: root.screen._tgRewardSetting; kind: "tab"; text: "Templates" }
    ]

    VaultHoldings { anchors.fill: parent; visible: root.screen._tgGuildVault.on; screen: root.screen }
    RewardTemplateList { anchors.fill: parent; visible: root.screen._tgRewardSetting.on; screen: root.screen }

    DonationPanel { parent: root; control: root.screen._guildVaultDonationPanel }
    RewardTemplateEditor { parent: root; control: root.screen._guildRewardPackageSettingPanel }
}
