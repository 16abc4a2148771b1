import QtQuick
import Trovenna.controls
import Trovenna.kit

// A GuildHorseFarmElement: `delegate: GuildHorseRow { controls: cell }`.
HorseCardView {
    id: root

    required property var controls

    control: controls.card
    aside: facts.visible ? facts.width + Theme.gap / 2 : 0

    GameImage { width: 56; height: 56; control: root.controls.imgStatus }

    data: [
        Column {
            id: facts
            visible: root.controls.txtGuildName.shown
            x: root.width * 0.63
            y: 64
            width: root.width - x - Theme.gap
            spacing: 4

            Figure { width: parent.width; caption: "Guild"; size: Theme.smallSize; smallest: 0.75; control: root.controls.txtGuildName }
            Item {
                width: renter.width
                height: renter.height
                Figure { id: renter; width: root.width * 0.37 - 96; caption: "Renter"; size: Theme.smallSize; smallest: 0.75; control: root.controls.txtRenter }
                Tap { control: root.controls.m_btnShowUserInfo }
            }
        },
        GameButton {
            anchors { right: parent.right; bottom: parent.bottom; margins: 16 }
            control: root.controls.btnCancel
            text: "Unblock"
            kind: "other"
        }
    ]
}
