// What must not depend on the size of the world: each is timed among 3,000 idle objects and among 30.

#include <benchmark/benchmark.h>

#include <QGuiApplication>

#include "Goal.h"
#include "base/DSingleton.h"
#include "engine/view/QuickViewHost.h"
#include "support/TestGame.h"

using namespace Trovenna;

namespace {

// Never added to a world here, so asking for its Instance takes the path on which nothing is
// found.
struct Absent : DSingleton<Absent> {};

// Each of the 11 rounds builds a new world for either size, and its result is the mean of 2000
// calls of work. Building is not timed.
void Compare(const char* what, const std::function<void(TestGame&, Object& windows)>& work) {
    const auto among = [&](int objects) {
        TestGame game;
        QuickViewHost views(game.world);
        for (int i = 0; i < objects; ++i) game.Add<Component>();
        Object& windows = game.world.scenes.Active().Add("windows");
        for (int i = 0; i < 5; ++i) windows.AddChild("window").Add<View>("controls/ScreenView.qml");
        // One frame runs before the clock starts, so the first frame of the new objects and views
        // is not counted.
        game.Frame();
        return bench::ProcessorSeconds([&] { work(game, windows); }, 2000);
    };
    const auto [large, small] = bench::Medians([&] { return among(3000); }, [&] { return among(30); }, 11);
    bench::TellTimes(what + std::string(" among 3,000 objects"), large, "among 30", small,
                     bench::AtMost(1.5));
}

}  // namespace

int main(int argc, char** argv) {
    QGuiApplication application(argc, argv);
    Compare("asking for an absent manager",
            [](TestGame&, Object&) { benchmark::DoNotOptimize(Absent::Instance()); });
    Compare("an idle frame", [](TestGame& game, Object&) { game.Frame(); });
    Compare("bringing a window to the front", [](TestGame& game, Object& windows) {
        // Taking the first child each time makes the five windows go round, so every call has a
        // real change of order to carry out.
        windows.Child(0)->MoveLast();
        game.Frame();
    });
}
