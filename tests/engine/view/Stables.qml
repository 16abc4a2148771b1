import QtQuick
import Trovenna.controls

ScreenView {
    id: root

    component Stall: Item {
        implicitWidth: 200
        implicitHeight: cell.name.text.length * 10
        GameText { control: cell.name; anchors.fill: parent }
        GameRows { control: cell.notes; delegate: GameText { control: cell.text } }
        Loader { active: cell.extra !== undefined; sourceComponent: GameText { control: cell.extra } }
    }

    GameRows { control: root.screen.column; width: 600; spacing: 5; delegate: Stall {} }
    GameRows { control: root.screen.row; layout: "row"; spacing: 5; delegate: Stall {} }
    GameRows { control: root.screen.grid; layout: "grid"; width: 605; spacing: 5; delegate: Stall {} }
    GameRows { control: root.screen.flow; layout: "flow"; width: 500; spacing: 5; delegate: Stall {} }
    GameList { control: root.screen.list; anchors.fill: parent; delegate: GameText { control: cell.name } }
    Loader { active: root.screen.extra !== undefined; sourceComponent: GameText { control: root.screen.extra } }
}
