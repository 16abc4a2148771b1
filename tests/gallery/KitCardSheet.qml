import QtQuick
import Trovenna.controls
import Trovenna.kit

MenuWindow {
    id: root

    back: screen.btnBack
    fixedTitle: "Cards"

    Column {
        spacing: Theme.gap
        Row {
            spacing: Theme.gap
            HorseCardView { control: root.screen.horse0; CoinAmount { control: root.screen.txtPrice; currency: "ORVA_NEW" } }
            HorseCardView { control: root.screen.horse1 }
            HorseCardView { control: root.screen.horse2; selected: true }
        }
        Row {
            spacing: Theme.gap
            Repeater {
                model: 6
                ItemCardView { required property int index; control: root.screen["item" + index] }
            }
        }
        GameRows { width: 900; spacing: 8; control: root.screen.rewards; delegate: RewardRow { controls: cell } }
    }
}
