import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.view

// The frame of every window of the main menu: Back and the title, tools at the right, and the body below them.
//
//     MenuWindow { back: screen.btnBack; fixedTitle: "MAIL"; tools: [ GameButton { ... } ]; PagedListView { ... } }
ScreenView {
    id: root

    required property QtObject back
    property QtObject title: null
    property string fixedTitle
    property QtObject status: null  // in a title's place, where the window is about one horse
    property alias tools: toolRow.data
    property alias tabs: tabRow.data  // beside the title
    default property alias items: body.data
    readonly property alias body: body

    property color light: Theme.sky  // the feature's colour, which the window's ground takes on

    Image {
        anchors.fill: parent
        source: "qrc:/assets/pictures/menu_light.png"
        fillMode: Image.PreserveAspectCrop
    }
    Rectangle {
        anchors.fill: parent
        gradient: Gradient {  // darkest where most is read
            GradientStop { position: 0; color: Qt.alpha(Qt.tint(Theme.night, Qt.alpha(root.light, 0.28)), 0.82) }
            GradientStop { position: 0.5; color: Qt.alpha(Qt.tint(Theme.night, Qt.alpha(root.light, 0.14)), 0.84) }
            GradientStop { position: 1; color: Qt.alpha(Theme.night, 0.9) }
        }
        Shield { anchors.fill: parent }  // nothing behind it is touched
    }
    Rectangle {
        id: head
        width: parent.width
        height: Theme.headHeight
        color: Qt.alpha(Theme.night, 0.72)

        Rectangle { anchors.bottom: parent.bottom; width: parent.width; height: 3; color: Qt.alpha(root.light, 0.55) }
        Row {
            anchors { left: parent.left; leftMargin: root.sideMargin; verticalCenter: parent.verticalCenter }
            spacing: Theme.gap

            GameButton { control: root.back; icon: "qrc:/assets/icons/ui/back.png"; kind: "other" }
            Loader {
                anchors.verticalCenter: parent.verticalCenter
                sourceComponent: root.status ? statusBadge : root.title ? titleText : fixedTitleText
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
            anchors { right: parent.right; rightMargin: root.sideMargin; verticalCenter: parent.verticalCenter }
            spacing: Theme.gap * 2 / 3
        }
    }
    Item {
        id: body
        anchors { top: head.bottom; topMargin: Theme.lane; bottom: parent.bottom; bottomMargin: Theme.gap; horizontalCenter: parent.horizontalCenter }
        width: parent.width - 2 * root.sideMargin
    }

    Component {
        id: statusBadge
        StatusBadge { control: root.status; size: Theme.textSize }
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
