import QtQuick
import Trovenna.controls
import Trovenna.kit

// The home panel's gold button.
Rectangle {
    id: root

    required property QtObject control

    radius: Theme.radius
    gradient: Gradient {
        GradientStop { position: 0; color: tap.pressed ? Theme.gold : Qt.lighter(Theme.gold, 1.2) }
        GradientStop { position: 1; color: Theme.goldPressed }
    }
    scale: tap.pressed ? 0.98 : 1
    Behavior on scale { NumberAnimation { duration: Theme.quick } }

    Image {
        anchors { right: parent.right; bottom: parent.bottom; margins: Theme.gap / 2 }
        width: Math.min(parent.width * 0.46, parent.height * 1.7)
        height: parent.height - Theme.gap
        source: "qrc:/assets/pictures/gallopers.png"
        fillMode: Image.PreserveAspectFit
        verticalAlignment: Image.AlignBottom
        mipmap: true
    }
    Column {
        anchors { left: parent.left; leftMargin: Theme.gap * 1.5; verticalCenter: parent.verticalCenter }
        Heading { text: "OPEN RACES"; color: Theme.goldInk; font.pixelSize: Theme.hugeSize }
        Label { text: "Put a horse in a gate"; color: Theme.goldInk; font.weight: Font.DemiBold }
    }
    Tap { id: tap; control: root.control }
}
