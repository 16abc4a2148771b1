import QtQuick
import Trovenna.stage

// Holds what stands below its object at the object's place.
StageNode {
    readonly property QtObject place: screen.place

    position: place.position3d
    rotation: place.rotation3d
    scale: place.scale3d
}
