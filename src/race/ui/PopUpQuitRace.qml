import QtQuick
import Trovenna.controls

PopupView {
    id: root
    emblem: "ui/logout"
    colour: Theme.sky
    title: screen.m_txtTitle
    panelWidth: 1100

    GameText {
        control: root.screen.m_txtContent
        width: parent.width
        wrapMode: Text.Wrap
        baseAlignment: Text.AlignHCenter
    }

    buttons: [
        GameButton { control: root.screen.m_btnCancel; label: root.screen.m_txtCancelText; implicitWidth: 300 },
        GameButton { control: root.screen.m_btnBack; text: "Back to races"; kind: "other" },
        GameButton { control: root.screen.m_btnOk; label: root.screen.m_txtOKText; kind: "other"; implicitWidth: 300 }
    ]
}
