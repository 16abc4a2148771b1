import QtQuick
import Trovenna.controls
import Trovenna.devscenes

PreviewView {
    id: root

    title: "Test"
    hint: "Choose a mover, and drag with the left button."
    buttons: [
        GameDropDown { control: root.screen.mover },
        GameButton { control: root.screen.btnMaterial; kind: "other"; text: "Next material" },
        GameButton { control: root.screen.btnModel; text: "Model" }
    ]
}
