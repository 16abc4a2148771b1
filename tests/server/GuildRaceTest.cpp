/*
 * Takes races that a guild holds through creation, cancelling, running and disbanding, and checks
 * after each where the coins, boosters and pieces are. SetUp fills the vault with known amounts
 * and signs in the master. Tests then vary the race from Wish, send it with Create and read the
 * vault through Held. Prizes leave the vault when the race is created, while extra rewards stay
 * there marked as in use until the race is over. Much here is simple arithmetic on the starting
 * amounts, so changing SetUp or Wish changes the expected numbers too.
 */
#include "server/ServerFixture.h"
#include "server/guild/SampleGuilds.h"

namespace {

struct GuildRaceServerTest : ServerFixture {
    using Goods = server::Goods;
    // Several paths below have the guild's id written out as 1, so this has to be the same guild.
    static constexpr int Guild = server::SampleGuilds::FirstGuild;

    void SetUp() override {
        server::SampleGuilds(server->World()).Add();
        SignIn(server::SampleGuilds::MasterEmail);
        piece = State().items.Add({.model = "STORM_GUARD_HEAD"});
        // The vault starts with 200 ORVA, 25 TALIN, one piece and 5 boosters.
        for (const Goods& goods :
             {Orva(200), Goods::OfCoins("TALIN_NEW", 25), Goods::OfPiece(piece), Tonics(5)})
            State().vaults.Give(Guild, goods);
    }
    // An amount of 0 is used where the goods merely tell Held what to look up.
    static Goods Orva(double amount) { return Goods::OfCoins("ORVA_NEW", amount); }
    static Goods Tonics(int amount) {
        return Goods::OfBoosters(server::BoosterKind::All().first().id, amount);
    }

    /// With a fee of 30, a prize pool of 50, the piece for the winner, and 2 boosters and 10.5 ORVA for the
    /// fourth.
    Trovenna::GuildCreateRaceSettings Wish() const {
        Trovenna::GuildCreateRaceSettings race{{.course = "TOKYO",
                                                .distance = 1000,
                                                .field_type = "DIRT",
                                                .name = "Our Cup",
                                                .start_type = "START_AFTER_OPEN",
                                                .finished_after = 1,
                                                .min_gate = 2,
                                                .max_gate = 4,
                                                .prize = QList<Trovenna::PrizeInfo>{{1, 40}, {4, 10}},
                                                .race_class = "FREE_STYLE"}};
        race.rewards = {{1, {.item_ids = {piece}}},
                        {4, {.boosters = {{2, Tonics(0).id}}, .coins = {{10.5, "ORVA_NEW"}}}}};
        return race;
    }
    Reply Create(const Trovenna::GuildCreateRaceSettings& race) {
        return Post("/guild/races/create/1", engine::WriteRecord(race));
    }
    QJsonArray Listed(const QString& status) {
        return Get("/guild/races/1/list?status=" + status).Data()["records"].toArray();
    }
    // A guild holds one race at a time, so the first open one is the one meant. There must be one,
    // as the list is not checked for being empty.
    int Open() { return Listed("OPEN").first()["id"].toInt(); }
    /// What lies there, and how much of it is in use.
    std::pair<double, double> Held(const Goods& which) {
        const server::Holding held = State().vaults.Find(Guild, which);
        return {held.goods.amount, held.inUse};
    }
    double MastersOrva() {
        // Asks for whoever is master at the moment. Tests use it to see that what comes back from
        // a race goes to the vault and not into the master's own purse.
        return State().accounts.Balance(State().guilds.MasterOf(Guild), server::Accounts::Purse::InGame,
                                        "ORVA_NEW");
    }

    int piece = 0;
};

}  // namespace

TEST_F(GuildRaceServerTest, OnlyTheMasterChangesAndOnlyMembersRead) {
    // The manager may read but change nothing. Jin, who is in no guild, may not even read.
    for (const auto& [email, readStatus] :
         {std::pair{server::SampleGuilds::ManagerEmail, 200}, {"jin@trovenna.example", 400}}) {
        SignIn(email);
        EXPECT_EQ(Create(Wish()).status, 400);
        EXPECT_EQ(Post("/guild/races/participation/conditions/1", "{}").status, 400);
        EXPECT_EQ(
            Post("/guild/vault/deposit-vault/guild-revenue/1", R"([{"total":1,"type_item":"ORVA_NEW"}])")
                .status,
            400);
        EXPECT_EQ(Post("/guild/vault/deposit-vault/guild-revenue/1/1/ORVA_NEW").status, 400);
        for (const char* path : {"1/list", "participation/conditions/1", "creation-limit/1"})
            EXPECT_EQ(Get(QString("/guild/races/") + path).status, readStatus) << path;
    }
}

TEST_F(GuildRaceServerTest, ARefusalLeavesNothingBehind) {
    // The first wish asks for too much: a pool of 160, the fee of 30 and 10.5 set aside make 200.5
    // of the 200 ORVA there. The others reward a fifth place among four gates, give a negative
    // number of boosters, and promise the one piece twice.
    const std::function<void(Trovenna::GuildCreateRaceSettings&)> faults[] = {
        [](auto& race) { race.prize->first().value = 150; },
        [](auto& race) { race.rewards->last().position = 5; },
        [](auto& race) { race.rewards->last().value.boosters.first().amount = -2; },
        [this](auto& race) { race.rewards->last().value.item_ids << piece; }};
    for (const auto& spoil : faults) {
        auto race = Wish();
        spoil(race);
        EXPECT_EQ(Create(race).status, 400);
    }
    const double revenue = State().guilds.Revenue(Guild, "ORVA_NEW");
    // The first deposit could be paid and the second could not. Neither may happen, so the revenue
    // and the vault are both compared afterwards.
    EXPECT_EQ(Post("/guild/vault/deposit-vault/guild-revenue/1",
                   R"([{"total":1,"type_item":"ORVA_NEW"},{"total":1e9,"type_item":"TALIN_NEW"}])")
                  .status,
              400);
    EXPECT_EQ(State().guilds.Revenue(Guild, "ORVA_NEW"), revenue);
    EXPECT_EQ(Held(Orva(0)), std::pair(200., 0.));
    EXPECT_TRUE(Listed("OPEN").isEmpty());
}

TEST_F(GuildRaceServerTest, ACancelledRaceGivesBackToTheVault) {
    auto race = Wish();
    // In this region the fee is paid in TALIN and takes all 25, which leaves the ORVA to the
    // prizes alone.
    race.course = "SEOUL";
    const Goods talin = Goods::OfCoins("TALIN_NEW", 0);
    ASSERT_EQ(Create(race).status, 200);
    EXPECT_EQ(Create(Wish()).Message(), "Your guild can hold one race at a time.");
    // The pool of 40 and 10 has left the vault, 200 - 50 = 150. The fourth's 10.5 still lie there
    // but are in use.
    EXPECT_EQ(Held(Orva(0)), std::pair(150., 10.5));
    // A cancellation ordered from the server gives the fee back as well. When the master cancels,
    // below, the prizes return but the fee is lost.
    Order(QString("/races/%1/cancel").arg(Open()));
    EXPECT_EQ(Held(talin).first, 25);

    ASSERT_EQ(Create(race).status, 200);
    Post("/user-created/race/cancel/" + QString::number(Open()));
    EXPECT_EQ(Held(talin).first, 0);
    EXPECT_EQ(Held(Orva(0)), std::pair(200., 0.));
    EXPECT_EQ(MastersOrva(), 1500);
    EXPECT_EQ(Listed("CLOSED").size(), 2);

    // The vault has no TALIN left, yet a race without a prize pool can still be created.
    race.prize.reset();
    ASSERT_EQ(Create(race).status, 200);
    Order(QString("/races/%1/cancel").arg(Open()));
    // No race is running now, so the refusal comes from the day's limit: cancelled races count
    // towards it.
    EXPECT_EQ(Create(race).Message(), "Your guild has reached today's limit of races in this region.");
}

TEST_F(GuildRaceServerTest, TheRightToCancelGoesWithTheMastery) {
    ASSERT_EQ(Create(Wish()).status, 200);
    const QString cancel = "/user-created/race/cancel/" + QString::number(Open());
    const int heir = State().accounts.FindByEmail(server::SampleGuilds::MemberEmail)->id;
    ASSERT_EQ(Post(QString("/guilds/%1/cede-to/%2/master-guild").arg(Guild).arg(heir)).status, 200);

    // The former master is still signed in and created this race, but the right belongs to whoever
    // is master now.
    EXPECT_EQ(Post(cancel).Message(), "Only the guild's master may do this.");
    SignIn(server::SampleGuilds::MemberEmail);
    EXPECT_EQ(Post(cancel).status, 200);
}

TEST_F(GuildRaceServerTest, WhatNoHorseWinsStaysInTheVault) {
    ASSERT_EQ(Create(Wish()).status, 200);
    const int race = Open();
    // Two horses meet the minimum of two gates, so the race is run, but there will be no fourth
    // place to reward.
    server->World().calendar.Gates().Fill(*State().races.Find(race), 2, clock.Now());
    for (int step = 0; step < 4; ++step) Order(QString("/races/%1/next").arg(race));

    const QList<server::Entry> entries = State().races.Entries(race);
    ASSERT_EQ(entries.size(), 2);
    EXPECT_EQ(State().items.Find(piece)->ownerId,
              std::ranges::find(entries, 1, &server::Entry::place)->ownerId);
    EXPECT_EQ(Held(Goods::OfPiece(piece)), std::pair(0., 0.));
    EXPECT_EQ(Held(Tonics(0)), std::pair(5., 0.));
    // The vault is short of the fee of 30 and the winner's 40, which leaves 130. The 10 and the
    // 10.5 meant for a fourth place are free again, as are the boosters.
    EXPECT_EQ(Held(Orva(0)), std::pair(200. - 30 - 40, 0.));
    EXPECT_EQ(MastersOrva(), 1500);
}

TEST_F(GuildRaceServerTest, TheGateCountsThePlayersHorsesInTheGuild) {
    ASSERT_EQ(Create(Wish()).status, 200);
    EXPECT_EQ(Post("/guild/races/participation/conditions/1", R"({"horses_in_guild":-1})").status, 400);
    Post("/guild/races/participation/conditions/1", R"({"horses_in_guild":1})");

    const QList<server::Horse> horses = State().horses.OwnedBy(SignIn().Data()["user_id"].toInt());
    // Gate and horse are sent as text here, which the server takes as well as numbers.
    const QByteArray entry = QString(R"({"gate":"1","horse_id":"%1"})").arg(horses.first().id).toUtf8();
    const QString gate = QString("/races/%1/enter").arg(Open());
    EXPECT_EQ(Post(gate, entry).status, 400);
    // The last horse joins the guild while the first is entered: the condition counts the player's
    // horses in the guild and doesn't ask for the entered one to be among them.
    State().guildHorses.Save({.horseId = horses.last().id, .guildId = Guild});
    EXPECT_EQ(Post(gate, entry).status, 200);
}

TEST_F(GuildRaceServerTest, TheLastCoinsPayTheEntryAndComeBackWhenTheGuildIsDisbanded) {
    auto wish = Wish();
    wish.entry_fee = 0.1;
    wish.prize = QList<Trovenna::PrizeInfo>{{1, 0.2}};
    ASSERT_EQ(Create(wish).status, 200);
    const int race = Open();

    const int player = SignIn().Data()["user_id"].toInt();
    const auto purse = server::Accounts::Purse::InGame;
    const auto balance = [&] { return State().accounts.Balance(player, purse, "ORVA_NEW"); };
    // Brings the balance to 1000 and then down to 0.05 on purpose. In plain doubles, 1000 - 999.95
    // + 0.05 falls just short of 0.1, so the entry below would be refused if such remainders were
    // kept.
    State().accounts.Pay(player, purse, "ORVA_NEW", 1000 - balance());
    State().accounts.Pay(player, purse, "ORVA_NEW", -999.95);
    const QByteArray entry =
        QString(R"({"gate":"1","horse_id":"%1"})").arg(State().horses.OwnedBy(player).first().id).toUtf8();
    const QString gate = QString("/races/%1/enter").arg(race);
    EXPECT_EQ(Post(gate, entry).Message(), "Your balance is too low.");
    State().accounts.Pay(player, purse, "ORVA_NEW", 0.05);
    ASSERT_EQ(Post(gate, entry).status, 200);
    // Exactly zero is expected, with no remainder from the sums before.
    EXPECT_EQ(balance(), 0);

    SignIn(server::SampleGuilds::MasterEmail);
    ASSERT_EQ(Post("/guilds/1/disband").status, 200);
    // Disbanding cancels the open race, and the player gets the entry fee of 0.1 back in full.
    EXPECT_EQ(State().races.Find(race)->status, server::RaceStatus::Cancel);
    EXPECT_EQ(balance(), 0.1);
}
