/*
 * Shows one kind of reward at a time. OnPropertiesSet decides which tabs exist and opens the first
 * of them; ShowTab clears the view and fills it again. Pool and guild rewards come with the
 * properties, while jackpot and record rewards are asked from the server and kept once they are
 * settled.
 */
#include "hub/detail/RaceRewardInfoPopup.h"

#include "api/MainMenuApiHelper.h"
#include "content/GameDataConfig.h"
#include "engine/data/NumberText.h"
#include "kit/Texts.h"
#include "ui/frame/UIFrame.h"

namespace Trovenna {
namespace {

bool IsEmpty(const JackbotRaceRewardDetailInfo& rewards) {
    return rewards.items.isEmpty() && rewards.boosters.isEmpty() && rewards.coins.isEmpty() &&
           rewards.tickets.isEmpty();
}

}  // namespace

bool RaceRewardInfoPopupProperties::HasGuildReward() const {
    return !IsEmpty(guildRaceRewardDetailInfo);
}

void RaceRewardInfoPopup::AddListeners() {
    btnClose.clicked.AddListener(this, [this] { UI_Close(); });
    // The new state is ignored: a press that would turn the current tab off goes through ShowTab,
    // which turns it on again.
    for (RaceRewardTab tab : {PoolReward, JackpotReward, NewRecordReward, GuildRaceReward})
        tabs[tab].changed.AddListener(this, [this, tab](bool) { ShowTab(tab); });
}

void RaceRewardInfoPopup::OnPropertiesSet() {
    // Needed on the way back too, so it stands before the early return.
    m_outsideTap.Start();
    if (IsBack()) return;

    const RaceRewardInfoPopupProperties& won = Properties();
    txtPool.SetText(won.amountPoolReward != 0 ? NumberText(won.amountPoolReward) : Texts::None);
    imgPool.SetSprite(GameDataConfig::Instance().GetIconCurrency(won.poolRewardKind));
    tabs[PoolReward].SetShown(won.amountPoolReward > 0);
    tabs[JackpotReward].SetShown(won.HasJackpot());
    tabs[NewRecordReward].SetShown(won.HasNewRecordReward());
    tabs[GuildRaceReward].SetShown(won.HasGuildReward());

    // The position in the array is the tab's enum value: if just the record and guild tabs show,
    // the first is at 2, NewRecordReward. With none shown the pool page opens and reads
    // Texts::None.
    const Toggle* first = std::ranges::find_if(tabs, &Toggle::IsShown);
    ShowTab(first != std::end(tabs) ? RaceRewardTab(first - tabs) : PoolReward);
}

void RaceRewardInfoPopup::OnUpdate() {
    // A tap that belongs to a window in front of this one mustn't close it.
    const bool isInFront = Owner().GetInParents<UIFrame>()->CurrentWindow() == this;
    if (isInFront && m_outsideTap.IsNow(_rtfmBackground)) UI_Close();
}

void RaceRewardInfoPopup::ShowTab(RaceRewardTab tab) {
    // Otherwise a late answer for the tab just left would add its rows to this one.
    m_reading.Drop();
    // Set silently, as a reported change would call ShowTab again.
    for (Toggle& toggle : tabs) toggle.SetOnSilently(&toggle == &tabs[tab]);
    txtPool.SetShown(tab == PoolReward);
    imgPool.SetShown(tab == PoolReward);
    _objMessageForRewardProcessing.SetShown(false);
    for (RewardInfoElement* row : rows.All()) row->Owner().SetActive(false);

    if (tab == JackpotReward) Fetch(MainMenuApiHelper::GetJackpotRewardInfo, m_jackpot);
    if (tab == NewRecordReward) Fetch(MainMenuApiHelper::GetNewRecordRewardInfo, m_newRecord);
    if (tab == GuildRaceReward) ShowRewards(Properties().guildRaceRewardDetailInfo);
}

template <class Response>
void RaceRewardInfoPopup::Fetch(void (*endpoint)(int, int, const CallbackFor<Response>&), Settled& settled) {
    // Copied into the handler, so the answer is stored under the ids it was asked for.
    const std::pair wanted(Properties().raceId, Properties().horseId);
    if (settled.raceAndHorse == wanted) return ShowRewards(settled.rewards);

    const auto take = [this, wanted, &settled](const JackbotRaceRewardDetailInfo& rewards) {
        // An empty answer means the rewards are still being processed. It isn't kept, so opening
        // the tab again asks again.
        if (IsEmpty(rewards)) return _objMessageForRewardProcessing.SetShown(true);
        settled = {wanted, rewards};
        ShowRewards(rewards);
    };
    endpoint(wanted.first, wanted.second, m_reading.Into(Reading::Told, take));
}

void RaceRewardInfoPopup::ShowRewards(const JackbotRaceRewardDetailInfo& rewards) {
    for (const auto& item : rewards.items) TakeRow().Setup({}, item.img, item.name, item.rarity_type, {});
    for (const auto& booster : rewards.boosters)
        TakeRow().Setup({}, booster.img, booster.name, {}, NumberText(booster.amount));
    for (const auto& coin : rewards.coins)
        TakeRow().Setup(GameDataConfig::Instance().GetIconCurrency(coin.item_type), {}, {}, {},
                        NumberText(coin.amount));
    for (const auto& ticket : rewards.tickets)
        TakeRow().Setup({}, ticket.img, ticket.name, {}, NumberText(ticket.amount));
}

// Reuses rows that ShowTab has switched off before adding new ones: with five rows present, a tab
// of seven rewards adds two. Setup is therefore called with all its arguments, blanks included, to
// replace what the row held.
RewardInfoElement& RaceRewardInfoPopup::TakeRow() {
    for (RewardInfoElement* row : rows.All()) {
        if (row->Owner().IsActive()) continue;
        row->Owner().SetActive(true);
        return *row;
    }
    return rows.Add();
}

}  // namespace Trovenna
