/*
 * Tests both ways into the game, by email and password and by a message signed with a wallet, and
 * how long a session lasts. A sign-in puts its token into the fixture, and the next request for
 * the user's information shows whether the server still accepts it. The tests swap or keep that
 * token to act as an older device or as a player who comes back after a restart. Wallet sign-ins
 * first fetch a message, have it signed, and then post the result.
 */
#include "ServerFixture.h"

class SignInTest : public ServerFixture {
protected:
    void AddAccount(const QString& email, const QString& password) {
        State().accounts.Add({.email = email, .name = email}, password);
    }

    /// Signs a fresh message with a wallet's account, as the wallet page does.
    QByteArray SignedMessage(const QString& address) {
        const QString message = Get("/auth/random-message").Data()["message"].toString();
        const QJsonObject decision{
            {"action", "sign"}, {"data", message}, {"address", address}, {"decision", "approve"}};
        const Reply reply = Call("POST", "/wallet/decide", QJsonDocument(decision).toJson());
        // The answer is the address, the message and the signature with a bar between them.
        // value() gives an empty string for a part that isn't there, so a short answer fails the
        // check on the size and doesn't crash.
        const QStringList answer = reply.Json()["answer"].toString().split('|');
        EXPECT_EQ(answer.size(), 3);
        return QJsonDocument(QJsonObject{{"address", answer.value(0)},
                                         {"message", answer.value(1)},
                                         {"sign", answer.value(2)},
                                         {"device_type", "MOBILE"}})
            .toJson();
    }
};

TEST_F(SignInTest, TakesNamesAndPasswordsThatTheGameSendsWithoutQuotes) {
    AddAccount("4711", "0.50");
    AddAccount("TRUE", "False");
    struct Case {
        QByteArray body;
        int status;
    };
    // Unquoted values count as they are written: 0.50 matches the password "0.50", but 0.5 does
    // not, although the numbers are equal. For true and false the case of the letters doesn't
    // matter, so they match "TRUE" and "False". A missing password, an array and an empty body get
    // the same refusal as a wrong password.
    const Case cases[] = {
        {R"({"username": 4711,"password": 0.50})", 200},
        {R"({"username": "4711","password": "0.50"})", 200},
        {R"({"username": 4711,"password": 0.5})", 400},
        {R"({"username": true,"password": false})", 200},
        {R"({"username": true,"password": true})", 400},
        {R"({"username": "nobody","password": "0.50"})", 400},
        {R"({"username": "4711"})", 400},
        {R"(["4711", "0.50"])", 400},
        {"", 400},
    };
    for (const Case& c : cases) {
        const Reply reply = Post("/auth/mobile-login/present", c.body);
        EXPECT_EQ(reply.status, c.status) << c.body.toStdString();
        EXPECT_EQ(reply.Message(), c.status == 400 ? "Your email or password is incorrect." : "");
    }
}

TEST_F(SignInTest, OnlyTheNewestSignInOfAnAccountCounts) {
    EXPECT_EQ(Get("/user/information").status, 403);
    EXPECT_EQ(Get("/user/information").Message(), "Forbidden");

    ASSERT_EQ(SignIn().status, 200);
    const QString first = token;
    EXPECT_EQ(Get("/user/information").Data()["name"], "Ana");

    SignIn();
    EXPECT_EQ(Get("/user/information").status, 200);
    // The first token is now outdated, which gives 401 and a message of its own, unlike the 403
    // for no token at all.
    token = first;
    EXPECT_EQ(Get("/user/information").status, 401);
    EXPECT_EQ(Get("/user/information").Message(), "Your account is currently logged onto another device");
    // The time is told even to a request that carries the outdated token.
    EXPECT_EQ(Get("/currentTime").Json()["current_time"].toInteger(), clock.Now());
}

TEST_F(SignInTest, AnEndedSessionIsForbidden) {
    SignIn();
    Order("/sessions/expire", R"({"email": "ana@trovenna.example"})");
    EXPECT_EQ(Get("/user/information").status, 403);

    SignIn();
    // The clock stands exactly Lifetime after the sign-in, and at that moment the session is
    // already over.
    clock.Advance(server::Sessions::Lifetime);
    EXPECT_EQ(Get("/user/information").status, 403);
}

TEST_F(SignInTest, ADisabledAccountStaysOut) {
    const Reply reply = SignIn("bo@trovenna.example");
    EXPECT_EQ(reply.status, 401);
    EXPECT_EQ(reply.Message(), "User account is disabled");
}

TEST_F(SignInTest, SessionsSurviveARestart) {
    Start(folder.filePath("state"));
    SignIn();
    // The token from before the restart is still in the fixture, so the next request works only if
    // the session was read back from the file.
    Start(folder.filePath("state"));
    EXPECT_EQ(Get("/user/information").Data()["email"], server::SampleData::Email);
}

TEST_F(SignInTest, AWalletSignsInWithEachMessageOnce) {
    const QString address = State().accounts.FindByEmail(server::SampleData::Email)->address;
    const QByteArray body = SignedMessage(address);
    const Reply reply = Post("/auth/login", body);
    ASSERT_EQ(reply.status, 200);
    token = reply.Data()["access_token"].toString();
    EXPECT_EQ(Get("/user/information").Data()["name"], "Ana");

    // The same signed message is refused the second time.
    EXPECT_EQ(Post("/auth/login", body).status, 400);
    // This message is fresh, so the refusal comes from the altered text and not from a repeated
    // use.
    EXPECT_EQ(Post("/auth/login", SignedMessage(address).replace("0x", "0y")).status, 400);
}

TEST_F(SignInTest, AnUnknownWalletBecomesANewPlayerWhoLinksThePartnerAccount) {
    // This wallet has no account yet; its first sign-in creates one, with no partner account
    // linked.
    const QString address = State().wallets.Addresses().last();
    token = Post("/auth/login", SignedMessage(address)).Data()["access_token"].toString();
    const QJsonValue user = Get("/user/information").Data();
    EXPECT_EQ(user["public_address"], address);
    EXPECT_TRUE(user["first_web_login"].toBool());
    EXPECT_EQ(user["vrx_id"], "");

    EXPECT_EQ(Post("/user/connect-vrx", R"({"username": "ana@trovenna.example","password": "wrong"})").status,
              400);
    EXPECT_EQ(
        Post("/user/connect-vrx", R"({"username": "ana@trovenna.example","password": "race-day"})").status,
        200);
    EXPECT_EQ(Get("/user/information").Data()["vrx_id"], "ana@trovenna.example");
}
