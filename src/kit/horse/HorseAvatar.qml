import QtQuick
import Trovenna.controls
import Trovenna.kit

// A HorseAvatarUIController: a square portrait in a thin frame.
WidgetView {
    id: root

    property color frame: Theme.line

    implicitWidth: 256
    implicitHeight: width

    GameImage { anchors.fill: parent; control: root.parts._imgBodyAvatar; placeholder: "qrc:/assets/pictures/horses/default.png" }
    GameImage { anchors.fill: parent; control: root.parts._imgShoesAvatar }
    GameImage { anchors.fill: parent; control: root.parts._imgArmorLegAvatar }
    GameImage { anchors.fill: parent; control: root.parts._imgArmorBodyAvatar }
    GameImage { anchors.fill: parent; control: root.parts._imgGlassAvatar }
    GameImage { anchors.fill: parent; control: root.parts._imgArmorHeadAvatar }
    PictureFrame { colour: root.frame }
}
