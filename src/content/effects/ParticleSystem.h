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

public:
    using Control::Control;

    const ParticleLook& Look() const { return m_look; }
    void SetLook(const ParticleLook& look) {
        m_look = look;
        Q_EMIT changed();
    }

Q_SIGNALS:
    void changed();

private:
    ParticleLook m_look;
};

/// A cloud of particles at its object's place, for as long as the object is shown.
class ParticleSystem : public Component {
public:
    explicit ParticleSystem(const ParticleLook& look) { cloud.SetLook(look); }

    ParticleCloud cloud{this, "cloud"};
};

/// Marks a particle system that draws lines behind what moves: it isn't switched with the others.
class TrailRenderer : public Component {};

}  // namespace Trovenna
