#pragma once

#include <vector>

#include "engine/objects/Component.h"
#include "engine/time/Tween.h"

namespace Trovenna {
using namespace engine;

/// Starts its animations from their beginning whenever its object is shown.
class TweenOnEnable : public Component {
public:
    std::vector<std::function<Tween()>> TweenAnims;

    void OnEnabled() override {
        for (Tween& tween : m_running) tween.Kill();
        m_running.clear();
        for (const auto& start : TweenAnims) m_running.push_back(start().For(this));
    }

private:
    std::vector<Tween> m_running;
};

}  // namespace Trovenna
