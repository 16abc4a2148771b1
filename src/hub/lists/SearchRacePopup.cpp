/*
 * Sends the typed race name out as two signals and closes. OnPropertiesSet fills the field with
 * the search in force, unless the player comes back to the popup, and OnSearch compares with that
 * same name, so an unchanged one starts no new search.
 */
#include "hub/lists/SearchRacePopup.h"

#include "ui/popups/SearchPopupProperties.h"

namespace Trovenna {

void SearchRacePopup::AddListeners() {
    _inputField.SetPlaceholder("Race name");
    btnSearchRace.clicked.AddListener(this, &SearchRacePopup::OnSearch);
    btnClose.clicked.AddListener(this, [this] { UI_Close(); });
    Signals::Get<SetInputFileSignal>().AddListener(this, [this](QString text) { _inputField.SetText(text); });
}

void SearchRacePopup::OnPropertiesSet() {
    if (!IsBack()) _inputField.SetText(Properties().CurrentSearchName);
}

void SearchRacePopup::OnSearch() {
    if (const QString name = _inputField.GetText(); name != Properties().CurrentSearchName) {
        Signals::Get<OnSearchRaceByName>().Dispatch(name);
        Signals::Get<OnSearchRaceCreatedByUserViaRaceName>().Dispatch(name);
    }
    UI_Close();
}

}  // namespace Trovenna
