/*
 * Reads a guild's present and next level from the server, shows the two side by side and lets the
 * next one be bought. Setup() starts a read, and its result goes through ShowLevels(), which fills
 * m_nextLevel and unlocks the buttons. Buying starts from that stored level: it is checked against
 * the guild's own record, put to the player as a question with its price, and sent. A success ends
 * in another read, so the figures shown come from the server and are not worked out here.
 */
#include "guild/settings/GuildSettingUpgrade.h"

#include "api/GuildApiHelper.h"
#include "base/FunctionUtils.h"
#include "base/StringUtils.h"
#include "engine/data/NumberText.h"
#include "guild/GuildController.h"
#include "guild/entry/GuildInformationElement.h"
#include "kit/GameConstant.h"
#include "kit/deeds/OpenDeeds.h"
#include "ui/popups/MessegerPopupProperties.h"

namespace Trovenna {

namespace {

QString UpgradeFee(const GuildUpgradingInfo& level) {
    return StringUtils::GetNumberFormat(level.level_up_cost) + " <sprite=0>";
}

// All four bounds are inclusive, so a guild with exactly the fee or the EXP may upgrade. The win
// rate is in percent: 3 wins in 12 races give 25. With no races it is 0, which avoids a division
// by zero and still meets a level that asks for a rate of 0.
bool MeetsRequirements(const GuildRecord& guild, const GuildUpgradingInfo& level) {
    const int races = guild.career.total_number_of_races;
    const double winRate = races > 0 ? 100.0 * guild.career.first_count / races : 0;
    return Decimal::FromDouble(guild.prize_orva) >= Decimal::FromDouble(level.level_up_cost) &&
           guild.total_exp >= level.exp_to_level_up && races >= level.total_race && winRate >= level.win_rate;
}

void ShowRequirements(const GuildUpgradingInfo& level) {
    auto popup = std::make_shared<MessegerPopupProperties>();
    popup->Title = "Cannot Upgrade Yet";
    popup->TextAlignmentOption = Text::Left;
    // The four texts go into one arg() call, which fills the places in a single pass, so no
    // inserted text is searched for further places. The lone percent sign after %3 is no place and
    // stays in the message.
    popup->Message =
        QString(
            "You don't meet the requirements to upgrade your guild.\n\nHere's what you need:\n"
            "EXP: <color=#E8A106>%1\n</color>Total Races: <color=#E8A106>%2\n</color>Win Rate: <color=#E8A106>%3%</color>\n"
            "Upgrade Fee: <color=#E8A106>%4</color> <sprite=0>\n"
            "Try to complete the goals and come back later!")
            .arg(QString::number(level.exp_to_level_up), QString::number(level.total_race),
                 FunctionUtils::FormatNumberTo2Decimal(level.win_rate),
                 ShortNumberText(level.level_up_cost, GameConstant::MAX_DIGITS_DECIMAL_PART));
    OpenPopup(ScreenIds::MessegerPopup2, popup);
}

}  // namespace

// The percentages are shown as they come, without scaling: 5 reads as 5 percent, not 500. The name
// is escaped so that markup in it appears as plain text.
void GuildLevelFigures::Show(const GuildUpgradingInfo& info) {
    const auto percent = [](double value) { return FunctionUtils::FormatNumberTo2Decimal(value) + '%'; };
    level.SetText(RichText::Escape(info.name));
    managers.SetText(QString::number(info.max_manager));
    members.SetText(QString::number(info.max_member));
    horses.SetText(QString::number(info.max_horse));
    changeNameDiscount.SetText(percent(info.discount_change_name_fees));
    levelUpDiscount.SetText(percent(info.discount_horse_level_up_fees));
    expBonus.SetText(percent(info.exp_bonus));
    attributeBuff.SetText(percent(info.buff_attributes));
}

GuildSettingUpgrade::GuildSettingUpgrade(Component* owner, const QString& name) : Control(owner, name) {
    _btnEdit.clicked.AddListener(this, [this] { ControlEditUI(true); });
    _btnCancel.clicked.AddListener(this, [this] { ControlEditUI(false); });
    _btnUpgrade.clicked.AddListener(this, [this] { ConfirmToUpgradeGuild(); });
    btnRetry.clicked.AddListener(this, [this] { Load(); });
    _textButtonEdit.SetText("Upgrade");
    _textFeeToUpgrade.SetShown(false);
    objMaxLevel.SetShown(false);
}

// The id must be stored before Load(), which puts it in the request. Leaving edit mode first means
// that a tab opened again starts with the edit button.
void GuildSettingUpgrade::Setup(int guildId) {
    mGuildId = guildId;
    ControlEditUI(false);
    Load();
}

void GuildSettingUpgrade::Load() {
    // Emptying the level makes ConfirmToUpgradeGuild() return early until new levels arrive. The
    // two buttons stay locked as well if the read fails; then the retry button is the way on.
    m_nextLevel.reset();
    _btnEdit.SetInteractable(false);
    _btnUpgrade.SetInteractable(false);
    btnRetry.SetShown(false);
    GuildApiHelper::GetGuildUpgradingInfo(
        mGuildId, m_levels.Into(
                      Reading::Quiet, [this](const GuildUpgradingData& levels) { ShowLevels(levels); },
                      [this] { btnRetry.SetShown(true); }));
}

/// The top level names itself as the next.
void GuildSettingUpgrade::ShowLevels(const GuildUpgradingData& levels) {
    m_nextLevel = levels.next_level;
    // Equal names mark the top, but an empty next name does not count, so two levels without names
    // are not taken for the top one.
    const bool isTop = !m_nextLevel->level.isEmpty() && m_nextLevel->level == levels.present_level.level;
    present.Show(levels.present_level);
    next.Show(levels.next_level);
    next.SetShown(!isTop);
    objMaxLevel.SetShown(isTop);
    _textFeeToUpgrade.SetText(isTop ? "Max Level" : UpgradeFee(levels.next_level));
    _textFeeToUpgrade.SetShown(true);
    _textButtonEdit.SetText(isTop ? "Max Level" : "Upgrade");
    _btnEdit.SetInteractable(!isTop);
    _btnUpgrade.SetInteractable(!isTop);
    // Edit mode may still be on when a purchase reaches the top level, so it is closed here and
    // the upgrade button goes with it.
    if (isTop) ControlEditUI(false);
}

// Shows either the edit button or the pair of upgrade and cancel. Whether they can be pressed is
// decided apart from this, in Load() and ShowLevels().
void GuildSettingUpgrade::ControlEditUI(bool isEditUI) {
    _btnEdit.SetShown(!isEditUI);
    _btnUpgrade.SetShown(isEditUI);
    _btnCancel.SetShown(isEditUI);
}

void GuildSettingUpgrade::ConfirmToUpgradeGuild() {
    const auto& guild = GuildController::Instance()->MyGuildInfo;
    if (!m_nextLevel || !guild) return;
    // A copy, because Load() empties m_nextLevel while the steps below still need the level that
    // the player agreed to.
    const GuildUpgradingInfo level = *m_nextLevel;
    if (!MeetsRequirements(*guild, level)) return ShowRequirements(level);

    const QString price = "Upgrading your guild to the next level will cost " + UpgradeFee(level) +
                          ".\nDo you want to proceed?";
    Deed deed = GuildDeed("upgrade guild", mGuildId);
    // A later read of the levels settles whether the purchase went through: once the present level
    // bears the name of the one bought, the deed is reported done. The screen is refreshed by the
    // same read, whichever way it turns out.
    const auto takeLevels = [this, level, name = DeedName(deed)](const GuildUpgradingData& levels) {
        ShowLevels(levels);
        if (levels.present_level.level == level.level) OpenDeeds::Instance().OnDone(name);
    };
    // The levels are added to the truth that the deed already has and do not replace it.
    deed.truth = deed.truth.And(
        Truth(this, std::bind_front(GuildApiHelper::GetGuildUpgradingInfo, mGuildId), takeLevels));
    // The answer's content is ignored on both outcomes. A refusal shows the requirements of the
    // level asked for, even though the check above had passed on the figures held here.
    m_upgrade.Run({.deed = deed.CostingEachTime(Deed::Unseen),
                   .question = Question{"Confirm Guild Upgrade", price, "Yes", "No", Opening::Over},
                   .send = std::bind_front(GuildApiHelper::UpgradeGuild, mGuildId),
                   .waiting = Action::Nothing,
                   .done = [this, level](const QByteArray&) { OnUpgraded(level.level); },
                   .refused = [level](const QByteArray&) { ShowRequirements(level); }});
}

void GuildSettingUpgrade::OnUpgraded(const QString& level) {
    Signals::Get<UpgradeGuildSuccessfullyAsignal>().Dispatch(level);
    GuildController::Instance()->GetGuildDetailById(mGuildId);  // the fee has left its revenue
    Load();
}

}  // namespace Trovenna
