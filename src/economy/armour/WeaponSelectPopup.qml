import QtQuick
import Trovenna.economy
import Trovenna.kit

ItemChoiceView {
    emptyText: "You have nothing to wear here.\nThe shop sells armor and skins."
    card: ItemCardView { control: cell.card }
}
