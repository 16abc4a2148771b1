import QtQuick
import QtQuick3D
import Trovenna.stage
import Trovenna.view

// A 3D scene as its lens sees it. It fills what holds it and takes no touches.
Item {
    id: root

    required property var screen  // the controls by name
    required property QtObject placement
    readonly property Node stage: world  // what stands in the scene hangs here
    readonly property QtObject lens: screen.lens

    // The screen's units aren't pixels, and a 3D view draws as many pixels as it is large.
    readonly property real pixelsInAUnit: {
        let product = 1
        for (let item = parent; item; item = item.parent) product *= item.scale
        return product
    }
    // Without smoothing it draws fewer still; the lower smoothing draws some more and shrinks them.
    readonly property real fineness: [0.8 * pixelsInAUnit, Math.max(pixelsInAUnit, Math.min(1.1, 1.1 * pixelsInAUnit)), pixelsInAUnit][lens.optics.smoothing]

    anchors.fill: parent
    ControlLink { control: root.lens }

    View3D {
        id: view
        width: Math.max(1, Math.round(root.width * root.fineness))
        height: Math.max(1, Math.round(root.height * root.fineness))
        transform: Scale { xScale: root.width / view.width; yScale: root.height / view.height }
        camera: eye
        environment: SceneEnvironment {
            backgroundMode: SceneEnvironment.Color
            clearColor: ClearColour.For(world.air.glow)  // behind the last 300 m
            tonemapMode: SceneEnvironment.TonemapModeNone
            antialiasingMode: root.lens.optics.smoothing > 1 ? SceneEnvironment.MSAA : SceneEnvironment.NoAA
            antialiasingQuality: SceneEnvironment.High
        }

        Node {
            position: root.lens.position3d
            rotation: root.lens.rotation3d
            PerspectiveCamera {
                id: eye
                // On a screen that is taller than 16:9 the picture keeps its width.
                readonly property real taller: Math.max(1, 16 / 9 * root.height / Math.max(1, root.width))
                eulerRotation.y: 180  // a place looks along +z, this camera along -z
                fieldOfView: Math.atan(Math.tan(root.lens.optics.fieldOfView * Math.PI / 360) * taller) * 360 / Math.PI
                clipNear: 0.5
                clipFar: root.lens.optics.farClip
                frustumCullingEnabled: true
            }
        }
        World { id: world; lens: root.lens }
    }
}
