/*
 * Plays a finished race from the server's steps and checks what the player sees, from the intro
 * through the count, the run, the slow-motion finish and the prizes to the winner. Many tests skip
 * to the start first, since they measure times and distances from there. Others replace some of
 * the good answers with bad ones before the scene opens, to find whether the race goes on, asks
 * again or ends in the error popup. The last ones record a race and play it back.
 */
#include "RaceFixture.h"
#include "race/playback/RaceData.h"

namespace Trovenna {
namespace {

using testing::ElementsAre;

struct Replay : RaceFixture {
    void SkipToTheStart() {
        Player::Press("btnSkipIntro");
        RunUntil(HasStarted, 0.5);
    }
    static double TimeScale() { return Race().Clock().Scale(); }
};

struct ReplayAtAnyFrameRate : Replay, testing::WithParamInterface<int> {};
// Steps lie 100 ms apart, so frames of 250, 100, about 43 and about 17 ms are longer, equal, out
// of step and shorter.
INSTANTIATE_TEST_SUITE_P(, ReplayAtAnyFrameRate, testing::Values(4, 10, 23, 60));

TEST_P(ReplayAtAnyFrameRate, EndsInTheServersOrderAndTime) {
    OpenReplay();
    frameLength = 1.0 / GetParam();
    SkipToTheStart();
    // The winner needs 24.03 s, but the first step that carries its finish time is the one at 24.1
    // s. Noticing it may take one frame more.
    EXPECT_NEAR(RunUntil([] { return Race().NumberFinish() > 0; }), 24.1, frameLength + 0.01);
    EXPECT_EQ(Read("txtTime"), "00:24");
    RunUntil([] { return Race().NumberFinish() == 4; });
    EXPECT_EQ(GatesOnTheBoard(), GatesInOrder);
    for (int slot = 0; slot < runners.size(); ++slot)
        EXPECT_EQ(Race().Horses[slot]->RaceTime, runners[slot].time);
}

TEST_P(ReplayAtAnyFrameRate, HorsesGlideAtTheirSpeedUpToAndOverTheLine) {
    OpenReplay();
    frameLength = 1.0 / GetParam();
    SkipToTheStart();
    const BaseHorseController& horse = *Race().Horses[1];  // 16 m/s
    // The first metre is left out; the 5 m after the line show that the finish doesn't halt or
    // jerk the horse.
    RunUntil([&] { return horse.Position().z() > 1; });
    while (horse.Position().z() < Distance + 5) {
        const float before = horse.Position().z();
        game->Frame(frameLength);
        ASSERT_NEAR((horse.Position().z() - before) / frameLength, 16, 0.5) << "at " << before;
    }
}

TEST_F(Replay, PlaysItsIntroAndCountsToTheStart) {
    OpenReplay();
    EXPECT_EQ(Read("txtRaceStatus"), "REPLAY");
    QList<int> counted;
    RunUntil([&] {
        // Count() is -1 while no number shows, and a number stays for many frames, so just its
        // first sight is kept.
        if (Count() >= 0 && !counted.contains(Count())) counted << Count();
        return HasStarted();
    });
    EXPECT_THAT(counted, ElementsAre(3, 2, 1, 0));
    Run(1.3);
    EXPECT_EQ(Count(), -1);
    EXPECT_EQ(game->http->Count("/api/v1/test/socket"), 1);
}

TEST_F(Replay, LanesGoByGateAndEmptySlotsCountForNothing) {
    // With its time of 1 ms the empty slot would win if it counted. It also moves the later
    // runners up one index: gate 12 is now Horses[4].
    runners.insert(1, {0, 0, 1});
    OpenReplay();
    EXPECT_EQ(Race().GetTotalIntroDurations(), 70 - 8 * 3);
    SkipToTheStart();
    // Gates 2 and 12 lie ten lanes apart, and x goes from -5.033 to 4.967: 1 per gate.
    EXPECT_NEAR(Race().Horses[0]->Position().x(), -5.033, 0.001);
    EXPECT_NEAR(Race().Horses[4]->Position().x(), 4.967, 0.001);
    RunUntil([] { return Race().NumberFinish() == 4; });
    EXPECT_EQ(GatesOnTheBoard(), GatesInOrder);
}

TEST_F(Replay, EndsWithTheFinishInSlowMotionThePrizesAndTheWinner) {
    OpenReplay();
    SkipToTheStart();
    RunUntil([] { return Race().NumberFinish() == 4; });
    // All four are home by now, yet the leader is back near 398 m: the finish is shown again,
    // slowed down.
    EXPECT_NEAR(RunUntil([] { return TimeScale() < 1; }), 1.2, 0.05);
    EXPECT_NEAR(Leader(), Distance - 2, 1.5);

    const BaseHorseController &winner = *Race().Horses[2], &second = *Race().Horses[0];
    RunUntil([&] { return winner.Position().z() >= Distance; }, 3);
    // The second runs 400 m in 24.09 s, so it has some 399 m behind it when the winner crosses.
    EXPECT_LT(second.Position().z(), Distance);
    RunUntil([] { return Shows("panelPrize"); }, 11);
    EXPECT_NEAR(Leader(), Distance + 14, 2);

    EXPECT_NEAR(RunUntil([] { return Race().Winner(); }), 1, 0.05);
    const QVector3D spot = winner.Position();
    EXPECT_EQ(Race().Winner(), &winner);
    EXPECT_FALSE(second.IsActive());
    EXPECT_EQ(TimeScale(), 1);
    EXPECT_NEAR(RunUntil([] { return Shows("btnReplay"); }), 5, 0.05);
    EXPECT_EQ(winner.Position(), spot);
}

TEST_F(Replay, ThreeSkipsLeadToTheStartTheLast300MetresAndTheResult) {
    OpenReplay();
    SkipToTheStart();
    EXPECT_EQ(Count(), -1);
    Press("btnSkipIntro");
    EXPECT_NEAR(Leader(), 115, 5);
    EXPECT_TRUE(Race().IsHighlightRaceMode);
    Press("btnSkipIntro");
    EXPECT_EQ(Race().Winner(), Race().Horses[2]);
    EXPECT_FALSE(Shows("btnSkipIntro"));
}

TEST_F(Replay, ASkipDuringTheCountStartsAtOnceAndOneDuringTheSlowMotionEndsIt) {
    OpenReplay();
    RunUntil([] { return Count() == 3; });
    Player::Press("btnSkipIntro");
    EXPECT_TRUE(HasStarted());
    RunUntil([] { return TimeScale() < 1; });
    Press("btnSkipIntro");
    EXPECT_TRUE(Race().Winner());
    EXPECT_NEAR(RunUntil([] { return Race().IsShowEnd(); }), 4.2, 0.2);
}

TEST_F(Replay, CatchesUpAfterAStall) {
    OpenReplay();
    SkipToTheStart();
    // Unhindered, the winner is home after about 24.1 s. Had the race moved on by just 0.1 s in
    // this step, about 24 s would remain, so less than 23.2 s proves that it made up for lost
    // time.
    game->world.Step(0.1, 2.1);
    EXPECT_LT(RunUntil([] { return Race().NumberFinish() > 0; }), 23.2);
}

TEST_F(Replay, AsksForWinnerAndPrizesUntilTheServerTellsThem) {
    ServeReplay();
    // Later answers replace earlier ones for the same path, so the refusals must follow
    // ServeReplay.
    Refuse("/races/5/prize", 400);
    Refuse("/races/5/reveal-positions", 500);
    Open();
    SkipToTheStart();
    Press("btnSkipIntro");
    Press("btnSkipIntro");
    Run(2);
    EXPECT_NEAR(game->http->Count("/prize"), 8, 1);
    EXPECT_NEAR(game->http->Count("/reveal-positions"), 3, 1);
    EXPECT_FALSE(Race().Winner());

    ServeHorsesAndResult();
    RunUntil([] { return Race().Winner(); }, 2);
    EXPECT_EQ(Seen<MainGamePanel>()->prizesPanel.At(0)->txtTimeRace.GetText(), "00:24.030");
}

// Bad input

TEST_F(Replay, IsCoveredUntilEveryHorseIsDressedOrCannotBe) {
    ServeReplay();
    game->http->Never("/horse/12/race/5");
    Open();
    Run(1);
    EXPECT_TRUE(IsBusy());
    game->http->Find("/horse/12/race/5")->Answer(404);
    Run(0.1);
    EXPECT_FALSE(IsBusy());
    EXPECT_TRUE(Race().Horses[1]->HorseView().IsActive());
}

// A way to lose a horse's detail. Final means that the game doesn't ask a second time: so it is
// for 400 and 404, while silence and the 5xx errors are tried again.
struct LostDetail {
    int status;  ///< 0 for no answer
    bool isFinal;
};
struct ReplayWithoutADetail : Replay, testing::WithParamInterface<LostDetail> {};
INSTANTIATE_TEST_SUITE_P(, ReplayWithoutADetail,
                         testing::Values(LostDetail{0, false}, LostDetail{500, false}, LostDetail{502, false},
                                         LostDetail{400, true}, LostDetail{404, true}));

TEST_P(ReplayWithoutADetail, RunsAndDressesTheHorseOnceItComes) {
    const auto [status, isFinal] = GetParam();
    const QString path = "/horse/12/race/5";
    ServeReplay();
    status ? Refuse(path, status) : game->http->Never(path);
    Open();
    // A status settles it at once; silence holds the cover for longer than a second, as the test
    // above shows, but less than nine.
    Run(status ? 0.1 : 9);
    EXPECT_FALSE(IsBusy());
    const BaseHorseController& own = *Race().Horses[1];
    Race().StepSkip();
    RunUntil([] { return Leader() > 50; });
    EXPECT_FALSE(own.IsOwn());

    Answer(path, R"({"data":{"id":12,"owner":{"id":7}}})");
    // After a final refusal the horse doesn't become the player's own, so the leader's 390 m end
    // the wait instead.
    RunUntil([&] { return own.IsOwn() || Leader() > 390; });
    EXPECT_EQ(own.IsOwn(), !isFinal);
    EXPECT_EQ(own.objectArrow.IsActive(), !isFinal);
    EXPECT_EQ(Error(), "");
    EXPECT_EQ(game->http->Count(path) == 1, isFinal);
}

TEST_F(Replay, AsksForADetailOnlyUntilTheRaceIsOver) {
    ServeReplay();
    game->http->Never("/horse/12/race/5");
    Open();
    for (int skip = 0; skip < 3; ++skip) Press("btnSkipIntro");
    RunUntil([] { return Race().IsShowEnd(); });
    const int asked = game->http->Count("/horse/12/race/5");
    Run(60);
    EXPECT_EQ(game->http->Count("/horse/12/race/5"), asked);
    EXPECT_FALSE(IsBusy());
    EXPECT_EQ(Error(), "");
}

struct BadAnswer {
    const char* path;
    int status;
    const char* body;
};
void PrintTo(const BadAnswer& answer, std::ostream* out) {
    *out << answer.path << ' ' << answer.status << " with " << qstrlen(answer.body) << " bytes";
}
struct ReplayThatCannotBeHad : Replay, testing::WithParamInterface<BadAnswer> {};
INSTANTIATE_TEST_SUITE_P(, ReplayThatCannotBeHad,
                         testing::Values(BadAnswer{"/races/5/result", 500, ""},
                                         BadAnswer{"/races/5/result", 404, ""},
                                         BadAnswer{"/races/5/result", 200, "broken"},
                                         BadAnswer{"/races/5/live", 200, "{}"}, BadAnswer{"/steps", 403, ""},
                                         BadAnswer{"/steps", 200, ""},
                                         BadAnswer{"/steps", 200, R"({"horses":[{"id":11,"steps":[{"d":1)"},
                                         BadAnswer{"/steps", 200, R"({"horses":[{"id":11}]})"}));

TEST_P(ReplayThatCannotBeHad, EndsInTheErrorPopupWhichLeadsHome) {
    ServeReplay();
    Refuse(GetParam().path, GetParam().status, GetParam().body);
    App().CurrentRaceDetailData = race;
    App().ChangeScene("Game");
    Run(4);
    EXPECT_EQ(Error(), "Disconnect, please try again!");
    EXPECT_FALSE(IsBusy());
    Press("btnBack");
    Run(2);
    EXPECT_EQ(Scene(), "MainMenu");
}

TEST_F(Replay, PassesOverWhatNoRaceCanHave) {
    ServeReplay();
    RaceResData file = Field(true);
    file.horses[0].steps.clear();      // the first slot doesn't set the length
    file.horses[1].steps.resize(200);  // it finishes at its last step, in its listed time
    // Step 50 lies at 5 s, well within the 10 s run below. At 400 m in 24.03 s the leader should
    // then have about 166 m; the absurd distance must not show.
    file.horses[2].steps[50].d = 1e30f;
    file.horses[3].id = 99;  // the race doesn't list it
    file.horses.resize(500, RaceHorseData{});
    Answer("/steps", WriteRecord(file));
    Answer("/horse/99/race/5", "{}");
    Open();
    SkipToTheStart();
    Run(10);
    EXPECT_NEAR(Leader(), 165, 3);
    RunUntil([] { return Race().IsShowEnd(); });
    EXPECT_EQ(Race().NumberFinish(), 3);
    EXPECT_EQ(Race().Horses[1]->RaceTime, 25'000);
}

/// A few megabytes that would become gigabytes.
TEST_F(Replay, AFloodOfHorsesIsRefusedBeforeTheyAreMade) {
    ServeReplay();
    // 1,000,001 empty horses take about 3 MB of text. The test above shows 500 entries being put
    // up with.
    Answer("/steps", R"({"horses":[{})" + QByteArray(",{}").repeated(1'000'000) + "]}");
    Open();
    Run(2);
    EXPECT_EQ(Error(), "Disconnect, please try again!");
}

TEST_F(Replay, StepsThatBringNobodyHomeStillLeadToTheResult) {
    ServeReplay();
    RaceResData file = Field(true);
    // Thirty steps end at 2.9 s, some 48 m into the race, so no horse reaches the line. The winner
    // comes from the server's answer.
    for (RaceHorseData& horse : file.horses) horse.steps.resize(30), horse.steps.last().rt = -1;
    Answer("/steps", WriteRecord(file));
    Open();
    SkipToTheStart();
    RunUntil([] { return Race().IsShowEnd(); }, 15);
    EXPECT_TRUE(Race().Winner());
}

// Recording

TEST_F(Replay, ARaceInAutoModeIsRecordedAndCanBePlayed) {
    RaceOptions::chosen.tools = true;
    OpenReplay();
    Press("btnGameMode");
    SkipToTheStart();
    // In auto mode the 400 m take 40 s, that is 10 m/s, and one step is kept per 100 ms: about 400
    // steps.
    EXPECT_NEAR(RunUntil([] { return Race().NumberFinish() == 4; }), 40, 0.1);
    const QByteArray text = game->files->files.value("data.txt");
    EXPECT_EQ(game->preferences->GetText("data").toUtf8(), text);
    EXPECT_THAT(text.toStdString(),
                testing::StartsWith(R"({"steps":[{"time":100,"isSkip":false,"horses":[{"phase":"","x":)"));
    const auto steps = ReadRecord<RaceData>(text).steps;
    EXPECT_NEAR(steps.size(), 400, 1);
    EXPECT_THAT(steps.last().horses[0]->disactiveEffect, ElementsAre(0));

    RaceOptions::chosen = {.playRecording = true};
    Open();
    SkipToTheStart();
    Run(20);
    EXPECT_NEAR(Leader(), 200, 2);  // the server's would be at 333 m
}

TEST_F(Replay, AFullDiskLosesOnlyTheFileOfARecording) {
    game->files->diskFull = true;
    OpenReplay();
    Race().ChangeGameMode();
    SkipToTheStart();
    RunUntil([] { return Race().IsShowEnd(); });
    // The recording is kept twice, so the failed file costs a log line while the preferences still
    // have it.
    EXPECT_TRUE(game->preferences->Has("data"));
    EXPECT_FALSE(game->log.filter("data.txt").isEmpty());
}

}  // namespace
}  // namespace Trovenna
