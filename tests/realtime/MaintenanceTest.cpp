/*
 * Pushes maintenance notices to a connected game and checks what follows: the popup, the flag on
 * GameApp, the quitting and the paused music. The fixture gives the player the address 0xA before
 * it connects, so a notice that lists only 0xB shuts this player out, while one that also lists
 * 0xA leaves the game open.
 */
#include "content/UISoundManager.h"
#include "core/Messages.h"
#include "realtime/ConnectionFixture.h"
#include "support/Player.h"
#include "ui/Templates.h"

using namespace Trovenna;

namespace {

struct MaintenanceTest : ConnectionFixture, Player {
    void SetUp() override {
        ConnectionFixture::SetUp();
        const Template windows = Templates::WindowManager();
        game.world.scenes.Active().Add(windows.name, windows.build);
        GameApp::Instance()->UserInfomation.id = 1;
        GameApp::Instance()->UserInfomation.public_address = "0xA";
        Connect();
    }
    void Notice(const QByteArray& addresses, const QByteArray& flags) {
        // Both arguments are pasted in as raw JSON, so a caller has to pass a whole array and a
        // whole object.
        Push("/topic/maintenance", R"({"publicAddresses":)" + addresses + R"(,"maintenance":)" + flags + "}");
        game.Run(1);
    }
};

TEST_F(MaintenanceTest, ClosesTheGameUntilItIsOver) {
    Notice(R"(["0xB"])", R"({"system":true})");
    EXPECT_EQ(
        Message(),
        "Maintenance Notice: Currently undergoing maintenance.\nPlease wait for a while till the resumption of service.\nClick OK to quit game.");
    EXPECT_TRUE(GameApp::Instance()->IsMaintenance);

    // This notice lacks the system flag, and that alone lifts the closure: webAllPage doesn't
    // concern this game.
    Notice(R"(["0xB"])", R"({"webAllPage":true})");
    EXPECT_EQ(Popup(), "");
    EXPECT_FALSE(GameApp::Instance()->IsMaintenance);

    Notice(R"(["0xB"])", R"({"mobile":true})");
    Press("m_btnOk");
    game.Run(1);
    EXPECT_TRUE(game.phone->hasQuit);
}

TEST_F(MaintenanceTest, ATapThatIsTooLateForItsNoticeAnswersNoQuestionBelow) {
    int answers = 0;
    ShowMessage("Disband", "Sure?", {this, [&] { ++answers; }});
    Notice(R"(["0xB"])", R"({"system":true})");
    // Empty flags end the maintenance. The run is only 0.3 s, so the next tap falls right after
    // the notice has closed and must not count for the question beneath it.
    const auto openAgain = [this] {
        Push("/topic/maintenance", R"({"publicAddresses":["0xB"],"maintenance":{}})");
        game.Run(0.3);
    };
    openAgain();
    ASSERT_EQ(Message(), "Disband: Sure?");
    Press("m_btnOk");
    EXPECT_EQ(answers, 0);

    game.Run(0.5);
    openAgain();  // it is already, so no notice has closed
    Press("m_btnOk");
    EXPECT_EQ(answers, 1);
}

TEST_F(MaintenanceTest, TheMusicRestsMeanwhile) {
    auto& sounds = game.Add<UISoundManager>();
    TestAudio::Source& music = *game.audio->sources.front();
    sounds.SwichMusic("Menu");
    game.Run(3);
    Notice(R"(["0xB"])", R"({"system":true})");
    EXPECT_EQ(music.state, AudioSource::Paused);
    Notice(R"(["0xB"])", R"({})");
    EXPECT_EQ(music.state, AudioSource::Playing);
}

TEST_F(MaintenanceTest, LeavesWhoIsExemptAlone) {
    Notice(R"(["0xB","0xA"])", R"({"system":true})");
    // An empty list closes nothing, even with the system flag set.
    Notice("[]", R"({"system":true})");
    EXPECT_EQ(Popup(), "");
    EXPECT_FALSE(GameApp::Instance()->IsMaintenance);
}

}  // namespace
