#pragma once

#include <QQuaternion>
#include <QVector3D>

#include "engine/controls/Control.h"

namespace engine {

/// Where something stands in a 3D scene: metres, y up, z down the track, x to the left of who looks down it.
/// Turns are in degrees.
class Place : public Control {
    Q_OBJECT
    Q_PROPERTY(QVector3D position3d READ GetPosition NOTIFY moved)
    Q_PROPERTY(QQuaternion rotation3d READ GetRotation NOTIFY moved)
    Q_PROPERTY(QVector3D scale3d READ GetScale NOTIFY moved)

public:
    using Control::Control;

    QVector3D GetPosition() const { return m_position; }
    void SetPosition(QVector3D position);
    QQuaternion GetRotation() const { return m_rotation; }
    void SetRotation(const QQuaternion& rotation);
    QVector3D GetEuler() const { return m_rotation.toEulerAngles(); }
    void SetEuler(QVector3D degrees) { SetRotation(QQuaternion::fromEulerAngles(degrees)); }
    QVector3D GetScale() const { return m_scale; }
    void SetScale(QVector3D scale);

    QVector3D Forward() const { return m_rotation.rotatedVector({0, 0, 1}); }
    QVector3D Up() const { return m_rotation.rotatedVector({0, 1, 0}); }
    QVector3D RightHand() const { return m_rotation.rotatedVector({-1, 0, 0}); }
    void LookAlong(QVector3D direction);

Q_SIGNALS:
    void moved();

private:
    QVector3D m_position;
    QQuaternion m_rotation;
    QVector3D m_scale{1, 1, 1};
};

}  // namespace engine
