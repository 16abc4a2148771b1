import QtQuick
import Trovenna.controls
import Trovenna.kit

// The portrait of a HorseCard or HorseSheet with all that lies on it.
HorseAvatar {
    id: root

    required property var horse  // the card's parts
    property int markSize: Math.max(40, width / 8)

    control: horse.avatar

    ClassBadge { x: 4; y: 4; control: root.horse.classBadge; size: root.markSize * 1.8 }
    Column {
        anchors { right: parent.right; top: parent.top; margins: 10 }
        spacing: 4
        Mark { control: root.horse.objNewRecord; name: "status/new_record"; size: root.markSize }
        Mark { control: root.horse.objVipPass; name: "status/vip_pass"; size: root.markSize }
        Mark { control: root.horse.objDoping; name: "status/doping"; size: root.markSize }
        Mark { control: root.horse.objBorrowed; name: "status/RENTING"; size: root.markSize }
    }
    StatusBadge {
        anchors { left: parent.left; bottom: parent.bottom; margins: 10 }
        control: root.horse.txtStatus
        scale: Math.min(1, (root.width * 0.74 - x) / width)  // it ends before the portrait's horseshoe
        transformOrigin: Item.BottomLeft
    }
}
