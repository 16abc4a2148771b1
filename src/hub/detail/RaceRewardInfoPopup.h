/*
 * Declares the reward popup and the properties it opens with. The properties name a horse and a
 * race and bring the pool and guild rewards in full; for the jackpot and the record they mainly
 * decide whether a tab shows, and the rewards listed there are fetched by the two ids.
 */
#pragma once

#include "api/records/RewardRecords.h"
#include "engine/controls/Button.h"
#include "engine/controls/Rows.h"
#include "engine/controls/Toggle.h"
#include "kit/Reading.h"
#include "kit/item/RewardInfoElement.h"
#include "ui/frame/AWindowController.h"
#include "ui/widgets/OutsideTap.h"

namespace Trovenna {

/// For "RaceRewardInfoPopup". What the horse hasn't won is empty.
struct RaceRewardInfoPopupProperties : WindowProperties {
    int horseId = 0;
    int raceId = 0;
    double amountPoolReward = 0;
    QString poolRewardKind;  ///< its currency
    JackpotRaceInfo jackpotRaceInfo;
    NewRecordInfo newRecordInfo;
    GuildRaceRewardDetailInfo guildRaceRewardDetailInfo;

    bool HasJackpot() const { return !jackpotRaceInfo.rewards_details.isEmpty(); }
    bool HasNewRecordReward() const { return !newRecordInfo.rewards_details.isEmpty(); }
    bool HasGuildReward() const;
};

/// What one horse has won in one race, in a tab for each kind of reward.
class RaceRewardInfoPopup : public AWindowController<RaceRewardInfoPopupProperties> {
public:
    // These values index tabs, so both must keep the same order, which is also the order of
    // preference for the tab that opens first.
    enum RaceRewardTab { PoolReward, JackpotReward, NewRecordReward, GuildRaceReward };

    void OnEnabled() override { m_outsideTap.Start(); }
    void OnUpdate() override;

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;
    // An answer that comes after hiding is dropped, but rewards already settled stay for the next
    // showing.
    void WhileHiding() override { m_reading.Drop(); }

private:
    /// Rewards that the server has settled, and whose they are.
    struct Settled {
        // Differs from the default ids of 0 and 0, so nothing counts as settled before the first
        // answer.
        std::pair<int, int> raceAndHorse{-1, -1};
        JackbotRaceRewardDetailInfo rewards;
    };

    void ShowTab(RaceRewardTab tab);
    template <class Response>
    void Fetch(void (*endpoint)(int raceId, int horseId, const CallbackFor<Response>&), Settled& settled);
    void ShowRewards(const JackbotRaceRewardDetailInfo& rewards);
    RewardInfoElement& TakeRow();

    Toggle tabs[4]{{this, "tabPool"}, {this, "tabJackpot"}, {this, "tabNewRecord"}, {this, "tabGuild"}};
    Text txtPool{this, "txtPool"};
    Image imgPool{this, "imgPool"};
    Rows<RewardInfoElement> rows{this, "rows"};
    Control _objMessageForRewardProcessing{this, "_objMessageForRewardProcessing"};
    Control _rtfmBackground{this, "_rtfmBackground"};
    Button btnClose{this, "btnClose"};

    // One for each fetched kind, holding just the latest horse and race; another pair replaces it.
    Settled m_jackpot, m_newRecord;
    Reading m_reading{this};
    OutsideTap m_outsideTap;
};

}  // namespace Trovenna
