/*
 * Checks what the server offers to the account that broadcasts the races: the white list, the data
 * of a race before it is run, and the day's list of special races. The fixture signs that account
 * in before each test, and the tests then create races through the control address and read them
 * back as the broadcast would.
 */
#include "server/ServerFixture.h"

namespace {

class BroadcastServer : public ServerFixture {
protected:
    BroadcastServer() { SignIn(server::SampleData::BroadcastEmail); }

    QString NewRace(const QByteArray& wish) {
        return QString::number(Call("POST", "/control/races/new", wish).Json()["id"].toInt());
    }
    Reply RaceData(const QString& id, const QByteArray& key) {
        // Built by hand because it needs the API key in a header of its own beside the token of
        // the signed-in account.
        QNetworkRequest request(QUrl(server->Address() + "/api/v1/internal/race/" + id + "/race-data"));
        request.setRawHeader("Authorization", "Bearer " + token.toUtf8());
        request.setRawHeader("x-api-key", key);
        // The temporary pointer lives until the end of the statement, so the reply is deleted only
        // after Finish has read it.
        return Finish(*std::unique_ptr<QNetworkReply>(network.get(request)));
    }
};

TEST_F(BroadcastServer, OnlyItsOwnAccountIsOnTheWhiteList) {
    EXPECT_EQ(Post("/user/check-white-list", R"({"email":"broadcast@trovenna.example"})").status, 200);
    EXPECT_EQ(Post("/user/check-white-list", R"({"email":"ana@trovenna.example"})").status, 400);
}

TEST_F(BroadcastServer, OnlyTheKeyOpensARaceBeforeItIsRun) {
    const QString id = NewRace(R"({"startsIn":60,"distance":1200})");
    const QString other = NewRace(R"({"startsIn":70})");
    EXPECT_EQ(RaceData(id, "").status, 400);
    EXPECT_EQ(RaceData(id, "a guess").status, 400);

    const QString address = RaceData(id, ApiKey).Data()["data_url"].toString();
    const QJsonValue horse = Call("GET", address).Json().value("horses")[0];
    // The steps must reach at least the 1200 that the race was created with, so the data covers
    // the whole run.
    EXPECT_GE(horse["steps"].toArray().last().toObject()["d"].toDouble(), 1200);

    // The last part of the address belongs to one race: put behind the id of another, it finds
    // nothing.
    EXPECT_EQ(Call("GET", "/files/broadcast/" + other + "/" + address.section('/', -1)).status, 404);
}

TEST_F(BroadcastServer, ListsTheSpecialRacesOfADayAsTheyAreRun) {
    const auto listed = [this] {
        QStringList races;
        for (const QJsonValue race :
             Get("/tournament/current-race?status=SCHEDULING&sort=open_at-desc").Data()["records"].toArray())
            races << QString::number(race["id"].toInt()) + " " + race["race_no"].toString();
        return races;
    };
    EXPECT_TRUE(listed().isEmpty());

    // The later race is created first, so the expected order and the numbers 1R and 2R can only
    // come from the starting times, 40 before 80, and not from the ids.
    const QString second = NewRace(R"({"startsIn":80,"special":true})");
    const QString first = NewRace(R"({"startsIn":40,"special":true})");
    EXPECT_EQ(listed(), QStringList({first + " 1R", second + " 2R"}));
    // Announced days ahead, they would crowd the ordinary races out of the broadcast's choice.
    for (const QJsonValue race :
         Get("/races/list?status=SCHEDULING&sort=open_at-desc").Data()["records"].toArray())
        EXPECT_FALSE(QStringList({first, second}).contains(QString::number(race["id"].toInt())));
    EXPECT_EQ(Get("/tournament/old-farm/" + first + "/tournament-event-day-info")
                  .Data()["time_open"][0]["total_race"]
                  .toInt(),
              2);
}

}  // namespace
