#pragma once

#include "app/GameScenes.h"
#include "journeys/ServedGame.h"
#include "support/Player.h"
#include "ui/FadeAnimation.h"

/// A journey that begins in the main menu, by a saved sign-in.
struct MenuJourney : ServedGame, Trovenna::Player {
    void EnterMenu(const QString& email = server::SampleData::Email) {
        game.secrets->values["tn_login_info"] = QJsonDocument(SignIn(email).Data().toObject()).toJson();
        Trovenna::DefineScenes(game.world.scenes);
        game.world.scenes.Load("SplashScene");
        ASSERT_TRUE(Sees([] { return On<engine::Button>("m_btnEmail").IsUsable(); }));
    }

    /// Waits until something is so and the player can act. What isn't on the screen yet isn't so.
    bool Sees(const std::function<bool()>& condition, double seconds = 200, double frame = 0.05) {
        const auto isSo = [&] {
            try {
                return condition() && Trovenna::FadeAnimation::Instance()->IsIdle();
            } catch (const std::runtime_error&) {
                return false;
            }
        };
        return PlayUntil(isSo, seconds, frame);
    }
    bool Reads(const QString& label, const QString& text) {
        return Sees([=] { return Read(label) == text && On<engine::Text>(label).IsShown(); });
    }
    void Tap(const QString& button) {
        ASSERT_TRUE(Sees([&] { return On<engine::Button>(button).IsUsable(); })) << button.toStdString();
        game.Frame();  // nobody presses what has only just come
        Press(button);
    }
};
