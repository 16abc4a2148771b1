import QtQuick
import Trovenna.controls

// Covers everything while the game waits.
ScreenView {
    id: root

    takesKeys: placement.blocking
    keepsKeys: true

    Rectangle {
        anchors.fill: parent
        color: Theme.shade
    }
    Column {
        anchors.centerIn: parent
        spacing: Theme.gap

        GameGroup {
            anchors.horizontalCenter: parent.horizontalCenter
            control: root.screen.m_iconCircle
            BusyIcon {
                RotationAnimator on rotation {
                    running: root.opacity > 0 && root.screen.m_iconCircle.shown
                    from: 0; to: 360; duration: 1600; loops: Animation.Infinite
                }
            }
        }
        GameText {
            anchors.horizontalCenter: parent.horizontalCenter
            control: root.screen.m_textLoading
        }
    }
    GameGroup {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: Theme.margin * 3 }
        control: root.screen.m_loadingBar

        Column {
            width: 900
            spacing: Theme.gap
            GameBar {
                control: root.screen.m_imgLoadingBar
                width: parent.width
            }
            GameText {
                control: root.screen.m_textPercent
                width: parent.width
                baseAlignment: Text.AlignHCenter
            }
        }
    }
}
