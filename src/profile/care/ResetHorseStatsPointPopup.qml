import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.profile

PopupView {
    id: root
    emblem: "ui/refresh"
    colour: Theme.sky

    title: screen._textTitle
    panelWidth: 1160

    GameText { width: parent.width; control: root.screen._textContent; wrapMode: Text.Wrap; lineHeight: 1.15 }
    GameText { width: parent.width; control: root.screen._textWarning; baseColour: Theme.danger; baseAlignment: Text.AlignHCenter; wrapMode: Text.Wrap }

    buttons: [
        GameButton { control: root.screen._btnCancel; label: root.screen._textButtonCancel; implicitWidth: 340 },
        GameButton { control: root.screen._btnConfirm; label: root.screen._textButtonConfirm; kind: "other"; implicitWidth: 340 }
    ]
}
