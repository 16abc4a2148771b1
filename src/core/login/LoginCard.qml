import QtQuick
import Trovenna.controls

// A panel of the login scene: the logo, and beside it a card with a title above its rows.
ScreenView {
    id: root

    property string title
    property alias rows: content.data

    Image {
        source: "qrc:/assets/pictures/logo.png"
        width: 860
        fillMode: Image.PreserveAspectFit
        mipmap: true
        x: Math.max(Theme.margin * 1.5, root.sideMargin)
        y: Theme.margin * 1.5
    }

    GamePanel {
        width: 680
        height: content.height + Theme.margin * 2
        anchors { right: parent.right; rightMargin: root.sideMargin + Theme.touch; verticalCenter: parent.verticalCenter }

        Column {
            id: content
            anchors { left: parent.left; right: parent.right; top: parent.top; margins: Theme.margin }
            spacing: Theme.gap

            Label {
                width: parent.width
                text: root.title
                color: Theme.gold
                horizontalAlignment: Text.AlignHCenter
                font { family: Theme.titleFont; pixelSize: Theme.titleSize; letterSpacing: 2 }
            }
        }
    }
}
