/*
 * Runs the guild hub. Each time its properties are set, Load asks which guild the player is in;
 * OnMembership then either leaves for the options window or requests the guild's details, and
 * ShowGuild keeps the record and reveals the content. The buttons are wired once from a table, and
 * those that need the record do nothing until it has come. The kept record also lets a return to
 * the same guild show its content while the new answer is awaited.
 */
#include "guild/entry/GuildWindow.h"

#include "api/NetworkManager.h"
#include "base/RaceStatus.h"
#include "guild/entry/MembershipCheck.h"
#include "guild/farm/GuildFarmProperties.h"
#include "guild/info/GuildInfoProperties.h"
#include "guild/list/GuildDetailWindow.h"
#include "guild/list/JoinGuildGuildListWindow.h"
#include "guild/members/GuildMemberProperties.h"
#include "guild/settings/GuildSettingProperties.h"
#include "kit/Navigation.h"
#include "ui/frame/ScreenMoves.h"

namespace Trovenna {

namespace {

// The properties type comes from the id, so arguments that don't fit that window fail to compile.
template <class Properties, class... Values>
void OpenFromHub(const ScreenId<Properties>& id, const Values&... values) {
    OpenMenuWindow(id, std::make_shared<Properties>(values...));
}

// The open and the closed races share one window and differ just in the status it is given.
void OpenGuildRaces(const QString& status) {
    GuildListRaceWindowProperties races;
    races.RaceStatus = status;
    OpenFromHub(ScreenIds::GuildListRaceWindow, races);
}

}  // namespace

void GuildWindow::AddListeners() {
    AddDoors();
    btnRetry.clicked.AddListener(this, &GuildWindow::Load);
    // The menu has no flag of its own: whether it is open is read from the current-races entry.
    // The create entry wouldn't do, as it stays hidden from those who aren't masters.
    btnGuildRace.clicked.AddListener(this, [this] { ShowRaceMenu(!btnGuildCurrentRace_Expand.IsShown()); });
    btnBack.clicked.AddListener(this, [] {
        CloseMenuWindow(ScreenIds::GuildWindow);
        Signals::Get<OnActiveMenuStreamSignal>().Dispatch(true);
    });
}

void GuildWindow::AddDoors() {
    namespace Id = ScreenIds;
    // What a button needs before it opens: nothing, the guild's record, or the record and the
    // master's role.
    enum Takes { Nothing, Record, Master };
    struct Door {
        Button& button;
        Takes takes;
        std::function<void()> open;
    };
    // An entry that reads _guildDetail must be Record or Master, because the listener below checks
    // the optional for those two and the lambdas dereference it unchecked.
    const Door doors[] = {
        {btnGuildList, Nothing, [] { OpenFromHub(Id::JoinGuildGuildListWindow, "guild list"); }},
        {btnMyHorse, Nothing, [] { OpenFromHub(Id::GuildMyHorseWindow); }},
        {btnMyGuild, Record, [this] { OpenFromHub(Id::GuildDetailWindow, *_guildDetail, "My Guild"); }},
        {btnMyProfile, Record, [this] { OpenMyProfile(); }},
        {btnGuildInfo, Record, [this] { OpenFromHub(Id::GuildInfoWindow, _guildDetail->id); }},
        {btnGuildManagement, Record, [this] { OpenFromHub(Id::GuildManagementWindow, _guildDetail->id); }},
        {btnGuildVault, Record, [] { OpenFromHub(Id::GuildVaultSettingWindow, true); }},
        {btnGuildRewardTemplate, Master, [] { OpenFromHub(Id::GuildVaultSettingWindow, false); }},
        {btnGuildRankingOfContributor, Record, [] { OpenFromHub(Id::GuildRankingContributorsWindow); }},
        {btnGuildSetting, Record, [] { OpenFromHub(Id::GuildSettingWindow); }},
        {btnGoUpgradeGuildScreen, Master,
         [] { OpenFromHub(Id::GuildSettingWindow, GuildSettingWindowTab::UpgradeGuild); }},
        {btnGuildCreateRace_Expand, Master, [] { OpenFromHub(Id::GuildCreateRaceWindow); }},
        {btnGuildCurrentRace_Expand, Record, [] { OpenGuildRaces(RaceStatus::OPEN); }},
        {btnGuildRaceHistory_Expand, Record, [] { OpenGuildRaces(RaceStatus::CLOSE); }},
        {btnGuildJoinRequirement_Expand, Record,
         [this] { OpenFromHub(Id::GuildJoinRequirementsWindow, _guildDetail->id); }},
    };
    for (const Door& door : doors)
        door.button.clicked.AddListener(this, [this, door] {
            // The conditions are tested at the click, not when the buttons are wired: the record
            // arrives later, and CheckMembership can reset MyGuildInfo at any later check.
            const GuildController& guilds = *GuildController::Instance();
            if (door.takes != Nothing && !(_guildDetail && guilds.MyGuildInfo)) return;
            if (door.takes != Master || guilds.MyRole() == GuildRole::MASTER) door.open();
        });
}

void GuildWindow::OnPropertiesSet() {
    // A record of another guild is dropped at once so that it can't be seen or used under the new
    // id. For the same guild the old content stays up during the reload.
    if (!_guildDetail || _guildDetail->id != Properties().guildId) {
        _guildDetail.reset();
        goContent.SetShown(false);
    }
    // A return to the hub finds the race menu as it was left, a fresh opening finds it closed. The
    // call also decides anew whether the create entry is due.
    ShowRaceMenu(IsBack() && btnGuildCurrentRace_Expand.IsShown());
    Load();
}

void GuildWindow::Load() {
    btnRetry.SetShown(false);
    // On failure the content is hidden but the record is kept; the retry button starts Load again.
    CheckMembership(m_membership, std::bind_front(&GuildWindow::OnMembership, this), [this] {
        goContent.SetShown(false);
        btnRetry.SetShown(true);
    });
}

void GuildWindow::OnMembership(int guildId) {
    // The hub was opened for a guild that the player is no longer in. The options window repeats
    // the check: opened for 7 with 9 as the answer, this closes, and the options lead on to the
    // hub of 9; with 0 they stay open.
    if (guildId != Properties().guildId) {
        CloseMenuWindow(ScreenIds::GuildWindow);
        return OpenFromHub(ScreenIds::SelectOptionGuildWindow);
    }
    // CheckMembership has just stored the fresh player data, so the role here is the current one.
    const bool isMaster = GameApp::Instance()->UserInfomation.GuildRole() == GuildRole::MASTER;
    btnGuildRewardTemplate.SetShown(isMaster);
    btnGoUpgradeGuildScreen.SetShown(isMaster);
    // If the details fail while an earlier record of this guild is still on show, that stays and
    // no retry is offered.
    GuildController::Instance()->GetGuildDetailById(
        guildId, {this, &GuildWindow::ShowGuild},
        {this, [this] { btnRetry.SetShown(!goContent.IsShown()); }});
}

void GuildWindow::ShowGuild(const GuildRecord& guild) {
    // An answer may come after the hub has been given another guild; it must not overwrite that
    // one.
    if (guild.id != Properties().guildId) return;
    _guildDetail = guild;
    informationElement.Init(guild);
    goContent.SetShown(true);
    btnRetry.SetShown(false);
}

void GuildWindow::ShowRaceMenu(bool open) {
    btnGuildCreateRace_Expand.SetShown(open && GuildController::Instance()->MyRole() == GuildRole::MASTER);
    for (Button* entry :
         {&btnGuildCurrentRace_Expand, &btnGuildRaceHistory_Expand, &btnGuildJoinRequirement_Expand})
        entry->SetShown(open);
}

// Dereferences _guildDetail without a test, relying on its door being marked Record.
void GuildWindow::OpenMyProfile() {
    // Copied now, since the record may be replaced or reset before the member's details arrive.
    const int guildId = _guildDetail->id;
    // Watch is called at the click, and isHere is asked when the answer comes, so that the profile
    // doesn't open over a screen the player has since moved to.
    const auto open = [guildId, isHere = ScreenMoves::Watch()](const GuildMemberRecord& me) {
        if (!isHere()) return;
        OpenFromHub(ScreenIds::GuildMemberProfileWindow, me, GuildMemberProperties::MyProfile, guildId);
    };
    GuildController::Instance()->GetGuildMemberDetail(NetworkManager::Instance()->UserInfo().user_id, guildId,
                                                      {this, open});
}

}  // namespace Trovenna
