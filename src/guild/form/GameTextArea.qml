import QtQuick
import Trovenna.controls
import Trovenna.view

// A text of several lines that the player types.
TextEntry {
    id: root
    editor: field

    Rectangle {
        anchors { fill: parent; topMargin: 44 }
        radius: Theme.radius
        color: Theme.night
        border { width: 3; color: field.activeFocus ? Theme.gold : Theme.line }

        TapArea {  // the rim
            anchors.fill: parent
            onClicked: place => {
                if (!root.takesText) return
                root.beginTyping()
                Qt.inputMethod.show()
                const inText = mapToItem(field, place)
                field.cursorPosition = field.positionAt(inText.x, inText.y)
            }
        }
        Flickable {
            id: view
            anchors { fill: parent; margins: Theme.gap; topMargin: Theme.gap * 2 / 3; bottomMargin: Theme.gap * 2 / 3 }
            contentHeight: field.height
            boundsBehavior: Flickable.StopAtBounds
            clip: true

            Label { visible: field.text === "" && !field.activeFocus; text: root.hint; color: Theme.faint; font.pixelSize: Theme.textSize }
            TextEdit {
                id: field
                width: view.width
                height: Math.max(implicitHeight, view.height)
                textFormat: TextEdit.PlainText
                wrapMode: TextEdit.Wrap
                color: Theme.text
                selectionColor: Theme.gold
                selectedTextColor: Theme.goldInk
                font { family: Theme.textFont; pixelSize: Theme.textSize }
                readOnly: !root.control.interactable || !visible
                onTextChanged: if (activeFocus && text !== root.control.text) root.tell()
                onPreeditTextChanged: root.tellComposed()
                onActiveFocusChanged: activeFocus ? root.control.Focus() : root.control.Leave()
                onCursorRectangleChanged: {
                    const caret = cursorRectangle
                    view.contentY = Math.min(caret.y, Math.max(view.contentY, caret.y + caret.height - view.height))
                }
                Keys.onTabPressed: root.screenOf(root).moveOn(1)
                Keys.onBacktabPressed: root.screenOf(root).moveOn(-1)

                function take() {
                    if (!root.mayShowText || text === root.control.text) return
                    const behind = length - cursorPosition
                    text = root.control.text
                    cursorPosition = activeFocus ? Math.max(0, length - behind) : 0
                }
                Component.onCompleted: take()
                Connections {
                    target: root.control
                    function onTextChanged() { field.take() }
                }
            }
        }
        Rectangle {
            visible: view.contentHeight > view.height
            x: parent.width - Theme.gap * 2 / 3
            y: view.y + view.height * view.visibleArea.yPosition
            width: 8
            height: view.height * view.visibleArea.heightRatio
            radius: 4
            color: Theme.line
        }
    }
}
