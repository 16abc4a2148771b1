/*
 * Hangs particle effects on a horse, all hidden at first, and switches them on and off. The three
 * level effects come from a bloodline or an item set, and MakeLevels puts them below RunEffect, so
 * one is seen only while both it and the footsteps are active. A newer request overtakes a pending
 * item set.
 */
#include "race/horse/BaseHorseFXController.h"

#include "content/AssetBundleManager.h"
#include "content/effects/ParticleSystem.h"
#include "race/horse/WhenLoaded.h"

namespace Trovenna {

namespace {

Object& AddHidden(Object& parent, const Template& effect) {
    return parent.AddChild(effect.name, [&](Object& object) {
        // Hidden before it is built, so nothing shows while its parts are added.
        object.SetActive(false);
        effect.build(object);
    });
}

}  // namespace

BaseHorseFXController::BaseHorseFXController(Object& horse)
    : PrefabFootStep(NamedEffect("Footsteps")),
      PrefabSmoke(NamedEffect("NormalRun")),
      PositionFootStep(horse),
      PositionSmokes{&horse},
      RunEffect(AddHidden(PositionFootStep, PrefabFootStep)),
      Effect_Dust_Run(AddHidden(*PositionSmokes.front(), PrefabSmoke)),
      Effect_Max_Speed(AddHidden(horse, NamedEffect("MaxSpeed"))),
      Effect_FinishSpeed(AddHidden(horse, NamedEffect("Spurt"))) {}

void BaseHorseFXController::ChangeFXColor(QColor colour) {
    // The opacity is fixed at 0.3, whatever alpha the caller passes.
    colour.setAlphaF(0.3f);
    for (const Object* effect : {&Effect_Max_Speed, &Effect_FinishSpeed}) {
        for (ParticleSystem* particles : effect->GetAllInChildren<ParticleSystem>()) {
            ParticleLook look = particles->cloud.Look();
            look.color = colour;
            particles->cloud.SetLook(look);
        }
    }
}

void BaseHorseFXController::InitLevelVFX(const QString& bloodlineCode) {
    m_itemEffects.Complete(false);
    if (m_bloodline == bloodlineCode) return;  // made anew in a race, they would go out for a moment
    MakeLevels(HorseVFXData::Instance().GetLevelVFXByBloodline(bloodlineCode));
    m_bloodline = bloodlineCode;
}

Async<bool> BaseHorseFXController::TryToInitItemVFX(const QString& setName, const QString& bloodlineCode) {
    m_itemEffects.Complete(false);
    const Async<bool> wish = m_itemEffects = {};
    const auto use = [=, this](const std::optional<QList<Template>>& effects) {
        // InitLevelVFX, a newer wish or destruction has completed this one, so its late effects
        // are dropped.
        if (wish.IsDone()) return;
        // Too few effects count as none; InitLevelVFX then completes the wish with false.
        if (!effects || effects->size() < std::ssize(m_levels)) return InitLevelVFX(bloodlineCode);
        MakeLevels({effects->at(0), effects->at(1), effects->at(2)});
        // Otherwise a later InitLevelVFX with the former code would return early and leave the
        // set's effects on.
        m_bloodline.reset();
        wish.Complete(true);
    };
    if (const AssetBundleManager* bundles = AssetBundleManager::Instance())
        WhenLoaded(bundles->GetVFXAsync(setName), {this, use});
    else
        use({});
    return wish;
}

void BaseHorseFXController::MakeLevels(const LevelVFX& templates) {
    const std::array effects{templates.VFXLevel1, templates.VFXLevel2, templates.VFXLevel3};
    // All three or nothing: an incomplete set leaves the present effects in place.
    if (!std::ranges::all_of(effects, &Template::operator bool)) return;
    for (std::size_t i = 0; i < m_levels.size(); ++i) {
        if (m_levels[i]) m_levels[i]->Destroy();
        m_levels[i] = &AddHidden(RunEffect, effects[i]);
    }
    // The new effects are hidden, so the next SwitchVFX must not take its level for one already
    // shown.
    _currentVFXLevel = VFXLevel::NONE;
}

bool BaseHorseFXController::IsVFXInitiated() const {
    return std::ranges::all_of(m_levels, [](const Ref<Object>& effect) { return bool(effect); });
}

void BaseHorseFXController::SwitchVFX(VFXLevel level) {
    if (level == _currentVFXLevel) return;
    if (Object* shown = EffectOf(std::exchange(_currentVFXLevel, level))) shown->SetActive(false);
    if (Object* next = EffectOf(level)) next->SetActive(true);
}

Object* BaseHorseFXController::EffectOf(VFXLevel level) const {
    // NONE lies just past the end of the array, so it is caught before indexing.
    return level == VFXLevel::NONE ? nullptr : m_levels[std::size_t(level)].Get();
}

}  // namespace Trovenna
