import QtQuick
import Trovenna.controls
import Trovenna.kit

// A player's picture in a row. With a button, a tap on it shows their card.
Portrait {
    id: root

    required property QtObject button

    width: Theme.touch
    placeholder: "qrc:/assets/pictures/users/default.png"
    frame: tap.pressed ? Theme.gold : Theme.line

    Tap { id: tap; control: root.button }
}
