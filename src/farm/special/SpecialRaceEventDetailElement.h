#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/List.h"
#include "engine/controls/Text.h"
#include "ui/widgets/lists/RaceLists.h"

namespace Trovenna {

/// One past event of the list.
class SpecialRaceEventDetailElement : public Cell<SpecialRaceEventListItemData> {
public:
    static inline int CurrentEventId = 0;  ///< the one opened last; it outlasts a race

    void OnCreated() override;
    void UpdateContent(const std::shared_ptr<SpecialRaceEventListItemData>& item) override;

private:
    Button btnClick{this, "btnClick"};
    Text txtNo{this, "txtNo"};
    Text txtTotalHorse{this, "txtTotalHorse"};
    Text txtSelectedHorse{this, "txtSelectedHorse"};
    Text txtTotalRace{this, "txtTotalRace"};
    Text txtEventOpen{this, "txtEventOpen"};
    Text txtEventEnd{this, "txtEventEnd"};
};

}  // namespace Trovenna
