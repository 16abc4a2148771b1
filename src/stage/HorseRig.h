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
///
/// The animator's rate says how quickly the strides of a gallop follow each other, and the way that the horse
/// makes how long they are: so its hooves hold the ground at any speed. One that gallops on the spot, to be
/// looked at, takes usual strides.
class HorseRig : public Control {
    Q_OBJECT
    Q_PROPERTY(QList<QMatrix4x4> bones READ Bones NOTIFY posed)
    Q_PROPERTY(bool gallops READ Gallops NOTIFY gaitChanged)

public:
    HorseRig(Component* owner, const QString& name);

    void Play(const Animator& animator, double seconds, double metres);
    void Settle(const Animator& animator);  ///< into its movement at once

    QList<QMatrix4x4> Bones() const;  ///< worked out only when somebody looks
    bool Gallops() const { return m_speed > 1.5f; }
    double Strides() const { return m_strides; }
    float Stride() const;  ///< how many metres its hooves cover in one gallop stride

Q_SIGNALS:
    void posed();
    void gaitChanged();

private:
    void Approach(const Animator& animator, float step);
    void StrideOut(double seconds, double metres);

    float m_speed = 0;
    float m_idle = 0;
    float m_win = 0;
    double m_stood = 0;    ///< seconds
    double m_won = 0;      ///< seconds
    double m_strides = 0;  ///< the gaits share them, so that legs blend in step
    float m_rate = 1;      ///< at which they follow each other
    float m_stride;        ///< metres
};

}  // namespace Trovenna
