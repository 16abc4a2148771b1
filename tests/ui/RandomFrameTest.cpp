// Windows that open, close and destroy one another and change the scene from inside their hooks.
#include <gtest/gtest.h>

#include <QRandomGenerator>

#include "spare/widgets/SlideTransition.h"
#include "support/TestGame.h"
#include "ui/Templates.h"
#include "ui/frame/UISettings.h"

using namespace Trovenna;

namespace {

constexpr int Windows = 6;
QRandomGenerator s_dice;
// How many moves the windows may still make. At zero their hooks do nothing, which keeps building
// and settling quiet.
int s_movesLeft = 0;

// Looked up anew on each call, because a move can load the scene again and replace the frame.
UIFrame* Frame() {
    return World::Current().FindActive<UIFrame>();
}

// Each hook may make a random move, so the frame is called again while it is still in the middle
// of opening, closing or updating.
struct Rascal : AWindowController<> {
    void OnPropertiesSet() override { Act(); }
    void WhileHiding() override { Act(); }
    void OnEnabled() override { Act(); }
    void OnUpdate() override { Act(); }
    void OnDisabled() override { Act(); }
    void RemoveListeners() override { Act(); }

    void Act() {
        UIFrame* frame = Frame();
        if (!frame || s_movesLeft == 0 || s_dice.bounded(2)) return;
        // Counted before the move is made, since the move can run other hooks that come back here.
        // This is what ends the recursion.
        --s_movesLeft;
        const QString id = QString::number(s_dice.bounded(Windows));
        // Of 40 equally likely values, 18 open a window, 20 close something in one of four ways,
        // one destroys this window and one reloads the scene.
        const int move = s_dice.bounded(40);
        if (move < 18) return frame->OpenWindow(id);
        if (move < 24) return UI_Close();
        if (move < 28) return frame->CloseWindow(id);
        if (move < 33) return frame->CloseCurrentWindow();
        if (move < 38) return frame->CloseAllWindows(s_dice.bounded(2));
        if (move < 39) return Owner().Destroy();
        World::Current().scenes.Load("Menu");
    }
};

SlideTransition* Slide(Object& object, bool in) {
    auto& slide = object.Add<SlideTransition>();
    slide.isShowTarget = in;
    return &slide;
}

/// Windows and popups; every third slides, and the last one waits for its turn.
void BuildMenu(Scene&) {
    UISettings settings{Templates::Frame()};
    for (int i = 0; i < Windows; ++i) {
        const auto build = [i](Object& object) {
            Rascal& window = object.Add<Rascal>();
            // Windows 1, 3 and 5 are popups, 0 and 3 slide, and 5 is queued, so window 3 is a
            // popup that slides.
            window.Properties().isPopup = i % 2;
            if (i == Windows - 1) window.Properties().windowQueuePriority = WindowPriority::Enqueue;
            if (i % 3 != 0) return;
            window.animIn = Slide(object, true);
            window.animOut = Slide(object, false);
        };
        settings.screensToRegister.push_back({QString::number(i), build});
    }
    settings.CreateUIInstance().allowRaycasterToggle = true;
}

struct RandomFrameTest : testing::Test {
    static void LoadMenu(TestGame& game) {
        s_movesLeft = 0;
        game.world.scenes.Define("Menu", BuildMenu);
        game.world.scenes.Load("Menu");
        game.Frame();
    }
};

TEST_F(RandomFrameTest, AFrameMadeInsideASceneBuilderHasItsScreens) {
    TestGame game;
    LoadMenu(game);
    Frame()->OpenWindow("2");
    ASSERT_TRUE(Frame()->CurrentWindow());
    EXPECT_TRUE(Frame()->CurrentWindow()->IsActive());
}

TEST_F(RandomFrameTest, TheFrameStaysUsableWhateverItsWindowsDo) {
    // Each seed replays one fixed course of events. The loop stops at the first failure, and the
    // trace names the seed to repeat.
    for (quint32 seed = 1; seed <= 200 && !HasFailure(); ++seed) {
        SCOPED_TRACE(seed);
        s_dice.seed(seed);
        TestGame game;
        LoadMenu(game);
        for (int frame = 0; frame < 20; ++frame) {
            s_movesLeft = 6;
            Frame()->OpenWindow(QString::number(s_dice.bounded(Windows)));
            game.Frame(0.1);
        }
        // No more moves, and two seconds for what is under way to finish. Only then must the frame
        // take touches again and its current window, if there is one, be active.
        s_movesLeft = 0;
        game.Run(2);
        EXPECT_TRUE(Frame()->Owner().GetPlacement().IsTouchable());
        const IWindowController* current = Frame()->CurrentWindow();
        EXPECT_TRUE(!current || current->IsActive());

        Frame()->CloseAllWindows(false);
        // Windows must be inactive as soon as the call returns, with no frame in between.
        for (Rascal* window : game.world.FindAll<Rascal>()) EXPECT_FALSE(window->IsActive());
        // The game is destroyed at the end of this round, and the hooks that run then may make
        // moves too.
        s_movesLeft = 6;  // for the end of the world
    }
}

}  // namespace
