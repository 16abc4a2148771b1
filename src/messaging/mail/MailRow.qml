import QtQuick
import Trovenna.controls
import Trovenna.kit

// An EmailUiElement: one line of its text, or all of it and its rewards.
Surface {
    id: root

    required property var controls
    readonly property bool open: controls._btnClickToCollapse.shown
    readonly property bool unread: controls.unreadMark.shown

    component Coins: WidgetView {
        id: slot
        width: figures.width + Theme.margin
        height: Theme.touch

        Rectangle { anchors.fill: parent; radius: height / 2; color: Theme.night }
        Row {
            id: figures
            anchors.centerIn: parent
            spacing: Theme.gap / 2
            GameImage { control: slot.parts.icon; width: 64; height: 64 }
            GameText { control: slot.parts.amount; height: 64; baseSize: Theme.headSize; font.weight: Font.Bold }
        }
    }

    implicitHeight: body.height + Theme.gap * 2
    color: unread ? Theme.raised : Theme.panel
    border.color: open ? Theme.line : Theme.raised

    Tap { control: root.controls._btnClickToCheck }
    Icon { x: Theme.gap * 1.5; y: Theme.gap + 16; name: "ui/mail_open"; size: 68; opacity: 0.35; visible: !root.unread }
    Mark {
        x: Theme.gap * 1.5
        y: Theme.gap + 16
        control: root.controls.unreadMark
        name: "ui/mail"
        size: 68
        Rectangle { x: 52; width: 24; height: 24; radius: 12; color: Theme.danger }
    }
    Column {
        id: body
        anchors { left: parent.left; right: tools.left; top: parent.top; margins: Theme.gap; leftMargin: 140 }
        spacing: Theme.gap / 3

        Item {
            width: parent.width
            height: 50
            GameText {
                id: title
                width: Math.min(implicitWidth, parent.width - time.width - 100)
                height: parent.height
                control: root.controls._txtTitle
                baseColour: root.unread ? Theme.text : Theme.muted
                font.weight: Font.Bold
            }
            Mark { x: title.width + Theme.gap / 2; control: root.controls.giftMark; name: "ui/gift" }
            GameText {
                id: time
                anchors.right: parent.right
                height: parent.height
                control: root.controls._txtTime
                baseColour: Theme.muted
                baseSize: Theme.captionSize
            }
        }
        GameText {
            width: parent.width
            control: root.controls._txtContent
            enabled: root.open  // a tap on a closed mail opens it, not a link
            baseColour: root.open || root.unread ? Theme.text : Theme.muted
            baseSize: Theme.smallSize
            linkColor: Theme.sky
            wrapMode: root.open ? Text.Wrap : Text.NoWrap
            maximumLineCount: root.open ? 100000 : 1
            lineHeight: 1.25
        }
        WidgetView {
            id: rewards
            control: root.controls._rewardEmail
            width: parent.width
            height: Theme.touch + Theme.gap / 2

            Row {
                anchors.bottom: parent.bottom
                spacing: Theme.gap
                Coins { control: rewards.parts._objItemORVA }
                Coins { control: rewards.parts._objItemTALIN }
                GameButton { control: root.controls._btnClaim; text: control.interactable ? "Claim" : "Claimed"; kind: control.interactable ? "main" : "other" }
            }
        }
    }
    Row {
        id: tools
        anchors { right: parent.right; top: parent.top; margins: Theme.gap }

        GameButton { control: root.controls._btnDelete; icon: "qrc:/assets/icons/ui/trash.png"; kind: "quiet" }
        GameButton { control: root.controls._btnClickToCheck; icon: "qrc:/assets/icons/ui/arrow_down.png"; kind: "quiet" }
        GameButton { control: root.controls._btnClickToCollapse; icon: "qrc:/assets/icons/ui/arrow_up.png"; kind: "quiet" }
    }
}
