/*
 * Builds templates for particle effects. EffectTemplate takes name and colour from a table entry,
 * NamedEffect reads the looks of that name and tints them, and ParticleTemplate makes one child
 * object per look.
 */
#include "content/EffectTemplate.h"

#include "content/effects/ParticleSystem.h"
#include "engine/View.h"

namespace Trovenna {

namespace {

// Multiplies channel by channel: opaque white changes nothing, and a tint with half the alpha
// halves the alpha.
QColor Tinted(const QColor& colour, const QColor& tint) {
    return QColor::fromRgbF(colour.redF() * tint.redF(), colour.greenF() * tint.greenF(),
                            colour.blueF() * tint.blueF(), colour.alphaF() * tint.alphaF());
}

}  // namespace

Template ParticleTemplate(const QString& name, const QList<ParticleLook>& looks) {
    if (looks.isEmpty()) return {};
    // The lambda keeps its own copy of the looks, because it runs after this function has
    // returned.
    return {name, [looks](Object& effect) {
                for (const ParticleLook& look : looks) {
                    Object& part = effect.AddChild("particles");
                    part.Add<View>("content/effects/ParticleSystem.qml");
                    part.Add<ParticleSystem>(look);
                    if (look.trail) part.Add<TrailRenderer>();
                }
            }};
}

Template EffectTemplate(const Json& effect) {
    return NamedEffect(effect["effect"].ToText(), DataAsset::ToColour(effect["color"]));
}

Template NamedEffect(const QString& name, const QColor& tint) {
    // Loaded at the first call and kept for all later ones.
    static const Json effects = DataAsset::Load("Effects");
    QList<ParticleLook> looks = ReadParticles(effects[name], Sprite::FromAsset);
    // The default argument is an invalid colour, which leaves the looks untinted.
    if (tint.isValid())
        for (ParticleLook& look : looks) look.color = Tinted(look.color, tint);
    return ParticleTemplate(name, looks);
}

}  // namespace Trovenna
