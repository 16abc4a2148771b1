/*
 * Describes a row that shows one lending and its profit. UpdateContent receives an item and passes
 * its position and record to Init; beyond its controls the row keeps only the renter's id, for the
 * button that opens the renter's details.
 */
#pragma once

#include "api/records/LendingRecords.h"
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "ui/widgets/lists/HorseLists.h"

namespace Trovenna {

/// One lending, and what it has brought the owner.
class LendingProfitSharingElement : public Cell<LendingProfitItemData> {
public:
    // Compares the lending's id alone, so a record with new totals still counts as the same
    // lending.
    static bool IsSame(const LendingProfitItemData& before, const LendingProfitItemData& now) {
        return before.Record->lending_id == now.Record->lending_id;
    }

    Text txtPosition{this, "txtPosition"};
    Image imgHorse{this, "imgHorse"};
    Text txtHorseName{this, "txtHorseName"};
    Control objIconVipPass{this, "objIconVipPass"};
    Text txtBorrower{this, "txtBorrower"};
    Button m_btnShowBorrowerInfo{this, "m_btnShowBorrowerInfo"};

    Text txtFee{this, "txtFee"};
    Image imgFeeIconORVA{this, "imgFeeIconORVA"};
    Control objPercent{this, "objPercent"};
    // Also holds the rent of a priced lending; txtTotalZOMI is then hidden.
    Text txtTotalTALIN{this, "txtTotalTALIN"};
    Image imgProfit1{this, "imgProfit1"};
    Text txtTotalZOMI{this, "txtTotalZOMI"};
    Image imgProfit2{this, "imgProfit2"};

    void OnCreated() override;
    void UpdateContent(const std::shared_ptr<LendingProfitItemData>& item) override {
        Init(item->Position, *item->Record);
    }
    void Init(int index, const ProfitRecord& record);

private:
    void ShowRent(const ProfitRecord& record);
    void ShowPrizes(const ProfitRecord& record);

    int mBrrowerId = 0;
};

}  // namespace Trovenna
