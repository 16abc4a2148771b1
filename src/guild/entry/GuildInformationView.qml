import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.guild

// A GuildInformationElement, as a tall panel.
WidgetView {
    id: root

    implicitWidth: 720

    GamePanel { anchors.fill: parent }
    Column {
        id: head
        x: Theme.gap * 1.5
        y: Theme.gap * 1.5
        width: parent.width - x * 2
        spacing: Theme.gap

        Row {
            spacing: Theme.gap

            GuildEmblem { id: emblem; width: 200; control: root.parts.imgAvatar }
            Column {
                anchors.verticalCenter: parent.verticalCenter
                width: head.width - emblem.width - Theme.gap
                spacing: Theme.gap / 2

                GameText { width: parent.width; control: root.parts.txtName; baseSize: Theme.headSize; font.weight: Font.Bold; wrapMode: Text.Wrap }
                StatusBadge { control: root.parts._textGuildLevel }
            }
        }
        Grid {
            id: facts
            readonly property real half: (head.width - Theme.gap) / 2
            columns: 2
            spacing: Theme.gap

            Item {
                width: facts.half
                height: master.height

                Figure { id: master; width: parent.width; caption: "Guild master"; smallest: 0.75; control: root.parts.txtGuildMaster }
                Tap { control: root.parts._btnShowGuildMasterInfo }
            }
            Figure { width: facts.half; caption: "Founded"; control: root.parts.txtFoundIn }
            Figure { width: facts.half; caption: "Members"; control: root.parts.txtMember }
            Figure { width: facts.half; caption: "Horses"; control: root.parts.txtHorse }
        }
        Item {
            width: parent.width
            height: 68

            Caption { height: 40; text: "Experience" }
            GameText { anchors.right: parent.right; height: 40; control: root.parts.txtExp; baseSize: Theme.smallSize; font.weight: Font.DemiBold }
            GameBar { anchors.bottom: parent.bottom; width: parent.width; control: root.parts.barExp }
        }
    }
    Rectangle {
        anchors { top: head.bottom; topMargin: Theme.gap; bottom: parent.bottom; bottomMargin: head.y }
        x: head.x
        width: head.width
        radius: Theme.radius
        color: Theme.night

        GameScroll {
            anchors { fill: parent; margins: Theme.gap }
            control: root.parts.scrollRect

            GameText {
                width: parent.width - Theme.gap / 2
                control: root.parts.txtDescription
                baseSize: Theme.smallSize
                wrapMode: Text.Wrap
                lineHeight: 1.15
            }
        }
    }
}
