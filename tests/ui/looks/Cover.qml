import QtQuick
import Trovenna.controls

ScreenView {
    takesKeys: placement.blocking
    keepsKeys: true
}
