/*
 * Shows one player's record and offers the buttons that fit both the viewer and that player.
 * Setting the properties runs Init, which stores the record in the properties, so the later steps
 * read the same copy through Member(). A press goes to GuildController with the guild's and the
 * player's id. A success closes the window or changes the role in the stored record and redraws;
 * where a refusal is handled, the record is fetched again. Leaving the guild takes a path of its
 * own, which ends in another window.
 */
#include "guild/members/GuildMemberProfileWindow.h"

#include "api/NetworkManager.h"
#include "base/DateTimeUtils.h"
#include "base/StringUtils.h"
#include "guild/GuildCareerFigures.h"
#include "guild/GuildController.h"
#include "guild/info/GuildInfoProperties.h"
#include "guild/members/MemberRights.h"
#include "kit/Navigation.h"
#include "kit/Pictures.h"
#include "kit/Reading.h"
#include "kit/Texts.h"
#include "routes/GuildRoutes.h"

namespace Trovenna {

void GuildMemberProfileWindow::AddListeners() {
    using Deed = void (GuildController::*)(int, int, const Callback<>&, const Callback<>&);
    // The ids are read when the button is pressed, not here, so one listener serves whichever
    // player the window shows by then. `deed` and `done` are captured by value because the
    // listener outlives this call.
    const auto offer = [this](Button& button, Deed deed, const Callback<>& done) {
        button.clicked.AddListener(this, [=, this] {
            (GuildController::Instance()->*deed)(Properties().GuildId, Member().id, done,
                                                 {this, &GuildMemberProfileWindow::GetDataAndRefreshUI});
        });
    };
    const Callback<> close{this, [this] { UI_Close(); }}, removed{this, &GuildMemberProfileWindow::OnRemoved};
    // No row of MemberRights has a MASTER as its target, so after this ShowRole hides all five
    // buttons for rights, whatever the viewer's own role is by then.
    offer(btnCedeGuildMaster, &GuildController::CedeGuildMaster,
          {this, [this] { ShowRole(GuildRole::MASTER); }});
    offer(btnRemoveFromGuild, &GuildController::RemoveFromGuild, removed);
    offer(btnSendBlacklist, &GuildController::SendToBlacklist, removed);
    offer(btnApprove, &GuildController::ApproveUserToGuild, close);
    offer(btnReject, &GuildController::RejectUserToGuild, close);
    offer(btnCancel, &GuildController::RemoveUserFromBlacklist, close);

    btnPromoteToManager.clicked.AddListener(this, [this] { ChangeRole(GuildRole::MANAGER); });
    btnDemoteToMember.clicked.AddListener(this, [this] { ChangeRole(GuildRole::MEMBER); });
    btnLeaveGuild.clicked.AddListener(this, [this] {
        GuildController::Instance()->LeaveGuild(Properties().GuildId,
                                                {this, &GuildMemberProfileWindow::OnLeft});
    });
    btnBack.clicked.AddListener(this, [this] { UI_Close(); });
}

// Showing

void GuildMemberProfileWindow::OnPropertiesSet() {
    txtTitle.SetText(Properties().Title);
    Init(Member());
}

void GuildMemberProfileWindow::Init(const GuildMemberRecord& record) {
    // From OnPropertiesSet the argument is Member() itself and nothing changes; from
    // GetDataAndRefreshUI it replaces the older copy. It has to come first, since ShowStanding and
    // InitButton read Member() and not the argument.
    Member() = record;
    txtUserName.SetText(Texts::Name(StringUtils::GetStringName(record.user_name)));
    txtUserAddress.SetText(Texts::Name(StringUtils::GetStringName(record.wallet_address)));
    DownloadSpriteManager::Instance()->GetUserAvatar(record.avatar, Awaited(imgAvatar));
    ShowStanding();
    ShowCareer(record.career);
    InitButton();
}

// Kept apart from the career and the avatar so that ShowRole can repeat it when only the role has
// changed.
void GuildMemberProfileWindow::ShowStanding() {
    const GuildMemberRecord& member = Member();
    const auto since = [](const QString& what, UnixSeconds date) {
        return Texts::Coloured(what + " Since:", "#FFC900") + ' ' + DateTimeUtils::GetDateOnly(date);
    };
    const bool hasApplied = Properties().ActiveTab == GuildManagementTab::APPLICATION;
    // The tab matters only for someone outside the guild: the title "User Profile" with the tab
    // USER_BLACKLIST gives "Block Since:" and the date of the block.
    txtJoinDate.SetText(IsGuildMember() ? since("Member", member.join_date)
                        : hasApplied    ? since("Apply", member.date_submission)
                                        : since("Block", member.block_since));
    txtUserRole.SetText(IsGuildMember() ? Texts::Name(member.role) : "GUILD GUEST");
    objGuildName.SetShown(IsGuildMember());
    objGuildHorse.SetShown(IsGuildMember());
    txtGuildName.SetText(Texts::Name(' ' + member.guild_name, member.guild_tag));
    txtRentedHorse.SetText(QString::number(member.total_rented_horse));
    txtTotalHorseInGuild.SetText(QString::number(member.horse_in_guild));
}

void GuildMemberProfileWindow::ShowCareer(const Career& career) {
    const GuildCareerFigures figures{txtTotalRace,
                                     txtFirstCount,
                                     txtSecondCount,
                                     txtThirdCount,
                                     {txtWinRate, winProgress},
                                     {txtPlaceRate, placeProgress}};
    figures.Show(career);
}

void GuildMemberProfileWindow::InitButton() {
    const GuildController& guilds = *GuildController::Instance();
    const GuildRole role = Member().Role();
    const bool isOwn = Member().id == NetworkManager::Instance()->m_signinInfo.user_id;
    // Someone who looks at their own profile as MASTER gets no button to leave.
    btnLeaveGuild.SetShown(IsGuildMember() && isOwn &&
                           (role == GuildRole::MANAGER || role == GuildRole::MEMBER));

    // Rights over others need a member's profile, another player and a viewer of the same guild,
    // which is compared by its tag. Otherwise the default MemberRights hides all five buttons. A
    // manager who looks at a member gets kick and blacklist; one who looks at another manager gets
    // nothing.
    const bool isFellow = IsGuildMember() && !isOwn && guilds.LocalUserIsMemberOfGuild(Member().guild_tag);
    const MemberRights may = isFellow ? MemberRights::Of(guilds.MyRole(), role) : MemberRights();
    btnDemoteToMember.SetShown(may.demote);
    btnPromoteToManager.SetShown(may.promote);
    btnRemoveFromGuild.SetShown(may.kick);
    btnSendBlacklist.SetShown(may.blacklist);
    btnCedeGuildMaster.SetShown(may.cede);

    // The title is asked as well, because ActiveTab holds its default value when a profile is
    // opened without a tab.
    const auto isOn = [this](GuildManagementTab list) {
        return !IsGuildMember() && Properties().ActiveTab == list;
    };
    btnApprove.SetShown(isOn(GuildManagementTab::APPLICATION));
    btnReject.SetShown(isOn(GuildManagementTab::APPLICATION));
    btnCancel.SetShown(isOn(GuildManagementTab::USER_BLACKLIST));
}

// What comes of the actions

void GuildMemberProfileWindow::GetDataAndRefreshUI() {
    const auto show = [this](const GuildMemberRecord& record) {
        // The answer may come after the window was closed or was given another player; it is
        // dropped then.
        if (IsOpen() && record.id == Member().id) Init(record);
    };
    GuildController::Instance()->GetGuildMemberDetail(Member().id, Properties().GuildId, {this, show});
}

// A success is not fetched again: the window shows the role that it asked for.
void GuildMemberProfileWindow::ChangeRole(GuildRole role) {
    GuildController::Instance()->UpdateUserRole(Properties().GuildId, Member().id, role,
                                                {this, [=, this] { ShowRole(role); }},
                                                {this, &GuildMemberProfileWindow::GetDataAndRefreshUI});
}

void GuildMemberProfileWindow::ShowRole(GuildRole role) {
    // Must precede the two calls below, which read the role from the stored record.
    Member().role = EnumName(role);
    ShowStanding();
    InitButton();
}

// Unlike the plain close after Approve, Reject and Cancel, this also sends the signal to refresh
// the member list.
void GuildMemberProfileWindow::OnRemoved() {
    UI_Close();
    Signals::Get<RefreshMemberListSignal>().Dispatch();
}

void GuildMemberProfileWindow::OnLeft() {
    // Also without the list: the windows of a guild that the player has left lead nowhere.
    const auto moveOn = [this] {
        // The player may have closed the window while the list was on its way; nothing is opened
        // over them then.
        if (!IsOpen()) return;
        Signals::Get<OnCloseAllMenuWindow>().Dispatch();
        OpenMenuWindow(ScreenIds::SelectOptionGuildWindow,
                       std::make_shared<SelectOptionGuildWindowProperties>(true));
    };
    // Hidden at once, so that it cannot be pressed again while the list is fetched.
    btnLeaveGuild.SetShown(false);
    GuildController::Instance()->GetGuildList(
        {}, Read(this, Reading::Quiet, [=](GuildListData&) { moveOn(); }, moveOn));
}

}  // namespace Trovenna
