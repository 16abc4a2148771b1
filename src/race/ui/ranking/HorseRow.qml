import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.race

// What the rows of a race have in common: place, gate, name and marks. More goes into the room it leaves at its right.
Plate {
    id: root

    required property var row  // the controls by name
    property bool hasPlace: true
    property bool hasOwner: false
    property int textSize: 28
    property real roomAtRight: 0

    // By its width too: a Row that is out of sight itself doesn't notice what is hidden in it.
    component RowMark: Mark { size: 32; width: control.shown ? size : 0 }

    radius: 6

    Item {
        id: place
        visible: root.hasPlace
        width: root.hasPlace ? 76 : 10
        height: parent.height

        GameImage {
            control: root.row.imgSpecialNumber
            anchors.centerIn: parent
            width: root.height - 2
            height: width
        }
        GameText { control: root.row.txtPosition; anchors.centerIn: parent; baseSize: root.textSize; font.weight: Font.Bold }
    }
    GateLabel {
        id: gate
        control: root.row.gateElement
        anchors { left: place.right; verticalCenter: parent.verticalCenter }
        size: Math.min(root.height - 8, 44)
        width: size
    }
    Column {
        id: names
        anchors { left: gate.right; leftMargin: 12; right: marks.left; rightMargin: 4; verticalCenter: parent.verticalCenter }

        // Of one height in every script.
        FittedText {
            control: root.row._textHorseName
            room: parent.width
            smallest: 0.75
            height: 32
            baseSize: root.textSize
            font.weight: Font.DemiBold
        }
        Loader {
            active: root.hasOwner
            width: parent.width
            height: root.hasOwner ? 24 : 0
            sourceComponent: GameText { control: root.row.txtOwner; baseSize: 22; opacity: 0.75 }
        }
    }
    Row {
        id: marks
        anchors { right: parent.right; rightMargin: 8 + root.roomAtRight; verticalCenter: parent.verticalCenter }
        spacing: 2

        RowMark { control: root.row.iconHighlight; name: "rarity/LEGENDARY" }
        RowMark { control: root.row.objIconVipPassHorse; name: "status/vip_pass" }
        RowMark { control: root.row.objIconNewRecord; name: "status/new_record" }
        RowMark { control: root.row.objJackpotWinner; name: "status/jackpot" }
    }
}
