import QtQuick
import Trovenna.controls

// A count that the player types, or steps up and down.
Row {
    id: root

    required property QtObject field
    required property QtObject less
    required property QtObject more

    spacing: Theme.gap / 2

    GameButton { control: root.less; icon: "qrc:/assets/icons/ui/minus.png"; kind: "other" }
    GameInput { control: root.field; width: 220; hint: "0" }
    GameButton { control: root.more; icon: "qrc:/assets/icons/ui/plus.png"; kind: "other" }
}
