import QtQuick
import Trovenna.economy

ItemChoiceView {
    emptyText: "You have no booster that fits.\nThe shop sells them."
    card: DopingCard { controls: cell }
}
