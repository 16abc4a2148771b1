#pragma once

#include "hub/lists/RaceDetailElement.h"
#include "kit/PagedList.h"
#include "kit/race/RaceFilter.h"

namespace Trovenna {

enum class FilterClassType { All, Class_1, Class_2, Class_3, Class_4, Class_5, Class_6, Class_7, FreeStyle };

/// Pages of races with what every such list is narrowed by: the class buttons, the switch for free races and
/// the search. Its looks are a RaceBrowserView, with a RaceSearchButton in the window's head.
///
///     RaceBrowser races{this, "races", MainMenuApiHelper::GetRaceList};
///     races.SearchOn(Signals::Get<OnSearchRaceByName>());
///     races.Reset({{"limit", 10}, {"page", 1}});
///     races.Reload();
class RaceBrowser : public PagedList<RaceDetailElement> {
public:
    using Endpoint = std::function<void(const ParameterTable&, const CallbackFor<RaceListResponse>&)>;
    RaceBrowser(Component* window, const QString& name, Endpoint endpoint);

    DropDown classes{this, "classes"};  ///< in the order of FilterClassType
    Toggle freeRace{this, "freeRace"};
    Button btnSearch{this, "btnSearch"};
    Text txtSearch{this, "txtSearch"};  ///< what the list is searched for

    Signal<> classChosen;  ///< before its first page is asked for

    /// The signal of the search popup that this list obeys while its window is shown.
    void SearchOn(Signal<QString>& searched);

    /// No rows, and this query, whose filters the controls show. Nothing is sent yet.
    void Reset(const ParameterTable& firstQuery);
    void ShowClass(FilterClassType racingClass);

    /// Leaves for the home panel.
    static void GoBackMenu();

    void OnScreenHidden() override { m_reading.Drop(); }

private:
    void ShowSearch();
};

}  // namespace Trovenna
