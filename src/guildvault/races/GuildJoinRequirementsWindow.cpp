#include "guildvault/races/GuildJoinRequirementsWindow.h"

#include "api/GuildApiHelper.h"
#include "guild/GuildController.h"

namespace Trovenna {

void GuildJoinRequirementsWindow::AddListeners() {
    _btnBack.clicked.AddListener(this, [] { CloseMenuWindow(ScreenIds::GuildJoinRequirementsWindow); });
    _btnEdit.clicked.AddListener(this, [this] { SwitchUI(true); });
    _btnSave.clicked.AddListener(this, &GuildJoinRequirementsWindow::OnSave);
}

void GuildJoinRequirementsWindow::OnPropertiesSet() {
    SwitchUI(false);
    FetchConditionsInfo();
}

void GuildJoinRequirementsWindow::FetchConditionsInfo() {
    GuildApiHelper::GetConditionsToJoinGuildRace(
        Properties().GuildId,
        m_reading.Into(Reading::Quiet, [this](const auto& conditions) { UpdateUI(conditions); }));
}

void GuildJoinRequirementsWindow::OnSave() {
    const GuildCreateRaceConditionInfo conditions{_ipfHorseInGuild.Amount(),
                                                  _ipfTotalNormalRacesJoined.Amount()};
    const auto stored = [this](const QByteArray& answer) {
        UpdateUI(ReadRecord<GuildCreateRaceConditionResponse>(answer).data);
        SwitchUI(false);
    };
    m_reading.Drop();
    m_save.Run({.send = std::bind_front(GuildApiHelper::PostConditionsToJoinGuildRace, Properties().GuildId,
                                        conditions),
                .waiting = Action::Nothing,
                .done = stored});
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
    _ipfHorseInGuild.SetTextSilently(QString::number(conditionInfo.horses_in_guild));
    _ipfTotalNormalRacesJoined.SetTextSilently(QString::number(conditionInfo.total_race));
}

}  // namespace Trovenna
