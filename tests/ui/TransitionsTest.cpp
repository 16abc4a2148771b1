/*
 * Runs the same tests on three screen transitions: slide, popup scale and screen fade. The
 * parameter is a function that adds one transition to the fixture's game. Animate starts it on its
 * own object and counts how often the end is reported, so the tests can check that each start ends
 * once and that the object returns to rest. A separate test covers the animator that replays the
 * scale whenever its panel is shown.
 */
#include <gtest/gtest.h>

#include "engine/controls/Control.h"
#include "engine/objects/Object.h"
#include "spare/widgets/EmbeddedPanelScaleAnimator.h"
#include "spare/widgets/SlideTransition.h"
#include "support/TestGame.h"
#include "ui/transitions/PopupScaleTransition.h"
#include "ui/transitions/ScreenFadeTransition.h"

using namespace Trovenna;

namespace {

/// Every transition in turn moves the object that it stands on.
struct TransitionsTest : testing::TestWithParam<ATransitionComponent& (*)(TestGame&)> {
    void Animate() {
        transition.Animate(transition.Owner(), [this] { ++ended; });
    }
    TestGame game;
    // Must stay below game, because members are built in the order of declaration and this one is
    // made inside that game.
    ATransitionComponent& transition = GetParam()(game);
    int ended = 0;
};

template <class T>
ATransitionComponent& Make(TestGame& game) {
    return game.Add<T>();
}

ATransitionComponent& MakeSlide(TestGame& game) {
    auto& slide = game.Add<SlideTransition>();
    slide.startValue = QPointF(0, 500);
    slide.isShowTarget = true;
    return slide;
}

}  // namespace

INSTANTIATE_TEST_SUITE_P(All, TransitionsTest,
                         testing::Values(MakeSlide, Make<PopupScaleTransition>, Make<ScreenFadeTransition>));

TEST_P(TransitionsTest, TellsItsEndExactlyOnce) {
    Animate();
    game.Run(0.25);
    EXPECT_EQ(ended, 0);
    game.Run(1);
    EXPECT_EQ(ended, 1);

    Animate();
    game.Run(0.1);
    // The first run has not finished, so it must report its end during this call. The second then
    // ends on being switched off, which makes three ends for three starts.
    Animate();
    EXPECT_EQ(ended, 2) << "the new one ends the one under way";
    transition.Owner().SetActive(false);
    EXPECT_EQ(ended, 3) << "so does switching it off";
    game.Run(1);
    EXPECT_EQ(ended, 3);
}

TEST_P(TransitionsTest, LeavesTheScreenInItsPlace) {
    // Finish is called once in mid-course, at 0.1 seconds, and once after the end. Both must leave
    // the same resting state.
    for (double seconds : {0.1, 1.0}) {
        Animate();
        game.Run(seconds);
        transition.Finish();
        const Placement& placement = transition.Owner().GetPlacement();
        EXPECT_EQ(placement.Position(), QPointF());
        EXPECT_EQ(placement.Alpha(), 1);
        if (auto* popup = dynamic_cast<PopupScaleTransition*>(&transition)) {
            EXPECT_EQ(popup->scaleTarget.Scale(), 1);
        }
    }
}

TEST(EmbeddedPanelScaleAnimatorTest, SpringsUpEachTimeThePanelIsShown) {
    TestGame game;
    auto& scale = game.Add<PopupScaleTransition>();
    scale.Owner().Add<EmbeddedPanelScaleAnimator>().scaleTransition = &scale;
    // The second round shows that the scale starts from 0.8 again, although the first one left it
    // at 1.
    for (int i = 0; i < 2; ++i) {
        scale.Owner().SetActive(false);
        scale.Owner().SetActive(true);
        EXPECT_EQ(scale.scaleTarget.Scale(), 0.8);
        game.Run(0.5);
        EXPECT_EQ(scale.scaleTarget.Scale(), 1);
    }
}
