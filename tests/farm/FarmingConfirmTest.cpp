/*
 * Answers the farming question with No and then with Yes, and expects the popup to close both
 * times.
 */
#include "farm/FarmingConfirmPopup.h"
#include "support/GameTest.h"
#include "support/Shopper.h"

namespace Trovenna {
namespace {

using FarmingConfirmTest = GameTest;

TEST_F(FarmingConfirmTest, OnlyYesGoesOnAndBothClose) {
    StartSignedIn();
    int agreed = 0;
    for (const char* answer : {"btnNo", "btnYes"}) {
        // Seen again in the second round, this proves that No has not called back.
        EXPECT_EQ(agreed, 0);
        ConfirmFarming({"FARM", "The terms"}, {&App(), [&] { ++agreed; }});
        Run(1);
        EXPECT_EQ(Shopper::Front<Text>("txtContent").GetText(), "The terms");
        Press(answer);
        EXPECT_EQ(Popup(), "");
    }
    EXPECT_EQ(agreed, 1);
}

}  // namespace
}  // namespace Trovenna
