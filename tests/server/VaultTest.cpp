/*
 * Drives the guild vault's HTTP endpoints and checks them against the server's own state. The
 * fixture signs in one guild member, whose purses, boosters, tickets and items are compared before
 * and after. A donation of ORVA, TALIN or boosters counts as soon as it is posted, while SEKO,
 * items and tickets come back with a nonce that has to be approved and then checked until it is
 * done. Reserving, spending and paying out go straight to the vault object.
 */
#include "engine/data/Record.h"
#include "server/ServerFixture.h"
#include "server/guild/SampleGuilds.h"
#include "server/guildvault/stock/SampleVault.h"

namespace {

using server::Goods;

class VaultServerTest : public ServerFixture {
protected:
    void SetUp() override {
        server::SampleVault(server->World()).Add();
        kai = State().accounts.FindByEmail(server::SampleGuilds::MemberEmail)->id;
        SignIn(server::SampleGuilds::MemberEmail);
    }

    // The fields go in as raw JSON without the outer braces, and the gift is always for guild 1.
    Reply Donate(const QString& what, const QString& fields) {
        return Post("/guild/vault/donate-" + what, ("{\"guild_id\":1," + fields + '}').toUtf8());
    }
    // The amount is text so that it reaches the server digit for digit, as 1.000005 must in the
    // refusals below.
    Reply DonateCoins(const QString& currency, const QString& amount) {
        return Donate("coins", QString(R"("coin":{"amount":%1,"coin_type":"%2"})").arg(amount, currency));
    }
    QString Approve(const Reply& prepared) {
        const QString nonce = prepared.Data()["nonce"].toString();
        State().transactions.Decide(nonce, true);
        return nonce;
    }
    // Three checks are made and their results dropped, so a donation has to be done by the fourth.
    bool Arrives(const QString& nonce) {
        for (int check = 0; check < 3; ++check) State().transactions.Check(kai, nonce);
        return State().transactions.Check(kai, nonce) == server::Transactions::Status::Done;
    }
    QJsonArray Rows(const QString& path) { return Get(path).Data()["records"].toArray(); }
    // Adds up one page of at most 100 rows. A row without the field counts as 0, so a misspelt
    // field gives 0 and not an error.
    double Sum(const QString& path, const QString& field) {
        double sum = 0;
        for (const QJsonValue row : Rows("/guild/vault/1/" + path + "?limit=100"))
            sum += row[field].toDouble();
        return sum;
    }
    /// Kai's ORVA, SEKO, boosters of the first kind, gold tickets and items.
    QList<double> Bag() {
        using Purse = server::Accounts::Purse;
        return {State().accounts.Balance(kai, Purse::InGame, "ORVA_NEW"),
                State().accounts.Balance(kai, Purse::Wallet, "SEKO"), double(State().boosters.Held(kai, 1)),
                double(State().items.TicketsOf(kai).first().quantity),
                double(State().items.OwnedBy(kai).size())};
    }
    Reply AddTemplate(const QString& code, const QList<Trovenna::GuildRewardPackageDetail>& entries,
                      int guildId = 1) {
        return Post("/guild/rewards-setting/add",
                    engine::WriteRecord(Trovenna::GuildRewardPackageInfoToAdd{guildId, code, entries}));
    }

    int kai = 0;
};

TEST_F(VaultServerTest, WhatWasDonatedReservedPaidAndLeftAddsUp) {
    const QList<double> bag = Bag();
    // The piece and the ticket are picked before anything is given away, since the first entry may
    // be another one afterwards.
    const int piece = State().items.OwnedBy(kai).first().token;
    const int ticket = State().items.TicketsOf(kai).first().id;
    EXPECT_EQ(DonateCoins("ORVA_NEW", "12.5").status, 200);
    EXPECT_EQ(Donate("boosters", R"("donate_booster":[{"amount":2,"booster_id":1}])").status, 200);
    EXPECT_TRUE(Arrives(Approve(DonateCoins("SEKO", "0.25"))));
    EXPECT_TRUE(Arrives(Approve(Donate("items", QString(R"("item_tokens":[%1])").arg(piece)))));
    EXPECT_TRUE(Arrives(
        Approve(Donate("tickets", QString(R"("tickets":[{"amount":1,"ticket_token":%1}])").arg(ticket)))));
    // The doubles are compared exactly, which works because 12.5 and 0.25 have an exact binary
    // form.
    EXPECT_EQ(Bag(), (QList<double>{bag[0] - 12.5, bag[1] - 0.25, bag[2] - 2, bag[3] - 1, bag[4] - 1}));

    // What the vault has left plus what it has paid out must equal what the ranking says was
    // given. Reserved goods aren't added, and the check runs only before the reservations and
    // after the payouts.
    const auto expectBalancedBooks = [&] {
        const auto everHeld = [&](const QString& path) {
            return Sum(path, "quantity") + Sum(path, "total_reward");
        };
        const auto given = [&](const QString& field) { return Sum("ranking-donate", field); };
        // The coin rows mix all currencies in one column, while the ranking has a column for each,
        // so three are added up.
        EXPECT_EQ(everHeld("coin-rewards"),
                  given("orva_donate") + given("talin_donate") + given("seko_donate"));
        EXPECT_EQ(everHeld("booster-rewards"), given("booster_donate"));
        EXPECT_EQ(everHeld("ticket-rewards"), given("ticket_donate"));
        EXPECT_EQ(everHeld("item-rewards"), given("item_donate"));
    };
    expectBalancedBooks();

    server::Vaults& vaults = State().vaults;
    // The prizes are exactly the gifts from above, so paying them all to the giver must restore
    // the first bag.
    const QList<Goods> prizes{Goods::OfCoins("ORVA_NEW", 12.5), Goods::OfCoins("SEKO", 0.25),
                              Goods::OfBoosters(1, 2), Goods::OfTickets("GOLD", 1), Goods::OfPiece(piece)};
    const auto freePieces = [&] {
        return Post("/guild/vault/1/items/exclude-ids", R"({"ids":[]})").Data()["total"].toInt();
    };
    const int free = freePieces();
    for (const Goods& prize : prizes) vaults.Reserve(1, prize);
    EXPECT_EQ(Sum("coin-rewards", "in_use"), 12.75);
    // Only one of the five prizes is a piece, so the count of free pieces falls by one.
    EXPECT_EQ(freePieces(), free - 1);
    // A piece is a single thing, so a second reservation of it must be refused.
    EXPECT_THROW(vaults.Reserve(1, prizes.last()), server::Refusal);
    // Tries to spend everything the vault has of this coin, though 12.5 of it is reserved by now.
    EXPECT_THROW(vaults.Spend(1, vaults.Find(1, prizes.first()).goods), server::Refusal);

    for (const Goods& prize : prizes) vaults.PayOut(1, prize, kai);
    // The first payout used up the reservation, so the same prize can't be paid twice.
    EXPECT_THROW(vaults.PayOut(1, prizes.first(), kai), server::Refusal);
    EXPECT_EQ(Bag(), bag);
    EXPECT_EQ(Sum("coin-rewards", "in_use") + Sum("item-rewards", "in_use"), 0);
    expectBalancedBooks();
}

TEST_F(VaultServerTest, RefusesGiftsThatThePlayerDoesNotHave) {
    const QList<server::Item> own = State().items.OwnedBy(kai);
    // This piece changes hands before the bag is counted, so that its token is real but no longer
    // the player's, and the move doesn't show in the comparison.
    State().items.Move(own[0], 1);
    const QList<double> bag = Bag();
    // Some gifts are wrong only as a whole: each booster entry asks for 2, which alone would be
    // accepted, but together they ask for 4. The last one names an owned piece twice.
    const std::pair<QString, QString> gifts[] = {
        {"coins", R"("coin":{"amount":-5,"coin_type":"ORVA_NEW"})"},
        {"coins", R"("coin":{"amount":1500.00001,"coin_type":"ORVA_NEW"})"},
        {"coins", R"("coin":{"amount":1.000005,"coin_type":"ORVA_NEW"})"},
        {"coins", R"("coin":{"amount":1,"coin_type":"ZOMI"})"},
        {"boosters", R"("donate_booster":[{"amount":2,"booster_id":1},{"amount":2,"booster_id":1}])"},
        {"boosters", R"("donate_booster":[])"},
        {"tickets", R"("tickets":[{"amount":1,"ticket_token":1}])"},
        {"items", R"("item_tokens":[1])"},
        {"items", QString(R"("item_tokens":[%1])").arg(own[0].token)},
        {"items", QString(R"("item_tokens":[%1,%1])").arg(own[1].token)}};
    for (const auto& [what, fields] : gifts)
        EXPECT_EQ(Donate(what, fields).status, 400) << fields.toStdString();
    // A refused gift must take nothing, not even the entries that were fine by themselves.
    EXPECT_EQ(Bag(), bag);

    SignIn("jin@trovenna.example");
    EXPECT_EQ(DonateCoins("ORVA_NEW", "1").status, 400);
    for (const char* path : {"/guild/vault/1/items", "/guild/vault/1/ranking-donate",
                             "/guild/rewards-setting/1/list", "/guild/rewards-setting/detail/1"})
        EXPECT_EQ(Get(path).status, 400) << path;
}

TEST_F(VaultServerTest, APendingDonationHoldsUpTheNextButNotForGood) {
    // This donation is prepared but not approved, so it doesn't hold up the one after it.
    const Reply stale = DonateCoins("SEKO", "200");
    Approve(DonateCoins("SEKO", "100"));
    for (int attempt = 0; attempt < 2; ++attempt)
        EXPECT_EQ(DonateCoins("SEKO", "1").Message(), "You have a pending transaction");
    // Two attempts are turned away while the approved donation is pending, and the third goes
    // through without anybody having checked the nonce.
    EXPECT_EQ(DonateCoins("SEKO", "1").status, 200);
    EXPECT_FALSE(Arrives(Approve(stale)));
    // Only the 100 has left the purse: the stale 200 came too late, and the last donation of 1 was
    // prepared but never approved.
    EXPECT_EQ(Bag()[1], 140);
}

TEST_F(VaultServerTest, TheMonthsRankingBeginsAnew) {
    EXPECT_EQ(Get("/guild/vault/1/ranking-donate?filterByMonth=false").Data()["total"].toInt(), 23);
    // Seventeen days later another month has begun, so the member has no row in the month's
    // ranking until the next gift.
    clock.Advance(17LL * 24 * 3600 * 1000);
    SignIn(server::SampleGuilds::MemberEmail);
    EXPECT_TRUE(Get("/guild/vault/1/my-ranking-donate?filterByMonth=true").Data().isNull());
    DonateCoins("TALIN_NEW", "2");
    const Reply own = Get("/guild/vault/1/my-ranking-donate?filterByMonth=true");
    EXPECT_EQ(own.Data()["rank_index"].toInt(), 1);
    EXPECT_EQ(own.Data()["talin_donate"].toDouble(), 2);
}

TEST_F(VaultServerTest, OnlyTheMasterKeepsTemplatesAndOnlySoundOnes) {
    const Trovenna::GuildRewardPackageDetail coins{
        .amount = 0.1, .item_type = "COIN", .parent_sub_type = "ORVA_NEW"};
    EXPECT_EQ(AddTemplate("Mine", {coins}).status, 400);
    EXPECT_EQ(Post("/guild/rewards-setting/delete/1").status, 400);

    SignIn(server::SampleGuilds::MasterEmail);
    EXPECT_EQ(AddTemplate("Theirs", {coins}, 2).status, 400);
    EXPECT_EQ(AddTemplate("spring cup", {coins}).status, 400);
    EXPECT_EQ(AddTemplate("Long", QList<Trovenna::GuildRewardPackageDetail>(13, coins)).status, 400);
    // The first reward is sound and the second isn't, which shows that the message counts from 1.
    EXPECT_EQ(
        AddTemplate(
            "Odd",
            {coins,
             {.amount = 1, .item_type = "SKIN", .parent_sub_type = "Storm Guard", .rarity_type = "RARE"}})
            .Message(),
        "Reward 2: there is no such item.");
    // Added as plain doubles, 0.1 three times gives 0.30000000000000004, so the total must be
    // worked out more exactly to equal 0.3.
    for (int n = 13; n <= 24; ++n)
        EXPECT_EQ(AddTemplate(QString("Cup %1").arg(n), {coins, coins, coins}).Data()["coin_num"].toDouble(),
                  0.3);
    // The twelve templates above were accepted, and one more with a new code is too many.
    EXPECT_EQ(AddTemplate("Cup 25", {coins}).status, 400);
    // The search is for "cup 2" in small letters, so it must ignore case to find Cup 20 to Cup 24.
    EXPECT_EQ(Rows("/guild/rewards-setting/1/list?search=cup%202&sort=package_code-desc")
                  .at(0)["package_code"]
                  .toString(),
              "Cup 24");
}

}  // namespace
