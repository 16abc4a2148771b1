import QtQuick
import Trovenna.controls

PopupView {
    id: root
    panelWidth: 1240

    component Fact: Column {
        property alias name: label.text
        property alias control: value.control
        Label { id: label }
        GameText { id: value; font.weight: Font.DemiBold }
    }

    Row {
        width: parent.width
        spacing: Theme.margin

        Item {
            width: 280
            height: 280
            GameImage {
                anchors.fill: parent
                control: root.screen._imgAvatar
                radius: Theme.radius
            }
            GameGroup {
                anchors.centerIn: parent
                control: root.screen._tfmLoadingIcon
                BusyIcon {
                    RotationAnimator on rotation {
                        running: root.visible && root.screen._tfmLoadingIcon.shown
                        from: 0; to: 360; duration: 1600; loops: Animation.Infinite
                    }
                }
            }
        }
        Column {
            width: parent.width - 280 - Theme.margin
            spacing: Theme.gap

            GameText {
                control: root.screen._textUserName
                width: parent.width
                baseSize: Theme.headSize
                font.weight: Font.DemiBold
            }
            Grid {
                width: parent.width
                columns: 2
                rowSpacing: Theme.gap
                columnSpacing: Theme.margin
                Fact { name: "Horses"; control: root.screen._textTotalHorse }
                Fact { name: "Member since"; control: root.screen._textJoinDate }
                Fact { name: "Races  1st/2nd/3rd"; control: root.screen._textCareer }
                Fact { name: "Won - placed"; control: root.screen._textWinRate }
            }
        }
    }
    buttons: GameButton {
        control: root.screen._btnClose
        text: "Close"
        implicitWidth: 340
    }
}
