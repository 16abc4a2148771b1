#pragma once

#include "api/records/RaceCreationRecords.h"
#include "engine/controls/Button.h"
#include "kit/Action.h"
#include "kit/Reading.h"
#include "kit/WholeAmountField.h"
#include "routes/GuildRoutes.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// What it takes to enter the guild's races. Every member reads it, and the master changes it.
class GuildJoinRequirementsWindow : public AWindowController<GuildJoinRequirementsWindowProperties> {
private:
    void AddListeners() override;
    void OnPropertiesSet() override;

    void FetchConditionsInfo();
    void OnEdit();
    void OnSave();
    GuildCreateRaceConditionInfo Typed() const;
    void SwitchUI(bool isSwitchToEditMode);
    void UpdateUI(const GuildCreateRaceConditionInfo& conditionInfo);

    Button _btnBack{this, "_btnBack"};
    Button _btnEdit{this, "_btnEdit"};
    Button _btnSave{this, "_btnSave"};
    Button btnRetry{this, "btnRetry"};  ///< while the conditions could not be read
    WholeAmountField _ipfHorseInGuild{this, "_ipfHorseInGuild"};
    WholeAmountField _ipfTotalNormalRacesJoined{this, "_ipfTotalNormalRacesJoined"};

    bool m_isRead = false;  ///< nobody may save what they haven't seen
    Reading m_reading{this};
    Action m_save{this, {&_btnSave}};
};

}  // namespace Trovenna
