#pragma once

#include <QList>
#include <QMatrix4x4>

#include "engine/stage/Animator.h"

namespace Trovenna {
using namespace engine;

/// Turns what a horse's animator is told into a pose, and glides from one movement into the next.
///
/// "speed": 0 stands, 1 parades, 2 gallops. While it stands, "idle": 0 looks about, 1 rests; "win": 1 shows
/// off.
class HorseRig : public Control {
    Q_OBJECT
    Q_PROPERTY(QList<QMatrix4x4> bones READ Bones NOTIFY posed)
    Q_PROPERTY(bool gallops READ Gallops NOTIFY gaitChanged)

public:
    using Control::Control;

    void Play(const Animator& animator, double seconds);
    void Settle(const Animator& animator);  ///< into its movement at once

    QList<QMatrix4x4> Bones() const;  ///< worked out only when somebody looks
    bool Gallops() const { return m_speed > 1.5f; }
    double Strides() const { return m_strides; }

Q_SIGNALS:
    void posed();
    void gaitChanged();

private:
    void Approach(const Animator& animator, float step);

    float m_speed = 0;
    float m_idle = 0;
    float m_win = 0;
    double m_stood = 0;    ///< seconds
    double m_won = 0;      ///< seconds
    double m_strides = 0;  ///< the gaits share them, so that legs blend in step
};

}  // namespace Trovenna
