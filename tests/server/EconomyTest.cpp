/*
 * Tests what players own and trade: the shop, boosters, the gear and energy of horses, sales
 * between players and the exchange of currencies. Most tests act through the same requests as the
 * game and then look into the server's state to see that bags and balances agree. Trades take two
 * stages: a request prepares a transaction and returns its nonce, and the deal is carried out
 * later, when the decided transaction is checked. Several tests change the signed-in player
 * midway, and what a request may do or see depends on who that is.
 */
#include "server/ServerFixture.h"
#include "server/economy/Energy.h"

namespace {

using Purse = server::Accounts::Purse;

struct EconomyTest : ServerFixture {
    EconomyTest() { SignIn(); }

    Reply Put(const QString& path, const QString& body = {}) {
        return Call("PUT", "/api/v1" + path, body.toUtf8());
    }
    QJsonArray Records(const QString& path) { return Get(path).Data()["records"].toArray(); }
    QJsonValue Card(int horseId) { return Get(QString("/horse/%1").arg(horseId)).Data(); }
    int IdOf(const QString& name) { return State().accounts.FindByEmail(name + "@trovenna.example")->id; }
    int AnasHorse(int index) { return State().horses.OwnedBy(IdOf("ana"))[index].id; }
    int FreeHelm(int index) {
        return Records("/items/users/weapons?type=HEAD")[index].toObject()["item_token"].toInt();
    }

    Reply Prepare(const QString& deal, int item, double price, const QString& currency) {
        return Post("/item-shops/" + deal,
                    QJsonDocument(QJsonObject{{"token_id", item}, {"price", price}, {"currency", currency}})
                        .toJson());
    }
    // Stands in for the wallet's yes and for the game asking how it went. The first two checks may
    // still find the deal waiting, but the third has to find it done. The owner is looked up by
    // the nonce, so it works whoever is signed in.
    bool Confirm(const Reply& prepared) {
        const QString nonce = prepared.Data()["nonce"].toString();
        auto& transactions = State().transactions;
        transactions.Decide(nonce, true);
        for (int check = 0; check < 2; ++check) transactions.Check(transactions.OwnerOf(nonce), nonce);
        return transactions.Check(transactions.OwnerOf(nonce), nonce) == server::Transactions::Status::Done;
    }
};

}  // namespace

TEST_F(EconomyTest, TheShopFiltersAndSortsItsShelves) {
    // Five offers are less than a page of 20, so each shelf must end on the page asked for. A
    // filter that was ignored would show in the count.
    for (const char* shelf : {"bodyPart=HEAD", "bodyPart=SKIN", "boostType=ENERGY", "boostType=DOPING"})
        EXPECT_EQ(Records(QString("/item-shops?limit=20&page=3&") + shelf).size(), 5) << shelf;

    const QJsonArray found = Records(
        "/item-shops?limit=50&bodyPart=LEG&distributor=USER&rarity=EPIC&sort=price-desc&search=boots");
    // With fewer than two offers the check of the order below would prove nothing.
    ASSERT_GT(found.size(), 1);
    double last = 1e9;
    for (const QJsonValue& offer : found) {
        EXPECT_TRUE(offer["distributor"] == "USER" && offer["item"]["rarity_type"] == "EPIC");
        EXPECT_LE(offer["price"].toDouble(), last);
        last = offer["price"].toDouble();
    }
    EXPECT_TRUE(Records("/item-shops?bodyPart=LEG&yourItems=true").isEmpty());
    EXPECT_EQ(Records("/items/users/ticket?search=gold").size(), 1);
    EXPECT_EQ(Records("/items/users/ticket?search=gold&rarity=RARE").size(), 0);
}

TEST_F(EconomyTest, ASavedBagHoldsForEverWhatItHeld) {
    // Saved bags hold only the numbers of the kinds, so a number must keep its meaning. The ones
    // checked lie at the edges between grades, such as 20 and 21, where an added or removed kind
    // would shift the names.
    for (const auto& [number, name] : {std::pair{1, "Plain Carrot"},
                                       {20, "Plain Stayer Balm"},
                                       {21, "Fine Carrot"},
                                       {60, "Select Stayer Balm"},
                                       {61, "Royal Carrot"},
                                       {90, "Fabled Agility Tonic"}})
        EXPECT_EQ(server::BoosterKind::Of(number).name, name);
    // A number that no kind has must still be listed, as an unknown booster, and not break the
    // bag.
    State().boosters.Give(IdOf("ana"), 5000, 1);
    EXPECT_EQ(Records("/items/users/boost?limit=100&search=unknown").size(), 1) << "of another version";
}

TEST_F(EconomyTest, BoostersArePaidAndStackTo999) {
    for (const char* order : {R"({"shop_id":1,"amount":10})", R"({"shop_id":1,"amount":-1})",
                              R"({"shop_id":2,"amount":900})", R"({"shop_id":5000,"amount":1})"})
        EXPECT_EQ(Post("/booster-shops/buy", order).status, 400) << order;
    // Nine fill the stack to exactly 999, where the ten above would have made 1000. At 1.5 each
    // they cost 13.5, and the refused orders have cost nothing.
    EXPECT_EQ(Post("/booster-shops/buy", R"({"shop_id":1,"amount":9})").status, 200);
    EXPECT_EQ(Get("/booster-shops/check/1").text, "999");
    EXPECT_EQ(State().accounts.Balance(IdOf("ana"), Purse::InGame, "ORVA_NEW"), 1500 - 13.5);
}

TEST_F(EconomyTest, AnItemIsWornByOneHorseOfItsOwner) {
    const int helm = FreeHelm(0), other = FreeHelm(1), horse = AnasHorse(0);
    const auto wear = [&](int item, int on) {
        return Put(QString("/items/%1/horses/%2/weapons").arg(item).arg(on));
    };
    // Horse 1 belongs to somebody else. The codes after it tell apart an item already on another
    // horse and a horse that already wears something in that place.
    EXPECT_EQ(wear(helm, 1).Json()["code"], "NOT_OWNER");
    ASSERT_EQ(wear(helm, horse).status, 200);
    EXPECT_EQ(wear(helm, AnasHorse(1)).Json()["code"], "IN_USE");
    EXPECT_EQ(wear(other, horse).Json()["code"], "SLOT_TAKEN");
    EXPECT_EQ(Prepare("sell", helm, 5, "SEKO").status, 400);

    // This address takes the horse first and the item second, the reverse of the one in wear.
    ASSERT_EQ(Put(QString("/items/%1/horse/%2/change-equipment").arg(horse).arg(other)).status, 200);
    EXPECT_EQ(Card(horse)["weapon_items_equipped"][0]["item_token"], other);
    EXPECT_EQ(State().horses.Find(horse)->outfit, QStringList{State().items.Find(other)->model});
    // The exchanged helm goes back to its owner unworn, which is horse id 0.
    EXPECT_EQ(State().items.Find(helm)->horseId, 0);
}

TEST_F(EconomyTest, DopingsLeaveTheBagAndComeBack) {
    const int horse = AnasHorse(0);
    const QJsonValue choice = Get("/items/users/boost/doping/selection?dopingType=PLUS&limit=6").Data();
    EXPECT_EQ(choice["total"], 14);
    const QJsonValue stack = choice["records"][0];
    // The bag is asked by the kind of booster, while the address below needs the id of the stack;
    // the two ids are not the same thing.
    const auto held = [&] { return State().boosters.Held(IdOf("ana"), stack["boost"]["id"].toInt()); };
    const QString use = QString("/items/%1/horses/%2/boost").arg(stack["id"].toInt()).arg(horse);
    for (const char* body : {R"({"amount":500,"slot_type":"PLUS"})", R"({"amount":-1,"slot_type":"PLUS"})",
                             R"({"amount":1,"slot_type":"TURF","position":9})"})
        EXPECT_EQ(Put(use, body).status, 400) << body;
    ASSERT_EQ(Put(use, R"({"amount":2,"slot_type":"PLUS"})").status, 200);
    EXPECT_EQ(held(), stack["amount"].toInt() - 2);

    // A rival may see that a horse has been given something, but not what.
    SignIn("jin@trovenna.example");
    for (const char* path : {"/lending/%1/details", "/guilds/guild-farms/horses/%1"}) {
        const QJsonValue seen = Get(QString(path).arg(horse)).Data()["horse"];
        EXPECT_EQ(seen["equipped_boost_item"], true);
        EXPECT_TRUE(seen["boost_items_equipped"].toArray().isEmpty()) << "a rival learns no more: " << path;
    }
    EXPECT_TRUE(Card(horse)["boost_items_equipped"].toArray().isEmpty());
    // The owner has to be back before the next lines, since the list that holds the entry's id is
    // empty for anybody else.
    SignIn();

    const QString entry = QString("/items/users/boost/doping/%1/horses/%2")
                              .arg(Card(horse)["boost_items_equipped"][0]["id"].toInt())
                              .arg(horse);
    EXPECT_EQ(Put(entry, R"({"amount":1,"new_boost_id":0,"slot_type":"PLUS"})").status, 400);
    EXPECT_EQ(Card(horse)["boost_items_equipped"].toArray().size(), 1) << "a refused change changes nothing";
    EXPECT_EQ(Call("DELETE", "/api/v1" + entry).status, 200);
    // Removing the doping puts both pieces back into the stack.
    EXPECT_EQ(held(), stack["amount"].toInt());
}

TEST_F(EconomyTest, EnergyComesByTimeByBoosterAndForMoney) {
    const int horse = AnasHorse(6);
    const QString path = QString("/items/horses/%1/energy").arg(horse);
    EXPECT_EQ(Card(horse)["current_energy"], 0);
    // One point of energy takes 15 hours to come back.
    constexpr qint64 Minute = 60 * 1000, Point = 15 * 60 * Minute;
    // Sets the time of full rest one minute more than 99 points away. Two minutes later it is one
    // minute less, so the first point came a minute ago and the next is due in 15 hours less a
    // minute.
    server::Energy::SetRestedAt(State().database, horse, clock.Now() + 99 * Point + Minute);
    clock.Advance(2 * Minute);
    EXPECT_EQ(Card(horse)["remaining_time_to_next_energy"], Point - Minute);
    ASSERT_EQ(Put(path, R"({"pay_for_energy":false,"recover_type":"NOT_FULL"})").status, 200);
    EXPECT_EQ(Card(horse)["current_energy"], 2);
    // The second payment is refused because the horse is already full, so only one charge of 40
    // leaves the balance at 1460.
    for (const int status : {200, 400})
        EXPECT_EQ(Put(path, R"({"pay_for_energy":true,"recover_type":"FULL"})").status, status);
    EXPECT_EQ(Card(horse)["current_energy"], 100);
    EXPECT_EQ(State().accounts.Balance(IdOf("ana"), Purse::InGame, "ORVA_NEW"), 1460);
}

TEST_F(EconomyTest, AnItemIsSoldOnceAndAtItsPrice) {
    const int helm = FreeHelm(0);
    ASSERT_TRUE(Confirm(Prepare("sell", helm, 100, "SEKO")));
    EXPECT_EQ(Prepare("buy", helm, 100, "SEKO").status, 400) << "her own";
    SignIn("jin@trovenna.example");
    EXPECT_EQ(Prepare("buy", helm, 99, "SEKO").status, 400);
    EXPECT_EQ(Prepare("cancel", helm, 100, "SEKO").status, 400);
    // Both purchases are prepared while the helm is on sale. Only one can go through, so the sale
    // has to be looked at again when the second is carried out.
    const Reply first = Prepare("buy", helm, 100, "SEKO"), second = Prepare("buy", helm, 100, "SEKO");
    EXPECT_TRUE(Confirm(first));
    EXPECT_FALSE(Confirm(second));
    EXPECT_EQ(State().accounts.Balance(IdOf("jin"), Purse::Wallet, "SEKO"), 140);
    // She had 240 and gets 95 of the 100 paid; the other 5 are kept back from the seller.
    EXPECT_EQ(State().accounts.Balance(IdOf("ana"), Purse::Wallet, "SEKO"), 335);

    ASSERT_TRUE(Confirm(Prepare("sell", helm, 7, "TALIN")));
    // The request may use the short name of the currency, but the item keeps the full one.
    EXPECT_EQ(State().items.Find(helm)->currency, "TALIN_NEW");
    ASSERT_TRUE(Confirm(Prepare("cancel", helm, 7, "TALIN_NEW")));
    EXPECT_FALSE(State().items.Find(helm)->IsOnSale());
}

TEST_F(EconomyTest, ATransactionThatFailsHalfWayTakesNothing) {
    auto& transactions = State().transactions;
    // Makes the very first check carry out the deal, so the single request below is enough to
    // reach the failure.
    transactions.checksUntilDone = 0;
    transactions.AddKind("doomed", [this](int player, const QByteArray&) {
        // The money moves before the refusal is thrown, so the unchanged 240 at the end shows that
        // the whole step is undone.
        State().accounts.Pay(player, Purse::Wallet, "SEKO", -40);
        throw server::Refusal{400, "It is gone."};
    });
    const QString nonce = transactions.Prepare(IdOf("ana"), "doomed", {});
    transactions.Decide(nonce, true);
    EXPECT_TRUE(
        Post("/item-shops/check-nonce", R"({"nonce":")" + nonce.toUtf8() + R"("})").text.contains("EXPIRED"));
    EXPECT_EQ(State().accounts.Balance(IdOf("ana"), Purse::Wallet, "SEKO"), 240);
}

TEST_F(EconomyTest, OnlyWhatThePlayerHasIsExchanged) {
    // The amounts are put into the body as they stand, so the last is a JSON string and not a
    // number. The purse holds 820.5, which makes 820.51 just too much.
    for (const QByteArray amount : {"820.51", "1e30", "1e300", "-1", "0", "0.000000004", "\"nan\""})
        EXPECT_EQ(Post("/exchange/swap-etoken", R"({"amount":)" + amount + '}').status, 400)
            << amount.constData();
    EXPECT_EQ(Post("/exchange/swap-etoken", R"({"amount":820.4})").status, 200);
    // Compared exactly: plain doubles would leave slightly more than 0.1 of 820.5 less 820.4, so
    // the balance has to be rounded on its way.
    EXPECT_EQ(State().accounts.Balance(IdOf("ana"), Purse::InGame, "TALIN_NEW"), 0.1);
}
