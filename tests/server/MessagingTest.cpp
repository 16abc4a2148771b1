/*
 * Checks what the server tells its players: mail and its prizes, adverts with their daily count,
 * and the warning. The constructor signs in Ana, and tests change the account where it matters
 * whose mail it is. Orders set up what a player can't bring about alone, such as an advert that is
 * owed.
 */
#include <QNetworkCookie>
#include <QNetworkCookieJar>

#include "server/ServerFixture.h"

namespace {

struct MessagingTest : ServerFixture {
    MessagingTest() { SignIn(); }
    // Ten to a page, which the page counts in the tests depend on.
    QJsonValue Page(const QString& query) { return Get("/user/notifications?limit=10&" + query).Data(); }
    int Watch() { return Call("PUT", "/api/v1/lumacast/increment-view").status; }
};

}  // namespace

TEST_F(MessagingTest, ListsMailByKindAndStateNewestFirst) {
    const QJsonValue last = Page("type=RACE&page=3&status=OPEN");
    // 25 mails make pages of 10, 10 and 5. The same 25 come back below as 4 unseen and 21 seen.
    EXPECT_EQ(last["total_page"], 3);
    EXPECT_EQ(last["records"].toArray().size(), 5);
    EXPECT_GT(last["records"][0]["created"].toInteger(), last["records"][1]["created"].toInteger());
    EXPECT_EQ(Page("type=RACE&seen=false")["total"], 4);
    EXPECT_EQ(Page("type=RACE&seen=true")["total"], 21);
}

TEST_F(MessagingTest, AMailPaysOnceAndOnlyItsOwner) {
    // The id is read while Ana is signed in, as Jin's own list wouldn't contain her mail.
    const QString mail =
        "/user/notifications/" + QString::number(Page("type=RACE")["records"][0]["id"].toInt());
    SignIn("jin@trovenna.example");
    for (const QString order : {"/read", "/claim", "/delete"}) EXPECT_EQ(Post(mail + order).status, 400);
    SignIn();
    // Refused as long as the prize hasn't been claimed, so that deleting can't lose it.
    EXPECT_EQ(Post(mail + "/delete").status, 400);
    EXPECT_EQ(Post(mail + "/claim").status, 200);
    EXPECT_EQ(Post(mail + "/claim").status, 400);
}

TEST_F(MessagingTest, AFinishedRaceWritesToItsPlayers) {
    SignIn("jin@trovenna.example");
    EXPECT_TRUE(Get("/user/notifications/unread").Data().toArray().isEmpty());
    // The race began in the past, so one pass is enough to finish it and write the mail.
    Order("/races/new", R"({"startsIn": -600, "player": "jin@trovenna.example"})");
    Pass(1);
    const QJsonValue page = Page("type=RACE");
    EXPECT_EQ(page["total"], 1);
    EXPECT_TRUE(
        page["records"][0]["content"].toString().contains(QRegularExpression("place [1-9][0-9]? of 12")));
}

TEST_F(MessagingTest, AdvertsAreCountedByUtcDay) {
    Order("/adverts", R"({"email": "ana@trovenna.example", "daily": true, "claim": true})");
    EXPECT_EQ(Post("/races/1/enter").status, 401);
    Call("PUT", "/api/v1/lumacast/update-ad-required");
    EXPECT_EQ(Post("/lumacast/track-view").Data(),
              (QJsonObject{{"is_watched", true}, {"daily_ad_enabled", true}, {"claim_ad_required", true}}));
    // Five views a day count; the sixth is refused.
    for (int i = 0; i < 6; ++i) EXPECT_EQ(Watch(), i < 5 ? 200 : 400);

    // Goes to the next midnight in UTC: at 15:00, for example, 24 - 15 = 9 hours ahead. The advert
    // is owed again then, and the count of views starts anew.
    clock.Advance(24 * 3'600'000 - clock.Now() % (24 * 3'600'000));
    EXPECT_EQ(Post("/races/1/enter").status, 401);
    EXPECT_EQ(Watch(), 200);
}

TEST_F(MessagingTest, AfterTheLastAdvertThePartnerPlaysOnlyForThoseWhoOweOne) {
    Post("/lumacast/track-view");
    const QString visitor = Call("POST", "/advert-partner/visit").Json()["visitor"].toString();
    // Sets the visitor's cookie by hand from the reply, so that the requests for adverts are known
    // to come from this visitor.
    network.cookieJar()->setCookiesFromUrl({QNetworkCookie("visitor", visitor.toUtf8())}, server->Address());
    const auto plays = [this] { return Call("POST", "/advert-partner/next").Json()["duration"] != 0; };

    // A view is reported only if something was played. Five rounds use up the day, so that what
    // plays afterwards plays because it is owed.
    for (int i = 0; i < 5; ++i) EXPECT_TRUE(plays() && Watch() == 200);
    EXPECT_FALSE(plays());
    Order("/adverts", R"({"email": "ana@trovenna.example", "claim": true})");
    EXPECT_TRUE(plays());
    Order("/adverts", R"({"email": "ana@trovenna.example", "daily": true})");
    EXPECT_TRUE(plays());
    // Settles what is owed, and the partner falls silent again.
    Call("PUT", "/api/v1/lumacast/update-ad-required");
    EXPECT_FALSE(plays());
}

TEST_F(MessagingTest, TheWarningIsWhatATesterHasSet) {
    EXPECT_TRUE(Get("/fcm/warning-notification").Data().toArray().isEmpty());
    Order("/warning", R"({"title": "Careful", "body": "Never share your key."})");
    EXPECT_EQ(Get("/fcm/warning-notification").Data()[0]["template"]["body"], "Never share your key.");
}
