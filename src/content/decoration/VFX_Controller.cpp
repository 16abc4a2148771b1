/*
 * Answers VFXControlSignal by switching the direct children of its object, and ignores the signal
 * while that object is itself inactive.
 */
#include "content/decoration/VFX_Controller.h"

#include <algorithm>

#include "content/effects/ParticleSystem.h"

namespace Trovenna {

namespace {

bool IsTrail(const Object* object) {
    return object->Get<TrailRenderer>();
}

bool HoldsTrail(const Object& object) {
    const auto children = object.Children();
    return std::any_of(children.begin(), children.end(), IsTrail);
}

}  // namespace

void VFX_Controller::OnCreated() {
    Signals::Get<VFXControlSignal>().AddListener(this, &VFX_Controller::Switch);
}

// Off hides all children. On skips a child that is itself a trail, and hides one with a trail
// directly below it.
void VFX_Controller::Switch(bool on) {
    if (!Owner().IsActiveInScene()) return;
    for (Object* part : Owner().Children())
        if (!on || !IsTrail(part)) part->SetActive(on && !HoldsTrail(*part));
}

}  // namespace Trovenna
