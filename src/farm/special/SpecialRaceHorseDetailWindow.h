#pragma once

#include "api/records/LendingRecords.h"
#include "core/GameApp.h"
#include "farm/special/SpecialRaceState.h"
#include "farm/special/SpecialRaceTransfer.h"
#include "kit/horse/HorseSheet.h"
#include "routes/ShowSignal.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

struct SpecialRaceHorseDetailProperties : WindowProperties {
    SpecialRaceScreen Screen = SpecialRaceScreen::NONE;  ///< where it was opened from
    LendingDetailData Data;
    Trovenna::TournamentStatus TournamentStatus{};  ///< that the farm's page was shown with
};
struct OnShowSpecialRaceHorseDetailWindow : ShowSignal<SpecialRaceHorseDetailProperties> {};

/// One horse of a tournament's farm, which its owner can withdraw here.
class SpecialRaceHorseDetailWindow : public AWindowController<SpecialRaceHorseDetailProperties> {
private:
    void AddListeners() override;
    void OnPropertiesSet() override;

    void Init(const HorseDetailData& horse);
    void SetInteractable(bool isInteractable);
    void OnClickWithdraw();
    void OnClickBack() { CloseMenuWindow(ScreenIds::SpecialRaceHorseDetailWindow); }

    Text txtTitle{this, "txtTitle"};
    Text txtTokenId{this, "txtTokenId"};
    HorseSheet sheet{this, "sheet"};
    Button btnBack{this, "btnBack"};
    Button btnWithdraw{this, "btnWithdraw"};

    SpecialRaceTransfer m_transfer;
};

}  // namespace Trovenna
