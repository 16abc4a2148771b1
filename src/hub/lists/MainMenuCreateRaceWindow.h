#pragma once

#include "api/MainMenuApiHelper.h"
#include "hub/create/CreateYourRacePanel.h"
#include "hub/lists/RaceBrowser.h"
#include "hub/lists/RaceListWindow.h"
#include "kit/RegionChoice.h"
#include "routes/HubRoutes.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// The races that players have made, those still open and those of the past, and the form for a new one.
class MainMenuCreateRaceWindow : public AWindowController<MainMenuCreateRaceWindowProperties>,
                                 public RaceListWindow {
public:
    std::function<void()> WayBack() const override;

private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void OpenTab(CreateRaceTab tab);

    Button btnBack{this, "btnBack"};
    DropDown tabs{this, "tabs"};  ///< in the order of CreateRaceTab
    RegionChoice region{this, "region"};
    RaceBrowser races{this, "races", MainMenuApiHelper::GetListRacesCreatedByUser};
    Button btnNewRace{this, "btnNewRace"};
    CreateYourRacePanel form{this, "form"};
};

}  // namespace Trovenna
