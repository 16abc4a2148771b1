#pragma once

#include "core/Messages.h"
#include "core/PatientRetry.h"
#include "engine/time/Timers.h"
#include "kit/horse/ClassElement.h"
#include "kit/horse/HorseAbilityRows.h"
#include "kit/horse/HorseTraits.h"
#include "profile/care/HorseRenaming.h"
#include "profile/care/StatPointsReset.h"
#include "profile/horse/EnergyGauge.h"
#include "profile/horse/StatPoints.h"

namespace Trovenna {

/// One horse as its keeper sees it, with all that they can do for it: spend its points, raise its level,
/// rename it and reset it. The profile scene and the guild's window put their own picture of the horse beside
/// it.
class HorseProfile : public Control {
public:
    enum Naming { WholeName, ShortName };

    HorseProfile(Component* window, const QString& name, Naming naming);

    Signal<const HorseDetailData&> filled;
    Signal<> fetched;  ///< the latest request for the horse has ended, however

    /// None at first.
    const std::shared_ptr<HorseDetailData>& CurrentHorse() const { return m_currentHorse; }
    bool HasPendingPoints() const { return m_currentHorse && stats.HasPendingPoints(); }

    void InitHorseData(const HorseDetailData& horse);
    void Fetch(int horseId, Busy busy = {}, Reading::Manner manner = Reading::Told);
    void Reload();
    void ReloadEnergy();  ///< nothing else: points that aren't saved yet stay
    void Clear();
    void ShowOwnersControls(bool shown);  ///< what somebody who has only borrowed the horse can't do
    void Pass(double seconds) { energy.Pass(seconds); }

    void OnScreenHidden() override;

private:
    QString HorseName() const {
        return m_naming == ShortName ? m_currentHorse->Name() : m_currentHorse->name;
    }
    void Update(const HorseDetailData& horse);
    void ShowCareer(const Career& career);
    void ReloadHoreData(int horseId);
    void PlayVFX(Control& effect);
    void StopVFX();
    void OnUpHorseLevel();

    Text m_textHorseName{this, "m_textHorseName"};
    Image m_imgHorseGender{this, "m_imgHorseGender"};
    Image m_imgHorseFlag{this, "m_imgHorseFlag"};
    Text m_textUserLevel{this, "m_textUserLevel"};
    Text m_textCareer{this, "m_textCareer"};
    Text m_textHorseWinRate{this, "m_textHorseWinRate"};
    ClassElement racingClass{this, "racingClass"};
    HorseTraits traits{this, "traits"};
    HorseAbilityRows abilities{this, "abilities"};
    EnergyGauge energy{this, "energy"};
    StatPoints stats{this, "stats"};
    Button m_btnEditHorseName{this, "m_btnEditHorseName"};
    Button m_btnExp{this, "m_btnExp"};
    Button m_btnResetHorseStatsPoint{this, "m_btnResetHorseStatsPoint"};
    Control objCanLevelUp{this, "objCanLevelUp"};
    Control vfxLevelUp{this, "vfxLevelUp"};
    Control vfxStatsUp{this, "vfxStatsUp"};

    Naming m_naming;
    std::shared_ptr<HorseDetailData> m_currentHorse;
    Reading m_horseReading{this};
    PatientRetry m_retry{*Owner()};
    Reading m_energyReading{this};
    Reading m_levelUpFee{this, Reading::Here};
    HorseRenaming m_renaming{{this, &HorseProfile::Reload}};
    StatPointsReset m_reset{{this, &HorseProfile::Reload}};
    TimerHandle m_effectEnd;
};

}  // namespace Trovenna
