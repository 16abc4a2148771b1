#pragma once

#include "content/decoration/Decoration.h"
#include "engine/stage/Camera.h"

// Small ways to move a camera or a model. Each needs a Transform on its object.
namespace Trovenna {

/// Keeps its first distance from a target; the left button swings it around that.
class MouseCam2 : public Component {
public:
    Ref<Transform> target;
    float speed = 1;

    void OnStarted() override;
    void OnUpdate() override;

private:
    QVector3D _pos;  ///< from itself to the target
};

/// Circles its target, across the track.
class Example : public Component {
public:
    Ref<Transform> target;

    void OnUpdate() override;
};

/// Goes straight ahead.
class horse : public Decoration {
public:
    void OnUpdate() override;
};

/// Swings a camera over and under an object while the left button is held.
class testCamera : public Component {
public:
    Ref<Camera> cameraObj;
    Ref<Transform> myGameObj;
    float speed = 2;

    void OnUpdate() override;
};

/// Tumbles its object by where the pointer is, while the left button is held.
class rotateobject : public Component {
public:
    float rotationSpeed = 8;
    Ref<Camera> cam;

    void OnUpdate() override;
    void OnDisabled() override { dragging = false; }

private:
    void Rotate();

    bool dragging = false;
};

}  // namespace Trovenna
