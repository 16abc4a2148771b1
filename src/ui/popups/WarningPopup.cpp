/*
 * Shows a title with a message and lets the message scroll only when its laid out length needs it.
 */
#include "ui/popups/WarningPopup.h"

namespace Trovenna {

namespace {
constexpr double LongestStill = 510;  // what fits without scrolling
}

void WarningPopup::AddListeners() {
    btnOk.clicked.AddListener(this, [this] { UI_Close(); });
    // The length is known only after layout. At exactly 510 the text still stands still.
    scrollRect.laidOut.AddListener(this,
                                   [this](double length) { scrollRect.SetScrolls(length > LongestStill); });
}

void WarningPopup::OnPropertiesSet() {
    txtTitleMessage.SetText(Properties().Title);
    txtMessage.SetText(Properties().Message);
    scrollRect.ScrollTo(0);
}

}  // namespace Trovenna
