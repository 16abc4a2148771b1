import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.profile
import Trovenna.economy

// A HorseItemWindow: the lists at its right end. All the rest, with the horse in it, takes the cards that are dropped.
WidgetView {
    id: root

    readonly property var ghost: parts.ghost

    GameDropZone {
        id: onHorse
        anchors { left: parent.left; right: panel.left; top: parent.top; bottom: parent.bottom; leftMargin: Theme.gap / 2; rightMargin: Theme.gap / 2 }
        control: root.parts.slotArmor.parts.drop

        Rectangle {
            anchors.fill: parent
            visible: onHorse.containsDrag
            radius: Theme.radius * 1.5
            color: Qt.alpha(Theme.gold, 0.1)
            border { width: 4; color: Theme.gold }
        }
        Label {
            anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: Theme.gap }
            visible: root.parts.scrollView.shown
            text: "Drag an item onto the horse"
            color: Theme.text
            Rectangle {
                anchors { fill: parent; margins: -Theme.gap / 2; leftMargin: -Theme.gap; rightMargin: -Theme.gap }
                z: -1
                radius: height / 2
                color: Theme.shade
            }
        }
        SlotRow { anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom } control: root.parts.slotArmor; size: 160; draggable: true }
    }

    Glass {
        id: panel
        anchors.right: parent.right
        width: 620
        height: parent.height

        Tabs { id: tabs; anchors.horizontalCenter: parent.horizontalCenter; control: root.parts.tabs }
        Segments { id: bodyParts; anchors { left: parent.left; right: parent.right; top: tabs.bottom; margins: Theme.gap / 2 } control: root.parts.bodyPart }

        Item {
            anchors {
                left: parent.left
                right: parent.right
                top: bodyParts.control.shown ? bodyParts.bottom : tabs.bottom
                bottom: buttons.top
                margins: Theme.gap / 2
            }

            PagedListView {
                anchors.fill: parent
                control: root.parts.scrollView
                delegate: GameDraggable {
                    control: cell.drag
                    axes: Qt.Horizontal
                    ItemCardView { anchors.fill: parent; control: cell.card }
                    Surface {
                        anchors.fill: parent
                        visible: button.shown
                        button: cell.btnAddMore
                        Notice { anchors.centerIn: parent; icon: "ui/plus"; text: "Get more" }
                    }
                }
                GameDropZone { anchors.fill: parent; control: root.parts.scrollView.parts.drop }
            }
            WidgetView {
                anchors.fill: parent
                control: root.parts.objContentBooster
                Column {
                    id: boosters
                    readonly property real listHeight: Math.min(320, parent.height / 2 - 44)
                    width: parent.width
                    Caption { height: 44; text: "Energy" }
                    PagedListView {
                        width: parent.width
                        height: boosters.listHeight
                        control: root.parts.energyScrollView
                        delegate: DopingCard { controls: cell }
                    }
                    Caption { height: 44; text: "Doping" }
                    PagedListView {
                        width: parent.width
                        height: boosters.listHeight
                        control: root.parts.dopingScrollView
                        delegate: DopingCard { controls: cell }
                    }
                }
            }
            PagedListView {
                anchors.fill: parent
                control: root.parts.tickets
                emptyText: "You have no tickets"
                emptyIcon: "ui/gift"
                delegate: ItemCardView { control: cell.card }
            }
        }
        Row {
            id: buttons
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: Theme.gap / 2 }
            spacing: Theme.gap / 2
            GameButton { control: root.parts.btnShop; text: "Shop"; icon: "qrc:/assets/icons/ui/shop.png"; kind: "other"; implicitWidth: 292 }
            GameButton { control: root.parts.btnClose; text: "Done"; icon: "qrc:/assets/icons/ui/check.png"; kind: "other"; implicitWidth: 292 }
        }
    }

    // Its control's position is a point of the screen.
    WidgetView {
        x: -root.x
        y: -root.y
        control: root.ghost
        Surface {
            x: -width / 2
            y: -height / 2
            width: 220
            height: 240
            rotation: -5
            selected: true
            GameImage { x: 22; y: 16; width: 176; height: 176; control: root.ghost.parts.imgAvatar }
            GameText {
                x: 10
                y: 196
                width: 200
                control: root.ghost.parts.txtName
                baseSize: Theme.captionSize
                baseAlignment: Text.AlignHCenter
                fontSizeMode: Text.HorizontalFit
                minimumPixelSize: 18
            }
        }
    }
}
