#pragma once

#include <array>

#include "content/HorseVFXData.h"
#include "engine/time/Async.h"

namespace Trovenna {

enum class VFXLevel { NORMAL_RUN, MAX_SPEED, SPURT, NONE };

/// The particles around one horse: what its hooves throw up, and one of three effects that show how hard it
/// runs.
class BaseHorseFXController : public Component {
public:
    explicit BaseHorseFXController(Object& horse);

    // What the hooves leave and throw up, and where.
    const Template PrefabFootStep, PrefabSmoke;
    Object& PositionFootStep;
    const std::vector<Object*> PositionSmokes;

    Object& RunEffect;  ///< the level effects stand below it
    Object& Effect_Dust_Run;
    Object& Effect_Max_Speed;
    Object& Effect_FinishSpeed;

    void CanShowFootstep(bool show) { RunEffect.SetActive(show); }
    void ActiveDustRun(bool on) { Effect_Dust_Run.SetActive(on); }
    void ActiveMaxSpeed(bool on) { Effect_Max_Speed.SetActive(on); }
    void ActiveFinishSpeed(bool on) { Effect_FinishSpeed.SetActive(on); }
    bool IsMaxSpeed() const { return Effect_Max_Speed.IsActive(); }
    void ChangeFXColor(QColor colour);  ///< of the max-speed and finish-speed effects

    void InitLevelVFX(const QString& bloodlineCode);
    /// The effects of an item set, or else the bloodline's; tells whether they are the set's.
    Async<bool> TryToInitItemVFX(const QString& setName, const QString& bloodlineCode);
    bool IsVFXInitiated() const;
    void SwitchVFX(VFXLevel level);
    Object* EffectOf(VFXLevel level) const;  ///< none until the levels are made

    void OnDestroyed() override { m_itemEffects.Complete(false); }

private:
    void MakeLevels(const LevelVFX& templates);

    std::array<Ref<Object>, 3> m_levels;
    std::optional<QString> m_bloodline;  ///< whose effects these are; none for an item set's
    VFXLevel _currentVFXLevel = VFXLevel::NORMAL_RUN;
    Async<bool> m_itemEffects;  ///< the latest wish; done once it is met or overtaken
};

}  // namespace Trovenna
