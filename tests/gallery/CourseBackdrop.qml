import QtQuick
import Trovenna.controls

// Stands in for the 3D view behind the panels of a race.
ScreenView {
    Image { anchors.fill: parent; source: "qrc:/assets/pictures/courses/TOKYO.jpg"; fillMode: Image.PreserveAspectCrop }
}
