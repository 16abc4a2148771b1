import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.stage

// The broadcast, over a poster that stands while it has no picture.
Item {
    id: root

    required property var screen
    readonly property QtObject firstRace: screen.strip.parts.txtFirstRace

    Image {
        anchors.fill: parent
        source: "qrc:/assets/pictures/login_background.jpg"
        fillMode: Image.PreserveAspectCrop
    }
    Rectangle {
        anchors.fill: parent
        gradient: Gradient {
            GradientStop { position: 0; color: Theme.shade }
            GradientStop { position: 0.5; color: "transparent" }
        }
    }
    Column {
        x: Theme.gap * 1.5
        y: Theme.gap * 1.25
        width: parent.width - Theme.margin * 4
        Caption { text: root.firstRace.text !== "" ? "At the track" : "Between races"; color: Theme.gold }
        GameTitle { control: root.firstRace; width: parent.width; baseSize: Theme.hugeSize; baseAlignment: Text.AlignLeft }
    }
    SceneFrame { anchors.fill: parent }
    PictureFrame {}
}
