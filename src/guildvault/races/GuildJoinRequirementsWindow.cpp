/*
 * Shows the two conditions for entering a guild's races and lets the guild's master change them.
 * Opening empties the fields, locks them and reads the conditions, and UpdateUI then fills the
 * fields and sets m_isRead. Editing starts only after such a read, whether the one made on opening
 * or one that OnEdit makes itself. Both go through m_reading, while saving goes through m_save and
 * locks the fields again once the server has stored the values.
 */
#include "guildvault/races/GuildJoinRequirementsWindow.h"

#include "api/GuildApiHelper.h"
#include "guild/GuildController.h"
#include "kit/deeds/Truths.h"

namespace Trovenna {

void GuildJoinRequirementsWindow::AddListeners() {
    _btnBack.clicked.AddListener(this, [] { CloseMenuWindow(ScreenIds::GuildJoinRequirementsWindow); });
    _btnEdit.clicked.AddListener(this, [this] { OnEdit(); });
    _btnSave.clicked.AddListener(this, &GuildJoinRequirementsWindow::OnSave);
    btnRetry.clicked.AddListener(this, &GuildJoinRequirementsWindow::FetchConditionsInfo);
}

void GuildJoinRequirementsWindow::OnPropertiesSet() {
    // New properties may name another guild, so what was read for an earlier one no longer counts.
    m_isRead = false;
    for (InputField* field : {&_ipfHorseInGuild, &_ipfTotalNormalRacesJoined}) field->SetTextSilently({});
    SwitchUI(false);
    FetchConditionsInfo();
}

void GuildJoinRequirementsWindow::FetchConditionsInfo() {
    const auto show = [this](const GuildCreateRaceConditionInfo& conditions) { UpdateUI(conditions); };
    btnRetry.SetShown(false);
    GuildApiHelper::GetConditionsToJoinGuildRace(
        Properties().GuildId, m_reading.Into(Reading::Quiet, show, [this] { btnRetry.SetShown(true); }));
}

// With the conditions on screen, editing starts at once. Otherwise they are read first, and the
// fields are unlocked only after UpdateUI has filled them, so the master doesn't start from empty
// ones.
void GuildJoinRequirementsWindow::OnEdit() {
    if (m_isRead) return SwitchUI(true);
    const auto edit = [this](const GuildCreateRaceConditionInfo& conditions) {
        UpdateUI(conditions);
        SwitchUI(true);
    };
    GuildApiHelper::GetConditionsToJoinGuildRace(Properties().GuildId,
                                                 m_reading.Into(Reading::Covered, edit));
}

GuildCreateRaceConditionInfo GuildJoinRequirementsWindow::Typed() const {
    return {_ipfHorseInGuild.Amount(), _ipfTotalNormalRacesJoined.Amount()};
}

void GuildJoinRequirementsWindow::OnSave() {
    // The id and the typed values are copied now, because the window may show another guild or
    // other input by the time an answer comes.
    const int guildId = Properties().GuildId;
    const GuildCreateRaceConditionInfo conditions = Typed();
    const auto stored = [this](const QByteArray& answer) {
        // An answer without readable conditions leaves the typed values in the fields.
        if (const auto conditions = DataIn<GuildCreateRaceConditionResponse>(answer)) UpdateUI(*conditions);
        SwitchUI(false);
    };
    // What was typed stays, unless it is what the server has.
    const auto endIfStored = [this, guildId](const GuildCreateRaceConditionInfo& now) {
        // Typed() is read when the trace answers, not when the save was sent. If the server has 5
        // and 10 and the fields say 5 and 10, editing ends; if they now say 6 and 10, it goes on.
        if (Properties().GuildId == guildId && WriteRecord(now) == WriteRecord(Typed())) SwitchUI(false);
    };
    const Truth trace(this, std::bind_front(GuildApiHelper::GetConditionsToJoinGuildRace, guildId),
                      endIfStored);
    m_save.Run({.deed = {"join requirements", guildId, Truths::OfBalances(), trace},
                .send = std::bind_front(GuildApiHelper::PostConditionsToJoinGuildRace, guildId, conditions),
                .waiting = Action::Nothing,
                .done = stored});
}

// The role is checked on every switch. Anyone but the master gets locked fields and neither
// button, even when edit mode is asked for, and so does everyone while there is no
// GuildController.
void GuildJoinRequirementsWindow::SwitchUI(bool isSwitchToEditMode) {
    const GuildController* guilds = GuildController::Instance();
    const bool isMaster = guilds && guilds->MyRole() == GuildRole::MASTER;
    const bool isEditing = isMaster && isSwitchToEditMode;
    for (InputField* field : {&_ipfHorseInGuild, &_ipfTotalNormalRacesJoined}) field->SetReadOnly(!isEditing);
    _btnEdit.SetShown(isMaster && !isEditing);
    _btnSave.SetShown(isEditing);
}

void GuildJoinRequirementsWindow::UpdateUI(const GuildCreateRaceConditionInfo& conditionInfo) {
    m_isRead = true;
    btnRetry.SetShown(false);
    _ipfHorseInGuild.SetTextSilently(QString::number(conditionInfo.horses_in_guild));
    _ipfTotalNormalRacesJoined.SetTextSilently(QString::number(conditionInfo.total_race));
}

}  // namespace Trovenna
