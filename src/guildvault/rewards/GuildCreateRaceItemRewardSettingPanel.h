#pragma once

#include "engine/controls/Rows.h"
#include "engine/controls/ScrollView.h"
#include "guildvault/rewards/GuildRewardPackageDetailElement.h"
#include "guildvault/rewards/RewardPackages.h"

namespace Trovenna {

/// Where the master says what each place of a guild race wins from the vault. It starts hidden. Only Save
/// keeps the rewards. Its looks are a RaceRewardsEditor.
class GuildCreateRaceItemRewardSettingPanel : public Control {
public:
    static constexpr int MostRewards = 12;  ///< of one place

    GuildCreateRaceItemRewardSettingPanel(Component* window, const QString& name);

    DropDown _dropdownRanking{this, "_dropdownRanking"};
    DropDown _dropdownPackageReward{this, "_dropdownPackageReward"};
    /// Those beyond the place's rewards are hidden.
    Rows<GuildRewardPackageDetailElement> rows{this, "rows"};
    ScrollView scroll{this, "scroll"};
    Control objEmpty{this, "objEmpty"};
    Control objLoading{this, "objLoading"};
    Button btnRetry{this, "btnRetry"};  ///< while a part of the vault could not be read
    Button _btnApply{this, "_btnApply"};
    Button _btnAdd{this, "_btnAdd"};
    Button _btnClearAll{this, "_btnClearAll"};
    Button _btnSave{this, "_btnSave"};
    Button _btnClose{this, "_btnClose"};

    Signal<> saved;

    /// Shows the panel with the saved rewards.
    void Setup(int maxHorseInRace);
    /// No rewards, and nothing known of the vault.
    void ResetPanel();
    void Close();

    // What is saved.
    void ResetItemRewardInfoSavedIfChangeMaxHorse(int maxHorse) { m_saved.KeepUpTo(maxHorse); }
    QList<RaceItemRewardInfo> GetListRaceItemRewardInfos() const { return m_saved.ToRecords(); }

private:
    using Row = GuildRewardPackageDetailElement;

    RewardPlan::Rewards& Rewards() { return m_draft.At(m_position); }

    void ReadVault();
    void OnRankingChange(int index);
    void OnAdd();
    void OnApply();
    void OnClearAll();
    void OnSave();
    void OnRowChanged(int index, Row::Change change);

    void AddRow();
    void ShowRows();
    void Refresh();
    void ShowPositions();

    VaultStock m_stock{this};
    RewardPlan m_saved{m_stock}, m_draft{m_stock};
    RewardPackages m_packages{this, m_stock, m_draft};
    int m_positions = 0;
    int m_position = 1;  ///< whose rewards are shown
};

}  // namespace Trovenna
