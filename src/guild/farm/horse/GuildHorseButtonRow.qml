import QtQuick
import Trovenna.controls
import Trovenna.kit

// A GuildHorseButtons. Never more than four are shown.
WidgetView {
    id: root

    component Deed: GameButton {
        kind: "other"
        textSize: Theme.smallSize
    }

    implicitWidth: row.width
    implicitHeight: Theme.touch

    Row {
        id: row
        spacing: Theme.gap / 2

        Deed { control: root.parts.btnSendBlacklist; text: "Send to blacklist"; kind: "danger"; implicitWidth: 300 }
        Deed { control: root.parts.btnRemoveFromGuild; text: "Remove from guild"; implicitWidth: 320 }
        Deed { control: root.parts._btnWithDrawFromGuild; text: "Withdraw from guild"; implicitWidth: 340 }
        Deed { control: root.parts._btnCancelLending; text: "Cancel lending"; implicitWidth: 270 }
        Deed { control: root.parts._btnCancelRenting; text: "Cancel renting"; implicitWidth: 270 }
        Deed { control: root.parts._btnLendingSetting; text: "Lending setting"; kind: "main" }
        Deed { control: root.parts._btnBorrow; text: "Borrow"; kind: "main" }
        Deed { control: root.parts._btnWithDrawToWallet; text: "Withdraw to wallet"; kind: "main" }
    }
}
