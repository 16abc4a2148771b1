import QtQuick
import Trovenna.controls
import Trovenna.kit

MenuWindow {
    id: root

    component Strip: PagedListView {
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom; leftMargin: Theme.touch + Theme.gap / 2; rightMargin: Theme.touch + Theme.gap / 2 }
        height: 176
        emptyText: ""
        emptyIcon: ""
    }

    back: screen._btnBack
    title: screen._txtTitleWindow
    tools: [
        Figure { y: (parent.height - height) / 2; width: 200; align: Text.AlignHCenter; caption: "Chosen"; control: root.screen.txtTicked },
        GameDropDown { width: 330; control: root.screen.dropDownRegion },
        GameButton { control: root.screen._btnConfirm; text: "Confirm"; implicitWidth: 340 }
    ]

    HorseSheetView { width: parent.width; anchors { top: parent.top; bottom: strip.top; bottomMargin: Theme.gap } control: root.screen.horse }

    GameButton { anchors.verticalCenter: strip.verticalCenter; control: root.screen._btnPrevious; icon: "qrc:/assets/icons/ui/arrow_left.png"; kind: "other" }
    Strip { id: strip; control: root.screen.stripToFarm; delegate: HorsePick { controls: cell } }
    Strip { control: root.screen.stripToGuild; delegate: HorsePick { controls: cell } }
    GameButton { anchors { right: parent.right; verticalCenter: strip.verticalCenter } control: root.screen._btnNext; icon: "qrc:/assets/icons/ui/arrow_right.png"; kind: "other" }
}
