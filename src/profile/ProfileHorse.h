#pragma once

#include "engine/controls/Button.h"
#include "race/horse/BaseHorseController.h"

namespace Trovenna {

/// The "Profile" scene: a horse that stands in the grass.
class ProfileHorse : public Component {
public:
    explicit ProfileHorse(BaseHorseController& horse) : horse(horse) {}

    BaseHorseController& horse;

    void OnCreated() override;

private:
    Button btnBack{this, "btnBack"};
};

}  // namespace Trovenna
