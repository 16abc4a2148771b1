/*
 * Reads one horse from the server, shows it and lets its keeper act on it. Fetch and Update both
 * end in InitHorseData, which makes a new shared record, fills the controls and tells listeners
 * through `filled`. The energy gauge and the points work on that same record. Finished care, such
 * as a rename or a reset, comes back through Reload, while the end of the energy countdown
 * refreshes the energy only. Each kind of request has its own Reading, so one can be dropped
 * without the others.
 */
#include "profile/horse/HorseProfile.h"

#include "api/MainMenuApiHelper.h"
#include "content/SpriteManager.h"
#include "economy/items/HorseScreenSignals.h"
#include "engine/Log.h"
#include "engine/objects/Component.h"
#include "kit/Texts.h"
#include "profile/care/ExpPopup.h"
#include "routes/ProfileRoutes.h"
#include "ui/ScreenIds.h"

namespace Trovenna {

namespace {

constexpr double EffectSeconds = 2;

}  // namespace

HorseProfile::HorseProfile(Component* window, const QString& name, Naming naming)
    : Control(window, name), m_naming(naming) {
    // Starts hidden, because the button handlers below dereference m_currentHorse without a check.
    Clear();
    Signals::Get<ReloadHoreDataSignal>().AddListener(this, &HorseProfile::ReloadHoreData);
    Signals::Get<ReloadCurrentHorseSignal>().AddListener(this, &HorseProfile::Reload);
    Signals::Get<OnHorseRead>().AddListener(this, &HorseProfile::Update);
    m_btnExp.clicked.AddListener(this, &HorseProfile::OnUpHorseLevel);
    m_btnEditHorseName.clicked.AddListener(
        this, [this] { m_renaming.OnEditHorseName(m_currentHorse->id, HorseName()); });
    m_btnResetHorseStatsPoint.clicked.AddListener(
        this, [this] { m_reset.OnFetchFeeToResetHorseStatsPoint(*m_currentHorse); });
    energy.ended.AddListener(this, &HorseProfile::ReloadEnergy);
    stats.saved.AddListener(this, [this] {
        PlayVFX(vfxStatsUp);
        Reload();
    });
}

// Loading

/// Without a horse it is hidden, so that none of its buttons can be pressed.
void HorseProfile::Clear() {
    m_currentHorse.reset();
    SetShown(false);
    StopVFX();
}

/// A horse that is shown already may have changed, so it is read until it is there.
void HorseProfile::Fetch(int horseId, Busy busy, Reading::Manner manner) {
    const auto take = [this](const HorseDetailData& horse) {
        m_retry.Reset();
        fetched.Dispatch();
        // An id of 0 stands for an answer without a horse; whatever is shown stays as it is.
        // `fetched` has gone out before this, so a loading panel that waits for it still closes.
        if (horse.id == 0) return Log::Line("Cannot fetch data mCurrentHorse");
        InitHorseData(horse);
    };
    // The next try is silent and without a busy popup, and it keeps points the player has set but
    // not saved, as they may go on working in the meantime.
    const auto again = [this, horseId] {
        stats.KeepPoints();
        Fetch(horseId, {}, Reading::Silent);
    };
    const auto fail = [this, again] {
        fetched.Dispatch();
        // Only a horse that is already on show is tried again. If the first read fails, there is
        // nothing to keep fresh and the player has to ask again.
        if (m_currentHorse) m_retry.Again(again);
    };
    MainMenuApiHelper::GetHorseById(horseId,
                                    m_horseReading.Into(manner, take, fail).Holding(std::move(busy)));
}

void HorseProfile::Reload() {
    if (m_currentHorse && Owner()->IsActive()) Fetch(m_currentHorse->id);
}

/// The points that the player is about to spend stay where they still have them.
void HorseProfile::Update(const HorseDetailData& horse) {
    if (!m_currentHorse || m_currentHorse->id != horse.id) return;
    // The record given here replaces the one being read, so a pending answer or retry must not
    // overwrite it afterwards.
    m_horseReading.Drop();
    m_retry.Reset();
    stats.KeepPoints();
    InitHorseData(horse);
}

// Asks for nothing while the window is inactive or an earlier energy request is still running.
void HorseProfile::ReloadEnergy() {
    if (!m_currentHorse || !Owner()->IsActive() || m_energyReading.IsRunning()) return;
    const auto take = [this, horse = m_currentHorse](const HorseDetailData& fresh) {
        // InitHorseData makes a new record each time, so comparing pointers also catches a fresh
        // read of the same horse. An older answer then can't replace newer energy.
        if (horse != m_currentHorse) return;
        // Written into the shared record rather than through InitHorseData, which would fill the
        // points anew as well.
        horse->current_energy = fresh.current_energy;
        horse->max_energy = fresh.max_energy;
        horse->remaining_time_to_next_energy = fresh.remaining_time_to_next_energy;
        energy.Init(horse);
    };
    MainMenuApiHelper::GetHorseById(m_currentHorse->id, m_energyReading.Into(Reading::Silent, take));
}

void HorseProfile::ReloadHoreData(int horseId) {
    if (!Owner()->IsActive()) return;
    PlayVFX(vfxLevelUp);
    Fetch(horseId);
}

// Ends the pending reads and retries, so that no late answer fills the profile or opens a popup
// over another screen.
void HorseProfile::OnScreenHidden() {
    m_horseReading.Drop();
    m_retry.Reset();
    m_energyReading.Drop();
    m_levelUpFee.Drop();
    m_renaming.Drop();
    m_reset.Drop();
}

// Showing

void HorseProfile::InitHorseData(const HorseDetailData& horse) {
    const SpriteManager& sprites = *SpriteManager::Instance();
    // Has to come before the rest: HorseName reads this record, and the gauge and the points are
    // given it to share.
    m_currentHorse = std::make_shared<HorseDetailData>(horse);
    SetShown(true);

    m_textHorseName.SetText(Texts::Name(HorseName(), horse.guild.guild_tag));
    m_imgHorseGender.SetSprite(sprites.GetHorseGenderSprite(horse.gender));
    m_imgHorseFlag.SetSprite(sprites.GetFlagSprite(horse.region));
    if (!horse.racing_class.isEmpty()) racingClass.InitOrFreeStyle(horse.racing_class);
    m_textUserLevel.SetText(QString("Level %1").arg(horse.level.level));
    objCanLevelUp.SetShown(horse.level.can_level_up);
    ShowCareer(horse.career);
    traits.Init(horse);
    abilities.Init(horse, false);
    energy.Init(m_currentHorse);
    stats.Init(m_currentHorse);
    m_btnResetHorseStatsPoint.SetInteractable(horse.reset_point_stat);
    // Sent last, so that listeners find CurrentHorse and the controls already up to date.
    filled.Dispatch(horse);
}

void HorseProfile::ShowOwnersControls(bool shown) {
    const std::array<Control*, 3> lendingProfile{&m_btnEditHorseName, &m_btnExp, &m_btnResetHorseStatsPoint};
    for (Control* control : lendingProfile) control->SetShown(shown);
}

// Races in all, then first, second and third places: 12 races with 3, 2 and 1 of them read "12
// 3/2/1".
void HorseProfile::ShowCareer(const Career& career) {
    m_textCareer.SetText(QString("<color=#d67f25>%1   </color><color=#22b539>%2/%3/%4</color>")
                             .arg(career.total_number_of_races)
                             .arg(career.first_count)
                             .arg(career.second_count)
                             .arg(career.third_count));
    m_textHorseWinRate.SetText(Texts::Coloured(Texts::WinRates(career), "#23b938"));
}

void HorseProfile::PlayVFX(Control& effect) {
    // Hides the other effect and stops its timer, which would otherwise cut the new effect short.
    StopVFX();
    effect.SetShown(true);
    // Counted in real time, so a change in the pace of game time doesn't alter how long the effect
    // is seen.
    m_effectEnd = Owner()->After(EffectSeconds, [this] { StopVFX(); }, TimeKind::Real);
}

void HorseProfile::StopVFX() {
    m_effectEnd.Stop();
    vfxLevelUp.SetShown(false);
    vfxStatsUp.SetShown(false);
}

// Levelling up

void HorseProfile::OnUpHorseLevel() {
    const Level level = m_currentHorse->level;
    if (level.level >= level.max_level)
        return ShowMessage("Your Level", "You have reached the max level for now!");

    const int id = m_currentHorse->id;
    // Id and level are copied, so the offer stays with the horse whose button was pressed, even if
    // another is shown when the fee arrives.
    const auto offer = [id, level](const HorseFeeDetail& fee) {
        OpenPopup(ScreenIds::ExpPopup, std::make_shared<ExpPopupProperties>(id, level, fee.fee));
    };
    MainMenuApiHelper::GetFeeToUpHorseLevel(id,
                                            m_levelUpFee.Into(Reading::Told, offer).Holding(ShowBusyPopup()));
}

}  // namespace Trovenna
