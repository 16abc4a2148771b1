/*
 * Turns its object a little at each update, in proportion to the time that has passed.
 */
#include "content/decoration/RotationObject.h"

#include "engine/time/GameClock.h"

namespace Trovenna {

void RotationObject::OnUpdate() {
    const auto turn = QQuaternion::fromEulerAngles(_speedRotation * float(Clock().Delta()));
    // Multiplied from the right, the turn is about the object's own axes: 1.8 degrees for 0.02
    // seconds at 90.
    GetPlace().SetRotation(GetPlace().GetRotation() * turn);
}

}  // namespace Trovenna
