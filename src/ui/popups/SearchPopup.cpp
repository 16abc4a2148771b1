/*
 * Puts the search in force into the field, or the last one if there is none, and hands what was
 * typed to the caller.
 */
#include "ui/popups/SearchPopup.h"

namespace Trovenna {

void SearchPopup::AddListeners() {
    btnSearch.clicked.AddListener(this, &SearchPopup::OnSearch);
    btnClose.clicked.AddListener(this, [this] { UI_Close(); });
}

void SearchPopup::OnPropertiesSet() {
    txtTitle.SetText(Properties().Title);
    inputField.SetPlaceholder(Properties().Placeholder);
    const auto& [current, last] = std::tie(Properties().CurrentSearchName, Properties().LastSearchName);
    if (!IsBack()) inputField.SetText(current.isEmpty() ? last : current);
}

void SearchPopup::OnSearch() {
    const QString text = inputField.GetText();
    // An emptied field also differs from a search in force, so the callback then gets an empty
    // text.
    if (text != Properties().CurrentSearchName) Properties().OnSearch(text);
    UI_Close();
}

}  // namespace Trovenna
