import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.hub
import Trovenna.guildvault

MenuWindow {
    id: root
    light: Theme.turf

    readonly property var form: screen.form.parts

    back: screen._btnClose
    confirm: [prizes, conditions, rewards].find(panel => panel.visible)?.parts._btnSave ?? form._btnCreateRace
    fixedTitle: "CREATE GUILD RACE"

    WidgetView {
        anchors.centerIn: parent
        width: parent.width
        height: column.height + Theme.margin * 2
        control: root.screen.form
        enabled: !prizes.visible && !conditions.visible && !rewards.visible

        GamePanel { anchors.fill: parent }
        Column {
            id: column
            anchors { left: parent.left; right: parent.right; top: parent.top; margins: Theme.margin }
            spacing: Theme.margin

            RaceFormFields { width: parent.width; parts: root.form }
            Item {
                width: parent.width
                height: Theme.touch

                Row {
                    spacing: Theme.gap
                    GameButton {
                        control: root.form._btnShowPrizePoolSettingPanel
                        text: "Prize pool"
                        icon: "qrc:/assets/icons/ui/trophy.png"
                        kind: "other"
                        implicitWidth: 400
                    }
                    GameButton {
                        control: root.form._btnShowRaceConditionsSettingPanel
                        text: "Conditions"
                        icon: "qrc:/assets/icons/ui/settings.png"
                        kind: "other"
                        implicitWidth: 400
                    }
                    GameButton {
                        control: root.screen._btnShowGuildCreateRaceItemRewardSettingPanel
                        text: "Guild rewards"
                        icon: "qrc:/assets/icons/ui/gift.png"
                        kind: "other"
                        implicitWidth: 420
                        StatusBadge {
                            anchors { right: parent.right; rightMargin: -Theme.gap / 2; verticalCenter: parent.top }
                            control: root.screen.txtRewardedPlaces
                            colour: Theme.turf
                        }
                    }
                }
                GameButton { anchors.right: parent.right; control: root.form._btnCreateRace; text: "Create race"; implicitWidth: 400 }
            }
        }
    }
    PrizePoolEditor { id: prizes; parent: root; control: root.form._createRacePrizePoolPanel }
    RaceConditionsEditor { id: conditions; parent: root; control: root.form._createRaceConditionsPanel }
    RaceRewardsEditor { id: rewards; parent: root; control: root.screen._itemRewardInfoPanel }
}
