/*
 * Stores a place's position, rotation and scale, and emits moved after each change, even to an
 * equal value; LookAlong goes through SetRotation.
 */
#include "engine/stage/Place.h"

namespace engine {

void Place::SetPosition(QVector3D position) {
    m_position = position;
    Q_EMIT moved();
}

void Place::SetRotation(const QQuaternion& rotation) {
    m_rotation = rotation;
    Q_EMIT moved();
}

void Place::SetScale(QVector3D scale) {
    m_scale = scale;
    Q_EMIT moved();
}

void Place::LookAlong(QVector3D direction) {
    SetRotation(QQuaternion::fromDirection(direction, {0, 1, 0}));
}

}  // namespace engine
