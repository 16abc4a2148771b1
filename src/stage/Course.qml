import QtQuick
import QtQuick3D

// A race course along +z: the start at z = 0, the finish at z = `distance`, the lanes between x = -8 and 8.
// Only the stretches around `viewZ` exist; they are laid anew as the camera moves on.
Node {
    id: course

    property string name: "TOKYO"
    property bool dirt: false
    property bool night: look.night
    property real distance: 1600
    property real viewZ: 0
    property color railColor: look.rail
    property bool scenery: true     // trees, stands and masts
    property bool startLine: false
    readonly property var look: CourseLooks.of(name)
    readonly property color light: night && !look.road ? "#4a5878" : look.light             // on the surroundings
    readonly property color trackLight: night && !look.road ? "#d3dcf0" : look.light    // on what the masts reach

    readonly property int stretches: 8
    readonly property int firstStretch: Math.floor(viewZ / 100) - 3
    readonly property bool planted: scenery && !look.road

    // The stretch that place `index` of a ring holds, so that none changes its look while it is in sight.
    function stretch(index) {
        return firstStretch + ((index - firstStretch) % stretches + stretches) % stretches;
    }
    function lit(paint, light) {
        const p = Qt.color(paint), l = Qt.color(light);
        return Qt.rgba(p.r * l.r, p.g * l.g, p.b * l.b, 1);
    }

    component Painted: PrincipledMaterial {
        lighting: PrincipledMaterial.NoLighting
        property url file
        baseColorMap: file.toString() === "" ? null : picture
        property Texture picture: Texture { source: file; generateMipmaps: true; mipFilter: Texture.Linear }
    }

    DirectionalLight {
        eulerRotation: Qt.vector3d(-62, 52, 0)
        color: course.night ? "#e6ecff" : course.look.sun
        brightness: course.night ? 0.85 : 1.0
        ambientColor: course.night ? "#6a7390" : course.look.ambient
    }

    Sky {
        z: course.viewZ
        picture: course.look.road || !course.night ? course.look.sky : "skyNight"
        horizon: course.look.road ? "" : course.night && course.look.horizonNight ? course.look.horizonNight : course.look.horizon
        light: course.night && !course.look.horizonNight ? "#27304a" : course.night ? "white" : course.look.light
        below: course.look.road
    }

    Model {
        source: "qrc:/models/course/ground.mesh"
        z: Math.floor(course.viewZ / 309.6) * 309.6     // whole pictures of each ground: 24, 18.4 and 12 m
        materials: [
            Painted {
                file: "qrc:/models/course/grass.jpg"
                baseColor: course.lit(course.look.grass, course.night ? "#8d9cb8" : course.light)
                opacity: course.look.road ? 0 : 1
            },
            Painted {
                file: course.look.road ? "qrc:/models/course/rainbow.jpg" : course.dirt ? "qrc:/models/course/dirt.jpg" : "qrc:/models/course/grass.jpg"
                baseColor: course.look.road ? "white" : course.lit(course.dirt ? course.look.dirt : Qt.lighter(course.look.grass, 1.08), course.trackLight)
            },
            Painted {
                file: "qrc:/models/course/dirt.jpg"
                baseColor: course.lit("#c9c6bf", course.trackLight)
                opacity: course.look.road ? 0 : 1
            }
        ]
    }

    Painted { id: railPaint; baseColor: course.look.road ? course.railColor : course.lit(course.railColor, course.trackLight) }
    Painted { id: plain; baseColor: course.trackLight }
    Painted { id: leaves; baseColor: course.light }
    Painted { id: lamp; baseColor: course.night ? "#fffbe8" : "#c9ced6" }
    Painted { id: people; file: "qrc:/models/course/crowd.jpg"; baseColor: course.trackLight }

    Repeater3D {
        model: course.stretches
        Node {
            required property int index
            readonly property int number: course.stretch(index)
            z: number * 100
            Model { source: "qrc:/models/course/rails.mesh"; materials: railPaint }
            Model {
                visible: course.planted
                source: number % 2 ? "qrc:/models/course/woods.mesh" : "qrc:/models/course/trees.mesh"
                x: -38
                materials: leaves
            }
            Model {
                visible: course.planted && !stand.visible
                source: number % 2 ? "qrc:/models/course/trees.mesh" : "qrc:/models/course/woods.mesh"
                x: 48
                materials: leaves
            }
            Model {
                id: stand
                readonly property real ahead: course.distance - parent.number * 100
                visible: course.planted && ahead > -60 && ahead <= 240
                source: "qrc:/models/course/stand.mesh"
                x: 36
                materials: [plain, people, lamp]
            }
            Model { visible: course.planted; source: "qrc:/models/course/mast.mesh"; x: 14; z: 50; materials: [plain, lamp] }
        }
    }

    // Every 200 m before the finish.
    Repeater3D {
        model: 4
        DistancePost {
            required property int index
            readonly property int first: Math.ceil((course.distance - course.viewZ - 500) / 200)
            readonly property int number: first + ((index - first) % 4 + 4) % 4
            visible: number > 0 && number * 200 < course.distance
            distance: number * 200
            x: -9.6
            z: course.distance - distance
            light: course.trackLight
        }
    }

    Model { source: "qrc:/models/course/finish.mesh"; z: course.distance; materials: plain }
    Model {
        visible: course.startLine
        source: "#Rectangle"
        eulerRotation.x: -90
        y: 0.02
        scale: Qt.vector3d(0.172, 0.004, 1)
        materials: plain
    }
}
