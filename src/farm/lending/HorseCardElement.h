#pragma once

#include "api/records/LendingRecords.h"
#include "kit/horse/HorseCard.h"
#include "ui/widgets/lists/HorseLists.h"

namespace Trovenna {

/// A horse of the lending lists, with its status and what it costs. A tap opens it.
class HorseCardElement : public Cell<LendingItemData> {
public:
    static bool IsSame(const LendingItemData& before, const LendingItemData& now) {
        return before.Record->horse_id == now.Record->horse_id;
    }

    HorseCard card{this, "card"};
    Text txtType{this, "txtType"};
    Text txtPrice{this, "txtPrice"};

    void OnCreated() override;
    void UpdateContent(const std::shared_ptr<LendingItemData>& item) override { Init(*item->Record); }
    void Init(const LendingRecord& record);
    void ViewHorseDetail();

private:
    void ShowPrice(const LendingRecord& record);

    int _horseId = 0;
};

}  // namespace Trovenna
