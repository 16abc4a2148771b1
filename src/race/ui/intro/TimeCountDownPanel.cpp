/*
 * Shows or hides the countdown and hands its animator whole seconds that can only fall.
 */
#include "race/ui/intro/TimeCountDownPanel.h"

#include "content/UISoundManager.h"
#include "kit/GameConstant.h"

namespace Trovenna {

void TimeCountDownPanel::SetTimeCountDown(bool show, qint64 milliseconds) {
    Owner().SetActive(show);
    const qint64 seconds = milliseconds / 1000;
    // After 2999 ms has set 2, a late 3100 ms gives 3 and is ignored.
    if (!show || seconds >= _currentTime) return;
    _currentTime = seconds;
    animator.SetNumber("Time", double(seconds));
}

void TimeCountDownPanel::PlayCountDownBGM() {
    if (UISoundManager* sounds = UISoundManager::Instance())
        sounds->PlayCountDownMusic(GameConstant::BGM_COUNT3);
}

}  // namespace Trovenna
