#pragma once

#include <gtest/gtest.h>

#include "app/GameScenes.h"
#include "core/GameApp.h"
#include "engine/data/Record.h"
#include "support/Player.h"
#include "support/TestGame.h"
#include "support/UsualAnswers.h"

namespace Trovenna {

/// The whole game as a player has it in their hands: they read and press, and a server answers as it was
/// told.
struct GameTest : testing::Test, Player {
    GameTest() {
        GameBuildConfig::mInstance = GameBuildConfig{Mode::DEV, {1, 0, "2", 3}};
        Restart();
    }
    ~GameTest() override { GameBuildConfig::mInstance.reset(); }

    /// A new process on the same device. The first scene isn't loaded yet.
    void Restart() {
        const auto preferences = game ? game->preferences->values : QHash<QString, QVariant>();
        const auto secrets = game ? game->secrets->values : QHash<QString, QString>();
        game.reset();
        game = std::make_unique<TestGame>();
        game->preferences->values = preferences;
        game->secrets->values = secrets;
        DefineScenes(game->world.scenes);
        AnswerAsUsual();
    }

    void AnswerAsUsual() { ::AnswerAsUsual(*game->http); }
    void Answer(const QString& path, const QByteArray& body) { game->http->Always(path, 200, body); }
    void Refuse(const QString& path, int status, const QByteArray& body = {}) {
        game->http->Always(path, status, body);
    }

    /// The server knows the player as the game does by now.
    void AnswerWithPlayer() {
        Answer("/user/information", WriteRecord(UserInfomationResponse{200, App().UserInfomation}));
    }

    void Run(double seconds) { game->Run(seconds); }
    void Start(double seconds = 4) {
        game->world.scenes.Load("SplashScene");
        Run(seconds);
    }
    /// Straight into the main menu, by a saved sign-in.
    void StartSignedIn() {
        game->secrets->values["tn_login_info"] = R"({"user_id":7,"access_token":"token-7"})";
        Start();
        ASSERT_EQ(Scene(), "MainMenu");
    }

    void Press(const QString& button) {
        Player::Press(button);
        Run(1);
    }

    GameApp& App() const { return *GameApp::Instance(); }

    std::unique_ptr<TestGame> game;
};

}  // namespace Trovenna
