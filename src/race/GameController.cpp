#include "race/GameController.h"

#include "ui/FadeAnimation.h"

namespace Trovenna {

void GameController::OnStarted() {
    // The way into a race leaves the loading overlay up until the race can be seen.
    if (FadeAnimation* overlay = FadeAnimation::Instance()) overlay->WaitingFadeOut();
}

}  // namespace Trovenna
