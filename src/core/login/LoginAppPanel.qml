import QtQuick
import Trovenna.controls
import Trovenna.widgets

LoginCard {
    id: root
    confirm: screen.m_loginObj.shown ? screen.m_btnLogin : null
    title: "SIGN IN"

    rows: [
        GameGroup {
            control: root.screen.objLoginWithWallet
            width: parent.width

            Column {
                width: parent.width
                spacing: Theme.gap

                GameButton {
                    control: root.screen.m_btnLoginMetamask
                    text: "MetaMask"
                    icon: "qrc:/assets/icons/wallet/M.png"
                    width: parent.width
                }
                GameButton {
                    control: root.screen.m_btnLoginTokenPocket
                    text: "TokenPocket"
                    icon: "qrc:/assets/icons/wallet/T.png"
                    width: parent.width
                }
                Label {
                    width: parent.width
                    text: "or"
                    horizontalAlignment: Text.AlignHCenter
                }
            }
        },
        GameButton {
            control: root.screen.m_btnLoginUsername
            text: "E-mail and password"
            icon: "qrc:/assets/icons/ui/mail.png"
            kind: "other"
            width: parent.width
        },
        GameGroup {
            control: root.screen.m_loginObj
            width: parent.width

            Column {
                width: parent.width
                spacing: Theme.gap

                SignInField {
                    control: root.screen.m_inputEmail
                    title: "E-mail"
                    width: parent.width
                }
                SignInField {
                    control: root.screen.m_inputPassword
                    title: "Password"
                    width: parent.width
                }
                Item {
                    width: parent.width
                    height: Theme.touch
                    GameToggle {
                        control: root.screen.m_rememberPassword
                        text: "Remember"
                    }
                    GameButton {
                        control: root.screen.m_btnFogotPassword
                        anchors.right: parent.right
                        text: "Forgot it?"
                        kind: "quiet"
                    }
                }
                GameButton {
                    control: root.screen.m_btnLogin
                    text: "Sign in"
                    width: parent.width
                }
                Row {
                    anchors.horizontalCenter: parent.horizontalCenter
                    spacing: Theme.gap
                    GameButton {
                        control: root.screen.m_btnBack
                        text: "Back"
                        kind: "quiet"
                    }
                    GameButton {
                        control: root.screen.m_btnRegisAccount
                        text: "New account"
                        kind: "quiet"
                    }
                }
            }
        }
    ]

    GameButton {
        control: root.screen.m_btnClose
        anchors { right: parent.right; top: parent.top; margins: Theme.gap; rightMargin: root.sideMargin }
        icon: "qrc:/assets/icons/ui/close.png"
        kind: "quiet"
    }
}
