import QtQuick
import Trovenna.controls
import Trovenna.kit

// The frame of every window of the main menu: Back and the title, tools at the right, and the body below them.
//
//     MenuWindow { back: screen.btnBack; fixedTitle: "MAIL"; tools: [ GameButton { ... } ]; PagedListView { ... } }
ScreenView {
    id: root

    required property QtObject back
    property QtObject title: null
    property string fixedTitle
    property alias tools: toolRow.data
    property alias tabs: tabRow.data  // beside the title
    default property alias items: body.data
    readonly property alias body: body

    Image {
        anchors.fill: parent
        source: "qrc:/assets/pictures/menu_background.jpg"
        fillMode: Image.PreserveAspectCrop
    }
    Rectangle {
        anchors.fill: parent
        gradient: Gradient {  // the picture's floodlights would stand behind the headings of tables, its rail behind notices
            GradientStop { position: 0.32; color: Theme.night }
            GradientStop { position: 0.64; color: Qt.alpha(Theme.night, 0.95) }
            GradientStop { position: 0.8; color: Theme.veil }
        }
        MouseArea { anchors.fill: parent; onWheel: wheel => wheel.accepted = true }  // nothing behind it is touched
    }
    Rectangle {
        id: head
        width: parent.width
        height: Theme.headHeight
        color: Theme.night

        Rectangle { anchors.bottom: parent.bottom; width: parent.width; height: 2; color: Theme.raised }
        Row {
            anchors { left: parent.left; leftMargin: Theme.gap; verticalCenter: parent.verticalCenter }
            spacing: Theme.gap

            GameButton { control: root.back; icon: "qrc:/assets/icons/ui/back.png"; kind: "other" }
            Loader {
                anchors.verticalCenter: parent.verticalCenter
                sourceComponent: root.title ? titleText : fixedTitleText
            }
            Row {
                id: tabRow
                anchors.verticalCenter: parent.verticalCenter
                leftPadding: Theme.gap
                spacing: Theme.gap / 2
            }
        }
        Row {
            id: toolRow
            anchors { right: parent.right; rightMargin: Theme.gap; verticalCenter: parent.verticalCenter }
            spacing: Theme.gap * 2 / 3
        }
    }
    Item {
        id: body
        anchors { top: head.bottom; bottom: parent.bottom; horizontalCenter: parent.horizontalCenter; margins: Theme.gap }
        width: Math.min(parent.width - Theme.gap * 2, Theme.widestBody)
    }

    Component {
        id: titleText
        GameTitle { control: root.title; width: Math.min(implicitWidth, 900); baseAlignment: Text.AlignLeft }
    }
    Component {
        id: fixedTitleText
        Heading { text: root.fixedTitle; color: Theme.text; font.pixelSize: Theme.titleSize }
    }
}
