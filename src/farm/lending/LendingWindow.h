#pragma once

#include "engine/controls/InputField.h"
#include "farm/lending/HorseCardElement.h"
#include "farm/lending/LendingSignals.h"
#include "kit/PagedList.h"
#include "ui/frame/APanelController.h"

namespace Trovenna {

/// The lending market, and the player's own, rented and lent horses. It stays under the windows that it
/// opens.
class LendingWindow : public APanelController<LendingWindowProperties> {
public:
    Button btnBack{this, "btnBack"};
    Toggle tgMarket{this, "tgMarket"};
    Toggle tgMyAsset{this, "tgMyAsset"};
    Toggle tgMyBorrow{this, "tgMyBorrow"};
    Toggle tgMyLending{this, "tgMyLending"};

    InputField txtSearch{this, "txtSearch"};
    Button btnSearch{this, "btnSearch"};
    DropDown filterDropDown{this, "filterDropDown"};
    DropDown filterMyAssetDropDown{this, "filterMyAssetDropDown"};
    DropDown filterMyLendingDropDown{this, "filterMyLendingDropDown"};
    DropDown sortMarketDropDown{this, "sortMarketDropDown"};
    DropDown sortDropDown{this, "sortDropDown"};
    RegionChoice regionDropdown{this, "regionDropdown"};
    Toggle btnMyHorse{this, "btnMyHorse"};
    Toggle btnOnlyMeCanRent{this, "btnOnlyMeCanRent"};
    Button btnYourProfit{this, "btnYourProfit"};

    PagedList<HorseCardElement> gridView{this, "gridView", {.cellSize = 250, .spacing = 16, .columns = 3}};
    Control objWarningLoginMetamask{this, "objWarningLoginMetamask"};
    Button btnLogin{this, "btnLogin"};

    /// No filter, sort or search any more. The rows stay until another page comes.
    void ResetUIStatus();

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

private:
    /// An entry of a drop-down, and what it sets in the query.
    struct Choice {
        QString text;
        ParameterTable values;
    };

    std::array<std::pair<Toggle*, LendingScreen>, 4> Tabs();
    void AddChoices();
    void Offer(DropDown& dropDown, const QList<Choice>& choices);
    void Narrow(const ParameterTable& values);
    void OpenTab(LendingScreen tab);
    void ShowControls();
    void OnClickBack();
    void OnOpenProfitSharing();

    ToggleGroup m_tabs;
    LendingScreen _currentScreen = LendingScreen::MARKET;
};

}  // namespace Trovenna
