import QtQuick
import Trovenna.stage

// The place in a panel where another scene is shown: see SceneInset. There is one at a time.
Item {
    id: root

    clip: true
    Component.onCompleted: SceneFrames.current = root
    onVisibleChanged: if (visible) SceneFrames.current = root
}
