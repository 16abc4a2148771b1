import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.guild

// A GuildForm. Its children stand in the lower right corner, as its buttons.
WidgetView {
    id: root

    default property alias buttons: foot.data

    GuildLogoPickerView { id: logo; height: parent.height; control: root.parts.logo }
    GamePanel {
        anchors { left: logo.right; leftMargin: Theme.gap; right: parent.right }
        height: parent.height

        Item {
            anchors { fill: parent; margins: Theme.gap * 1.5 }

            GameInput {
                id: name
                anchors { left: parent.left; right: tag.left; rightMargin: Theme.gap }
                control: root.parts._ipfGuildName
                title: "Guild name"
                hint: "3 to 20 characters"
            }
            GameInput { id: tag; anchors.right: parent.right; width: 280; control: root.parts._ipfGuildTag; title: "Tag"; hint: "ABC" }
            GameTextArea {
                anchors { top: name.bottom; topMargin: Theme.gap; bottom: error.top }
                width: parent.width
                control: root.parts._ipfGuildDescription
                title: "Description"
                hint: "Tell others about your guild, in 50 characters or more"
            }
            GameText {
                id: error
                anchors.bottom: races.top
                width: parent.width
                height: 56
                control: root.parts._txtErrorMessageInputGuild
                baseColour: Theme.danger
                baseSize: Theme.smallSize
            }
            GameInput { id: races; anchors.bottom: policy.top; width: 360; control: root.parts._ipfTotalRace; title: "Races needed to join"; hint: "0" }
            GameToggle {
                anchors { left: races.right; leftMargin: Theme.margin; bottom: races.bottom }
                control: root.parts._toggleNeedApproval
                kind: "switch"
                text: "Joining needs approval"
            }
            Row {
                id: policy
                anchors.bottom: foot.top
                height: Theme.touch

                GameToggle { width: Theme.touch * 0.8; control: root.parts._toggleSystemPolicy }
                GameText { height: parent.height; control: root.parts._tmpTextHyperLink }
            }
            GameText { anchors.verticalCenter: foot.verticalCenter; control: root.parts.txtFeeWarning; baseColour: Theme.danger; baseSize: Theme.smallSize }
            Row { id: foot; anchors { right: parent.right; bottom: parent.bottom } height: Theme.touch; spacing: Theme.gap }
        }
    }
}
