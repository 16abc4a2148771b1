/*
 * Shows one line for a while, with a single tween that covers sliding in, resting and sliding out,
 * and closes the popup at its end. The resting place is asked for at each step, so the line moves
 * aside when a popup opens or the scene changes meanwhile.
 */
#include "ui/popups/MiniPopupUI.h"

#include <algorithm>

#include "engine/Log.h"
#include "engine/objects/Object.h"
#include "ui/UIFrameManager.h"

namespace Trovenna {

namespace {

constexpr QPointF AtTheEdge{0, -108};        // of the screen, over a head that a popup has darkened
constexpr QPointF BesideTheTables{528, 18};  // of a race

bool IsPopupOpen() {
    const UIFrameManager* manager = UIFrameManager::Instance();
    return manager && std::ranges::any_of(manager->Layers(), [](const UILayer& layer) {
               const IWindowController* current = layer.UIFrame->CurrentWindow();
               return current && current->IsPopup();
           });
}

}  // namespace

void MiniPopupUI::OnPropertiesSet() {
    Log::Line("Open Mini");
    m_txtContent.SetText(Properties().Content);

    const double end = _showDurations + _displayDurations + _hideDurations;
    const auto place = [=, this](double passed) {
        // The smallest of a rising ramp, 1 and a falling ramp. With 0.2, 5 and 0.2 the end is 5.4:
        // at 0.1 this gives 0.5, at 2 it gives 1, at 5.3 again 0.5.
        const double shown = std::min({1.0, passed / _showDurations, (end - passed) / _hideDurations});
        const QPointF hidden = _startShowAnchorPos * (1 - shown);
        Owner().GetPlacement().SetPosition(FreePlace() + hidden);
    };
    // The tween of an earlier showing would move the same object and close it too soon.
    tween.Kill();
    place(0);
    tween =
        Tween::Number(0, end, end, place).For(this).Ease(QEasingCurve::Linear).RealTime().OnComplete([this] {
            UI_Close();
        });
}

QPointF MiniPopupUI::FreePlace() const {
    const Scenes& scenes = World::Current().scenes;
    if (IsPopupOpen() || scenes.IsLoaded("Login")) return AtTheEdge;
    if (scenes.IsLoaded("Game") || scenes.IsLoaded("GameStreaming")) return BesideTheTables;
    return _endShowAnchorPos;
}

}  // namespace Trovenna
