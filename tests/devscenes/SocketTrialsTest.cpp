/*
 * Tests the trial socket client in two ways: in a game with a server that can be told to cut the
 * connection, and with a test socket that is fed packet by packet. In both, the game's log shows
 * what the client made of it.
 */
#include <gmock/gmock.h>

#include "api/ServerSettings.h"
#include "devscenes/PreviewScenes.h"
#include "devscenes/trials/SocketTrials.h"
#include "journeys/ServedGame.h"

using namespace Trovenna;
using testing::ElementsAre;

namespace {

using SocketTrialsJourney = ServedGame;

struct SocketTrialsTest : testing::Test {
    SocketTrialsTest() { GameBuildConfig::mInstance = GameBuildConfig{Mode::DEV}; }
    // The build configuration is static, so it would otherwise stay set for the tests that follow.
    ~SocketTrialsTest() override { GameBuildConfig::mInstance.reset(); }

    TestGame game;
};

}  // namespace

TEST_F(SocketTrialsJourney, ConnectsUntilTheServerCutsItOff) {
    // The filter also finds parts of a line, but "OnConnected" isn't contained in
    // "OnDisconnected".
    const auto logged = [&](const QString& line) { return game.log.filter(line).size(); };
    DefinePreviewScenes(game.world.scenes);
    game.world.scenes.Load("Trials");
    ASSERT_TRUE(PlayUntil([&] { return logged("OnConnected"); }));
    EXPECT_EQ(logged("OnDisconnected"), 0);

    Order("/socket/drop");
    EXPECT_TRUE(PlayUntil([&] { return logged("OnDisconnected"); }));
    EXPECT_EQ(logged("OnOpen"), 0);
}

TEST_F(SocketTrialsTest, SpeaksTheFewPacketsOverASecureConnection) {
    game.Add<SocketIOTrialManager>();
    game.Frame();
    TestWebSocket& socket = *game.sockets->last;
    const QString server = ServerSettings::For(Mode::DEV).apiServer.replace(0, 4, "ws");  // https: wss
    EXPECT_EQ(socket.address, server + "/stomp/?EIO=4&transport=websocket");

    socket.Accept();
    // Here 0 opens, 40 connects, 2 is a ping that wants a 3, 44 is an error and 41 a disconnect.
    // The two disconnects and the drop together may log "OnDisconnected" just once.
    for (const char* packet : {R"(0{"sid":"a"})", R"(40{"sid":"b"})", "2", R"(44/ws/battles,{"a":1,"b":2})",
                               R"(40/ws/battles,{"sid":"c"})", "41/other,", "41/ws/battles,"})
        socket.Receive(packet);
    socket.Drop();
    EXPECT_THAT(socket.sent, ElementsAre("40", "40/ws/battles,", "3"));
    EXPECT_THAT(game.log, ElementsAre(R"({"a":1,"b":2})", "OnConnected", "OnDisconnected"));
}

TEST_F(SocketTrialsTest, AServerThatIsNotThereIsOnlyLogged) {
    game.Add<SocketIOTrialManager>();
    game.Frame();
    // Nothing was connected yet, so the reason is logged without "OnDisconnected".
    game.sockets->last->Drop(1006, "Connection refused");
    EXPECT_THAT(game.log, ElementsAre("Connection refused"));
}
