/*
 * Follows one horse between its owner's wallet, her farm and guild 1, by pressing the client's
 * controls and reading back what the screens and the server say. The fixture takes the owner and
 * her horse from the sample data. Tests that start with the horse already in the guild arrange
 * that straight on the server, then sign in and walk to its window. Popups are answered by one of
 * two helpers, depending on whether the wallet must approve the deed as well.
 */
#include "journeys/MenuJourney.h"
#include "server/guild/SampleGuilds.h"
#include "server/guild/farm/GuildFarmOffice.h"
#include "support/GuildFarmer.h"
#include "support/PopupButton.h"
#include "support/Walkover.h"

namespace Trovenna::GuildFarmer {
namespace {

/// Ana's horse makes its way through her guild, which Mei manages and Kai belongs to.
struct GuildFarmJourney : MenuJourney {
    using Office = server::GuildFarmOffice;

    // Both are copies taken before anything happens to the horse. Ids, names and addresses stay
    // good, but a test that wants the present state has to look the horse up again by id.
    void SetUp() override {
        server::SampleGuilds(server->World()).Add();
        ana = State().accounts.FindByEmail(server::SampleData::Email).value();
        horse = State().horses.OwnedBy(ana.id).first();
    }
    Office Farm() { return Office(server->World()); }
    // The order matters: the horse goes from the wallet into the farm first, and from there into
    // guild 1. The first test walks the same two steps on the screens, by way of "IN FARM" to
    // "GUILD FARM".
    void PutIntoGuild() {
        Farm().Transfer(ana.id, horse.id, Office::Way::In);
        Farm().Put(ana, 1, {horse.id});
    }

    void EnterGuild(const QString& email) {
        EnterMenu(email);
        GameApp::Instance()->IsLoginViaWallet = true;
        Tap("btnGuild");
        // The guild's data arrives after the tap, so callers can go on only once it is there. A
        // failed ASSERT ends just this helper, not the test that called it.
        ASSERT_TRUE(Sees([] { return GuildController::Instance()->MyGuildInfo.has_value(); }));
    }
    void OpenHorseAs(const QString& email) {
        EnterGuild(email);
        Tap("btnGuildInfo");
        Tap("card.button");
        ASSERT_TRUE(Reads("horse.txtName", horse.name));
    }
    void Agree(const QString& title, const QString& toast) {
        ASSERT_TRUE(Sees([&] { return Message().startsWith(title); })) << Message().toStdString();
        PopupButton(Popup(), "m_btnOk").Press();
        ASSERT_TRUE(Sees([&] { return Toast() == toast; })) << Message().toStdString();
    }
    void AgreeInWallet(const QString& title) {
        ASSERT_TRUE(Reads("txtTitle", title));
        Tap("btnYes");
        // The approval is given at Ana's address, so this helper suits only deeds she does
        // herself.
        DecideInWallet(ana.address);
        ASSERT_TRUE(Sees([] { return Toast() == "Transaction successful."; }));
    }
    void WinARace() {
        server::Game& world = server->World();
        const server::Race race = Walkover::Open(world);
        // Looks the horse up afresh, because the copy from SetUp knows nothing of the guild or the
        // loan made since.
        world.calendar.Gates().Enter(race, State().horses.Find(horse.id).value(), 1, {}, clock.Now());
        Walkover::Run(world, race.id);
    }

    server::Account ana;
    server::Horse horse;
};

TEST_F(GuildFarmJourney, AMemberBringsAHorseFromHerWalletIntoTheGuild) {
    EnterGuild(ana.email);
    Tap("btnMyHorse");
    Tap("_btnPutHorseToFarm");
    ASSERT_TRUE(Reads("horse.txtName", horse.name));
    Tap("_btnConfirm");
    AgreeInWallet("REGISTER HORSE TO GUILD FARM");
    ASSERT_TRUE(Reads("card.txtStatus", "IN FARM"));
    MyHorses()._btnBack.Press();

    Tap("btnGuildInfo");
    Tap("btnPutToGuild");
    Tap("m_buttonSelect");
    Tap("_btnConfirm");
    Agree("PUT HORSE TO GUILD", "You have successfully added your horse to the guild farm");
    EXPECT_TRUE(Reads("card.txtStatus", "GUILD FARM"));
}

TEST_F(GuildFarmJourney, AManagerOffersItAndThenShutsItOut) {
    PutIntoGuild();
    OpenHorseAs(server::SampleGuilds::ManagerEmail);
    Tap("buttons._btnLendingSetting");
    // Rows 0 and 3 stand for 1 and 7 days, as the offer read back from the server shows.
    for (int row : {0, 3}) Lending().objInputDuration.rows[row].tgDuration.Press();
    Tap("btnConfirm");
    Agree("SETTING LENDING", "You have set up lending successfully");
    ASSERT_TRUE(Reads("txtLendingStatus", "ON MARKET"));
    EXPECT_EQ(Farm().StallOf(horse.id).place.offeredDays, (QList{1, 7}));

    Tap("buttons.btnSendBlacklist");
    Agree("SEND TO BLACKLIST", "You have successfully blacklisted " + horse.name);
    EXPECT_FALSE(IsInSight<GuildHorseInfoWindow>());
    // Blacklisting sends the horse back to the farm, not all the way to the wallet.
    EXPECT_EQ(Farm().StallOf(horse.id).Status(), "IN_FARM");
}

TEST_F(GuildFarmJourney, AnotherMemberBorrowsItAndWinsForTheGuild) {
    PutIntoGuild();
    Farm().Offer(ana, horse.id, {1, 7});
    OpenHorseAs(server::SampleGuilds::MemberEmail);
    Tap("buttons._btnBorrow");
    Lending().objDurationParent.At(1)->tgDuration.Press();
    Tap("btnBorrow");
    Agree("BORROWING", "You have successfully rented a horse");
    ASSERT_TRUE(Reads("rental._txtRenter", "Kai"));
    EXPECT_EQ(Deeds(), "CancelRenting");

    WinARace();
    // The race ran on the server while this window stood open, so the horse is opened again to
    // show the new revenue and win rate.
    Info()._btnBack.Press();
    Tap("card.button");
    EXPECT_TRUE(Reads("revenue.ORVA_NEW", "20"));
    EXPECT_EQ(Read("career._txtWinRate"), "100%");
}

TEST_F(GuildFarmJourney, TheOwnerLooksAtItsProfileAndTakesItBackToHerWallet) {
    PutIntoGuild();
    OpenHorseAs(ana.email);
    Tap("buttons._btnWithDrawFromGuild");
    Agree("WITHDRAW FROM GUILD", "You have successfully withdraw your horse from guild");

    Tap("_btnShowMyHorseInfo");
    ASSERT_TRUE(Sees([] { return !IsInSight<GuildHorseInfoWindow>() && On<Control>("horse").IsShown(); }));
    Tap("_btnBack");
    // Out of the guild but still in the farm, the horse has one deed left, the one that takes it
    // to the wallet.
    ASSERT_TRUE(Sees([] { return Deeds() == "WithDrawToWallet"; }));
    EXPECT_FALSE(Info()._txtGuildTagAndName.IsShown());

    Tap("buttons._btnWithDrawToWallet");
    AgreeInWallet("WITHDRAW TO WALLET");
    EXPECT_FALSE(IsInSight<GuildHorseInfoWindow>());
    EXPECT_TRUE(State().horses.Find(horse.id)->CanBeEnteredBy(ana.id));
}

}  // namespace
}  // namespace Trovenna::GuildFarmer
