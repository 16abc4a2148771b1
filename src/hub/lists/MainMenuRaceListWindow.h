#pragma once

#include "hub/lists/RaceListNews.h"
#include "hub/lists/RaceListWindow.h"
#include "kit/race/RaceFilterPanel.h"
#include "routes/HubRoutes.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// The open, the next, the finished or the player's races. Whoever opens it has chosen GameApp's shared
/// query, and may bring its page. From then on the query is the list's, and GameApp's follows it.
class MainMenuRaceListWindow : public AWindowController<MainMenuRaceListWindowProperties>,
                               public RaceListWindow {
public:
    std::function<void()> WayBack() const override;

private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void OnDisabled() override { m_news.DropAnswers(); }

    static void Send(const ParameterTable& query, const CallbackFor<RaceListResponse>& answer);
    void BeginAnew();
    void ChooseStatus(int entry);
    void OnShowOrHideRaceFilterPanel();
    void OnSelectRegion(const ParameterTable& chosen);
    void ShowMark();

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
