/*
 * Sets up a stage with a lawn, one horse and a camera that circles it; each late update then draws
 * the stage through that camera.
 */
#include "race/horse/Paddock.h"

#include "engine/View.h"

namespace Trovenna {

Paddock& Paddock::Build(Object& parent) {
    const auto build = [](Object& object) {
        object.Add<View>("stage/StageView.qml");
        object.Add<Stage3D>();
        object.AddChild("Lawn").Add<View>("race/horse/PaddockLawn.qml");
        object.Add<Paddock>(object);
    };
    return *parent.AddChild("Paddock", build).Get<Paddock>();
}

// The members are built in the order of their declaration, which matters because orbit is added to
// the object that camera has just created.
Paddock::Paddock(Object& object)
    : horse(BaseHorseController::AddTo(object)),
      camera(object.AddChild("Camera").Add<Camera>(32)),
      orbit(camera.Owner().Add<MoveAroundObject>()) {
    camera.optics.smoothing = Optics::High;
    camera.place.SetEuler({4, -120, 0});
    orbit._target = &horse.transform;
    orbit.aimAbove = {0, 1.15f, 0.25f};
    orbit._distanceFromTarget = 5.6f;
    orbit._rotationXMinMax = {-4, 30};
    orbit.KeepUp();
}

}  // namespace Trovenna
