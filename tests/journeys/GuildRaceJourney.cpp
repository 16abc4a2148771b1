/*
 * Takes a guild's race from the master's form, through entry and running, to the winner's rewards
 * and the history, and checks the entry requirements on the way. SetUp fills the vault with known
 * goods, and the sums in the tests follow from those amounts. Hold creates a race by request for
 * tests that are not about the form; the screens are then reached from the hub. Races are hurried
 * along on the server, and the vault, entries and owners are read back from its state.
 */
#include "guildvault/rewards/GuildChooseItemFromListItemsPopup.h"
#include "hub/detail/MainMenuRaceDetailWindow.h"
#include "hub/lists/RaceBrowser.h"
#include "journeys/MenuJourney.h"
#include "kit/item/RewardInfoElement.h"
#include "server/guild/SampleGuilds.h"
#include "server/guildvault/races/SampleGuildRaces.h"
#include "support/SampleGuildRace.h"

using namespace Trovenna;

namespace {

/// A guild's race from the master's form to the winner's rewards, with the real server at the other end.
struct GuildRaceJourney : MenuJourney {
    using Goods = server::Goods;
    static constexpr int Guild = server::SampleGuilds::FirstGuild;
    static constexpr auto Master = server::SampleGuilds::MasterEmail;

    /// The vault holds 100 ORVA, two pieces of armour and five boosters.
    void SetUp() override {
        server::SampleGuilds(server->World()).Add();
        for (const char* model : {"STORM_GUARD_HEAD", "EMBER_DRAGON_LEG"}) {
            // The order counts: Hold gives away the first piece as the winner's reward.
            pieces << State().items.Add({.model = model});
            State().vaults.Give(Guild, Goods::OfPiece(pieces.last()));
        }
        State().vaults.Give(Guild, Orva(100));
        State().vaults.Give(Guild, Goods::OfBoosters(booster.id, 5));
    }
    // An amount of 0 makes this a key: Find then returns the vault's whole ORVA holding, however
    // much it is.
    static Goods Orva(double amount) { return Goods::OfCoins("ORVA_NEW", amount); }

    void EnterGuild(const QString& email = server::SampleData::Email) {
        EnterMenu(email);
        Tap("btnGuild");
        ASSERT_TRUE(Sees([] { return GuildController::Instance()->MyGuildInfo.has_value(); }));
    }
    void OpenFromHub(const QString& button) {
        ASSERT_TRUE(Sees([] { return On<Button>("btnGuildRace").IsUsable(); }));
        // The button may still be showing from an earlier visit, and then btnGuildRace is left
        // alone.
        if (!On<Button>(button).IsShown()) Press("btnGuildRace");
        Tap(button);
    }
    void Confirm(const QString& message) {
        // Waiting for the text of one particular message keeps popups that follow each other
        // apart, so that OK isn't pressed on the earlier one twice.
        ASSERT_TRUE(Sees([=] { return Message().contains(message); })) << Message().toStdString();
        Press("m_btnOk");
    }
    bool Lists(int total) {
        // The total counts only when nothing is loading, or the figure from before a filter could
        // pass for the new one.
        return Sees([=] { return !Races().IsLoading() && Races().Total() == total; });
    }
    static RaceBrowser& Races() { return On<RaceBrowser>("races"); }

    /// An open race in the class of Ana's first horse. Its winner gets a piece, 2 boosters and 12.5 ORVA.
    server::Race Hold() {
        // The class is taken from Ana's horse so that she can enter it. With the least and the
        // most gates both at 3, the race runs with exactly three horses.
        const int racingClass = State().horses.OwnedBy(Ana()).first().racingClass;
        GuildCreateRaceSettings race{{.course = "TOKYO",
                                      .distance = 1000,
                                      .field_type = "DIRT",
                                      .name = "Our Cup",
                                      .start_type = "DEFAULT",
                                      .min_gate = 3,
                                      .max_gate = 3,
                                      .race_class = "CLASS_" + QString::number(racingClass)}};
        race.rewards = {{1, {{{2, booster.id}}, {{12.5, "ORVA_NEW"}}, {pieces.first()}}}};
        // The race goes through the same request a master would send, so the server sets the
        // rewards aside in the vault and takes the fee. It must be signed by the master.
        SignIn(Master);
        EXPECT_EQ(Post("/guild/races/create/1", WriteRecord(race)).status, 200);
        // value(0) gives a default race, not a crash, when the list is empty.
        return State().races.List({.statuses = {server::RaceStatus::Open}, .guildId = Guild}).races.value(0);
    }
    int Ana() { return State().accounts.FindByEmail(server::SampleData::Email)->id; }

    /// Opens the first race of the list and offers a horse for a free gate.
    void EnterHorse() {
        Tap("btnDetail");
        ASSERT_TRUE(Reads("banner.txtName", "Our Cup"));
        const auto gates = On<List<GateHorseElement>>("gates").LiveCells();
        // A gate that shows its select button is still free.
        const auto free =
            std::ranges::find_if(gates, [](const auto* gate) { return gate->m_selectBtn.IsShown(); });
        ASSERT_NE(free, gates.end());
        (*free)->m_btnClick.Press();
        Tap("btnSelect");
        // Answers only the question whether to join. Whether the server then accepts the horse is
        // for the caller to check.
        Confirm("join this race");
    }

    QList<int> pieces;
    const server::BoosterKind& booster = server::BoosterKind::All().first();
};

}  // namespace

TEST_F(GuildRaceJourney, TheMasterSetsRewardsAndMakesUpTheFeeFromTheRevenue) {
    SignIn(Master);
    // The package asks for 500 ORVA while the vault holds 100. The server stores it all the same,
    // and the form turns it down only when the applied rewards are saved.
    const GuildRewardPackageInfoToAdd greedy{Guild, "Too much", {{{0, 500, {}, "COIN", "ORVA_NEW"}}}};
    ASSERT_EQ(Post("/guild/rewards-setting/add", WriteRecord(greedy)).status, 200);
    const double revenue = State().guilds.Revenue(Guild, "ORVA_NEW");
    EnterGuild(Master);
    OpenFromHub("btnGuildCreateRace_Expand");
    Tap("_btnShowGuildCreateRaceItemRewardSettingPanel");
    Tap("_itemRewardInfoPanel._btnApply");
    Tap("_itemRewardInfoPanel._btnSave");
    Confirm("Invalid Input");
    // With 90 of the 100 ORVA promised as a reward, 10 are free towards the race's fee of 20. The
    // other 10 have to come out of the revenue, which is what the second popup asks about.
    SampleGuildRace::Lines().at(0)->_ipfAmount.Type("90");

    for (const int place : {1, 2}) {
        SampleGuildRace::Editor()._dropdownRanking.Choose(place - 1);
        SampleGuildRace::AddLine(GuildVaultItemType::NFT)._btnShowListItemNames.Press();
        ASSERT_TRUE(Sees([] { return On<Button>("_btnOk").IsUsable(); }));
        // A piece promised to one place is no longer offered for the next: two are listed for
        // place 1 and one for place 2.
        EXPECT_EQ(On<ListBase>("things.rows").Count(), 3 - place);
        Press("_btnOk");
    }
    Tap("_itemRewardInfoPanel._btnSave");
    Type("form._ipfRaceName", "Founders Cup");
    Tap("form._btnCreateRace");
    Confirm("CREATE GUILD RACE");
    Confirm("Would you like to transfer <color=#E8A106>10 ");
    ASSERT_TRUE(Sees([] { return Toast().contains("You have created race successfully"); }));

    EXPECT_EQ(State().guilds.Revenue(Guild, "ORVA_NEW"), revenue - 10);
    EXPECT_EQ(State().vaults.Find(Guild, Orva(0)).inUse, 90);
    // Both pieces are still in the vault but set aside for the race, so none is free.
    for (const int piece : pieces) EXPECT_EQ(State().vaults.Find(Guild, Goods::OfPiece(piece)).Free(), 0);
    OpenFromHub("btnGuildCurrentRace_Expand");
    EXPECT_TRUE(Lists(1));
}

TEST_F(GuildRaceJourney, AMemberEntersAndTheWinnerGetsTheRewards) {
    const server::Race race = Hold();
    EnterGuild();
    OpenFromHub("btnGuildCurrentRace_Expand");
    ASSERT_TRUE(Lists(1));
    // Narrowing to the race's own class must keep it in the list. The choice is checked again
    // after the visit to the race, to see that the browser remembers it.
    Races().classes.Choose(race.racingClass);
    ASSERT_TRUE(Lists(1));
    EnterHorse();
    ASSERT_TRUE(Sees([] { return Read("bar.txtNote").startsWith("Cancel race in"); }));
    Tap("btnBack");
    ASSERT_TRUE(Reads("_textScreenTitle", "CURRENT RACE"));
    EXPECT_EQ(Races().classes.Value(), race.racingClass);
    Tap("_btnBack");

    // Ana holds one of the three gates, so this adds the other two horses.
    server->World().calendar.Gates().Fill(race, race.maxGate, clock.Now());
    // The race is read again on every pass, because the copy from Hold keeps its old status. The
    // loop counts on each Hurry bringing the race closer to its result.
    while (State().races.Find(race.id)->status < server::RaceStatus::Result)
        server->World().calendar.Hurry(*State().races.Find(race.id), clock.Now());
    OpenFromHub("btnGuildRaceHistory_Expand");
    ASSERT_TRUE(Lists(1));
    Tap("btnDetail");
    ASSERT_TRUE(Sees([] { return On<ListBase>("results").Count() == 3; }));
    const auto results = On<List<GateResultHorseElement>>("results").LiveCells();
    // Rewards were set for first place only, so the runner-up has no button for them.
    EXPECT_FALSE(results[1]->m_btnShowJackpotRewardInfo.IsShown());
    results[0]->m_btnShowJackpotRewardInfo.Press();
    On<Toggle>("tabGuild").Press();
    QStringList shown;
    for (const RewardInfoElement* row : On<Rows<RewardInfoElement>>("rows").All())
        shown << row->_textRewardName.GetText() + '|' + row->_textAmountOfRewards.GetText();
    const server::Item piece = State().items.Find(pieces.first()).value();
    // Each row reads as name and amount with a bar between. The piece has no amount, and the ORVA
    // row has no name in its text, which leaves "|12.5".
    EXPECT_EQ(shown, QStringList({piece.Name() + '|', booster.name + "|2", "|12.5"}));

    const QList<server::Entry> entries = State().races.Entries(race.id);
    // Any of the three horses may win, so the winner is looked up by place and not taken to be
    // Ana.
    const int winner = std::ranges::find(entries, 1, &server::Entry::place)->ownerId;
    EXPECT_EQ(piece.ownerId, winner);
    // At least 2, as the winner may have owned some of these boosters before the race.
    EXPECT_GE(State().boosters.Held(winner, booster.id), 2);
    EXPECT_EQ(State().vaults.Find(Guild, Goods::OfBoosters(booster.id, 0)).goods.amount, 3);
    // 20 went on the fee and 12.5 to the winner, which leaves 67.5 of the 100. Of the five
    // boosters, two are gone.
    EXPECT_EQ(State().vaults.Find(Guild, Orva(0)).goods.amount, 100 - 20 - 12.5);
}

TEST_F(GuildRaceJourney, TheHistoryIsPagedAndLeadsBackToItsPage) {
    server::SampleGuildRaces(server->World()).Add();
    // The finished sample races must leave all 100 ORVA free, with nothing still set aside for
    // them.
    EXPECT_EQ(State().vaults.Find(Guild, Orva(0)).Free(), 100);
    EnterGuild();
    OpenFromHub("btnGuildRaceHistory_Expand");
    ASSERT_TRUE(Lists(server::SampleGuildRaces::Finished));
    Tap("races.bar.m_btnNext");
    ASSERT_TRUE(Sees([] { return Races().Page() == 2; }));
    Tap("btnDetail");
    // Waits for the race's own page, so that the press on btnBack leaves that page and not the
    // list.
    ASSERT_TRUE(Sees([] { return On<Button>("banner.btnGuildAuthor").IsShown(); }));
    Tap("btnBack");
    ASSERT_TRUE(Reads("_textScreenTitle", "RACE HISTORY"));
    EXPECT_EQ(Races().Page(), 2);
}

TEST_F(GuildRaceJourney, TheMasterRaisesTheRequirements) {
    EnterGuild(Master);
    OpenFromHub("btnGuildJoinRequirement_Expand");
    // The zero shows that the present requirements have loaded; typing before that could be
    // overwritten.
    ASSERT_TRUE(Sees([] { return On<InputField>("_ipfHorseInGuild").GetText() == "0"; }));
    Tap("_btnEdit");
    Type("_ipfHorseInGuild", "2");
    Type("_ipfTotalNormalRacesJoined", "30");
    Tap("_btnSave");
    // The edit button comes back once the save is done, and only then is the server's state worth
    // reading.
    ASSERT_TRUE(Sees([] { return On<Button>("_btnEdit").IsUsable(); }));
    EXPECT_EQ(WriteRecord(State().guildRaces.ConditionsOf(Guild)),
              R"({"horses_in_guild":2,"total_race":30})");
}

TEST_F(GuildRaceJourney, AMemberReadsTheRequirementsAndIsRefusedAtTheGate) {
    const server::Race race = Hold();
    // Set directly on the server after the race was made: no horses needed in the guild, but 30
    // normal races run.
    State().guildRaces.SetConditions(Guild, {0, 30});
    EnterGuild();
    OpenFromHub("btnGuildJoinRequirement_Expand");
    ASSERT_TRUE(Sees([] { return On<InputField>("_ipfTotalNormalRacesJoined").GetText() == "30"; }));
    EXPECT_FALSE(On<Button>("_btnEdit").IsShown());
    Tap("_btnBack");

    OpenFromHub("btnGuildCurrentRace_Expand");
    ASSERT_TRUE(Lists(1));
    EnterHorse();
    // EnterHorse has already agreed to join, so this second popup is the server's refusal, and no
    // entry may be left behind.
    Confirm("the number of your normal races must be at least 30.");
    EXPECT_FALSE(std::ranges::count(State().races.Entries(race.id), Ana(), &server::Entry::ownerId));
}
