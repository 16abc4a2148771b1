import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.messaging

// One advert, nearly as large as the screen.
PopupView {
    id: root
    panelWidth: 1504
    bodySpacing: Theme.gap / 2

    Item {
        width: parent.width
        height: 72
        GameTitle { anchors { centerIn: parent; verticalCenterOffset: -Theme.gap / 2 } control: root.screen._txtTitle; baseColour: Theme.gold }
        GameButton {
            anchors { right: parent.right; bottom: parent.bottom }
            control: root.screen._btnClose
            icon: "qrc:/assets/icons/ui/close.png"
            kind: "other"
        }
    }
    AdvertScreen { width: parent.width; height: width * 9 / 16; page: root.screen._webView; status: root.screen._txtStatus }

    SubPanel {
        parent: root
        control: root.screen._leaveConfirmPanel
        title: "Leave the advertisement?"

        Label {
            width: parent.width
            text: "It only counts once you have watched it to its end."
            color: Theme.text
            font.pixelSize: Theme.textSize
            horizontalAlignment: Text.AlignHCenter
        }
        buttons: [
            GameButton { control: root.screen._btnLeave; text: "Leave"; kind: "other"; implicitWidth: 360 },
            GameButton { control: root.screen._btnKeepWatching; text: "Keep watching"; implicitWidth: 360 }
        ]
    }
}
