/*
 * Moves scenery a little each frame, scaled by the time that has passed, so that the pace doesn't
 * hang on the frame rate.
 */
#include "spare/decoration/Motions.h"

#include "engine/time/GameClock.h"

namespace Trovenna {

void GlobalSmoothRotation::OnUpdate() {
    constexpr float DegreesASecond = 50;
    const auto turn = QQuaternion::fromAxisAndAngle(0, 1, 0, DegreesASecond * float(Clock().Delta()));
    GetPlace().SetRotation(turn * GetPlace().GetRotation());
}

void Move::OnUpdate() {
    // At speed 2, a frame of 0.1 s covers 0.2 of `direction`; one of 1 s is cut from 2 to 1.
    const double part = qBound(0.0, speed * Clock().Delta(), 1.0);
    GetPlace().SetPosition(GetPlace().GetPosition() + direction * float(part));
}

}  // namespace Trovenna
