/*
 * Checks what guild members may see and do, partly by calling GuildController directly and partly
 * through the profile, list, management and ranking windows. An action generally asks in a popup,
 * sends its request on agreement, and then reports with a toast, a message or a callback. The
 * fixture signs in as a MASTER and gives the lists their default answers; tests replace these, or
 * answer a waiting request by hand when the moment of the answer matters. The controller's role
 * and guild data are shared by the windows, so a test that changes role does so before opening
 * one.
 */
#include "guild/entry/SelectOptionGuildWindow.h"
#include "kit/Navigation.h"
#include "support/GameTest.h"
#include "support/PopupButton.h"
#include "support/SampleGuildPeople.h"

namespace Trovenna::GuildPeople {
namespace {

struct GuildMembers : GameTest {
    void SetUp() override {
        StartSignedIn();
        Become("MASTER");
        AnswerWithPlayer();
        Answer("/guild-farms/1", WriteRecord(SampleGuildHorsePage(10, 8)));
        // A path may be just a part of the address: tests below count "/application" for requests
        // answered here as "/1/application".
        for (const char* path : {"/members/1", "/horse-owner/1", "/1/application"})
            Answer(path, People(10, 3));
        Answer("/guilds/information/1", WriteRecord(GuildInformationResponse{200, OwnGuildAs("MASTER")}));
    }
    static GuildController& Guilds() { return *GuildController::Instance(); }

    void Wait() { Run(0.6); }
    // Waits before the press so that the popup is up, and after it so that the request and its
    // answer can pass. It also closes plain messages, as they have the same OK button.
    void Agree() {
        Wait();
        PopupButton(Popup(), "m_btnOk").Press();
        Wait();
    }
    int Count(const QString& path) { return game->http->Count(path); }
    /// What the latest request of this path asked for, in the order of the alphabet.
    QString Asked(const QString& path) {
        // The wait lets a request caused by the press just before go out, so callers needn't wait
        // themselves.
        Wait();
        QStringList keys = QUrl(game->http->Find(path)->address).query().split(u'&');
        keys.sort();
        return keys.join(' ');
    }
    Callback<> Note(const QString& what) {
        // The text is captured by value because the callback runs long after Note has returned.
        return {&game->owner, [=, this] { notes << what; }};
    }

    static constexpr char Refusal[] = R"({"code":400,"message":"Not today."})";
    QStringList notes;
};

// The actions

TEST_F(GuildMembers, EachActionAsksThenSendsThenTells) {
    using G = GuildController;
    // One callback serves the whole table, as the notes are emptied after each action.
    const Callback<> done = Note("done");
    const struct {
        std::function<void(G&)> take;
        QString title, path, toast;
    } actions[] = {
        {[&](G& g) { g.ApplyToGuild(2, done); }, "APPLY GUILD", "/join-guilds/2",
         "Apply to join the guild successfully!"},
        {[&](G& g) { g.RejectUserToGuild(1, 3, done); }, "CONFIRMATION", "/1/reject/3/join",
         "Reject successfully!"},
        {[&](G& g) { g.UpdateUserRole(1, 3, GuildRole::MEMBER, done); }, "DOWNGRADE GUILD ROLE",
         "/1/members/3/roles", "Demote member successfully"},
        {[&](G& g) { g.RemoveFromGuild(1, 3, done); }, "REMOVE FROM GUILD", "/1/members/3/kick",
         "Kick member successfully"},
        {[&](G& g) { g.SendHorseToBlacklist(1, 4, "Bolt", done); }, "SEND TO BLACKLIST",
         "/1/add/4/horse-black-list", "You have successfully blacklisted Bolt"},
        {[&](G& g) { g.RemoveHorseFromBlacklist(4, done); }, "CONFIRMATION", "/1/cancel/4/horse-black-list",
         ""},
        {[&](G& g) { g.UpdateGuildInformation("Riders", {}, {}, {}, "Hi", true, "MRN", 0, done); },
         "EDIT GUILD INFO", "/guilds/1", "Edit Guild Info successfully!"},
        {[&](G& g) { g.EditIncome(10, 50, 30, done); }, "EDIT INCOME", "/1/profit-percentage",
         "Edit profit percentage successfully!"},
    };
    for (const auto& action : actions) {
        SCOPED_TRACE(action.path.toStdString());
        Answer(action.path, "{}");
        action.take(Guilds());
        Wait();
        EXPECT_EQ(Message().section(u':', 0, 0), action.title);
        // Nothing may be sent while the question is still open.
        EXPECT_EQ(Count(action.path), 0);
        Agree();
        EXPECT_EQ(Count(action.path), 1);
        EXPECT_EQ(Toast(), action.toast);
        // Taking the notes out while comparing them proves that the callback ran exactly once for
        // this action.
        EXPECT_EQ(std::exchange(notes, {}), QStringList{"done"});
        // Lets the toast go away. Removing a horse from the blacklist expects none, and would
        // otherwise find the one of the action before.
        Run(5);
    }
    // The second number given to EditIncome ends up as the owner's share in the controller's guild
    // data.
    EXPECT_EQ(Guilds().MyGuildInfo->profit_owner, 50);
}

TEST_F(GuildMembers, ARefusalChangesNothingAndReachesTheCallerAtItsTime) {
    Refuse("/master-guild", 400, Refusal);
    Guilds().CedeGuildMaster(1, 3, Note("done"), Note("read"));
    Agree();
    EXPECT_EQ(Message(), "Notification: Not today.");
    // Neither callback has run while the message is open. Closing it calls the second one, "read",
    // and "done" is never noted because the guild wasn't ceded.
    EXPECT_TRUE(notes.isEmpty());
    Agree();
    EXPECT_EQ(Guilds().MyRole(), GuildRole::MASTER);

    // Creating a guild differs in its timing: its callback has already run while the message of
    // the refusal is still on screen.
    Refuse("/guilds", 400, Refusal);
    Guilds().CreateGuild({}, {}, Note("at once"));
    Agree();
    EXPECT_EQ(Message(), "Notification: Not today.");
    EXPECT_EQ(notes, QStringList({"read", "at once"}));
}

TEST_F(GuildMembers, AHorseInARaceIsNotRemoved) {
    Answer("/4/withdraw-from-guild", "{}");
    const auto remove = [&](int status, const QByteArray& check) {
        // Refuse takes any status with a body, so it serves for the 200 answers of the race check
        // as well.
        Refuse("/4/is-in-race", status, check);
        Guilds().RemoveHorseFromGuild(4, Note("done"), Note("failed"));
        Agree();
    };
    // If the check itself is refused, no message follows and the horse isn't withdrawn.
    remove(500, Refusal);
    EXPECT_EQ(Popup(), "");
    remove(200, R"({"data":{"is_in_race":true}})");
    EXPECT_EQ(Message(), "Notification: This horse is joining in the race.");
    // Neither of the first two attempts may get as far as the withdrawal. It is sent once the
    // check has answered false.
    EXPECT_EQ(Count("/withdraw-from-guild"), 0);
    remove(200, R"({"data":{"is_in_race":false}})");
    EXPECT_EQ(Toast(), "You have successfully removed the horse from the guild");
    EXPECT_EQ(notes, QStringList({"failed", "done"}));
}

TEST_F(GuildMembers, LeavingIsSentOnceAndCountsAfterItsWindowHasClosed) {
    OpenProfile(Person(7), GuildMemberProperties::MyProfile);
    Wait();
    Profile().btnLeaveGuild.Press();
    Agree();
    // The first request has no answer yet, so a second press must not even ask.
    Profile().btnLeaveGuild.Press();
    Wait();
    EXPECT_EQ(Popup(), "");
    // The window is closed before the answer arrives. The toast and the clearing of the guild data
    // must therefore not depend on it.
    Profile().btnBack.Press();
    game->http->Find("/1/leave-guild")->Answer(200, "{}");
    Wait();
    EXPECT_EQ(Toast(), "Leave guild successfully");
    EXPECT_FALSE(Guilds().IsJoinedGuild() || Guilds().MyGuildInfo);
    EXPECT_EQ(Count("/guilds-list"), 0);
}

// The profile

TEST_F(GuildMembers, TheProfileOffersWhatTheRolesAllow) {
    // The other tag puts this person outside the player's guild, so even a MASTER is offered
    // nothing.
    GuildMemberRecord stranger = Person(3);
    stranger.guild_tag = "HAN";
    // The fields are the viewer's role, the person looked at and the buttons offered. Person 7 is
    // the player: as a MANAGER he may leave, as a MASTER he may not. An unknown role leaves just
    // the blacklist.
    const std::tuple<QString, GuildMemberRecord, QString> cases[] = {
        {"MASTER", Person(3, "MANAGER"), "DemoteToMember CedeGuildMaster RemoveFromGuild SendBlacklist"},
        {"MASTER", Person(3), "PromoteToManager CedeGuildMaster RemoveFromGuild SendBlacklist"},
        {"MASTER", Person(3, "?"), "SendBlacklist"},
        {"MASTER", stranger, ""},
        {"MASTER", Person(7, "MASTER"), ""},
        {"MANAGER", Person(3), "RemoveFromGuild SendBlacklist"},
        {"MANAGER", Person(3, "MANAGER"), ""},
        {"MANAGER", Person(7, "MANAGER"), "LeaveGuild"},
        {"MEMBER", Person(3), ""},
    };
    for (const auto& [role, person, offers] : cases) {
        Become(role);
        OpenProfile(person);
        Wait();
        EXPECT_EQ(Offers(), offers) << role.toStdString() << " sees " << person.role.toStdString();
        Profile().btnBack.Press();
    }
    // Opened from the blacklist tab, the same person is shown as a guest who can only be released,
    // with the date of the block in place of the joining date.
    OpenProfile(Person(3), GuildMemberProperties::UserProfile, GuildManagementTab::USER_BLACKLIST);
    Wait();
    EXPECT_EQ(Offers(), "Cancel");
    EXPECT_EQ(Profile().txtUserRole.GetText(), "GUILD GUEST");
    // The expected day is worked out in local time, so the check holds in whatever time zone the
    // test runs.
    const QString blocked = QDateTime::fromSecsSinceEpoch(1'720'094'400).toString("dd/MM/yyyy");  // here
    EXPECT_EQ(Profile().txtJoinDate.GetText(), "<color=#FFC900>Block Since:</color> " + blocked);
    EXPECT_EQ(Profile().txtPlaceRate.GetText(), "41.67%");
}

TEST_F(GuildMembers, ARefusedActionReadsThePlayerAnew) {
    Refuse("/kick", 400, Refusal);
    // What the server holds by now: the player is a GUEST, so after the refusal is closed the
    // profile must no longer offer to remove him.
    Answer("/3/1/member-detail", WriteRecord(GuildMemberDetailResponse{200, Person(3, "GUEST")}));
    OpenProfile(Person(3));
    Wait();
    Profile().btnRemoveFromGuild.Press();
    Agree();
    Agree();
    EXPECT_EQ(Offers(), "SendBlacklist");
}

// The lists

TEST_F(GuildMembers, SortAndRegionKeepThePageAndATabForgetsThem) {
    OpenLists();
    EXPECT_EQ(Asked("/guild-farms/1"), "limit=10 page=1 sort=rank-desc");
    Lists().scrollViewHorseFarm.bar.m_btnNext.Press();
    Wait();
    Lists().dropdownSort.Choose(4);
    Wait();
    Lists().dropDownRegion.Choose(2);
    EXPECT_EQ(Asked("/guild-farms/1"), "limit=10 page=2 region=SEOUL sort=gh.name-asc");
    // The two buttons are switches: the second press on the market button takes that filter off
    // again and leaves myHorse. Unlike sort and region, they lead back to page 1.
    Lists().btnOnMarket.Press();
    Lists().btnMyHorse.Press();
    Lists().btnOnMarket.Press();
    EXPECT_EQ(Asked("/guild-farms/1"), "limit=10 myHorse=true page=1 region=SEOUL sort=gh.name-asc");

    // Changing the tab drops page, region and filters. The sort index now counts in the members'
    // own list, where 3 is the name in descending order.
    Lists().tgMember.Press();
    Lists().dropdownSort.Choose(3);
    EXPECT_EQ(Asked("/members/1"), "limit=10 page=1 sort=user_name-desc");
}

TEST_F(GuildMembers, RowsEscapeNamesAndOfferManagingOnlyOthersBelowTheMaster) {
    OpenLists();
    Lists().tgMember.Press();
    Wait();
    const auto rows = Lists().scrollViewMember.rows.LiveCells();
    // Stops the test here if too few rows are live, because index 6 is read below.
    ASSERT_GE(rows.size(), 7u);
    EXPECT_EQ(rows[2]->txtName.GetText(), "<color=white>Seo-yeon of the...</color>");
    // The name is escaped before the colour is put around it, so a tag typed into a name is shown
    // as text.
    EXPECT_EQ(rows[3]->txtName.GetText(), "<color=white>" + RichText::Escape("<b>Kai</b>") + "</color>");
    EXPECT_EQ(rows[6]->txtName.GetText(), "<color=green>Ana</color>");
    EXPECT_EQ(rows[6]->txtCareer.GetText(), "---");
    EXPECT_TRUE(rows[1]->btnManage.IsShown());
    // Row 6 is the player himself, marked green above, and nobody manages himself.
    EXPECT_FALSE(rows[0]->btnManage.IsShown() || rows[6]->btnManage.IsShown());
}

TEST_F(GuildMembers, ManagementKeepsItsPageOverAnApprovalAndItsBalanceFromManagers) {
    Become("MEMBER");
    OpenManagement();
    Wait();
    EXPECT_TRUE(Management().objNoPermission.IsShown());
    // The permission is checked before asking, so a MEMBER's visit costs no request.
    EXPECT_EQ(Count("/application"), 0);
    Management().btnBack.Press();

    Become("MANAGER");
    Answer("/1/approve/1/join", "{}");
    OpenManagement();
    Wait();
    Management().scrollViewUser.bar.m_btnNext.Press();
    Wait();
    Management().scrollViewUser.rows.LiveCells()[0]->btnApprove.Press();
    Agree();
    // Three requests: the first page, the second page, and the second page once more after the
    // approval.
    EXPECT_EQ(Count("/application"), 3);
    EXPECT_EQ(Asked("/application"), "limit=10 page=2");

    // A MANAGER may handle applications but not the balance, and the guild's data isn't even asked
    // for.
    Management().tgGuildBalance.Press();
    EXPECT_TRUE(Management().objNoPermission.IsShown());
    EXPECT_EQ(Count("/guilds/information/1"), 0);
}

TEST_F(GuildMembers, ASecondTapAfterAHorseLeftTheBlacklistAsksAboutNoOther) {
    GuildHorseBlacklistResponse banned = SampleHorseBlacklist(3);
    Answer("/1/horse-blacklist", WriteRecord(banned));
    Answer("/1/cancel/1/horse-black-list", "{}");
    OpenManagement();
    Management().tgHorseBlacklist.Press();
    Wait();
    Button& release = Management().scrollViewHorse.rows.LiveCells().front()->btnCancel;
    release.Press();
    Wait();
    const QString question = Message();
    banned.data.records.removeFirst();
    Answer("/1/horse-blacklist", WriteRecord(banned));
    PopupButton(Popup(), "m_btnOk").Press();
    // Shorter than the usual wait, to reach the moment just after the list has been read again.
    // The count below makes sure that this has happened.
    Run(0.4);
    ASSERT_EQ(Management().scrollViewHorse.rows.Count(), 2);
    // The button was taken from the front cell before the list shrank from three horses to two, so
    // the cell may stand for the next horse now. The press must not raise the old question.
    release.Press();
    Run(0.1);
    EXPECT_NE(Message(), question);
}

TEST_F(GuildMembers, AnAmountNeverExceedsTheRevenueInItsCurrency) {
    OpenManagement();
    Management().tgGuildBalance.Press();
    Wait();
    GuildBalanceView& balance = Management().guildBalanceView;
    EXPECT_FALSE(balance.btnWithdraw.IsUsable());
    // An amount above the revenue is cut down to it: 9000 becomes 1500.
    balance.inputField.Type("9000");
    EXPECT_EQ(balance.inputField.GetText(), "1500");
    // The amount isn't typed anew. Switching the currency cuts it to the revenue held in the other
    // one, so 1500 is sent as 40.25.
    balance.btnSwitchcurrency.Press();
    balance.btnWithdraw.Press();
    Agree();
    EXPECT_EQ(QString(game->http->Find("/master/withdraw")->body).remove(u' '),
              R"({"amount":40.25,"item_type":"TALIN_NEW"})");
}

TEST_F(GuildMembers, AfterALostWithdrawalTheRevenueIsReadAnew) {
    OpenManagement();
    Management().tgGuildBalance.Press();
    Wait();
    GuildBalanceView& balance = Management().guildBalanceView;
    balance.inputField.Type("1500");
    balance.btnWithdraw.Press();
    Agree();

    // This answer has to be set before the withdrawal fails, since the failure makes the view read
    // the guild again.
    GuildRecord emptied = OwnGuildAs("MASTER");
    emptied.prize_orva = 0;  // the server has paid it out
    Answer("/guilds/information/1", WriteRecord(GuildInformationResponse{200, emptied}));
    // With the connection lost, nobody knows whether the money was paid out. The view must take
    // the server's figure instead of keeping 1500.
    game->http->Find("/master/withdraw")->Fail();
    Wait();
    EXPECT_EQ(balance.textOwningOrva.GetText(), "0");
    EXPECT_FALSE(balance.btnWithdraw.IsUsable());
}

TEST_F(GuildMembers, ALostDisbandClosesOnlyTheGuildsOwnWindows) {
    for (const bool isInGuild : {false, true}) {
        // The first round ends with the player as a GUEST and a user answer that has no guild, so
        // role and answer are set up again for the second.
        Become("MASTER");
        AnswerWithPlayer();
        OpenManagement();
        Guilds().DisbandGuild();
        Agree();
        // In the first round the player has left for the race window before the failure arrives,
        // in the second he is still in the guild's windows.
        if (!isInGuild) {
            ReturnHome();
            Press("m_btnOpenRace");
        }
        // The user read after the failure has no guild, which shows that the disband did go
        // through despite the lost answer.
        Answer("/user/information", R"({"data":{"id":7}})");
        game->http->Find("/1/disband")->Fail();
        Wait();
        Agree();
        EXPECT_EQ(Guilds().MyRole(), GuildRole::GUEST);
        const auto doors = World::Current().FindAll<SelectOptionGuildWindow>();
        // The guild's entry window is open only for the player who was still among the guild
        // windows; the other is left where he went.
        EXPECT_EQ(std::ranges::any_of(doors, &SelectOptionGuildWindow::IsOpen), isInGuild);
    }
}

TEST_F(GuildMembers, ALateBalanceStaysOffAnotherTab) {
    // Holds the answer back, so that the test can give it by hand after the tab has changed.
    game->http->Never("/guilds/information/1");
    OpenManagement();
    Management().tgGuildBalance.Press();
    Management().tgApplication.Press();
    game->http->Find("/guilds/information/1")
        ->Answer(200, WriteRecord(GuildInformationResponse{200, OwnGuildAs("MASTER")}));
    Wait();
    EXPECT_FALSE(Management().guildBalanceView.IsShown());
}

TEST_F(GuildMembers, ARankingEndsAtItsFiftiethRow) {
    OpenRanking();
    auto& rows = Ranking().scrollViewTopHorse.rows;
    // Nine swipes are more than the five pages of ten rows need, so the later ones prove that no
    // sixth page is asked for.
    for (int swipe = 0; swipe < 9; ++swipe) {
        Wait();
        rows.ScrollTo(rows.Count() - 1);
    }
    EXPECT_EQ(Count("/guild-farms/1"), 5);
    EXPECT_EQ(Asked("/guild-farms/1"), "limit=10 page=5 sort=rank-desc");
    EXPECT_EQ(rows.LiveCells().back()->txtPosition.GetText(), "<size=68>50</size>th");
    // Reaching the end must not leave the list waiting for a page that will never be requested.
    EXPECT_FALSE(Ranking().scrollViewTopHorse.IsLoading());
}

}  // namespace
}  // namespace Trovenna::GuildPeople
