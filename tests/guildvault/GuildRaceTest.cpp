/*
 * Drives the guild race windows through their controls and compares what they show with what they
 * send: the rewards for the finishing places, the chooser for single items, the creation of a
 * race, the race list and the join requirements. The tests script the HTTP answers, press buttons
 * by name and let time run, so that an answer can come at once, late or not at all. The form
 * window holds the saved rewards and the stock read from the vault, while the reward panel edits
 * them place by place. What a test expects therefore depends on the order of opening, saving,
 * closing and answering.
 */
#include "base/FunctionUtils.h"
#include "core/GameServerTime.h"
#include "guildvault/rewards/GuildChooseItemFromListItemsPopup.h"
#include "hub/lists/SearchRacePopup.h"
#include "kit/Navigation.h"
#include "routes/GuildRoutes.h"
#include "support/HubTest.h"
#include "support/SampleGuildRace.h"

using namespace Trovenna;

namespace {

struct GuildRaceTest : HubTest {
    using enum GuildVaultItemType;
    using Line = GuildRewardPackageDetailElement;
    // Parts of request paths by which the tests find, count and answer requests. The 3 is the
    // guild in whose name the form works.
    static constexpr auto Chooser = "/items/exclude-ids", Deposit = "/guild-revenue/3",
                          Creation = "/races/create/3";

    void SetUp() override {
        StartSignedIn();
        SampleGuildRace::TakeRole("MASTER");
        SampleGuildRace::ServeVault(*game->http);
    }

    void OpenForm() {
        OpenMenuWindow(ScreenIds::GuildCreateRaceWindow, std::make_shared<GuildCreateRaceWindowProperties>());
        Run(1);
        Type("form._ipfRaceName", "Cup");
    }
    // An open form is used again, so a second call in one test finds the rewards saved before. The
    // dropdown starts at two horses, hence the index: 4 horses is entry 2, 3 horses is entry 1.
    void OpenRewards(int horses = 4) {
        if (!IsOpen("GuildCreateRaceWindow")) OpenForm();
        Choose("form._dropdownMaxHorse", horses - 2);
        Press("_btnShowGuildCreateRaceItemRewardSettingPanel");
    }
    // Answers a request that is already waiting, whereas Answer is called before the request is
    // made. The run afterwards lets the windows handle the reply before anything is checked.
    void Reply(const QString& path, const QByteArray& body = "{}", int status = 200) {
        game->http->Find(path)->Answer(status, body);
        Run(1);
    }
    QByteArray Sent(const QString& path) const { return game->http->Find(path)->body; }

    static auto& Editor() { return SampleGuildRace::Editor(); }
    static Line& LineAt(int index) { return *SampleGuildRace::Lines().at(index); }
    static void GoToPlace(int place) { Editor()._dropdownRanking.Choose(place - 1); }
    /// The first thing of that kind that is to be had.
    Line& Add(GuildVaultItemType type, const QString& amount) {
        Line& line = SampleGuildRace::AddLine(type);
        if (line._dropdownItemName.IsShown()) {
            line._dropdownItemName.Choose(0);
        } else {
            // Rows without a dropdown pick through the popup, which needs an answer from the
            // chooser path prepared beforehand. Its OK takes an item here without one being
            // pressed.
            line._btnShowListItemNames.Press();
            Run(1);
            Press("_btnOk");
        }
        // The amount has to come after the item, because the limit that it is cut down to belongs
        // to the chosen item.
        line._ipfAmount.Type(amount);
        return line;
    }
    /// "name amount/free fault" of each row.
    static QStringList Shown() {
        // An empty row has no name and no amounts, so only the slash and the fault remain after
        // trimming, as in "/ Choose a reward". A row without a fault loses the blank at its end.
        QStringList lines;
        for (const Line* line : SampleGuildRace::Lines())
            lines << QString("%1 %2/%3 %4")
                         .arg(line->_dropdownItemName.IsShown() ? line->_dropdownItemName.Caption()
                                                                : line->_textSelectingItemName.GetText(),
                              line->_ipfAmount.GetText(), line->_ipfAvailableAmount.GetText(),
                              line->_tfmInvalidDataSymbol.GetText())
                         .trimmed();
        return lines;
    }
    static auto& Things() { return On<PagedList<GuildChooseItemElement>>("things"); }
    // The currency is an icon in the text, so amounts in messages can only be compared with the
    // same icon markup behind the number.
    static QString Coins(const QString& amount, const char* code) {
        return amount + " " + FunctionUtils::GetIconCurrency(code);
    }
};

}  // namespace

// The rewards

TEST_F(GuildRaceTest, AmountsAreLimitedByWhatAllPlacesLeave) {
    OpenRewards();
    Add(NON_NFT, "6");
    Add(COIN, "100.1");
    // The vault has 4 of these, so 1000 becomes 4. The figure behind the slash is the whole stock,
    // not what is left of it.
    Add(NFT_TICKET, "1000");
    EXPECT_EQ(Shown(), QStringList({"Speed Tonic 6/10", "ORVA 100.1/100.3", "GOLD 4/4"}));

    GoToPlace(2);
    // Place 1 has taken 6 of the 10, so 5 is cut to 4. Of the coins 100.3 - 100.1 = 0.2 is left:
    // "0.10" fits and keeps its last zero, while 7 becomes 0.2.
    Add(NON_NFT, "5");
    Line& coins = Add(COIN, "0.10");
    EXPECT_EQ(coins._ipfAmount.GetText(), "0.10");
    coins._ipfAmount.Type("7");
    // The first coin on offer is now TALIN, since the row above has ORVA already. The tickets all
    // went to place 1, so the row after it has nothing to choose.
    Add(COIN, "");
    SampleGuildRace::AddLine(NFT_TICKET);
    EXPECT_EQ(Shown(), QStringList({"Speed Tonic 4/10", "ORVA 0.2/100.3", "TALIN /5 Enter an amount",
                                    "/ The vault has none left"}));

    // Another type empties the row: the name, the amount and the limit of the old item must not
    // stay behind.
    LineAt(0)._dropdownItemType.Choose(RewardTypeChoice::IndexOf(NFT));
    EXPECT_EQ(Shown().first(), "/ Choose a reward");
}

TEST_F(GuildRaceTest, ATemplateFetchesItsItemsInTurnAndBlocksSavingWhileItAsksTooMuch) {
    OpenRewards();
    Press("_itemRewardInfoPanel._btnApply");
    EXPECT_EQ(Asked(Chooser), "page=1&limit=20&type=HEAD&rarity=EPIC&setName=Storm%20Guard");
    // The second item is asked for only after the first has come, because its request must leave
    // out the piece just taken, here 7. Side by side, both requests could bring the same piece.
    EXPECT_EQ(Count(Chooser), 1);
    EXPECT_FALSE(Editor()._btnSave.IsUsable());
    Reply(Chooser, SampleGuildRace::Pieces(7, 2));
    EXPECT_EQ(Asked(Chooser), "page=1&limit=20&type=LEG&rarity=RARE");
    EXPECT_EQ(Sent(Chooser), R"({"ids":[7]})");
    // A failed look-up still leaves its row, to be filled by hand. The 12 tonics of the template
    // are not cut to 10 as typed amounts are, but marked, and that blocks saving.
    Reply(Chooser, "{}", 500);
    EXPECT_EQ(Shown(), QStringList({"Speed Tonic 12/10 Only 10 left", "GOLD 2/4", "ORVA 30.1/100.3",
                                    "Swift Storm Helm 1/1", "/ Choose a reward"}));

    LineAt(4)._btnDelete.Press();
    // Saving is refused although place 3 is on view and empty: the places that are not on view are
    // checked too.
    GoToPlace(3);
    Press("_itemRewardInfoPanel._btnSave");
    EXPECT_EQ(Message(), "Invalid Input: Some fields are missing or invalid.\nPlease check and try again.");
    Press("m_btnOk");
    GoToPlace(1);
    // This is the Speed Tonic, as the record below has 10 boosters and still 2 tickets. It was row
    // 0 before the change of place, so row numbers have to be taken anew after coming back.
    LineAt(1)._ipfAmount.Type("10");
    Press("_itemRewardInfoPanel._btnSave");
    EXPECT_FALSE(Editor().IsShown());
    EXPECT_EQ(
        WriteRecord(Editor().GetListRaceItemRewardInfos()),
        R"([{"position":1,"value":{"boosters":[{"amount":10,"booster_id":21}],)"
        R"("coins":[{"amount":30.1,"coin_type":"ORVA_NEW"}],"item_ids":[7],"tickets":[{"amount":2,"ticket_id":31}]}}])");
}

TEST_F(GuildRaceTest, AVaultThatCouldNotBeReadIsNotCalledEmpty) {
    // Leaves the request waiting, so that it can be made to fail once the panel is open. An unread
    // stock must not read like the "none left" of an empty one.
    game->http->Never("/3/ticket-rewards");
    OpenRewards();
    Reply("/3/ticket-rewards", "{}", 500);
    SampleGuildRace::AddLine(NFT_TICKET);
    EXPECT_EQ(Shown(), QStringList{"/ Could not be loaded"});

    SampleGuildRace::ServeVault(*game->http);
    // The waiting row picks up the new stock by itself and can be chosen from, without being added
    // again.
    Press("_itemRewardInfoPanel.btnRetry");
    EXPECT_EQ(Shown(), QStringList{"/ Choose a reward"});
    EXPECT_FALSE(Editor().btnRetry.IsShown());
}

TEST_F(GuildRaceTest, AnItemThatComesAfterClosingAddsNoRow) {
    OpenRewards();
    Press("_itemRewardInfoPanel._btnApply");
    Press("_itemRewardInfoPanel._btnClose");
    // The panel is open again when the answer to the earlier template arrives, so being open is
    // not enough to accept it. The apply button must not stay locked either, and the vault is not
    // read a second time for the same form.
    OpenRewards();
    Reply(Chooser, SampleGuildRace::Pieces(7, 1));
    EXPECT_EQ(Shown(), QStringList());
    EXPECT_TRUE(Editor()._btnApply.IsUsable());
    EXPECT_EQ(Count("/booster-rewards"), 1);
}

TEST_F(GuildRaceTest, OnlySavedRewardsOfPlacesThatExistAreKept) {
    OpenRewards();
    for (const int place : {1, 4}) {
        GoToPlace(place);
        Add(COIN, "5");
    }
    Press("_itemRewardInfoPanel._btnSave");
    OpenRewards();
    // Neither this amount nor the added rows are saved, so closing must bring back the 5. Of the
    // 20 presses only 11 add a row, as 12 is the limit and one was there.
    LineAt(0)._ipfAmount.Type("9");
    for (int i = 0; i < 20; ++i) Editor()._btnAdd.Press();
    EXPECT_EQ(Shown().size(), 12);
    LineAt(5)._btnDelete.Press();
    EXPECT_TRUE(Editor()._btnAdd.IsUsable());
    Press("_itemRewardInfoPanel._btnClose");

    // With three horses there is no place 4, so its saved reward drops out and one place remains.
    OpenRewards(3);
    EXPECT_EQ(Shown(), QStringList{"ORVA 5/100.3"});
    EXPECT_EQ(Editor().GetListRaceItemRewardInfos().size(), 1);
    Press("_itemRewardInfoPanel._btnClearAll");
    Press("_itemRewardInfoPanel._btnSave");
    EXPECT_TRUE(Editor().GetListRaceItemRewardInfos().isEmpty());
}

TEST_F(GuildRaceTest, TheChooserPagesKeepsItsChoiceAndLeavesOutWhatIsTaken) {
    OpenRewards();
    SampleGuildRace::AddLine(NFT)._btnShowListItemNames.Press();
    Run(1);
    EXPECT_FALSE(On<Button>("_btnOk").IsUsable());
    Reply(Chooser, SampleGuildRace::Pieces(1, 50, 2));
    // Row 3 of a page that begins with id 1 is id 4. The choice must outlast turning to the second
    // page, and the request for place 2 proves it by leaving out 4.
    Things().rows.LiveCells().at(3)->_btnChoose.Press();
    Press("things.bar.m_btnNext");
    Reply(Chooser, SampleGuildRace::Pieces(51, 5, 2));
    EXPECT_EQ(Things().rows.LiveCells().front()->_textNo.GetText(), "51");
    Press("_btnOk");

    GoToPlace(2);
    SampleGuildRace::AddLine(NFT)._btnShowListItemNames.Press();
    Run(1);
    EXPECT_EQ(Sent(Chooser), R"({"ids":[4]})");
    Reply(Chooser, "{}", 500);
    Press("_btnOk");
    EXPECT_EQ(Shown(), QStringList{"/ Choose a reward"});

    // The server offers piece 4 in spite of the exclusion, so the editor has to notice the
    // duplicate itself. The amount 3 becomes 1, as a single piece is all there is.
    Answer(Chooser, SampleGuildRace::Pieces(4, 1));
    Add(NFT, "3");
    EXPECT_EQ(Shown().last(), "Tireless Ember Helm 1/1 Already a reward");
}

// Creating

TEST_F(GuildRaceTest, AVaultThatHoldsExactlyEnoughNeedsNoTransfer) {
    OpenRewards();
    Add(COIN, "30.1");
    Press("_itemRewardInfoPanel._btnSave");
    Press("form._btnCreateRace");
    EXPECT_TRUE(Message().contains("daily limit of <color=#E8A106>5</color>"));
    EXPECT_TRUE(Message().contains("- Guild Reward:"));
    EXPECT_FALSE(Message().contains("- Prize Pool:"));
    // 30.1 for the reward and 70.2 on the button make up the 100.3 in the vault. Such sums are not
    // exact in binary fractions, and a rounding remainder must not count as a shortage.
    EXPECT_EQ(Read("m_txtOKText"), Coins("70.2", "ORVA_NEW"));
    Press("m_btnOk");
    EXPECT_FALSE(On<Button>("form._btnCreateRace").IsUsable());
    EXPECT_TRUE(
        Sent(Creation).contains(R"("race_type":null,"race_class":"CLASS_1","rewards":[{"position":1,)"));
    Reply(Creation);
    EXPECT_EQ(Toast(), "<color=green>You have created race successfully</color>");
    EXPECT_FALSE(IsOpen("GuildCreateRaceWindow"));

    // The created race has closed the form, so this opens a new one, which starts without rewards
    // and reads the vault again.
    OpenRewards();
    EXPECT_EQ(Shown(), QStringList());
    EXPECT_EQ(Count("/booster-rewards"), 2);
}

/// The master goes on to the rewards meanwhile, and still types when it has been created.
TEST_F(GuildRaceTest, ARaceThatIsCreatedLateTakesTheRewardsAwayThatAreBeingTyped) {
    OpenForm();
    Press("form._btnCreateRace");
    Press("m_btnOk");
    OpenRewards();
    Line& line = Add(COIN, "5");
    // The focus makes this an unfinished entry. The handler below ends it in the middle of the
    // closing, when a late amount could otherwise be written back into rewards that are just being
    // dropped.
    line._ipfAmount.Focus();
    line._ipfAmount.Type("50");
    // As its looks do: a field that is hidden loses the keys.
    QObject::connect(&line.Owner().GetPlacement(), &Control::placementChanged, &line._ipfAmount,
                     [&line] { line._ipfAmount.Leave(); });
    Reply(Creation);
    EXPECT_EQ(Toast(), "<color=green>You have created race successfully</color>");
    OpenRewards();
    EXPECT_EQ(Shown(), QStringList());
}

TEST_F(GuildRaceTest, ARaceThatMayStandAlreadyIsLookedForBeforeItsPriceIsAskedAgain) {
    // Enough of both coins, so that no transfer gets in between.
    Answer("/3/coin-rewards", WriteRecord(GuildVaultCoinRewardResponse{
                                  200, {.records = {{0, "ORVA_NEW", 5000}, {0, "TALIN_NEW", 500}}}}));
    OpenForm();
    Refuse("/guild/races/3/list", 502);
    Press("form._btnCreateRace");
    Press("m_btnOk");
    // The request breaks off without an answer, so the race may or may not exist. With the list
    // refused as well, the next press can't find out and must not create a second one.
    game->http->Find(Creation)->Fail();
    Run(2);
    while (!Popup().isEmpty()) Press("m_btnOk");
    Run(30);
    Press("form._btnCreateRace");
    EXPECT_EQ(Message(), "Information: Disconnect, please try again.");
    Press("m_btnOk");
    const qint64 tomorrow = GameServerTime::Instance()->Milliseconds() + 86'400'000;
    Answer("/guild/races/3/list", R"({"data":{"records":[{"name":"Cup","author":{"id":7},"public_at":)" +
                                      QByteArray::number(tomorrow) + "}]}}");
    // Three presses lead back to the question: the first opens no popup, the second warns that the
    // last try may have succeeded, the third asks again. The creation has still been sent once.
    Press("form._btnCreateRace");
    EXPECT_EQ(Popup(), "") << "only an older one of that name is there";
    Press("form._btnCreateRace");
    EXPECT_TRUE(Message().contains("Your last try may have succeeded.")) << "no balance tells";
    Press("m_btnOk");
    Press("form._btnCreateRace");
    EXPECT_EQ(Popup(), "MessegerPopup2");
    EXPECT_EQ(Count(Creation), 1);
}

TEST_F(GuildRaceTest, NothingIsTakenFromTheRevenueForAVaultThatCouldNotBeRead) {
    Refuse("/3/coin-rewards", 502);
    OpenForm();
    const int read = Count("/3/coin-rewards");
    Press("form._btnCreateRace");
    // Pressing create reads the vault once more. When that fails too, the race is sent without a
    // deposit: taking unread for empty would move the whole price out of the revenue.
    EXPECT_EQ(Count("/3/coin-rewards"), read + 1);
    Press("m_btnOk");
    EXPECT_EQ(Popup(), "");
    EXPECT_EQ(std::pair(Count(Deposit), Count(Creation)), std::pair(0, 1));
}

TEST_F(GuildRaceTest, WhatTheVaultLacksIsTakenFromTheRevenueOnce) {
    OpenForm();
    Choose("form._dropdownRegion", 1);
    Press("form._btnShowPrizePoolSettingPanel");
    Type("form._createRacePrizePoolPanel.place1", "2000");
    Press("form._createRacePrizePoolPanel._btnSave");
    // Stops at the second popup, the one about the transfer, or sends the creation at once if the
    // vault has enough.
    const auto agree = [this] {
        Press("form._btnCreateRace");
        Press("m_btnOk");
    };

    agree();
    // The prize of 2000 less the 100.3 in the vault leaves 1899.7 ORVA, and the vault's 5 TALIN
    // fall 20 short of 25.
    EXPECT_TRUE(Message().contains(Coins("1,899.7", "ORVA_NEW") + " + " + Coins("20", "TALIN_NEW")));
    Press("m_btnOk");
    Reply(Deposit, R"({"message":"Too low"})", 400);
    EXPECT_TRUE(Message().startsWith("Insufficient Balance: Even after the transfer"));
    Press("m_btnOk");

    agree();
    Press("m_btnOk");
    EXPECT_EQ(Sent(Deposit),
              R"([{"total":1899.7,"type_item":"ORVA_NEW"},{"total":20,"type_item":"TALIN_NEW"}])");
    // Has to be prepared before the deposit is answered, as the vault is then read again and must
    // hold the 2000 and 25.
    Answer("/3/coin-rewards", WriteRecord(GuildVaultCoinRewardResponse{
                                  200, {.records = {{0, "ORVA_NEW", 2000}, {0, "TALIN_NEW", 25}}}}));
    Reply(Deposit);
    Reply(Creation, R"({"message":"One at a time"})", 400);
    EXPECT_EQ(Message(), "Information: One at a time");
    Press("m_btnOk");

    // The creation was refused but the deposit was made, so only the creation is repeated. The two
    // deposits counted are the refused one and the one that went through.
    agree();
    EXPECT_EQ(std::pair(Count(Deposit), Count(Creation)), std::pair(2, 2));
}

// The list and the requirements

TEST_F(GuildRaceTest, TheListKeepsItsFiltersOnlyOnTheWayBack) {
    const QString list = "/guild/races/3/list";
    const auto open = [this](const QString& status) {
        GuildListRaceWindowProperties properties;
        properties.RaceStatus = status;
        Show<OnShowGuildListRaceWindowSignal>(properties);
        Run(1);
    };
    Answer(list, RacePage({SampleRaceRow(1)}));
    open("OPEN");
    EXPECT_EQ(Asked(list), "limit=10&page=1&status=OPEN");
    Choose("races.classes", 3);
    Choose("_dropDownRegion", 1);
    const QString filtered = "limit=10&page=0&status=OPEN&raceClass=Class%203&region=TOKYO";
    EXPECT_EQ(Asked(list), filtered);

    Answer("/races/1", RaceAnswer(DetailOf(SampleRaceRow(1))));
    Press("btnDetail");
    // Sent while the detail is open: the hidden list must not take a search that is not its own.
    // Only opening the list by its signal drops the class and the region.
    Signals::Get<OnSearchRaceCreatedByUserViaRaceName>().Dispatch("meant for another list");
    Press("btnBack");
    Run(1);
    EXPECT_EQ(Asked(list), filtered);
    open("CLOSED");
    EXPECT_EQ(Asked(list), "limit=10&page=1&status=CLOSED");
    EXPECT_EQ(Read("_textScreenTitle"), "RACE HISTORY");
}

TEST_F(GuildRaceTest, TheHistoryTellsACancelledRaceFromOneThatWasRun) {
    // Naming the type of the first pair is needed, since a list of bare braces can't be deduced.
    // An empty badge stands for a race that was run, and only that one has a close date.
    for (const auto& [status, badge] : {std::pair{"RESULT", ""}, {"CANCEL", "CANCELED"}}) {
        Answer("/guild/races/3/list", RacePage({SampleRaceRow(1, status)}));
        GuildListRaceWindowProperties history;
        history.RaceStatus = "CLOSED";
        Show<OnShowGuildListRaceWindowSignal>(history);
        Run(1);
        EXPECT_EQ(Read("txtStatus"), badge);
        EXPECT_EQ(On<Text>("txtCloseDate").IsShown(), QString(badge).isEmpty());
        CloseMenuWindow(ScreenIds::GuildListRaceWindow);
        Run(1);
    }
}

TEST_F(GuildRaceTest, ARefusedRequirementStaysAsTyped) {
    const QString conditions = "/participation/conditions/3";
    OpenMenuWindow(ScreenIds::GuildJoinRequirementsWindow,
                   std::make_shared<GuildJoinRequirementsWindowProperties>(3));
    Reply(conditions, R"({"data":{"horses_in_guild":2,"total_race":10}})");
    // Before edit is pressed the field takes no typing, so the 2 from the server stays.
    Type("_ipfHorseInGuild", "5");
    EXPECT_EQ(On<InputField>("_ipfHorseInGuild").GetText(), "2");

    Press("_btnEdit");
    Type("_ipfHorseInGuild", "99999999999");
    Type("_ipfTotalNormalRacesJoined", "");
    Press("_btnSave");
    EXPECT_EQ(Sent(conditions), R"({"horses_in_guild":2147483647,"total_race":0})");
    // Reading and saving use the same path, so the save is kept at hand before an answer for later
    // reads is set up. Were the form read again after the refusal, the field would go back to 2.
    const auto saving = game->http->Find(conditions);
    Answer(conditions, R"({"data":{"horses_in_guild":2,"total_race":10}})");
    saving->Answer(400, R"({"message":"Too many"})");
    Run(1);
    EXPECT_EQ(Message(), "Information: Too many");
    Press("m_btnOk");
    EXPECT_TRUE(On<InputField>("_ipfHorseInGuild").GetText().startsWith("2147")) << "stays as typed";

    game->http->Never(conditions);
    Press("_btnSave");
    // The fields take over what the server says it has saved, 100 in place of the typed number,
    // and editing ends.
    Reply(conditions, R"({"data":{"horses_in_guild":100,"total_race":0}})");
    EXPECT_EQ(On<InputField>("_ipfHorseInGuild").GetText(), "100");
    EXPECT_FALSE(On<Button>("_btnSave").IsShown());
}

TEST_F(GuildRaceTest, RequirementsThatWereNotReadCannotBeOverwritten) {
    const QString conditions = "/participation/conditions/3";
    OpenMenuWindow(ScreenIds::GuildJoinRequirementsWindow,
                   std::make_shared<GuildJoinRequirementsWindowProperties>(3));
    Reply(conditions, {}, 500);
    // Edit asks again when nothing has been read. An answer without data counts as not read
    // either, because saving would then replace requirements that nobody has seen.
    Press("_btnEdit");
    EXPECT_FALSE(On<Button>("_btnSave").IsShown());
    Reply(conditions, "{}");
    EXPECT_FALSE(On<Button>("_btnSave").IsShown());
    Press("m_btnOk");

    Press("_btnEdit");
    Reply(conditions, R"({"data":{"horses_in_guild":2,"total_race":10}})");
    EXPECT_EQ(On<InputField>("_ipfTotalNormalRacesJoined").GetText(), "10");
    EXPECT_TRUE(On<Button>("_btnSave").IsShown());

    // The same window for another guild: its failed read must clear the values of guild 3, or they
    // could be saved for guild 4.
    OpenMenuWindow(ScreenIds::GuildJoinRequirementsWindow,
                   std::make_shared<GuildJoinRequirementsWindowProperties>(4));
    Reply("/participation/conditions/4", {}, 500);
    EXPECT_EQ(On<InputField>("_ipfTotalNormalRacesJoined").GetText(), "") << "those are another guild's";
    Press("btnRetry");
    Reply("/participation/conditions/4", R"({"data":{"horses_in_guild":2,"total_race":5}})");
    EXPECT_EQ(On<InputField>("_ipfTotalNormalRacesJoined").GetText(), "5");
    EXPECT_FALSE(On<Button>("btnRetry").IsShown());
}
