/*
 * Plays live races against a simulated server and checks that the viewer sees the right start, run
 * and end whatever happens to the frames, the connection or the app. The fixture holds a schedule
 * of frames by race time. WatchUntil sends the ones that are due while the game runs, and tests
 * change the schedule to delay, repeat or drop them. A frame brings two seconds of steps just
 * after its own second begins. The horses are shown about half a second behind the race, so the
 * expected distance is 16.65 metres times the race time less that half second.
 */
#include "RaceFixture.h"
#include "core/GameServerTime.h"
#include "engine/stage/Stage3D.h"
#include "race/RaceStage.h"
#include "race/camera/CameraManager.h"
#include "race/ui/intro/HorseShowUpPanel.h"
#include "race/ui/ranking/MainGamePanel.h"
#include "race/ui/waiting/WaitingPanel.h"
#include "realtime/StompWebSocketManager.h"
#include "routes/HubSignals.h"
#include "routes/SpecialRaceSignals.h"

namespace Trovenna {
namespace {

using testing::ElementsAre;

// Plain Run sends no frames, while WatchUntil and WatchTo do. A test that uses Run during the race
// therefore also plays a server that is silent.
struct Live : RaceFixture {
    /// Frames by the second of the race at which each arrives.
    using Arrivals = std::multimap<double, int>;

    // Frame 7, for example, arrives at 14.05. A first frame above 0 leaves out the ones before it.
    static Arrivals OnTime(int first = 0) {
        Arrivals arrivals;
        for (int frame = first; frame <= 15; ++frame) arrivals.emplace(frame * 2 + 0.05, frame);
        return arrivals;
    }
    // Frames that are due go out before the condition is asked, so the condition sees their
    // effect. After a long gap several go out in one go, in the order of their times.
    template <class Condition>
    void WatchUntil(Condition condition) {
        RunUntil(
            [&] {
                for (; !arrivals.empty() && arrivals.begin()->first <= RaceTime();
                     arrivals.erase(arrivals.begin()))
                    SendFrame(arrivals.begin()->second);
                return condition();
            },
            200);
    }
    void WatchTo(double raceTime) {
        WatchUntil([=] { return RaceTime() >= raceTime; });
    }
    /// The server says nothing between two moments, and then everything at once.
    void Silence(double from, double to) {
        // Frames moved to the same moment keep their order, as a multimap puts equal keys in the
        // order of insertion. Silence(5, 14) holds back frames 3 to 6 and leaves frame 2 at 4.05
        // and frame 7 at 14.05.
        Arrivals kept;
        for (const auto& [time, frame] : arrivals) kept.emplace(time > from && time < to ? to : time, frame);
        arrivals = kept;
    }
    // The seconds count from the frame's own time and replace the usual 0.05. With Delay(12, 2.6)
    // frame 12 comes at 26.6, after frame 13.
    void Delay(int frame, double seconds) {
        std::erase_if(arrivals, [=](const auto& arrival) { return arrival.second == frame; });
        arrivals.emplace(frame * 2 + seconds, frame);
    }

    static QString Notice() { return IsBusy() ? Read("txtReason") : QString(); }

    Arrivals arrivals = OnTime();
};

// The start

TEST_F(Live, AnEarlyViewerWaitsThenSeesTheIntroAndTheCount) {
    OpenLive(56.5);  // the intro of four horses takes 46 s
    EXPECT_EQ(Read("txtStartingTime"), "00:56");
    WatchUntil([] { return !Seen<WaitingPanel>(); });
    // The waiting panel goes one second before the 46 that the intro needs, and so leaves 47.
    EXPECT_NEAR(RaceTime(), -47, 0.05);
    WatchUntil([] { return Seen<HorseShowUpPanel>(); });
    EXPECT_FALSE(Shows("btnSkipIntro"));
    for (const int count : {3, 2, 1, 0}) {
        WatchUntil([=] { return Count() == count; });
        EXPECT_NEAR(RaceTime(), -count, 0.05);
    }
    // From the count to the first stride no busy notice may flash up, and the horses have to move
    // within 0.3 seconds.
    WatchUntil([] {
        EXPECT_FALSE(IsBusy());
        return Leader() > 0;
    });
    EXPECT_LT(RaceTime(), 0.3);
}

// The time left is in milliseconds, and a bound belongs to the longer intro: 59000 still gets the
// first rung and 58999 the next. Below 3000 there is no intro at all.
TEST(StartLadder, LeavesOutWhatThereIsNoTimeFor) {
    const std::pair<qint64, std::optional<IntroRung>> ladder[] = {{59'000, IntroRung::_isSkipStep1},
                                                                  {58'999, IntroRung::_isSkipStep1_3},
                                                                  {51'999, IntroRung::_isSkipStep1_2},
                                                                  {16'999, IntroRung::_isSkipStep1_1plus_2},
                                                                  {11'999, IntroRung::_isSkipStep1_2_3},
                                                                  {3000, IntroRung::_isSkipStep1_1plus_2_3},
                                                                  {2999, std::nullopt}};
    for (const auto& [left, rung] : ladder) EXPECT_TRUE(RungFor(left) == rung) << left;
}

struct LiveOpenedAt : Live, testing::WithParamInterface<double> {};
// From just after the intro's full length has been missed to half a second after the start.
INSTANTIATE_TEST_SUITE_P(, LiveOpenedAt, testing::Values(46.5, 45, 20, 14, 9, 5, 2, 0.4, -0.5));

// Wherever the viewer joins, the leader must never go backwards, and at 20 seconds the race has to
// be where it is for others.
TEST_P(LiveOpenedAt, StartsOnceAndOnTimeAndNoIntroCutsIn) {
    OpenLive(GetParam());
    WatchTo(1);
    EXPECT_TRUE(HasStarted());
    float reached = 0;
    WatchUntil([&] {
        // The exchange returns the leader's place of the frame before and stores the present one
        // for the next.
        EXPECT_GE(Leader(), std::exchange(reached, Leader()));
        EXPECT_FALSE(Seen<HorseShowUpPanel>());
        return RaceTime() > 20 || HasFailure();
    });
    EXPECT_NEAR(Leader(), 16.65 * 19.5, 5);
}

// Remembers when the camera last changed its place and allows it to rest for at most 2.2 seconds.
TEST_P(LiveOpenedAt, ThePictureMovesUntilTheStart) {
    OpenLive(GetParam());
    Run(0.5);
    const Lens& lens = Race().stage->Owner().Get<Stage3D>()->lens;
    QVector3D place;
    double moved = RaceTime();
    WatchUntil([&] {
        if (std::exchange(place, lens.GetPosition()).distanceToPoint(lens.GetPosition()) > 1e-3f)
            moved = RaceTime();
        EXPECT_LT(RaceTime() - moved, 2.2) << "as long as the opening rests at its end";
        return RaceTime() >= 0 || HasFailure();
    });
}

TEST_F(Live, WithoutAFrameTheViewerIsToldToWaitForAWhile) {
    OpenLive(14);
    // Frames 0 to 2 never come, so the first steps arrive at 6.05. Until then the viewer is told
    // to wait, and by 12 the horses must have caught up.
    arrivals = OnTime(3);
    WatchTo(1);
    EXPECT_TRUE(IsBusy());
    WatchTo(5);
    EXPECT_EQ(Notice(), "Reconnecting...");
    WatchTo(12);
    EXPECT_FALSE(IsBusy());
    EXPECT_NEAR(Leader(), 16.65 * 11.5, 5);
}

// The same frames are missing as in the test before, but here the race has started after one
// second and shows no notice.
TEST_F(Live, AnIntroThatTheServerCutsShortWaitsForNoFrame) {
    OpenLive(46.5);
    arrivals = OnTime(3);
    WatchUntil([] { return Seen<HorseShowUpPanel>(); });
    Race().SkipIntroFromSocket();
    EXPECT_FALSE(Seen<HorseShowUpPanel>());
    WatchTo(1);
    EXPECT_TRUE(HasStarted());
    EXPECT_FALSE(IsBusy());
}

struct CalledOff {
    const char* canceller;
    bool isSpecial;
    QString message;
    HomeAction way;
};
// The cases differ in who cancels and in whether the race is special. The canceller decides the
// message, and a special race leads back to its own detail.
struct ARaceCalledOff : Live, testing::WithParamInterface<CalledOff> {};
INSTANTIATE_TEST_SUITE_P(
    , ARaceCalledOff,
    testing::Values(CalledOff{"SYSTEM", false,
                              "Information: This race did not have enough participants, so it was canceled",
                              HomeAction::NONE},
                    CalledOff{"ADMIN", false,
                              "Warning: The race has been canceled by Admin.\nPlease join another race",
                              HomeAction::NONE},
                    CalledOff{"ADMIN", true,
                              "Warning: The race has been canceled by Admin.\nPlease join another race",
                              HomeAction::SPECIAL_RACE_DETAIL}));

TEST_P(ARaceCalledOff, SaysWhyAndLeadsBack) {
    race->special_race = GetParam().isSpecial;
    OpenLive(20);
    // Special and ordinary races hear of a cancellation through different signals, so the news has
    // to go out on the right one.
    const auto push = [&](int id) {
        const RaceStatusDetail news{id, "WAITING", "CANCEL", GetParam().canceller};
        if (GetParam().isSpecial)
            Signals::Get<OnLoadSpecialRaceStatusRealTime>().Dispatch(news);
        else
            Signals::Get<OnReloadListRunTime>().Dispatch(news);
        Run(1);
    };
    // News of another race must not end this one.
    push(race->id + 1);
    EXPECT_EQ(Popup(), "");
    push(race->id);
    EXPECT_EQ(Message(), GetParam().message);
    // The start would have been after 20 seconds; a race called off must not run into it or report
    // a failure for want of frames.
    Run(120);  // nobody runs, and nobody wins
    EXPECT_FALSE(HasStarted() || Race().IsShowEnd() || HasFailure());
    // Coming back from the background normally opens the quit popup, which must not cover the
    // reason here.
    game->Background(5);
    Run(1);
    EXPECT_EQ(Message(), GetParam().message);
    Player::Press("m_btnOk");
    EXPECT_EQ(App().homeAction, GetParam().way);
    RunUntil([] { return Scene() == "MainMenu"; }, 4);
}

// The viewer may have missed the push, so the race's status is asked for when the connection
// comes. The second half opens the race afresh while the server refuses both the live data and the
// result, and the same reason has to be found.
TEST_F(Live, ACancellationThatNoPushHasToldIsAskedFor) {
    race->status = "CANCEL";
    Answer("/races/5", WriteRecord(RaceDetailResponse{200, *race}));
    OpenLive(60);
    Signals::Get<OnSocketConnectedSignal>().Dispatch();
    Run(1);
    EXPECT_EQ(Message(), "Warning: The race has been canceled by Admin.\nPlease join another race");

    Press("m_btnOk");
    Run(4);
    Refuse("/races/5/live", 400);
    Refuse("/races/5/result", 400);
    Open();
    Run(1);
    EXPECT_EQ(Message(), "Warning: The race has been canceled by Admin.\nPlease join another race");
}

// Frames

struct Trouble {
    const char* name;
    // An entry in late moves the frame, while one in again sends it a second time and keeps the
    // first.
    std::vector<std::pair<int, double>> late, again;
};
struct LiveFrames : Live, testing::WithParamInterface<std::tuple<int, int>> {};
// The tests pick a case by its index. In "overtaken" frame 0 comes at 2.3, after frame 1 at 2.05,
// and in "the finish lost" frame 12 is put off to 124, long after the race is over.
const Trouble Troubles[] = {
    {"on time", {}, {}},
    {"late", {{3, 1.5}, {11, 1.9}, {12, 0.9}}, {}},
    {"doubled", {}, {{0, 0.1}, {4, 1}, {11, 2.5}, {12, 0.1}}},
    {"overtaken", {{0, 2.3}, {5, 2.06}, {11, 2.5}}, {}},
    {"the finish overtaken", {{12, 2.6}}, {}},
    {"the finish lost", {{12, 100}}, {}},
};
// Each trouble is played at 10 and at 60 frames a second.
INSTANTIATE_TEST_SUITE_P(, LiveFrames,
                         testing::Combine(testing::Values(10, 60),
                                          testing::Range(0, int(std::size(Troubles)))));

TEST_P(LiveFrames, LeadToTheServersOrderHoweverTheyCome) {
    const Trouble& trouble = Troubles[std::get<1>(GetParam())];
    SCOPED_TRACE(trouble.name);
    // Has to be set before the race is opened, so that the whole of it runs at this rate.
    frameLength = 1.0 / std::get<0>(GetParam());
    for (const auto& [frame, seconds] : trouble.late) Delay(frame, seconds);
    for (const auto& [frame, seconds] : trouble.again) arrivals.emplace(frame * 2 + seconds, frame);
    OpenLive(2);

    QString shown;
    WatchTo(0.5);
    WatchUntil([&] {
        // Times of this fixed form sort as text in the order of the clock, so comparing the
        // strings shows that the time never goes back.
        EXPECT_GE(Read("txtTime"), std::exchange(shown, Read("txtTime")));
        return Race().NumberFinish() == 4 || HasFailure();
    });
    EXPECT_NEAR(RaceTime(), 26.5, 1.5);
    EXPECT_EQ(GatesOnTheBoard(), GatesInOrder);
    // The times are the server's exactly, not those at which the horses crossed the line on the
    // screen.
    for (int slot = 0; slot < runners.size(); ++slot)
        EXPECT_EQ(Race().Horses[slot]->RaceTime, runners[slot].time);
    WatchUntil([] { return Race().IsShowEnd(); });
    EXPECT_EQ(Race().Winner(), Race().Horses[2]);
}

// Odd frames come a quarter of a second later than even ones. The way run in each picture, divided
// by its length, has to stay near 16.65, so a short halt followed by a jump would be caught.
TEST_F(Live, FramesThatWobbleNeverStopTheHorses) {
    for (int frame = 1; frame < 12; ++frame) Delay(frame, frame % 2 ? 0.3 : 0.05);
    OpenLive(2);
    WatchTo(1);
    float before = Leader();
    WatchUntil([&] {
        if (const float run = Leader() - std::exchange(before, Leader()); RaceTime() > 2.5) {
            EXPECT_NEAR(run / frameLength, 16.65, 4) << RaceTime();
        }
        return RaceTime() > 23 || HasFailure();
    });
}

TEST_F(Live, NonsenseInAFrameIsPassedOver) {
    OpenLive(2);
    WatchTo(5);
    const float endless = std::numeric_limits<float>::infinity();
    // A frame number far past the end, one position for four horses and no steps. Then come steps
    // with an endless time, a distance that is no number and a time before the start.
    SocketRaceData frame{.frame = 90, .positions = {-1}};
    Signals::Get<OnLiveRaceFrame>().Dispatch(frame, false);
    frame.horseSteps = {{{.t = endless, .d = 1}, {.t = 5050, .d = std::nanf("")}, {.t = -5, .d = 399}}, {}};
    Signals::Get<OnLiveRaceFrame>().Dispatch(frame, false);
    WatchTo(10);
    EXPECT_NEAR(Leader(), 16.65 * 9.5, 5);
}

// Unlike the nonsense above, this step is well formed; only its time, 60 seconds into the race,
// gives it away. Followed, it would hold the leader back at 20 metres.
TEST_F(Live, AStepFromTheFarFutureIsPassedOver) {
    OpenLive(2);
    WatchTo(5);
    Signals::Get<OnLiveRaceFrame>().Dispatch(
        {.frame = 90, .horseSteps = {{{.t = 60'000, .d = 20}}}, .positions = {-1}}, false);
    WatchTo(10);
    EXPECT_NEAR(Leader(), 16.65 * 9.5, 5);
}

// A server that falls silent

struct LiveSilence : Live, testing::WithParamInterface<std::pair<double, double>> {};
// Silences in the middle of the race and across the finish, some lasting until well after the race
// is over.
INSTANTIATE_TEST_SUITE_P(, LiveSilence,
                         testing::Values(std::pair(5, 14), std::pair(5, 25), std::pair(21, 30.5),
                                         std::pair(23, 43), std::pair(25, 45)));

TEST_P(LiveSilence, IsToldAndThenNoStepOfTheRaceIsLeftOut) {
    const auto [from, to] = GetParam();
    Silence(from, to);
    runners[1].time = 27'000;  // the last comes home in a frame of its own
    OpenLive(2);
    // With these requests unanswered the winner can't be learned another way while the frames are
    // missing.
    game->http->Never("/races/5/prize");  // it has nothing to say about the result either
    game->http->Never("/races/5/reveal-positions");
    // Eight seconds into the silence, or one second before its end if that comes first: 13 for the
    // case from 5 to 14, and 29 for the one from 21 to 30.5.
    WatchTo(std::min(from + 8, to - 1));
    EXPECT_EQ(Notice(), "Reconnecting...");
    const float stood = Leader();
    WatchTo(to - 0.1);
    // Once the steps have run out the horses wait. Running on by guess could show an order that
    // the server then contradicts.
    EXPECT_EQ(Leader(), stood);
    EXPECT_EQ(Race().Winner(), nullptr);

    ServeHorsesAndResult();
    float before = Leader();
    WatchUntil([&] {
        const float run = Leader() - std::exchange(before, Leader());
        // Up to 10 metres a picture are allowed while catching up, but less than 1 once the leader
        // is past 395, so that the finish can be seen.
        EXPECT_LT(run, Leader() > 395 ? 1 : 10);  // it hurries, but doesn't jump, and not over the line
        return Race().NumberFinish() == 4 || HasFailure();
    });
    EXPECT_FALSE(IsBusy());
    // Catching up takes at most 7 seconds after the frames return, and a short silence costs
    // nothing beyond second 29.
    EXPECT_LT(RaceTime(), std::max(to + 7, 29.));
    EXPECT_EQ(GatesOnTheBoard(), GatesInOrder);
    WatchUntil([] { return Race().IsShowEnd(); });
    EXPECT_EQ(Race().Winner(), Race().Horses[2]);
}

struct LiveFinishAfterSilence : Live, testing::WithParamInterface<double> {};
INSTANTIATE_TEST_SUITE_P(, LiveFinishAfterSilence, testing::Values(1.0 / 60, 0.2));

// Frames 8 to 15 arrive together at 33, finish included. When the replay camera takes over, the
// winner has to be short of the line again, also with pictures as long as 0.2 seconds.
TEST_P(LiveFinishAfterSilence, IsSeenAgainFromBeforeTheLine) {
    frameLength = GetParam();
    Silence(15, 33);
    OpenLive(2);
    WatchUntil([] { return Race().cameraManager->Drawing()->Owner().Name() == "camReplay"; });
    EXPECT_LT(Race().Horses[2]->Position().z(), Race().FinishLine());
}

// A slow line

struct LiveSlowLine : Live, testing::WithParamInterface<double> {
    /// The server tells of a frame in time, but its steps take long.
    void Push(int frame) {
        // The message carries only an address for the steps, so the client has to fetch them
        // itself. Frame 15 is marked as the last.
        const QByteArray number = QByteArray::number(frame), end = frame < 15 ? "false" : "true";
        StompWebSocketManager::Instance()->UpdateMessage(
            R"({"frame":)" + number + R"(,"positions":[-1,-1,-1,-1],"lastFrame":)" + end +
            R"(,"horseStepsUrl":"https://files.example/steps/)" + number + "\"}");
        // The answer follows after the delay under test. For the last frame none is planned.
        if (frame < 15) coming.emplace(RaceTime() + GetParam(), frame);
    }
    // Answers the request that Push has caused, so it must come after it. The steps cover the two
    // seconds from the frame's number times 2000 milliseconds.
    void Deliver(int frame) const {
        QList<QList<HorseStep>> steps;
        for (const Runner& runner : runners) steps << StepsOf(runner, frame * 2000, (frame + 1) * 2000);
        game->http->Find("/steps/" + QString::number(frame))->Answer(200, WriteRecord(steps));
    }
    Arrivals coming;
};
INSTANTIATE_TEST_SUITE_P(, LiveSlowLine, testing::Values(0.5, 3, 7.5, 12));

TEST_P(LiveSlowLine, LeavesNoStepOfTheRaceOut) {
    runners[1].time = 27'000;
    OpenLive(2);
    float before = 0;
    // Doesn't use WatchUntil, because here frames go out as messages with an address and their
    // steps follow separately.
    RunUntil([&] {
        for (; !arrivals.empty() && arrivals.begin()->first <= RaceTime(); arrivals.erase(arrivals.begin()))
            Push(arrivals.begin()->second);
        for (; !coming.empty() && coming.begin()->first <= RaceTime(); coming.erase(coming.begin()))
            Deliver(coming.begin()->second);
        const float run = Leader() - std::exchange(before, Leader());
        EXPECT_LT(run, 10) << RaceTime();
        return Race().NumberFinish() == 4 || HasFailure();
    });
    EXPECT_EQ(GatesOnTheBoard(), GatesInOrder);
    // A slow line shifts the end by its own delay: the last horse, at 27 seconds, is seen home at
    // about 39 with a delay of 12.
    EXPECT_NEAR(RaceTime(), 27 + GetParam(), 3);
}

// The end

struct LiveEnd : Live, testing::WithParamInterface<int> {};
// The number of the first frame that is missing: 0 means that no frame comes at all, and 13 that
// they stop just after the finish of the first horses.
INSTANTIATE_TEST_SUITE_P(, LiveEnd, testing::Values(0, 4, 12, 13));

TEST_P(LiveEnd, ComesWithTheServersResultThoughNoFrameDoesAnyMore) {
    std::erase_if(arrivals, [](const auto& arrival) { return arrival.second >= GetParam(); });
    OpenLive(2);
    // The distance ends the wait if no winner is found and the horses simply run on.
    WatchUntil([] { return Race().Winner() || Leader() > 800; });
    EXPECT_EQ(Race().Winner(), Race().Horses[2]);
    EXPECT_LT(RaceTime(), 40);
    WatchUntil([] { return Shows("btnReplay"); });
    EXPECT_TRUE(Shows("panelPrize"));
    EXPECT_FALSE(IsBusy());
}

// Neither frames nor a result come after second 12, so the race has to give up waiting by itself.
TEST_F(Live, TheEndComesEvenFromAServerThatNeverAnswersAgain) {
    Silence(12, 1000);
    OpenLive(2);
    game->http->Never("/races/5/prize");
    game->http->Never("/races/5/reveal-positions");
    WatchUntil([] { return Race().IsShowEnd(); });
    EXPECT_LT(RaceTime(), 90);
}

TEST_F(Live, TheLastFrameEndsARaceWhoseFinishWasMissed) {
    // Leaves frames 0 to 3 and the last one, which comes at 30.05. The winner follows from it a
    // little over a second later.
    std::erase_if(arrivals, [](const auto& arrival) { return arrival.second > 3 && arrival.second < 15; });
    OpenLive(2);
    WatchUntil([] { return Race().Winner(); });
    EXPECT_NEAR(RaceTime(), 31.3, 0.2);
}

// Coming late

TEST_F(Live, ALateViewerFindsTheHorsesWhereTheyAre) {
    // Frame 6 was due at 12.05 and the viewer joins at 12.3, so it is sent at once and the horses
    // start from its steps.
    arrivals = OnTime(6);
    OpenLive(-12.3);
    WatchTo(13);
    EXPECT_NEAR(Leader(), 16.65 * 12.4, 8);
    EXPECT_FALSE(IsBusy());
    EXPECT_EQ(Read("txtTime"), "00:12");
}

// Until frame 6 comes at 13 nothing is known of the horses. The notice has to cover them until the
// leader is past 190, about where it is after 11.5 seconds.
TEST_F(Live, ALateViewerSeesNoHorseBeforeItIsWhereTheRaceIs) {
    arrivals = {{13, 6}, {14.05, 7}};
    OpenLive(-12.3);
    WatchUntil([] {
        EXPECT_TRUE(IsBusy() || Leader() > 190) << RaceTime() << ' ' << Leader();
        return RaceTime() > 15 || HasFailure();
    });
    EXPECT_FALSE(IsBusy());
}

TEST_F(Live, AViewerOfTheLastSecondGetsTheResult) {
    // With no frame left to come, the winner can only be learned from the result.
    arrivals = {};
    OpenLive(-29.3);
    WatchUntil([] { return Race().Winner(); });
    EXPECT_LT(RaceTime(), 38);
}

struct LiveJoinedAtTheEnd : Live, testing::WithParamInterface<int> {};
INSTANTIATE_TEST_SUITE_P(, LiveJoinedAtTheEnd, testing::Values(13, 14, 15));

// The viewer joins a hundredth of a second after the given frame was due, so it is the first one
// seen. The first horses are home by then, and the winner must stand still instead of running in
// again.
TEST_P(LiveJoinedAtTheEnd, StillShowsTheWinnerStanding) {
    runners[1].time = 27'000;
    arrivals = OnTime(GetParam());
    OpenLive(-GetParam() * 2 - 0.06);
    WatchUntil([] { return Race().Winner(); });
    EXPECT_EQ(Race().Winner(), Race().Horses[2]);
    EXPECT_EQ(Race().Horses[2]->Data->FinishPosition, 0);
    EXPECT_EQ(Race().Horses[0]->Data->FinishPosition, 1);
    const QVector3D spot = Race().Winner()->Position();
    WatchUntil([] { return Shows("btnReplay"); });
    EXPECT_EQ(Race().Winner()->Position(), spot);
}

// Slot 2 is first and slots 1 and 3 share the next place. The tie goes by slot, so gate 9 is
// followed by 5 and then 12, and neither of the two is lost.
TEST_F(Live, TwoHorsesOnOnePlaceBothFinishTheLowerSlotFirst) {
    OpenLive(-26);
    Signals::Get<OnLiveRaceFrame>().Dispatch({.frame = 13, .positions = {-1, 1, 0, 1}}, true);
    Run(0.1);
    EXPECT_THAT(GatesOnTheBoard(), ElementsAre(9, 5, 12));
}

// Interruptions

TEST_F(Live, AfterTheBackgroundTheHorsesAreWhereTheRaceIs) {
    OpenLive(2);
    WatchTo(5);
    game->Background(8);
    WatchTo(14.5);
    // Coming back opens the quit popup, but a live race goes on behind it.
    EXPECT_EQ(Popup(), "PopupQuitRace");
    EXPECT_NEAR(Leader(), 16.65 * 14, 15);
}

// Returning must not build a second waiting panel on top of the first. After 10 and 75 seconds
// away about 15 of the 100 are left, which is enough for the rung from 12 to 17 seconds.
TEST_F(Live, TheBackgroundBeforeTheStartLeavesOneWaitingPanelAndOneIntro) {
    OpenLive(100);
    game->Background(10);
    Press("m_btnCancel");
    EXPECT_EQ(World::Current().FindAll<WaitingPanel>().size(), 1);
    game->Background(75);
    Press("m_btnCancel");
    EXPECT_FALSE(Seen<WaitingPanel>());
    EXPECT_EQ(Race().rung, IntroRung::_isSkipStep1_1plus_2);
    WatchTo(10);
    EXPECT_NEAR(Leader(), 16.65 * 9.5, 5);
}

/// By the second of the race at which the viewer is back, and whether the phone has slept until then: it
/// reads the answer only when it wakes.
struct LiveLeftWhileItLoads : Live, testing::WithParamInterface<std::tuple<int, bool>> {};
// Returns a minute, 20 and 5 seconds before the start and 6 seconds after it, each with the answer
// read before and after the sleep.
INSTANTIATE_TEST_SUITE_P(, LiveLeftWhileItLoads,
                         testing::Combine(testing::Values(-60, -20, -5, 6), testing::Bool()));

TEST_P(LiveLeftWhileItLoads, IsSeenFromWhereItIs) {
    const auto [back, hasSlept] = GetParam();
    Run(120);  // a game that has just begun would hide what is counted from its beginning
    // The clock has moved on by two minutes, so the server's time is set to it again before the
    // race is opened.
    GameServerTime::Instance()->SetCurrentMilliseconds(game->time->UnixMilliseconds());
    ServeHorsesAndResult();
    Open();
    game->world.Pause();
    game->time->Pass(2);
    // Ten seconds still pass after this answer is made, so a viewer who is to be back at -20 is
    // told that 30 are left.
    const QByteArray answer = Process((10 - back) * 1000);
    // Either way ten seconds pass, only before or after the answer is read. Time counted from the
    // reading alone would be ten seconds wrong in one of the two cases.
    if (hasSlept) game->time->Pass(10);
    game->http->Find("/races/5/live")->Answer(200, answer);
    if (!hasSlept) game->time->Pass(10);
    game->world.Resume();
    game->world.Step(0, 12);
    EXPECT_NEAR(RaceTime(), back, 0.1);
    Press("m_btnCancel");

    WatchTo(-0.1);
    // Back before the start, the viewer must not find the horses already running.
    EXPECT_FALSE(back < 0 && Leader() > 0);
    WatchTo(12);
    EXPECT_NEAR(Leader(), 16.65 * 11.5, 8);
    EXPECT_FALSE(IsBusy());
}

// The start is 100 seconds away and the viewer stays away for 200. The waiting panel has to go, no
// count may be left over, and the result comes within 7 seconds.
TEST_F(Live, ComingBackAfterTheEndShowsTheResultEvenFromTheWaitingPanel) {
    OpenLive(100);
    game->Background(200);
    Press("m_btnCancel");
    RunUntil([] { return Shows("btnReplay"); }, 7);
    EXPECT_TRUE(Race().Winner());
    EXPECT_TRUE(Shows("panelPrize"));
    EXPECT_FALSE(Seen<WaitingPanel>());
    EXPECT_EQ(Count(), -1);
}

// Silence gets a notice between 0.4 and 0.8 seconds after the error. Run sends no frames, so the
// race passes its end unseen at about second 35, and the new connection has to fetch the result.
TEST_F(Live, AConnectionThatComesBackAfterTheEndEndsTheRace) {
    OpenLive(2);
    WatchTo(5);
    Signals::Get<OnSocketErrorSignal>().Dispatch("gone");
    Run(0.4);
    EXPECT_FALSE(IsBusy()) << "a single request may have failed";
    Run(0.4);
    EXPECT_TRUE(IsBusy());
    Run(29);
    EXPECT_TRUE(Shows("btnReload"));
    Signals::Get<OnSocketConnectedSignal>().Dispatch();
    EXPECT_FALSE(Shows("btnReload"));
    RunUntil([] { return Race().Winner(); }, 2);
}

TEST_F(Live, AClockThatIsSetForwardMeanwhileEndsNoRaceEarly) {
    OpenLive(2);
    WatchTo(5);
    World::Current().Pause();
    // The wall clock jumps by an hour while the running time grows by 2 seconds. Only the second
    // may count for the race, or it would be taken as long over.
    game->time->unixAtStart += 3'600'000;
    game->time->sinceStart += 2;
    World::Current().Resume();
    Press("m_btnCancel");
    WatchTo(12);
    EXPECT_FALSE(Race().Winner());
    EXPECT_NEAR(Leader(), 16.65 * 11.5, 8);
}

// Here the wall clock is wrong during the race and not in a pause. Both the new connection and the
// return from the background must still find the right moment.
TEST_F(Live, ADeviceWhoseClockIsAheadEndsNoRaceEarly) {
    OpenLive(2);
    game->time->unixAtStart += 3'600'000;
    WatchTo(5);
    Signals::Get<OnSocketConnectedSignal>().Dispatch();
    game->Background(2);
    Press("m_btnCancel");
    WatchTo(12);
    EXPECT_NEAR(Leader(), 16.65 * 11.5, 8);
}

struct LiveLostAt : Live, testing::WithParamInterface<double> {};
// Moments from just before the finish to well after it.
INSTANTIATE_TEST_SUITE_P(, LiveLostAt, testing::Values(24, 27, 29, 32, 40));

// The result may be complete already when the connection goes. Then neither the error nor the busy
// notice may cover it, even 15 seconds later.
TEST_P(LiveLostAt, LeavesACompleteResultUncovered) {
    OpenLive(2);
    WatchTo(GetParam());
    Signals::Get<OnSocketErrorSignal>().Dispatch("gone");
    WatchUntil([] { return Race().IsShowEnd(); });
    Run(15);
    EXPECT_EQ(Error(), "");
    EXPECT_FALSE(IsBusy());
    EXPECT_TRUE(Shows("btnReplay"));
}

// The end panel opens without prizes and without a winner, as both requests stay unanswered. A new
// connection must ask again and fill in the open panel.
TEST_F(Live, AResultThatWasLostWithTheConnectionComesWithIt) {
    OpenLive(2);
    game->http->Never("/races/5/prize");
    game->http->Never("/races/5/reveal-positions");
    WatchUntil([] { return Shows("btnReplay"); });
    EXPECT_FALSE(Seen<MainGamePanel>()->prizesPanel.At(0));
    EXPECT_FALSE(Race().Winner());
    ServeHorsesAndResult();
    Signals::Get<OnSocketConnectedSignal>().Dispatch();
    Run(0.5);
    EXPECT_TRUE(Seen<MainGamePanel>()->prizesPanel.At(0));
    EXPECT_TRUE(Race().Winner());
}

// The first request fails, so there are no horses yet. The connection alone has to start the
// loading again and take the error away.
TEST_F(Live, ARaceThatCouldNotBeLoadedComesWithTheConnection) {
    Open();
    game->http->Find("/races/5/live")->Fail();
    Run(1);
    ServeReplay();
    Signals::Get<OnSocketConnectedSignal>().Dispatch();
    Run(1);
    EXPECT_EQ(Error(), "");
    EXPECT_EQ(Race().GetAmountHorsesInCurrentRace(), 4);
}

TEST_F(Live, ARefusedLiveRequestLeadsToTheSignIn) {
    Refuse("/races/5/live", 500);
    // Opens the scene by hand with the race set beforehand, as the refusal has to meet the very
    // first live request.
    App().CurrentRaceDetailData = race;
    App().ChangeScene("Game");
    Run(4);
    Press("btnBack");
    Run(2);
    EXPECT_EQ(Scene(), "Login");
}

}  // namespace
}  // namespace Trovenna
