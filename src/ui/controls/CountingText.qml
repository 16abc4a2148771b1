import QtQuick
import Trovenna.controls

// A label whose first figure quickly counts up to what it says whenever it comes into sight: for prizes and rewards.
Item {
    id: root

    property alias control: words.control
    property alias baseColour: words.baseColour
    property alias baseSize: words.baseSize
    property alias font: words.font
    property real share: 1  // of the figure

    visible: control.shown
    implicitWidth: words.implicitWidth
    implicitHeight: words.implicitHeight
    onVisibleChanged: begin()
    Component.onCompleted: begin()

    function begin() {
        if (visible && !control.rich) rise.restart()
        else rise.complete()
    }
    function counted(figure) {
        const number = Math.floor(parseFloat(figure.replace(/,/g, "")) * share).toString()
        return figure.includes(",") ? number.replace(/\B(?=(\d{3})+$)/g, ",") : number
    }

    GameText { id: words; anchors.fill: parent; opacity: rise.running ? 0 : 1; onTextChanged: root.begin() }
    Text {
        anchors.fill: parent
        visible: rise.running
        text: visible ? words.text.replace(/\d[\d,.]*/, root.counted) : ""
        color: words.color
        font: words.font
        verticalAlignment: Text.AlignVCenter
    }
    NumberAnimation { id: rise; target: root; property: "share"; from: 0; to: 1; duration: 600; easing.type: Easing.OutCubic }
}
