import QtQuick
import Trovenna.controls
import Trovenna.kit

// Opens the search of a RaceBrowser, and shows what it is searched for.
GameButton {
    required property QtObject races

    control: races.parts.btnSearch
    label: races.parts.txtSearch
    text: "Search"
    icon: "qrc:/assets/icons/ui/search.png"
    kind: "other"
}
