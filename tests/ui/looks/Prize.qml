import QtQuick
import Trovenna.controls

ScreenView {
    id: root

    CountingText { control: root.screen.words }
}
