/*
 * Taps on and beside a panel, frame by frame, to see when it hides: not at the first tap, nor
 * while a listed object is active.
 */
#include "spare/widgets/CommonDisableUIIfClickOutside.h"

#include <gtest/gtest.h>

#include "engine/objects/Object.h"
#include "support/TestGame.h"

using namespace Trovenna;

TEST(CommonDisableUIIfClickOutsideTest, ATapBesideThePanelHidesIt) {
    struct Area : ControlView {
        // Covers 100 to 300 both ways, so (150, 150) is inside and (0, 0) outside.
        QRectF ScreenRect() const override { return {100, 100, 200, 200}; }
        void LayOutNow() const override {}
    } area;
    TestGame game;
    auto& panel = game.Add<CommonDisableUIIfClickOutside>();
    panel._rtfmBackground.SetView(&area);
    Object& keyboard = game.world.scenes.Active().Add("keyboard");
    panel._listTfmToDontAllowDisable = {&keyboard};
    const auto tap = [&](double x, double y) {
        // Each phase gets a frame of its own, so the panel sees the press before the release.
        for (const Input::Phase phase : {Input::Began, Input::Ended}) {
            game.world.input.Touch(phase, {x, y});
            game.Frame();
        }
        return !panel.Owner().IsActive();
    };

    EXPECT_FALSE(tap(0, 0)) << "the tap that opened it";
    EXPECT_FALSE(tap(150, 150));
    EXPECT_FALSE(tap(0, 0)) << "the keyboard is open";
    keyboard.SetActive(false);
    EXPECT_TRUE(tap(0, 0));
    panel._rtfmBackground.SetView(nullptr);
}
