#pragma once

#include "engine/controls/Control.h"

namespace Trovenna {
using namespace engine;

/// A level as a row of stars.
class GroupStarElement : public Control {
    Q_OBJECT
    Q_PROPERTY(int level READ Level NOTIFY levelChanged)

public:
    using Control::Control;

    int Level() const { return m_level; }
    void Init(int starLevel) {  ///< hides itself for a level below 1
        SetShown(starLevel > 0);
        m_level = starLevel;
        Q_EMIT levelChanged();
    }

Q_SIGNALS:
    void levelChanged();

private:
    int m_level = 0;
};

}  // namespace Trovenna
