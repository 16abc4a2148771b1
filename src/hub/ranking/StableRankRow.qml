import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.hub

// A UserLeaderboardElement.
RankedRow {
    id: root

    required property var stable  // its controls

    place: stable.place
    button: stable.btnInfo

    TableCell {
        columns: root.columns
        column: 1
        Portrait {
            anchors.verticalCenter: parent.verticalCenter
            width: 92
            control: root.stable.imgOwner
            placeholder: "qrc:/assets/pictures/users/default.png"
        }
    }
    TableText { columns: root.columns; column: 2; control: root.stable.txtName; baseSize: Theme.textSize; font.weight: Font.DemiBold }
    TableText { columns: root.columns; column: 3; control: root.stable.txtCareer; font.weight: Font.DemiBold }
    TableText { columns: root.columns; column: 4; control: root.stable.txtWinRates; font.weight: Font.DemiBold }
}
