import QtQuick
import Trovenna.controls

LoginCard {
    id: root
    title: "SIGN IN"

    rows: GameButton {
        control: root.screen.m_btnLogin
        text: "Sign in"
        width: parent.width
    }
}
