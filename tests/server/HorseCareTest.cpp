/*
 * Checks what an owner can do with a horse: spend and take back points, level it up and name it.
 * The constructor signs in and puts one horse into a known condition, and the tests then send
 * requests under its path. What the server made of them is read back through Detail and Coins,
 * since the horse kept here is a copy that requests don't change.
 */
#include "ServerFixture.h"
#include "server/profile/SampleStable.h"
#include "support/Walkover.h"

struct HorseCareTest : ServerFixture {
    // The numbers leave narrow room on purpose: a speed of 98 takes two more points but not three,
    // as 101 would be too much, and five points are there to spend. An experience of 130 pays for
    // one level and not for two. Train writes the copy back to the server.
    HorseCareTest() {
        horse = State().horses.OwnedBy(SignIn().Data()["user_id"].toInt()).first();
        path = "/horse/" + QString::number(horse.id);
        horse.stats[server::Horse::Speed] = 98;
        horse.experience = 130;
        State().horses.Train(horse, {.unspent = 5});
    }
    QJsonValue Detail() { return Get(path).Data(); }
    double Coins() {
        return State().accounts.Balance(horse.ownerId, server::Accounts::Purse::InGame, "ORVA_NEW");
    }

    server::Horse horse;
    QString path;
};

TEST_F(HorseCareTest, PointsAreSpentWholeOrNotAtAll) {
    // In the first body the 4 points for IQ would fit, but 4 + 2 is more than the 5 there are.
    // That 5 still remain afterwards shows that no part of a refused list was carried out.
    for (const QByteArray body :
         {R"([{"stats_type":"IQ","point":4},{"stats_type":"SPIRIT","point":2}])",
          R"([{"stats_type":"SPEED","point":3}])", R"([{"stats_type":"IQ","point":-1}])",
          R"([{"stats_type":"LUCK","point":1}])", "[]"})
        EXPECT_EQ(Post(path + "/update-stats", body).status, 400) << body.data();
    EXPECT_EQ(Detail()["stats_point_remain"], 5);
    // Nothing has been spent yet, so there is nothing to take back and the request is refused.
    EXPECT_EQ(Post(path + "/reset-stats").status, 400);

    EXPECT_EQ(Post(path + "/update-stats", R"([{"stats_type":"SPEED","point":2}])").status, 200);
    EXPECT_EQ(Detail()["list_horse_stats"][0]["current_value"], 100);
    // The initial value stays at 98 while points are on top of it, and it is what a reset returns
    // to.
    EXPECT_EQ(Detail()["list_horse_stats"][0]["init_value"], 98);
    EXPECT_EQ(Post(path + "/reset-stats").status, 200);
    EXPECT_EQ(Detail()["list_horse_stats"][0]["current_value"], 98);
    EXPECT_EQ(Detail()["stats_point_remain"], 5);
}

TEST_F(HorseCareTest, PointsCountInARaceUntilItTakesNoMoreHorses) {
    const int race = Walkover::Open(server->World()).id;
    const QString entry = QString(R"({"horse_id":%1,"gate":1})").arg(horse.id);
    ASSERT_EQ(Post(QString("/races/%1/enter").arg(race), entry.toUtf8()).status, 200);
    const QByteArray twoPoints = R"([{"stats_type":"SPEED","point":2}])";
    EXPECT_EQ(Detail()["in_race_live"], false);
    EXPECT_EQ(Post(path + "/update-stats", twoPoints).status, 200);

    // Moves the race on, after which it counts as live. The points were spent after entering, so
    // the entry must show 100 and not the 98 from the time of entry.
    Order(QString("/races/%1/next").arg(race));
    EXPECT_EQ(Detail()["in_race_live"], true);
    EXPECT_EQ(State().races.Entries(race).first().stats[server::Horse::Speed], 100);
    EXPECT_EQ(Post(path + "/reset-stats").status, 400);
}

TEST_F(HorseCareTest, NobodyRentsAHorseThatIsWeakerThanItsOfferSaid) {
    ASSERT_EQ(Post(path + "/update-stats", R"([{"stats_type":"SPEED","point":2}])").status, 200);
    State().horses.Move(horse.id, "LENDING");
    State().lendings.AddOffer({.horseId = horse.id});
    EXPECT_EQ(Post(path + "/reset-stats").status, 400);
    // Only the offer goes; the horse stays in the lending farm. So it is the offer that forbids
    // the reset, not the place.
    State().lendings.RemoveOffer(horse.id);
    EXPECT_EQ(Post(path + "/reset-stats").status, 200);
}

TEST_F(HorseCareTest, ALevelCostsExperienceAndMoney) {
    const double coins = Coins();
    EXPECT_EQ(Post("/user" + path + "/level-up").status, 200);
    // The first level took 100 of the 130 experience, and the 30 left don't pay for another.
    // Points rise from 5 to 8, and the fee of 10 is taken once.
    EXPECT_EQ(Post("/user" + path + "/level-up").status, 400);
    EXPECT_EQ(Detail()["level"]["level"], 2);
    EXPECT_EQ(Detail()["level"]["total_exp"], 30);
    EXPECT_EQ(Detail()["stats_point_remain"], 8);
    EXPECT_EQ(Coins(), coins - 10);
}

TEST_F(HorseCareTest, OfAllFarmsOnlyTheGuildsLetsAHorseLevelUp) {
    // The guild's farm has to come last, since success uses up the experience. As it does succeed,
    // the two refusals before it can't have been for want of experience.
    for (const auto& [farm, status] : {std::pair{"LENDING", 400}, {"SPECIAL", 400}, {"GUILD", 200}}) {
        State().horses.Move(horse.id, farm);
        EXPECT_EQ(Post("/user" + path + "/level-up").status, status) << farm;
    }
}

TEST_F(HorseCareTest, NamesAreUniqueAndOnlyTheOwnerGivesThem) {
    const double coins = Coins();
    // Put in lower case, the name of horse 1 must still count as taken, so names are compared
    // without regard to case.
    const QByteArray taken = State().horses.Find(1)->name.toLower().toUtf8();
    for (const QByteArray& name : {taken, QByteArray("ab"), QByteArray("a  b"), QByteArray("<b>old")})
        EXPECT_EQ(Post(path + "/update-name", R"({"name":")" + name + R"("})").status, 400) << name.data();
    // The name itself would do; it is refused because the horse belongs to somebody else.
    EXPECT_EQ(Post("/horse/1/update-name", R"({"name":"Stolen"})").status, 400);
    EXPECT_EQ(Coins(), coins);
    EXPECT_EQ(Post(path + "/update-name", R"({"name":"Fresh Name"})").status, 200);
    EXPECT_EQ(Coins(), coins - 50);
}

TEST_F(HorseCareTest, TheSampleStableCostsNothingAndComesOnce) {
    const double coins = Coins();
    // The second round must add nothing, or the totals below would be higher than 55.
    for (int i = 0; i < 2; ++i) server::SampleStable(server->World()).Add();
    EXPECT_EQ(Coins(), coins);
    const auto total = [this](const QString& query) {
        return Get("/user/horses?" + query).Data()["total"].toInt();
    };
    EXPECT_EQ(total("ownStatus=OWNER"), 55);
    EXPECT_EQ(total("ownStatus=LENDING"), 0);
    // Both regions together make up the whole stable, so the filter neither loses a horse nor
    // counts one twice.
    EXPECT_EQ(total("region=TOKYO") + total("region=SEOUL"), 55);
    // The text is "ning glo" once decoded: a search matches inside the name, even across a space.
    EXPECT_EQ(total("search=ning%20glo"), 1);
}
