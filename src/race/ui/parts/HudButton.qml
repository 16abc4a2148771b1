import QtQuick
import Trovenna.controls
import Trovenna.race
import Trovenna.view

// A button over the race: an icon, and below it what it is set to or what it does.
GameButton {
    id: root

    property string symbol  // below assets/icons/ui, without its ending
    property QtObject picture: null  // in place of the symbol
    property QtObject setting: null
    property string caption  // while there is no setting

    kind: "quiet"
    implicitWidth: 112

    Plate { z: -1; anchors.fill: parent; radius: Theme.radius }
    Item {
        anchors.fill: parent
        opacity: root.control.interactable ? 1 : 0.4

        Image {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 12
            width: 44
            height: 44
            source: root.picture ? root.picture.source : "qrc:/assets/icons/ui/" + root.symbol + ".png"
            sourceSize: Qt.size(88, 88)
        }
        HudLabel {
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 4 }
            text: root.setting?.text || root.caption
            color: root.setting?.text ? Theme.gold : Theme.muted
        }
    }

    ControlLink { control: root.picture }
    ControlLink { control: root.setting }
}
