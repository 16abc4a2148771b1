/*
 * Points one search field and one own-horses switch at whichever list called Serve last; the
 * button and a submitted text both run that caller's search.
 */
#include "farm/special/SpecialRaceFilters.h"

namespace Trovenna {

SpecialRaceFilters::SpecialRaceFilters(Control* whole, const QString& name) : Control(whole, name) {
    SetShown(false);
    btnSearch.clicked.AddListener(this, &SpecialRaceFilters::OnClickSearch);
    inputSearch.submitted.AddListener(this, [this](const QString&) { OnClickSearch(); });
    myHorse.changed.AddListener(this, &SpecialRaceFilters::OnClickMyHorse);
}

void SpecialRaceFilters::Serve(PagedListBase& list, const Callback<const QString&>& search) {
    m_list = &list;
    m_search = search;
    inputSearch.SetTextSilently({});
    // Silent, so that blanking it does not run OnClickMyHorse on the new list.
    myHorse.SetOnSilently(false);
    SetShown(true);
}

void SpecialRaceFilters::OnClickMyHorse(bool isOn) {
    m_list->Filter("myHorse", isOn ? ParameterValue(true) : ParameterValue());
}

}  // namespace Trovenna
