/*
 * Declares a popup with one text field, whose search button reports the text and whose close
 * button reports nothing.
 */
#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/InputField.h"
#include "engine/controls/Text.h"
#include "ui/frame/AWindowController.h"
#include "ui/popups/SearchPopupProperties.h"

namespace Trovenna {

/// Asks what to search a list for.
class SearchPopup : public AWindowController<SearchPopupProperties> {
public:
    Text txtTitle{this, "txtTitle"};
    InputField inputField{this, "inputField"};
    Button btnSearch{this, "btnSearch"};
    Button btnClose{this, "btnClose"};

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

private:
    // Compares the field with the properties' current search before calling their callback, and
    // closes in either case.
    void OnSearch();
};

}  // namespace Trovenna
