import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.profile

// What the horse of a HorseProfile has won. Its children stand in a row below that.
Glass {
    id: root

    required property var horse  // the profile's parts
    default property alias items: row.data

    width: 560
    height: row.y + row.height + (row.height > 0 ? Theme.gap * 2 / 3 : 0)

    data: [
        Figure { x: Theme.gap; y: Theme.gap * 2 / 3; width: 220; control: root.horse.m_textCareer; caption: "Career"; size: Theme.rowSize },
        Figure {
            x: root.width - width - Theme.gap
            y: Theme.gap * 2 / 3
            width: 300
            control: root.horse.m_textHorseWinRate
            caption: "Win rate"
            size: Theme.rowSize
            align: Text.AlignRight
        },
        Row { id: row; x: Theme.gap * 2 / 3; y: 104; spacing: Theme.gap / 2 }
    ]
}
