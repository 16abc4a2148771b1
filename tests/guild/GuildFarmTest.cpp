/*
 * Drives the guild horse screens as a player would: pressing buttons, picking from dropdowns, then
 * reading the labels and buttons on show. Server answers are set by path, usually before the press
 * that sends the request, and the checks compare the texts on screen with the query, body or
 * number of the requests sent. The tests share a fixture that signs in through a wallet as a
 * MANAGER, and several change that role or the login flag on the way. Time moves only when the
 * game is run on, so a press and the check of its effect generally have a run between them.
 */
#include <QJsonDocument>

#include "support/GameTest.h"
#include "support/GuildFarmer.h"

namespace Trovenna::GuildFarmer {
namespace {

struct GuildFarm : GameTest {
    static constexpr char MyHorsesPath[] = "/guilds/guild-farms/my-horses";
    static constexpr char DetailPath[] = "/guilds/guild-farms/horses/1";

    // The order counts: the guild answer is written from MyGuildInfo as it stands at that moment,
    // and the pointer is dereferenced, so signing in has to come first.
    void SetUp() override {
        StartSignedIn();
        App().IsLoginViaWallet = true;
        Become("MANAGER");
        AnswerWithPlayer();
        Answer("/guilds/information/1",
               WriteRecord(GuildInformationResponse{200, *GuildController::Instance()->MyGuildInfo}));
    }
    void Open(const GuildHorseDetailData& detail) {
        OpenInfo(detail);
        Run(1);
    }
    void Tap(Button& button) {
        button.Press();
        Run(1);
    }
    // Tap's run gives the popup time to appear before its OK button is looked up. Use Tap and
    // Press apart when the question itself has to be checked in between.
    void Agree(Button& button) {
        Tap(button);
        Press("m_btnOk");
    }
    void Grant(const QString& path) { Answer(path, R"({"code":200})"); }
    // Sets what the next read of horse 1 will bring. Call it before the press that leads to that
    // read.
    void ServerHas(const GuildHorseDetailData& detail) {
        Answer(DetailPath, WriteRecord(GuildHorseDetailResponse{200, detail}));
    }
    // Sorting the pairs makes the result independent of the order in which the game adds them:
    // page=1&limit=10 reads "limit=10 page=1". The path must have been requested already, as the
    // result of Find is dereferenced.
    QString QueryOf(const QString& path) {
        QStringList pairs = QUrl(game->http->Find(path)->address).query(QUrl::FullyDecoded).split('&');
        pairs.sort();
        return pairs.join(' ');
    }
    // Parsing and writing the body again evens out white space and the order of object keys, while
    // arrays keep their order, which the tests on horse_ids rely on.
    QByteArray BodyOf(const QString& path) {
        return QJsonDocument::fromJson(game->http->Find(path)->body).toJson(QJsonDocument::Compact);
    }
};

TEST_F(GuildFarm, MyHorsesKeepTheirPageForAFilterButNotForASearch) {
    Answer(MyHorsesPath, WriteRecord(SampleGuildHorsePage(10, 3)));
    OpenMyHorses();
    Run(1);
    EXPECT_EQ(QueryOf(MyHorsesPath), "limit=10 page=1");
    // Picking the first entry has to count as a choice, although its index is 0: the query gains a
    // sort key it didn't have before.
    MyHorses()._dropdownSort.Choose(0);  // it read "Sort by" until now
    Run(1);
    EXPECT_EQ(QueryOf(MyHorsesPath), "limit=10 page=1 sort=in_farm_date-desc");

    // Go to page 2 first, so that the two choices below can show that they leave the page alone.
    // Both are made before the game runs on, and the latest request has to carry both.
    Tap(MyHorses().horses.bar.m_btnNext);
    MyHorses()._dropdownFilterByStatus.Choose(3);
    MyHorses()._dropdownSort.Choose(2);
    Run(1);
    EXPECT_EQ(QueryOf(MyHorsesPath), "limit=10 page=2 sort=name-asc status=ON_MARKET");

    // Entry 0 of the status dropdown lifts that filter, so status leaves the query altogether
    // instead of being sent empty.
    MyHorses()._dropdownFilterByStatus.Choose(0);
    MyHorses()._dropdownRegion.Choose(2);
    Run(1);
    EXPECT_EQ(QueryOf(MyHorsesPath), "limit=10 page=2 region=SEOUL sort=name-asc");

    // Opens the search popup and confirms it without typing, so it sends whatever text the popup
    // still holds.
    const auto search = [this] {
        Tap(MyHorses()._btnSearch);
        Press("btnSearch");
        Run(1);
    };
    // A new search text returns to page 1, unlike the dropdowns, but keeps region and sort.
    Tap(MyHorses()._btnSearch);
    Type("inputField", "Blue Comet");
    Press("btnSearch");
    Run(1);
    const QString narrowed = "limit=10 page=1 region=SEOUL search=Blue Comet sort=name-asc";
    EXPECT_EQ(QueryOf(MyHorsesPath), narrowed);
    // Confirming the same text again must not send a request, hence the count is taken before and
    // compared after.
    const int asked = game->http->Count(MyHorsesPath);
    search();
    EXPECT_EQ(game->http->Count(MyHorsesPath), asked);

    // Looking at a horse and coming back must leave search, region and sort as they were.
    ServerHas(SampleGuildHorse("IN_FARM", true));
    Tap(MyHorses().horses.rows.LiveCells().at(0)->card.button);
    CloseMenuWindow(ScreenIds::GuildHorseInfoWindow);
    Run(1);
    EXPECT_EQ(QueryOf(MyHorsesPath), narrowed);

    // Leaving the window itself does drop them: the next visit starts with the bare first page.
    Tap(MyHorses()._btnBack);
    OpenMyHorses();
    Run(1);
    EXPECT_EQ(QueryOf(MyHorsesPath), "limit=10 page=1");
    search();  // the popup still shows the text, which is no search in force any more
    EXPECT_EQ(QueryOf(MyHorsesPath), "limit=10 page=1 search=Blue Comet");
}

TEST_F(GuildFarm, ARowOfTheBlacklistOpensWithoutARequestAndItsHorseIsTakenOff) {
    Answer(MyHorsesPath, WriteRecord(SampleGuildHorsePage(1)));
    OpenMyHorses();
    Run(1);
    GuildHorseFarmElement& row = *MyHorses().horses.rows.LiveCells().front();
    EXPECT_EQ(row.card.txtName.GetText(), "<color=green>Blue Comet</color>");
    EXPECT_FALSE(row.btnCancel.IsShown());

    // The same row class serves both lists, so a live row of my horses is refilled with a
    // blacklist record. It must then show the cancel button and hide the renter.
    row.UpdateContent(GuildHorseFarmElement::ItemFor(SampleHorseBlacklist(3).data.records.last()));
    EXPECT_TRUE(row.btnCancel.IsShown());
    EXPECT_FALSE(row.txtRenter.IsShown());
    // This test sets no answer for the horse's details, so the window has to be filled from the
    // record the row holds.
    Tap(row.card.button);
    auto& banned = InSight<GuildHorseInBlackListInfoWindow>();
    // Long names are cut after 15 characters and get three dots.
    EXPECT_EQ(banned._txtHorseName.GetText(), "Thunder Over Th...");
    EXPECT_EQ(banned.career._txtPlaceRate.GetText(), "50%");
    EXPECT_FALSE(banned.buttons.IsShown());

    Grant("/guilds/1/cancel/3/horse-black-list");
    Agree(banned.btnCancel);
    EXPECT_TRUE(IsInSight<GuildMyHorseWindow>());
}

TEST_F(GuildFarm, TheStripAsksForAFailedPageAgainAtTheNextStep) {
    const QString path = "/guilds/my-horses/available";
    Refuse(path, 400);
    OpenRegister(15);
    // Nine steps from the first horse lead to the tenth (1 + 9), the last one that can be reached
    // while the next page is refused.
    for (int step = 0; step < 9; ++step) Tap(Register()._btnNext);
    const int tries = game->http->Count(path);
    // Time alone must not bring another try, or a refusing server would be asked over and over.
    Run(10);
    EXPECT_EQ(game->http->Count(path), tries);

    Answer(path, WriteRecord(SampleHorsesToRegister(15, 2)));
    // This step sends the request again but can't move yet, so horse 10 stays. The five steps
    // after it reach horse 15, where the strip ends, and the page has cost one request more.
    Tap(Register()._btnNext);
    EXPECT_EQ(Register().horse.txtName.GetText(), SampleHorse(10).name) << "the next one wasn't there yet";
    for (int step = 0; step < 5; ++step) Tap(Register()._btnNext);
    EXPECT_EQ(Register().horse.txtName.GetText(), SampleHorse(15).name);
    EXPECT_FALSE(Register()._btnNext.IsUsable());
    EXPECT_EQ(game->http->Count(path), tries + 1);
}

TEST_F(GuildFarm, TickedHorsesGoInTheirOrderAndAnotherRegionDropsThem) {
    Answer("/guilds/my-horses", WriteRecord(SampleHorsesToRegister(4)));
    OpenRegister(5, 1);
    Run(1);
    // The tick is there to be lost: after the change of region nothing is ticked, so Confirm can't
    // be used.
    Tick(2);
    Register().dropDownRegion.Choose(1);
    Run(1);
    EXPECT_EQ(QueryOf("/guilds/my-horses"), "limit=10 page=1 region=TOKYO");
    EXPECT_FALSE(Register()._btnConfirm.IsUsable());

    // A second tick on 1 takes it off again, and the rest keep the order of ticking: 3, 1, 2, 1
    // leaves 3, 2.
    for (int id : {3, 1, 2, 1}) Tick(id);
    Refuse("/guilds/1/to-guild-farm", 400, R"({"message":"No room"})");
    Agree(Register()._btnConfirm);
    EXPECT_EQ(Message(), "Notification: No room");
    Press("m_btnOk");

    // The refusal has kept the window and its ticks, so the same two horses can be sent again
    // without ticking them anew.
    Grant("/guilds/1/to-guild-farm");
    Refuse("/guilds/guild-farms/1", 500);  // the horses have gone there all the same
    Agree(Register()._btnConfirm);
    EXPECT_EQ(BodyOf("/guilds/1/to-guild-farm"), R"({"horse_ids":[3,2]})");
    EXPECT_FALSE(IsInSight<GuildRegisterHorseToGuildWindow>());
}

TEST_F(GuildFarm, WithoutAHorseToRegisterTheWindowSaysSoAndCloses) {
    OpenRegister(0);
    // The message comes up by itself once the game has run, and its OK button also closes the
    // register window behind it.
    Run(1);
    EXPECT_EQ(Message(), "Register to guild farm: THERE IS NO HORSE AVAILABLE");
    Press("m_btnOk");
    EXPECT_FALSE(IsInSight<GuildRegisterHorseToGuildWindow>());
}

TEST_F(GuildFarm, RegisteringNeedsAWalletAndATransaction) {
    OpenRegister(3);
    App().IsLoginViaWallet = false;
    Tap(Register()._btnConfirm);
    EXPECT_TRUE(Message().contains("Please login by MetaMask"));
    Press("m_btnCancel");

    App().IsLoginViaWallet = true;
    // One step on from the first horse, so the body must name horse 2: what is sent is the horse
    // on show.
    Tap(Register()._btnNext);
    Tap(Register()._btnConfirm);
    Press("btnYes");
    EXPECT_EQ(BodyOf("/guilds/add-horse"), R"({"horse_ids":[2]})");
    // The request is still waiting for its answer here, and Confirm stays locked meanwhile so that
    // it can't be sent twice.
    EXPECT_FALSE(Register()._btnConfirm.IsUsable());

    // The answer says 200 but carries no transaction. The phone must open nothing, a popup
    // appears, and Confirm is released for another try.
    game->http->Find("/guilds/add-horse")->Answer(200, R"({"code":200,"data":{}})");
    Run(1);
    EXPECT_EQ(Popup(), "MessegerPopup");
    EXPECT_TRUE(game->phone->opened.isEmpty());
    EXPECT_TRUE(Register()._btnConfirm.IsUsable());
}

TEST_F(GuildFarm, EverybodySeesWhatTheyMayDoWithAHorse) {
    // The column others holds the deeds on somebody else's horse, own those on the player's own. A
    // MASTER, for example, may remove another's horse in GUILD_FARM, but withdraws his own
    // instead.
    const struct {
        const char *status, *role, *others, *own;
    } cases[]{
        {"GUILD_FARM", "GUEST", "", "WithDrawFromGuild"},
        {"GUILD_FARM", "MEMBER", "", "LendingSetting WithDrawFromGuild"},
        {"GUILD_FARM", "MASTER", "LendingSetting RemoveFromGuild SendBlacklist",
         "LendingSetting SendBlacklist WithDrawFromGuild"},
        {"ON_MARKET", "GUEST", "", "WithDrawFromGuild"},
        {"ON_MARKET", "MEMBER", "Borrow", "Borrow CancelLending WithDrawFromGuild"},
        {"ON_MARKET", "MANAGER", "Borrow CancelLending RemoveFromGuild SendBlacklist",
         "Borrow CancelLending SendBlacklist WithDrawFromGuild"},
        {"RENTING", "GUEST", "", "CancelRenting WithDrawFromGuild"},
        {"RENTING", "MEMBER", "", "CancelRenting WithDrawFromGuild"},
        {"RENTING", "MANAGER", "CancelRenting SendBlacklist",
         "CancelRenting SendBlacklist WithDrawFromGuild"},
        {"IN_FARM", "MASTER", "", "WithDrawToWallet"},
    };
    // The deeds are read before going back, because the window that shows them is closed by that
    // tap.
    const auto deedsFor = [&](const GuildHorseDetailData& detail) {
        Open(detail);
        const QString deeds = Deeds();
        Tap(Info()._btnBack);
        return deeds;
    };
    for (const auto& [status, role, others, own] : cases) {
        Become(role);
        EXPECT_EQ(deedsFor(SampleGuildHorse(status, false)), others) << status << ' ' << role;
        EXPECT_EQ(deedsFor(SampleGuildHorse(status, true)), own) << status << ' ' << role;
    }

    // This relies on the loop's last case, which left the player a MASTER. The horse's guild is 2
    // while the player's is 1.
    GuildHorseDetailData elsewhere = SampleGuildHorse("ON_MARKET", false);
    elsewhere.guild_info.id = 2;
    EXPECT_EQ(deedsFor(elsewhere), "") << "a master is a guest in other guilds";

    Become("MEMBER");
    GuildHorseDetailData rented = SampleGuildHorse("RENTING", false);
    // 7 is the player's own id. As the renter, a MEMBER may cancel the renting, which the table
    // denies him for another's horse.
    rented.lending_info.renter.id = 7;
    EXPECT_EQ(deedsFor(rented), "CancelRenting");
}

TEST_F(GuildFarm, WhatAHorseLacksDoesNotShowAsTheLastOnes) {
    GuildHorseDetailData bare = SampleGuildHorse("IN_FARM", true);
    // The bare horse is shown first and a full one after it, so a label hidden for the first has
    // to come back for the second.
    bare.horse.bloodline = {};
    bare.horse.name = "<b>Bold";
    Open(bare);
    EXPECT_FALSE(Info().horse.traits.colour.IsShown());
    EXPECT_EQ(Info().horse.txtName.GetText(), RichText::Escape("<b>Bold"));
    EXPECT_EQ(Read("career._txtWinRate"), "0%");
    EXPECT_TRUE(Info().revenue.objEmptyTotalRevenue.IsShown());
    Tap(Info()._btnBack);

    Open(SampleGuildHorse("RENTING", true));
    EXPECT_TRUE(Info().horse.traits.colour.IsShown());
    EXPECT_EQ(Read("career._txtWinRate") + Read("career._txtPlaceRate"), "25%50%");
    EXPECT_EQ(Read("revenue.TALIN_NEW") + ' ' + Read("revenue.ZOMI"), "12.5 0");
    EXPECT_EQ(Read("rental._txtDuarion"), "7 days");
}

TEST_F(GuildFarm, AbilitiesKeepTheServersOrder) {
    GuildHorseDetailData horse = SampleGuildHorse("IN_FARM", true);
    // Sorting by name would put Dirt first, so Turf in the first place shows that the list is
    // taken as it comes.
    horse.horse.list_horse_ability = {{.id = 1, .name_en = "Turf"}, {.id = 5, .name_en = "Dirt"}};
    Open(horse);
    EXPECT_EQ(Info().horse.abilities.m_abilityElements[0].m_textName.GetText(), "Turf");
}

TEST_F(GuildFarm, ARefusedLookUpIsTitledAsANotification) {
    Refuse("/guilds/my-horses", 400, R"({"message":"Not now"})");
    // The controller is called directly and no guild window is open, so the message can't depend
    // on one.
    GuildController::Instance()->GetGuildMyHorseOnFarm({}, {});
    Run(1);
    EXPECT_EQ(Message(), "Notification: Not now");
}

TEST_F(GuildFarm, WhatWasDoneStaysDoneAfterAVisitToTheProfile) {
    Grant("/guilds/guild-farms/horses/1/withdraw-from-market");
    Grant("/guilds/1/withdraw-from-guild");
    Open(SampleGuildHorse("RENTING", true));
    Agree(Info().buttons._btnCancelRenting);
    EXPECT_EQ(Toast(), "Successful cancel renting a horse");
    // Two labels are read together here, each showing three dashes once the renting is over.
    EXPECT_EQ(Read("rental._txtRenter") + Read("rental._txtEndAt"), "------");

    Tap(Info().buttons._btnWithDrawFromGuild);
    EXPECT_EQ(Message(), "WITHDRAW FROM GUILD: Do you want to withdraw this horse from the guild?");
    Press("m_btnOk");
    // Opening the profile and closing it returns to this window, which must show the horse after
    // both deeds and not the RENTING one it was opened with.
    Tap(Info()._btnShowMyHorseInfo);
    CloseMenuWindow(ScreenIds::MyHorseInfoWindow);
    Run(1);
    EXPECT_EQ(Deeds(), "SendBlacklist WithDrawToWallet");
    EXPECT_FALSE(Info()._txtGuildTagAndName.IsShown());
}

TEST_F(GuildFarm, ARefusalBringsTheHorseAsTheServerHasIt) {
    Open(SampleGuildHorse("ON_MARKET", false));
    Refuse("/guilds/guild-farms/horses/1/back-to-farm", 400, R"({"message":"Too late"})");
    ServerHas(SampleGuildHorse("RENTING", false));
    Agree(Info().buttons._btnCancelLending);
    // The horse is not read again while the message of the refusal is open. Closing that message
    // with OK starts the read.
    EXPECT_EQ(game->http->Count(DetailPath), 0);
    Press("m_btnOk");
    EXPECT_EQ(Deeds(), "CancelRenting SendBlacklist");
}

TEST_F(GuildFarm, AnOfferNeedsDifferentDays) {
    const QString path = "/guilds/guild-farms/horses/1/send-to-market";
    Open(SampleGuildHorse("GUILD_FARM", false));
    Tap(Info().buttons._btnLendingSetting);
    EXPECT_FALSE(Lending().btnConfirm.IsUsable());
    auto& rows = Lending().objInputDuration.rows;
    rows[0].tgDuration.Press();
    rows[1].tgDuration.Press();
    // The first row was ticked without typing and stands at day 1, so a typed 1 makes the two
    // equal. The warning appears in the window itself and no question is asked.
    rows[1].inputDay.Type("1");
    Tap(Lending().btnConfirm);
    EXPECT_EQ(Lending().txtWarning.GetText(), "Please enter dates that cannot be the same");
    EXPECT_EQ(Popup(), "");

    // A day above the limit is cut rather than refused: 500 is sent as 364.
    rows[1].inputDay.Type("500");
    Grant(path);
    ServerHas(SampleGuildHorse("ON_MARKET", false));
    Agree(Lending().btnConfirm);
    EXPECT_EQ(BodyOf(path), R"({"price_configs":[{"day":1},{"day":364}]})");
    EXPECT_EQ(Read("txtLendingStatus"), "ON MARKET");
    Tap(Info()._btnBack);
    EXPECT_FALSE(IsInSight<GuildHorseInfoWindow>()) << "the old one doesn't lie under it";
}

TEST_F(GuildFarm, BorrowingNeedsADurationOfThisVisitAndARefusalLeadsBackToTheHorse) {
    const QString path = "/guilds/guild-farms/horses/1/rent";
    GuildHorseDetailData vip = SampleGuildHorse("ON_MARKET", false);
    vip.horse.msp_details.msp = true;
    Open(vip);
    // The first visit picks a duration and leaves. The second must start with none picked and
    // Borrow locked, then picks the next entry, which is the one of 7 days.
    for (int visit = 0; visit < 2; ++visit) {
        if (visit > 0) Tap(Lending().btnBack);
        Tap(Info().buttons._btnBorrow);
        EXPECT_FALSE(Lending().btnBorrow.IsUsable());
        Lending().objDurationParent.At(visit)->tgDuration.Press();
    }
    Tap(Lending().btnBorrow);
    EXPECT_TRUE(
        Message().startsWith("BORROWING: Do you really want to rent horse?\nTotal rental days : 7\n\n"));
    EXPECT_TRUE(Message().contains("Vip Expired"));

    // Both answers must be in place before the OK below, which sends the request. The second OK
    // closes the refusal, and the horse then shows its new renter.
    Refuse(path, 400, R"({"message":"Gone"})");
    ServerHas(SampleGuildHorse("RENTING", false));
    Press("m_btnOk");
    EXPECT_EQ(BodyOf(path), R"({"day":7})");
    Press("m_btnOk");
    EXPECT_EQ(Info().rental._txtRenter.GetText(), "Jin");
}

}  // namespace
}  // namespace Trovenna::GuildFarmer
