import QtQuick
import Trovenna.controls
import Trovenna.kit

// A value under its caption. It is shown and hidden with the value.
Column {
    id: root

    required property QtObject control
    property string caption
    property int align: Text.AlignLeft
    property alias size: value.baseSize
    property alias smallest: value.smallest  // 0.75 for a name, which rather ends in dots than gets tiny
    property alias wordSpacing: value.font.wordSpacing

    width: 240
    spacing: 2
    visible: control.shown

    Caption { width: root.width; text: root.caption; horizontalAlignment: root.align }
    FittedText {
        id: value
        control: root.control
        room: root.width
        baseAlignment: root.align
        opacity: root.control.text === "---" ? 0.4 : 1  // there is none
        font.weight: Font.DemiBold
    }
}
