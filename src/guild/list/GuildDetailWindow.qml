import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.guild

MenuWindow {
    id: root
    light: Theme.turf

    component Section: GamePanel {
        property alias title: name.text
        Heading { id: name; x: Theme.gap * 1.5; y: Theme.gap }
    }
    component Count: GuildCount { width: (counts.width - counts.spacing * 3) / 4 }
    component Rate: Item {
        id: rate
        property string caption
        required property QtObject figure
        required property QtObject bar
        property color colour: Theme.gold
        width: (counts.width - Theme.margin) / 2
        height: 72

        Caption { height: 44; text: rate.caption }
        GameText { anchors.right: parent.right; height: 44; control: rate.figure; font.weight: Font.DemiBold }
        GameBar { anchors.bottom: parent.bottom; width: parent.width; control: rate.bar; colour: rate.colour }
    }

    back: screen.btnBack
    title: screen.txtTitle
    tools: [
        GameButton { control: root.screen.btnPutHorseToGuildFarm; kind: "other"; icon: "qrc:/assets/icons/ui/horse.png"; text: "Guild Farm" },
        GameButton { control: root.screen.btnRanking; kind: "other"; icon: "qrc:/assets/icons/ui/ranking.png"; text: "Ranking" }
    ]

    GuildInformationView { id: guild; height: parent.height; control: root.screen.informationElement }
    Item {
        id: side
        readonly property bool hasFoot: root.screen.btnJoinGuild.shown || root.screen.btnApplyGuild.shown || root.screen.objConditionOfJoin.shown
        readonly property real sectionHeight: (height - Theme.gap - (hasFoot ? Theme.touch + Theme.gap : 0)) / 2
        anchors { left: guild.right; leftMargin: Theme.gap; right: parent.right }
        height: parent.height

        Section {
            title: "Race results"
            width: parent.width
            height: side.sectionHeight

            Column {
                anchors { centerIn: parent; verticalCenterOffset: Theme.gap * 1.25 }
                spacing: Theme.gap

                Row {
                    id: counts
                    width: side.width - Theme.gap * 3
                    spacing: Theme.gap * 2 / 3

                    Count { icon: "ui/finish"; caption: "Races"; control: root.screen.txtTotalRace }
                    Count { icon: "rank/rank_1"; caption: "1st"; control: root.screen.txtFirstCount }
                    Count { icon: "rank/rank_2"; caption: "2nd"; control: root.screen.txtSecondCount }
                    Count { icon: "rank/rank_3"; caption: "3rd"; control: root.screen.txtThirdCount }
                }
                Row {
                    spacing: Theme.margin

                    Rate { caption: "Win rate"; figure: root.screen.txtWinRate; bar: root.screen.winProgress }
                    Rate { caption: "Place rate"; figure: root.screen.txtPlaceRate; bar: root.screen.placeProgress; colour: Theme.turf }
                }
            }
        }
        Section {
            id: revenue
            title: "Revenue"
            y: side.sectionHeight + Theme.gap
            width: parent.width - 370
            height: side.sectionHeight

            Grid {
                anchors { left: parent.left; leftMargin: Theme.gap * 1.5; verticalCenter: parent.verticalCenter; verticalCenterOffset: Theme.gap * 1.25 }
                columns: 2
                columnSpacing: Theme.margin
                rowSpacing: Theme.margin

                CoinAmount { control: root.screen.txtPrizeOrva; currency: "ORVA_NEW"; size: Theme.headSize - 4; room: (revenue.width - 260) / 2 }
                CoinAmount { control: root.screen.txtPrizeTalin; currency: "TALIN_NEW"; size: Theme.headSize - 4; room: (revenue.width - 260) / 2 }
                CoinAmount { control: root.screen.txtPrizeZomi; currency: "ZOMI"; size: Theme.headSize - 4; room: (revenue.width - 260) / 2 }
                CoinAmount { control: root.screen.txtPrizeTalinOld; currency: "TALIN"; size: Theme.headSize - 4; room: (revenue.width - 260) / 2 }
            }
        }
        Section {
            title: "Income"
            anchors { left: revenue.right; leftMargin: Theme.gap; right: parent.right; top: revenue.top; bottom: revenue.bottom }

            Column {
                anchors { left: parent.left; leftMargin: Theme.gap * 1.5; verticalCenter: parent.verticalCenter; verticalCenterOffset: Theme.gap * 1.25 }
                spacing: Theme.gap

                Figure { width: 290; caption: "Horse's owner"; control: root.screen.txtIncomeOwner; size: Theme.headSize }
                Figure { width: 290; caption: "Renting member"; control: root.screen.txtIncomeMember; size: Theme.headSize }
            }
        }
        GameGroup {
            anchors.bottom: parent.bottom
            control: root.screen.objConditionOfJoin

            Row {
                height: Theme.touch
                leftPadding: Theme.gap
                spacing: Theme.gap / 2

                Icon { anchors.verticalCenter: parent.verticalCenter; name: "ui/finish" }
                Label { height: parent.height; text: "Races needed to join:"; font.pixelSize: Theme.textSize }
                GameText { height: parent.height; control: root.screen.txtCondition; baseColour: Theme.gold; font.weight: Font.Bold }
            }
        }
        GameButton {
            anchors { right: parent.right; bottom: parent.bottom }
            width: 420
            control: root.screen.btnJoinGuild
            text: control.interactable ? "Join" : "Guild is full"
        }
        GameButton { anchors { right: parent.right; bottom: parent.bottom } width: 420; control: root.screen.btnApplyGuild; text: "Apply" }
    }
}
