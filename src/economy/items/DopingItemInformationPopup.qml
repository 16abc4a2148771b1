import QtQuick
import Trovenna.controls
import Trovenna.economy

PopupView {
    id: root

    panelWidth: 1360

    ItemDetailsView { width: parent.width; control: root.screen.item }
    GameText { width: parent.width; control: root.screen._txtAttention; baseColour: Theme.sky; baseSize: Theme.smallSize; baseAlignment: Text.AlignHCenter }

    buttons: [
        GameButton { control: root.screen.btnClose; text: "Close"; kind: "other"; implicitWidth: 340 },
        GameButton { control: root.screen.btnRemove; text: "Remove"; kind: "danger"; implicitWidth: 340 },
        GameButton { control: root.screen.btnRemoveWeapon; text: "Remove"; kind: "danger"; implicitWidth: 340 },
        GameButton { control: root.screen.btnChange; text: "Change"; implicitWidth: 340 },
        GameButton { control: root.screen.btnChangeWeapon; text: "Change"; implicitWidth: 340 },
        GameButton { control: root.screen.btnUse; label: root.screen.txtUse; implicitWidth: 340 }
    ]
}
