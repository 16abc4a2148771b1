import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.hub

// A GuildRankingContributorElement.
RankedRow {
    id: root

    required property var donor  // its controls

    place: donor.place
    button: donor._btnShowUserInfo

    TableCell {
        columns: root.columns
        column: 1
        Portrait {
            anchors.verticalCenter: parent.verticalCenter
            width: 84
            control: root.donor._imgAvatar
            placeholder: "qrc:/assets/pictures/users/default.png"
        }
    }
    TableText { columns: root.columns; column: 2; control: root.donor._textName; font.weight: Font.DemiBold }
    TableText { columns: root.columns; column: 3; control: root.donor._textAmountNft }
    TableText { columns: root.columns; column: 4; control: root.donor._textAmountNftTicket }
    TableText { columns: root.columns; column: 5; control: root.donor._textAmountNonNft }
    TableText { columns: root.columns; column: 6; control: root.donor._textAmountSeko; baseColour: Theme.gold }
    TableText { columns: root.columns; column: 7; control: root.donor._textAmountOrva; baseColour: Theme.gold }
    TableText { columns: root.columns; column: 8; control: root.donor._textAmountTalin; baseColour: Theme.gold }
}
