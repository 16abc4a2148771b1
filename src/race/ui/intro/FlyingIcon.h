#pragma once

#include "race/ui/MovingNumber.h"

namespace Trovenna {

/// An icon that is announced: it grows in the middle of a dimmed screen and then flies to its corner.
class FlyingIcon : public Control {
public:
    /// `restingScale` is its size in the corner. It begins there, hidden.
    FlyingIcon(Component* owner, const QString& name, double restingScale);

    void Grow(double fromScale, double seconds);
    void Fly(double seconds);  ///< after it has grown; lifts the dimmer
    void PlaceInCorner(bool shown);

    Control icon{this, "icon"};
    MovingNumber way{this, "way"};  ///< 0 in the middle, 1 in the corner
    Control dimmer{this, "dimmer"};

private:
    double m_restingScale;
    Tween m_motion;
};

}  // namespace Trovenna
