import QtQuick
import Trovenna.controls
import Trovenna.devscenes

PreviewView {
    id: root

    title: "Showcase"
    hint: "The gallop at a fifth of its speed. Drag to walk around it."
    buttons: GameButton { control: root.screen.btnNext; text: "Race" }
}
