import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.profile

PopupView {
    id: root

    fixedTitle: "LEVEL UP"
    emblem: "ui/crown"
    festive: true
    confirm: screen.m_btnLevelUp

    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: Theme.margin
        Medal { control: root.screen.m_textLevel; colour: Theme.muted }
        Icon { anchors.verticalCenter: parent.verticalCenter; name: "ui/arrow_right"; size: 72 }
        Medal { control: root.screen.m_textNextLevel; colour: Theme.gold }
    }
    Item {
        width: parent.width
        height: 84
        Caption { height: 48; text: "Experience" }
        CountingText { anchors.right: parent.right; height: 48; control: root.screen.m_textCurrentExp; font.weight: Font.Bold }
        GameBar { anchors.bottom: parent.bottom; width: parent.width; height: 28; control: root.screen.m_imageFill; colour: Theme.turf }
    }
    GameText { width: parent.width; control: root.screen.m_textNote; baseAlignment: Text.AlignHCenter; wrapMode: Text.Wrap }
    CoinAmount { anchors.horizontalCenter: parent.horizontalCenter; control: root.screen.m_txtEHtcCost; currency: "ORVA_NEW"; framed: true }

    buttons: [
        GameButton { control: root.screen.m_btnCancel; text: "Cancel"; kind: "other"; implicitWidth: 340 },
        GameButton { control: root.screen.m_btnLevelUp; text: "Level up"; implicitWidth: 340 }
    ]

    component Medal: Rectangle {
        property alias control: number.control
        property color colour

        width: 190
        height: width
        radius: width / 2
        color: Qt.tint(Theme.night, Qt.alpha(colour, 0.14))
        border { width: 6; color: colour }

        Caption { anchors.horizontalCenter: parent.horizontalCenter; y: 28; text: "Level" }
        GameTitle { id: number; anchors { centerIn: parent; verticalCenterOffset: 20 } baseSize: 110; baseColour: parent.colour }
    }
}
