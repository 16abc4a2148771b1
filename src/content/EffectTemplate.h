#pragma once

#include "content/DataAsset.h"
#include "content/effects/ParticleLook.h"
#include "engine/objects/Template.h"

namespace Trovenna {
using namespace engine;

/// The template of an effect such as {"effect": "Rain", "color": "#80A0C0"}: an entry of
/// assets/Datas/Effects.json, tinted where a colour is given. None when it isn't there.
Template EffectTemplate(const Json& effect);
Template NamedEffect(const QString& name, const QColor& tint = {});

/// The template of an effect that consists of these clouds of particles; none without any.
Template ParticleTemplate(const QString& name, const QList<ParticleLook>& looks);

}  // namespace Trovenna
