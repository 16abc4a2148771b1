/*
 * Fades a cover in and out over the race. Both ways share one tween, which is brought to its end
 * before a new one starts.
 */
#include "race/ui/waiting/LoadingMapUI.h"

#include "engine/controls/Control.h"
#include "engine/objects/Object.h"

namespace Trovenna {

namespace {
constexpr double FadeSeconds = 0.4;
}

void LoadingMapUI::Show(bool isRightAway) {
    // Must come before the cover is switched on, or the end of an earlier Hide could switch it off
    // again.
    m_fade.Complete();
    Owner().SetActive(true);
    Owner().MoveLast();
    Owner().GetPlacement().SetAlpha(isRightAway ? 1 : 0);
    if (!isRightAway) FadeTo(1);
}

void LoadingMapUI::Hide() {
    m_fade.Complete();
    if (Owner().IsActive()) FadeTo(0).OnComplete([this] { Owner().SetActive(false); });
}

Tween& LoadingMapUI::FadeTo(double alpha) {
    Placement& cover = Owner().GetPlacement();
    m_fade = Tween::Number(cover.Alpha(), alpha, FadeSeconds, [&cover](double now) { cover.SetAlpha(now); });
    return m_fade.For(this).Ease(QEasingCurve::InOutSine);
}

}  // namespace Trovenna
