import QtQuick
import Trovenna.controls
import Trovenna.widgets

PopupView {
    id: root
    emblem: "ui/lock"
    colour: Theme.sky
    typesAtOnce: true

    confirm: screen.m_btnOk
    title: screen.m_txtTitle

    SignInField { width: parent.width; control: root.screen.m_inputName; hint: "Password" }
    GameText {
        width: parent.width
        height: Math.max(44, implicitHeight)
        control: root.screen.m_warning
        baseColour: Theme.danger
        baseSize: Theme.smallSize
        baseAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
    }
    Connections {
        target: root.screen.m_inputName
        function onKeysWanted() { root.typeAgain() }
    }
    buttons: [
        GameButton { control: root.screen.m_btnCancel; label: root.screen.m_txtCancelText; kind: "other"; implicitWidth: 340 },
        GameButton { control: root.screen.m_btnOk; label: root.screen.m_txtOKText; implicitWidth: 340 }
    ]
}
