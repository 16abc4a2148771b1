/*
 * Holds the controls and state of a window with two faces, each with a paged list, its own buttons
 * and a panel that opens over it. The kind toggles, the NFT filters and the donation panel belong
 * to the vault; search, order and the package panel belong to the templates. Both lists live as
 * long as the window and are cleared and restarted rather than rebuilt.
 */
#pragma once

#include "guildvault/donation/GuildVaultDonationPanel.h"
#include "guildvault/templates/GuildRewardPackageSettingPanel.h"
#include "guildvault/templates/GuildRewardSettingElement.h"
#include "guildvault/vault/GuildVaultSettingElement.h"
#include "routes/GuildRoutes.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// On one tab what the guild keeps, kind by kind, with the way to donate; on the other its reward templates.
class GuildVaultSettingWindow : public AWindowController<GuildVaultSettingWindowProperties> {
public:
    // The create button works below this total: at 23 templates one more may be added, at 24 none.
    static constexpr int rMaximumPackageRewards = 24;

    Button _btnBack{this, "_btnBack"};
    Text _textTitle{this, "_textTitle"};
    Toggle _tgGuildVault{this, "_tgGuildVault"};
    Toggle _tgRewardSetting{this, "_tgRewardSetting"};

    Toggle _tgCoin{this, "_tgCoin"};
    Toggle _tgNft{this, "_tgNft"};
    Toggle _tgNonNft{this, "_tgNonNft"};
    Toggle _tgNftTicket{this, "_tgNftTicket"};
    // Both filters are shown on the NFT tab alone and go back to "All" whenever a kind is shown.
    DropDown _dropdownTypeForNftTab{this, "_dropdownTypeForNftTab"};
    DropDown _dropdownRarityForNftTab{this, "_dropdownRarityForNftTab"};
    PagedList<GuildVaultSettingElement> _guildVaultSettingScrollView{
        this, "_guildVaultSettingScrollView", {.cellSize = 104, .spacing = 10}};
    Button _btnDonate{this, "_btnDonate"};
    GuildVaultDonationPanel _guildVaultDonationPanel{this, "_guildVaultDonationPanel"};

    Button _btnSearch{this, "_btnSearch"};
    DropDown _dropdownSortWithPackageCodeNameOrder{this, "_dropdownSortWithPackageCodeNameOrder"};
    PagedList<GuildRewardSettingElement> _guildRewardSettingScrollView{
        this, "_guildRewardSettingScrollView", {.cellSize = 112, .spacing = 10}};
    Button _btnCreateRewardPackage{this, "_btnCreateRewardPackage"};
    GuildRewardPackageSettingPanel _guildRewardPackageSettingPanel{this, "_guildRewardPackageSettingPanel"};

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void WhileHiding() override;

private:
    void ListenToVault();
    void ShowHoldings(GuildVaultItemType kind);
    // Shape shared by the vault endpoints, so that one can be handed over as a plain function
    // pointer.
    template <class Response>
    using Holdings = void (*)(int guildId, const ParameterTable&, const CallbackFor<Response>&);
    template <class Response>
    void ListHoldingsFrom(Holdings<Response> endpoint);
    void OnDonate();

    void ListenToTemplates();
    void ShowTemplates();
    void FetchListGuildRewardSetting(const ParameterTable& query,
                                     const CallbackFor<GuildRewardPackageSettingResponse>& answer);
    void OnSearchWithPackageCode();
    void EditRewardPackageCallback(int packageId);

    void ControlMainTabs(bool showsTemplates);
    void LockTabsWhileLoading();
    /// By GuildVaultItemType.
    std::array<Toggle*, 4> KindTabs() { return {&_tgCoin, &_tgNft, &_tgNonNft, &_tgNftTicket}; }

    // Two groups, because a main tab and a kind tab are on at the same time.
    ToggleGroup m_mainTabs;
    ToggleGroup m_kindTabs;
    // Kept so that a donation can be made for, and afterwards refresh, the kind on show.
    GuildVaultItemType mCurrentGuildVaultTab = GuildVaultItemType::COIN;
    // Outlives the search itself, so the popup can offer the last text again.
    QString mSearchName;
    bool m_searchesNext = false;  ///< a search holds for one request
    // Whether the latest template request was a search; set anew with each one.
    bool m_showsSearch = false;
};

}  // namespace Trovenna
