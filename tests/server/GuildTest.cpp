/*
 * Puts guild requests to a running server and checks them by their replies and by the state behind
 * them. SetUp fills the world with the sample guilds, which is where the names and totals expected
 * here come from. Requests act for whoever signed in last, so each test signs in first and
 * switches account where the role matters.
 */
#include "server/ServerFixture.h"
#include "server/guild/SampleGuilds.h"

namespace {

struct ServerGuilds : ServerFixture {
    using Samples = server::SampleGuilds;

    void SetUp() override { Samples(server->World()).Add(); }

    // Starts from a complete guild and lays the changes over it key by key, so a test names just
    // what differs. The picture is taken from the server's own list of logos, because an address
    // from elsewhere is refused.
    Reply Found(const QJsonObject& changes) {
        QJsonObject guild{{"avatar", Get("/guilds/guild-master-data").Data()["logos"][0]},
                          {"description", QString(50, 'x')},
                          {"guild_tag", "NEW"},
                          {"name", "New Ones"},
                          {"need_approval", false},
                          {"total_race", 0}};
        for (const QString& key : changes.keys()) guild[key] = changes[key];
        return Post("/guilds", QJsonDocument(guild).toJson());
    }
    // The guild is fixed at 1, so whoever is signed in decides whether the reply is about rights
    // or about the numbers.
    Reply Share(int guild, int owner, int renter) {
        const QJsonObject shares{{"profit_guild", guild}, {"profit_owner", owner}, {"profit_renter", renter}};
        return Call("PUT", "/api/v1/guilds/1/profit-percentage", QJsonDocument(shares).toJson());
    }
    QString FirstListed(const QString& query) {
        return Get("/guilds/guilds-list?" + query).Data()["records"][0]["name"].toString();
    }
};

TEST_F(ServerGuilds, AreSearchedAndSorted) {
    SignIn();
    EXPECT_EQ(Get("/guilds/guilds-list").Data()["total"], 23);
    EXPECT_EQ(FirstListed("sort=created-desc"), "First Timers");
    EXPECT_EQ(FirstListed("sort=created-asc"), "Morning Riders");
    EXPECT_EQ(FirstListed("sort=name-asc"), "Apple Thieves");
    EXPECT_EQ(FirstListed("sort=name-desc"), "Winter Canter");
    // The text "7fl" doesn't occur in "Seven Furlongs", so a search has to look at more than the
    // name.
    EXPECT_EQ(FirstListed("search=7fl"), "Seven Furlongs");
    // Without records the JSON lookups give an undefined value and toString an empty string, so ""
    // means that nothing was found.
    EXPECT_EQ(FirstListed("myHorse=true"), "");
    const int ana = State().accounts.FindByEmail(server::SampleData::Email)->id;
    State().guildHorses.Save({.horseId = State().horses.OwnedBy(ana).first().id, .guildId = 1});
    EXPECT_EQ(FirstListed("myHorse=true"), "Morning Riders");
}

TEST_F(ServerGuilds, FoundingIsCheckedAndPaidForOnce) {
    const int jin = SignIn("jin@trovenna.example").Data()["user_id"].toInt();
    // Each entry spoils one field of a guild that would otherwise pass, so a refusal can be put
    // down to that field.
    const QJsonObject faults[] = {{{"name", "night gallop"}},
                                  {{"name", "<b>Bold"}},
                                  {{"guild_tag", "han"}},
                                  {{"guild_tag", "LONG"}},
                                  {{"description", "Short"}},
                                  {{"total_race", -1}},
                                  {{"avatar", "https://elsewhere.example/spy.png"}}};
    for (const QJsonObject& fault : faults)
        EXPECT_EQ(Found(fault).status, 400) << qPrintable(fault.keys()[0]);

    // Numbers are taken for name and tag and come back as text. That it works at all also shows
    // that the seven refusals left Jin without a guild.
    const int id = Found({{"name", 123}, {"guild_tag", 456}}).Data().toInt();
    EXPECT_EQ(Get(QString("/guilds/information/%1").arg(id)).Data()["name"], "123");
    EXPECT_EQ(Get("/user/information").Data()["role_in_guild"], "MASTER");
    EXPECT_EQ(Found({}).Message(), "You are already in a guild.");
    // By now there were seven refusals, one founding and one more refusal. Less than 1400 would be
    // left if a refused request cost anything.
    EXPECT_EQ(State().accounts.Balance(jin, server::Accounts::Purse::InGame, "ORVA_NEW"), 1400);
}

TEST_F(ServerGuilds, OnlyTheMasterEditsSharesAndUpgrades) {
    SignIn(Samples::ManagerEmail);
    for (const Reply& reply : {Post("/guilds/1"), Share(30, 30, 30), Post("/guilds/1/upgrade-level")})
        EXPECT_EQ(reply.Message(), "Only the guild's master may do this.");

    SignIn(Samples::MasterEmail);
    EXPECT_EQ(Post("/guilds/2/upgrade-level").Message(), "You are not a member of this guild.");
    // 31 + 30 + 30 makes 91, one more than the 30, 30, 30 above. The next line makes 90 again, so
    // there it is the negative share that counts.
    EXPECT_EQ(Share(31, 30, 30).status, 400);
    EXPECT_EQ(Share(-10, 50, 50).status, 400);
    // Read before the first upgrade: the second one is refused, so the difference must be 1000 and
    // not 2000.
    const double revenue = State().guilds.Revenue(1, "ORVA_NEW");
    EXPECT_EQ(Post("/guilds/1/upgrade-level").status, 200);
    EXPECT_EQ(Post("/guilds/1/upgrade-level").status, 400);
    EXPECT_EQ(State().guilds.Find(1).level, 4);
    EXPECT_EQ(State().guilds.Revenue(1, "ORVA_NEW"), revenue - 1000);
}

}  // namespace
