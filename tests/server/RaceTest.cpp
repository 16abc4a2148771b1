/*
 * Runs races on a server whose clock the tests move, and compares what the HTTP and push
 * interfaces tell with the state behind them. A test picks a race by its status, copies one or has
 * one held to order, then lets time pass or orders the next status and reads the result back. A
 * race in hand is a copy from the moment it was fetched, so a later status has to be read again.
 * Some situations that the interface refuses or cannot bring about quickly are written straight
 * into the state.
 */
#include <QRegularExpression>
#include <algorithm>

#include "PushFixture.h"
#include "support/Walkover.h"

using server::RaceStatus;

class RaceTest : public PushFixture {
protected:
    // Signs in the sample player, so that requests in the tests act for an account with horses and
    // a balance.
    RaceTest() { SignIn(); }

    /// The first race of a status.
    server::Race First(RaceStatus status) {
        const auto page = State().races.List({.statuses = {status}});
        EXPECT_FALSE(page.races.isEmpty()) << NameOf(status).toStdString();
        // An empty list gives a default race instead of a crash. The expectation above has already
        // failed the test by then, and ASSERT cannot be used in a function that returns a value.
        return page.races.value(0);
    }
    // Reads the race by its id once more, because the copy in hand keeps its old status. The id
    // must belong to a race that the state has.
    server::Race Again(const server::Race& race) { return *State().races.Find(race.id); }

    /// A race that every horse may enter and that has not enough horses unless its gates are full.
    server::Race AddRace() {
        // Starts from a copy of an open race, so times, course and distance fit together, and
        // changes what the tests depend on. The id that Add returns makes it a race of its own,
        // without the entries of its model.
        server::Race race = First(RaceStatus::Open);
        race.name = "Test Cup";
        race.minGate = race.maxGate = 12;
        race.entryFee = 10;
        race.racingClass = 0;
        race.id = State().races.Add(race);
        return race;
    }

    // The wish is a JSON object, in which startsIn counts seconds from now and may be negative for
    // a race already under way or over. The reply names the race by id, and the whole of it comes
    // from the state.
    server::Race Hold(const QByteArray& wish) {
        return State().races.Find(Call("POST", "/control/races/new", wish).Json()["id"].toInt()).value();
    }

    // Has no prefix, so the same path serves Get, Post and Order. Call needs the prefix written
    // before it, as for the cancellation or the step files.
    QString Path(const server::Race& race, const QString& rest = {}) {
        return "/races/" + QString::number(race.id) + rest;
    }

    /// Enters the first horse that may run.
    Reply Enter(const server::Race& race, int gate) {
        const QJsonValue horses =
            Get("/user/available-horses?raceId=" + QString::number(race.id)).Data()["records"];
        const int horse = horses[0]["id"].toInt();
        // Sends both numbers as strings. The test of the borrowed horse sends them as plain
        // numbers, and the server has to take either.
        return Post(Path(race, "/enter"),
                    QString(R"({"gate": "%1","horse_id": "%2"})").arg(gate).arg(horse).toUtf8());
    }

    // Gates are listed in order from 1, and an empty one shows a horse with id 0. With the first
    // three taken the loop stops at i = 3 and returns 4. A full race returns 0, which is no gate.
    int FreeGate(const server::Race& race) {
        const QJsonArray gates = Get(Path(race)).Data()["gates"].toArray();
        for (int i = 0; i < gates.size(); ++i)
            if (gates[i]["horse"]["id"] == 0) return i + 1;
        return 0;
    }
};

TEST_F(RaceTest, ANewcomerFindsRacesOfEveryStatusAtAnyTime) {
    for (int minute = 0; minute < 12; ++minute) {
        for (const RaceStatus status : {RaceStatus::Open, RaceStatus::Scheduling, RaceStatus::Waiting,
                                        RaceStatus::Live, RaceStatus::Result})
            First(status);
        // One second more than a minute, so each round looks at another second of the minute: 0,
        // 1, 2 and so on up to 11. The check itself is the expectation inside First.
        Pass(61);
    }
}

TEST_F(RaceTest, GoesOnAfterTheServerWasOff) {
    for (const qint64 minutes : {0, 1, 24 * 60}) {
        // Moves the clock without letting the server work, then starts a server on the same state
        // folder. It has to catch up on nothing, a minute or a whole day.
        clock.Advance(minutes * 60'000);
        Start(folder.filePath("state"));
        Pass(10);
        // No unfinished race may have a status change overdue by more than a second. A race
        // forgotten while the server was off would still carry its old time here.
        for (const server::Race& race : State().races.Unfinished())
            EXPECT_GE(race.NextStatusAt(), clock.Now() - 1000);
        for (const RaceStatus status : {RaceStatus::Open, RaceStatus::Scheduling, RaceStatus::Waiting,
                                        RaceStatus::Live, RaceStatus::Result})
            First(status);
    }
}

/// By a push message, since they may be anywhere by now.
TEST_F(RaceTest, WhoHasAHorseInARaceIsCalledToItsStartOnce) {
    // A connection apart from the fixture's STOMP socket. It speaks plain JSON and stands for the
    // phone that gets notifications.
    QWebSocket device;
    QStringList calls;
    QObject::connect(&device, &QWebSocket::textMessageReceived, [&](const QString& text) {
        calls << QJsonDocument::fromJson(text.toUtf8())["notification"]["body"].toString();
    });
    // The device has to say its name first. It is the same name that the subscriptions below use
    // in their path.
    QObject::connect(&device, &QWebSocket::connected, [&] { device.sendTextMessage("device-1"); });
    device.open(QUrl("ws://127.0.0.1:" + QString::number(server->Port()) + "/push"));
    const auto subscribe = [this](const QString& email) {
        SignIn(email);
        EXPECT_EQ(Post("/fcm/subscribe/broadcast-dev/device-1").status, 200);
    };
    /// All that has come before this.
    const auto heard = [&] {
        // This notification is a marker. Messages on one socket keep their order, so once it has
        // arrived, everything sent earlier has arrived too, and an empty list proves that no call
        // was made.
        const QByteArray last = R"({"topic": "broadcast-dev", "notification": {"body": "last"}})";
        // Sent again until the server reports one device reached, since the socket may still be
        // connecting during the first tries.
        EXPECT_TRUE(
            Until([&] { return Call("POST", "/control/notification", last).Json()["reached"] == 1; }));
        EXPECT_TRUE(Until([&] { return calls.contains("last"); }));
        // Empties the list for the next question and drops the marker: the pattern keeps texts
        // that do not begin with "last".
        return std::exchange(calls, {}).filter(QRegularExpression("^(?!last)"));
    };
    // The text that a call must have, with the start in local time, such as "Test Cup starts at
    // 14:05:00." The name stays outside the format, where its letters would be read as parts of a
    // date.
    const auto callTo = [](const server::Race& race) {
        const QDateTime start = QDateTime::fromMSecsSinceEpoch(race.startAt);
        return QStringList{race.name + start.toString("' starts at 'HH:mm:ss'.'")};
    };

    subscribe("ana@trovenna.example");
    EXPECT_EQ(heard(), QStringList());
    server::Race race = First(RaceStatus::Open);
    ASSERT_EQ(Enter(race, FreeGate(race)).status, 200);
    const QJsonValue another =
        Get("/user/available-horses?raceId=" + QString::number(race.id)).Data()["records"][0];
    // Goes past the entry request, which refuses a player's second horse. The copied entry gets
    // its own owner, horse and gate, and the player must still be called once, not once for each
    // horse.
    server::Entry second = State().races.Entries(race.id).last();  // as in a tournament
    second.ownerId = State().accounts.FindByEmail("ana@trovenna.example")->id;
    second.horseId = another["id"].toInt();
    second.gate = FreeGate(race);
    State().races.AddEntry(second);
    Pass(15 * 60);
    EXPECT_EQ(heard(), callTo(race));

    subscribe("jin@trovenna.example");  // on the same device
    // The device now belongs to the second player's subscription, so a race of the first one must
    // not reach it.
    Hold(R"({"player": "ana@trovenna.example"})");
    EXPECT_EQ(heard(), QStringList());
    race = Hold(R"({"player": "jin@trovenna.example"})");
    EXPECT_EQ(heard(), callTo(race));

    subscribe("ana@trovenna.example");
    race = First(RaceStatus::Open);
    ASSERT_EQ(Enter(race, FreeGate(race)).status, 200);
    // The start goes by before the server can announce it. The next second lets it catch up, and a
    // call for a race that has already begun would be of no use.
    clock.Advance(15 * 60'000);  // while no server runs
    Pass(1);
    EXPECT_GT(Again(race).status, RaceStatus::Waiting);
    EXPECT_EQ(heard(), QStringList());

    Post("/fcm/unsubscribe/broadcast-dev/device-1");
    Hold(R"({"player": "ana@trovenna.example"})");
    // Without a subscription the marker could not reach the device and heard would fail. It is put
    // back after the race was held, so a call made for that race has missed it.
    server->World().devices.Subscribe("broadcast-dev", "device-1", 0);
    EXPECT_EQ(heard(), QStringList());
}

TEST_F(RaceTest, RacesCanComeFaster) {
    Order("/races", R"({"pace": 10})");
    const server::Race open = First(RaceStatus::Open);
    Pass(50);
    // Compares by the order of the statuses, so a race that has already gone on to its result
    // passes as well.
    EXPECT_GE(Again(open).status, RaceStatus::Live);
    for (const RaceStatus status : {RaceStatus::Open, RaceStatus::Scheduling, RaceStatus::Waiting})
        First(status);
}

TEST_F(RaceTest, ListsWhatIsAskedFor) {
    const auto list = [this](const QString& query) { return Get("/races/list?limit=5&" + query).Data(); };
    const QJsonValue results = list("page=2&status=RESULT&sort=close_at-desc");
    EXPECT_EQ(results["page"], 2);
    // Rounds up to whole pages of five: 23 races give (23 + 4) / 5 = 5 pages, and 20 give 4.
    EXPECT_EQ(results["total_page"].toInt(), (results["total"].toInt() + 4) / 5);
    EXPECT_EQ(results["records"].toArray().size(), 5);
    EXPECT_GT(results["records"][0]["start_at"].toDouble(), results["records"][4]["start_at"].toDouble());

    const QJsonArray free = list("page=0&region=SEOUL&freeRace=true&status=RESULT")["records"].toArray();
    // Without this an empty answer would pass, as the loop would check nothing.
    EXPECT_FALSE(free.isEmpty());
    for (const QJsonValue& race : free) {
        EXPECT_EQ(race["course"]["name"], "SEOUL");
        EXPECT_EQ(race["entry_fee"], 0);
    }
    // The escape %25 reaches the server as a percent sign, so it looks for "100%", which no race
    // has in its name.
    EXPECT_EQ(list("search=100%25")["total"], 0);
    EXPECT_EQ(list("myHorse=true")["total"], 0);
}

TEST_F(RaceTest, IsFoundHoweverItsLettersAreWritten) {
    server::Race race = First(RaceStatus::Open);
    race.name = "İstanbul Ödülü";
    State().races.Add(race);
    // Tries a plain i for the dotted capital, capitals throughout, a space at the end, and an o
    // followed by a separate diaeresis. The last one also has a plain u where the name has ü, so
    // the search has to ignore marks on both sides.
    for (const QString text : {"istanbul", "İSTANBUL", "ödülü ", "o\u0308dul"})
        EXPECT_EQ(Get("/races/list?limit=5&search=" + QUrl::toPercentEncoding(text)).Data()["total"], 1)
            << text.toStdString();
}

TEST_F(RaceTest, ARaceHeldToOrderIsCalledAfterItsCourse) {
    const server::Race race = Hold(R"({"course": "LIGHT CITY"})");
    // The wish names the course alone. The region follows from it, and so does the first word of
    // the race's name.
    EXPECT_EQ(race.region, "SEOUL");
    EXPECT_EQ(race.name.section(' ', 0, 0), "Busan");
    EXPECT_EQ(Call("POST", "/control/races/new", R"({"course": "PARIS"})").status, 400);
}

TEST_F(RaceTest, APlayersOwnRacesBeginWithTheNextAndGoOnWithTheLastRun) {
    const auto hold = [this](int startsIn) {
        return Hold(R"({"player": "ana@trovenna.example", "startsIn": )" + QByteArray::number(startsIn) + "}")
            .id;
    };
    // Two races are over, 20 and 10 minutes ago, and two are to come in 90 and 60 seconds. They
    // are made in neither of the orders expected below, so the order of ids cannot pass for the
    // right one.
    const int older = hold(-1200), newer = hold(-600), later = hold(90), next = hold(60);

    QList<int> listed;
    for (const QJsonValue race :
         Get("/races/list?myHorse=true&sort=your_race_status-asc").Data()["records"].toArray())
        listed << race["id"].toInt();
    // Races to come are listed with the nearest first, 60 before 90 seconds. Those that are over
    // follow with the latest first, 10 before 20 minutes ago.
    EXPECT_EQ(listed, QList<int>({next, later, newer, older}));
}

TEST_F(RaceTest, AHorsesHistoryBeginsWithItsLastRace) {
    const int player = Get("/user/information").Data()["id"].toInt();
    int horse = 0;
    // The later race is made first, so a history sorted by id would come out the wrong way round.
    for (const QByteArray startsIn : {"-600", "-1200"}) {
        const server::Race race = Hold(R"({"player": "ana@trovenna.example", "startsIn": )" + startsIn + "}");
        const QList<server::Entry> entries = State().races.Entries(race.id);
        horse = std::ranges::find(entries, player, &server::Entry::ownerId)->horseId;
    }
    const QJsonValue history = Get(QString("/horse/%1/career").arg(horse)).Data()["records"];
    EXPECT_GT(history[0]["race_date"].toDouble(), history[1]["race_date"].toDouble());
    // A record that is not there would read as 0, so this shows that the same horse ran in both
    // races.
    EXPECT_GT(history[1]["race_date"].toDouble(), 0);
}

TEST_F(RaceTest, APlayerEntersAndLeavesARace) {
    const server::Race race = AddRace();
    const int account = State().accounts.FindByEmail(server::SampleData::Email)->id;
    const auto balance = [&] {
        return State().accounts.Balance(account, server::Accounts::Purse::InGame, "ORVA_NEW");
    };
    const double before = balance();

    const int gate = FreeGate(race);
    ASSERT_EQ(Enter(race, gate).status, 200);
    // The fee of 10 is taken at the entry, not at the start. That makes the full refund further
    // down a real change of the balance.
    EXPECT_EQ(balance(), before - race.entryFee);
    const QJsonValue joined = Get(Path(race)).Data();
    EXPECT_TRUE(joined["had_joined"].toBool());
    EXPECT_EQ(joined["gates"][gate - 1]["horse"]["user"]["name"], "Ana");
    EXPECT_EQ(joined["count_down_cancel"], 15000);

    // Tries a gate that is free, so the refusal can come from the second horse alone.
    EXPECT_EQ(Enter(race, FreeGate(race)).Message(), "You already have a horse in this race.");
    EXPECT_EQ(Call("DELETE", "/api/v1" + Path(race, "/cancel")).status, 400);
    // The same 15 seconds that count_down_cancel gave as 15000 ms. A cancellation before that is
    // refused, as the line above shows.
    Pass(15);
    EXPECT_EQ(Call("DELETE", "/api/v1" + Path(race, "/cancel")).status, 200);
    EXPECT_EQ(balance(), before);
    EXPECT_FALSE(Get(Path(race)).Data()["had_joined"].toBool());
}

TEST_F(RaceTest, RefusesEntriesThatBreakTheRules) {
    const server::Race open = First(RaceStatus::Open);
    const int taken = State().races.Entries(open.id).first().gate;
    EXPECT_EQ(Enter(open, taken).Message(), "This gate is taken.");
    // A gate past the last one gets the same answer as one that is taken.
    EXPECT_EQ(Enter(open, 13).Message(), "This gate is taken.");
    EXPECT_EQ(Enter(First(RaceStatus::Waiting), 1).Message(), "This race takes no more horses.");
    const int foreign = State().races.Entries(open.id).first().horseId;
    EXPECT_EQ(
        Post(Path(open, "/enter"), "{\"gate\": \"1\",\"horse_id\": \"" + QByteArray::number(foreign) + "\"}")
            .Message(),
        "This is not your horse.");
}

TEST_F(RaceTest, RunsARaceToItsResult) {
    const server::Race race = First(RaceStatus::Waiting);
    EXPECT_EQ(Get(Path(race, "/result")).status, 400);
    // The run may be worked out before the start, but nothing of it may show yet, so the race time
    // has to be 0.
    EXPECT_EQ(Get(Path(race, "/live")).Data()["race_data"]["horses"][0]["race_time"], 0);
    while (Again(race).status != RaceStatus::Result) Pass(1);
    EXPECT_EQ(Get(Path(race, "/live")).status, 400);

    const QJsonValue process = Get(Path(race, "/result")).Data();
    const QJsonObject file = Call("GET", process["data_url"].toString()).Json();
    const QJsonArray prizes = Get(Path(race, "/prize")).Json()["data"].toArray();
    ASSERT_EQ(file["horses"].toArray().size(), prizes.size());
    for (int i = 0; i < prizes.size(); ++i) {
        EXPECT_EQ(prizes[i]["race_position"], i + 1);
        // Prizes are listed by place, so times may not fall from one row to the next. Equal times
        // pass. The winner is compared with 0.
        const int before = i == 0 ? 0 : prizes[i - 1]["race_time"].toInt();
        EXPECT_GE(prizes[i]["race_time"].toInt(), before);
    }

    // Each horse crosses the line at the step that first shows its race time.
    for (const QJsonValue& horse : file["horses"].toArray()) {
        const QJsonArray steps = horse["steps"].toArray();
        // The race time rt is 0 in the steps before the finish, so the first step with another
        // value is the one that crosses the line. The step before it must exist and still lie
        // short of the distance.
        const auto finish =
            std::find_if(steps.begin(), steps.end(), [](const QJsonValue& step) { return step["rt"] != 0; });
        ASSERT_NE(finish, steps.end());
        const QJsonObject before = (finish - 1)->toObject(), after = finish->toObject();
        EXPECT_LT(before["d"].toDouble(), race.distance);
        EXPECT_GE(after["d"].toDouble(), race.distance);
        EXPECT_NEAR(after["t"].toDouble(), after["rt"].toDouble(), 100);
        // Sets 19 metres a second as a limit for the average speed: over 1200 m a time must be
        // above 1200 / 19 * 1000, about 63158 ms.
        EXPECT_GT(after["rt"].toDouble(), race.distance / 19. * 1000);  // no horse is faster
    }
}

TEST_F(RaceTest, DescribesHorsesInCodesThatTheGameKnows) {
    const QJsonValue horse = Get("/user/horses?limit=1").Data()["records"][0];
    EXPECT_TRUE(
        QRegularExpression("^bl_(0[1-9]|1[0-2])$").match(horse["bloodline"]["code"].toString()).hasMatch());
    EXPECT_TRUE(QRegularExpression("^rt_0[1-4]$").match(horse["run_type_code"].toString()).hasMatch());
    EXPECT_TRUE(QRegularExpression("^char_0[1-6]$").match(horse["characteristic"].toString()).hasMatch());
    const QString id = QString::number(First(RaceStatus::Live).id);
    // The live data calls the code runType where the list of horses says run_type_code. Both have
    // to use the same four values.
    const QJsonValue runner = Get("/races/" + id + "/live").Data()["race_data"]["horses"][0];
    EXPECT_TRUE(QRegularExpression("^rt_0[1-4]$").match(runner["runType"].toString()).hasMatch());
}

TEST_F(RaceTest, ResultsMakeCareersAndLeaders) {
    const server::Race race = First(RaceStatus::Result);
    const QList<server::Entry> entries = State().races.Entries(race.id);
    const QString winner = QString::number(std::ranges::find(entries, 1, &server::Entry::place)->horseId);
    const QJsonValue past = Get("/horse/" + winner + "/career").Data();
    const QJsonValue horse = Get("/horse/" + winner).Data();
    // The career page and the horse's own page count races separately in their answers and have to
    // agree, also on the place in the latest race.
    EXPECT_EQ(past["total"], horse["career"]["total_number_of_races"]);
    EXPECT_GE(horse["career"]["first_count"].toInt(), 1);
    EXPECT_EQ(horse["last_races_position"][0], past["records"][0]["race_position"]);

    for (const QString path : {"/horse/top-victory-horses", "/horse/top-victory-stables"}) {
        const QJsonValue leaders = Get(path + "?limit=50&period=ALL_TIME&top=50").Data()["records"];
        EXPECT_GE(leaders[0]["first_count"].toInt(), leaders[1]["first_count"].toInt());
        // Keeps the comparison above from passing on an empty table, where both counts would read
        // as 0.
        EXPECT_GE(leaders[0]["first_count"].toInt(), 1);
    }
    EXPECT_EQ(Get("/user/my-top-victory-stables?period=ALL_TIME").Data()["user_rank"], 0);
}

TEST_F(RaceTest, TellsWhatHappensWhileItHappens) {
    const server::Race race = AddRace();
    const QString gates = "/topic/race-gate/" + QString::number(race.id);
    Connect();
    // Subscribes before the entry, because a message pushed earlier would not reach this client.
    // Subscribe waits for the receipt, so the server knows of it by then.
    Subscribe(gates);
    ASSERT_EQ(Enter(race, 12).status, 200);
    const QJsonDocument entry = HearFrom(gates);
    EXPECT_EQ(entry["raceId"], race.id);
    EXPECT_EQ(entry["gate"], "GATE_12");
    EXPECT_EQ(entry["type"], "JOIN");

    Subscribe("/topic/race-status");
    // Moves the race on without waiting for its time. It needs 12 horses and has one, so the step
    // from open leads to its cancellation.
    Order("/races/" + QString::number(race.id) + "/next");
    const QJsonValue change = HearFrom("/topic/race-status")["data"][QString::number(race.id)];
    EXPECT_EQ(change["raceId"], race.id);
    EXPECT_EQ(change["lastStatus"], "OPEN");
    EXPECT_EQ(change["newStatus"], "CANCEL");  // nobody else was there yet
}

TEST_F(RaceTest, ShowsALiveRaceFrameByFrame) {
    const server::Race race = First(RaceStatus::Waiting);
    const QString id = QString::number(race.id), topic = "/topic/live-race/" + id;
    const QString soFar = "/user/topic/live-race/current-data/" + id;
    Connect();
    Subscribe(topic);
    Subscribe(soFar);

    QList<QJsonDocument> shown;
    while (shown.isEmpty() || !shown.last()["lastFrame"].toBool()) {
        Pass(2);
        // No frame is sent before the gates open, and HearFrom would wait in vain and fail. From
        // then on each round of two seconds takes one frame.
        if (clock.Now() < race.GatesOpenAt()) continue;
        shown << HearFrom(topic);
        // The checks below run once, at the third frame, when there is something to look back on
        // and more still to come.
        if (shown.size() != 3) continue;
        // Who comes late asks for the frame of the moment.
        Say({"SEND\ndestination:/app/live-race/current-data\ncontent-length:1\n\n" + id});
        EXPECT_EQ(HearFrom(soFar), shown.last());
        const QJsonDocument steps =
            QJsonDocument::fromJson(Call("GET", shown.last()["horseStepsUrl"].toString()).text);
        EXPECT_EQ(steps.array().size(), State().races.Entries(race.id).size());
        EXPECT_EQ(steps[0].toArray().size(), 20);
        // The steps of a frame begin at the frame's own time, so a client can join them to the
        // frame by currentTime.
        EXPECT_EQ(steps[0][0]["t"], shown.last()["currentTime"]);
        // What is still to come stays secret.
        EXPECT_EQ(Call("GET", "/files/races/" + id + "/steps/9").status, 404);
    }
    // Frames count from 0 without a gap, so none was lost or sent twice on the way.
    for (int i = 0; i < shown.size(); ++i) EXPECT_EQ(shown[i]["frame"], i);
    const qint64 lastFrameAt = race.GatesOpenAt() + shown.last()["currentTime"].toInt();
    // The copy of the race was taken while it was waiting, so its end was fixed by then and has to
    // match the frame that came last.
    EXPECT_EQ(race.endAt, lastFrameAt);  // as it was told before the start
    Pass(2);
    EXPECT_EQ(Again(race).status, RaceStatus::Result);
    // The last frame comes at least five seconds after each horse's finish, also the slowest
    // one's.
    for (const server::Entry& entry : State().races.Entries(race.id))
        EXPECT_GE(lastFrameAt, race.GatesOpenAt() + entry.time + 5000);
    // A position of -1 is a place not yet decided. The first frame has some, and the last must
    // have none left.
    EXPECT_TRUE(shown.first()["positions"].toArray().contains(-1));
    EXPECT_FALSE(shown.last()["positions"].toArray().contains(-1));
}

TEST_F(RaceTest, TellsEachResultAsSoonAsItIsRun) {
    const server::Race race = Hold(R"({"startsIn": -5})");
    // The outcome is taken from the run itself and lists the horses by place, which gives the
    // exact times to ask at.
    const auto outcome = server::RaceResults::Outcome(race, *server->World().runs.Of(race));
    const auto askAt = [&](int raceTime, const char* what) {
        // Goes to a moment counted in ms from the opening of the gates. Half a millisecond is
        // added so that rounding cannot stop just short of it: 12345 ms left become 12.3455 s. The
        // clock only goes forward, so questions must be asked in the order of their times.
        Pass((race.GatesOpenAt() + raceTime - clock.Now() + 0.5) / 1000);
        return Get(Path(race, what));
    };
    EXPECT_EQ(askAt(outcome.first().time - 10, "/reveal-positions").status, 400);
    const QJsonValue first = askAt(outcome.first().time, "/reveal-positions").Data();
    EXPECT_EQ(first["winner"]["horse_id"], outcome.first().horseId);
    EXPECT_LT(first["race_positions"].toArray().size(), 12);
    // The prizes have to wait for the last horse, while the winner was told as soon as it crossed
    // the line. Ten milliseconds earlier each request is still refused.
    EXPECT_EQ(askAt(outcome.last().time - 10, "/prize").status, 400);
    const QJsonValue prizes = askAt(outcome.last().time, "/prize").Data();
    EXPECT_EQ(prizes[0]["race_prize"], 50);
    EXPECT_EQ(prizes[3]["race_prize"], 7);
    EXPECT_EQ(prizes[11]["race_time"], outcome.last().time);
    // The results are out, yet the status has not moved on. Both answers must therefore depend on
    // the time run and not on the status.
    EXPECT_EQ(Again(race).status, RaceStatus::Live);
}

TEST_F(RaceTest, WhoeverWatchesFindsTheirOwnHorseMarked) {
    const server::Race live = Hold(R"({"startsIn": 60, "player": "ana@trovenna.example"})");
    const server::Race over = Hold(R"({"startsIn": -600, "player": "ana@trovenna.example"})");
    const auto marked = [](const QJsonValue& horses) {
        QList<int> ids;
        for (const QJsonValue horse : horses.toArray())
            if (horse["highlight"].toBool()) ids << horse["id"].toInt();
        return ids;
    };
    const auto ownHorse = [this](const server::Race& race) {
        const int viewer = Get("/user/information").Data()["id"].toInt();
        const QList<server::Entry> entries = State().races.Entries(race.id);
        return QList{std::ranges::find(entries, viewer, &server::Entry::ownerId)->horseId};
    };
    EXPECT_EQ(marked(Get(Path(live, "/live")).Data()["race_data"]["horses"]), ownHorse(live));
    const QString file = Get(Path(over, "/result")).Data()["data_url"].toString();
    EXPECT_EQ(marked(Call("GET", file).Json()["horses"]), ownHorse(over));
    QJsonArray paid;
    // Each prize row keeps its horse one level down. Collecting them gives a list of the same
    // shape as the others, which marked can read.
    for (const QJsonValue row : Get(Path(over, "/prize")).Json()["data"].toArray()) paid << row["horse"];
    EXPECT_EQ(marked(paid), ownHorse(over));
}

TEST_F(RaceTest, ABorrowedHorseHasRunForItsRenterAlsoOnceItIsGivenBack) {
    const server::Race race = Walkover::Open(server->World());
    const server::Horse borrowed = State().horses.FreeBots(0).first();
    const int renter = Get("/user/information").Data()["id"].toInt();
    // Lends the horse of a bot to the signed-in player. The same call without a player, further
    // down, gives it back to its owner.
    State().horses.Move(borrowed.id, "LENDING", renter);
    const QString horse = "/horse/" + QString::number(borrowed.id);
    ASSERT_EQ(
        Post(Path(race, "/enter"), QString(R"({"horse_id":%1,"gate":1})").arg(borrowed.id).toUtf8()).status,
        200);
    // Two steps take the race from open to waiting, and the two after the next check take it
    // through live to its result.
    for (int status = 0; status < 2; ++status) Order(Path(race, "/next"));
    EXPECT_EQ(Get(horse).Data()["user"]["id"], renter);
    for (int status = 0; status < 2; ++status) Order(Path(race, "/next"));

    State().horses.Move(borrowed.id, "LENDING");
    EXPECT_EQ(Get(horse).Data()["user"]["id"], borrowed.ownerId);
    // The horse's own page shows the owner again, but pages about this race must go on naming the
    // renter, who entered it. That can only hold if the entry keeps its own owner.
    EXPECT_EQ(Get(horse + "/race/" + QString::number(race.id)).Data()["user"]["id"], renter);
    EXPECT_EQ(Get(Path(race)).Data()["gates"][0]["horse"]["user"]["id"], renter);
    EXPECT_EQ(Get(Path(race, "/prize")).Data()[0]["horse"]["user"]["id"], renter);
    EXPECT_EQ(Get(Path(race, "/result")).Data()["race_data"]["horses"][0]["owner"]["id"], renter);
}

TEST_F(RaceTest, NobodyHasTwoHorsesInOneRace) {
    Pass(600);
    // The query gives a row for each owner with two entries in one race, so a value that is not
    // valid means there is none.
    EXPECT_FALSE(State()
                     .database.Value("SELECT 1 FROM entries GROUP BY race_id, owner_id HAVING count(*) > 1")
                     .isValid());
}

TEST_F(RaceTest, CallsOnlyThatARecordWhichIsRewardedAsOne) {
    const auto isRecord = [this](const server::Race& race) {
        return Get(Path(race, "/reveal-positions")).Data()["reward_winner"]["is_new_record"].toBool();
    };
    const QByteArray wish = R"({"startsIn": -600, "distance": 500})";
    const server::Race first = Hold(wish);
    EXPECT_FALSE(isRecord(first));

    // An ordered race may get either region and either ground, so the best time is set for all
    // four pairs.
    const auto setBest = [&](int time) {
        for (const char* region : {"TOKYO", "SEOUL"})
            for (const char* field : {"TURF", "DIRT"})
                State().races.SaveBest({.region = region, .distance = 500, .field = field}, {1, 0, time});
    };
    // More than 16 minutes for 500 m, which any run beats, so the second race must set a record.
    setBest(999'000);
    const server::Race second = Hold(wish);
    // Nobody can run 1 ms, so a check against the best time of today would take the record away.
    // The mark has to come from what counted when the race was run.
    setBest(1);
    EXPECT_TRUE(isRecord(second)) << "also when it has been beaten since";

    const auto marked = [this](const server::Race& race) {
        QList<int> places;
        for (const QJsonValue row : Get(Path(race, "/prize")).Json()["data"].toArray())
            if (row["horse"]["is_new_record"].toBool()) places << row["race_position"].toInt();
        return places;
    };
    EXPECT_EQ(marked(second), QList<int>{1});
    const server::Race third = Hold(wish);
    // Gives the runners of the third race records over 601 to 612 m, one distance for each gate. A
    // check by horse alone would mark them here, although this race went over 500 m.
    for (const server::Entry& entry : State().races.Entries(third.id))
        State().races.SaveBest({.region = "TOKYO", .distance = 600 + entry.gate}, {entry.horseId, 0, 1});
    EXPECT_EQ(marked(third), QList<int>{}) << "records of other races";
    EXPECT_EQ(Call("GET", "/files" + Path(second, "/steps/200")).status, 404) << "beyond its end";
}

TEST_F(RaceTest, ASpecialRaceSendsItsFramesOnItsOwnTopic) {
    // One second is left to subscribe before the first frame, which the test must not miss.
    const server::Race race = Hold(R"({"startsIn": 1, "special": true})");
    const QString topic = "/topic/live-special-race/" + QString::number(race.id);
    Connect();
    Subscribe(topic);
    Pass(1);
    EXPECT_EQ(HearFrom(topic)["frame"], 0);
    const QJsonValue detail = Get(Path(race)).Data();
    EXPECT_TRUE(detail["special_race"].toBool());
    // A special race has 3000 ms between the announced start and the real one.
    EXPECT_EQ(detail["real_start_at"].toDouble() - detail["start_at"].toDouble(), 3000);
}

TEST_F(RaceTest, AWinCountsWhereverItIsShownExceptBeforeTheReplay) {
    const server::Race race = Hold(R"({"startsIn": -90, "player": "ana@trovenna.example"})");
    const QJsonValue winner = Get(Path(race, "/reveal-positions")).Data()["winner"];
    const int id = winner["horse_id"].toInt();
    const QString horse = "/horse/" + QString::number(id);
    const QJsonValue career = Get(horse).Data()["career"];
    EXPECT_GE(career["first_count"].toInt(), 1);
    EXPECT_EQ(Get(horse + "/race/" + QString::number(race.id)).Data()["career"], career);
    EXPECT_EQ(Get(horse + "/career").Data()["total"], career["total_number_of_races"]);
    for (const QJsonValue runner : Get(Path(race, "/result")).Data()["race_data"]["horses"].toArray())
        if (runner["id"] == id) {
            // The replay shows the horse as it was before the race, so the win just counted must
            // be left out: 3 wins on its page are 2 here.
            EXPECT_EQ(runner["career"]["firstCount"].toInt(), career["first_count"].toInt() - 1);
        }

    const int ana = State().accounts.FindByEmail(server::SampleData::Email)->id;
    const QJsonValue player = Get("/user/information/" + QString::number(ana)).Data();
    // The player has run in no race but the one held above.
    EXPECT_EQ(player["total_race"], 1);
    const QJsonValue rank = Get("/user/my-top-victory-stables").Data();
    EXPECT_EQ(rank["win_count"], player["win_count"]);
    EXPECT_EQ(rank["lose_count"], player["lose_count"]);
}

TEST_F(RaceTest, EveryHorseReachesItsTopSpeedBeforeTheSpurt) {
    const server::Race race = Hold(R"({"startsIn": -90})");
    const QJsonObject file = Call("GET", Get(Path(race, "/result")).Data()["data_url"].toString()).Json();
    ASSERT_EQ(file["horses"].toArray().size(), 12);
    for (const QJsonValue& horse : file["horses"].toArray()) {
        const QJsonArray steps = horse["steps"].toArray();
        // Counts the steps at top speed outside the final spurt. There must be more than ten, so
        // that horses get there at all, but fewer than a quarter, so that they do not run at their
        // limit all the way.
        const auto atTop = std::count_if(steps.begin(), steps.end(), [](const QJsonValue& step) {
            return step["p"] != "SPURT" && step["v"].toDouble() >= step["mv"].toDouble();
        });
        EXPECT_GT(atTop, 10);
        EXPECT_LT(atTop, steps.size() / 4);
    }
}

TEST_F(RaceTest, MostRacesAreClose) {
    QList<int> margins, spreads;
    for (const server::Race& race :
         State().races.List({.statuses = {RaceStatus::Result}, .limit = 15}).races) {
        const auto outcome = server::RaceResults::Outcome(race, *server->World().runs.Of(race));
        margins << outcome[1].time - outcome[0].time;
        spreads << outcome.last().time - outcome[0].time;
    }
    std::ranges::sort(margins);
    std::ranges::sort(spreads);
    // Takes the median, with 15 races the eighth value, so one runaway winner does not fail the
    // test.
    EXPECT_LT(margins[margins.size() / 2], 600);  // ms: four lengths
    EXPECT_LT(spreads[spreads.size() / 2], 2500);
}

TEST_F(RaceTest, TheResultsOfANewServerShowEverythingThatARaceCanHave) {
    // Collects traits of up to 50 results as words and looks for the wanted ones at the end. A
    // field that a race lacks reads as undefined or empty and adds none of them.
    QSet<QString> seen;
    for (const QJsonValue& row : Get("/races/list?limit=50&status=RESULT").Data()["records"].toArray()) {
        const QString path = "/races/" + QString::number(row["id"].toInt());
        const QJsonValue race = Get(path + "/result").Data();
        const QJsonArray horses = race["race_data"]["horses"].toArray();
        seen << Get(path).Data()["racecourse_type"].toString() << QString::number(race["distance"].toInt());
        if (horses.size() == 12) seen << "full";
        if (race["jackpot_detail"][0]["position"] == 1) seen << "jackpot";
        if (race["race_conditions"]["weather"].toBool()) seen << "no weather";
        // A run of three spaces in the name is the sign by which a hidden race is known here.
        if (race["name"].toString().contains("   ")) seen << "hidden";
        for (const QJsonValue& horse : horses)
            seen << horse["horseEquipment"]["horseWeaponItems"][0]["bodyPart"].toString();
    }
    for (const char* wanted : {"TOKYO", "TOKYO CITY", "SEOUL", "LIGHT CITY", "GALAXY ROAD", "1200", "1800",
                               "2600", "full", "jackpot", "no weather", "hidden", "HEAD", "SKIN"})
        EXPECT_TRUE(seen.contains(wanted)) << wanted;
}

TEST_F(RaceTest, ARaceWithTooFewHorsesIsCancelledAndPaysItsFeesBack) {
    const server::Race race = AddRace();
    const int account = State().accounts.FindByEmail(server::SampleData::Email)->id;
    ASSERT_EQ(Enter(race, 12).status, 200);
    while (Again(race).status == RaceStatus::Open) Pass(1);
    EXPECT_EQ(Again(race).status, RaceStatus::Cancel);
    // The entry took 10, so an unpaid refund would leave 1490.
    EXPECT_EQ(State().accounts.Balance(account, server::Accounts::Purse::InGame, "ORVA_NEW"), 1500);
}
