// Opens a screen with a list of 100 and of 10,000 rows, pictures included. Both should take the same time.

#include <benchmark/benchmark.h>

#include <QGuiApplication>

#include "engine/View.h"
#include "engine/controls/List.h"
#include "engine/controls/Text.h"
#include "engine/view/QuickViewHost.h"
#include "support/TestGame.h"

using namespace engine;

namespace {

// IsSame is not overridden here; each row only writes the QString it is handed into its one text.
struct Row : Cell<QString> {
    Text name{this, "name"};
    void UpdateContent(const std::shared_ptr<QString>& item) override { name.SetText(*item); }
};

struct Rows : Component {
    List<Row> rows{this, "rows", {.cellSize = 100}};
};

// The items are built once, before the loop, so creating up to 10,000 strings is not part of the
// result. Each timed pass adds the view and the list, fills the list and runs one frame.
void OpenList(benchmark::State& state) {
    TestGame game;
    QuickViewHost views(game.world);
    List<Row>::Items items;
    for (int i = 0; i < state.range(0); ++i) items.push_back(std::make_shared<QString>(QString::number(i)));
    for (auto _ : state) {
        Object& screen = game.world.scenes.Active().Add("rows", [](Object& object) {
            object.Add<View>("bench/Rows.qml");
            object.Add<Rows>();
        });
        screen.Get<Rows>()->rows.UpdateItems(items);
        game.Frame();
        // Taking the screen away is left out of the time. The frame after Destroy also runs while
        // the clock is paused, so the work it does for the removal does not count towards the next
        // opening.
        state.PauseTiming();
        screen.Destroy();
        game.Frame();
        state.ResumeTiming();
    }
}
// Each Arg arrives in OpenList as state.range(0).
BENCHMARK(OpenList)->Arg(100)->Arg(10000)->Unit(benchmark::kMillisecond);

}  // namespace

int main(int argc, char** argv) {
    QGuiApplication application(argc, argv);
    benchmark::Initialize(&argc, argv);
    benchmark::RunSpecifiedBenchmarks();
}
