import QtQuick
import Trovenna.controls
import Trovenna.devscenes

PreviewView {
    id: root

    title: "Trials"
    hint: "A, D: next and previous effect. The socket trials write to the log."
    buttons: [
        GameButton { control: root.screen.btnPreEffect; kind: "other"; icon: "qrc:/assets/icons/ui/arrow_left.png" },
        GameText { control: root.screen.txtCurrentEffect; width: 260; height: Theme.touch; baseAlignment: Text.AlignHCenter },
        GameButton { control: root.screen.btnNextEffect; kind: "other"; icon: "qrc:/assets/icons/ui/arrow_right.png" },
        GameButton { control: root.screen.btnAnim; text: "Run" }
    ]
}
