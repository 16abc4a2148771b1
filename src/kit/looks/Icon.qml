import QtQuick
import Trovenna.controls
import Trovenna.kit

// One of the game's icons, by its path below assets/icons: "ui/back".
Image {
    property string name
    property int size: 48

    width: size
    height: size
    source: name !== "" ? "qrc:/assets/icons/" + name + ".png" : ""
    fillMode: Image.PreserveAspectFit
    mipmap: true
}
