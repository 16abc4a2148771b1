#pragma once

#include <QPointF>

#include "content/decoration/Decoration.h"

// Scenery that keeps moving in one way.
namespace Trovenna {

/// Turns slowly about the world's upright axis.
class GlobalSmoothRotation : public Decoration {
public:
    void OnUpdate() override;
};

/// Drifts in a direction: by all of it at most in one frame.
class Move : public Decoration {
public:
    double speed = 0;  ///< parts of `direction` a second
    QVector3D direction;

    void OnUpdate() override;
};

/// A texture that glides over its model, such as water.
class TextureShift : public Control {
    Q_OBJECT
    Q_PROPERTY(QPointF offset READ Offset NOTIFY changed)

public:
    using Control::Control;

    QPointF Offset() const { return m_offset; }
    void Add(QPointF way) {
        m_offset += way;
        Q_EMIT changed();
    }

Q_SIGNALS:
    void changed();

private:
    QPointF m_offset;
};

class ScrollUV : public Component {
public:
    double ScrollX = 0;  ///< widths of the texture a second
    double ScrollY = 0;
    TextureShift texture{this, "texture"};

    void OnUpdate() override { texture.Add(QPointF(ScrollX, ScrollY) * Clock().Delta()); }
};

}  // namespace Trovenna
