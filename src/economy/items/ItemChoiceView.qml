import QtQuick
import Trovenna.controls
import Trovenna.kit

// A popup in which the player picks one card, looks at it, and uses it.
PopupView {
    id: root

    property alias card: list.delegate
    property alias emptyText: list.emptyText

    panelWidth: 1560
    title: screen.txtTitle

    PagedListView { id: list; width: parent.width; height: 660; control: root.screen.scrollView; emptyIcon: "ui/bag" }

    buttons: [
        GameButton { control: root.screen.btnClose; text: "Close"; kind: "other"; implicitWidth: 340 },
        GameButton { control: root.screen.btnView; text: "View"; kind: "other"; implicitWidth: 340 },
        GameButton { control: root.screen.btnUse; text: "Use"; implicitWidth: 340 }
    ]
}
