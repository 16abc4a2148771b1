import QtQuick
import Trovenna.controls
import Trovenna.view

// A picture, and what stands in for it while there is none.
Item {
    id: root

    required property QtObject control
    property string placeholder
    property int fillMode: Image.PreserveAspectFit
    property int side: Image.AlignHCenter  // that stays when it is cut

    implicitWidth: Theme.touch
    implicitHeight: Theme.touch

    Image {
        id: picture
        anchors.fill: parent
        source: root.control.source !== "" ? root.control.source : root.placeholder
        fillMode: root.fillMode
        horizontalAlignment: root.side
        asynchronous: true
        mipmap: true
        smooth: true
        opacity: root.control.tint.a
    }

    transform: link.shift
    ControlLink { id: link; control: root.control; item: root }
}
