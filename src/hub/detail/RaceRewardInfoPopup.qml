import QtQuick
import Trovenna.controls
import Trovenna.kit

ScreenView {
    id: root

    confirm: screen.btnClose

    WidgetView {
        anchors.centerIn: parent
        width: 1240
        height: 720
        control: root.screen.scaleTarget

        Rays { anchors.centerIn: parent }
        WidgetView { anchors.fill: parent; control: root.screen._rtfmBackground; GamePanel { anchors.fill: parent; border.color: Theme.gold } }
        Emblem { anchors { horizontalCenter: parent.horizontalCenter; verticalCenter: parent.top } icon: "ui/gift"; colour: Theme.gold }
        Heading { id: heading; anchors.horizontalCenter: parent.horizontalCenter; y: 84; text: "Rewards"; font.pixelSize: Theme.titleSize }
        GameButton {
            anchors { right: parent.right; top: parent.top; margins: Theme.gap * 0.75 }
            control: root.screen.btnClose
            icon: "qrc:/assets/icons/ui/close.png"
            kind: "quiet"
        }
        Row {
            id: tabs
            anchors { top: heading.bottom; topMargin: Theme.gap / 2; horizontalCenter: parent.horizontalCenter }
            GameToggle { control: root.screen.tabPool; kind: "tab"; text: "Prize pool" }
            GameToggle { control: root.screen.tabJackpot; kind: "tab"; text: "Jackpot" }
            GameToggle { control: root.screen.tabNewRecord; kind: "tab"; text: "New record" }
            GameToggle { control: root.screen.tabGuild; kind: "tab"; text: "Guild race" }
        }
        Item {
            anchors { left: parent.left; right: parent.right; top: tabs.bottom; bottom: parent.bottom; margins: Theme.margin; topMargin: Theme.gap }

            Column {
                anchors.centerIn: parent
                spacing: Theme.gap
                GameImage { anchors.horizontalCenter: parent.horizontalCenter; width: 200; height: 200; control: root.screen.imgPool }
                CountingText {
                    anchors.horizontalCenter: parent.horizontalCenter
                    control: root.screen.txtPool
                    baseColour: Theme.gold
                    baseSize: Theme.hugeSize
                    font.weight: Font.Bold
                }
            }
            Flickable {
                anchors.fill: parent
                contentHeight: rows.height
                boundsBehavior: Flickable.StopAtBounds
                clip: true
                GameRows { id: rows; width: parent.width; control: root.screen.rows; spacing: Theme.gap / 2; delegate: RewardRow { controls: cell } }
            }
            WidgetView {
                anchors.fill: parent
                control: root.screen._objMessageForRewardProcessing
                Notice { anchors.centerIn: parent; icon: "ui/clock"; text: "The reward is being processed.\nPlease look again in a moment." }
            }
        }
    }
}
