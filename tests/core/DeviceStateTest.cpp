// What the game keeps on the device, and how it follows time and build.
#include "core/GameServerTime.h"
#include "core/LoginInfoLoader.h"
#include "spare/helpers/ServerModeActive.h"
#include "support/GameTest.h"

using namespace Trovenna;

using DeviceStateTest = GameTest;

// Reading a secret is what moves it. Both have to be read before the plain preferences are empty
// and the protected store holds two entries.
TEST_F(DeviceStateTest, SecretsOfEarlierBuildsMoveToProtectedStorage) {
    game->preferences->values = {{"tn_login_info", R"({"user_id":7,"access_token":"t"})"},
                                 {"Password", "secret"}};
    SigninInfo info;
    EXPECT_TRUE(LoginInfoLoader::TryGetSavedLoginInfo(info));
    EXPECT_EQ(info.access_token, "t");
    EXPECT_EQ(LoginInfoLoader::SavedPassword(), "secret");
    EXPECT_TRUE(game->preferences->values.isEmpty());
    EXPECT_EQ(game->secrets->values.size(), 2);
}

TEST_F(DeviceStateTest, ADamagedSignInIsReportedWithoutItsText) {
    game->secrets->values["tn_login_info"] = "token-7 is broken";
    SigninInfo info;
    EXPECT_FALSE(LoginInfoLoader::TryGetSavedLoginInfo(info));
    EXPECT_TRUE(
        game->log.last().startsWith("[LoginInfoManager] TryGetSavedLoginInfo Failed to parse data: "));
    // The text may hold a token, so the message tells of the failure without quoting it.
    EXPECT_FALSE(game->log.last().contains("token-7"));
}

TEST_F(DeviceStateTest, AnUnknownWalletIsNone) {
    // Starts with another wallet to show that a failed read still overwrites it with METAMASK. The
    // names must match in case, and numbers aren't accepted.
    Wallet wallet = Wallet::TOKEN_POCKET;
    for (const char* saved : {"tokenpocket", "", "1"}) {
        game->preferences->values["login_wallet_type"] = saved;
        EXPECT_FALSE(LoginInfoLoader::TryGetLoginWalletType(wallet));
        EXPECT_EQ(wallet, Wallet::METAMASK);
    }
}

TEST_F(DeviceStateTest, TheServersClockRunsOnInRealTime) {
    StartSignedIn();
    GameServerTime& clock = *GameServerTime::Instance();
    const qint64 start = 1'800'000'000'000;
    const auto answer = [&](int status, const QByteArray& body) {
        // Keeps the request open, so that the test itself gives the answer and reads the clock
        // with no time passing in between.
        game->http->Never("/currentTime");
        clock.SyncGameServerTime();
        game->http->Find("/currentTime")->Answer(status, body);
        return clock.Milliseconds();
    };
    EXPECT_EQ(answer(200, R"({"current_time":1800000000000})"), start);
    // Stops the game's own time. The server's clock has to gain the 2500 milliseconds all the
    // same.
    clock.GetScene().Clock().SetScale(0);
    Run(2.5);
    EXPECT_NEAR(clock.Milliseconds() - start, 2500, 20);
    // A useless answer leaves the clock running on from the last good one. Had the 0 been taken,
    // the time would lie before start.
    for (const char* useless : {R"({"current_time":0})", "<html>", "{}"})
        EXPECT_GT(answer(200, useless), start);
    EXPECT_GT(answer(500, R"({"current_time":5})"), start);
    // A valid time is taken even if it is earlier, so callers can't count on a clock that only
    // rises.
    EXPECT_EQ(answer(200, R"({"current_time":1700000000000})"), 1'700'000'000'000);  // backwards, too
}

TEST_F(DeviceStateTest, AnObjectCanBeLeftOutOfOneEnvironment) {
    Object& hidden = game->world.scenes.Active().Add("hidden");
    Object& shown = game->world.scenes.Active().Add("shown");
    // The mode names the environment in which the object is hidden, not the one in which it shows.
    // The test runs as DEV, so PROD leaves its object alone.
    hidden.Add<ServerModeActive>(Mode::DEV);
    shown.Add<ServerModeActive>(Mode::PROD);
    Run(0.1);
    EXPECT_FALSE(hidden.IsActive());
    EXPECT_TRUE(shown.IsActive());
}
