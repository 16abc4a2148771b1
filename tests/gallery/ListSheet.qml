import QtQuick
import Trovenna.controls
import Trovenna.view

// Lists and grids: long, short, empty, and while the next page is on its way.
ScreenView {
    id: root

    component Tile: GamePanel {
        color: cell.marked.shown ? Theme.line : Theme.raised
        border.color: cell.marked.shown ? Theme.gold : Theme.line
        GameText {
            anchors { fill: parent; margins: Theme.gap / 2 }
            control: cell.name
            baseAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
        TapArea { anchors.fill: parent; onClicked: cell.pick.Press() }
    }
    component Line: GamePanel {
        color: cell.marked.shown ? Theme.line : Theme.raised
        border.color: cell.marked.shown ? Theme.gold : Theme.line
        GameText {
            anchors { left: parent.left; right: parent.right; margins: Theme.gap; verticalCenter: parent.verticalCenter }
            control: cell.name
        }
        TapArea { anchors.fill: parent; onClicked: cell.pick.Press() }
    }

    Row {
        anchors { fill: parent; margins: Theme.margin }
        spacing: Theme.margin

        GamePanel {
            width: 560
            height: parent.height
            GameList {
                anchors { fill: parent; margins: 12 }
                control: root.screen.races
                delegate: Line { }
            }
        }
        Column {
            spacing: Theme.gap
            GamePanel {
                width: 760
                height: 560
                GameList {
                    anchors { fill: parent; margins: 12 }
                    control: root.screen.horses
                    delegate: Tile { }
                }
            }
            GameList {
                control: root.screen.strip
                width: 760
                height: 140
                delegate: Tile { }
            }
            GamePanel {
                width: 760
                height: 200
                GameList { anchors.fill: parent; control: root.screen.none; emptyText: "No horses for rent" }
            }
        }
        GamePanel {
            width: 380
            height: parent.height
            GameList {
                anchors { fill: parent; margins: 12 }
                control: root.screen.loading
                loading: true
                delegate: Line { }
            }
        }
    }
}
