import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.race

// Frames the winner, who stands to the right of the prize table.
ScreenView {
    id: root

    Item {
        anchors { fill: parent; leftMargin: root.sideMargin + 1006; rightMargin: root.sideMargin; topMargin: 136; bottomMargin: Theme.gap }

        Plate {
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
            width: 866
            height: 284
            border { width: 4; color: Theme.gold }

            NumberAnimation on opacity { from: 0; to: 1; duration: 450 }
            NumberAnimation on scale { from: 1.4; to: 1; duration: 450; easing.type: Easing.OutBack }

            Rectangle {
                width: parent.width
                height: 84
                radius: parent.radius
                gradient: Gradient {
                    GradientStop { position: 0; color: Qt.lighter(Theme.gold, 1.25) }
                    GradientStop { position: 1; color: Theme.goldPressed }
                }
                HudLabel {
                    anchors { centerIn: parent; verticalCenterOffset: 3 }
                    text: "WINNER"
                    color: Theme.goldInk
                    font { pixelSize: 80; letterSpacing: 14 }
                }
            }
            GateLabel { id: gate; control: root.screen.gateElement; x: Theme.gap; y: 100; size: 80; width: size }
            Column {
                anchors { left: gate.right; leftMargin: 20; right: marks.left; verticalCenter: gate.verticalCenter }
                GameText {
                    control: root.screen.txtHorseName
                    width: parent.width
                    baseSize: Theme.headSize
                    font.weight: Font.Bold
                    fontSizeMode: Text.HorizontalFit
                    minimumPixelSize: 28
                }
                GameText { control: root.screen.txtOwner; width: parent.width; baseSize: Theme.smallSize; baseColour: Theme.muted }
            }
            Row {
                id: marks
                anchors { right: parent.right; rightMargin: Theme.gap; verticalCenter: gate.verticalCenter }
                spacing: 8

                Mark { control: root.screen.objIconVipPass; name: "status/vip_pass"; size: 64 }
                Mark { control: root.screen.objIconNewRecord; name: "status/new_record"; size: 64 }
            }
            Row {
                x: Theme.gap
                y: 190

                Figure { caption: "1ST - TOP 3"; control: root.screen.txtWinRate; width: 340 }
                Figure { caption: "RACES 1ST/2ND/3RD"; control: root.screen.txtCareer; wordSpacing: 12; width: 300 }
            }
            Row {
                anchors { right: parent.right; bottom: parent.bottom; margins: 6 }
                TraitIcon { control: root.screen._colorIcon; size: 90 }
                TraitIcon { control: root.screen._bloodlineIcon; size: 90 }
            }
        }
    }
}
