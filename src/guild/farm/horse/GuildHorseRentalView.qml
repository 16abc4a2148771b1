import QtQuick
import Trovenna.controls
import Trovenna.kit

// A GuildHorseRental.
WidgetView {
    id: root

    implicitWidth: 640
    implicitHeight: 220

    GamePanel { anchors.fill: parent }
    Column {
        x: Theme.gap * 1.25
        anchors.verticalCenter: parent.verticalCenter
        spacing: Theme.gap

        Row {
            spacing: Theme.gap / 2
            Item {
                width: renter.width
                height: renter.height
                Figure { id: renter; width: 300; size: Theme.smallSize; smallest: 0.75; caption: "Renter"; control: root.parts._txtRenter }
                Tap { control: root.parts.m_btnShowRenterInfo }
            }
            Figure { width: 160; size: Theme.smallSize; caption: "Duration"; control: root.parts._txtDuarion }
            Figure { width: 110; size: Theme.smallSize; caption: "Share"; control: root.parts._txtShareIncome }
        }
        Row {
            spacing: Theme.gap / 2
            Figure { width: 300; size: Theme.smallSize; caption: "Start"; control: root.parts._txtStartAt }
            Figure { width: 290; size: Theme.smallSize; caption: "End"; control: root.parts._txtEndAt }
        }
    }
}
