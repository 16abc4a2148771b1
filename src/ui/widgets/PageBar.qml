import QtQuick
import Trovenna.controls
import Trovenna.view

// The pages of a ButtonPaging.
Item {
    id: root

    required property QtObject control

    implicitWidth: row.width
    implicitHeight: Theme.touch

    Row {
        id: row
        spacing: Theme.gap / 3

        GameButton {
            control: root.control.parts.m_btnPre
            icon: "qrc:/assets/icons/ui/arrow_left.png"
            kind: "quiet"
        }
        Repeater {
            model: 9
            PageButton {
                required property int index
                control: root.control.parts["page" + (index + 1)]
                button: control.parts.m_pgBtn
                label: control.parts.m_txtPage
                current: control.parts.m_objCurrent.shown
            }
        }
        GameButton {
            control: root.control.parts.m_btnNext
            icon: "qrc:/assets/icons/ui/arrow_right.png"
            kind: "quiet"
        }
    }

    transform: link.shift
    ControlLink { id: link; control: root.control; item: root }
}
