import QtQuick

// Takes the taps on what it lies in, and on a little around that where it is smaller than a fingertip.
MouseArea {
    readonly property int fingertip: 90
    readonly property real besides: Math.max(0, fingertip - (parent?.width ?? 0)) / 2
    readonly property real above: Math.max(0, fingertip - (parent?.height ?? 0)) / 2

    anchors { fill: parent; leftMargin: -besides; rightMargin: -besides; topMargin: -above; bottomMargin: -above }
}
