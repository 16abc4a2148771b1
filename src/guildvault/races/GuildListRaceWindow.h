/*
 * Declares the window that lists the guild's races and leaves the querying to a RaceBrowser.
 * GetRaceList is handed to the browser while the window is still being constructed, and being
 * static, it needs nothing from the window.
 */
#pragma once

#include "hub/lists/RaceBrowser.h"
#include "hub/lists/RaceListWindow.h"
#include "kit/RegionChoice.h"
#include "routes/GuildRoutes.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// The races of the player's guild: those that are open, or all others.
class GuildListRaceWindow : public AWindowController<GuildListRaceWindowProperties>, public RaceListWindow {
public:
    // Gives a function that opens this list again with its present query.
    std::function<void()> WayBack() const override;

private:
    void AddListeners() override;
    void OnPropertiesSet() override;

    static void GetRaceList(const ParameterTable& query, const CallbackFor<RaceListResponse>& answer);
    static void OnGoBack();

    Button _btnBack{this, "_btnBack"};
    Text _textScreenTitle{this, "_textScreenTitle"};
    RegionChoice _dropDownRegion{this, "_dropDownRegion"};
    RaceBrowser races{this, "races", GetRaceList};
};

}  // namespace Trovenna
