/*
 * Declares the hub window and the little state it holds: the guild's record and the pending
 * membership check. Load starts the check, OnMembership judges its answer and ShowGuild ends the
 * round by filling the content. The buttons outside goContent's group, such as the list and the
 * player's horses, need no record to work.
 */
#pragma once

#include "guild/entry/GuildInformationElement.h"
#include "kit/Reading.h"
#include "routes/GuildRoutes.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// The hub: shows the player's guild, and leads to everything that there is to do in it.
class GuildWindow : public AWindowController<GuildProperties> {
public:
    Button btnBack{this, "btnBack"};
    Button btnGuildList{this, "btnGuildList"};
    Button btnMyHorse{this, "btnMyHorse"};
    Button btnRetry{this, "btnRetry"};  ///< in the place of a guild that couldn't be read

    // Hidden until a record of the current guild has been shown, and again when the membership
    // check fails.
    Control goContent{this, "goContent"};
    GuildInformationElement informationElement{this, "informationElement"};
    Button btnMyGuild{this, "btnMyGuild"};
    Button btnMyProfile{this, "btnMyProfile"};
    Button btnGuildInfo{this, "btnGuildInfo"};
    Button btnGuildManagement{this, "btnGuildManagement"};
    Button btnGuildVault{this, "btnGuildVault"};
    Button btnGuildRankingOfContributor{this, "btnGuildRankingOfContributor"};
    Button btnGuildSetting{this, "btnGuildSetting"};
    // Shown to the guild's master alone, like the upgrade button below; OnMembership decides it on
    // each check.
    Button btnGuildRewardTemplate{this, "btnGuildRewardTemplate"};
    Button btnGoUpgradeGuildScreen{this, "btnGoUpgradeGuildScreen"};

    // Opens and closes the four entries below.
    Button btnGuildRace{this, "btnGuildRace"};
    Button btnGuildCreateRace_Expand{this, "btnGuildCreateRace_Expand"};
    // Its visibility doubles as the state of the race menu, so it must be shown whenever the menu
    // is open.
    Button btnGuildCurrentRace_Expand{this, "btnGuildCurrentRace_Expand"};
    Button btnGuildRaceHistory_Expand{this, "btnGuildRaceHistory_Expand"};
    Button btnGuildJoinRequirement_Expand{this, "btnGuildJoinRequirement_Expand"};

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;
    // A check still under way is given up when the window hides, so its answer can't move the
    // player from a window they have left.
    void WhileHiding() override { m_membership.Drop(); }

private:
    void AddDoors();
    void Load();
    void OnMembership(int guildId);
    void ShowGuild(const GuildRecord& guild);
    void ShowRaceMenu(bool open);
    void OpenMyProfile();

    // Empty before the first answer and after a change of guild. Buttons that need a guild test it
    // first.
    std::optional<GuildRecord> _guildDetail;
    Reading m_membership{this};
};

}  // namespace Trovenna
