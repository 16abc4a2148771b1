#pragma once

#include "api/records/RaceRecords.h"
#include "routes/HubSignals.h"
#include "routes/ShowSignal.h"

namespace Trovenna {

/// Opens any window of the main menu's frame, by its id.
struct OnOpenWindow : Signal<QString, std::shared_ptr<WindowProperties>> {};

/// Closes all windows of that frame. Its panels stay.
struct OnCloseAllMenuWindow : Signal<> {};

/// Shows or hides the home panel, as it is.
struct OnActiveMenuStreamSignal : Signal<bool> {};

/// The server marks the races that no list may show by their names.
inline bool IsHiddenRace(const QString& name) {
    return name.contains("   ");
}

/// For the home panel: the races of its strip.
struct StreamPanelProperties : PanelProperties {
    StreamPanelProperties(QList<Trovenna::Record> races = {}) : Record(std::move(races)) {
        Record.removeIf([](const Trovenna::Record& race) { return IsHiddenRace(race.name); });
    }
    QList<Trovenna::Record> Record;
};
struct OnShowMenuStream : ShowSignal<StreamPanelProperties> {};

/// Mail has been read or has come: the home panel counts anew.
struct OnReceiveAllUnreadSignal : Signal<> {};

}  // namespace Trovenna
