import QtQuick
import Trovenna.controls
import Trovenna.kit

ScreenView {
    id: root

    confirm: screen.m_btnClose

    WidgetView {
        anchors.centerIn: parent
        width: 1872
        height: 670
        control: root.screen.scaleTarget

        GamePanel { anchors.fill: parent }
        HorseSheetView { anchors.fill: parent; control: root.screen.m_dataContainer }
        WidgetView {
            anchors.fill: parent
            control: root.screen.m_panelLoading

            Spinner { anchors.centerIn: parent; width: 132; visible: !root.screen.m_btnRetry.shown }
            LoadFailure { retry: root.screen.m_btnRetry; text: "The horse could not be loaded" }
        }
        GameButton {
            anchors { right: parent.right; top: parent.top; margins: Theme.gap * 0.75 }
            control: root.screen.m_btnClose
            icon: "qrc:/assets/icons/ui/close.png"
            kind: "other"
        }
    }
}
