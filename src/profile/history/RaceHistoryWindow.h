/*
 * Declares the race history window, in which the filter panel sets what the paged list asks for
 * and a caption names the choice. The list makes its cells from RaceHistoryItemElement, each 112
 * high with 10 between them.
 */
#pragma once

#include "kit/PagedList.h"
#include "kit/race/RaceFilterPanel.h"
#include "profile/history/RaceHistoryItemElement.h"
#include "routes/ProfileRoutes.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// The races that one horse has run, newest first.
class RaceHistoryWindow : public AWindowController<RaceHistoryWindowProperties> {
private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void OnShowOrHideRaceFilterPanel();
    void OnSelectFilter(const ParameterTable& chosen);

    Button btnBack{this, "btnBack"};
    Button btnFilter{this, "btnFilter"};
    Text txtFilterValue{this, "txtFilterValue"};
    RaceFilterPanel filter{this, "filter"};
    PagedList<RaceHistoryItemElement> history{this, "history", {.cellSize = 112, .spacing = 10}};
};

}  // namespace Trovenna
