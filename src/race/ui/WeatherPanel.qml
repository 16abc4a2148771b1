import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.race
import Trovenna.view
import Trovenna.widgets

ScreenView {
    id: root

    Announcement {
        control: root.screen.holder
        size: 200
        cornerFromRight: root.sideMargin + 176
        words: root.screen.txtWeather.text

        Plate { anchors { fill: parent; margins: -20 } radius: 44; opacity: root.screen.holder.parts.way.value }
        MovingIcon { control: root.screen.weatherSkeletonGraphic; anchors.fill: parent }
        Mark { control: root.screen._gobWeatherRaceDisabledIcon; name: "race_factor/Weather_off"; size: 200 }
    }
    ControlLink { control: root.screen.txtWeather }
}
