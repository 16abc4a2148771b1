import QtQuick
import Trovenna.controls
import Trovenna.kit

// A row of a ranking, with its RankPlace in the first column.
PlaceRow {
    id: root

    required property QtObject place

    tint: place.parts.imgBackground
    medal: place.parts.imgMedal
    number: place.parts.txtRank

    WidgetView { control: root.place }
}
