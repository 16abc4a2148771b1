/*
 * Glides between a horse's movements and mixes its pose from the clips. Each Play moves the clocks
 * on, measures the stride from the way made and brings speed, idle and win nearer to what the
 * animator says, then signals the new pose. Bones only reads this state and turns it into weights,
 * so it can be called at any time without moving the horse on.
 */
#include "stage/HorseRig.h"

#include "stage/HorseGaits.h"

namespace Trovenna {

namespace {

// The most that a value may change in a second: from standing to parading takes 0.2 seconds.
constexpr float ChangeASecond = 5;

float Share(float value) {
    return std::clamp(value, 0.f, 1.f);
}

// Stops exactly at the goal and never passes it, as the difference itself is used once it is
// smaller than the step.
void Towards(float& value, double goal, float step) {
    value += std::clamp(float(goal) - value, -step, step);
}

}  // namespace

// Begins with the usual gallop stride, which holds until a measured one replaces it.
HorseRig::HorseRig(Component* owner, const QString& name)
    : Control(owner, name), m_stride(HorseGaits::Instance().Stride(HorseGaits::Gallop)) {}

void HorseRig::Play(const Animator& animator, double seconds, double metres) {
    // No time, no change; it also keeps the divisions by strides further down meaningful.
    if (seconds <= 0) return;
    const double played = seconds * animator.PlaybackRate();
    m_stood += played;
    // Back to 0 once the showing off has faded out, so the next one starts at the beginning of its
    // clip.
    m_won = m_win > 0 ? m_won + played : 0;
    Towards(m_rate, animator.PlaybackRate(), ChangeASecond * float(seconds));
    StrideOut(seconds, metres);
    Approach(animator, ChangeASecond * float(seconds));
}

// Kept within the clips that Bones can blend, from Start to Leap; the measured value itself may
// lie outside.
float HorseRig::Stride() const {
    const HorseGaits& gaits = HorseGaits::Instance();
    return std::clamp(m_stride, gaits.Stride(HorseGaits::Start), gaits.Stride(HorseGaits::Leap));
}

void HorseRig::StrideOut(double seconds, double metres) {
    constexpr double Fastest = 30;  // metres a second: a quicker one has been put elsewhere
    const HorseGaits& gaits = HorseGaits::Instance();
    const float gallop = Share(m_speed - 1);
    // Cycles made in this frame, with walk and gallop mixed by their share. If a gallop cycle
    // lasts 0.4 seconds, 0.02 seconds at rate 1 make 0.05 strides; 0.3 m covered in them mean a
    // stride of 6 m.
    const double strides =
        m_rate * seconds *
        ((1 - gallop) / gaits.Seconds(HorseGaits::Walk) + gallop / gaits.Seconds(HorseGaits::Gallop));
    m_strides += strides;
    // A horse on the spot or one that has been moved far keeps its last stride. In 0.02 seconds
    // the limit is 0.6 m.
    if (strides > 0 && metres > 0 && metres < Fastest * seconds) m_stride = float(metres / strides);
}

void HorseRig::Settle(const Animator& animator) {
    // A step of 2 spans the speed from standing to galloping.
    Approach(animator, 2);
}

void HorseRig::Approach(const Animator& animator, float step) {
    const bool galloped = Gallops();
    Towards(m_speed, animator.GetNumber(QStringLiteral("speed")), step);
    // Resting comes and goes four times as slowly as the rest.
    Towards(m_idle, animator.GetNumber(QStringLiteral("idle")), step / 4);
    Towards(m_win, animator.GetNumber(QStringLiteral("win")), step);
    // Told only when the speed crosses 1.5, whereas the pose is told each time.
    if (Gallops() != galloped) Q_EMIT gaitChanged();
    Q_EMIT posed();
}

QList<QMatrix4x4> HorseRig::Bones() const {
    using enum HorseGaits::Clip;
    const HorseGaits& gaits = HorseGaits::Instance();
    const float moving = Share(m_speed), gallop = Share(m_speed - 1), rest = Share(m_idle),
                win = Share(m_win);
    // What standing and resting share out between them. With the other weights below, the sum is 1
    // for any speed, idle and win.
    const float calm = (1 - moving) * (1 - win);
    const float stride = Stride();
    // The two neighbouring clips whose strides enclose this one. At the stride of Leap it is still
    // Gallop, with `longer` at 1, so the clip after it always exists.
    const HorseGaits::Clip shorter = stride < gaits.Stride(Canter)   ? Start
                                     : stride < gaits.Stride(Gallop) ? Canter
                                                                     : Gallop;
    const float longer = (stride - gaits.Stride(shorter)) /
                         (gaits.Stride(HorseGaits::Clip(shorter + 1)) - gaits.Stride(shorter));
    return gaits.Pose({{Stand, m_stood / gaits.Seconds(Stand), calm * (1 - rest)},
                       {Rest, m_stood / gaits.Seconds(Rest), calm * rest},
                       {Win, m_won / gaits.Seconds(Win), (1 - moving) * win},
                       {Walk, m_strides, moving * (1 - gallop)},
                       {shorter, m_strides, moving * gallop * (1 - longer)},
                       {HorseGaits::Clip(shorter + 1), m_strides, moving * gallop * longer}});
}

}  // namespace Trovenna
