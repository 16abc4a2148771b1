import QtQuick
import QtQuick3D
import Trovenna.stage

// For scenery with a picture on it.
Paint {
    id: root

    property string file  // below assets/models
    property bool shrinks: true  // it is also seen from afar
    property TextureInput picture: TextureInput {
        texture: Texture {
            source: root.file === "" ? "" : "qrc:/models/" + root.file
            generateMipmaps: root.shrinks
            mipFilter: root.shrinks ? Texture.Nearest : Texture.None
        }
    }

    fragmentShader: "qrc:/Trovenna/stage/shaders/pictured.frag"
}
