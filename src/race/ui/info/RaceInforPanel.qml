import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.race

// The race's graphics keep to the top and the bottom edge: the middle belongs to the horses.
ScreenView {
    id: root

    RaceTitle { control: root.screen.headerObjects; screen: root.screen; x: root.sideMargin; y: Theme.gap; room: clock.x - 120 }

    GameGroup {
        control: root.screen.footerObjects
        anchors { left: parent.left; bottom: parent.bottom; margins: Theme.gap; leftMargin: root.sideMargin }
        width: footer.width + Theme.gap * 2
        height: 72

        Plate { anchors.fill: parent }
        Row {
            id: footer
            x: Theme.gap
            spacing: Theme.gap

            GameGroup {
                control: root.screen.panelPrizePool
                Row {
                    spacing: 12
                    HudLabel { height: 72; text: "PRIZE POOL" }
                    GameImage { control: root.screen._imgPrizePool; width: 40; height: 72 }
                    GameText { control: root.screen.txtPrizePool; height: 72; baseSize: 32; font.weight: Font.Bold }
                }
            }
            RaceFactors { control: root.screen.m_raceFactorConditions; y: 8; size: 56 }
        }
    }

    GameGroup {
        control: root.screen.objHidesOnWin
        anchors { fill: parent; margins: Theme.gap; leftMargin: root.sideMargin; rightMargin: root.sideMargin }

        RaceClock { id: clock; screen: root.screen; anchors.horizontalCenter: parent.horizontalCenter }
        HudButton { control: root.screen.btnExit; anchors.right: parent.right; symbol: "logout"; caption: "EXIT" }

        Row {
            anchors { right: parent.right; bottom: parent.bottom }
            spacing: 12

            HudButton { control: root.screen.btnSkipIntro; symbol: "skip"; caption: "SKIP" }
            GameGroup {
                id: settings
                control: root.screen.settingPanel

                Row {
                    spacing: 12
                    HudButton { control: root.screen.btnCam; symbol: "video"; setting: root.screen.txtCamMode; caption: "CAMERA" }
                    HudButton { control: root.screen.btnSetting; symbol: "picture"; setting: root.screen.txtGraphic; caption: "GRAPHICS" }
                    HudButton { control: root.screen.btnMusic; picture: root.screen.imgMusic; caption: "MUSIC" }
                }
            }
        }
        Plate {
            visible: settings.visible && root.screen.btnCamModeAutoOnOff.shown
            anchors { right: parent.right; bottom: parent.bottom; bottomMargin: Theme.touch + 12 }
            width: 384
            height: Theme.touch
            radius: Theme.radius

            GameToggle { control: root.screen.btnCamModeAutoOnOff; x: Theme.gap; kind: "switch"; text: "Auto camera" }
        }
    }
}
