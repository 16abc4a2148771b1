/*
 * Follows live frames from the topic to the listener. A frame's message names where its steps are;
 * the manager loads them over HTTP and hands frame and steps over through a signal, which the
 * recorder writes down as text. Frames are kept in order while a missing one still has a chance,
 * so the tests answer the requests out of order, late, badly or not at all and compare the list.
 */
#include "realtime/ConnectionFixture.h"
#include "realtime/ConnectionSignals.h"
#include "realtime/SocketRaceData.h"
#include "realtime/StompWebSocketManager.h"

using namespace Trovenna;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct Recorder : Component {
    void OnCreated() override {
        Signals::Get<OnLiveRaceFrame>().AddListener(this, &Recorder::RecordSocketUpdate);
    }
    void RecordSocketUpdate(const SocketRaceData& frame, bool isFirst) {
        // horseSteps holds one list per horse, so "2 steps" means two horses, however many steps
        // they have.
        recorded << QString("%1%2: %3 steps")
                        .arg(frame.frame)
                        .arg(isFirst ? " first" : "")
                        .arg(frame.horseSteps.size());
    }
    QStringList recorded;
};

struct LiveRaceTest : ConnectionFixture {
    const QByteArray steps = R"([[{"p":"START","t":0,"v":1.5}],[{"p":"START","t":0}]])";
    Recorder* recorder = nullptr;

    void SetUp() override {
        ConnectionFixture::SetUp();
        Object& race = game.world.scenes.Active().Add("race");
        race.Add<StompWebSocketManager>();
        recorder = &race.Add<Recorder>();
        Connect();
        service->OnSubLiveRace("77");
    }
    void PushFrame(int number) {
        const QByteArray text = QByteArray::number(number);
        Push("/topic/live-race/77",
             R"({"frame":)" + text + R"(,"positions":[-1,1],"horseStepsUrl":"http://f/)" + text + "\"}");
    }
    std::shared_ptr<TestHttp::Request> Request(int number) {
        return game.http->Find("/" + QString::number(number));
    }
};

TEST_F(LiveRaceTest, HandsOverEachFrameOnceWithItsStepsInTheOrderOfTheRace) {
    PushFrame(0);
    PushFrame(1);
    PushFrame(0);
    Push("/topic/live-race/77", R"({"positions":[]})");
    EXPECT_EQ(game.http->Count("/0"), 1);
    // Frame 1 is held until frame 0 has its steps; the repeated 0 has asked for nothing.
    Request(1)->Answer(200, steps);
    Request(0)->Answer(200, steps);
    EXPECT_THAT(recorder->recorded, ElementsAre("0 first: 2 steps", "1: 2 steps"));
}

TEST_F(LiveRaceTest, LoadsStepsAgainWhenTheyFail) {
    PushFrame(3);
    Request(3)->Answer(500);
    game.Run(1.1);
    Request(3)->Answer(200, "no steps");
    game.Run(1.1);
    Request(3)->Answer(200, steps);
    EXPECT_THAT(recorder->recorded, ElementsAre("3 first: 2 steps"));
}

TEST_F(LiveRaceTest, TakesARepeatOfAFrameThatWasLost) {
    PushFrame(3);
    for (int attempt = 0; attempt < 4; ++attempt) {
        Request(3)->Fail();
        game.Run(1.1);
    }
    // After the fourth failure the frame is given up, and a repeat of it is then taken as new.
    EXPECT_EQ(game.http->Count("/3"), 4);
    PushFrame(3);
    Request(3)->Answer(200, steps);
    EXPECT_THAT(recorder->recorded, ElementsAre("3 first: 2 steps"));
}

TEST_F(LiveRaceTest, AFrameThatHangsHoldsUpTheOthersForTwoSecondsAndComesWhenItIsThere) {
    PushFrame(3);
    PushFrame(4);
    Request(4)->Answer(200, steps);
    // At 1.9 s frame 4 is still held and frame 3 has been asked for a second time; by 2.1 s frame
    // 4 goes ahead alone. Frame 3 still arrives, after 5 and not marked as first.
    game.Run(1.9);
    EXPECT_THAT(recorder->recorded, IsEmpty());
    EXPECT_EQ(game.http->Count("/3"), 2);
    game.Run(0.2);
    PushFrame(5);
    Request(5)->Answer(200, steps);
    EXPECT_THAT(recorder->recorded, ElementsAre("4 first: 2 steps", "5: 2 steps"));
    Request(3)->Answer(200, steps);
    EXPECT_EQ(recorder->recorded.last(), "3: 2 steps");
}

TEST_F(LiveRaceTest, AskingAgainForAFrameThatHangsSavesIt) {
    PushFrame(3);
    PushFrame(4);
    Request(4)->Answer(200, steps);
    // 1.1 s is enough for the second request and short of the two seconds after which frame 4
    // would go ahead.
    game.Run(1.1);
    Request(3)->Answer(200, steps);
    EXPECT_THAT(recorder->recorded, ElementsAre("3 first: 2 steps", "4: 2 steps"));
}

TEST_F(LiveRaceTest, TheLastFrameWaitsForSlowStepsButNotForEver) {
    PushFrame(3);
    const auto first = Request(3);
    Push("/topic/live-race/77", R"({"frame":4,"lastFrame":true})");
    game.Run(7);
    EXPECT_THAT(recorder->recorded, IsEmpty());
    first->Answer(200, steps);
    EXPECT_THAT(recorder->recorded, ElementsAre("3 first: 2 steps", "4: 0 steps"));

    PushFrame(5);
    Push("/topic/live-race/77", R"({"frame":6,"lastFrame":true})");
    game.Run(40);
    EXPECT_EQ(recorder->recorded.last(), "6: 0 steps");
}

TEST_F(LiveRaceTest, TheLastFrameNeedsNoStepsButWaitsForThoseOfTheOthers) {
    PushFrame(3);
    PushFrame(4);
    Push("/topic/live-race/77", R"({"frame":5,"lastFrame":true,"horseStepsUrl":"http://f/5"})");
    Request(4)->Answer(200, steps);
    EXPECT_THAT(recorder->recorded, IsEmpty());
    // Four failures use up frame 3, which frees the others. Frame 5 has an address for its steps,
    // but comes without them.
    for (int attempt = 0; attempt < 4; ++attempt) {
        Request(3)->Fail();
        game.Run(1.1);
    }
    EXPECT_THAT(recorder->recorded, ElementsAre("4 first: 2 steps", "5: 0 steps"));
}

TEST_F(LiveRaceTest, ForgetsTheRaceWhenItsSceneIsLeft) {
    PushFrame(3);
    const auto request = Request(3);
    // The answer arrives when the manager is already on its way out, and must do no harm. Frame 4
    // must not even be asked for.
    StompWebSocketManager::Instance()->Owner().Destroy();
    request->Answer(200, steps);
    game.Frame();
    PushFrame(4);
    EXPECT_EQ(game.http->Count("/4"), 0);
}

}  // namespace
