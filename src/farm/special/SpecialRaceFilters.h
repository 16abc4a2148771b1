#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/InputField.h"
#include "kit/PagedListBase.h"

namespace Trovenna {

/// The search field and the switch for the player's own horses, which the farm and the races share.
class SpecialRaceFilters : public Control {
public:
    SpecialRaceFilters(Control* whole, const QString& name);

    InputField inputSearch{this, "inputSearch"};
    Button btnSearch{this, "btnSearch"};
    Toggle myHorse{this, "myHorse"};

    /// Shows them, blank. Until they are hidden, `search` gets the text and the switch filters the list.
    void Serve(PagedListBase& list, const Callback<const QString&>& search);

private:
    void OnClickSearch() { m_search(inputSearch.GetText()); }
    void OnClickMyHorse(bool isOn);

    PagedListBase* m_list = nullptr;
    Callback<const QString&> m_search;
};

}  // namespace Trovenna
