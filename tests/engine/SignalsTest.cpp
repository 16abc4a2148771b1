/*
 * Checks how calls reach those who wait for them: signals with listeners that change the signal
 * while it is being dispatched, and the queue that the world works off in its frames. What was
 * heard is collected as text, so the comparisons cover the order of the calls as well as their
 * number.
 */
#include "engine/Signals.h"

#include <gtest/gtest.h>

#include "support/TestGame.h"

using namespace engine;

namespace {
struct OnScore : Signal<int, QString> {};
struct Listener : Component {
    void Hear(int points, const QString& who) { heard << who + QString::number(points); }
    QStringList heard;
};
}  // namespace

TEST(Signals, ReachListenersWhateverTheyDoMeanwhile) {
    TestGame game;
    Listener& first = game.Add<Listener>();
    Listener& second = game.Add<Listener>();
    Listener& third = game.Add<Listener>();
    OnScore& signal = Signals::Get<OnScore>();

    signal.AddListener(&first, [&](int points, const QString& who) {
        first.Hear(points, who);
        signal.RemoveListener(&first);
        // The second listener is still due in this dispatch, and must hear nothing once its object
        // is destroyed.
        second.Owner().Destroy();
        // Added during the dispatch of 1, so it does not hear "a1" again, but the nested dispatch
        // below already reaches it.
        signal.AddListener(&first, &Listener::Hear);
        // Runs to its end before the outer dispatch goes on, so the third listener hears "again2"
        // ahead of "a1".
        if (points == 1) signal.Dispatch(2, "again");
    });
    signal.AddListener(&second, &Listener::Hear);
    signal.AddListener(&third, &Listener::Hear);
    signal.Dispatch(1, "a");

    EXPECT_EQ(first.heard, QStringList({"a1", "again2"}));
    EXPECT_TRUE(second.heard.isEmpty());
    EXPECT_EQ(third.heard, QStringList({"again2", "a1"}));
}

TEST(MainThreadQueue, RunsInOrderAndCanBeCleared) {
    TestGame game;
    QStringList story;
    MainThreadQueue& queue = game.world.mainThread;
    queue.Add([&] {
        story << "a";
        // Added while the queue is being worked off, so it waits for the next frame, and Clear
        // drops it before that comes.
        queue.Add([&] { story << "later"; });
    });
    queue.Add([&] { story << "b"; });
    game.Frame();
    EXPECT_EQ(story, QStringList({"a", "b"}));
    queue.Clear();
    game.Frame();
    EXPECT_EQ(story, QStringList({"a", "b"}));
}

TEST(Listeners, GoOneByOneOrAllAtOnce) {
    struct Ear : Referable {
        void A() { heard += 'a'; }
        void B() { heard += 'b'; }
        QString heard;
    } ear;
    Signal<> signal;
    signal.AddListener(&ear, &Ear::A);
    signal.AddListener(&ear, &Ear::B);
    const ListenerId c = signal.AddListener(&ear, [&] { ear.heard += 'c'; });
    signal.AddListener(&ear, [&] { ear.heard += '.'; });

    // Takes away one method and leaves the other of the same owner. The dispatches then add "bc.",
    // "b." once `c` is removed by its id, and nothing at the end.
    signal.RemoveListener(&ear, &Ear::A);
    signal.Dispatch();
    signal.RemoveListener(c);
    signal.Dispatch();
    signal.RemoveAllListeners();
    signal.Dispatch();
    EXPECT_EQ(ear.heard, "bc.b.");
}
