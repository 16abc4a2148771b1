import QtQuick

// The light and the haze of a 3D scene, by its course and its weather.
QtObject {
    property var look: ({ sky: "park", haze: "#cfe2ee", glow: "#8fd8ff" })  // of the course
    property string weather
    property real weatherShare: 0  // how far the weather has taken over

    // How much of the sky a weather hides, how far one sees, and how much light is left.
    property var weatherLight: clear
    readonly property var clear: ({ veil: 0, sight: 1700, light: 1 })

    readonly property var gloom: look.indoors || !weatherLight.sight ? clear : weatherLight
    readonly property bool night: look.night ?? weather.endsWith("_NIGHT")
    readonly property string sky: look.sky + (night && !look.night ? "Night" : "")
    readonly property real dimmed: between(1, gloom.light)

    readonly property vector3d light: rgb(look.indoors ? "white" : night ? "#66739c" : look.light ?? "white").times(dimmed)
    readonly property vector3d trackLight: rgb(look.indoors ? "white" : night ? "#d5dcf0" : look.light ?? "white").times(between(1, (1 + gloom.light) / 2))
    readonly property vector3d sun: rgb(night ? "#8890a4" : look.sun ?? "#968a78").times(dimmed * dimmed)
    readonly property vector3d ambient: rgb(night ? "#a4a8c4" : look.ambient ?? "#b4b9c2")
    readonly property real veil: between(0, gloom.veil) * (night ? 0.7 : 1)
    readonly property real snow: between(0, gloom.frost ?? 0)  // on the grass
    readonly property real frost: night ? 0 : snow  // on the trees
    readonly property vector3d snowHaze: haze.plus(Qt.vector3d(0.6, 0.65, 0.68).times(snow - frost))  // it shines in the dark
    readonly property real hazeInAMetre: between(1 / clear.sight, 1 / gloom.sight)
    readonly property vector3d haze: {
        const own = rgb(look.night || !night ? look.haze : "#1c2748")
        const weathered = gloom.haze ? rgb(gloom.haze).times(night ? Qt.vector3d(0.24, 0.26, 0.36) : Qt.vector3d(1, 1, 1)) : own
        return own.times(1 - weatherShare).plus(weathered.times(weatherShare))
    }

    // The whole sky behind the black horses of the last 300 m, bright at any hour.
    readonly property color glow: {
        const own = rgb(night && !look.night ? "#8fa2ff" : look.glow), share = 0.7 * between(0, gloom.veil)
        const weathered = haze.times(0.9 / Math.max(haze.x, haze.y, haze.z))
        const mixed = own.times(1 - share).plus(weathered.times(share))
        return Qt.rgba(mixed.x, mixed.y, mixed.z, 1)
    }

    function between(without, withWeather) {
        return without + (withWeather - without) * weatherShare
    }
    function rgb(name) {
        const colour = Qt.color(name)
        return Qt.vector3d(colour.r, colour.g, colour.b)
    }
}
