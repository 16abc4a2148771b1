#pragma once

#include "engine/controls/Control.h"

namespace Trovenna {
using namespace engine;

/// The rails of a course, whose colour tells how long the race is.
class Fence : public Control {
    Q_OBJECT
    Q_PROPERTY(QString colour READ Colour NOTIFY changed)
    Q_PROPERTY(bool rainbow READ IsRainbow NOTIFY changed)

public:
    using Control::Control;

    void Init(float distance, const QString& raceCourse) {
        m_colour = distance <= 1600 ? "green" : distance >= 1800 && distance <= 2400 ? "blue" : "yellow";
        m_isRainbow = raceCourse == "GALAXY ROAD";
        Q_EMIT changed();
    }
    QString Colour() const { return m_colour; }
    bool IsRainbow() const { return m_isRainbow; }

Q_SIGNALS:
    void changed();

private:
    QString m_colour = "green";
    bool m_isRainbow = false;
};

}  // namespace Trovenna
