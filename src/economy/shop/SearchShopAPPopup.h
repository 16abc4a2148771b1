#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/InputField.h"
#include "engine/objects/Callback.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// The player searches the shop for this name.
struct OnSearchShopAPByName : Signal<QString> {};

struct SearchShopAPPopupProperties : WindowProperties {
    Callback<> onSearch;
    QString CurrentSearchName;
};

/// Asks for the name of an item.
class SearchShopAPPopup : public AWindowController<SearchShopAPPopupProperties> {
private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void OnSearch();

    InputField inputName{this, "inputName"};
    Button btnSearchItem{this, "btnSearchItem"};
    Button btnClose{this, "btnClose"};
};

}  // namespace Trovenna
