/*
 * Declares the window for one player's profile: its controls as fields and the private steps that
 * fill them. It declares no state besides the controls; the record, the title, the guild's id and
 * the tab stay in the properties. Init fills the whole window and may run again with a newer
 * record, while ShowRole repeats only what depends on the role.
 */
#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "guild/members/GuildMemberProperties.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

/// A member, an applicant or a player on the blacklist, and what the viewer may do about them.
class GuildMemberProfileWindow : public AWindowController<GuildMemberProperties> {
public:
    Text txtTitle{this, "txtTitle"};
    Button btnBack{this, "btnBack"};

    Image imgAvatar{this, "imgAvatar"};
    Text txtUserName{this, "txtUserName"};
    Text txtUserAddress{this, "txtUserAddress"};
    Text txtUserRole{this, "txtUserRole"};
    Text txtJoinDate{this, "txtJoinDate"};
    Control objGuildName{this, "objGuildName"};
    Text txtGuildName{this, "txtGuildName"};
    Control objGuildHorse{this, "objGuildHorse"};
    Text txtRentedHorse{this, "txtRentedHorse"};
    Text txtTotalHorseInGuild{this, "txtTotalHorseInGuild"};

    Text txtFirstCount{this, "txtFirstCount"};
    Text txtSecondCount{this, "txtSecondCount"};
    Text txtThirdCount{this, "txtThirdCount"};
    Text txtTotalRace{this, "txtTotalRace"};
    Text txtWinRate{this, "txtWinRate"};
    Text txtPlaceRate{this, "txtPlaceRate"};
    Image winProgress{this, "winProgress"};
    Image placeProgress{this, "placeProgress"};

    Button btnLeaveGuild{this, "btnLeaveGuild"};
    Button btnDemoteToMember{this, "btnDemoteToMember"};
    Button btnPromoteToManager{this, "btnPromoteToManager"};
    Button btnCedeGuildMaster{this, "btnCedeGuildMaster"};
    Button btnRemoveFromGuild{this, "btnRemoveFromGuild"};
    Button btnSendBlacklist{this, "btnSendBlacklist"};
    Button btnApprove{this, "btnApprove"};
    Button btnReject{this, "btnReject"};
    Button btnCancel{this, "btnCancel"};  ///< takes the player off the blacklist

    void Init(const GuildMemberRecord& record);
    /// After a refusal: the player may not be what the window shows any more.
    void GetDataAndRefreshUI();

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

private:
    // A reference into the properties: writing through it changes what the later steps show and
    // send.
    GuildMemberRecord& Member() { return Properties().MemberRecord; }
    // The title doubles as the kind of profile. Every title except "User Profile" counts as a
    // member's, even the empty one of default properties.
    bool IsGuildMember() { return Properties().Title != GuildMemberProperties::UserProfile; }

    void ShowStanding();
    void ShowCareer(const Career& career);
    // Decides from the stored record, so it has to run again after each change to it.
    void InitButton();

    void ChangeRole(GuildRole role);
    void ShowRole(GuildRole role);
    void OnRemoved();
    void OnLeft();
};

}  // namespace Trovenna
