import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.profile

// EquipmentSlots. An empty one shows its body part, dimly.
WidgetView {
    id: root

    property int size: 150
    property bool draggable: false

    implicitWidth: row.width
    implicitHeight: row.height

    Row {
        id: row
        spacing: Theme.gap / 2

        Repeater {
            model: ["HEAD", "BODY", "LEG", "SKIN"]
            WidgetView {
                id: slot

                required property string modelData
                readonly property bool empty: parts.objAvatarDefault.shown

                control: root.parts[modelData]
                width: root.size
                height: root.size + 56

                GameDraggable {
                    width: root.size
                    height: root.size
                    control: slot.parts.drag
                    axes: root.draggable ? Qt.Horizontal | Qt.Vertical : 0

                    Rectangle {
                        anchors.fill: parent
                        radius: Theme.radius
                        color: tap.pressed ? Theme.raised : Qt.alpha(Theme.night, 0.88)
                        border { width: 2; color: Theme.line }
                    }
                    Mark { anchors.centerIn: parent; control: slot.parts.objAvatarDefault; name: "item/" + slot.modelData; size: root.size * 0.6 }
                    Rectangle { anchors { fill: parent; margins: 4 } radius: Theme.radius; visible: slot.empty; color: Qt.alpha(Theme.night, 0.55) }
                    Icon {
                        anchors { right: parent.right; bottom: parent.bottom; margins: 8 }
                        visible: slot.empty && !root.draggable
                        name: "ui/plus"
                        size: 28
                    }
                    GameImage { anchors.fill: parent; control: slot.parts.imgBg; fillMode: Image.Stretch }
                    GameImage { anchors { fill: parent; margins: 10 } control: slot.parts.imgAvatar; opacity: slot.parts.drag.dragged ? 0.3 : 1 }
                    GameImage { x: -6; y: -6; width: 44; height: 44; control: slot.parts._imgRarityIcon }
                    Tap { id: tap; control: slot.parts.btnClick }
                }
                Label {
                    width: root.size
                    y: root.size + 4
                    visible: slot.empty
                    text: slot.modelData[0] + slot.modelData.slice(1).toLowerCase()
                    color: Theme.muted
                    horizontalAlignment: Text.AlignHCenter
                    font { pixelSize: Theme.captionSize; weight: Font.DemiBold }
                }
                GameText {
                    anchors { fill: parent; topMargin: root.size + 4; leftMargin: -4; rightMargin: -4 }
                    control: slot.parts.txtName
                    baseSize: Theme.captionSize
                    font.weight: Font.DemiBold
                    baseAlignment: Text.AlignHCenter
                    verticalAlignment: Text.AlignTop
                    wrapMode: Text.WordWrap
                    maximumLineCount: 2
                    fontSizeMode: Text.Fit
                    minimumPixelSize: 18
                }
            }
        }
    }
}
