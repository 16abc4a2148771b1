#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/ScrollView.h"
#include "engine/controls/Text.h"
#include "ui/frame/AWindowController.h"
#include "ui/popups/WarningPopupProperties.h"

namespace Trovenna {

/// A message of any length, which scrolls where it doesn't fit.
class WarningPopup : public AWindowController<WarningPopupProperties> {
public:
    Text txtTitleMessage{this, "txtTitleMessage"};
    Text txtMessage{this, "txtMessage"};
    ScrollView scrollRect{this, "scrollRect"};
    Button btnOk{this, "btnOk"};

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;
};

}  // namespace Trovenna
