import QtQuick
import QtQuick3D

// The sky and what stands on the horizon. Keep it around the camera.
Node {
    id: sky

    property string picture: "skyDay"
    property string horizon: "woods"    // none when empty
    property color light: "white"       // on the horizon
    property bool below: false          // the sky also shows below

    component Paint: PrincipledMaterial {
        property alias file: picture.source
        lighting: PrincipledMaterial.NoLighting
        cullMode: Material.NoCulling
        baseColorMap: Texture { id: picture; tilingModeVertical: Texture.ClampToEdge; generateMipmaps: true; mipFilter: Texture.Linear }
    }

    scale: Qt.vector3d(1150, 1150, 1150)
    Model {
        source: "qrc:/models/course/sky.mesh"
        materials: Paint { file: `qrc:/models/course/${sky.picture}.jpg` }
    }
    Model {
        visible: sky.below
        source: "qrc:/models/course/sky.mesh"
        scale.y: -1
        materials: Paint { file: `qrc:/models/course/${sky.picture}.jpg` }
    }
    Model {
        visible: sky.horizon !== ""
        source: "qrc:/models/course/horizon.mesh"
        materials: Paint {
            file: sky.horizon === "" ? "" : `qrc:/models/course/${sky.horizon}.png`
            baseColor: sky.light
            alphaMode: PrincipledMaterial.Blend
        }
    }
}
