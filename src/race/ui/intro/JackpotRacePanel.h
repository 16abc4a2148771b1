#pragma once

#include "engine/objects/Callback.h"
#include "engine/objects/Component.h"
#include "race/ui/intro/FlyingIcon.h"

namespace Trovenna {

/// Announces that a race has a jackpot, and keeps a small icon of it on the screen.
class JackpotRacePanel : public Component {
public:
    void Setup(const Callback<>& completedCallback);  ///< plays the intro, which takes 7 s
    void SetEnableJackpotIcon(bool isEnable) { _icon.PlaceInCorner(isEnable); }
    void KillTweenAnimations();  ///< the intro's callback never runs

    void OnDisabled() override { KillTweenAnimations(); }

    FlyingIcon _icon{this, "_icon", 1};

private:
    Routine Intro(Callback<> completedCallback);
};

}  // namespace Trovenna
