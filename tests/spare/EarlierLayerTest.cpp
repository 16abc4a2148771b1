/*
 * Sends requests through the REST layer to a fake HTTP client and answers them by hand. Both
 * callbacks write to one string, so a test sees which of them ran and with what, and an empty
 * string means that neither did. The address, body and headers are read from the last request
 * sent.
 */
#include <gmock/gmock.h>

#include "api/ServerSettings.h"
#include "spare/requests/GameRESTController.h"
#include "spare/requests/HttpRESTSimpleGet.h"
#include "spare/requests/JsonArrays.h"
#include "support/TestGame.h"

using namespace Trovenna;

namespace {

struct EarlierLayerTest : testing::Test {
    // The members are built before this body runs, so the game and its controller already exist
    // when the build mode is set, but no request has been sent.
    EarlierLayerTest() { GameBuildConfig::mInstance = GameBuildConfig{Mode::DEV}; }
    // The build mode and the token are static and would otherwise leak into the next test.
    ~EarlierLayerTest() override {
        GameBuildConfig::mInstance.reset();
        GameRESTController::TOKEN().clear();
    }

    const ServerSettings server = ServerSettings::For(Mode::DEV);
    const QString api = server.apiServer + server.apiGamePath + '/';
    TestGame game;
    GameRESTController& layer = game.Add<GameRESTController>();
    UserRESTController& users = layer.UserRESTController;
    QString told;
    const UserRESTController::OnSuccess succeed = [this](const auto& result) {
        told += "got " + result.data.message;
    };
    const UserRESTController::OnError fail = [this](const QString& error) { told += "failed: " + error; };
};

}  // namespace

TEST_F(EarlierLayerTest, AnAnswerIsJudgedByItsOwnCode) {
    // The code in the body decides when the status is 200: 98 calls neither callback, and other
    // codes but 0 fail with their message. A status of 500 fails even with code 0.
    const struct {
        int status;
        const char *body, *told;
    } cases[] = {
        {200, R"({"code":0,"data":{"message":"sign me"}})", "got sign me"},
        {200, R"({"code":97,"msg":"old token"})", "failed: old token"},
        {200, R"({"code":98,"msg":"old client"})", ""},
        {200, R"({"code":5,"msg":"no"})", "failed: no"},
        {200, "<html>", "failed: Not get Response"},
        {500, R"({"code":0})", "failed: Can't connect server.Check your connection:"},
    };
    for (const auto& [status, body, expected] : cases) {
        users.APIUser_login(succeed, fail);
        EXPECT_EQ(game.http->Last()->address, api + "auth/random-message");
        game.http->Last()->Answer(status, body);
        // Empties the string as it is compared, so that each case starts afresh.
        EXPECT_EQ(std::exchange(told, {}), expected);
    }
}

TEST_F(EarlierLayerTest, SendsPairsAsQueryAndBody) {
    // The lists hold names and values in turn. The pair with a blank value is left out, the quote
    // is escaped in the body and the ampersand in the query.
    users.Post("user", false, {}, {"name", "A\"na"}, {"skip", " ", "q", "a&b", "page", "2"}, succeed, fail);
    EXPECT_EQ(game.http->Last()->address, api + "user?q=a%26b&page=2");
    EXPECT_EQ(game.http->Last()->body, R"({"name":"A\"na"})");
    EXPECT_TRUE(game.http->Last()->Header("x-access-token").isNull());
    game.http->Last()->Fail();
    EXPECT_EQ(told, "failed: Can't connect server.Check your connection");

    GameRESTController::TOKEN() = "secret";
    users.Post("user", true, "[1]", {"name", "Ana"}, {}, succeed, fail);
    // A body given ready-made is sent in place of the pairs.
    EXPECT_EQ(game.http->Last()->body, "[1]");
    EXPECT_EQ(game.http->Last()->Header("x-access-token"), "secret");
    EXPECT_EQ(game.http->Last()->Header("Content-Type"), "application/json");
    // The token belongs in the header only and must never be logged.
    EXPECT_FALSE(game.log.join(' ').contains("secret"));
}

TEST_F(EarlierLayerTest, SendsNothingToABrokenAddressAndTellsNobodyWhoHasGone) {
    // A lone percent sign can't be decoded, so the request fails at once and nothing is sent.
    users.Get("100%", {}, succeed, fail);
    EXPECT_TRUE(game.http->sent.empty());
    EXPECT_TRUE(std::exchange(told, {}).startsWith("failed: "));

    users.APIUser_login(succeed, fail);
    layer.Owner().Destroy();
    // The controller is gone after this frame, and the late answer must not reach its callbacks.
    game.Frame();
    game.http->Last()->Answer(200, "{}");
    EXPECT_EQ(told, "");
}

TEST_F(EarlierLayerTest, TheTrialHandsOverTheTextAsItCame) {
    game.Add<HttpRESTSimpleGet>().GetData([this](const QByteArray& text) { told = QString::fromUtf8(text); },
                                          fail);
    EXPECT_EQ(game.http->Last()->address, api + "test/race/72");
    // Code 5 would be a failure elsewhere, but here the text is passed on unread.
    game.http->Last()->Answer(200, R"({"code":5})");
    EXPECT_EQ(told, R"({"code":5})");
}

TEST_F(EarlierLayerTest, AnUpdateOpensThisPlatformsStoreAndQuits) {
    HttpRESTController::OpenUpdateLink("market://game", "itms-apps://game");
    EXPECT_EQ(game.phone->opened, QStringList{"market://game"});
    EXPECT_TRUE(game.phone->hasQuit);
}

TEST_F(EarlierLayerTest, WritesListsAndResults) {
    const QList<int> ids{3, 8};
    EXPECT_EQ(JsonArrays::ToJson(ids), R"({"Items":[3,8]})");
    EXPECT_EQ(JsonArrays::FromJson<int>(JsonArrays::ToJson(ids, true)), ids);
    // The data is written as {} although the answer had a field in it.
    EXPECT_EQ(ReadRecord<HttpResultObject>(R"({"code":5,"msg":"no","data":{"a":1}})").ToString(),
              "Code:5,Message:no,Data:{}");
}
