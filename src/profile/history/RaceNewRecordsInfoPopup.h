/*
 * Declares the popup that pages through a horse's records, and the properties it is opened with.
 */
#pragma once

#include "kit/PagedList.h"
#include "profile/history/RaceNewRecordElement.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

struct RaceNewRecordsInfoProperties : WindowProperties {
    // The opener has to set it; the popup passes it on with every request as it stands.
    int horseId = 0;
};

/// The course records that one horse holds.
class RaceNewRecordsInfoPopup : public AWindowController<RaceNewRecordsInfoProperties> {
private:
    void AddListeners() override;
    void OnPropertiesSet() override;

    Button btnClose{this, "btnClose"};
    PagedList<RaceNewRecordElement> records{this, "records", {.cellSize = 104, .spacing = 8}};
};

}  // namespace Trovenna
