import QtQuick
import Trovenna.controls

ScreenView {
    id: root

    GameDropDown { control: root.screen.choice }
}
