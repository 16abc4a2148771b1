#pragma once

#include <QVector2D>

#include "engine/World.h"

namespace Trovenna {

/// How far the mouse has moved in this frame: to the right and upwards, in tens of screen units.
inline QVector2D MouseAxes() {
    return QVector2D(engine::World::Current().input.PointerMovement()) * QVector2D(0.1f, -0.1f);
}

}  // namespace Trovenna
