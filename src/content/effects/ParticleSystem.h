#pragma once

#include "content/effects/ParticleLook.h"
#include "engine/controls/Control.h"
#include "engine/objects/Component.h"

namespace Trovenna {
using namespace engine;

/// What the looks of a cloud of particles follow.
class ParticleCloud : public Control {
    Q_OBJECT
    Q_PROPERTY(Trovenna::ParticleLook look READ Look NOTIFY changed)
    Q_PROPERTY(double time READ Time NOTIFY moved)

public:
    using Control::Control;

    const ParticleLook& Look() const { return m_look; }
    void SetLook(const ParticleLook& look) {
        m_look = look;
        Q_EMIT changed();
    }
    double Time() const { return m_time; }  ///< game seconds that it has been shown
    void Advance(double seconds) {
        m_time += seconds;
        if (seconds > 0) Q_EMIT moved();
    }

Q_SIGNALS:
    void changed();
    void moved();

private:
    ParticleLook m_look;
    double m_time = 0;
};

/// A cloud of particles at its object's place, for as long as the object is shown. It keeps to its scene's
/// clock.
class ParticleSystem : public Component {
public:
    explicit ParticleSystem(const ParticleLook& look) { cloud.SetLook(look); }

    ParticleCloud cloud{this, "cloud"};

    void OnUpdate() override { cloud.Advance(Clock().Delta()); }
};

/// Marks a particle system that draws lines behind what moves: it isn't switched with the others.
class TrailRenderer : public Component {};

}  // namespace Trovenna
