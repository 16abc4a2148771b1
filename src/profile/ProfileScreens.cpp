#include "profile/ProfileScreens.h"

#include "engine/View.h"
#include "profile/ProfileHorse.h"

namespace Trovenna {

namespace {

void BuildProfile(Scene& scene, const Screens&) {
    scene.Add("ProfileHorse", [](Object& horse) {
        horse.Add<View>("profile/ProfileHorse.qml");
        horse.Add<ProfileHorse>();
    });
}

}  // namespace

Screens ProfileScreens() {
    return {.scenes = {{"Profile", BuildProfile}}};
}

}  // namespace Trovenna
