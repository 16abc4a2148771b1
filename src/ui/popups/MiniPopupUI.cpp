#include "ui/popups/MiniPopupUI.h"

#include "engine/Log.h"
#include "engine/objects/Object.h"

namespace Trovenna {

void MiniPopupUI::OnPropertiesSet() {
    Log::Line("Open Mini");
    m_txtContent.SetText(Properties().Content);

    const auto place = [this](double shown) {
        Owner().GetPlacement().SetPosition(_startShowAnchorPos +
                                           (_endShowAnchorPos - _startShowAnchorPos) * shown);
    };
    tween.Kill();
    place(0);
    Sequence showing;
    showing.Append(Tween::Number(0, 1, _showDurations, place));
    showing.Interval(_displayDurations);
    showing.Append(Tween::Number(1, 0, _hideDurations, place));
    tween = showing.For(this).RealTime().OnComplete([this] { UI_Close(); });
}

}  // namespace Trovenna
