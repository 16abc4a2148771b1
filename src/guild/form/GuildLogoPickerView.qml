import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.guild

// A GuildLogoPicker: the logo large, and the choices under it.
WidgetView {
    id: root

    implicitWidth: 600

    GamePanel { anchors.fill: parent }
    Column {
        anchors.centerIn: parent
        width: parent.width - Theme.gap * 3
        spacing: Theme.gap * 1.5

        GuildEmblem { anchors.horizontalCenter: parent.horizontalCenter; width: 340; control: root.parts._imgGuildLogo }
        GameRows {
            width: parent.width
            control: root.parts.choices
            layout: "grid"
            columns: 4
            spacing: Theme.gap / 2
            delegate: Surface {
                height: width
                button: cell._btn
                selected: chosen.visible
                opacity: cell._btn.interactable ? 1 : 0.45

                GameImage { anchors { fill: parent; margins: Theme.gap / 2 } control: cell._imgGuildLogo }
                Spinner { anchors.centerIn: parent; width: 56; visible: cell._imgGuildLogo.source === "" }
                Mark { id: chosen; anchors { right: parent.right; bottom: parent.bottom; margins: 6 } control: cell.objChosen; name: "ui/check"; size: 32 }
            }
        }
        GameButton {
            width: parent.width
            control: root.parts._btnUploadAvatar
            kind: "other"
            icon: "qrc:/assets/icons/ui/upload.png"
            text: "Upload a picture"
        }
    }
}
