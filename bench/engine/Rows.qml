import QtQuick
import Trovenna.controls

ScreenView {
    id: root
    GameList {
        anchors.fill: parent
        control: root.screen.rows
        delegate: Row {
            GameText { width: 120; control: cell.text0 }
            GameText { width: 120; control: cell.text1 }
            GameText { width: 120; control: cell.text2 }
            GameText { width: 120; control: cell.text3 }
            GameText { width: 120; control: cell.text4 }
            GameText { width: 120; control: cell.text5 }
            GameText { width: 120; control: cell.text6 }
            GameText { width: 120; control: cell.text7 }
            GameText { width: 120; control: cell.text8 }
            GameText { width: 120; control: cell.text9 }
            GameText { width: 120; control: cell.text10 }
            GameText { width: 120; control: cell.text11 }
            GameText { width: 120; control: cell.text12 }
            GameText { width: 120; control: cell.text13 }
            GameText { width: 120; control: cell.text14 }
        }
    }
}
