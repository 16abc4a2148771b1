import QtQuick
import Trovenna.controls
import Trovenna.kit

// An icon that its control shows and hides.
WidgetView {
    property alias name: icon.name
    property alias size: icon.size

    implicitWidth: size
    implicitHeight: size
    Icon { id: icon }
}
