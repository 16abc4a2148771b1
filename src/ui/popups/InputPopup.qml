import QtQuick
import Trovenna.controls

PopupView {
    id: root
    confirm: screen.m_btnOk
    title: screen.m_txtTitle
    emblem: "ui/edit"
    typesAtOnce: true

    GameInput {
        control: root.screen.m_inputName
        width: parent.width
    }
    buttons: [
        GameButton {
            control: root.screen.m_btnCancel
            label: root.screen.m_txtCancelText
            kind: "other"
            implicitWidth: 340
        },
        GameButton {
            control: root.screen.m_btnOk
            label: root.screen.m_txtOKText
            implicitWidth: 340
        }
    ]
}
