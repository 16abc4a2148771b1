#pragma once

#include "engine/controls/Button.h"
#include "engine/objects/Component.h"
#include "engine/stage/Animator.h"
#include "engine/stage/Materials.h"

namespace Trovenna {
using namespace engine;

/// The horse of the "Profile" scene, standing in the grass. Its animator takes "speed" (0 stands, 1 walks, 2 gallops) and
/// "idle" (0 looks about, 1 rests); its materials are "body", "mane" and "silks".
class ProfileHorse : public Component {
public:
    Animator horse{this, "horse", Control::Optional};
    Materials coat{this, "coat", Control::Optional};

    void OnCreated() override;
    void OnUpdate() override { horse.Advance(Clock().Delta()); }

private:
    Button btnBack{this, "btnBack"};
};

}  // namespace Trovenna
