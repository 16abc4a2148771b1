#pragma once

#include "farm/special/SpecialRaceEventDetailElement.h"
#include "kit/PagedList.h"

namespace Trovenna {

/// The event tab: the past tournaments.
class SpecialRaceEventView : public Control {
public:
    SpecialRaceEventView(Control* content, const QString& name);

    PagedList<SpecialRaceEventDetailElement> list{this, "list", {.cellSize = 104, .spacing = 10}};
    Signal<> eventChosen;  ///< it is the CurrentEventId by now

    void OpenEventView();
    void Close();

private:
    DropDown _sortEvent{this, "_sortEvent"};
};

}  // namespace Trovenna
