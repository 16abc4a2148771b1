import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.guild

// A paged list of GuildMemberElements under its heading.
Item {
    id: root

    property alias control: list.control
    property alias emptyText: list.emptyText
    property alias emptyIcon: list.emptyIcon
    property alias withHorses: table.withHorses

    GuildMemberColumns { id: table; width: root.width }
    TableHeading { id: heading; bare: list.bare; visible: list.control.shown; columns: table }
    PagedListView {
        id: list
        anchors { top: heading.bottom; bottom: parent.bottom }
        width: parent.width
        emptyIcon: "ui/users"
        delegate: GuildMemberRow { member: cell; columns: table }
    }
}
