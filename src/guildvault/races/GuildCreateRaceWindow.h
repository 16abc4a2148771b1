#pragma once

#include "guildvault/races/GuildRaceTerms.h"
#include "guildvault/rewards/GuildCreateRaceItemRewardSettingPanel.h"
#include "hub/create/RaceForm.h"
#include "kit/Action.h"
#include "routes/GuildRoutes.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// Where the master creates a race of the guild. The vault pays for it, and the guild's revenue makes up what
/// the vault lacks. The form stays as it was left until a race has been created.
class GuildCreateRaceWindow : public AWindowController<GuildCreateRaceWindowProperties> {
public:
    Callback<> CreateRaceSuccessfullyCallback;  ///< is cleared when it has run

    void ReadTerms();
    void ResetPanel();
    GuildCreateRaceSettings GetGuildCreateRaceSettings() const;

private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void ShowRewardedPlaces();

    void ShowPopupToConfirmCreateRace();
    void CheckEnoughFeeFromGuildVaultToCreateRace(const GuildCreateRaceSettings& race,
                                                  const RacePrice& price);
    void CreateRace(const GuildCreateRaceSettings& race);
    Deed Creation(const GuildCreateRaceSettings& race);
    void CreateRaceCallback();
    void OnRaceFound(const GuildCreateRaceSettings& race);

    Button _btnClose{this, "_btnClose"};
    RaceForm form{this, "form", RaceForm::Guild};
    Button _btnShowGuildCreateRaceItemRewardSettingPanel{this,
                                                         "_btnShowGuildCreateRaceItemRewardSettingPanel"};
    Text txtRewardedPlaces{this, "txtRewardedPlaces"};  ///< how many have rewards
    GuildCreateRaceItemRewardSettingPanel _itemRewardInfoPanel{this, "_itemRewardInfoPanel"};

    int m_guildId = 0;
    GuildRaceTerms m_terms{this};
    Action m_action{this, {&form._btnCreateRace}};  ///< the transfer, and then the creation
};

}  // namespace Trovenna
