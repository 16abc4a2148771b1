import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.farm

// Galloping horses beside a headline, or beside the countdown that is its control. Its children stand below the words.
WidgetView {
    id: root

    property bool counts: false
    property string headline
    property string hint
    default property alias items: words.data
    readonly property var lines: counts ? control.text.split("\n") : [headline]

    anchors.centerIn: parent
    width: 1640
    height: 600

    GamePanel { anchors.fill: parent }
    SpecialRaceSunset { id: sky; x: Theme.gap; y: Theme.gap; width: horses.width + Theme.margin; height: parent.height - y * 2 }
    Image {
        id: horses

        anchors { horizontalCenter: sky.horizontalCenter; bottom: sky.bottom; bottomMargin: Theme.gap }
        source: "qrc:/assets/pictures/gallopers.png"
        mipmap: true
    }
    Column {
        id: words

        anchors { left: horses.right; right: parent.right; margins: Theme.margin * 1.5; verticalCenter: parent.verticalCenter }
        spacing: Theme.gap / 2

        Heading { text: root.lines[0]; font.pixelSize: root.counts ? Theme.titleSize : Theme.hugeSize }
        Heading { visible: root.counts; text: root.lines[1] ?? ""; color: Theme.text; font.pixelSize: Theme.hugeSize * 2 }
        Label { width: parent.width; bottomPadding: Theme.gap; text: root.hint; wrapMode: Text.WordWrap; font.pixelSize: Theme.rowSize }
    }
}
