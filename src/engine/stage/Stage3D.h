#pragma once

#include "engine/stage/Camera.h"

namespace engine {

/// From where a 3D scene is seen now.
class Lens : public Place {
    Q_OBJECT
    Q_PROPERTY(engine::Optics optics READ GetOptics NOTIFY opticsChanged)

public:
    using Place::Place;

    const Optics& GetOptics() const { return m_optics; }
    void SetOptics(const Optics& optics) {
        if (std::exchange(m_optics, optics) != optics) Q_EMIT opticsChanged();
    }

Q_SIGNALS:
    void opticsChanged();

private:
    Optics m_optics;
};

/// A 3D scene: what stands below its object is drawn as the lens sees it.
class Stage3D : public Component {
public:
    /// Takes over what the camera sees now: once in each frame, after everything has moved.
    void LookThrough(const Camera& camera) {
        lens.SetPosition(camera.WorldPosition());
        lens.SetRotation(camera.WorldRotation());
        lens.SetOptics(camera.optics);
    }

    Lens lens{this, "lens"};
};

}  // namespace engine
