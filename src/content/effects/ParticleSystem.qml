import QtQuick
import QtQuick3D
import QtQuick3D.Particles3D
import Trovenna.view

// A cloud of particles, as its control describes it.
Node {
    id: root

    required property var screen  // the controls by name
    required property QtObject placement
    readonly property var look: screen.cloud.look

    ControlLink { control: root.screen.cloud }

    ParticleSystem3D {
        id: particles
        startTime: root.look.life * 1000  // in full swing at once

        Component {
            id: sprites
            SpriteParticle3D {
                sprite: Texture { textureData: SpriteTexture { source: root.look.picture } }
                maxAmount: Math.ceil(root.look.rate * root.look.life) + 1
                color: root.look.color
                particleScale: 1
                billboard: true
                blendMode: root.look.glows ? SpriteParticle3D.Screen : SpriteParticle3D.SourceOver
                fadeInDuration: root.look.life * 150
                fadeOutDuration: root.look.life * 400
            }
        }
        Component {
            id: lines
            LineParticle3D {
                sprite: Texture { textureData: SpriteTexture { source: root.look.picture } }
                maxAmount: Math.ceil(root.look.rate * root.look.life) + 1
                color: root.look.color
                billboard: true
                blendMode: root.look.glows ? SpriteParticle3D.Screen : SpriteParticle3D.SourceOver
                length: 1.5
                segmentCount: 12
                alphaFade: 0.8
                fadeOutDuration: root.look.life * 400
            }
        }
        property var kind: (root.look.trail ? lines : sprites).createObject(particles)

        ParticleEmitter3D {
            system: particles
            particle: particles.kind
            position: root.look.place
            emitRate: root.look.rate
            lifeSpan: root.look.life * 1000
            lifeSpanVariation: root.look.life * 200
            particleScale: root.look.size
            particleEndScale: root.look.endSize
            particleScaleVariation: root.look.size * 0.3
            particleEndScaleVariation: root.look.endSize * 0.3
            particleRotation: Qt.vector3d(0, 0, Math.max(0, root.look.turn))
            particleRotationVariation: Qt.vector3d(0, 0, root.look.turn < 0 ? 180 : 0)
            shape: ParticleShape3D {
                type: ParticleShape3D.Cube
                extents: Qt.vector3d(root.look.area.x / 2, root.look.area.y / 2, root.look.area.z / 2)
            }
            velocity: VectorDirection3D { direction: root.look.velocity; directionVariation: root.look.spread }
        }
        Gravity3D {
            system: particles
            magnitude: root.look.pull.length()
            direction: root.look.pull
        }
    }
}
