import QtQuick
import Trovenna.controls
import Trovenna.kit

// A RewardInfoElement: `delegate: RewardRow { controls: cell }`.
Surface {
    id: root

    required property var controls

    implicitHeight: 112

    GameImage {
        id: picture
        x: 16
        anchors.verticalCenter: parent.verticalCenter
        width: 84
        height: 84
        control: root.controls._imgRewardIcon
        placeholder: "qrc:/assets/icons/ui/gift.png"
    }
    GameText {
        anchors { left: picture.right; right: figures.left; margins: Theme.gap; verticalCenter: parent.verticalCenter }
        control: root.controls._textRewardName
    }
    Row {
        id: figures
        anchors { right: parent.right; rightMargin: Theme.gap; verticalCenter: parent.verticalCenter }
        spacing: Theme.gap
        GameImage { width: 64; height: 64; control: root.controls._imgRarityIcon }
        CountingText { height: 64; control: root.controls._textAmountOfRewards; baseColour: Theme.gold; font.weight: Font.Bold }
    }
}
