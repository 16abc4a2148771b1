#include "race/camera/Framing.h"

#include <QtMath>

namespace Trovenna {

void Framing::LookAcross(float ahead, float ground, float halfWidth) {
    Camera& camera = OwnCamera();
    const QVector3D eye = camera.WorldPosition();
    const float down =
        std::atan(eye.y() / std::abs(eye.x() - MiddleLane)) + std::atan(ground * halfWidth / Aspect);
    const float side = eye.x() > MiddleLane ? 1 : -1;
    const QVector3D way =
        QQuaternion::fromEulerAngles(qRadiansToDegrees(down), side * (qRadiansToDegrees(ahead) - 90), 0)
            .rotatedVector({0, 0, 1});
    // Held a little askew, so that what is level on the track stands upright in the picture.
    camera.place.SetRotation(QQuaternion::fromDirection(way, side * QVector3D::crossProduct(way, {0, 0, 1})));
    camera.optics.fieldOfView = 2 * qRadiansToDegrees(std::atan(halfWidth / Aspect));
}

}  // namespace Trovenna
