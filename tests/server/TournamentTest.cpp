/*
 * Takes a farm tournament through its stages and checks what a player may do in each of them.
 * NextStage orders the server on by one stage, while the first test lets the clock reach the
 * stages' own times. Moving a horse takes two steps: Move asks for it and gets a nonce, and
 * Approve decides that transaction and reads its outcome. The account's number from the sign-in
 * serves to look up its horses and its wallet.
 */
#include "server/PushFixture.h"
#include "server/farm/SampleTournaments.h"

namespace {

class TournamentTest : public PushFixture {
protected:
    TournamentTest() { accountId = SignIn().Data()["user_id"].toInt(); }

    QJsonValue Current() { return Get("/tournament/current-farm/tournament-status").Data(); }
    int Total(const QString& path) { return Get("/tournament" + path).Data()["total"].toInt(); }
    void NextStage(int times = 1) {
        for (int i = 0; i < times; ++i) Order("/tournament/next");
    }
    Reply Move(const QString& path, int horseId) {
        return Post("/tournament" + path, "{\"horse_ids\": [" + QByteArray::number(horseId) + "]}");
    }
    QString Approve(const Reply& prepared) {
        const QString nonce = prepared.Data()["nonce"].toString();
        // This is set before the decision so that a single check-nonce request is enough to learn
        // the outcome.
        State().transactions.checksUntilDone = 0;
        State().transactions.Decide(nonce, true);
        return Post("/tournament/current-farm/check-nonce",
                    QJsonDocument(QJsonObject{{"nonce", nonce}}).toJson())
            .Data()["status"]
            .toString();
    }
    double Seko() { return State().accounts.Balance(accountId, server::Accounts::Purse::Wallet, "SEKO"); }

    int accountId = 0;
};

TEST_F(TournamentTest, StagesFollowTheClockAndArePushed) {
    EXPECT_EQ(Get("/tournament/current-farm/tournament-status").status, 400);
    Connect();
    Subscribe("/topic/event-status");
    NextStage();
    EXPECT_EQ(HearFrom("/topic/event-status")["status"], "PENDING");

    for (const auto& [time, stage] : {std::pair{"event_open_time", "POOL_OPEN"},
                                      {"lock_farm_time", "SELECTION_HORSE"},
                                      {"public_event_time", "SCHEDULE_PUBLIC"},
                                      {"event_end_time", "END"}}) {
        // Jumps to one second before the stage is due. Half a second later it must not have come,
        // and after another half, exactly on time, it must.
        clock.Advance(Current()[time].toInteger() - clock.Now() - 1000);
        Pass(0.5);
        EXPECT_NE(Current()["tournament_status"], stage);
        Pass(0.5);
        EXPECT_EQ(HearFrom("/topic/event-status")["status"], stage);
    }
    EXPECT_EQ(Total("/race-history?status=RESULT"), 2);
    EXPECT_EQ(Total("/old-farm/search-horses"), 24);

    Order("/tournament/none");
    // No tournament is current any more, but the one that ended stays in the history.
    EXPECT_EQ(Get("/tournament/current-farm/tournament-status").status, 400);
    EXPECT_EQ(Total("/old-farm/event-history"), 1);
}

TEST_F(TournamentTest, AHorseMovesForAFeeAndOnlyWhileTheFarmIsOpen) {
    const QList<server::Horse> own = State().horses.OwnedBy(accountId);
    // Picks the first own horse that wears nothing; the account must have one, as the result is
    // used at once.
    const int bare = std::ranges::find(own, QStringList(), &server::Horse::outfit)->id;
    const int other = own.last().id;
    NextStage();
    // The first stage is PENDING, when the farm isn't open yet; the next call of NextStage opens
    // it.
    EXPECT_EQ(Move("/current-farm/add-horse", bare).Message(), "The farm is closed.");
    NextStage();
    EXPECT_EQ(Move("/current-farm/add-horse", 1).Message(), "This is not your horse.");
    EXPECT_EQ(Move("/current-farm/withdraw-horse", bare).status, 400);

    // Two requests for one horse are prepared while both are allowed. Once the second is approved,
    // the first has nothing left to move and expires.
    const Reply twice = Move("/current-farm/add-horse", bare);
    EXPECT_EQ(Approve(Move("/current-farm/add-horse", bare)), "SUCCESS");
    EXPECT_EQ(Approve(twice), "EXPIRED");
    EXPECT_EQ(Total("/current-farm/my-horses"), own.size() - 1);
    EXPECT_EQ(Move("/old-farm/withdraw-horse", bare).status, 400);

    // Prepared while the farm is open but approved after it has closed: the stage counts at the
    // approval, too.
    const Reply late = Move("/current-farm/add-horse", other);
    NextStage();
    EXPECT_EQ(Approve(late), "EXPIRED");
    EXPECT_EQ(Move("/current-farm/withdraw-horse", bare).Message(), "The farm is closed.");
    // Of the three approvals so far only one succeeded, so this is the balance after a single fee.
    EXPECT_EQ(Seko(), 238);

    NextStage();
    EXPECT_EQ(Total("/current-race?myHorse=true"), 1);
    NextStage();
    // After the end the horse is fetched from the old farm, which was refused while the tournament
    // was still open.
    EXPECT_EQ(Approve(Move("/old-farm/withdraw-horse", bare)), "SUCCESS");
    EXPECT_EQ(Total("/current-farm/my-horses"), own.size());
    // The horse is back with its owner, yet the event's own list still names it.
    EXPECT_EQ(Total("/old-farm/1/horses-in-event?myHorse=true"), 1);
}

TEST_F(TournamentTest, TheSamplesFillBothFarmsAndTheHistory) {
    // The samples are added twice, and the exact totals below would show any that were doubled.
    for (int i = 0; i < 2; ++i) server::SampleTournaments(server->World()).Add();
    const std::pair<const char*, int> totals[] = {{"/current-farm/search-horses", 120},
                                                  {"/current-farm/search-horses?myHorse=true", 25},
                                                  {"/current-farm/my-horse-in-farm", 25},
                                                  {"/current-farm/my-horses", 25},
                                                  {"/old-farm/search-horses", 120},
                                                  {"/old-farm/search-horses?horseName=grand%20laurel", 1},
                                                  {"/old-farm/event-history", 45},
                                                  {"/old-farm/44/races-in-event?dayOrder=DAY_1", 0},
                                                  {"/old-farm/44/races-in-event?dayOrder=DAY_2", 2}};
    for (const auto& [path, total] : totals) EXPECT_EQ(Total(path), total) << path;
    EXPECT_EQ(Get("/tournament/old-farm/search-horses?sort=horse_name-asc")
                  .Data()["records"][0]["horse_name"]
                  .toString()
                  .left(7),
              "Blazing");
}

}  // namespace
