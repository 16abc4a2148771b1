import QtQuick
import Trovenna.controls
import Trovenna.view

// The frame of a popup: a panel in the middle with a title, the content and a row of buttons. `wrapper` is the control
// that grows when the popup comes in.
ScreenView {
    id: root

    property QtObject wrapper: screen.scaleTarget ?? null
    property QtObject title: null
    property string fixedTitle
    property int panelWidth: 980
    property bool typesAtOnce: false  // its one field is what it is opened for
    default property alias items: body.data
    property alias buttons: row.data
    property alias bodySpacing: body.spacing

    takesKeys: true  // nothing is typed into what lies under it
    onActiveFocusChanged: if (activeFocus && typesAtOnce) moveOn(1)

    Item {
        id: holder
        anchors.fill: parent

        GamePanel {
            anchors.centerIn: parent
            width: root.panelWidth
            height: content.implicitHeight + Theme.margin * 2

            MouseArea { anchors.fill: parent }  // a tap on the panel isn't one beside it

            Column {
                id: content
                anchors { left: parent.left; right: parent.right; top: parent.top; margins: Theme.margin }
                spacing: Theme.margin * 0.75

                Loader {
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
        }
        transform: root.wrapper ? link.shift : []
    }
    Component {
        id: titleText
        GameTitle { control: root.title; baseColour: Theme.gold; wrapMode: Text.Wrap }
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
