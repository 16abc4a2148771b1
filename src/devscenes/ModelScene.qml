import QtQuick
import Trovenna.controls
import Trovenna.devscenes

PreviewView {
    id: root

    title: "Model"
    hint: "Left button turns, middle moves, wheel zooms. Up, Down: pattern."
    buttons: [
        GameButton { control: root.screen.btnBody; kind: "other"; text: "All coats"; textSize: Theme.captionSize },
        GameButton { control: root.screen.btnCapture; kind: "other"; text: "Capture"; textSize: Theme.captionSize },
        GameButton { control: root.screen.btnOneColor; kind: "other"; text: "Gold"; textSize: Theme.captionSize },
        GameButton { control: root.screen.btnListColor; kind: "other"; text: "Colour"; textSize: Theme.captionSize },
        GameButton { control: root.screen.btnTest; text: "Test" }
    ]
    tools: Repeater {
        model: [["Texture", "Pattern"], ["Mat", "Coat"], ["Fur", "Hair"], ["Color", "Colour"],
                ["Feets", "Shoes"], ["FeetColor", "Shoe colour"], ["IntensityShoe", "Shoe glow"],
                ["Glass", "Glass"], ["GlassColor", "Glass colour"], ["IntensityGlass", "Glass glow"]]
        PreviewSteps {
            required property var modelData
            screen: root.screen
            name: modelData[0]
            title: modelData[1]
        }
    }
}
