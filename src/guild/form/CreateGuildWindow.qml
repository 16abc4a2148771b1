import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.guild

MenuWindow {
    id: root
    light: Theme.turf

    back: screen._btnBack
    fixedTitle: "CREATE GUILD"
    confirm: screen._btnCreate

    GuildFormView {
        anchors.fill: parent
        control: root.screen.form

        Figure { anchors.verticalCenter: parent.verticalCenter; width: 280; align: Text.AlignRight; caption: "Fee"; control: root.screen._txtCreateGuildFee }
        GameButton { width: 360; control: root.screen._btnCreate; text: "Create" }
    }
}
