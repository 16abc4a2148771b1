#pragma once

#include <QEasingCurve>
#include <QPointF>
#include <optional>

#include "engine/controls/Control.h"
#include "ui/frame/ATransitionComponent.h"

namespace Trovenna {

/// Lets a popup spring up: a little too large, then to its size. The looks show the popup's content in
/// `scaleTarget`.
class PopupScaleTransition : public ATransitionComponent {
public:
    Control scaleTarget{this, "scaleTarget"};
    bool disableRestorePosition = false;  ///< off: a popup that has moved comes back where it first stood

    double startScale = 0.8;
    double overshootScale = 1.1;
    double phase1Duration = 0.2;
    QEasingCurve phase1Ease = QEasingCurve::OutQuad;
    double finalScale = 1;
    double phase2Duration = 0.1;
    QEasingCurve phase2Ease = QEasingCurve::InOutQuad;

protected:
    Tween Play(Object& target) override;

private:
    std::optional<QPointF> m_savedPosition;
};

}  // namespace Trovenna
