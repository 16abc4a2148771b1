#pragma once

#include "content/decoration/Decoration.h"

namespace Trovenna {

/// Scenery that turns about its own axes.
class RotationObject : public Decoration {
public:
    QVector3D _speedRotation{0, 0, 90};  ///< degrees a second

    void OnUpdate() override;
};

}  // namespace Trovenna
