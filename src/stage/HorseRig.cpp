#include "stage/HorseRig.h"

#include "stage/HorseGaits.h"

namespace Trovenna {

namespace {

constexpr float ChangeASecond = 5;

float Share(float value) {
    return std::clamp(value, 0.f, 1.f);
}

void Towards(float& value, double goal, float step) {
    value += std::clamp(float(goal) - value, -step, step);
}

}  // namespace

void HorseRig::Play(const Animator& animator, double seconds) {
    if (seconds <= 0) return;
    const HorseGaits& gaits = HorseGaits::Instance();
    const double played = seconds * animator.PlaybackRate();
    const float gallop = Share(m_speed - 1);
    m_stood += played;
    m_won = m_win > 0 ? m_won + played : 0;
    m_strides += played * ((1 - gallop) / gaits.Seconds(HorseGaits::Walk) +
                           gallop / gaits.Seconds(HorseGaits::Gallop));
    Approach(animator, ChangeASecond * float(seconds));
}

void HorseRig::Settle(const Animator& animator) {
    Approach(animator, 2);
}

void HorseRig::Approach(const Animator& animator, float step) {
    const bool galloped = Gallops();
    Towards(m_speed, animator.GetNumber(QStringLiteral("speed")), step);
    Towards(m_idle, animator.GetNumber(QStringLiteral("idle")), step / 4);
    Towards(m_win, animator.GetNumber(QStringLiteral("win")), step);
    if (Gallops() != galloped) Q_EMIT gaitChanged();
    Q_EMIT posed();
}

QList<QMatrix4x4> HorseRig::Bones() const {
    using enum HorseGaits::Clip;
    const HorseGaits& gaits = HorseGaits::Instance();
    const float moving = Share(m_speed), gallop = Share(m_speed - 1), rest = Share(m_idle),
                win = Share(m_win);
    const float calm = (1 - moving) * (1 - win);
    return gaits.Pose({{Stand, m_stood / gaits.Seconds(Stand), calm * (1 - rest)},
                       {Rest, m_stood / gaits.Seconds(Rest), calm * rest},
                       {Win, m_won / gaits.Seconds(Win), (1 - moving) * win},
                       {Walk, m_strides, moving * (1 - gallop)},
                       {Gallop, m_strides, moving * gallop}});
}

}  // namespace Trovenna
