import QtQuick
import Trovenna.controls

PopupView {
    id: root
    panelWidth: 1240

    component Fact: Column {
        property alias name: label.text
        property alias control: value.control
        width: (parent.width - parent.columnSpacing) / 2

        Label { id: label; font { pixelSize: Theme.captionSize; capitalization: Font.AllUppercase; letterSpacing: 1.5; weight: Font.DemiBold } }
        GameText { id: value; width: parent.width; height: 48; font.weight: Font.DemiBold; fontSizeMode: Text.HorizontalFit }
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
                fillMode: Image.PreserveAspectCrop
            }
            Rectangle { anchors { fill: parent; margins: -3 } radius: 12; color: "transparent"; border { width: 4; color: Theme.line } }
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
                height: 60
                baseSize: Theme.headSize
                font.weight: Font.DemiBold
            }
            Grid {
                width: parent.width
                columns: 2
                rowSpacing: Theme.gap
                columnSpacing: Theme.gap
                Fact { name: "Horses"; control: root.screen._textTotalHorse }
                Fact { name: "Member since"; control: root.screen._textJoinDate }
                Fact { name: "Career"; control: root.screen._textCareer }
                Fact { name: "Win rate"; control: root.screen._textWinRate }
            }
        }
    }
    buttons: GameButton {
        control: root.screen._btnClose
        text: "Close"
        implicitWidth: 340
    }
}
