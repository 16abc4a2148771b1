/*
 * Keeps a value within 0 and 1 and reports real changes only. SetValue, SetValueSilently and Drag
 * all pass through Change, which informs the view; `changed` is for the game's listeners and is
 * left out by the silent way.
 */
#pragma once

#include "engine/controls/Selectable.h"

namespace engine {

/// A value from 0 to 1.
class Slider : public Selectable {
    Q_OBJECT
    Q_PROPERTY(double value READ Value NOTIFY valueChanged)

public:
    using Selectable::Selectable;

    double Value() const { return m_value; }
    void SetValue(double value) {
        if (Change(value)) changed.Dispatch(m_value);
    }
    void SetValueSilently(double value) { Change(value); }

    Q_INVOKABLE void Drag(double value) {  ///< the player moves it
        if (IsUsable()) SetValue(value);
    }

    Signal<double> changed;

Q_SIGNALS:
    void valueChanged();

private:
    bool Change(double value) {
        // Bounded before comparing: at 1, a new value of 1.5 becomes 1 and counts as no change.
        const double kept = qBound(0.0, value, 1.0);
        if (m_value == kept) return false;
        m_value = kept;
        Q_EMIT valueChanged();
        return true;
    }

    double m_value = 0;
};

}  // namespace engine
