// Opens a screen with a list whose rows have 15 texts each: beside the same in plain Qt Quick, and with
// 10,000 items beside 100.

#include <QGuiApplication>
#include <deque>

#include "Goal.h"
#include "engine/controls/List.h"
#include "engine/controls/Text.h"
#include "engine/view/QuickViewHost.h"
#include "support/TestGame.h"

using namespace engine;

namespace {

constexpr int Texts = 15;

// All texts are made with the row, named text0 to text14, so the view needs items of these names.
struct Row : Cell<QStringList> {
    Row() {
        for (int i = 0; i < Texts; ++i) texts.emplace_back(this, "text" + QString::number(i));
    }
    // Compares the first text only. That is enough here because Records gives each row its own
    // first number: 0, 15, 30 and so on.
    static bool IsSame(const QStringList& before, const QStringList& now) { return before[0] == now[0]; }
    void UpdateContent(const std::shared_ptr<QStringList>& item) override {
        for (int i = 0; i < Texts; ++i) texts[i].SetText(item->at(i));
    }
    // A deque adds elements at its end without moving those it already has, so each Text stays at
    // the address where it was made.
    std::deque<Text> texts;
};

struct Screen : Component {
    List<Row> rows{this, "rows", {.cellSize = 100}};
};

// Numbers run on from row to row, so no text occurs twice: row 2 holds 30 to 44.
List<Row>::Items Records(int count) {
    List<Row>::Items records;
    for (int row = 0; row < count; ++row) {
        records.push_back(std::make_shared<QStringList>());
        for (int i = 0; i < Texts; ++i) *records.back() << QString::number(row * Texts + i);
    }
    return records;
}

/// So that no measurement pays for the one before it.
void ClearAway(QQmlEngine& engine) {
    // Objects handed to deleteLater are deleted first, then the garbage of the QML engine is
    // collected. Both happen before the clock starts.
    QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
    engine.collectGarbage();
}

/// As most lists are: shown first, and filled when the answer comes.
double OpenList(TestGame& game, QuickViewHost& views, List<Row>::Items records) {
    ClearAway(views.Engine());
    Object& screen = game.world.scenes.Active().Add("rows");
    const double seconds = bench::ProcessorSeconds([&] {
        screen.Add<View>("bench/Rows.qml");
        List<Row>& rows = screen.Add<Screen>().rows;
        // This frame shows the list while it is still empty. The next one, after UpdateItems, has
        // the rows to show, and both are part of the time.
        game.Frame();
        rows.UpdateItems(std::move(records));
        game.Frame();
    });
    screen.Destroy();
    game.Frame();
    return seconds;
}

// Converting the records to a QVariantList comes before the clock starts. The list is destroyed on
// return, after the time has been taken, so neither adds to the yardstick.
double OpenPlainList(QQmlComponent& looks, const List<Row>::Items& records) {
    QVariantList model;
    for (const auto& record : records) model.append(QVariant(*record));
    ClearAway(*looks.engine());
    std::unique_ptr<QObject> list;
    return bench::ProcessorSeconds(
        [&] { list.reset(looks.createWithInitialProperties({{"records", model}})); });
}

}  // namespace

int main(int argc, char** argv) {
    QGuiApplication application(argc, argv);
    TestGame game;
    QuickViewHost views(game.world);
    // Shares the engine of the views, so both sides run under the same one. Declared after views,
    // it is also destroyed before them.
    QQmlComponent plain(&views.Engine(), QUrl("qrc:/Trovenna/bench/PlainRows.qml"));
    const auto dozen = Records(12), hundred = Records(100), many = Records(10'000);

    const auto [ours, qts] = bench::Medians([&] { return OpenList(game, views, dozen); },
                                            [&] { return OpenPlainList(plain, dozen); });
    bench::TellTimes("opening 12 rows of 15 texts", ours, "plain Qt Quick", qts, bench::AtMost(2));

    // The same opening with a hundred times as many items may take a quarter longer at most: 10 ms
    // for the short list allows 12.5 ms for the long one.
    const auto [longer, shorter] = bench::Medians([&] { return OpenList(game, views, many); },
                                                  [&] { return OpenList(game, views, hundred); });
    bench::TellTimes("opening a list of 10,000", longer, "of 100", shorter, bench::AtMost(1.25));
    // A warning from the views or a plain component that did not load makes the exit code 1, since
    // the times would then compare something other than two working lists.
    return views.Warnings().isEmpty() && plain.isReady() ? 0 : 1;
}
