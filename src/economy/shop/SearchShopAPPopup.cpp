/*
 * Passes a typed item name to the shop by signal, then runs the opener's callback and closes.
 */
#include "economy/shop/SearchShopAPPopup.h"

#include "ui/popups/SearchPopupProperties.h"

namespace Trovenna {

void SearchShopAPPopup::AddListeners() {
    btnSearchItem.clicked.AddListener(this, &SearchShopAPPopup::OnSearch);
    btnClose.clicked.AddListener(this, [this] { UI_Close(); });
    Signals::Get<SetInputFileSignal>().AddListener(this, [this](QString text) { inputName.SetText(text); });
}

void SearchShopAPPopup::OnPropertiesSet() {
    // Coming back to the popup keeps what was typed.
    if (!IsBack()) inputName.SetText(Properties().CurrentSearchName);
}

void SearchShopAPPopup::OnSearch() {
    // An unchanged name isn't sent, which spares the shop a new search from page 1.
    if (const QString name = inputName.GetText(); name != Properties().CurrentSearchName)
        Signals::Get<OnSearchShopAPByName>().Dispatch(name);
    Properties().onSearch();
    UI_Close();
}

}  // namespace Trovenna
