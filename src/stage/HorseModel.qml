import QtQuick
import QtQuick3D
import "qrc:/models/horse/poses.js" as Poses

// A race horse, 1.63 m at the withers, with its hooves on y = 0 and its head towards +z.
// It moves only by `animationTime`: whoever owns the horse sets it from the clock.
Node {
    id: horse

    property real speed: 0          // 0 stands, 1 walks, 2 gallops; between them the movements blend
    property real idle: 0           // while standing: 0 looks about, 1 rests with its head low
    property real playbackRate: 1
    property real animationTime: 0  // seconds

    property color bodyColor: "#7a3d1d"
    property color maneColor: "#2b1d17"
    property color silksColor: "#c62828"
    property color clothColor: "#f4f4f0"
    property int number: 0          // on the saddle cloth; 0 leaves it plain
    property bool blaze: false      // a white mark down the face
    property bool jockey: true
    property bool saddle: jockey

    property bool far: false        // a lighter form for a field of runners
    property bool shadow: true      // painted on the ground

    property alias bodyMaterial: body
    property alias maneMaterial: mane
    property alias skin: bones  // for what the horse wears: see Worn

    QtObject {
        id: motion
        property list<Node> joints
        property real lastTime: 0
        property real stood: 0      // seconds, for the standing clips
        property real strides: 0    // for the gaits, which share their stride so that legs blend in step

        function advance() {
            const passed = (horse.animationTime - lastTime) * horse.playbackRate;
            lastTime = horse.animationTime;
            const gallop = Math.min(1, Math.max(0, horse.speed - 1));
            stood += passed;
            strides += passed * ((1 - gallop) / Poses.clips.walk.seconds + gallop / Poses.clips.gallop.seconds);
            show();
        }

        function show() {
            if (!joints.length)
                return;
            const pose = new Array(2 + 3 * joints.length).fill(0);
            const moving = Math.min(1, Math.max(0, horse.speed));
            const gallop = Math.min(1, Math.max(0, horse.speed - 1));
            const rest = Math.min(1, Math.max(0, horse.idle));
            add(pose, Poses.clips.stand, stood / Poses.clips.stand.seconds, (1 - moving) * (1 - rest));
            add(pose, Poses.clips.rest, stood / Poses.clips.rest.seconds, (1 - moving) * rest);
            add(pose, Poses.clips.walk, strides, moving * (1 - gallop));
            add(pose, Poses.clips.gallop, strides, moving * gallop);

            const trunk = Poses.joints[0];
            joints[0].position = Qt.vector3d(trunk[2], trunk[3] + pose[0], trunk[4] + pose[1]);
            for (let i = 0, at = 2; i < joints.length; ++i, at += 3)
                joints[i].eulerRotation = Qt.vector3d(pose[at], pose[at + 1], pose[at + 2]);
        }

        function add(pose, clip, cycles, weight) {
            if (weight <= 0)
                return;
            const at = (cycles - Math.floor(cycles)) * clip.frames.length;
            const first = Math.floor(at) % clip.frames.length;
            const a = clip.frames[first], b = clip.frames[(first + 1) % clip.frames.length];
            const later = (at - Math.floor(at)) * weight, earlier = weight - later;
            for (let i = 0; i < pose.length; ++i)
                pose[i] += a[i] * earlier + b[i] * later;
        }

        function build() {
            const made = [], rest = [];
            for (const [name, parent, x, y, z] of Poses.joints) {
                const from = parent < 0 ? [0, 0, 0, 0, 0] : Poses.joints[parent];
                made.push(joint.createObject(parent < 0 ? horse : made[parent],
                          { objectName: name, position: Qt.vector3d(x - from[2], y - from[3], z - from[4]) }));
                rest.push(Qt.matrix4x4(1, 0, 0, -x, 0, 1, 0, -y, 0, 0, 1, -z, 0, 0, 0, 1));
            }
            joints = made;
            bones.joints = made;
            bones.inverseBindPoses = rest;
            show();
        }
    }
    onAnimationTimeChanged: motion.advance()
    onSpeedChanged: motion.show()
    onIdleChanged: motion.show()
    Component.onCompleted: motion.build()

    Component { id: joint; Node { } }
    Skin { id: bones }
    Texture {
        id: numbered
        sourceItem: Rectangle {
            width: 256; height: 128
            color: horse.clothColor
            component Figure: Text {
                y: 86 - height / 2
                text: horse.number
                color: horse.clothColor.hslLightness > 0.5 ? "#16181d" : "white"
                font { pixelSize: 66; bold: true }
            }
            Figure { x: 50 - width / 2; rotation: 90 }
            Figure { x: 206 - width / 2; rotation: -90 }
        }
    }

    Model {
        source: `qrc:/models/horse/horse${horse.far ? "Far" : ""}.mesh`
        skin: bones
        materials: [
            PrincipledMaterial { id: body; objectName: "body"; baseColor: horse.bodyColor; roughness: 0.55; specularAmount: 0.25 },
            PrincipledMaterial { id: mane; objectName: "mane"; baseColor: horse.maneColor; roughness: 0.6; cullMode: Material.NoCulling },
            PrincipledMaterial { objectName: "hoof"; baseColor: "#3a3029"; roughness: 0.6 },
            PrincipledMaterial { objectName: "eye"; baseColor: "white"; roughness: 0.15 }
        ]
    }
    Model {
        visible: horse.blaze
        source: "qrc:/models/horse/blaze.mesh"
        skin: bones
        materials: PrincipledMaterial { objectName: "blaze"; baseColor: "#efe9df"; roughness: 0.6 }
    }
    Model {
        visible: horse.saddle
        source: `qrc:/models/horse/tack${horse.far ? "Far" : ""}.mesh`
        skin: bones
        materials: [
            PrincipledMaterial {
                objectName: "cloth"
                baseColor: horse.number ? "white" : horse.clothColor
                baseColorMap: horse.number ? numbered : null
                roughness: 0.9
                cullMode: Material.NoCulling
            },
            PrincipledMaterial { objectName: "leather"; baseColor: "#1a1210"; roughness: 0.5 }
        ]
    }
    Model {
        visible: horse.jockey
        source: `qrc:/models/horse/jockey${horse.far ? "Far" : ""}.mesh`
        skin: bones
        materials: [
            PrincipledMaterial { objectName: "silks"; baseColor: horse.silksColor; roughness: 0.45 },
            PrincipledMaterial { objectName: "jockey"; baseColor: "white"; roughness: 0.7 }
        ]
    }
    component Shadow: Model {
        property alias picture: picture.source
        visible: horse.shadow && opacity > 0
        source: "#Rectangle"
        position: Qt.vector3d(-0.25, 0.03, -0.20)
        eulerRotation.x: -90
        scale: Qt.vector3d(0.044, 0.044, 1)
        depthBias: -5
        materials: PrincipledMaterial {
            lighting: PrincipledMaterial.NoLighting
            alphaMode: PrincipledMaterial.Blend
            baseColorMap: Texture { id: picture; generateMipmaps: true; mipFilter: Texture.Linear }
        }
    }
    Shadow { picture: "qrc:/models/horse/shadowStand.png"; opacity: Math.min(1, 2 - horse.speed) }
    Shadow { picture: "qrc:/models/horse/shadowGallop.png"; opacity: Math.max(0, horse.speed - 1) }
}
