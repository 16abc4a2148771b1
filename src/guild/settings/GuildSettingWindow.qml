import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.guild

MenuWindow {
    id: root
    light: Theme.turf

    back: screen.btnBack
    fixedTitle: "GUILD SETTINGS"
    confirm: (screen.settingIncome.shown ? screen.settingIncome : screen.settingInformation).parts.btnSave
    tabs: [
        GameToggle { control: root.screen.tgInformation; kind: "tab"; text: "Information" },
        GameToggle { control: root.screen.tgIncome; kind: "tab"; text: "Income" },
        GameToggle { control: root.screen.tgGuildUpgradeTab; kind: "tab"; text: "Upgrade" },
        GameToggle { control: root.screen.tgDisbandGuild; kind: "tab"; text: "Disband" }
    ]

    WidgetView {
        id: information
        anchors.fill: parent
        control: root.screen.settingInformation

        GuildFormView {
            anchors.fill: parent
            control: information.parts.form

            GuildSettingButtons { parts: information.parts }
        }
    }
    GuildIncomeTab { anchors.fill: parent; control: root.screen.settingIncome }
    GuildUpgradeTab { anchors.fill: parent; control: root.screen.settingUpgrade }
    WidgetView {
        id: disband
        anchors.fill: parent
        control: root.screen.settingDisband

        GamePanel { anchors.fill: parent }
        Column {
            anchors.centerIn: parent
            spacing: Theme.gap * 1.5

            Emblem { anchors.horizontalCenter: parent.horizontalCenter; icon: "ui/warning"; colour: Theme.danger; width: 180 }
            Heading { anchors.horizontalCenter: parent.horizontalCenter; text: "Disband the guild"; color: Theme.danger; font.pixelSize: Theme.hugeSize }
            Label {
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: Theme.textSize
                lineHeight: 1.25
                text: "All members leave the guild, and every horse returns to its owner's farm.\nWithdraw the guild's revenue first: this can't be undone."
            }
            GameButton { anchors.horizontalCenter: parent.horizontalCenter; control: disband.parts.btnDisband; kind: "danger"; text: "Disband Guild" }
        }
    }
    WidgetView {
        anchors.fill: parent
        control: root.screen.objNoPermission

        GamePanel { anchors.fill: parent }
        Notice { anchors.centerIn: parent; icon: "ui/lock"; text: "Only the guild master can change the settings" }
    }
}
