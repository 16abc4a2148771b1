import QtQuick
import QtQuick3D

// A post beside the track that tells the metres left.
Node {
    id: post
    property int distance: 200
    property color light: "white"

    Model {
        source: "qrc:/models/course/post.mesh"
        materials: PrincipledMaterial { lighting: PrincipledMaterial.NoLighting; baseColor: post.light }
    }
    Model {
        source: "#Cube"
        y: 4.7
        scale: Qt.vector3d(0.002, 0.011, 0.022)
        materials: PrincipledMaterial {
            lighting: PrincipledMaterial.NoLighting
            baseColor: post.light
            baseColorMap: Texture {
                sourceItem: Rectangle {
                    width: 128; height: 64
                    color: "#c62828"
                    Text {
                        anchors.centerIn: parent
                        text: post.distance
                        color: "white"
                        font { pixelSize: 52; bold: true }
                    }
                }
            }
        }
    }
}
