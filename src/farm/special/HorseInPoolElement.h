#pragma once

#include "api/records/TournamentRecords.h"
#include "engine/controls/List.h"
#include "kit/horse/HorseCard.h"
#include "ui/widgets/lists/HorseLists.h"

namespace Trovenna {

/// One horse of a tournament's farm.
class HorseInPoolElement : public Cell<SpecialRaceItemData> {
public:
    void OnCreated() override;
    void UpdateContent(const std::shared_ptr<SpecialRaceItemData>& item) override { Init(*item->Data); }
    void Init(const StableRecord& record);

private:
    static QString RaceLabel(const StableRecord& record);

    HorseCard card{this, "card"};
    Text txtTimeAtToFarm{this, "txtTimeAtToFarm"};
};

}  // namespace Trovenna
