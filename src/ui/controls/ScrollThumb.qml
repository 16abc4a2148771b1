import QtQuick

// Tells that a view holds more than it shows, and where it stands. It lies at the right edge of its parent.
Rectangle {
    required property Flickable flickable

    x: parent.width - width
    y: (flickable.height - height) * Math.max(0, Math.min(1, flickable.contentY / Math.max(1, flickable.contentHeight - flickable.height)))
    width: 8
    height: Math.max(Theme.margin, flickable.height * flickable.height / Math.max(flickable.height, flickable.contentHeight, 1))
    radius: width / 2
    visible: flickable.contentHeight > flickable.height + 1
    color: Theme.line
}
