import QtQuick
import Trovenna.controls
import Trovenna.kit

// A GuildHorseCareer.
WidgetView {
    id: root

    component Count: Figure {
        width: parent.width / 4
        size: Theme.smallSize
    }
    component Rate: Item {
        id: rate

        required property QtObject figure
        required property QtObject bar
        property string caption
        property color colour

        width: parent.width
        height: 40

        Caption { height: parent.height; text: rate.caption }
        GameBar {
            anchors { left: parent.left; right: parent.right; leftMargin: 104; rightMargin: 124; verticalCenter: parent.verticalCenter }
            control: rate.bar
            colour: rate.colour
        }
        GameText { anchors.right: parent.right; height: parent.height; control: rate.figure; baseSize: Theme.smallSize; font.weight: Font.DemiBold }
    }

    implicitWidth: 470
    implicitHeight: 220

    GamePanel { anchors.fill: parent }
    Column {
        anchors.centerIn: parent
        width: root.width - Theme.gap * 2.5
        spacing: 6

        Row {
            width: parent.width
            bottomPadding: 6
            Count { caption: "Races"; control: root.parts._txtTotalRace }
            Count { caption: "1st"; align: Text.AlignRight; control: root.parts._txtFirstCount }
            Count { caption: "2nd"; align: Text.AlignRight; control: root.parts._txtSecondCount }
            Count { caption: "3rd"; align: Text.AlignRight; control: root.parts._txtThirdCount }
        }
        Rate { caption: "Win"; colour: Theme.gold; figure: root.parts._txtWinRate; bar: root.parts._imgWinProgress }
        Rate { caption: "Place"; colour: Theme.turf; figure: root.parts._txtPlaceRate; bar: root.parts._imgPlaceProgress }
    }
}
