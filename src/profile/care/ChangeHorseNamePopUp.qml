import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.profile

PopupView {
    id: root
    emblem: "ui/edit"
    colour: Theme.sky

    fixedTitle: "CHANGE HORSE NAME"
    confirm: screen.m_btnOk
    typesAtOnce: true

    GameInput { width: parent.width; control: root.screen.m_inputName; hint: "3 to 20 letters or digits" }
    GameText {
        width: parent.width
        height: Math.max(40, implicitHeight)
        control: root.screen.m_warning
        baseColour: Theme.danger
        baseSize: Theme.smallSize
        wrapMode: Text.Wrap
    }

    buttons: [
        GameButton { control: root.screen.m_btnCancel; label: root.screen.m_txtCancelText; kind: "other"; implicitWidth: 340 },
        GameButton { control: root.screen.m_btnOk; label: root.screen.m_txtOKText; implicitWidth: 340 }
    ]
}
