#pragma once

#include <QPointF>

#include "engine/controls/Text.h"
#include "engine/time/Tween.h"
#include "ui/frame/AWindowController.h"
#include "ui/popups/MiniPopupProperties.h"

namespace Trovenna {

/// A line that slides in from the top, stays a while, slides out and closes itself.
class MiniPopupUI : public AWindowController<MiniPopupProperties> {
public:
    Text m_txtContent{this, "m_txtContent"};

    double _showDurations = 0.2;
    double _displayDurations = 5;
    double _hideDurations = 0.2;
    QPointF _startShowAnchorPos{0, -1450};  ///< out of sight; it leaves that way too
    QPointF _endShowAnchorPos{0, 0};        ///< below a window's head

protected:
    void OnPropertiesSet() override;

private:
    /// Where it covers nothing that is read or pressed, as things stand.
    QPointF FreePlace() const;

    Tween tween;  ///< of the current showing, from its first move to its end
};

}  // namespace Trovenna
