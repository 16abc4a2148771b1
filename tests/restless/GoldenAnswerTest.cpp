/*
 * Opens one question after another, taps the first touchable button of the kind "main" and checks
 * which callback the tap reaches. A payment must get "yes", a deletion or the way out of a race
 * "no". The same tap on what btnQuit opens must leave the game running.
 */
#include "kit/Questions.h"
#include "restless/TouchScreen.h"
#include "support/GameTest.h"
#include "ui/popups/MessegerPopupProperties.h"

using namespace Trovenna;

namespace {

struct GoldenAnswerTest : GameTest {
    void SetUp() override {
        StartSignedIn();
        Show();
    }
    void Show() {
        for (int frame = 0; frame < 60; ++frame) {
            game->Frame();
            screen.Refresh();
        }
    }
    /// What the eye finds first.
    void TapTheGoldenButton() {
        Show();
        for (const TouchScreen::Spot& spot : screen.Spots()) {
            const auto place = screen.WhereToTouch(spot);
            // The kind is a property of the touched item's parent, not of the item itself.
            if (!place || spot.item->parentItem()->property("kind") != "main") continue;
            screen.Tap(*place);
            return Show();
        }
        ADD_FAILURE() << "Nothing is golden in " << Popup().toStdString();
    }

    TouchScreen screen{game->world};
};

}  // namespace

TEST_F(GoldenAnswerTest, IsTheOneThatChangesNothingWhereTheOtherLeavesOrDeletes) {
    QString answer;
    const Callback<> yes(&game->owner, [&] { answer = "yes"; }), no(&game->owner, [&] { answer = "no"; });
    const auto quitRace = [&] {
        auto question = std::make_shared<MessegerPopupProperties>();
        question->ShowOption = true;
        // OK and back share one callback, so either of them counts as "yes".
        question->OnClickOK = question->OnClickBack = yes;
        question->OnClickCancel = no;
        UIFrameManager::Instance()->OpenWindow(ScreenIds::PopupQuitRace, question, true);
    };
    // The second payment follows a deletion, so a golden "no" left over from that would show. The
    // expected answers alternate, so one that is merely left from the question before fails too,
    // though nothing clears it.
    const std::tuple<const char*, std::function<void()>, QString> questions[] = {
        {"a payment", [&] { Ask(YesOrNo("Confirm", "Pay?"), yes, no); }, "yes"},
        {"a deletion", [&] { Ask(Parting(YesOrNo("Confirm", "Delete?")), yes, no); }, "no"},
        {"the next payment", [&] { Ask(YesOrNo("Confirm", "Pay?"), yes, no); }, "yes"},
        {"the way out of a race", quitRace, "no"}};
    for (const auto& [what, ask, golden] : questions) {
        ask();
        TapTheGoldenButton();
        EXPECT_EQ(answer, golden) << what;
        EXPECT_EQ(Popup(), "") << what;
    }

    Press("m_btnUserProfile");
    Press("btnQuit");
    TapTheGoldenButton();
    EXPECT_FALSE(game->phone->hasQuit);
}
