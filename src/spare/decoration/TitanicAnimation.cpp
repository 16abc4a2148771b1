/*
 * Chains timed legs between nodes into one endless sequence, each lasting the difference between
 * its two nodes' times.
 */
#include "spare/decoration/TitanicAnimation.h"

namespace Trovenna {

void TitanicAnimation::OnStarted() {
    Sequence round;
    round.Append(Sail({GetPlace().GetPosition(), GetPlace().GetEuler(), 0}, mDataNode_1))
        .Append(Sail(mDataNode_1, mDataNode_2))
        .Interval(mDataNode_3.Time - mDataNode_2.Time)
        .Append(Sail({mDataNode_2.Position, mDataNode_2.Rotation, mDataNode_3.Time}, mDataNode_4))
        .Append(Sail(mDataNode_4, mDataNode_5))
        .Append(Sail(mDataNode_5, mDataNode_6));
    round.For(this).Loops(-1);
}

Tween TitanicAnimation::Sail(const AnimationData& from, const AnimationData& to) {
    const auto start = QQuaternion::fromEulerAngles(from.Rotation),
               end = QQuaternion::fromEulerAngles(to.Rotation);
    // The nodes are captured by copy, since the temporaries passed in are gone when the tween
    // runs. Slerp takes the shorter arc, so a leg must turn by less than 180 degrees to keep its
    // direction; node 2 to 4 turns by 178.575.
    return Tween::Number(0, 1, to.Time - from.Time,
                         [=, this](double part) {
                             const float way = float(part);
                             GetPlace().SetPosition(from.Position + (to.Position - from.Position) * way);
                             GetPlace().SetRotation(QQuaternion::slerp(start, end, way));
                         })
        .Ease(QEasingCurve::Linear);
}

}  // namespace Trovenna
