#pragma once

#include "hub/lists/RaceListNews.h"
#include "kit/race/RaceFilterPanel.h"
#include "routes/HubRoutes.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// The open, the next, the finished or the player's races, as GameApp's shared query says. Whoever opens it
/// afresh has chosen that query and brings its first page.
class MainMenuRaceListWindow : public AWindowController<MainMenuRaceListWindowProperties> {
private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void OnDisabled() override { m_news.DropAnswers(); }

    static void Send(const ParameterTable& query, const RequestCallback& answer);
    void BeginAnew();
    void ChooseStatus(int entry);
    void OnShowOrHideRaceFilterPanel();
    void OnSelectRegion(int region, int raceType);

    Text txtTitle{this, "txtTitle"};
    Button btnBack{this, "btnBack"};
    RaceBrowser races{this, "races", Send};
    DropDown status{this, "status"};  ///< of the player's races, in the place of the switch
    Button btnFilter{this, "btnFilter"};
    Control filtered{this, "filtered"};  ///< a mark on that button
    RaceFilterPanel filter{this, "filter"};

    RaceListNews m_news{races};
};

}  // namespace Trovenna
