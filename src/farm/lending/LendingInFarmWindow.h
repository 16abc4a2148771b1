#pragma once

#include "farm/lending/LendingSignals.h"
#include "kit/Questions.h"
#include "kit/horse/HorseSheet.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

class LendingController;

/// One of the player's horses, which goes from their wallet into the lending farm, and from there to the
/// market or back.
class LendingInFarmWindow : public AWindowController<LendingInFarmProperties> {
public:
    Button btnBack{this, "btnBack"};
    Text txtLendingStatus{this, "txtLendingStatus"};
    HorseSheet horse{this, "horse"};
    Text txtHint{this, "txtHint"};  ///< what can be done next
    Button btnInFarm{this, "btnInFarm"};
    Button btnWithdraw{this, "btnWithdraw"};
    Button btnLending{this, "btnLending"};

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

private:
    using Transfer = void (LendingController::*)(int horseId, int tokenId, const Callback<>& moved);

    const LendingDetailData& Shown() const { return Properties().LendingDetailData; }
    void ShowHorse();
    void Confirm(const Question& question, Transfer transfer);
    void ReloadCurrentHorseDetail();
};

}  // namespace Trovenna
