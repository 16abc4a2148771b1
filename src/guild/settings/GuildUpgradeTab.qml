import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.guild

// A GuildSettingUpgrade: the present level and the next one, line by line.
WidgetView {
    id: root

    readonly property var lines: [
        { part: "managers", title: "Managers", icon: "ui/crown" },
        { part: "members", title: "Members", icon: "ui/users" },
        { part: "horses", title: "Horses", icon: "ui/horse" },
        { part: "changeNameDiscount", title: "Discount on renaming a horse", icon: "ui/edit" },
        { part: "levelUpDiscount", title: "Discount on a horse's level-up", icon: "ui/percent" },
        { part: "expBonus", title: "Experience bonus", icon: "ui/star" },
        { part: "attributeBuff", title: "Bonus on a random attribute", icon: "ui/statistics" }
    ]
    readonly property real lineHeight: (table.height - Theme.touch) / lines.length

    component Level: WidgetView {
        id: level
        property color colour: Theme.text
        width: table.width * 0.22
        height: table.height

        GameTitle { width: parent.width; height: Theme.touch; control: level.parts.level; baseColour: level.colour; baseAlignment: Text.AlignHCenter }
        Repeater {
            model: root.lines.length
            GameText {
                required property int index
                y: Theme.touch + index * root.lineHeight
                width: level.width
                height: root.lineHeight
                control: level.parts[root.lines[index].part]
                baseColour: level.colour
                baseAlignment: Text.AlignHCenter
                font.weight: Font.DemiBold
            }
        }
    }

    GamePanel { anchors.fill: parent }
    Item {
        id: table
        anchors { fill: parent; margins: Theme.gap * 1.5; topMargin: Theme.gap; bottomMargin: Theme.touch + Theme.gap * 2.5 }

        Repeater {
            model: root.lines.length
            Rectangle {
                required property int index
                y: Theme.touch + index * root.lineHeight
                width: table.width
                height: root.lineHeight
                radius: Theme.radius
                color: index % 2 ? "transparent" : Theme.raised

                Icon { x: Theme.gap; anchors.verticalCenter: parent.verticalCenter; name: root.lines[parent.index].icon }
                Label { x: Theme.touch; height: parent.height; text: root.lines[parent.index].title; color: Theme.text; font.pixelSize: Theme.rowSize }
            }
        }
        Level { id: present; x: table.width * 0.52; control: root.parts.present }
        Icon { x: present.x + present.width; y: (Theme.touch - size) / 2; name: "ui/arrow_right"; visible: next.visible }
        Level { id: next; anchors.right: parent.right; control: root.parts.next; colour: Theme.gold }
        Mark { x: present.x + present.width - size; y: (Theme.touch - size) / 2; control: root.parts.objMaxLevel; name: "ui/trophy"; size: 64 }
    }
    Figure {
        anchors { left: parent.left; leftMargin: Theme.margin; verticalCenter: buttons.verticalCenter }
        width: 700
        caption: root.parts.objMaxLevel.shown ? "Your guild has reached" : "Fee, from the guild's revenue"
        control: root.parts._textFeeToUpgrade
        size: Theme.headSize
    }
    Row {
        id: buttons
        anchors { right: parent.right; bottom: parent.bottom; margins: Theme.gap * 1.5 }
        spacing: Theme.gap

        GameButton { control: root.parts.btnRetry; kind: "other"; icon: "qrc:/assets/icons/ui/refresh.png"; text: "Try again" }
        GameButton { width: 360; control: root.parts._btnEdit; label: root.parts._textButtonEdit }
        GameButton { width: 280; control: root.parts._btnCancel; text: "Cancel"; kind: "other" }
        GameButton { width: 360; control: root.parts._btnUpgrade; text: "Confirm" }
    }
}
