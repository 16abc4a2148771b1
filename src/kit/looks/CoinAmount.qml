import QtQuick
import Trovenna.controls
import Trovenna.kit

// An amount behind its coin, such as "ORVA_NEW". `framed` puts it on a pill, as balances stand in a window's head.
Rectangle {
    id: root

    required property QtObject control
    required property string currency
    property bool framed: false
    property alias size: amount.baseSize
    property alias room: amount.room  // what is longer gets smaller

    width: row.width + (framed ? Theme.gap * 1.5 : 0)
    height: framed ? 72 : row.height
    radius: height / 2
    visible: control.shown
    color: framed ? Theme.panel : "transparent"
    border { width: framed ? 2 : 0; color: Theme.raised }

    Row {
        id: row
        anchors.verticalCenter: parent.verticalCenter
        x: root.framed ? Theme.gap / 2 : 0
        spacing: Theme.gap / 2
        Icon { anchors.verticalCenter: parent.verticalCenter; name: "currency/" + root.currency; size: amount.baseSize * 1.45 }
        FittedText { id: amount; tight: true; room: 400; anchors.verticalCenter: parent.verticalCenter; control: root.control; font.weight: Font.DemiBold }
    }
}
