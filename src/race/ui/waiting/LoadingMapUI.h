#pragma once

#include "engine/objects/Component.h"
#include "engine/time/Tween.h"

namespace Trovenna {
using namespace engine;

/// Covers the race while its course is loading.
class LoadingMapUI : public Component {
public:
    void Show(bool isRightAway);
    void Hide();

private:
    Tween& FadeTo(double alpha);

    Tween m_fade;
};

}  // namespace Trovenna
