/*
 * Plays through the ways in which a viewer pauses, leaves or repeats a race, by pressing the
 * buttons of the panels. The fixture brings a replay to its running part or to its end panel, and
 * each test goes on from there. What is checked is the popup on top, the scale of the race's
 * clock, the requests sent, and the homeAction that tells the main menu what to open.
 */
#include "RaceFixture.h"
#include "core/Messages.h"
#include "race/ui/UIIngameController.h"

namespace Trovenna {
namespace {

struct RaceControls : RaceFixture {
    // One skip leaves the opening, after which the horses run.
    void RunReplay() {
        OpenReplay();
        Press("btnSkipIntro");
    }
    // Takes three skips in all, counting the one in RunReplay, and then waits until the race
    // itself reports its end.
    void ReachTheEnd() {
        RunReplay();
        Press("btnSkipIntro");
        Press("btnSkipIntro");
        RunUntil([] { return Race().IsShowEnd(); });
    }
};

// The leader must not move at all in two seconds. After the cancel no Run follows, yet 15 metres
// are gained: Press lets the game go on for a while itself.
TEST_F(RaceControls, AReplayStandsStillBehindTheQuitPopup) {
    RunReplay();
    Press("btnExit");
    EXPECT_EQ(Message(), "Quit Race: Do you want to exit this race?");
    const float stood = Leader();
    Run(2);
    EXPECT_EQ(Leader(), stood);
    Press("m_btnCancel");
    EXPECT_EQ(Popup(), "");
    EXPECT_GT(Leader(), stood + 15);
}

TEST_F(RaceControls, CancelGoesOnInSlowMotionWhereThatWasShown) {
    RunReplay();
    // The popup has to open during the slow motion. A cancel that simply set the scale to 1 would
    // pass in the test before and fail here.
    RunUntil([] { return Race().Clock().Scale() < 1; });
    Press("btnExit");
    Press("m_btnCancel");
    EXPECT_EQ(Race().Clock().Scale(), 0.1);
}

// The quit popup is replaced without its own buttons being pressed, so the clock has to be
// released by its going away. It must also be possible to open it again afterwards.
TEST_F(RaceControls, AMessageInPlaceOfTheQuitPopupLeavesNothingFrozen) {
    RunReplay();
    Press("btnExit");
    ShowMessage("Information", "Disconnect, please try again.");
    Run(1);
    Press("m_btnOk");
    EXPECT_EQ(Race().Clock().Scale(), 1);
    Press("btnExit");
    EXPECT_EQ(Popup(), "PopupQuitRace");
}

// Leaves the scene while the popup is still open; it must not stay behind on the menu.
TEST_F(RaceControls, TheQuitPopupGoesWithTheRace) {
    RunReplay();
    Press("btnExit");
    App().ChangeScene("MainMenu");
    Run(4);
    EXPECT_EQ(Popup(), "");
}

struct Way {
    bool isLive, isSpecial;
    const char* button;
    HomeAction action;
};
// GoogleTest finds this by the type of its argument, so it has to stay in the namespace of Way.
// Without it a failing case would be printed as raw bytes.
void PrintTo(const Way& way, std::ostream* out) {
    *out << (way.isLive ? "live " : "replay ") << (way.isSpecial ? "special " : "") << way.button;
}
struct QuittingARace : RaceControls, testing::WithParamInterface<Way> {};
// OK leads to NONE in both of its cases. Back depends on the race: RESULT for a replay, SCHEDULE
// for a live one, and SPECIAL_RACE_DETAIL for the special replay.
INSTANTIATE_TEST_SUITE_P(, QuittingARace,
                         testing::Values(Way{false, false, "m_btnOk", HomeAction::NONE},
                                         Way{false, false, "m_btnBack", HomeAction::RESULT},
                                         Way{true, false, "m_btnBack", HomeAction::SCHEDULE},
                                         Way{true, true, "m_btnOk", HomeAction::NONE},
                                         Way{false, true, "m_btnBack", HomeAction::SPECIAL_RACE_DETAIL}));

TEST_P(QuittingARace, TellsTheMenuWhatToOpen) {
    race->special_race = GetParam().isSpecial;
    GetParam().isLive ? OpenLive(20) : OpenReplay();
    // A value that none of the cases expects, so that an action left untouched is noticed, also
    // where NONE is right.
    App().homeAction = HomeAction::SHOP;
    Press("btnExit");
    Player::Press(GetParam().button);
    EXPECT_EQ(App().homeAction, GetParam().action);
    EXPECT_EQ(App().SpecialRaceScreen == SpecialRaceScreen::RACE, GetParam().isSpecial);
    RunUntil([] { return Scene() == "MainMenu"; }, 4);
}

// A second request for the result shows that the race is loaded anew, and the horses haven't
// started three seconds later because the opening plays again.
TEST_F(RaceControls, TheEndPanelPlaysTheRaceAgainOrLeadsToTheOpenOnes) {
    ReachTheEnd();
    Race().Home(true);
    EXPECT_EQ(Popup(), "");
    Press("btnReplay");
    Run(3);
    EXPECT_EQ(game->http->Count("/races/5/result"), 2);
    EXPECT_FALSE(HasStarted());

    ReachTheEnd();
    Player::Press("btnJoinARace");
    EXPECT_EQ(App().homeAction, HomeAction::OPENRACE);
    RunUntil([] { return Scene() == "MainMenu"; }, 4);
}

// The server's own words are shown if its answer has any; the bare 404 falls back to the general
// text.
TEST_F(RaceControls, ARaceDetailThatIsRefusedSaysWhy) {
    ReachTheEnd();
    Refuse("/races/5", 400, R"({"message":"There is no such race."})");
    Press("btnRaceDetail");
    EXPECT_EQ(Message(), "Information: There is no such race.");
    Player::Press("m_btnOk");

    Refuse("/races/5", 404);
    Press("btnRaceDetail");
    EXPECT_EQ(Message(), "Information: Something went wrong.\nPlease try again.");
}

TEST_F(RaceControls, TheRaceDetailMakesWayForTheRaceThatItLeadsTo) {
    ReachTheEnd();
    // A copy, so the status set for the answer doesn't change the race that the fixture plays.
    RaceDetailData detail = *race;
    detail.status = "RESULT";
    Answer("/races/5", WriteRecord(RaceDetailResponse{200, detail}));
    Press("btnRaceDetail");
    EXPECT_EQ(Popup(), ScreenIds::MainMenuRaceDetailWindow);
    Press("bar.btnView");
    Run(3);
    EXPECT_EQ(game->http->Count("/races/5/result"), 2);
    EXPECT_EQ(Popup(), "");
}

// Five presses go once round the views and end on FRONT, so the sixth, made in highlight mode, has
// to give LEFT again.
TEST_F(RaceControls, TheCameraButtonWorksFromTheStartToTheLast300Metres) {
    OpenReplay();
    EXPECT_FALSE(On<Button>("btnCam").IsInteractable());
    Press("btnSkipIntro");
    for (const char* view : {"LEFT", "RIGHT", "TOP", "AUTO", "FRONT"}) {
        Player::Press("btnCam");
        Run(0.5);
        EXPECT_EQ(Read("txtCamMode"), view);
    }
    RunUntil([] { return Race().IsHighlightRaceMode; });
    Press("btnCam");
    Press("btnSetting");
    EXPECT_EQ(Read("txtCamMode") + " " + Read("txtGraphic"), "LEFT Normal");
}

// The panels are scaled to 0, not removed, and so go on collecting: all four finishers are on the
// board when they come back.
TEST_F(RaceControls, TheKeyQPutsThePanelsAwayAndTheRaceGoesOn) {
    RunReplay();
    const Placement& panels = Race().UIController->Owner().GetPlacement();
    game->world.input.PressKey(Qt::Key_Q);
    RunUntil([] { return Race().NumberFinish() == 4; });
    EXPECT_EQ(panels.Scale(), 0);
    game->world.input.PressKey(Qt::Key_Q);
    Run(0.1);
    EXPECT_EQ(panels.Scale(), 1);
    EXPECT_EQ(GatesOnTheBoard(), GatesInOrder);
}

}  // namespace
}  // namespace Trovenna
