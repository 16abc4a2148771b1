#pragma once

#include "engine/stage/Stage3D.h"

namespace Trovenna {
using namespace engine;

/// An empty race course without an end, and one camera.
class PreviewStage : public Stage3D {
public:
    static PreviewStage& Build(Object& parent, QVector3D eye, QVector3D lookAt);
    explicit PreviewStage(Object& object) : camera(object.AddChild("Camera").Add<Camera>()) {}

    Camera& camera;

    void OnLateUpdate() override { LookThrough(camera); }
};

}  // namespace Trovenna
