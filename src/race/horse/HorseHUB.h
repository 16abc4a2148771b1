#pragma once

#include "engine/stage/Stage3D.h"

namespace Trovenna {
using namespace engine;

/// Keeps the marker over a horse facing the camera, with its point at the rider's cap. The higher the camera
/// looks down from, the lower the marker sinks: in the picture it would else be over the horse behind.
class HorseHUB : public Component {
public:
    void OnLateUpdate() override {
        const Stage3D* stage = Owner().GetInParents<Stage3D>();
        if (!stage) return;
        constexpr QVector3D Cap{0, 1.98f, 0.6f};  // from the horse's place
        constexpr float Above = 0.38f, Before = 0.8f;
        const Lens& lens = stage->lens;
        Transform& marker = *Owner().Get<Transform>();
        const QVector3D cap = Transform::ToScene(Owner().Parent()).map(Cap);
        const QVector3D toEye = (lens.GetPosition() - cap).normalized();
        marker.SetWorldPosition(cap + lens.Up() * Above * lens.Up().y() + toEye * Before);
        marker.SetWorldRotation(lens.GetRotation());
    }
};

}  // namespace Trovenna
