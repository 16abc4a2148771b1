/*
 * Follows a horse through lending: offered by its owner Ana, rented by Jin, raced, and returned by
 * either of them or by the clock. SetUp puts the horse into the lending farm, from where Offer, Do
 * and RentToJin take it on by requests, while other steps change the server's state directly. Do
 * signs in as the player it acts for and leaves them signed in, so the requests after it, Status
 * among them, come from that player. Money is read by Coins from the server's accounts, which
 * makes the copies of Ana and Jin good for their ids, addresses and emails only.
 */
#include <QJsonArray>

#include "server/ServerFixture.h"
#include "server/farm/LendingOffice.h"
#include "server/farm/SampleLending.h"
#include "support/Walkover.h"

namespace {

/// Ana has a horse in the farm.
struct ServerLending : ServerFixture {
    void SetUp() override {
        ana = State().accounts.FindByEmail(server::SampleData::Email).value();
        jin = State().accounts.FindByEmail("jin@trovenna.example").value();
        horse = State().horses.OwnedBy(ana.id).first().id;
        State().horses.Move(horse, server::LendingOffice::Farm);
    }

    // The session stays with this player afterwards. Tests rely on that when they post without
    // signing in, and call SignIn when they need Ana's own lists again.
    Reply Do(const server::Account& player, const QString& deal, const QString& body) {
        SignIn(player.email);
        return Post(QString("/lending/%1/%2").arg(horse).arg(deal), body.toUtf8());
    }
    // The prices are the inside of a JSON list: an empty string offers none, and several are
    // parted by commas. A value is an amount of coins for AVAILABLE_PRICING and the owner's
    // percentage for SHARE_REVENUE. An empty target leaves the offer open to everybody.
    Reply Offer(const QString& type, const QString& prices, const QString& target = {}) {
        return Do(ana, "send-to-market",
                  QString(R"({"lending_type":"%1","price_configs":[%2],"target_user":"%3"})")
                      .arg(type, prices, target));
    }
    // With prices this costs Jin 60 coins at once; with shared revenue he pays nothing and Ana
    // gets 60 percent of a prize. A failed ASSERT leaves only this helper, and the test goes on
    // after it.
    void RentToJin(const QString& type) {
        ASSERT_EQ(Offer(type, R"({"day":3,"value":60})").status, 200);
        ASSERT_EQ(Do(jin, "rent", R"({"day":3})").status, 200);
    }
    QString Status() {
        return Get(QString("/lending/%1/details").arg(horse))
            .Data()["lending_info"]["lending_status"]
            .toString();
    }
    double Coins(const server::Account& player) {
        return State().accounts.Balance(player.id, server::Accounts::Purse::InGame, "ORVA_NEW");
    }

    server::Account ana, jin;
    // The horse that Do, Offer and Status act on. A test may set it to another one.
    int horse = 0;
};

}  // namespace

TEST_F(ServerLending, RefusesOffersThatCannotBeKept) {
    // In turn: a price of nothing, two prices for the same number of days, no price, too long a
    // time, a share above 100 percent, and a type that doesn't exist.
    for (const auto& [type, prices] : {std::pair{"AVAILABLE_PRICING", R"({"day":3,"value":0})"},
                                       {"AVAILABLE_PRICING", R"({"day":3,"value":5},{"day":3,"value":9})"},
                                       {"AVAILABLE_PRICING", ""},
                                       {"SHARE_REVENUE", R"({"day":365,"value":5})"},
                                       {"SHARE_REVENUE", R"({"day":3,"value":101})"},
                                       {"GIFT", R"({"day":3,"value":5})"}})
        EXPECT_EQ(Offer(type, prices).status, 400) << type << prices;
    // The offer itself would do, but the horse is Ana's.
    EXPECT_EQ(
        Do(jin, "send-to-market", R"({"lending_type":"SHARE_REVENUE","price_configs":[{"day":3,"value":5}]})")
            .status,
        400);
    // None of the refused offers may have moved the horse out of the farm.
    EXPECT_EQ(Status(), "IN_FARM");
}

TEST_F(ServerLending, AnOfferForOneWalletRefusesAllOthers) {
    const server::Account rin = State().accounts.FindByEmail("rin@trovenna.example").value();
    ASSERT_EQ(Offer("AVAILABLE_PRICING", R"({"day":3,"value":5})", jin.address).status, 200);
    // Rin asks for just what Jin gets two lines later, so the refusal is due to the wallet. Jin in
    // turn is refused four days, as only three were offered.
    EXPECT_EQ(Do(rin, "rent", R"({"day":3})").status, 400);
    EXPECT_EQ(Do(jin, "rent", R"({"day":4})").status, 400);
    EXPECT_EQ(Do(jin, "rent", R"({"day":3})").status, 200);
    EXPECT_EQ(Do(rin, "back-to-farm", R"({"current_status":"BORROWED"})").status, 400);
}

TEST_F(ServerLending, NobodyRentsOnTermsThatHaveChangedSinceTheyReadThem) {
    ASSERT_EQ(Offer("AVAILABLE_PRICING", R"({"day":3,"value":5})").status, 200);
    SignIn(jin.email);
    // More than a check: this is how Jin gets to read the offer at 5. Without it the test wouldn't
    // show that he rents on terms he has seen before.
    EXPECT_EQ(Status(), "LENDING");
    EXPECT_EQ(Do(ana, "back-to-farm", R"({"current_status":"LENDING"})").status, 200);
    ASSERT_EQ(Offer("AVAILABLE_PRICING", R"({"day":3,"value":900})").status, 200);

    // The request names the days but no price, so it can't tell 5 from 900 by itself. The server
    // has to refuse it because the offer is newer than what Jin has read.
    const Reply refusal = Do(jin, "rent", R"({"day":3})");
    EXPECT_EQ(refusal.status, 400);
    EXPECT_TRUE(refusal.Message().contains("not active")) << "or the game doesn't show it";
    EXPECT_EQ(Coins(jin), 1500);
    // Jin is still signed in and reads the offer at 900 here. That is why the same request passes
    // on the next line, so the two can't change places.
    EXPECT_EQ(Status(), "LENDING");
    EXPECT_EQ(Do(jin, "rent", R"({"day":3})").status, 200);
}

TEST_F(ServerLending, RentComesBackOnlyWhenTheOwnerCancels) {
    RentToJin("AVAILABLE_PRICING");
    // The caller names the status they believe the horse to have. Ana still says LENDING though it
    // has been rented, and gets a code of its own instead of a cancelled rental.
    EXPECT_EQ(Do(ana, "back-to-farm", R"({"current_status":"LENDING"})").Json()["code"], "E2001");
    EXPECT_EQ(Do(ana, "back-to-farm", R"({"current_status":"BORROWED"})").status, 200);
    // The owner cancelled, so the 60 went back and both have what they began with.
    EXPECT_EQ(std::pair(Coins(ana), Coins(jin)), std::pair(1500., 1500.));

    RentToJin("AVAILABLE_PRICING");
    EXPECT_EQ(Do(jin, "back-to-farm", R"({"current_status":"BORROWED"})").status, 200);
    // Now the renter gave the horse back early and the rent stays paid: 1500 + 60 for Ana, 1500 -
    // 60 for Jin.
    EXPECT_EQ(std::pair(Coins(ana), Coins(jin)), std::pair(1560., 1440.));
    EXPECT_TRUE(Do(ana, "back-to-farm", R"({"current_status":"BORROWED"})")
                    .Message()
                    .contains("Only horse at market or Share Revenue"));

    RentToJin("SHARE_REVENUE");
    EXPECT_EQ(Do(ana, "back-to-farm", R"({"current_status":"BORROWED"})").status, 200);
    // The sums are those from before this rental, as sharing revenue costs no rent that could be
    // paid back.
    EXPECT_EQ(std::pair(Coins(ana), Coins(jin)), std::pair(1560., 1440.)) << "nobody had paid rent";
}

TEST_F(ServerLending, ARentalEndsByTheClock) {
    RentToJin("SHARE_REVENUE");
    // Stops 1000 milliseconds short of three days. Ending due rentals must still leave the horse
    // with Jin; the rest of the time is left to Pass.
    clock.Advance(3 * server::Day - 1000);
    server::LendingOffice(server->World()).EndDueRentals();
    EXPECT_EQ(State().horses.Find(horse)->renterId, jin.id);
    Pass(1);
    // Jin was the last to sign in, and the history asked for below is Ana's.
    SignIn();
    EXPECT_EQ(Status(), "IN_FARM");
    EXPECT_EQ(Get("/lending/my-lending-profit/history").Data()["total"], 1);
}

TEST_F(ServerLending, ABotsHorseCanBeBorrowedAgain) {
    // From here on the helpers deal with a bot's horse. Its offer is put into the state directly,
    // because no player could sign in and make it.
    horse = State().horses.FreeBots(0).first().id;
    State().horses.Move(horse, server::LendingOffice::Farm);
    State().lendings.AddOffer({.horseId = horse, .sharesPrizes = true, .prices = {{3, 50}}});
    ASSERT_EQ(Do(jin, "rent", R"({"day":3})").status, 200);
    Pass(1);
    clock.Advance(3 * server::Day);
    Pass(1);
    EXPECT_EQ(State().horses.Find(horse)->renterId, 0);
    // Nobody has made a new offer since the first rental ended, so the old one must be open again.
    // Ana is the renter this time.
    EXPECT_EQ(Do(ana, "rent", R"({"day":3})").status, 200);
    EXPECT_EQ(Do(ana, "back-to-farm", R"({"current_status":"BORROWED"})").status, 200);
    // A player's horse would be back in the farm now, but a bot's returns to the market.
    EXPECT_EQ(Status(), "LENDING");
}

TEST_F(ServerLending, WhatTheRenterPutOnTheHorseComesBackToThem) {
    const int anas = State().items.Add({.ownerId = ana.id, .model = "STORM_GUARD_LEG"});
    const int jins = State().items.Add({.ownerId = jin.id, .model = "STORM_GUARD_HEAD"});
    // Counted before one is put on the horse, to tell below whether it was given back.
    const int tonics = State().boosters.Held(jin.id, 10);
    // Ana's piece goes on before the rental and Jin's during it. On return only what is Jin's may
    // come off, and the horse's outfit has to follow.
    State().items.Move(*State().items.Find(anas), horse);
    RentToJin("SHARE_REVENUE");
    State().items.Move(*State().items.Find(jins), horse);
    State().boosters.Equip({0, horse, jin.id, 10, 2, "PLUS", 0});

    ASSERT_EQ(Do(ana, "back-to-farm", R"({"current_status":"BORROWED"})").status, 200);
    EXPECT_EQ(State().items.Find(jins)->horseId, 0);
    EXPECT_EQ(State().boosters.Held(jin.id, 10), tonics);
    EXPECT_EQ(State().items.Find(anas)->horseId, horse);
    EXPECT_FALSE(State().horses.Find(horse)->outfit.contains("STORM_GUARD_HEAD"));
}

TEST_F(ServerLending, OnlyTheRenterRacesTheHorseAndThePrizeIsSplitAlsoWhenTheRentalHasEnded) {
    const server::Race race = Walkover::Open(server->World());
    const auto enter = [&](const server::Account& player) {
        SignIn(player.email);
        return Post(QString("/races/%1/enter").arg(race.id),
                    QString(R"({"horse_id":%1,"gate":1})").arg(horse).toUtf8())
            .status;
    };
    // Ana can't enter the horse while it stands in the lending farm, nor later while Jin has it.
    EXPECT_EQ(enter(ana), 400);
    RentToJin("SHARE_REVENUE");
    const QJsonValue first =
        Get("/user/available-horses?raceId=" + QString::number(race.id)).Data()["records"][0];
    EXPECT_EQ(first["id"], horse);
    EXPECT_EQ(first["own_status"], "LENDING");
    EXPECT_EQ(enter(ana), 400);
    EXPECT_EQ(enter(jin), 200);
    // The clock moves between entry, return and race, so the rental is clearly over before the
    // race is run. The prize is still shared by the terms under which the horse was entered.
    clock.Advance(1000);
    EXPECT_EQ(Do(jin, "back-to-farm", R"({"current_status":"BORROWED"})").status, 200);
    clock.Advance(1000);

    Walkover::Run(server->World(), race.id);
    // Ana's 60 percent come to 60, so the prize was 100 and 40 are left for Jin: 1500 + 40 is the
    // least he can have.
    EXPECT_EQ(Coins(ana), 1560);
    EXPECT_GE(Coins(jin), 1540) << "besides what a best time may bring";
    SignIn();
    EXPECT_EQ(Get("/lending/my-lending-profit/history").Data()["records"][0]["prize_for_owner"][0]["amount"],
              60);

    // Settles the same race again with the horse in second place and without a prize. The jackpot
    // flag is set on the copy handed to SharePrizes and not saved. Were the jackpot shared
    // regardless of place, Ana would get more than her 1560.
    server::Race second = State().races.Find(race.id).value();
    second.jackpot = true;
    State().database.Run("UPDATE entries SET place = 2, prize = 0 WHERE race_id = ?", {race.id});
    server::LendingOffice(server->World()).SharePrizes(second);
    EXPECT_EQ(Coins(ana), 1560) << "the jackpot is the winner's";
}

TEST_F(ServerLending, ASmallPrizeIsSplitToo) {
    ASSERT_EQ(Offer("SHARE_REVENUE", R"({"day":3,"value":50})").status, 200);
    ASSERT_EQ(Do(jin, "rent", R"({"day":3})").status, 200);
    const int race = Walkover::Open(server->World()).id;
    // Each gets 0.003, which is half of 0.006. Amounts this far below a hundredth must not be
    // rounded away.
    State().database.Run("UPDATE races SET prize = 0.012");
    Post(QString("/races/%1/enter").arg(race), QString(R"({"horse_id":%1,"gate":1})").arg(horse).toUtf8());
    Walkover::Run(server->World(), race);
    EXPECT_EQ(Coins(ana), 1500.003);
    EXPECT_EQ(Coins(jin), 1500.003);
}

TEST_F(ServerLending, ARenterCantBindTheHorseForLong) {
    server::Race race = Walkover::Open(server->World());
    // Writes a new closing time into the same race before each attempt, counted from the clock,
    // which stands still in this test. The time stays for the requests that follow.
    const auto enter = [&](qint64 closesIn) {
        race.schedulingAt = clock.Now() + closesIn;
        State().races.Save(race);
        return Post(QString("/races/%1/enter").arg(race.id),
                    QString(R"({"horse_id":%1,"gate":1})").arg(horse).toUtf8())
            .status;
    };
    RentToJin("SHARE_REVENUE");
    // The rental lasts three days, so a race in five days would hold the horse beyond it. One that
    // closes just as the rental ends is still allowed.
    EXPECT_EQ(enter(5 * server::Day), 400);
    // Has to be asked before the next attempt, while the race is still five days away and closed
    // to the rented horse.
    EXPECT_EQ(Get("/user/available-horses?limit=50&raceId=" + QString::number(race.id)).Data()["total"], 4);
    EXPECT_EQ(enter(3 * server::Day), 200);

    EXPECT_EQ(Do(jin, "back-to-farm", R"({"current_status":"BORROWED"})").status, 200);
    // The offer is accepted although the horse is still entered in the race; it is renting that
    // has to wait.
    ASSERT_EQ(Offer("AVAILABLE_PRICING", R"({"day":3,"value":60})").status, 200);
    EXPECT_EQ(Do(jin, "rent", R"({"day":3})").Message(),
              "This offer is not active yet. The horse is still in a race.");
}

TEST_F(ServerLending, ListsTheSampleMarket) {
    // Adds the sample twice, as two starts would. The second must change nothing, or the totals
    // below would grow.
    for (int start = 0; start < 2; ++start) server::SampleLending(server->World()).Add();
    SignIn();
    for (const auto& [list, total] : {std::pair{"market", 120},
                                      {"market?myHorse=true", 2},
                                      {"market?onlyYouCanRent=true", 1},
                                      {"my-asset?lendingStatus=IN_FARM", 3},
                                      {"my-borrow", 1},
                                      {"my-lending", 27},
                                      {"my-lending-profit/active", 25},
                                      {"my-lending-profit/history", 25}})
        EXPECT_EQ(Get(QString("/lending/") + list).Data()["total"], total) << list;
    const auto firstOf = [&](const QString& sort) {
        return Get("/lending/market?sort=" + sort).Data()["records"][0]["horse_id"].toInt();
    };
    // In the sample the newest offer has a lower horse id than the oldest. A list sorted by id in
    // place of date would therefore fail here.
    EXPECT_LT(firstOf("lending_date-desc"), firstOf("lending_date-asc"));
    EXPECT_GT(firstOf("horse_id-desc"), firstOf("horse_id-asc"));
}
