import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.guild

// A GuildSettingIncome: the shares as one bar, and a card for each.
WidgetView {
    id: root

    readonly property var shares: [
        { control: parts.systemIncome, title: "System", hint: "Fixed", icon: "ui/lock", colour: Theme.line },
        { control: parts.guildIncome, title: "Guild", hint: "Goes to its revenue", icon: "ui/guild", colour: Theme.gold },
        { control: parts.ownerIncome, title: "Owner", hint: "Has lent the horse", icon: "ui/horse", colour: Theme.turf },
        { control: parts.memberIncome, title: "Member", hint: "Has raced it", icon: "ui/user", colour: Theme.sky }
    ]

    GamePanel { anchors.fill: parent }
    Column {
        anchors { centerIn: parent; verticalCenterOffset: -Theme.touch / 2 }
        width: parent.width - Theme.margin * 2
        spacing: Theme.gap * 1.5

        Heading { text: "Who gets what a guild horse wins" }
        Rectangle {
            id: bar
            width: parent.width
            height: 56
            color: Theme.night
            clip: true

            Row {
                Repeater {
                    model: root.shares.length
                    Rectangle {
                        required property int index
                        width: bar.width * Number(root.shares[index].control.parts.inputField.text) / 100
                        height: bar.height
                        color: root.shares[index].colour
                    }
                }
            }
        }
        Row {
            spacing: Theme.gap

            Repeater {
                model: root.shares.length
                WidgetView {
                    id: card
                    required property int index
                    readonly property var share: root.shares[index]
                    control: share.control
                    width: (bar.width - Theme.gap * 3) / 4
                    height: 460

                    Surface { anchors.fill: parent; border { width: 3; color: card.share.colour } }
                    Column {
                        anchors { fill: parent; margins: Theme.gap; topMargin: Theme.gap * 1.5 }
                        spacing: Theme.gap / 2

                        Icon { anchors.horizontalCenter: parent.horizontalCenter; name: card.share.icon; size: 84 }
                        Heading { anchors.horizontalCenter: parent.horizontalCenter; text: card.share.title; color: Theme.text }
                        Label { anchors.horizontalCenter: parent.horizontalCenter; text: card.share.hint; bottomPadding: Theme.gap / 2 }
                        GameInput {
                            anchors.horizontalCenter: parent.horizontalCenter
                            width: 200
                            rightInset: 72
                            opacity: control.interactable ? 1 : 0.8
                            control: card.parts.inputField

                            Label { anchors { right: parent.right; rightMargin: Theme.gap } height: parent.height; text: "%"; font.pixelSize: Theme.textSize }
                        }
                        GameText {
                            width: parent.width
                            control: card.parts.txtError
                            baseColour: Theme.danger
                            baseSize: Theme.captionSize
                            baseAlignment: Text.AlignHCenter
                            wrapMode: Text.Wrap
                        }
                    }
                }
            }
        }
    }
    Row {
        anchors { left: parent.left; leftMargin: Theme.margin; verticalCenter: buttons.verticalCenter }
        spacing: Theme.gap

        GameText { id: total; control: root.parts.txtTotal; baseSize: Theme.headSize; font.weight: Font.Bold }
        GameText { height: total.height; control: root.parts.txtError; baseColour: Theme.danger }
    }
    GuildSettingButtons { id: buttons; anchors { right: parent.right; bottom: parent.bottom; margins: Theme.gap * 1.5 } parts: root.parts }
}
