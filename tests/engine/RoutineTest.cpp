/*
 * Checks coroutines and timers against the clock and the life of their owners. Worker writes a
 * number after each wait, so a test can run the game for a while and read how far a routine has
 * come. A routine runs at once up to its first wait; from there on, frames and game or real time
 * carry it, so nothing moves unless the test runs the game. Run times are chosen a little below or
 * above a wait to show on which side it ends.
 */
#include "engine/time/Routine.h"

#include <gtest/gtest.h>

#include <QScopeGuard>

#include "engine/time/Async.h"
#include "support/TestGame.h"

using namespace engine;

namespace {

struct Worker : Component {
    Routine Steps() {
        steps = 1;
        co_await Wait::Frame();
        steps = 2;
        co_await Wait::Seconds(1);
        steps = 3;
        co_await Wait::Until([this] { return go; });
        steps = 4;
    }
    Routine Outer() {
        co_await Steps();
        steps = 5;
    }
    // Stopping takes hold at the next wait: the code goes on to 10, but 11 is never reached.
    Routine StopsItself() {
        StopAllRoutines();
        steps = 10;
        co_await Wait::Frame();
        steps = 11;
    }
    // Waits a frame before throwing, so the error arises when the game resumes the routine and not
    // within StartRoutine.
    Routine Fails() {
        co_await Wait::Frame();
        throw std::runtime_error("broken");
    }
    Routine Catches() {
        try {
            co_await Fails();
        } catch (const std::runtime_error&) {
            steps = 20;
        }
    }
    Routine Awaits(Async<int> async) { steps = co_await async; }
    // Starts without StartRoutine and so is not bound to being shown, just to its object's
    // existence.
    Async<int> CountLater() {
        co_await Wait::Seconds(1);
        co_return ++steps;
    }

    int steps = 0;
    bool go = false;
};

// Takes the result by value. The coroutine outlives the call, and a reference to a temporary would
// be stale after the first wait.
Async<int> AddLater(Async<int> a, int b) {
    const int first = co_await a;
    co_await Wait::RealSeconds(1);
    co_return first + b;
}

struct RoutineTest : testing::Test {
    TestGame game;
    Worker& worker = game.Add<Worker>();
};

}  // namespace

TEST_F(RoutineTest, RunsAtOnceToItsFirstWaitAndOnFromThere) {
    RoutineHandle handle = worker.StartRoutine(worker.Outer());
    EXPECT_EQ(worker.steps, 1);
    game.Frame();
    EXPECT_EQ(worker.steps, 2);
    // The wait of 1 s began in the frame before: 0.95 s is too short, another 0.1 s is enough.
    game.Run(0.95);
    EXPECT_EQ(worker.steps, 2);
    game.Run(0.1);
    EXPECT_EQ(worker.steps, 3);
    EXPECT_TRUE(handle.IsRunning());
    worker.go = true;
    game.Frame();
    // 5 and not 4: the outer routine goes on in the same frame in which the inner one ends.
    EXPECT_EQ(worker.steps, 5);
    EXPECT_FALSE(handle.IsRunning());
}

// Hiding ends a routine for good, and showing the object again does not revive it. On a hidden
// object not even the part before the first wait runs, so steps stays 0.
TEST_F(RoutineTest, EndsWhenItsObjectIsHiddenAndDoesNotStartOnAHiddenOne) {
    worker.StartRoutine(worker.Steps());
    worker.Owner().SetActive(false);
    worker.Owner().SetActive(true);
    game.Run(3);
    EXPECT_EQ(worker.steps, 1);
    worker.Owner().SetActive(false);
    worker.steps = 0;
    EXPECT_FALSE(worker.StartRoutine(worker.Steps()).IsRunning());
    EXPECT_EQ(worker.steps, 0);
}

TEST_F(RoutineTest, MayStopItselfAndItsOwner) {
    worker.StartRoutine(worker.StopsItself());
    game.Run(1);
    EXPECT_EQ(worker.steps, 10);
    // Destroys the owner while a routine waits. Nothing is expected afterwards; getting through
    // the second without a crash is the test.
    worker.StartRoutine(worker.Steps());
    worker.Owner().Destroy();
    game.Run(1);
}

// Of two equal errors, the one caught by the waiting routine stays out of the log. The other has
// nobody waiting and leaves a single line.
TEST_F(RoutineTest, AnErrorReachesWhoWaitsOrTheLog) {
    worker.StartRoutine(worker.Catches());
    worker.StartRoutine(worker.Fails());
    game.Run(0.1);
    EXPECT_EQ(worker.steps, 20);
    EXPECT_EQ(game.log, QStringList("A routine ended early: broken"));
}

TEST_F(RoutineTest, SeveralRoutinesMayWaitForOneResult) {
    Worker& second = game.Add<Worker>();
    // Made without a coroutine, so it stays open until Complete is called by hand. Copies share
    // the one result.
    Async<int> first;
    Async<int> sum = AddLater(first, 2);
    worker.StartRoutine(worker.Awaits(sum));
    second.StartRoutine(second.Awaits(sum));
    // A second passes with no effect, because the sum starts its own wait only after the first
    // value is there. After 40 arrives, 1.1 s covers that wait, and both workers get 40 + 2.
    game.Run(1);
    EXPECT_EQ(worker.steps, 0);
    first.Complete(40);
    game.Run(1.1);
    EXPECT_EQ(worker.steps, 42);
    EXPECT_EQ(second.steps, 42);
}

TEST_F(RoutineTest, GameTimeStandsStillWithItsSceneAndRealTimeGoesOn) {
    struct Sleeper : Component {
        Routine Sleep(Wait wait, bool* woke) {
            co_await wait;
            *woke = true;
        }
    };
    Sleeper& sleeper = game.Add<Sleeper>();
    bool gameWoke = false, realWoke = false, atOnceWoke = false;
    game.world.scenes.Active().Clock().SetScale(0);
    sleeper.StartRoutine(sleeper.Sleep(Wait::Seconds(0.5), &gameWoke));
    sleeper.StartRoutine(sleeper.Sleep(Wait::RealSeconds(0.5), &realWoke));
    // A wait of zero still gives way until the game runs, but then ends even though the scene's
    // clock stands still.
    sleeper.StartRoutine(sleeper.Sleep(Wait::Seconds(0), &atOnceWoke));
    EXPECT_FALSE(atOnceWoke);
    game.Run(1);
    EXPECT_FALSE(gameWoke);
    EXPECT_TRUE(realWoke);
    EXPECT_TRUE(atOnceWoke);
}

// Unlike routines, timers do not end with hiding. The one on real time fires once; the repeating
// one runs until it is stopped.
TEST_F(RoutineTest, TimersGoOnWhileTheirOwnerIsHidden) {
    int ticks = 0, once = 0;
    TimerHandle every = worker.Every(1, [&] { ++ticks; });
    worker.After(0.25, [&] { ++once; }, TimeKind::Real);
    worker.Owner().SetActive(false);
    game.Run(2.5);
    EXPECT_EQ(ticks, 3);  // at once, after 1 s and after 2 s
    EXPECT_EQ(once, 1);
    every.Stop();
    game.Run(2);
    EXPECT_EQ(ticks, 3);
}

TEST_F(RoutineTest, ATimerDoesNotMakeUpForAStayInTheBackground) {
    int ticks = 0;
    worker.Every(1, [&] { ++ticks; }, TimeKind::Real);
    game.Frame();
    game.Background(60);
    game.Run(1.5);
    // One tick at once, one for the whole stay of 60 and one in the 1.5 s after it, where catching
    // up would give more than 60.
    EXPECT_EQ(ticks, 3);
}

TEST_F(RoutineTest, AMethodEndsWithItsObjectWhoeverRunsIt) {
    Worker& other = game.Add<Worker>();
    const Async<int> result = other.CountLater();
    // The method belongs to one object and is run by another. It must end with the object it
    // belongs to, since its code uses that object's members.
    const RoutineHandle borrowed = worker.StartRoutine(other.Steps());
    const RoutineHandle waiting = worker.StartRoutine(worker.Awaits(result));
    other.Owner().Destroy();
    game.Run(0.1);
    EXPECT_FALSE(borrowed.IsRunning());
    EXPECT_FALSE(waiting.IsRunning());
    // A result that can no longer come is reported as an error, which also ended the routine
    // waiting for it.
    EXPECT_THROW(result.Result(), std::runtime_error);

    const Async<int> hidden = worker.CountLater();
    worker.Owner().SetActive(false);
    game.Run(1.1);
    EXPECT_EQ(hidden.Result(), 1);
}

TEST_F(RoutineTest, LocalsEndWhileTheirOwnerIsStillThere) {
    struct Keeper : Component {
        Routine Keep(std::weak_ptr<int> alive, bool* wasAlive) {
            // Runs when the routine is cut off and notes whether the keeper's member still exists.
            // The weak pointer does not keep it alive, so true means that locals go before
            // members.
            const auto guard = qScopeGuard([&] { *wasAlive = !alive.expired(); });
            co_await Wait::Seconds(9);
        }
        std::shared_ptr<int> member = std::make_shared<int>();
    };
    bool wasAlive = false;
    Keeper& keeper = game.Add<Keeper>();
    keeper.StartRoutine(keeper.Keep(keeper.member, &wasAlive));
    // A tween of length zero, owned by the other object, destroys the keeper from its callback,
    // that is, while the game is busy with a frame.
    Tween::Number(0, 1, 0, [](double) {}).For(&worker).OnComplete([&] { keeper.Owner().Destroy(); });
    game.Run(0.1);
    EXPECT_TRUE(wasAlive);
}
