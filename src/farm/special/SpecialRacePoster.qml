import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.farm

// A race among the stars beside a headline, or beside the countdown that is its control. Its children stand below the words.
WidgetView {
    id: root

    property bool counts: false
    property string headline
    property string hint
    default property alias items: words.data
    readonly property var lines: counts ? control.text.split("\n") : [headline]

    anchors.centerIn: parent
    width: 1840
    height: 600

    GamePanel { anchors.fill: parent }
    Image {
        id: race

        x: Theme.gap
        y: Theme.gap
        width: height * 16 / 9
        height: parent.height - y * 2
        source: "qrc:/assets/pictures/special_race.jpg"
        asynchronous: true
        mipmap: true

        PictureFrame {}
    }
    Column {
        id: words

        anchors { left: race.right; right: parent.right; margins: Theme.margin * 1.5; verticalCenter: parent.verticalCenter }
        spacing: Theme.gap / 2

        Heading { text: root.lines[0]; font.pixelSize: root.counts ? Theme.titleSize : Theme.hugeSize }
        Heading { visible: root.counts; text: root.lines[1] ?? ""; color: Theme.text; font.pixelSize: Theme.hugeSize * 2 }
        Label { width: parent.width; bottomPadding: Theme.gap; text: root.hint; wrapMode: Text.WordWrap; font.pixelSize: Theme.rowSize }
    }
}
