import QtQuick
import Trovenna.controls
import Trovenna.kit

MenuWindow {
    id: root
    light: Theme.turf

    back: screen._btnBack
    title: screen._txtTitleWindow
    tools: [
        Figure { y: (parent.height - height) / 2; width: 200; align: Text.AlignHCenter; caption: "Chosen"; control: root.screen.txtTicked },
        GameDropDown { width: 330; control: root.screen.dropDownRegion },
        GameButton { control: root.screen._btnConfirm; text: "Confirm"; implicitWidth: 340 }
    ]

    HorseSheetView { width: parent.width; anchors { top: parent.top; bottom: strip.top; bottomMargin: Theme.gap } control: root.screen.horse }

    HorseStrip { id: strip; lists: [root.screen.stripToFarm, root.screen.stripToGuild]; previous: root.screen._btnPrevious; next: root.screen._btnNext }
}
