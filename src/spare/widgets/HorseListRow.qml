import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.profile

// A HorseListItem: `delegate: HorseListRow { controls: cell }`.
Surface {
    id: root

    required property var controls

    button: controls.button
    implicitHeight: 104

    Row {
        anchors.verticalCenter: parent.verticalCenter
        spacing: Theme.gap * 2 / 3
        GameText { width: 72; height: 80; control: root.controls.txtIndex; baseColour: Theme.muted; baseAlignment: Text.AlignRight }
        Portrait { width: 80; control: root.controls.imgAvatar }
        GameText { width: 400; height: 80; control: root.controls.txtName; font.weight: Font.DemiBold }
        GameImage { width: 48; height: 80; control: root.controls.imgBloodLine }
        GameImage { width: 48; height: 80; control: root.controls.imgGender }
        GameImage { width: 48; height: 80; control: root.controls.imgRegion }
        GameText { height: 80; control: root.controls.txtClass; baseSize: Theme.smallSize }
    }
    Row {
        anchors { right: parent.right; rightMargin: Theme.gap; verticalCenter: parent.verticalCenter }
        spacing: Theme.gap / 2
        Mark { control: root.controls.objArmor; name: "item/ARMOR"; size: 44 }
        Mark { control: root.controls.objNewRecord; name: "status/new_record"; size: 44 }
        Mark { control: root.controls.objVipPass; name: "status/vip_pass"; size: 44 }
        Mark { control: root.controls.objBorrowed; name: "status/RENTING"; size: 44 }
        Mark { control: root.controls.objInactive; name: "ui/ban"; size: 44 }
        StatusBadge { control: root.controls.txtStatus }
    }
}
