#include "profile/ProfileScreens.h"

#include "engine/View.h"
#include "profile/ProfileHorse.h"
#include "race/horse/Paddock.h"

namespace Trovenna {

namespace {

void BuildProfile(Scene& scene, const Screens&) {
    Paddock& paddock = Paddock::Build(scene.Add("Scenery"));
    scene.Add("ProfileHorse", [&](Object& horse) {
        horse.Add<View>("profile/ProfileHorse.qml");
        horse.Add<ProfileHorse>(paddock.horse);
    });
}

}  // namespace

Screens ProfileScreens() {
    return {.scenes = {{"Profile", BuildProfile}}};
}

}  // namespace Trovenna
