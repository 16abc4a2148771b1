import QtQuick
import Trovenna.controls
import Trovenna.kit

// The names of a table's columns, where a column that is aligned right may have an `icon` before its name.
TableHeading {
    id: root

    Repeater {
        model: root.columns.all.length

        Icon {
            required property int index

            visible: !root.bare
            x: root.columns.places[index].x + root.columns.places[index].width - title.implicitWidth - size - 8
            anchors.verticalCenter: parent.verticalCenter
            name: root.columns.all[index].icon ?? ""
            size: 40

            Caption { id: title; visible: false; text: root.columns.all[parent.index].title ?? "" }
        }
    }
}
