import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.race

// Frames the winner, who stands to the right of the prize table.
ScreenView {
    id: root

    Item {
        anchors { fill: parent; leftMargin: 1030; rightMargin: Theme.gap; topMargin: 136; bottomMargin: Theme.gap }

        Plate {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 520
            height: 120
            color: Theme.gold

            NumberAnimation on scale { from: 2.2; to: 1; duration: 450; easing.type: Easing.OutBack }

            HudLabel {
                anchors { centerIn: parent; verticalCenterOffset: 4 }
                text: "WINNER"
                color: Theme.goldInk
                font { pixelSize: 104; letterSpacing: 12 }
                renderTypeQuality: Text.VeryHighRenderTypeQuality
            }
        }
        Plate {
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
            width: 866
            height: 184
            border { width: 3; color: Theme.gold }

            NumberAnimation on opacity { from: 0; to: 1; duration: 450 }

            GateLabel { id: gate; control: root.screen.gateElement; x: Theme.gap; y: 14; size: 80; width: size }
            Column {
                anchors { left: gate.right; leftMargin: 20; right: marks.left; verticalCenter: gate.verticalCenter }
                GameText { control: root.screen.txtHorseName; width: parent.width; baseSize: Theme.headSize; font.weight: Font.Bold }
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
                y: 104

                Figure { caption: "WIN - TOP 3"; control: root.screen.txtWinRate; width: 340 }
                Figure { caption: "CAREER"; control: root.screen.txtCareer; wordSpacing: 12 }
            }
            Row {
                anchors { right: parent.right; bottom: parent.bottom; margins: 6 }
                TraitIcon { control: root.screen._colorIcon; size: 90 }
                TraitIcon { control: root.screen._bloodlineIcon; size: 90 }
            }
        }
    }
}
