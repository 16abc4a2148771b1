import QtQuick
import Trovenna.controls
import Trovenna.profile
import Trovenna.spare

ScreenView {
    id: root

    Rectangle { anchors.fill: parent; color: Theme.night }
    GameRows { anchors.centerIn: parent; width: 1400; spacing: Theme.gap / 2; control: root.screen.lines; delegate: HorseListRow { controls: cell } }
}
