/*
 * Tests the guild vault window and what opens from it: the holdings by kind, the donation popup,
 * the ranking of donors and the editor of reward templates. The fixture signs in, stocks a
 * scripted server and takes the master's role, and the tests then work the controls and compare
 * texts and request bodies. Many of them hold an answer back or let a request break off, to see
 * what stays locked, is kept or is read again.
 */
#include <QUrlQuery>

#include "guildvault/vault/GuildVaultDonationDetailPopup.h"
#include "support/GameTest.h"
#include "support/Shopper.h"
#include "support/VaultKeeper.h"

namespace Trovenna::VaultKeeper {
namespace {

struct VaultTest : GameTest {
    void SetUp() override {
        StartSignedIn();
        StockVault(*game->http);
        Become("MASTER");
    }
    void Open(bool showsHoldings = true) {
        OpenVault(showsHoldings);
        Run(1);
    }
    // The run lets answers arrive before the next check. Tests that press many controls at once
    // call Press themselves.
    void Tap(auto& control) {
        control.Press();
        Run(1);
    }
    void Choose(DropDown& choice, int index) {
        choice.Choose(index);
        Run(1);
    }
    // Takes a function and not a toggle, because the tab may only be looked up after the vault has
    // been opened.
    void Donate(Toggle& (*tab)()) {
        Open();
        Tap(tab());
        Tap(Vault()._btnDonate);
    }
    void DonateAndConfirm() {
        Tap(Donation()._btnDonate);
        Tap(Shopper::Front("_btnYes"));
    }
    void Dismiss() { Tap(Shopper::Front("m_btnOk")); }
    QString Query(const QString& path) {
        // Decoded, so that expected queries can be written with plain blanks, as in "Ember
        // Dragon".
        return QUrl(game->http->Find(path)->address).query(QUrl::FullyDecoded);
    }
    QString Body(const QString& path) { return game->http->Find(path)->body; }

    static Toggle& Coins() { return Vault()._tgCoin; }
    static Toggle& Items() { return Vault()._tgNft; }
    static Toggle& Boosters() { return Vault()._tgNonNft; }
    static Toggle& Tickets() { return Vault()._tgNftTicket; }
};

// The holdings

TEST_F(VaultTest, ListsEachKindWithItsFiltersAndNumbersAcrossPages) {
    Open();
    EXPECT_EQ(HoldingAt(0)._textType.GetText(), "ORVA");
    // The quantity is grouped by thousands, the amount in use is not.
    EXPECT_EQ(HoldingAt(0)._textQuantity.GetText(), "1,234.5");
    EXPECT_EQ(HoldingAt(0)._textInUse.GetText(), "1234.5");
    EXPECT_FALSE(HoldingAt(0)._btnShowDetail.IsUsable());

    Tap(Items());
    Choose(Vault()._dropdownRarityForNftTab, 3);
    Choose(Vault()._dropdownTypeForNftTab, 4);
    Tap(Vault()._guildVaultSettingScrollView.bar.m_btnNext);
    EXPECT_EQ(Query("/item-rewards"), "limit=10&page=2&rarity=EPIC&type=SKIN");
    // Numbers run on across pages: page 2 with 10 to a page starts at 11, so row 3 is 14. The
    // first entry of a filter takes it out of the query and goes back to page 1.
    EXPECT_EQ(HoldingAt(3)._textNo.GetText(), "14");
    Choose(Vault()._dropdownRarityForNftTab, 0);
    EXPECT_EQ(Query("/item-rewards"), "limit=10&page=1&type=SKIN");

    Tap(HoldingAt(0)._btnShowDetail);
    auto& pieces = The<GuildVaultDonationDetailPopup>().items;
    Tap(pieces.bar.m_btnNext);
    // The pieces come 50 to a page, so the second page starts at 51.
    EXPECT_EQ(Query("/3/items"), "page=2&limit=50&setName=Ember Dragon&rarity=COMMON&type=HEAD");
    EXPECT_EQ(RowOf(pieces, 0)._textNo.GetText(), "51");
    Tap(Shopper::Front("_btnOk"));

    Tap(Boosters());
    EXPECT_EQ(Query("/booster-rewards"), "limit=10&page=1");
}

TEST_F(VaultTest, TheTabsWaitForTheListAndComeBackWhenItFails) {
    // The list stays on its way, and the tabs are locked until it has ended. A failure has to
    // unlock them too, or the player could not leave the tab.
    game->http->Never("/coin-rewards");
    Open();
    EXPECT_FALSE(Items().IsInteractable());
    game->http->Find("/coin-rewards")->Answer(400, R"({"message":"No"})");
    Run(1);
    EXPECT_TRUE(Items().IsInteractable());
    EXPECT_EQ(Popup(), "");
}

// Donating

TEST_F(VaultTest, CoinsAreCappedCheckedAndSentOnce) {
    Donate(Coins);
    CoinDonationForm& form = Donation().coins;
    Tap(Donation()._btnDonate);
    EXPECT_EQ(Message(), "Information: The amount of balance to donate must be greater than 0.");
    Dismiss();

    // Typing cuts the amount to what the player has of the chosen currency. Switching does not cut
    // it again, so the 1250 goes along to a currency that can't cover it, and donating has to
    // check once more.
    form._ipfInputDonation.Type("5000");
    EXPECT_EQ(form._ipfInputDonation.GetText(), "1250");
    EXPECT_FALSE(form._goWaningForDonateSeko.IsShown());
    Tap(form._btnSwitchCurrency);
    Tap(Donation()._btnDonate);
    EXPECT_EQ(Message(), "Information: Not enough balance");
    Dismiss();
    Tap(form._btnSwitchCurrency);
    EXPECT_TRUE(form._goWaningForDonateSeko.IsShown());
    form._ipfInputDonation.Type("3.4");
    EXPECT_FALSE(form._goWaningForDonateSeko.IsShown());

    // The third switch, an odd number, so ORVA is given, the currency in which 1250 was too much.
    Tap(form._btnSwitchCurrency);
    DonateAndConfirm();
    // The first gift is still waiting for its answer, and this tap must not send another.
    Tap(Donation()._btnDonate);
    EXPECT_EQ(game->http->Count("/donate-coins"), 1);
    EXPECT_EQ(Body("/donate-coins"), R"({"guild_id":3,"coin":{"amount":3.4,"coin_type":"ORVA_NEW"}})");
    const int balancesRead = game->http->Count("/user-items");
    game->http->Find("/donate-coins")->Answer(200, R"({"code":200})");
    Run(1);
    EXPECT_EQ(Toast(), "Transaction successful.");
    EXPECT_EQ(game->http->Count("/user-items"), balancesRead + 1);
}

TEST_F(VaultTest, AGiftThatMayHaveBeenMadeIsNotOfferedAgainBeforeTheTruthIsKnown) {
    Donate(Coins);
    Donation().coins._ipfInputDonation.Type("3");
    DonateAndConfirm();
    // The balances could tell whether the gift was made, so their request is left waiting to keep
    // the doubt alive. Until they are known, donating again brings a notice in place of the usual
    // question.
    game->http->Never("/user/user-items");
    game->http->Find("/donate-coins")->Fail();
    Run(1);
    Dismiss();
    Tap(Donation()._btnDonate);
    EXPECT_TRUE(Message().contains("may still be on its way")) << "a question would outlast the doubt";
}

TEST_F(VaultTest, BoostersThatAreGivenLateAreNotOfferedAnyMore) {
    Donate(Boosters);
    GiftAt(0)._tgChoose.Press();
    DonateAndConfirm();
    game->http->Find("/donate-boosters")->Fail();
    Run(1);
    Dismiss();
    // While the outcome is open the list is read again from time to time. As long as it has not
    // changed, a new choice must outlast those reads.
    GiftAt(1)._tgChoose.Press();
    Run(5);
    EXPECT_TRUE(GiftAt(1)._tgChoose.IsOn()) << "nothing has changed yet";

    // Now the server shows fewer boosters, which means that the gift arrived late. The row must
    // follow without anything being pressed.
    BoostRecord left{.amount = 4, .id = 100};
    left.boost.id = 1;
    Answer("/nonNft-list", PageOf<BoostResponse>(QList{left}));
    Run(5);
    EXPECT_EQ(GiftAt(0)._textAvailableAmount.GetText(), "4");
}

TEST_F(VaultTest, TwentyKindsOfBoostersGoAtMostEachWithAnAmountThatThePlayerHas) {
    Donate(Boosters);
    for (int row = 0; row < 20; ++row) GiftAt(row)._tgChoose.Press();
    EXPECT_FALSE(GiftAt(20)._tgChoose.IsInteractable());
    // Pressing again takes rows 2 to 19 out, which leaves 0 and 1. With fewer than 20 chosen, row
    // 20 opens up again, and rows that are not chosen take no amount.
    for (int row = 2; row < 20; ++row) GiftAt(row)._tgChoose.Press();
    EXPECT_TRUE(GiftAt(20)._tgChoose.IsInteractable());
    EXPECT_FALSE(GiftAt(19)._ipfAmount.IsInteractable());

    // One zero stops the whole donation, although row 0 has a valid amount.
    GiftAt(1)._ipfAmount.Type("0");
    Tap(Donation()._btnDonate);
    EXPECT_EQ(Message(), "Information: The quantity of any item to donate must be greater than 0.");
    Dismiss();

    GiftAt(1)._ipfAmount.Type("99");
    // Cells are reused while scrolling, so the amount has to be kept with the booster and not in
    // the cell. The 99 comes back as 6, which is what the player has.
    GiftAt(20);  // the cell serves another row meanwhile
    EXPECT_EQ(GiftAt(1)._ipfAmount.GetText(), "6");
    Answer("/donate-boosters", R"({"code":200})");
    DonateAndConfirm();
    EXPECT_EQ(Body("/donate-boosters"),
              R"({"guild_id":3,"donate_booster":[{"amount":1,"booster_id":1},{"amount":6,"booster_id":2}]})");
    EXPECT_FALSE(GiftAt(1)._tgChoose.IsOn());
}

TEST_F(VaultTest, ARefusedDonationOpensNoWalletAndKeepsTheChoice) {
    Donate(Tickets);
    Tap(GiftAt(0)._tgChoose);
    const std::tuple<int, QByteArray, QString> answers[] = {
        {400, R"({"message":"You have a pending transaction"})",
         "Information: Your last transaction failed."},
        {400, R"({"message":"Too few"})", "Information: Too few"},
        {200, R"({"code":200,"data":{}})", "Information: Something went wrong."}};
    // Each round donates again without choosing anew, which works only because a refusal keeps the
    // choice. The last answer reports success but carries no data, and must be treated as a
    // failure, with nothing opened on the phone.
    for (const auto& [status, body, message] : answers) {
        Refuse("/donate-tickets", status, body);
        DonateAndConfirm();
        EXPECT_EQ(Message().left(message.size()), message);
        Dismiss();
    }
    EXPECT_EQ(Body("/donate-tickets"), R"({"guild_id":3,"tickets":[{"amount":1,"ticket_token":44}]})");
    EXPECT_TRUE(game->phone->opened.isEmpty());
    EXPECT_TRUE(GiftAt(0)._tgChoose.IsOn());
    EXPECT_TRUE(Donation()._btnDonate.IsUsable());
}

// The donors

TEST_F(VaultTest, TheRankingShowsAPlayerWhoGaveNothingAndTellsOfAFailure) {
    Answer("/my-ranking-donate", R"({"code":200,"data":null})");
    OpenRanking();
    Run(1);
    // Player names may contain markup and must appear as typed, not as formatting.
    EXPECT_EQ(RowOf(Ranking().donors, 0)._textName.GetText(), RichText::Escape("<b>Jin</b>"));
    EXPECT_TRUE(RowOf(Ranking().donors, 2).place.imgMedal.IsShown());
    EXPECT_FALSE(RowOf(Ranking().donors, 3).place.imgMedal.IsShown());
    // Without data for the player, the own row still has the name, with dashes for rank and
    // amount.
    const auto& own = *Ranking()._myRankingElement.At(0);
    EXPECT_EQ(own._textName.GetText() + own.place.txtRank.GetText() + own._textAmountOrva.GetText(),
              "Ana----");

    Refuse("/3/ranking-donate", 400);
    Tap(Ranking()._tgAllTime);
    EXPECT_EQ(Query("/3/ranking-donate"), "limit=10&page=1&filterByMonth=false");
    EXPECT_EQ(Message(), "Information: Can't Load");
    // A failed list must give the tabs back, so that the player can try the other one.
    EXPECT_TRUE(Ranking()._tgThisMonth.IsInteractable());
}

// The templates

TEST_F(VaultTest, OnlyTheMasterCreatesTemplatesAndNoMoreThan24) {
    // Ten rows of 24 in all: the limit goes by the total, not by the rows on the page.
    Answer("/3/list", TemplatePage(10, 24));
    Open(false);
    EXPECT_FALSE(Vault()._btnCreateRewardPackage.IsUsable());

    Answer("/3/list", TemplatePage(1, 1));
    Tap(Vault()._btnSearch);
    Shopper::Front<InputField>("inputField").Type("Cup 1");
    Tap(Shopper::Front("btnSearch"));
    EXPECT_EQ(Query("/3/list"), "search=Cup 1&page=1&limit=10");
    // The total of 1 only counts what the search found. It says nothing about how many templates
    // exist, so the button stays locked until an unfiltered list reports 23.
    EXPECT_FALSE(Vault()._btnCreateRewardPackage.IsUsable());

    Answer("/3/list", TemplatePage(10, 23));
    Choose(Vault()._dropdownSortWithPackageCodeNameOrder, 1);
    EXPECT_EQ(Query("/3/list"), "limit=10&page=1&sort=package_code-desc");
    EXPECT_TRUE(Vault()._btnCreateRewardPackage.IsUsable());

    Become("MEMBER");
    // The new role shows after leaving the tab and coming back.
    Tap(Vault()._tgGuildVault);
    Tap(Vault()._tgRewardSetting);
    EXPECT_FALSE(Vault()._btnCreateRewardPackage.IsShown());
    EXPECT_FALSE(TemplateAt(0)._btnDelete.IsShown());
}

TEST_F(VaultTest, ASearchThatPagingDroppedIsOfferedAndMadeAgain) {
    Answer("/3/list", TemplatePage(10, 23));
    Open(false);
    Tap(Vault()._btnSearch);
    Shopper::Front<InputField>("inputField").Type("Cup");
    Tap(Shopper::Front("btnSearch"));
    Tap(Vault()._guildRewardSettingScrollView.bar.m_btnNext);
    EXPECT_EQ(Query("/3/list"), "limit=10&page=2");

    // The popup still holds "Cup" though paging dropped it from the query, so searching again
    // needs no typing.
    Tap(Vault()._btnSearch);
    Tap(Shopper::Front("btnSearch"));
    EXPECT_EQ(Query("/3/list"), "search=Cup&page=1&limit=10");
}

TEST_F(VaultTest, ASavedTemplateSurvivesItsLookUpsInReverseOrder) {
    const auto lookUps = LookUpAnswers();
    // With the look-ups waiting, the editor has to show the saved entries before it knows any
    // options for them.
    for (const QString& path : lookUps.keys()) game->http->Never(path);
    Open(false);
    std::size_t seen = game->http->sent.size();
    Tap(TemplateAt(0)._btnEdit);
    const QStringList saved{"NFT Item|LEG|Storm Guard|LEGENDARY|1", "Booster|DOPING|Fine Speed Tonic||3",
                            "Ticket|SILVER|||2", "Coin|TALIN|||12.5"};
    // Answering one look-up can cause the next, so it takes several rounds. Each answers only what
    // was sent since the round before, the newest first, and the entries must not change in
    // between.
    for (int round = 0; round < 3; ++round) {
        EXPECT_EQ(Entries(), saved);
        // A copy, since answering may add requests to the list while it is being walked. Those are
        // left for the next round.
        const auto sent = game->http->sent;
        for (std::size_t i = sent.size(); i-- > seen;)
            if (const QString path = sent[i]->Path().section("rewards-setting", 1); lookUps.contains(path))
                sent[i]->Answer(200, lookUps[path]);
        seen = sent.size();
        Run(0.1);
    }
    EXPECT_EQ(Entries(), saved);
    EXPECT_EQ(EntryAt(0)._dropdownRarity.Value(), 1);

    Tap(Editor()._btnSave);
    // The second tap falls into the time when the first save is still waiting, and must not send
    // it twice.
    Tap(Editor()._btnSave);
    EXPECT_EQ(game->http->Count("/update/1"), 1);
    EXPECT_EQ(Body("/update/1"),
              WriteRecord(GuildRewardPackageInfoToAdd{3, "Spring Cup 1", OneEntryOfEachKind()}));
    game->http->Find("/update/1")->Answer(400, "{}");
    Run(1);
    EXPECT_EQ(Message(), "Invalid Input: Some fields are missing or invalid.\nPlease check and try again.");
    EXPECT_EQ(Entries(), saved);
}

TEST_F(VaultTest, ATemplateThatWasNotReadCannotBeSaved) {
    Open(false);
    Refuse("/detail/1", 400);
    Tap(TemplateAt(0)._btnEdit);
    EXPECT_FALSE(Editor()._btnSave.IsUsable());
    // Puts the good answers back in place of the refusal, so that retry can read the four entries.
    StockVault(*game->http);
    Tap(Editor()._btnRetry);
    EXPECT_EQ(Entries().size(), 4);
    EXPECT_TRUE(Editor()._btnSave.IsUsable());
}

TEST_F(VaultTest, TheEditorTidiesTheCodeAndHoldsTwelveEntries) {
    Open(false);
    Tap(Vault()._btnCreateRewardPackage);
    // One character more than the 25 allowed.
    Editor()._ipfRewardCode.Type(QString(26, u'a'));
    Tap(Editor()._btnSave);
    EXPECT_EQ(Message(), "Information: Package Code length must be between 1 and 25 characters");
    Dismiss();

    // The thirteenth press adds nothing.
    for (int i = 0; i < 13; ++i) Editor()._btnAdd.Press();
    Run(1);
    EXPECT_EQ(Entries(), QStringList(12, "NFT Item|HEAD|Ember Dragon|COMMON|1"));
    Choose(EntryAt(4)._dropdownItemType, 1);
    EntryAt(4)._ipfQuantity.Type("99,999,999,999");
    // Row 4 moves up to row 3 and is numbered 4. Its quantity has lost the commas and was cut to
    // 2147483647, the largest 32-bit integer. With 11 entries left, adding is possible again.
    Tap(EntryAt(1)._btnDelete);
    EXPECT_EQ(Entries()[3], "Ticket|GOLD|||2147483647");
    EXPECT_EQ(EntryAt(3)._textNo.GetText(), "4");
    EXPECT_TRUE(Editor()._btnAdd.IsUsable());

    // The # is dropped, the double blank becomes one and the blanks at both ends go, which leaves
    // "Cup1 b".
    Editor()._ipfRewardCode.Type(" Cup#1  b ");
    Tap(Editor()._btnSave);
    EXPECT_EQ(ReadRecord<GuildRewardPackageInfoToAdd>(game->http->Find("/add")->body).package_code, "Cup1 b");
}

}  // namespace
}  // namespace Trovenna::VaultKeeper
