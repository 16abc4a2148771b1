import QtQuick
import Trovenna.controls
import Trovenna.widgets

// The looks of an EmailCodePanel.
LoginCard {
    id: root
    confirm: screen.m_btnSendCode

    rows: [
        SignInField {
            control: root.screen.m_inputEmail
            title: "E-mail"
            width: parent.width
        },
        GameButton {
            control: root.screen.m_btnSendCode
            text: "Send code"
            width: parent.width
        },
        GameButton {
            control: root.screen.m_btnBackToLogin
            anchors.horizontalCenter: parent.horizontalCenter
            text: "Back"
            kind: "quiet"
        }
    ]
}
