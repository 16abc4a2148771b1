#pragma once

#include <QVector2D>

#include "engine/objects/Object.h"

namespace Trovenna {
using namespace engine;

/// Tells the scenery below its object where the horses are.
class FieldOfHorses : public Component {
public:
    /// How far the last horse and the leader have come; 0 and 0 without any.
    virtual QVector2D HorseMinMaxPosition() const = 0;

    static QVector2D Around(const Object& scenery) {
        const auto* field = scenery.GetInParents<FieldOfHorses>();
        return field ? field->HorseMinMaxPosition() : QVector2D();
    }
};

}  // namespace Trovenna
