import QtQuick
import Trovenna.controls

// A picture on a round ground in its colour: what a popup, or the place of an empty list, is about.
Rectangle {
    id: root

    property string icon  // below assets/icons
    property color colour: Theme.sky

    width: 132
    height: width
    radius: width / 2
    border { width: 4; color: Qt.lighter(colour, 1.4) }
    gradient: Gradient {
        GradientStop { position: 0; color: root.colour }
        GradientStop { position: 1; color: Qt.darker(root.colour, 2) }
    }

    Image {
        anchors.centerIn: parent
        width: root.width * 0.6
        height: width
        source: root.icon !== "" ? "qrc:/assets/icons/" + root.icon + ".png" : ""
        fillMode: Image.PreserveAspectFit
        mipmap: true
    }
}
