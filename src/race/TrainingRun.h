#pragma once

#include <memory>
#include <vector>

#include "engine/controls/Button.h"
#include "engine/objects/Component.h"
#include "engine/stage/Animator.h"
#include "engine/stage/Place.h"

namespace Trovenna {
using namespace engine;

/// A few horses at a gallop down the track, with the camera beside them: what the race scene shows while no race runs.
class TrainingRun : public Component {
public:
    void OnCreated() override;
    void OnUpdate() override;

private:
    struct Horse {
        Horse(Component* owner, int lane);
        int lane;
        Place place;
        Animator animator;
    };

    std::vector<std::unique_ptr<Horse>> m_horses;
    double m_run = 0;  ///< metres down the track
    Place camera{this, "camera", Control::Optional};
    Button btnBack{this, "btnBack"};
};

}  // namespace Trovenna
