#pragma once

#include "content/decoration/Decoration.h"

namespace Trovenna {

/// A free camera: the left button turns it, the middle one moves it over the ground, the wheel along its
/// view.
class MouseCam : public Decoration {
public:
    enum class RotationAxes { MouseXAndY, MouseX, MouseY };

    RotationAxes axes = RotationAxes::MouseXAndY;
    float sensitivityX = 2, sensitivityY = 2;
    float minimumY = -90, maximumY = 90;
    float rotationY = -60;  ///< degrees above the horizon

    void MouseInput();
    void ShowAndUnlockCursor();
    void HideAndLockCursor();

    void OnUpdate() override { MouseInput(); }
    void OnDisabled() override { ShowAndUnlockCursor(); }

private:
    void MouseRightClick();  ///< despite its name, the left button
    void MouseMiddleButtonClicked();
    void MouseWheeling();
};

}  // namespace Trovenna
