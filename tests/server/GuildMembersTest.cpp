/*
 * Checks what a guild's members may do to each other and to the guild's money, who may join, and
 * how the lists of members are searched and sorted. Ask carries most of it: it signs in the named
 * player, puts another player's id into the path and sends the request. Join and Names are built
 * on it, so each of them also changes who is signed in. Accounts are looked up by name at every
 * use, which shows a guild or role as the last request left it.
 */
#include "server/ServerFixture.h"
#include "server/guild/SampleGuilds.h"
#include "server/guild/farm/GuildFarmOffice.h"

namespace {

/// Gil is the first guild's master, Mei manages it, Ana and Kai are members, and Jin is in no guild.
struct ServerGuildMembers : ServerFixture {
    using Samples = server::SampleGuilds;

    void SetUp() override { Samples(server->World()).Add(); }
    server::Account Who(const QString& name) {
        return State().accounts.FindByEmail(name + "@trovenna.example").value();
    }

    /// "%1" stands for the id of `whom`.
    Reply Ask(const QString& name, const QString& request, const QString& whom = "kai",
              const QByteArray& body = {}) {
        SignIn(Who(name).email);
        // A request is written as method, space and path. With Ana as `whom`, "PUT
        // /1/members/%1/kick" splits at the first space, and her id then replaces "%1" in the
        // path.
        const QString path = request.section(' ', 1).replace("%1", QString::number(Who(whom).id));
        return Call(request.section(' ', 0, 0).toUtf8(), "/api/v1/guilds" + path, body);
    }
    Reply Join(const QString& guildName) {
        // The list is kept in a variable because the iterator that find gives points into it. The
        // name has to be that of an existing guild, as the result is used unchecked.
        const auto guilds = State().guilds.All();
        return Ask("jin", QString("POST /join-guilds/%1")
                              .arg(std::ranges::find(guilds, guildName, &server::Guild::name)->id));
    }
    QStringList Names(const QString& request) {
        QStringList names;
        // Asks as Gil and keeps the server's order, on which the sorting test relies.
        for (const QJsonValue& record : Ask("gil", request).Data()["records"].toArray())
            names << record["user_name"].toString();
        return names;
    }
};

TEST_F(ServerGuildMembers, NobodyActsAboveTheirRole) {
    // Each row has who asks, the request, and whom it is aimed at. Where the path has no "%1" the
    // third name plays no part. Gil's own rows show the master's limits: he can't leave or kick
    // himself, hand the guild to an outsider, or disband guild 2.
    const std::array<QString, 3> refused[] = {
        {"ana", "GET /1/application", "kai"},      {"jin", "GET /1/user-blacklist", "kai"},
        {"ana", "PUT /1/members/%1/kick", "kai"},  {"ana", "PUT /1/add/%1/user-black-list", "jin"},
        {"mei", "PUT /1/members/%1/kick", "gil"},  {"mei", "PUT /1/add/%1/user-black-list", "gil"},
        {"mei", "PUT /1/members/%1/roles", "kai"}, {"mei", "POST /1/cede-to/%1/master-guild", "kai"},
        {"mei", "POST /1/disband", "kai"},         {"mei", "PUT /master/withdraw", "kai"},
        {"mei", "PUT /1/approve/%1/join", "jin"},  {"gil", "PUT /1/leave-guild", "kai"},
        {"gil", "PUT /1/members/%1/kick", "gil"},  {"gil", "POST /1/cede-to/%1/master-guild", "jin"},
        {"gil", "POST /2/disband", "kai"},         {"kai", "POST /join-guilds/2", "kai"},
    };
    // One body serves every row: the role is for the change of roles, the amount and item type for
    // the withdrawal.
    const QByteArray body = R"({"role":"MANAGER","amount":1,"item_type":"ORVA_NEW"})";
    for (const auto& [name, request, whom] : refused)
        EXPECT_EQ(Ask(name, request, whom, body).status, 400) << (name + ' ' + request).toStdString();
    // Even the master can't make a second master through the roles. The mastery is handed on by
    // the cede-to request instead.
    EXPECT_EQ(Ask("gil", "PUT /1/members/%1/roles", "kai", R"({"role":"MASTER"})").status, 400);
    // None of the refused requests may have removed or added a member.
    EXPECT_EQ(State().guilds.Members(1).size(), 23);
}

TEST_F(ServerGuildMembers, JoiningChecksRoomRacesAndBlacklist) {
    EXPECT_EQ(Join(Samples::FullGuild).Message(), "This guild is full.");
    server::Guild guild = State().guilds.Find(1);
    guild.racesToJoin = 9999;
    State().guilds.Save(guild);
    EXPECT_EQ(Join(guild.name).Message(), "This guild asks for 9999 races.");
    // The manager can blacklist members but not someone outside the guild. The master can, as the
    // next line does.
    EXPECT_EQ(Ask("mei", "PUT /1/add/%1/user-black-list", "jin").status, 400);  // an outsider
    Ask("gil", "PUT /1/add/%1/user-black-list", "jin");
    // The guild still asks for 9999 races, yet the answer names the blacklist, so that is checked
    // before the races.
    EXPECT_EQ(Join(guild.name).Message(), "You are on this guild's blacklist.");

    // Asking to join a private guild succeeds but only leaves an application: Jin is still in no
    // guild, and asking again is refused while it waits.
    EXPECT_EQ(Join(Samples::PrivateGuild).status, 200);
    EXPECT_EQ(Who("jin").guildId, 0);
    EXPECT_EQ(Join(Samples::PrivateGuild).status, 400);
    using enum server::Guilds::List;
    // Adds a second application directly, as guild 1 would refuse Jin now. Joining the open guild
    // must then clear both.
    State().guilds.Put(Applications, 1, Who("jin").id, 0);
    EXPECT_EQ(Join(Samples::OpenGuild).status, 200);
    EXPECT_EQ(Who("jin").guildRole, "MEMBER");
    for (const server::Guild& other : State().guilds.All())
        EXPECT_FALSE(State().guilds.IsOn(Applications, other.id, Who("jin").id)) << other.name.toStdString();
}

TEST_F(ServerGuildMembers, HorsesGoHomeWithTheirOwner) {
    using Office = server::GuildFarmOffice;
    const int horse = State().horses.OwnedBy(Who("ana").id).first().id;
    Office(server->World()).Transfer(Who("ana").id, horse, Office::Way::In);
    // Four ways for Ana to part from the guild, by her own will or another's. Disbanding comes
    // last because the guild is gone afterwards.
    const std::pair<QString, QString> partings[] = {{"ana", "PUT /1/leave-guild"},
                                                    {"mei", "PUT /1/members/%1/kick"},
                                                    {"mei", "PUT /1/add/%1/user-black-list"},
                                                    {"gil", "POST /1/disband"}};
    for (const auto& [name, request] : partings) {
        // Undoes the round before: Ana comes off the blacklist, is a member again and puts her
        // horse back. Without this the rounds after the first would have nobody to remove.
        State().guilds.TakeOff(server::Guilds::List::Blacklist, 1, Who("ana").id);
        State().guilds.Admit(1, Who("ana").id, "MEMBER", 0);
        Office(server->World()).Put(Who("ana"), 1, {horse});
        // Makes sure the horse really is in the guild, or finding it at home afterwards would
        // prove nothing.
        EXPECT_EQ(Names("GET /horse-owner/1"), QStringList{Who("ana").name});
        EXPECT_EQ(Ask(name, request, "ana").status, 200) << request.toStdString();
        EXPECT_EQ(Office(server->World()).StallOf(horse).Status(), "IN_FARM");
        EXPECT_EQ(Who("ana").guildId, 0);
    }
}

TEST_F(ServerGuildMembers, OnlyWhatTheGuildHasIsWithdrawn) {
    const double revenue = State().guilds.Revenue(1, "ORVA_NEW");
    // The amounts are negative, beyond the revenue, and not a number; the last body names an item
    // type that can't be withdrawn. A NaN compares false with everything, so a plain check against
    // the revenue would let it pass.
    for (const char* body :
         {R"({"amount":-5,"item_type":"ORVA_NEW"})", R"({"amount":1e9,"item_type":"ORVA_NEW"})",
          R"({"amount":"nan","item_type":"ORVA_NEW"})", R"({"amount":1,"item_type":"ZOMI"})"})
        EXPECT_EQ(Ask("gil", "PUT /master/withdraw", "gil", body).status, 400) << body;
    EXPECT_EQ(State().guilds.Revenue(1, "ORVA_NEW"), revenue);

    // A withdrawal moves coins from the guild's revenue to Gil's purse, so their sum has to stay
    // the same whether a request is refused or carried out.
    const auto sum = [&] {
        return State().guilds.Revenue(1, "ORVA_NEW") +
               State().accounts.Balance(Who("gil").id, server::Accounts::Purse::InGame, "ORVA_NEW");
    };
    const double before = sum();
    // These amounts invite the two sides to round differently. Were 0.000000005 credited as
    // 0.00000001 and not deducted, twenty requests would make 0.0000002, far above the tolerance
    // of 1e-9.
    for (const char* amount : {"0.000000005", "0.000000004", "1.000000005", "0.000000015"})
        for (int time = 0; time < 20; ++time)
            Ask("gil", "PUT /master/withdraw", "gil",
                QString(R"({"amount":%1,"item_type":"ORVA_NEW"})").arg(amount).toUtf8());
    EXPECT_NEAR(sum(), before, 1e-9) << "finer amounts than a balance holds make no money";
}

TEST_F(ServerGuildMembers, ListsAreSearchedSortedAndPaged) {
    // The search ignores case, and it also finds a member by their address.
    EXPECT_EQ(Names("GET /members/1?search=gI"), QStringList{"Gil"});
    EXPECT_EQ(Names("GET /members/1?search=" + Who("mei").address), QStringList{"Mei"});
    // The guild has 23 members, so pages of ten leave three for the third.
    EXPECT_EQ(Names("GET /members/1?page=3").size(), 3);
    EXPECT_EQ(Names("GET /1/application?page=2").size(), 2);
    const QStringList names = Names("GET /members/1?sort=user_name-desc");
    // Names are compared in lower case, because capitals would otherwise sort before all small
    // letters.
    EXPECT_TRUE(std::ranges::is_sorted(names, std::ranges::greater(),
                                       [](const QString& name) { return name.toLower(); }));
    const QJsonValue best = Ask("jin", "GET /members/1?sort=rank-desc").Data()["records"];
    // Compares the first and the tenth record. A strict difference shows that the order means
    // something and the counts are not all alike.
    EXPECT_GT(best[0]["career"]["first_count"].toInt(), best[9]["career"]["first_count"].toInt());
}

}  // namespace
