/*
 * Creates the tooltip on first use, and from then on only moves it, refills it and switches it on
 * or off. Show copies the source's screen rectangle into `target`; OnUpdate compares that copy
 * with where the source is now, so a control that scrolls away takes its tooltip with it.
 */
#include "kit/Tooltip.h"

#include <algorithm>

#include "engine/View.h"
#include "engine/World.h"
#include "ui/Templates.h"

namespace Trovenna {

void Tooltip::Show(const Control& source, const QString& info, const QString& title) {
    if (!s_shown) {
        World::Current().scenes.Active().Add("Tooltip", [](Object& object) {
            object.GetPlacement().SetOrder(Templates::OtherLoginOrder - 1);
            object.Add<View>("kit/TooltipView.qml");
            s_shown = &object.Add<Tooltip>();
        });
    }
    s_shown->m_source = &source;
    s_shown->target.SetPosition(source.ScreenRect().topLeft());
    s_shown->target.SetSize(source.ScreenRect().size());
    s_shown->Init(info, title);
    s_shown->Owner().SetActive(true);
}

void Tooltip::HideFor(const Control& source) {
    if (IsShownFor(source)) s_shown->Owner().SetActive(false);
}

void Tooltip::OnUpdate() {
    // `m_source` is tested first. Where it is gone, the || below ends before isTapElsewhere, which
    // uses `m_source` without a test of its own.
    const bool isThere = m_source && !m_source->IsHidden() && m_source->Owner() &&
                         m_source->Owner()->IsActive() &&
                         m_source->ScreenRect().topLeft() == target.Position();
    const auto isTapElsewhere = [this](const Input::Finger& finger) {
        return finger.phase == Input::Began && !m_source->ScreenRect().contains(finger.position);
    };
    if (!isThere || std::ranges::any_of(World::Current().input.Fingers(), isTapElsewhere))
        Owner().SetActive(false);
}

}  // namespace Trovenna
