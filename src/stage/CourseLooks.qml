pragma Singleton
import QtQuick

// What sets one race course apart from another, by its name.
QtObject {
    readonly property var table: ({
        "TOKYO": { },
        "TOKYO CITY": { horizon: "city", horizonNight: "cityNight", grass: "#78a04e" },
        "LIGHT CITY": { horizon: "city", horizonNight: "cityNight", night: true, grass: "#6d9454" },
        "SEOUL": { sky: "skyEvening", horizon: "hills", grass: "#94a158", light: "#ffdcb4", sun: "#ffcf9a", ambient: "#7d6c6c" },
        "GALAXY ROAD": { sky: "skyGalaxy", road: true, night: true, rail: "#9fe8ff" }
    })
    readonly property var usual: ({
        sky: "skyDay",
        horizon: "woods",
        horizonNight: "",       // none: the day's, in the dark
        night: false,
        road: false,            // a road of light in the open sky, without ground or scenery
        grass: "#7d9f52",
        dirt: "#b98f66",
        rail: "#ffffff",
        light: "#ffffff",       // on all scenery
        sun: "#fff4e2",
        ambient: "#7c8592"
    })

    function of(name) {
        return Object.assign({}, usual, table[name]);
    }
}
