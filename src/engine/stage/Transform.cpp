/*
 * Converts between a transform's own space and the scene's by climbing from each transform to the
 * next one above, until none is left and the identity ends the climb.
 */
#include "engine/stage/Transform.h"

namespace engine {

QMatrix4x4 Transform::ToScene(const Object* object) {
    const Transform* nearest = object ? object->GetInParents<Transform>() : nullptr;
    if (!nearest) return {};
    QMatrix4x4 matrix = ToScene(nearest->Owner().Parent());
    // The last call acts first on a point: it is scaled, turned, then moved.
    matrix.translate(nearest->place.GetPosition());
    matrix.rotate(nearest->place.GetRotation());
    matrix.scale(nearest->place.GetScale());
    return matrix;
}

void Transform::SetWorldPosition(QVector3D position) {
    place.SetPosition(ToScene(Owner().Parent()).inverted().map(position));
}

QQuaternion Transform::TurnAbove() const {
    const Transform* above = Owner().Parent() ? Owner().Parent()->GetInParents<Transform>() : nullptr;
    return above ? above->WorldRotation() : QQuaternion();
}

}  // namespace engine
