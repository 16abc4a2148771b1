import QtQuick
import Trovenna.controls
import Trovenna.kit

// A GuildRankingElement, in the first three columns of its table. `marks` stand behind the name, `below` under it.
PlaceRow {
    id: root

    required property var ranked  // its controls
    property alias placeholder: portrait.placeholder
    property alias marks: line.data
    property alias below: lines.data

    button: ranked.m_btnShowUserInfo
    tint: ranked.imgBg
    medal: ranked.imgMedal
    number: ranked.txtPosition

    TableCell {
        columns: root.columns
        column: 1
        Portrait { id: portrait; anchors.centerIn: parent; width: 92; control: root.ranked.imgAvatar; placeholder: "qrc:/assets/pictures/users/default.png" }
    }
    TableCell {
        id: names
        columns: root.columns
        column: 2
        Column {
            id: lines
            anchors.verticalCenter: parent.verticalCenter
            Row {
                id: line
                spacing: Theme.gap / 2
                FittedText {
                    anchors.verticalCenter: parent.verticalCenter
                    control: root.ranked.txtName
                    room: names.width - 120
                    tight: true
                    smallest: 0.75
                    font.weight: Font.DemiBold
                }
                Mark { control: root.ranked.objVipPassIcon; name: "status/vip_pass" }
            }
        }
    }
}
