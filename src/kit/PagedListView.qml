import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.widgets

// A PagedList: its rows, its page bar, and how it looks while it loads, is empty or has failed.
WidgetView {
    id: root

    property alias delegate: list.delegate
    property string emptyText: "Nothing here yet"
    property string emptyIcon: "ui/horseshoe"
    property bool paged: parts.bar.shown
    readonly property bool bare: parts.rows.count === 0

    GameList {
        id: list
        control: root.parts.rows
        anchors { fill: parent; bottomMargin: root.paged ? Theme.touch + Theme.gap * 2 / 3 : 0 }
    }
    Loader {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
        active: root.paged
        visible: root.paged
        onLoaded: active = true  // made when it is first needed, and kept
        sourceComponent: PageBar { control: root.parts.bar }
    }
    Loader {
        x: root.bare ? (parent.width - width) / 2 : parent.width - width - Theme.gap
        y: root.bare ? (parent.height - height) / 2 : parent.height - height
        active: root.control.loading
        visible: root.control.loading
        onLoaded: active = true
        sourceComponent: Spinner { width: root.bare ? 132 : 84 }
    }
    Notice {
        id: notice
        anchors { centerIn: parent; verticalCenterOffset: root.control.failed || root.control.narrowed ? -Theme.touch / 2 : 0 }
        visible: root.bare && (root.control.failed || root.control.empty && (root.emptyText !== "" || root.control.narrowed))
        icon: root.control.failed ? "ui/warning" : root.emptyIcon
        colour: root.control.failed ? Theme.danger : Theme.sky
        text: root.control.failed ? "The list could not be loaded"
            : root.control.narrowed ? root.emptyText.split("\n")[0] + "\nA filter or a search is on. There may be more without it." : root.emptyText
    }
    Loader {
        x: (parent.width - width) / 2
        y: notice.y + notice.height + Theme.gap
        active: notice.visible && root.control.empty && root.control.narrowed
        sourceComponent: GameButton { control: root.parts.btnShowAll; text: "Show all"; kind: "other" }
    }
    GameButton {
        control: root.parts.btnRetry
        x: root.bare ? (parent.width - width) / 2 : parent.width - width
        y: root.bare ? notice.y + notice.height + Theme.gap : parent.height - height
        icon: "qrc:/assets/icons/ui/refresh.png"
        text: "Try again"
        kind: "other"
    }
}
