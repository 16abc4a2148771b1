/*
 * Asks about a lending with one text and two buttons, each with a callback of its own. Both
 * answers take the same way: the popup closes first, then the callback runs, so it may open
 * another window.
 */
#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "engine/objects/Callback.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

struct CancelLendingProperties : WindowProperties {
    QString Description;
    Callback<> OnClickYes;
    Callback<> OnClickNo;
};

/// A question about a lending, with an action for either answer.
class CancelLendingPopup : public AWindowController<CancelLendingProperties> {
public:
    Text txtDescription{this, "txtDescription"};
    Button btnYes{this, "btnYes"};
    Button btnNo{this, "btnNo"};

protected:
    void AddListeners() override {
        btnYes.clicked.AddListener(this, [this] { Answer(Properties().OnClickYes); });
        btnNo.clicked.AddListener(this, [this] { Answer(Properties().OnClickNo); });
    }
    void OnPropertiesSet() override { txtDescription.SetText(Properties().Description); }

private:
    // Takes the callback by value, so it stays valid even if closing releases the properties.
    void Answer(Callback<> action) {
        UI_Close();
        action();
    }
};

}  // namespace Trovenna
