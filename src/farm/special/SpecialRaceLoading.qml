import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.farm

// Turns in the middle of a view until it knows what to show.
WidgetView {
    anchors.centerIn: parent
    width: 132
    height: 132

    Spinner { width: parent.width }
}
