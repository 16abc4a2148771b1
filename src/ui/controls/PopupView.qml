import QtQuick
import Trovenna.controls
import Trovenna.view

// The frame of a popup: a panel in the middle with a title, the content and a row of buttons. `wrapper` is the control
// that grows when the popup comes in. An emblem on its upper edge says what it is about; a `festive` one brings good
// news, and shines.
ScreenView {
    id: root

    property QtObject wrapper: screen.scaleTarget ?? null
    property QtObject title: null
    property string fixedTitle
    property int panelWidth: 980
    property string emblem  // an icon
    property color colour: Theme.sky  // the emblem's
    property bool festive: false
    property bool typesAtOnce: false  // its one field is what it is opened for
    default property alias items: body.data
    property alias buttons: row.data
    property alias bodySpacing: body.spacing
    readonly property real longestBody: height - 460 - heading.height  // under an emblem and above buttons

    takesKeys: true  // nothing is typed into what lies under it
    property bool hasTyped: false  // the player has done with the field
    onVisibleChanged: hasTyped = false
    onActiveFocusChanged: typeAtOnce()
    function typeAtOnce() { if (activeFocus && typesAtOnce && !hasTyped) moveOn(1) }
    function typeAgain() {
        hasTyped = false
        typeAtOnce()  // or once the popup in front has gone
    }
    function stopTyping() {
        hasTyped = true
        forceActiveFocus()
    }

    Item {
        id: holder
        anchors.fill: parent

        Loader {
            anchors.centerIn: panel
            active: root.festive
            sourceComponent: Rays {}
        }
        GamePanel {
            id: panel
            anchors { centerIn: parent; verticalCenterOffset: badge.active ? badge.width / 8 : 0 }
            width: root.panelWidth
            height: content.implicitHeight + Theme.margin * 2 + content.anchors.topMargin - Theme.margin
            border.color: root.festive ? Theme.gold : Theme.line

            Shield { anchors.fill: parent }  // a tap on the panel isn't one beside it

            Column {
                id: content
                anchors { left: parent.left; right: parent.right; top: parent.top; margins: Theme.margin; topMargin: badge.active ? 84 : Theme.margin }
                spacing: Theme.margin * 0.75

                Loader {
                    id: heading
                    width: parent.width
                    active: root.title !== null || root.fixedTitle !== ""
                    visible: active
                    sourceComponent: root.title ? titleText : fixedTitleText
                }
                Column {
                    id: body
                    width: parent.width
                    spacing: Theme.gap
                }
                Row {
                    id: row
                    anchors.horizontalCenter: parent.horizontalCenter
                    spacing: Theme.gap
                    visible: children.length > 0
                }
            }
            Loader {
                id: badge
                anchors { horizontalCenter: parent.horizontalCenter; verticalCenter: parent.top }
                active: root.emblem !== ""
                sourceComponent: Emblem { icon: root.emblem; colour: root.festive ? Theme.gold : root.colour }
            }
        }
        transform: root.wrapper ? link.shift : []
    }
    Component {
        id: titleText
        GameTitle { control: root.title; baseColour: Theme.gold; wrapMode: Text.Wrap; maximumLineCount: 3 }
    }
    Component {
        id: fixedTitleText
        Label {
            text: root.fixedTitle
            color: Theme.gold
            horizontalAlignment: Text.AlignHCenter
            font { family: Theme.titleFont; pixelSize: Theme.titleSize; letterSpacing: 2 }
        }
    }
    ControlLink { id: link; control: root.wrapper; item: root.wrapper ? holder : null }
}
