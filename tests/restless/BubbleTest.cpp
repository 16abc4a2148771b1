/*
 * Opens an info panel and then a tooltip in a running game and checks that the interface claims a
 * point under each, having first made sure that it claims neither while both are closed.
 */
#include <gtest/gtest.h>

#include "kit/Tooltip.h"
#include "restless/TouchScreen.h"
#include "support/TestGame.h"
#include "ui/ScreenIds.h"
#include "ui/Templates.h"
#include "ui/UIFrameManager.h"
#include "ui/popups/InfoPanelProperties.h"

using namespace Trovenna;

namespace {

struct Explained : Component {
    Control icon{this, "icon"};
};

}  // namespace

TEST(BubbleTest, WhatABubbleCoversIsNotTapped) {
    TestGame game;
    TouchScreen screen(game.world);
    Templates::WindowManager().Instantiate();
    // Sixty frames pass before the question, so the answer tells of the interface as it stands
    // after what was opened just before has had time to appear.
    const auto takesTaps = [&](QPointF place) {
        for (int frames = 60; frames > 0; --frames) {
            game.Frame();
            screen.Refresh();
        }
        return game.world.input.isInterfaceAt(place);
    };
    const QPointF bubble(1000, 730), tip(10, 40);
    EXPECT_FALSE(takesTaps(bubble) || takesTaps(tip));
    UIFrameManager::Instance()->OpenWindow(
        ScreenIds::InfoPanel,
        std::make_shared<InfoPanelProperties>("Info", QPointF(960, 800), "", Text::Left, true, false), true);
    EXPECT_TRUE(takesTaps(bubble));
    Tooltip::Show(game.Add<Explained>().icon, "Info", "Title");
    EXPECT_TRUE(takesTaps(tip));
}
