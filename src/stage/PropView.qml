import QtQuick
import QtQuick3D
import Trovenna.stage

// A painted shape. A second part of it has windows.
Placed {
    id: root

    Model {
        source: `qrc:/models/course/${root.screen.shape.name}.mesh`
        materials: !root.world ? [] : root.screen.shape.name === "marker" ? [root.world.clearPaint] : [root.world.paint, root.world.facade]
    }
}
