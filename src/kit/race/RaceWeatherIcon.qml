import QtQuick
import Trovenna.kit
import Trovenna.widgets

// A RaceWeather.
WidgetView {
    id: root

    implicitWidth: 68
    implicitHeight: 68

    MovingIcon { anchors.fill: parent; control: root.parts.icon; seconds: 3 }
    Mark { anchors.centerIn: parent; control: root.parts.off; name: "race_factor/Weather_off"; size: 56 }
}
