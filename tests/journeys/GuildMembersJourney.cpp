/*
 * Checks how people come into a guild, rise, are shut out and leave, and how its master draws on
 * the revenue. The player under test works through the client's screens, while other players act
 * by bare requests to the same server. EnterAs signs in, waits for the guild's data and opens one
 * screen; people are then found in its lists by their wallet address. Results are checked on the
 * screen and again in the server's state.
 */
#include "journeys/MenuJourney.h"
#include "server/guild/SampleGuilds.h"
#include "server/guild/farm/SampleGuildFarm.h"
#include "support/PopupButton.h"
#include "support/SampleGuildPeople.h"

namespace Trovenna::GuildPeople {
namespace {

/// Gil is the first guild's master, Mei manages it, Kai is a member, and Jin is in no guild.
struct GuildMembersJourney : MenuJourney {
    void SetUp() override { server::SampleGuilds(server->World()).Add(); }
    // Reads the account anew on each call, so a role or guild id checked after a deed is the
    // present one.
    server::Account Who(const QString& name) {
        return State().accounts.FindByEmail(name + "@trovenna.example").value();
    }

    // The opener runs last because the screens it leads to need the guild's data, which arrives
    // some time after the tap.
    void EnterAs(const QString& name, void (*open)()) {
        EnterMenu(Who(name).email);
        Tap("btnGuild");
        ASSERT_TRUE(Sees([] { return GuildController::Instance()->MyGuildInfo.has_value(); }));
        open();
    }
    /// Searches a list of people until this one stands alone in it.
    GuildMemberElement& Find(PagedList<GuildMemberElement>& list, const QString& name) {
        Tap("btnSearch");
        // The popup must be up before typing. It has a btnSearch of its own beside the list's,
        // hence the press through PopupButton.
        EXPECT_TRUE(Sees([] { return Popup() == ScreenIds::SearchPopup; }));
        Type("inputField", Who(name).address);
        PopupButton(Popup(), "btnSearch").Press();
        // Throws because ASSERT macros work only in functions that return void, and there is no
        // cell to return a reference to when the search finds no one or several people.
        if (!Sees([&] { return !list.IsLoading() && list.rows.LiveCells().size() == 1; }))
            throw std::runtime_error("Not in the list");
        return *list.rows.LiveCells().front();
    }
    // Works only from the screen that OpenLists brings up, since it starts with that screen's
    // member tab.
    void OpenMember(const QString& name) {
        Lists().tgMember.Press();
        Find(Lists().scrollViewMember, name).btnClick.Press();
        ASSERT_TRUE(Reads("txtUserName", Who(name).name));
    }
    void Agree(const QString& title, const QString& toast = {}) {
        ASSERT_TRUE(Sees([&] { return Message().startsWith(title); })) << Message().toStdString();
        PopupButton(Popup(), "m_btnOk").Press();
        // With no toast given, this returns right after the press. Taking a player off the
        // blacklist does so and waits for the list to empty instead.
        ASSERT_TRUE(toast.isEmpty() || Sees([&] { return Toast() == toast; })) << Message().toStdString();
    }
    // Hands back the status so that a test can expect a refusal too. This sign-in serves the bare
    // requests: the blacklist test goes on using Mei's screens afterwards.
    int AskToJoinAs(const QString& name) {
        SignIn(Who(name).email);
        return Post("/guilds/join-guilds/1").status;
    }
};

TEST_F(GuildMembersJourney, AnOutsiderAppliesToAPrivateGuild) {
    EnterMenu(Who("jin").email);
    GuildController::Instance()->ApplyToGuild(1);
    Agree("APPLY GUILD", "Apply to join the guild successfully!");
    EXPECT_TRUE(State().guilds.IsOn(server::Guilds::List::Applications, 1, Who("jin").id));
}

TEST_F(GuildMembersJourney, AManagerApprovesAnApplicant) {
    // Jin applies before Mei signs in, so his application is already there when her list loads.
    ASSERT_EQ(AskToJoinAs("jin"), 200);
    EnterAs("mei", OpenManagement);
    Find(Management().scrollViewUser, "jin").btnApprove.Press();
    Agree("CONFIRMATION", "Successfully approved!");
    EXPECT_TRUE(Sees([] { return Management().scrollViewUser.IsEmpty(); }));
    SignIn(Who("jin").email);
    EXPECT_EQ(Get("/user/information").Data()["guild_id"].toInt(), 1);
}

TEST_F(GuildMembersJourney, TheMasterPromotesAMemberAndCedesToThem) {
    EnterAs("gil", OpenLists);
    OpenMember("kai");
    Tap("btnPromoteToManager");
    Agree("UPGRADE GUILD ROLE", "Promote member successfully");
    EXPECT_TRUE(Offers().startsWith("DemoteToMember"));
    Tap("btnCedeGuildMaster");
    Agree("CEDE GUILD MASTER", "Successfully ceded guild mastery!");
    // Gil has just given up his rank, so the same window no longer offers him anything to do to
    // Kai.
    EXPECT_EQ(Offers(), "");
    EXPECT_EQ(Who("kai").guildRole + ' ' + Who("gil").guildRole, "MASTER MEMBER");
}

TEST_F(GuildMembersJourney, ABlacklistedPlayerStaysOutUntilTakenOffTheList) {
    EnterAs("mei", OpenLists);
    OpenMember("kai");
    Tap("btnSendBlacklist");
    Agree("SEND TO BLACKLIST", "Send member to blacklist successfully");
    EXPECT_TRUE(Sees([] { return Lists().scrollViewMember.IsEmpty(); }));
    // The same request is sent twice, once on the list and once off it, so the change from 400 to
    // 200 can only come from the blacklist.
    EXPECT_EQ(AskToJoinAs("kai"), 400);

    OpenManagement();
    Management().tgUserBlacklist.Press();
    Find(Management().scrollViewUser, "kai").btnCancel.Press();
    Agree("CONFIRMATION");
    ASSERT_TRUE(Sees([] { return Management().scrollViewUser.IsEmpty(); }));
    EXPECT_EQ(AskToJoinAs("kai"), 200);
}

TEST_F(GuildMembersJourney, TheMasterWithdrawsRevenue) {
    EnterAs("gil", OpenManagement);
    const double revenue = State().guilds.Revenue(1, "ORVA_NEW");
    Management().tgGuildBalance.Press();
    // QString::number keeps six significant digits by default, so the comparison holds only while
    // the screen writes the amount the same way.
    ASSERT_TRUE(Reads("guildBalanceView.textOwningOrva", QString::number(revenue)));
    Type("guildBalanceView.inputField", "12.5");
    Tap("guildBalanceView.btnWithdraw");
    Agree("INFORMATION: You are withdrawing 12.5", "Transaction successful.");
    EXPECT_TRUE(Reads("guildBalanceView.textOwningOrva", QString::number(revenue - 12.5)));
    EXPECT_TRUE(Sees([] { return GameApp::Instance()->GetResourcesAmount("ORVA_NEW") == 1512.5; }));
}

TEST_F(GuildMembersJourney, FastSwipesLoadTheRankingToItsFiftiethRow) {
    // Added before signing in, so that the ranking has enough horses when it is first loaded.
    server::SampleGuildFarm(server->World()).Add();
    EnterAs("kai", OpenRanking);
    auto& list = Ranking().scrollViewTopHorse;
    // Used as the condition of Sees, so each check swipes again to the end of whatever has loaded
    // by then, even in the middle of a load. It stops at 50 rows or more; the exact count
    // afterwards catches a page loaded twice or one too many.
    const auto swipe = [&] {
        list.rows.Scrolled(list.rows.ContentLength());
        return list.rows.Count() >= 50 && !list.IsLoading();
    };
    ASSERT_TRUE(Sees(swipe));
    EXPECT_EQ(list.rows.Count(), 50);
    EXPECT_EQ(list.rows.GetItems().back()->Position, 50);
}

TEST_F(GuildMembersJourney, AMemberLeaves) {
    EnterAs("kai", OpenLists);
    // Kai opens his own entry, where the button to leave is found.
    OpenMember("kai");
    Tap("btnLeaveGuild");
    Agree("LEAVE GUILD", "Leave guild successfully");
    EXPECT_TRUE(Reads("_txtTitle", "join guild"));
    EXPECT_EQ(Who("kai").guildId, 0);
}

}  // namespace
}  // namespace Trovenna::GuildPeople
