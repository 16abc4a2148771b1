import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.guild

// Edit, or Cancel and Save, of a GuildSetting.
Row {
    id: root

    required property var parts

    spacing: Theme.gap

    GameButton { width: 360; control: root.parts.btnEdit; text: "Edit" }
    GameButton { width: 280; control: root.parts.btnCancel; text: "Cancel"; kind: "other" }
    GameButton { width: 360; control: root.parts.btnSave; text: "Save" }
}
