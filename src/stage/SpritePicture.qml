import QtQuick
import QtQuick3D
import Trovenna.view

// A sprite as a texture; a clear one for none.
Texture {
    id: root

    property string address
    readonly property bool isFile: address === "" || address.startsWith("qrc:")  // all who show it share it
    readonly property SpriteTexture loaded: SpriteTexture { source: root.isFile ? "" : root.address }

    source: isFile ? address || "qrc:/models/horse/clear.png" : ""
    textureData: isFile ? null : loaded
    generateMipmaps: isFile
    mipFilter: isFile ? Texture.Nearest : Texture.None
}
