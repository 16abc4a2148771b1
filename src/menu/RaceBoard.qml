import QtQuick
import Trovenna.controls

ScreenView {
    id: root

    GamePanel {
        anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: 200 }
        width: 1180
        height: 590

        Label {
            id: title
            anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: Theme.gap }
            text: "Open races"
            color: Theme.gold
            font { family: Theme.titleFont; pixelSize: Theme.headSize; letterSpacing: 2 }
        }
        GameList {
            anchors { fill: parent; margins: Theme.gap; topMargin: 96 }
            control: root.screen.races
            emptyText: "No race is open right now"
            delegate: GameButton {
                control: cell.btnRace
                kind: "other"

                Column {
                    anchors { left: parent.left; leftMargin: Theme.gap; verticalCenter: parent.verticalCenter }
                    GameText { control: cell.txtRace; width: 820; font.weight: Font.DemiBold }
                    GameText { control: cell.txtCourse; baseSize: Theme.smallSize; baseColour: Theme.muted }
                }
                Row {
                    anchors { right: parent.right; rightMargin: Theme.gap; verticalCenter: parent.verticalCenter }
                    spacing: Theme.gap / 2
                    Image {
                        anchors.verticalCenter: parent.verticalCenter
                        source: "qrc:/assets/icons/ui/gate.png"
                        sourceSize: Qt.size(44, 44)
                    }
                    GameText { control: cell.txtGates }
                }
            }
        }
    }
}
