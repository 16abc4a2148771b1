import QtQuick
import Trovenna.controls
import Trovenna.kit

// One picture of a horse or a player, in a thin frame.
GameImage {
    property alias frame: border.colour

    placeholder: "qrc:/assets/pictures/horses/default.png"
    fillMode: Image.PreserveAspectCrop
    height: width
    PictureFrame { id: border }
}
