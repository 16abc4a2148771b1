import QtQuick
import Trovenna.controls

// A guild's logo: a shield, or a picture that its master has sent.
GameImage {
    placeholder: "qrc:/assets/pictures/guilds/default.png"
    height: width
}
