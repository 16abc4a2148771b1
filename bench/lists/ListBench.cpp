// How long a list takes to open and to scroll, for a short and a very long one.
#include <benchmark/benchmark.h>

#include "engine/controls/List.h"
#include "engine/controls/Text.h"
#include "support/TestGame.h"

namespace {

// Three texts belong to a row, but an update writes only the name, so the cost of filling is that
// of one text.
struct Row : engine::Cell<int> {
    engine::Text name{this, "name"}, prize{this, "prize"}, status{this, "status"};
    void UpdateContent(const std::shared_ptr<int>& item) override { name.SetText(QString::number(*item)); }
};

struct Screen : engine::Component {
    engine::List<Row> rows{this, "rows"};
};

engine::List<Row>::Items Items(int count) {
    engine::List<Row>::Items items;
    for (int i = 0; i < count; ++i) items.push_back(std::make_shared<int>(i));
    return items;
}

// The items are shared by all passes and made before the loop. Unlike them, destroying the screen
// and the frame that follows are part of each timed pass.
void Open(benchmark::State& state) {
    const auto items = Items(int(state.range(0)));
    TestGame game;
    for (auto _ : state) {
        Screen& screen = game.Add<Screen>();
        screen.rows.UpdateItems(items);
        screen.Owner().Destroy();
        game.Frame();
    }
}

void Scroll(benchmark::State& state) {
    TestGame game;
    Screen& screen = game.Add<Screen>();
    screen.rows.UpdateItems(Items(int(state.range(0))));
    double offset = 0;
    for (auto _ : state) {
        // Moves on by 37 and jumps back to the start once it is within 2000 of the end. With a
        // length of 10,000 the offsets go up to 8029, the first above 8000, and then 0 follows.
        offset = offset > screen.rows.ContentLength() - 2000 ? 0 : offset + 37;
        screen.rows.Scrolled(offset);
    }
}

}  // namespace

BENCHMARK(Open)->Arg(100)->Arg(10'000)->Unit(benchmark::kMicrosecond);
BENCHMARK(Scroll)->Arg(100)->Arg(10'000)->Unit(benchmark::kMicrosecond);
