#pragma once

#include "ui/widgets/CommonTooltipUI.h"

namespace Trovenna {

/// The one tooltip of the game. It lies above all windows, so that no list clips it, and goes with the
/// player's next touch or when the control that it explains moves or goes.
class Tooltip : public CommonTooltipUI {
public:
    static void Show(const Control& source, const QString& info, const QString& title);
    static bool IsShownFor(const Control& source) {
        return s_shown && s_shown->IsActive() && s_shown->m_source == &source;
    }
    static void HideFor(const Control& source);

    void OnUpdate() override;

private:
    Control target{this, "target"};  ///< lies over the source

    Ref<const Control> m_source;
    static inline Ref<Tooltip> s_shown;
};

}  // namespace Trovenna
