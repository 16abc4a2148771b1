import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.race

ScreenView {
    Cover {}
    Spinner { anchors { centerIn: parent; verticalCenterOffset: 130 } width: 110 }
}
