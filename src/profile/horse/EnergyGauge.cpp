/*
 * Shows a horse's energy and counts down to its next point. Init takes the shared record and its
 * remaining time, and Pass then moves the countdown on and redraws it. Pass writes the remaining
 * time back to the record, so others who hold it see the same value.
 */
#include "profile/horse/EnergyGauge.h"

#include <cmath>

#include "base/DateTimeUtils.h"
#include "content/GameDataConfig.h"
#include "kit/Navigation.h"
#include "routes/EconomyRoutes.h"
#include "ui/ScreenIds.h"

namespace Trovenna {

namespace {

constexpr double SecondsAnEnergyPoint = 54000;

}  // namespace

void EnergyGauge::Init(std::shared_ptr<HorseDetailData> horse) {
    m_horse = std::move(horse);
    countDown = double(m_horse->remaining_time_to_next_energy) / 1000;
    m_textEnergy.SetText(QString("%1/%2").arg(m_horse->current_energy).arg(m_horse->max_energy));
    m_imgEnergy.SetTint(GameDataConfig::Instance().GetEnergyBarColor(m_horse->current_energy));
    icon.SetBool("Warning", m_horse->current_energy <= 0);
    // Draws the first state without moving time. With zero seconds the countdown can't end here,
    // so filling the gauge never sends `ended`.
    Pass(0);
}

void EnergyGauge::Pass(double seconds) {
    if (!m_horse) return;
    // True only in the step that reaches zero, so `ended` goes out once per countdown. With 0.5
    // seconds left, a step of 1 ends it; the next step finds 0 and stays quiet.
    const bool ends = countDown > 0 && countDown <= seconds;
    countDown = std::max(0.0, countDown - seconds);
    m_horse->remaining_time_to_next_energy = std::llround(countDown * 1000);

    const bool isRecovering = countDown > 0;
    m_textCountDownEnergy.SetText(
        isRecovering ? DateTimeUtils::CountDownLength(m_horse->remaining_time_to_next_energy) : QString());
    // The bar fills as the time runs out: 13500 seconds left give 1 - 13500 / 54000 = 0.75, and
    // none left give a full bar.
    m_imgEnergy.SetFill(1 - std::ceil(countDown) /
                                SecondsAnEnergyPoint);  // in steps: a still screen draws nothing
    icon.SetBool("Recovering", isRecovering);
    btnAddMoreEnergy.SetInteractable(isRecovering);
    if (ends) ended.Dispatch();
}

void EnergyGauge::OnAddMoreEnergy() {
    if (!m_horse) return;
    auto recovery = std::make_shared<EnergyRecoverProperties>();
    recovery->HorseData = m_horse;
    OpenPopup(ScreenIds::EnergyRecoverPopup, recovery, Opening::Over);
}

}  // namespace Trovenna
