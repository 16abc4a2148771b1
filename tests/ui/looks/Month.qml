import QtQuick
import Trovenna.controls
import Trovenna.widgets

ScreenView {
    id: root

    GameCalendar { control: root.screen.calendar }
}
