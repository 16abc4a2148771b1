import QtQuick
import Trovenna.controls
import Trovenna.economy

PopupView {
    id: root

    panelWidth: 1360

    ItemDetailsView { width: parent.width; control: root.screen.item }
    GameText { width: parent.width; control: root.screen._txtAttention; baseColour: Theme.sky; baseSize: Theme.smallSize; baseAlignment: Text.AlignHCenter }

    buttons: [
        GameButton { control: root.screen.btnClose; text: "CLOSE"; kind: "other"; implicitWidth: 340 },
        GameButton { control: root.screen.btnRemove; text: "REMOVE"; kind: "danger"; implicitWidth: 340 },
        GameButton { control: root.screen.btnRemoveWeapon; text: "REMOVE"; kind: "danger"; implicitWidth: 340 },
        GameButton { control: root.screen.btnChange; text: "CHANGE"; implicitWidth: 340 },
        GameButton { control: root.screen.btnChangeWeapon; text: "CHANGE"; implicitWidth: 340 },
        GameButton { control: root.screen.btnUse; label: root.screen.txtUse; implicitWidth: 340 }
    ]
}
