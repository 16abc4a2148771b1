#pragma once

#include "farm/lending/LendingProfitSharingElement.h"
#include "farm/lending/LendingSignals.h"
#include "kit/PagedList.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// What the player's lent horses earn, and have earned.
class LendingProfitSharingWindow : public AWindowController<LendingProfitSharingProperties> {
public:
    Button btnBack{this, "btnBack"};
    Toggle tgLendActive{this, "tgLendActive"};
    Toggle tgLendHistory{this, "tgLendHistory"};
    PagedList<LendingProfitSharingElement> scrollView{this, "scrollView", {.cellSize = 112, .spacing = 12}};

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void WhileHiding() override { scrollView.Clear(); }

private:
    void Load();

    ToggleGroup m_tabs;
};

}  // namespace Trovenna
