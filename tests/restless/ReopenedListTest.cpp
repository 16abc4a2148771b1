/*
 * Opens the race list twice under one button, with a visit under another button in between, and
 * checks that a switch has its right edge where it was.
 */
#include "restless/TouchScreen.h"
#include "support/HubTest.h"

using namespace Trovenna;

namespace {

/// The lists of races share one window, and some of its controls belong only to some of them.
struct ReopenedListTest : HubTest {
    void SetUp() override {
        StartSignedIn();
        Answer("/races/list", RacePage({SampleRaceRow(1)}));
    }
    void Press(const QString& button) {
        Player::Press(button);
        // Layout happens in Refresh, so each frame is followed by one; an edge read without it
        // could be out of date.
        for (int frame = 0; frame < 60; ++frame) {
            game->Frame();
            screen.Refresh();
        }
    }
    double EdgeOfTheSwitchUnder(const QString& button) {
        Press(button);
        const double edge = On<Toggle>("races.freeRace").ScreenRect().right();
        Press("btnBack");
        return edge;
    }

    TouchScreen screen{game->world};
};

}  // namespace

TEST_F(ReopenedListTest, WhatIsHiddenByNowLeavesNoGap) {
    const double before = EdgeOfTheSwitchUnder("m_btnOpenRace");
    EXPECT_GT(before, 0);
    Press("m_btnYourRace");
    Press("btnBack");
    EXPECT_EQ(EdgeOfTheSwitchUnder("m_btnOpenRace"), before);
}
