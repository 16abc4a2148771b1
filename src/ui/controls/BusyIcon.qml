import QtQuick
import Trovenna.controls
import QtQuick.Shapes

// Two arcs that run around each other. Whoever shows it turns it.
Item {
    id: root
    property color colour: Theme.gold
    implicitWidth: 140
    implicitHeight: 140

    Shape {
        anchors.fill: parent
        layer { enabled: true; samples: 4 }
        ShapePath {
            strokeColor: root.colour
            strokeWidth: root.width / 12
            fillColor: "transparent"
            capStyle: ShapePath.RoundCap
            PathAngleArc {
                centerX: root.width / 2; centerY: root.height / 2
                radiusX: root.width * 0.42; radiusY: root.height * 0.42
                startAngle: 0; sweepAngle: 130
            }
        }
        ShapePath {
            strokeColor: Qt.rgba(root.colour.r, root.colour.g, root.colour.b, 0.45)
            strokeWidth: root.width / 12
            fillColor: "transparent"
            capStyle: ShapePath.RoundCap
            PathAngleArc {
                centerX: root.width / 2; centerY: root.height / 2
                radiusX: root.width * 0.42; radiusY: root.height * 0.42
                startAngle: 180; sweepAngle: 130
            }
        }
    }
}
