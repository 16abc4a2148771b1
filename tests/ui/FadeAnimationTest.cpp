/*
 * Checks the overlay that covers the screen while the game waits for an answer. The tests ask it
 * to fade in or out, let frames pass, and then compare how opaque it is, whether it blocks touches
 * and which callbacks have been called. The waiting times lie around the overlay's own durations,
 * so a change to those means new numbers here.
 */
#include "ui/FadeAnimation.h"

#include <gtest/gtest.h>

#include "engine/objects/Object.h"
#include "support/TestGame.h"
#include "ui/Templates.h"

using namespace Trovenna;

namespace {

struct FadeAnimationTest : testing::Test {
    // The word is copied into the callback, which runs frames later.
    Callback<> Tell(const QString& word) {
        return {&game.owner, [=, this] { told << word; }};
    }
    /// "covered", "clear", or what lies between.
    QString Screen() {
        // Both properties must agree. An overlay that is opaque but lets touches through gets the
        // long text, so a failed test shows the two values.
        const Placement& placement = overlay.Owner().GetPlacement();
        if (placement.Alpha() == 1 && placement.IsBlocking()) return "covered";
        if (placement.Alpha() == 0 && !placement.IsBlocking()) return "clear";
        return QString("alpha %1, blocking %2").arg(placement.Alpha()).arg(placement.IsBlocking());
    }
    // Must stand before the overlay, which is made in this game's world.
    TestGame game;
    FadeAnimation& overlay = *Templates::LoadingOverlay().Instantiate().Get<FadeAnimation>();
    QStringList told;
};

}  // namespace

TEST_F(FadeAnimationTest, CoversTheScreenUntilTheAnswerIsThere) {
    EXPECT_EQ(Screen(), "clear");
    overlay.OnFadeIn(Tell("covered"));
    overlay.OnFadeIn(Tell("dropped"));
    EXPECT_TRUE(overlay.Owner().GetPlacement().IsBlocking()) << "from the first moment on";
    // All three arrive while the screen is still being covered. Of the two waiting calls only the
    // first is told, whereas `FadeOutThen` keeps its callback beside it.
    overlay.WaitingFadeOut(Tell("first"));
    overlay.WaitingFadeOut(Tell("second"));
    overlay.FadeOutThen(Tell("never lost"));
    game.Run(0.4);
    EXPECT_EQ(told, QStringList("covered")) << "it waits until the screen is covered, and a moment more";
    game.Run(0.3);
    EXPECT_EQ(told, QStringList({"covered", "first", "never lost"}));
    EXPECT_EQ(Screen(), "clear");
}

TEST_F(FadeAnimationTest, ALostAnswerDoesNotLockTheGame) {
    overlay.OnFadeIn();
    game.Run(20);
    // This starts the time limit anew. After the next 29 seconds the first request is 49 seconds
    // old, yet the screen stays covered; it clears only when the second has passed 30.
    overlay.OnFadeIn();
    game.Run(29);
    EXPECT_EQ(Screen(), "covered");
    game.Run(1.2);
    EXPECT_EQ(Screen(), "clear");
}

TEST_F(FadeAnimationTest, WhoeverCoversItLastKeepsIt) {
    const std::vector<double> momentsAfterTheEnd{0.0, 0.1, 0.25};  // asked for, about to begin, under way
    for (double moment : momentsAfterTheEnd) {
        SCOPED_TRACE(moment);
        overlay.OnFadeIn();
        game.Run(0.5);
        overlay.WaitingFadeOut();
        game.Run(moment);
        overlay.OnFadeIn();
        game.Run(1);
        EXPECT_EQ(Screen(), "covered");
        overlay.WaitingFadeOut();
        game.Run(1);
        EXPECT_EQ(Screen(), "clear");
    }
}

TEST_F(FadeAnimationTest, AnActionAfterTheEndMayCoverItAgain) {
    overlay.OnFadeIn();
    game.Run(1);
    // The callback covers the screen from within the end of the fade-out, which must not clear it
    // afterwards.
    overlay.WaitingFadeOut({&game.owner, [this] { overlay.OnFadeIn({}, ShowIconType::ProgressBar, true); }});
    game.Run(1);
    EXPECT_EQ(Screen(), "covered");
    EXPECT_FALSE(overlay.m_iconCircle.IsShown());
    EXPECT_TRUE(overlay.m_loadingBar.IsShown());
}

TEST_F(FadeAnimationTest, TheBarTellsHowFarItIs) {
    overlay.OnFadeIn({}, ShowIconType::ProgressBar, true);
    overlay.OnLoadingBar(0.1, true);
    game.Frame();
    EXPECT_EQ(overlay.m_imgLoadingBar.Fill(), 0) << "not while it fades in";
    // The new value also comes during the fade-in; the bar shows it once the fade is over.
    overlay.OnLoadingBar(0.425, true);
    game.Run(0.2);
    EXPECT_DOUBLE_EQ(overlay.m_imgLoadingBar.Fill(), 0.425);
    EXPECT_EQ(overlay.m_textPercent.GetText(), "42.5 %");
    overlay.OnFadeOut();
    game.Run(0.2);
    EXPECT_EQ(overlay.m_imgLoadingBar.Fill(), 0);
    EXPECT_EQ(overlay.m_textPercent.GetText(), "0 %");
}
