/*
 * Follows one horse through a guild's farm: lent, rented, raced, blacklisted and taken home, with
 * the rights of its owner, its renter, the manager and outsiders checked on the way. Do signs a
 * player in and sends a request over HTTP, while Farm works on the same world directly and leaves
 * the signed-in player as they were. Tests mix the two, using Farm to reach a state quickly and Do
 * where the server's answer matters. Prize tests compare balances from before and after a race,
 * since the accounts don't start at zero.
 */
#include "server/ServerFixture.h"
#include "server/guild/SampleGuilds.h"
#include "server/guild/farm/GuildFarmOffice.h"
#include "server/guild/farm/SampleGuildFarm.h"
#include "support/Walkover.h"

namespace {

/// Ana, a member, has a horse in her guild. Mei manages it, Kai is another member, and Jin is in no guild.
struct ServerGuildFarm : ServerFixture {
    using Office = server::GuildFarmOffice;

    void SetUp() override {
        server::SampleGuilds(server->World()).Add();
        ana = Named("ana"), mei = Named("mei"), kai = Named("kai"), jin = Named("jin");
        horse = State().horses.OwnedBy(ana.id).first().id;
        // Transfer brings the horse into the game, and Put then places it in the farm of guild 1.
        // Each test starts with it there, neither offered nor rented.
        Farm().Transfer(ana.id, horse, Office::Way::In);
        Farm().Put(ana, 1, {horse});
    }
    server::Account Named(const QString& name) {
        return State().accounts.FindByEmail(name + "@trovenna.example").value();
    }
    Office Farm() { return Office(server->World()); }
    QString Status() { return Farm().StallOf(horse).Status(); }

    /// "%1" stands for the horse.
    int Do(const server::Account& player, const QByteArray& method, QString path, QString body = {}) {
        const QString id = QString::number(horse);
        // The player stays signed in after the call, so a bare Get or EnterIt that follows runs in
        // their name.
        SignIn(player.email);
        return Call(method, "/api/v1/guilds" + path.replace("%1", id), body.replace("%1", id).toUtf8())
            .status;
    }
    int Deal(const server::Account& player, const QString& deal, const QString& body = {}) {
        return Do(player, "POST", "/guild-farms/horses/%1/" + deal, body);
    }
    int Put(const server::Account& player, int guildId = 1) {
        // The guild's id fills the path's "%1" here, before Do sees it. The one in the body is
        // left for Do, which puts the horse there.
        return Do(player, "PUT", QString("/%1/to-guild-farm").arg(guildId), R"({"horse_ids":[%1]})");
    }
    void RentToKai() {
        // The manager offers the horse for one day and Kai takes it for that day. No request is
        // sent, so a test that goes on as Kai has to sign him in.
        Farm().Offer(mei, horse, {1});
        Farm().Rent(kai, horse, 1);
    }
    /// A race without rivals. Gives its id.
    int OpenMatch(qint64 closesIn = server::Minute) {
        server::Race race = Walkover::Open(server->World(), 1);
        State().races.SaveBest(race, {horse, 0, 1, 0});  // no reward for a best time comes on top
        // Times are in milliseconds. The default of a minute lies well within a rental of one day,
        // while a test can pass a longer time to reach beyond the rental's end.
        race.schedulingAt = clock.Now() + closesIn;
        State().races.Save(race);
        return race.id;
    }
    int EnterIt(int race) {
        // Enters the horse for whoever is signed in, and gives the status back because some tests
        // expect a refusal.
        return Post(QString("/races/%1/enter").arg(race),
                    QString(R"({"horse_id":%1,"gate":1})").arg(horse).toUtf8())
            .status;
    }
    /// With the rented horse. Gives the race's id.
    int KaiEntersAMatch() {
        const int race = OpenMatch();
        RentToKai();
        // RentToKai signs nobody in, and EnterIt would otherwise act for the player of the last
        // request.
        SignIn(kai.email);
        EXPECT_EQ(EnterIt(race), 200);
        return race;
    }
    double Coins(const server::Account& player, const QString& currency = "TALIN_NEW") {
        return State().accounts.Balance(player.id, server::Accounts::Purse::InGame, currency);
    }

    // Copies made in SetUp. They serve for ids, names and emails, while what changes during a
    // test, such as a balance, is read afresh from State.
    server::Account ana, mei, kai, jin;
    int horse = 0;
};

}  // namespace

TEST_F(ServerGuildFarm, OnlyThoseWhoMayLendAndRent) {
    const QString week = R"({"price_configs":[{"day":7}]})";
    // Refused are an offer without any price, one for zero days, one for 365 days, and one that
    // names the same number of days twice.
    for (const char* days : {"", R"({"day":0})", R"({"day":365})", R"({"day":3},{"day":3})"})
        EXPECT_EQ(Deal(ana, "send-to-market", QString(R"({"price_configs":[%1]})").arg(days)), 400) << days;
    // Kai is a member but neither owns the horse nor manages the guild, so he can't offer it or
    // take it off the market. Ana and Mei each can.
    EXPECT_EQ(Deal(kai, "send-to-market", week), 400);
    EXPECT_EQ(Deal(mei, "send-to-market", week), 200);
    EXPECT_EQ(Deal(kai, "back-to-farm"), 400);
    EXPECT_EQ(Deal(ana, "back-to-farm"), 200);
    // The horse is off the market again, so there is nothing to rent.
    EXPECT_EQ(Deal(kai, "rent", R"({"day":7})"), 400);

    EXPECT_EQ(Deal(ana, "send-to-market", week), 200);
    // Jin is in no guild, and three days were not offered. Kai's next request differs in the
    // number of days alone and succeeds.
    EXPECT_EQ(Deal(jin, "rent", R"({"day":7})"), 400);
    EXPECT_EQ(Deal(kai, "rent", R"({"day":3})"), 400);
    EXPECT_EQ(Deal(kai, "rent", R"({"day":7})"), 200);
    EXPECT_EQ(EnterIt(OpenMatch(300 * server::Day)), 400) << "or the horse is bound for all that time";
    // One renter at a time: Mei, a member too, is refused while Kai has the horse.
    EXPECT_EQ(Deal(mei, "rent", R"({"day":7})"), 400);
    EXPECT_EQ(Deal(jin, "withdraw-from-market"), 400);
    // The renter may give the horse back early. It then stands in the farm and is not offered
    // again by itself.
    EXPECT_EQ(Deal(kai, "withdraw-from-market"), 200);
    EXPECT_EQ(Status(), "GUILD_FARM");
}

TEST_F(ServerGuildFarm, OwnerAndRenterFindTheHorseAmongThoseInAGuild) {
    const auto found = [&](const server::Account& player) {
        SignIn(player.email);
        return Get("/user/horses?ownStatus=IN_GUILD").Data();
    };
    EXPECT_EQ(found(ana)["total"], 1);
    EXPECT_EQ(found(kai)["total"], 0);
    RentToKai();
    // Lending the horse out doesn't take it off Ana's list. Kai now finds the same horse on his,
    // marked as a guild's.
    EXPECT_EQ(found(ana)["total"], 1);
    EXPECT_EQ(found(kai)["records"][0]["own_status"], "GUILD");
    // This still asks as Kai, the last to sign in: a horse he rents is not one he lends.
    EXPECT_EQ(Get("/user/horses?ownStatus=LENDING").Data()["total"], 0);
}

TEST_F(ServerGuildFarm, OnlyItsOwnerTakesARentedHorseOutAndOnlyAFreeOneGoesToTheWallet) {
    const QString one = R"({"horse_ids":[%1]})";
    // Kai doesn't own the horse. Ana does, but a horse in a farm can neither go to the wallet nor
    // be brought in a second time.
    EXPECT_EQ(Do(kai, "PUT", "/%1/withdraw-from-guild"), 400);
    EXPECT_EQ(Do(ana, "POST", "/withdraw-horse", one), 400);
    EXPECT_EQ(Do(ana, "POST", "/add-horse", one), 400);
    RentToKai();
    EXPECT_EQ(Do(mei, "PUT", "/%1/withdraw-from-guild"), 400);
    // The owner's withdrawal succeeds in the middle of the rental and ends it, so Kai can no
    // longer enter the horse. The manager was refused just before.
    EXPECT_EQ(Do(ana, "PUT", "/%1/withdraw-from-guild"), 200);
    EXPECT_FALSE(State().horses.Find(horse)->CanBeEnteredBy(kai.id));
    EXPECT_EQ(Do(kai, "POST", "/withdraw-horse", one), 400);
    EXPECT_EQ(Do(ana, "POST", "/withdraw-horse", one), 200);
    EXPECT_EQ(Put(kai), 400);
}

TEST_F(ServerGuildFarm, OnlyMembersLearnWhatAHorseOfTheFarmIsDopedWith) {
    State().boosters.Equip({0, horse, ana.id, 10, 1, "PLUS", 0});
    // The horse's own page and its page in the farm must agree. Jin, an outsider, learns that
    // something is equipped but gets an empty list of what it is.
    for (const auto& [player, count] : {std::pair{ana, 1}, {kai, 1}, {jin, 0}}) {
        SignIn(player.email);
        const QString id = QString::number(horse);
        for (const QJsonValue& card :
             {Get("/horse/" + id).Data(), Get("/guilds/guild-farms/horses/" + id).Data()["horse"]}) {
            EXPECT_TRUE(card["equipped_boost_item"].toBool());
            EXPECT_EQ(card["boost_items_equipped"].toArray().size(), count) << player.name.toStdString();
        }
    }
}

TEST_F(ServerGuildFarm, ABlacklistedHorseGoesHomeAndStaysOutOfThatGuild) {
    RentToKai();
    // Owning the horse is not enough to blacklist it. The manager may, and the horse goes home at
    // once although it is rented.
    EXPECT_EQ(Do(ana, "PUT", "/1/add/%1/horse-black-list"), 400);
    EXPECT_EQ(Do(mei, "PUT", "/1/add/%1/horse-black-list"), 200);
    EXPECT_EQ(Status(), "IN_FARM");
    // The clock counts milliseconds and the answer seconds, hence the division.
    EXPECT_EQ(Get("/guilds/1/horse-blacklist").Data()["records"][0]["block_since"], clock.Now() / 1000);
    EXPECT_EQ(Put(ana), 400);
    EXPECT_EQ(Do(ana, "GET", "/1/horse-blacklist"), 400);
    EXPECT_EQ(Do(ana, "PUT", "/1/cancel/%1/horse-black-list"), 400);
    EXPECT_EQ(Do(mei, "PUT", "/1/cancel/%1/horse-black-list"), 200);

    // Ana herself is put on the blacklist of guild 2. Guild 1 is not affected and takes her horse,
    // now that it is off the list there.
    State().guilds.Put(server::Guilds::List::Blacklist, 2, ana.id, clock.Now());
    EXPECT_EQ(Put(ana, 2), 400);
    EXPECT_EQ(Put(ana), 200);
}

TEST_F(ServerGuildFarm, ARentalEndsByTheClockOrWhenEitherSideLeaves) {
    RentToKai();
    // One second short of the rental's day, EndDueRentals must leave it alone.
    clock.Advance(server::Day - 1000);
    Farm().EndDueRentals();
    EXPECT_EQ(Status(), "RENTING");
    // This second completes the day. The rental ends as the clock moves, without another call to
    // EndDueRentals.
    Pass(1);
    EXPECT_EQ(Status(), "GUILD_FARM");

    RentToKai();
    // When the renter leaves, the horse stays in the guild's farm. When the owner leaves, it goes
    // home with her.
    Farm().SendHome(1, kai.id);
    EXPECT_EQ(Status(), "GUILD_FARM");
    RentToKai();
    Farm().SendHome(1, ana.id);
    EXPECT_EQ(Status(), "IN_FARM");
}

TEST_F(ServerGuildFarm, APrizeIsSplitByTheSharesAndTheRaceCountsForTheGuild) {
    const int race = KaiEntersAMatch();
    const server::Guild before = State().guilds.Find(1);
    const double anas = Coins(ana), kais = Coins(kai), guilds = State().guilds.Revenue(1, "TALIN_NEW");
    Walkover::Run(server->World(), race);
    // The win is worth 100, which an owner racing alone gets whole. Here 40 go to the owner, 30 to
    // the renter and 20 to the guild.
    EXPECT_EQ(Coins(ana) - anas, 40);
    EXPECT_EQ(Coins(kai) - kais, 30);
    EXPECT_EQ(State().guilds.Revenue(1, "TALIN_NEW") - guilds, 20);
    EXPECT_EQ(State().guilds.Find(1).career.first, before.career.first + 1);
    EXPECT_GT(State().guilds.Find(1).experience, before.experience);

    const QJsonValue lending =
        Get(QString("/guilds/guild-farms/horses/%1").arg(horse)).Data()["lending_info"];
    // The horse's page tells the guild's part of 20, not the whole prize.
    EXPECT_EQ(lending["revenue"][0]["amount"], 20);
    EXPECT_EQ(lending["career"]["first_count"], 1);

    const double anasOrva = Coins(ana, "ORVA_NEW");
    server::Race second = State().races.Find(race).value();
    // The flag is set on this local copy, which SharePrizes gets directly, while the entry's place
    // is rewritten in the database. The same race is so settled again as a jackpot race in which
    // the horse came second.
    second.jackpot = true;
    State().database.Run("UPDATE entries SET place = 2 WHERE race_id = ?", {race});
    Farm().SharePrizes(second);
    EXPECT_EQ(Coins(ana, "ORVA_NEW"), anasOrva) << "the jackpot is the winner's";
}

TEST_F(ServerGuildFarm, WhatTheOwnerWinsAloneIsNotSharedThoughARenterHadEnteredTheHorse) {
    const int race = KaiEntersAMatch();
    // An entry can't be cancelled until this time has passed.
    clock.Advance(server::RaceGates::CancelLock);
    ASSERT_EQ(Call("DELETE", QString("/api/v1/races/%1/cancel").arg(race)).status, 200);
    // The horse has to leave the farm first, as one that stands there can't go to the wallet. From
    // here on neither the guild nor Kai has a part in it.
    Farm().TakeOut(ana, horse);
    Farm().Transfer(ana.id, horse, Office::Way::Out);
    SignIn();
    ASSERT_EQ(EnterIt(race), 200);
    const double anas = Coins(ana);
    Walkover::Run(server->World(), race);
    EXPECT_EQ(Coins(ana) - anas, 100);
}

TEST_F(ServerGuildFarm, AnEnteredHorseIsNotExpelledAndTheSharesOfItsEntryOutlastTheGuild) {
    const int race = KaiEntersAMatch();
    // The master changes the shares after the entry was made. The race still pays 40 and 30 at the
    // end, so an entry keeps the shares it was made under.
    EXPECT_EQ(Do(Named("gil"), "PUT", "/1/profit-percentage",
                 R"({"profit_guild":90,"profit_owner":0,"profit_renter":0})"),
              200);
    clock.Advance(1000);
    // The rental ends but Kai's entry stands. Until the race is over the horse can't be sent out
    // of the guild, and it can be offered but not rented.
    Farm().EndRental(mei, horse);
    EXPECT_EQ(Do(mei, "PUT", "/%1/withdraw-from-guild"), 400);
    Farm().Offer(mei, horse, {1});
    EXPECT_EQ(Deal(mei, "rent", R"({"day":1})"), 400) << "it still runs for Kai";
    EXPECT_EQ(Status(), "ON_MARKET");

    clock.Advance(1000);

    EXPECT_EQ(Do(Named("gil"), "POST", "/1/disband"), 200);
    const double anas = Coins(ana), kais = Coins(kai);
    Walkover::Run(server->World(), race);
    EXPECT_EQ(Coins(ana) - anas, 40);
    EXPECT_EQ(Coins(kai) - kais, 30);
}

TEST_F(ServerGuildFarm, ListsAreFilteredAndSorted) {
    // Takes Ana's horse out of the farm, so that the counts below are those of the sample farm.
    State().guildHorses.Remove(horse);
    server::SampleGuildFarm(server->World()).Add();
    SignIn(kai.email);
    const auto total = [&](const QString& list) { return Get("/guilds/" + list).Data()["total"].toInt(); };
    const auto column = [&](const QString& sort, const char* part, const char* key) {
        QVariantList values;
        // The limit of 60 brings the whole farm in one page, so the order is checked across all of
        // it and not just its beginning.
        for (const QJsonValue row :
             Get("/guilds/guild-farms/1?limit=60&sort=" + sort).Data()["records"].toArray())
            values << row[part][key].toVariant();
        return values;
    };

    EXPECT_EQ(total("my-horses/available"), 25);
    EXPECT_EQ(total("my-horses"), 12);
    EXPECT_EQ(total("guild-farms/my-horses?status=IN_FARM"), 12);
    // Without a status the list joins the 12 horses at home with the player's own in the farm.
    EXPECT_EQ(total("guild-farms/my-horses"), 12 + total("guild-farms/1?myHorse=true"));
    EXPECT_EQ(total("guild-farms/1?status=ON_MARKET"), 15);
    EXPECT_EQ(total("guild-farms/1?region=TOKYO") + total("guild-farms/1?region=SEOUL"), 60);
    EXPECT_EQ(total("guild-farms/1?search=alpine%20anthem"), 1);
    EXPECT_TRUE(std::ranges::is_sorted(column("gh.name-asc", "horse", "name"), {}, &QVariant::toString));
    // Counts are compared as numbers, since as text "10" would come before "9". Equal neighbours
    // are allowed.
    EXPECT_TRUE(std::ranges::is_sorted(column("rank-desc", "career", "first_count"), std::greater(),
                                       [](const QVariant& count) { return count.toInt(); }));
}
