#pragma once

#include "engine/controls/Control.h"
#include "engine/time/Tween.h"

namespace Trovenna {
using namespace engine;

/// A number that the looks turn into a place: a row's rank, an icon's way into its corner.
class MovingNumber : public Control {
    Q_OBJECT
    Q_PROPERTY(double value READ Value NOTIFY changed)

public:
    using Control::Control;

    double Value() const { return m_value; }
    void SetValue(double value) {
        if (std::exchange(m_value, value) != value) Q_EMIT changed();
    }
    Tween MoveTo(double value, double seconds) {
        return Tween::Number(m_value, value, seconds, [this](double now) { SetValue(now); }).For(*this);
    }

Q_SIGNALS:
    void changed();

private:
    double m_value = 0;
};

}  // namespace Trovenna
