import QtQuick
import Trovenna.stage

// Shows all that stands below its object as a whole screen inside the SceneFrame. It takes no touches there, and
// draws nothing while there is no frame in sight.
Item {
    id: root

    required property var screen  // the controls by name
    required property QtObject placement
    readonly property Item frame: SceneFrames.current

    readonly property Item content: Item {
        parent: root.frame ?? root
        visible: root.visible && root.frame !== null
        enabled: false
        transformOrigin: Item.TopLeft
        scale: root.frame ? Math.max(0.01, Math.min(root.frame.width / 1920, root.frame.height / 1080)) : 1
        width: (root.frame?.width ?? 1920) / scale
        height: (root.frame?.height ?? 1080) / scale
    }
}
