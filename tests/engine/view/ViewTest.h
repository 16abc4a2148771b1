/*
 * Gives view tests a game with a view host: Open builds an object with a picture and a component,
 * Frame moves the game on, and a warning left at the end fails the test.
 */
#pragma once

#include <gmock/gmock.h>

#include <QCoreApplication>

#include "engine/view/QuickViewHost.h"
#include "support/TestGame.h"

/// A game with real pictures, which must never complain.
class ViewTest : public testing::Test {
protected:
    ~ViewTest() override { EXPECT_THAT(views.Warnings(), testing::IsEmpty()); }

    template <class Screen>
    Screen& Open(const QString& looks, engine::Object* parent = nullptr) {
        const auto build = [&](engine::Object& object) {
            object.Add<engine::View>("viewtest/" + looks);
            object.Add<Screen>();
        };
        engine::Object& object =
            parent ? parent->AddChild(looks, build) : game.world.scenes.Active().Add(looks, build);
        Frame();
        return *object.Get<Screen>();
    }

    void Frame() {
        game.Frame();
        // Deletions put off with deleteLater happen here, without a return to the event loop.
        QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
    }

    TestGame game;
    engine::QuickViewHost views{game.world};
};
