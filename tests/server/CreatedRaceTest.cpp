/*
 * Tests races that players create themselves, from the refusal of bad forms through opening,
 * entering and cancelling to the paying of prizes. Each test signs a player in, creates a race
 * from a valid form with a few changes, moves the clock or orders the server about, and then
 * compares the race's details and the player's balance. The balance starts at 1500, and many
 * expectations are sums counted down from it. A race's id is looked up in the list of open races,
 * so that has to happen before the race closes.
 */
#include "server/ServerFixture.h"

namespace {

struct CreatedRaceTest : ServerFixture {
    void SetUp() override { player = SignIn().Data()["user_id"].toInt(); }

    Reply Create(const QJsonObject& changes = {}) {
        QJsonObject race{{"course", "SEOUL"}, {"distance", 1000},        {"field_type", "DIRT"},
                         {"name", "My Cup"},  {"start_type", "DEFAULT"}, {"race_class", "FREE_STYLE"},
                         {"min_gate", 3},     {"max_gate", 3},           {"prize", Prizes(30, 10)}};
        // A change replaces the whole value of its key, so a new prize list takes the place of
        // both default prizes, and keys that the form lacks are added.
        for (const QString& key : changes.keys()) race[key] = changes[key];
        return Post("/user-created/race/create", QJsonDocument(race).toJson());
    }
    static QJsonArray Prizes(double first, double second) {
        return {QJsonObject{{"position", 1}, {"value", first}},
                QJsonObject{{"position", 2}, {"value", second}}};
    }
    QJsonArray Listed(const QString& status) {
        return Get("/user-created/races/list?status=" + status).Data()["records"].toArray();
    }
    // Takes the highest id among the open races, or 0 if there are none. It finds the race just
    // created only as long as that one is still open.
    int Latest() {
        int latest = 0;
        for (const QJsonValue race : Listed("OPEN")) latest = std::max(latest, race["id"].toInt());
        return latest;
    }
    QJsonValue Detail(int race) { return Get("/races/" + QString::number(race)).Data(); }
    // Enters the first horse of the player from SetUp, whoever is signed in at the time, so that
    // player has to be signed in for the entry to be theirs.
    Reply Enter(int race) {
        const int horse = State().horses.OwnedBy(player).first().id;
        const QJsonArray gates = Detail(race)["gates"].toArray();
        // Gates count from 1 and a free one has horse id 0. With gate 1 taken and gate 2 free, the
        // loop stops at 2; if none is free it ends at the last gate and leaves the refusal to the
        // server.
        int gate = 1;
        while (gate < gates.size() && gates[gate - 1]["horse"]["id"] != 0) ++gate;
        return Post(QString("/races/%1/enter").arg(race),
                    QString(R"({"gate":"%1","horse_id":"%2"})").arg(gate).arg(horse).toUtf8());
    }
    double Balance() { return State().accounts.Balance(player, server::Accounts::Purse::InGame, "ORVA_NEW"); }

    int player = 0;
};

}  // namespace

TEST_F(CreatedRaceTest, RefusesWhatNoFormWouldSend) {
    // Each entry spoils a form that is otherwise valid. Prizes of 50 and -50 add up to 0, so a
    // check of the sum alone would let them through, and a prize of 1500 leaves nothing for the 8
    // that creating costs.
    const QJsonObject faults[] = {{{"name", "Hidden   Cup"}},
                                  {{"course", "PARIS"}},
                                  {{"distance", 1100}},
                                  {{"max_gate", 13}},
                                  {{"password", "abc"}},
                                  {{"entry_fee", -1}},
                                  {{"entry_fee", 10}},
                                  {{"entry_fee", 3.334e-6}, {"prize", Prizes(1e-5, 0)}},
                                  {{"prize", Prizes(50, -50)}},
                                  {{"prize", Prizes(1500, 0)}},
                                  {{"start_type", "START_AFTER_OPEN"}},
                                  {{"start_type", "START_AT"},
                                   {"finished_at", "2001-01-01T10:00:00.000Z"},
                                   {"race_open_at", "2001-01-01T09:00:00.000Z"}}};
    for (const QJsonObject& fault : faults)
        EXPECT_EQ(Create(fault).status, 400) << QJsonDocument(fault).toJson().constData();
    EXPECT_EQ(Balance(), 1500);

    // Three races still fit, so the refused forms above have not counted towards the limit. It is
    // kept by region: SEOUL is used up while TOKYO still takes a race.
    for (int i = 0; i < 3; ++i) EXPECT_EQ(Create().status, 200);
    EXPECT_EQ(Create().Message(), "You have reached today's limit of races in this region.");
    EXPECT_EQ(Create({{"course", "TOKYO"}}).status, 200);
}

TEST_F(CreatedRaceTest, OpensBeforeItClosesAtAnyPace) {
    const QString opens =
        QDateTime::fromMSecsSinceEpoch(clock.Now() + server::Hour, Qt::UTC).toString(Qt::ISODate);
    ASSERT_EQ(
        Create({{"start_type", "START_AFTER_OPEN"}, {"finished_after", 60}, {"race_open_at", opens}}).status,
        200);
    const int race = Latest();
    ASSERT_EQ(Enter(race).status, 400);
    EXPECT_EQ(Get(QString("/user/available-horses?raceId=%1").arg(race)).Message(),
              "This race is not open yet.");
    // The race opens after an hour. At pace 10 that is over in 360 seconds, so the 400 below are
    // enough, which they would not be at the normal pace.
    Order("/races", R"({"pace": 10})");
    Pass(400);
    EXPECT_EQ(Enter(race).status, 200);
}

TEST_F(CreatedRaceTest, RefundsByWhoCancels) {
    Create();
    // Creating costs 8, and the prizes of 30 and 10 are paid in advance. When the server's side
    // cancels, the player gets back all 48.
    EXPECT_EQ(Balance(), 1500 - 8 - 40);
    Order(QString("/races/%1/cancel").arg(Latest()));
    EXPECT_EQ(Balance(), 1500);

    Create({{"entry_fee", 20}});
    const int race = Latest();
    const QString cancel = "/user-created/race/cancel/" + QString::number(race);
    EXPECT_EQ(Enter(race).status, 200);
    SignIn("jin@trovenna.example");
    EXPECT_EQ(Post(cancel).status, 400);
    SignIn();
    EXPECT_EQ(Post(cancel).status, 200);
    EXPECT_EQ(Post(cancel).status, 400);
    // After the player's own cancel 15 stay lost. That is less than either the entry fee of 20 or
    // the prizes of 40, so neither of them is kept.
    EXPECT_EQ(Balance(), 1500 - 15);
    // The cancelled race still remembers that the player had joined, but the horse is free to
    // enter another.
    EXPECT_TRUE(Detail(race)["had_joined"].toBool());
    EXPECT_FALSE(State().races.IsEntered(State().horses.OwnedBy(player).first().id));
}

TEST_F(CreatedRaceTest, FillsWithBotsRunsAndPaysItsOwnPrizes) {
    Create({{"conditions_request", QJsonObject{{"field", true}}}});
    const int race = Latest();
    // A condition named in the request comes back as false and one left out as true.
    EXPECT_FALSE(Detail(race)["race_conditions"]["field"].toBool());
    EXPECT_TRUE(Detail(race)["race_conditions"]["weather"].toBool());
    Enter(race);
    Pass(65);
    EXPECT_EQ(Detail(race)["status"], "SCHEDULING");
    EXPECT_EQ(Listed("CLOSED").size(), 1);

    const QString contract = QString("/races/%1/result-contract").arg(race);
    for (int i = 0; i < 3; ++i) Order(QString("/races/%1/next").arg(race));
    EXPECT_EQ(Get(contract).Data()["detail_url"], "");
    // The places and prizes are settled by now, though the address of the details was still empty
    // just above; it is there after the next 16 seconds.
    for (const server::Entry& entry : State().races.Entries(race))
        EXPECT_EQ(entry.prize, QList<double>({30, 10, 0}).at(entry.place - 1));
    Pass(16);
    const QByteArray details = Call("GET", Get(contract).Data()["detail_url"].toString()).text;
    EXPECT_TRUE(details.contains("<td>30 ORVA</td>")) << details.constData();
    EXPECT_NE(Call("GET", "/race-result/" + Get(contract).Data()["contract_url"].toString()).text, details);
}

TEST_F(CreatedRaceTest, BotsStakeLittleOfWhatTheyHave) {
    const int bot = State().horses.FreeBots(0).first().ownerId;
    const double purse = State().accounts.Balance(bot, server::Accounts::Purse::InGame, "ORVA_NEW");
    // A fee as high as all that a bot has brings no horse, while a hundredth of it fills the three
    // gates. The player enters neither race, so only bots are counted.
    for (const auto& [fee, horses] : {std::pair{purse, 0}, {purse / 100, 3}}) {
        Create({{"entry_fee", fee}, {"course", "TOKYO"}});
        const int race = Latest();
        Pass(900);
        EXPECT_EQ(Detail(race)["registered"], horses) << fee;
    }
}

TEST_F(CreatedRaceTest, BotsComeToTheRacesThatStartNext) {
    const auto create = [&](int minutes) {
        EXPECT_EQ(Create({{"start_type", "START_AFTER_OPEN"},
                          {"finished_after", minutes},
                          {"max_gate", 12},
                          {"min_gate", 12},
                          {"course", "TOKYO"}})
                      .status,
                  200);
        return Latest();
    };
    // The far race is created first and has as many gates, so bots that went by age would fill it.
    // 121 seconds are just past the two minutes of the near one.
    const int far = create(30 * 24 * 60), next = create(2);
    Pass(121);
    EXPECT_EQ(Detail(next)["status"], "SCHEDULING");
    EXPECT_EQ(Detail(far)["registered"], 0);
}

TEST_F(CreatedRaceTest, GivesBackThePrizesOfPlacesThatNoHorseTook) {
    const QJsonArray prizes{QJsonObject{{"position", 1}, {"value", 30}},
                            QJsonObject{{"position", 5}, {"value", 0.7}}};
    Create({{"max_gate", 5}, {"prize", prizes}});
    const int race = Latest();
    Pass(65);
    for (int i = 0; i < 4; ++i) Order(QString("/races/%1/next").arg(race));
    ASSERT_EQ(Detail(race)["status"], "RESULT");
    ASSERT_EQ(Detail(race)["registered"], 3);
    // Only three horses run, so the fifth place stays empty and its 0.7 comes back. What remains
    // paid is the 8 for creating and the 30 for the winner.
    EXPECT_EQ(Balance(), 1500 - 8 - 30);
}

TEST_F(CreatedRaceTest, RunsWhatClosesWhileNoServerRuns) {
    const QString file = folder.filePath("state.sqlite");
    Start(file);
    // The new server needs its own sign-in, and player has to be read again from it.
    SetUp();
    const auto create = [&](int minutes, QJsonObject race) {
        race["start_type"] = "START_AFTER_OPEN";
        race["finished_after"] = minutes;
        EXPECT_EQ(Create(race).status, 200);
        return Latest();
    };
    QList<int> races;  // each takes half the horses of its class
    for (int i = 0; i < 5; ++i)
        races << create(60 + 10 * i, {{"course", "TOKYO"},
                                      {"race_class", "CLASS_1"},
                                      {"min_gate", 12},
                                      {"max_gate", 12},
                                      {"password", i % 2 ? "horse123" : ""}});
    // The player's own horse runs here, and without prizes it can't win anything that would upset
    // the comparison of balances at the end.
    races << create(60, {{"prize", QJsonArray()}, {"min_gate", 2}});
    EXPECT_EQ(Enter(races.last()).status, 200);
    const int tooDear = create(60, {{"entry_fee", 1000}});
    const double before = Balance();

    // The races close 60 to 100 minutes after their creation, so all of them are overdue when the
    // next server reads the file three hours later.
    clock.Advance(3 * server::Hour);
    Start(file);
    Pass(5);
    for (const int race : races) {
        EXPECT_EQ(Detail(race)["status"], "RESULT");
        EXPECT_EQ(Detail(race)["registered"], Detail(race)["max_gate"]);
    }
    EXPECT_EQ(Detail(tooDear)["status"], "CANCEL");
    // The balance was read after the last creation, so neither the runs nor the cancelled race may
    // have moved the player's money.
    EXPECT_EQ(Balance(), before);
}
