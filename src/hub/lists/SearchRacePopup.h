#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/InputField.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// The player searches for this name: in the race list, and in the lists of races that players or guilds
/// made.
struct OnSearchRaceByName : Signal<QString> {};
struct OnSearchRaceCreatedByUserViaRaceName : Signal<QString> {};

struct SearchRacePopupProperties : WindowProperties {
    explicit SearchRacePopupProperties(const QString& name = {}) : CurrentSearchName(name) {}
    QString CurrentSearchName;
};

/// Asks for the name of a race.
class SearchRacePopup : public AWindowController<SearchRacePopupProperties> {
private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void OnSearch();

    InputField _inputField{this, "_inputField"};
    Button btnSearchRace{this, "btnSearchRace"};
    Button btnClose{this, "btnClose"};
};

}  // namespace Trovenna
