import QtQuick
import Trovenna.controls
import Trovenna.kit

MenuWindow {
    id: root

    back: screen.btnBack
    fixedTitle: "SELECT HORSE"
    tabs: [
        GameButton { control: root.screen.btnRaceList; text: "Races"; icon: "qrc:/assets/icons/ui/menu.png"; kind: "other"; implicitWidth: 250 },
        Item { width: Theme.gap / 2; height: 1 },
        GateLabel { anchors.verticalCenter: parent.verticalCenter; control: root.screen.gateElement; size: 64 },
        GameText { height: Theme.touch; leftPadding: Theme.gap; control: root.screen.txtIndex; baseColour: Theme.muted }
    ]
    tools: [
        GameDropDown { width: 330; control: root.screen.dropDownRegion },
        GameButton { control: root.screen.btnSelect; text: "Join race"; implicitWidth: 340 }
    ]

    HorseSheetView {
        rates: "1st - won"
        id: sheet
        anchors { top: parent.top; bottom: strip.top; bottomMargin: Theme.gap }
        width: parent.width
        control: root.screen.sheet
    }
    WidgetView {
        anchors.fill: sheet
        control: root.screen.m_panelNotThing
        Notice { anchors.centerIn: parent; icon: "ui/horse"; text: "None of your horses can run in this race" }
    }
    HorseStrip { id: strip; lists: [root.screen.strip]; previous: root.screen.btnPrevious; next: root.screen.btnNext }
}
