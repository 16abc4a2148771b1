#include "guildvault/races/GuildJoinRequirementsWindow.h"

#include "api/GuildApiHelper.h"
#include "guild/GuildController.h"

namespace Trovenna {

void GuildJoinRequirementsWindow::AddListeners() {
    _btnBack.clicked.AddListener(this, [] { CloseMenuWindow(ScreenIds::GuildJoinRequirementsWindow); });
    _btnEdit.clicked.AddListener(this, [this] { OnEdit(); });
    _btnSave.clicked.AddListener(this, &GuildJoinRequirementsWindow::OnSave);
    btnRetry.clicked.AddListener(this, &GuildJoinRequirementsWindow::FetchConditionsInfo);
}

void GuildJoinRequirementsWindow::OnPropertiesSet() {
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

void GuildJoinRequirementsWindow::OnEdit() {
    if (m_isRead) return SwitchUI(true);
    const auto edit = [this](const GuildCreateRaceConditionInfo& conditions) {
        UpdateUI(conditions);
        SwitchUI(true);
    };
    GuildApiHelper::GetConditionsToJoinGuildRace(Properties().GuildId,
                                                 m_reading.Into(Reading::Covered, edit));
}

void GuildJoinRequirementsWindow::OnSave() {
    const GuildCreateRaceConditionInfo conditions{_ipfHorseInGuild.Amount(),
                                                  _ipfTotalNormalRacesJoined.Amount()};
    const Truth requirements(
        this, std::bind_front(GuildApiHelper::GetConditionsToJoinGuildRace, Properties().GuildId),
        [this](const GuildCreateRaceConditionInfo& conditions) { UpdateUI(conditions); });
    const auto stored = [this](const QByteArray& answer) {
        if (const auto conditions = DataIn<GuildCreateRaceConditionResponse>(answer)) UpdateUI(*conditions);
        SwitchUI(false);
    };
    m_save.Run({.deed = {"join requirements", Properties().GuildId, requirements},
                .send = std::bind_front(GuildApiHelper::PostConditionsToJoinGuildRace, Properties().GuildId,
                                        conditions),
                .waiting = Action::Nothing,
                .done = stored,
                .known = [this] { SwitchUI(false); }});
}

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
