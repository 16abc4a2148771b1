import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.profile

// Who the horse of a HorseProfile is. Its children are marks behind the name.
Row {
    id: root

    required property var horse  // the profile's parts
    property real widestName: 760
    default property alias marks: row.data

    spacing: Theme.gap * 2 / 3

    data: [
        ClassBadge { anchors.verticalCenter: parent.verticalCenter; control: root.horse.racingClass; size: Theme.touch },
        GameTitle {
            anchors.verticalCenter: parent.verticalCenter
            width: Math.min(implicitWidth, root.widestName)
            control: root.horse.m_textHorseName
            baseSize: Theme.titleSize
            baseAlignment: Text.AlignLeft
        },
        Row {
            id: row
            anchors.verticalCenter: parent.verticalCenter
            spacing: Theme.gap / 2
            GameImage { width: 56; height: 56; control: root.horse.m_imgHorseGender }
            GameImage { width: 56; height: 56; control: root.horse.m_imgHorseFlag }
        },
        GameButton {
            anchors.verticalCenter: parent.verticalCenter
            control: root.horse.m_btnEditHorseName
            icon: "qrc:/assets/icons/ui/edit.png"
            kind: "quiet"
        }
    ]
}
