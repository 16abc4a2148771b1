import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.view

MenuWindow {
    id: root

    readonly property var bar: screen.bar.parts

    property Columns gateTable: Columns {
        width: (root.body.width - root.screen.gates.spacing) / 2
        all: [{ title: "Gate", width: 72, align: Text.AlignHCenter }, { title: "Horse" },
              { title: "Races / rates", width: 210, align: Text.AlignHCenter }, { title: "Gear", width: 128, align: Text.AlignHCenter }]
    }
    property Columns resultTable: Columns {
        width: root.body.width
        all: [{ title: "Place", width: 96, align: Text.AlignHCenter }, { title: "Gate", width: 72, align: Text.AlignHCenter }, { title: "Horse" },
              { title: "Bloodline", width: 170 }, { title: "Races / rates", width: 220, align: Text.AlignHCenter },
              { title: "Gear", width: 240, align: Text.AlignHCenter }, { title: "Exp", width: 90, align: Text.AlignRight },
              { title: "Prize", width: 206, align: Text.AlignRight }, { width: 96 }]
    }

    back: screen.btnBack
    title: screen.txtTitle
    tabs: [
        GameText { height: Theme.touch; control: root.bar.txtStatus; font.weight: Font.Bold; ControlLink { control: root.screen.bar } },
        Item { width: Theme.gap; height: 1 },
        Figure { anchors.verticalCenter: parent.verticalCenter; control: root.bar.txtRegistration; caption: "Closes in"; size: Theme.rowSize },
        GameButton { control: root.screen.btnDelete; icon: "qrc:/assets/icons/ui/trash.png"; kind: "quiet" }  // far from what is pressed often
    ]
    tools: [
        GameText { height: Theme.touch; rightPadding: Theme.gap / 2; control: root.bar.txtNote; baseColour: Theme.gold; baseSize: Theme.rowSize },
        GameButton { control: root.screen.m_raceResult; text: "Result"; kind: "other"; implicitWidth: 190 },
        GameButton { control: root.screen.btnResultDetail; text: "Details"; kind: "other"; implicitWidth: 190 },
        GameButton { control: root.bar.btnCancel; text: "Cancel"; kind: "other"; implicitWidth: 260 },
        GameButton { control: root.bar.btnView; text: "View"; icon: "qrc:/assets/icons/ui/play.png"; implicitWidth: 280 }
    ]

    RaceBannerView { id: banner; width: parent.width; control: root.screen.banner }
    Item {
        id: headings
        anchors { top: banner.bottom }
        height: 50

        TableHeading { visible: root.screen.gates.shown; columns: root.gateTable }
        TableHeading { visible: root.screen.gates.shown; x: root.body.width - width; columns: root.gateTable }
        TableHeading { visible: root.screen.results.shown; columns: root.resultTable }
    }
    GameList {
        anchors { top: headings.bottom; bottom: parent.bottom }
        width: parent.width
        control: root.screen.gates
        delegate: GateRow { controls: cell; table: root.gateTable }
    }
    LoadFailure { retry: root.screen.btnRetry; text: "The race could not be loaded" }
    GameList {
        anchors { top: headings.bottom; bottom: parent.bottom }
        width: parent.width
        control: root.screen.results
        delegate: ResultRow { controls: cell; table: root.resultTable }
    }
}
