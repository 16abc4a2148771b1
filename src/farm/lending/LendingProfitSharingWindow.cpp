/*
 * Lists the owner's lending profits, active or past by tab, and loads from page 1 whenever the
 * properties are set or the tab changes.
 */
#include "farm/lending/LendingProfitSharingWindow.h"

#include "farm/lending/LendingController.h"
#include "kit/GameConstant.h"

namespace Trovenna {

void LendingProfitSharingWindow::AddListeners() {
    for (Toggle* tab : {&tgLendActive, &tgLendHistory}) {
        tab->SetGroup(&m_tabs);
        tab->changed.AddListener(this, [this](bool isOn) {
            // The tab turned off reports too; only the one turned on loads.
            if (isOn) Load();
        });
    }
    btnBack.clicked.AddListener(
        this, [] { LendingController::Instance()->ReturnToList(LendingScreen::MY_LENDING); });
}

void LendingProfitSharingWindow::OnPropertiesSet() {
    // Silent, so the listener does not load a second time.
    tgLendActive.SetOnSilently(true);
    Load();
}

void LendingProfitSharingWindow::Load() {
    const auto makeRow = [](const ProfitRecord& record, int place) {
        // Places count from 0, positions from 1.
        return std::make_shared<LendingProfitItemData>(place + 1, std::make_shared<ProfitRecord>(record));
    };
    scrollView.From(
        tgLendActive.IsOn() ? LendingController::GetProfitActive : LendingController::GetProfitHistory,
        makeRow);
    scrollView.Start({{"limit", GameConstant::MAX_ELEMENT_PROFIT}, {"page", 1}});
}

}  // namespace Trovenna
