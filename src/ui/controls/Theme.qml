pragma Singleton
import QtQuick
import Trovenna.controls
import Trovenna.view

// Colours, sizes and times of the whole interface. Screens take them from here and style nothing by themselves.
QtObject {
    // Surfaces, from the back to the front.
    readonly property color night: "#0B1220"
    readonly property color panel: "#162238"
    readonly property color raised: "#2A3E66"
    readonly property color line: "#425884"
    readonly property color shade: "#C0060A14"  // behind popups
    readonly property color veil: "#CC0B1220"   // over the picture behind a window
    readonly property color row: "#22335A"
    readonly property color ownRow: "#17453F"   // a row about the player
    readonly property color signal: "#0D2B6B"   // under a toast, whose text may be green

    // What speaks.
    readonly property color gold: Shades.yellow
    readonly property color goldPressed: "#D79B2C"
    readonly property color turf: Shades.green
    readonly property color sky: "#58B6F5"
    readonly property color violet: "#B88CF7"
    readonly property color danger: Shades.red
    readonly property color text: "#F5F2EA"
    readonly property color muted: "#A9B7CF"
    readonly property color faint: "#7587A8"  // the hint in an empty field
    readonly property color goldInk: "#1E1503"

    // Type. Titles are set in capitals by their face.
    readonly property string titleFont: "Bebas Neue Bold"
    readonly property string textFont: "Inter"
    readonly property real tall: 1.25  // as high as the text font, the narrow title font needs so much more
    readonly property int hugeSize: 84
    readonly property int titleSize: 60
    readonly property int headSize: 44
    readonly property int textSize: 34
    readonly property int rowSize: 32
    readonly property int smallSize: 28
    readonly property int captionSize: 28

    // Sizes in units of a 1920 x 1080 screen.
    readonly property int touch: 96
    readonly property int gap: 24
    readonly property int margin: 48
    readonly property int radius: 18
    readonly property int headHeight: 108
    readonly property int lane: 48  // below a window's head, kept free for news and toasts
    readonly property int widestBody: 2200
    function sideMargin(width) { return Math.max(gap, (width - widestBody) / 2) }  // beside what fills a screen

    // Motion, in milliseconds.
    readonly property int quick: 120
    readonly property int calm: 240
}
