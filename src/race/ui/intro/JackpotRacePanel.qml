import QtQuick
import Trovenna.controls
import Trovenna.race

ScreenView {
    id: root

    Announcement {
        control: root.screen._icon
        size: 96
        cornerFromRight: root.sideMargin + 288
        words: "JACKPOT RACE"

        Image {
            anchors.centerIn: parent
            width: parent.width * (2 - root.screen._icon.parts.way.value)
            height: width
            source: "qrc:/assets/icons/status/jackpot.png"
            mipmap: true
        }
    }
}
