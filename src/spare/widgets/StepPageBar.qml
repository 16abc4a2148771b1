import QtQuick
import Trovenna.controls
import Trovenna.view
import Trovenna.widgets

// The pages of a CustomPagingUI.
Item {
    id: root

    required property QtObject control

    implicitWidth: row.width
    implicitHeight: Theme.touch

    component Page: PageButton {
        button: control.parts._btnClick
        label: control.parts._textPageNum
        current: control.parts._objSelected.shown
    }
    component Dots: GameGroup {
        Label {
            width: Theme.touch / 2
            height: Theme.touch
            horizontalAlignment: Text.AlignHCenter
            text: "..."
            font.pixelSize: Theme.textSize
        }
    }

    Row {
        id: row
        spacing: Theme.gap / 3

        GameButton {
            control: root.control.parts._btnPrevious
            icon: "qrc:/assets/icons/ui/arrow_left.png"
            kind: "quiet"
        }
        Page { control: root.control.parts._pagingButton_1stPage }
        Dots { control: root.control.parts._goLeftSymbolOfMorePage }
        Page { control: root.control.parts._pagingButton_2ndPage }
        Page { control: root.control.parts._pagingButton_3rdPage }
        Page { control: root.control.parts._pagingButton_4thPage }
        Dots { control: root.control.parts._goRightSymbolOfMorePage }
        Page { control: root.control.parts._pagingButton_5thPage }
        GameButton {
            control: root.control.parts._btnNext
            icon: "qrc:/assets/icons/ui/arrow_right.png"
            kind: "quiet"
        }
    }

    transform: link.shift
    ControlLink { id: link; control: root.control; item: root }
}
