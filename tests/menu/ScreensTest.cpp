/*
 * Strikes off a list every screen id that some frame has registered, at three stages of a run, and
 * expects nothing to remain.
 */
#include "support/GameTest.h"
#include "ui/frame/UIFrame.h"

using namespace Trovenna;

namespace {

struct ScreensTest : GameTest {
    QStringList missing = QStringList(std::begin(ScreenIds::All), std::end(ScreenIds::All));

    void StrikeOut() {
        for (const UIFrame* frame : game->world.FindAll<UIFrame>())
            missing.removeIf([&](const QString& id) { return frame->IsScreenRegistered(id); });
    }
};

}  // namespace

TEST_F(ScreensTest, EveryScreenThatCanBeOpenedIsInAFrame) {
    // StrikeOut sees only present frames, so each stage needs a call.
    Start(0.1);
    StrikeOut();
    Run(4);
    ASSERT_EQ(Scene(), "Login");
    StrikeOut();
    StartSignedIn();
    StrikeOut();
    EXPECT_EQ(missing.join(' '), "") << "a line in the ...Screens.cpp of its room is missing";
}
