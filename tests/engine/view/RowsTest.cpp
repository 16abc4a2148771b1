/*
 * Lays out rows of known height in a column, a row, a grid and a flow, and compares the rectangles
 * on the screen. Further tests move, hide and destroy rows or cells and expect containers and
 * views to keep up. Places lays the container out at once, while changes to the views themselves
 * need a frame.
 */
#include "engine/controls/Rows.h"

#include "engine/controls/List.h"
#include "engine/controls/Text.h"
#include "engine/view/ViewTest.h"

using namespace engine;
using testing::ElementsAre;

namespace {

struct Note : Component {
    Text text{this, "text"};
};

/// Ten units high for each letter of its name.
struct Stall : Component {
    explicit Stall(const QString& text) { name.SetText(text); }
    Text name{this, "name"};
    Rows<Note> notes{this, "notes"};
};

struct Line : Cell<QString> {
    Text name{this, "name"};
    static bool IsSame(const QString& before, const QString& now) { return before == now; }
    void UpdateContent(const std::shared_ptr<QString>& item) override { name.SetText(*item); }
};

struct Stables : Component {
    Rows<Stall> column{this, "column"};
    Rows<Stall> row{this, "row"};
    Rows<Stall> grid{this, "grid"};
    Rows<Stall> flow{this, "flow"};
    List<Line> list{this, "list"};
};

struct RowsTest : ViewTest {
    static std::vector<QRectF> Places(const Rows<Stall>& rows) {
        // Without this the rectangles would be those of the last layout. Hidden stalls are left
        // out of the result, though they still count as rows.
        rows.LayOutNow();
        std::vector<QRectF> places;
        for (Stall* stall : rows.All())
            if (stall->IsActive()) places.push_back(stall->name.ScreenRect());
        return places;
    }
    static void Fill(Rows<Stall>& rows) {
        for (const char* name : {"a", "bb", "ccc"}) rows.Add(name);
    }

    Stables& screen = Open<Stables>("Stables.qml");
};

TEST_F(RowsTest, EachContainerLaysOutItsOwnRowsAtTheirOwnHeight) {
    // The stalls are 10, 20 and 30 high with gaps of 5. The column puts them at 0, 15 and 40, 70
    // in all. The row centres them in its height of 30, at 10, 5 and 0. Grid and flow start their
    // second line at 25, below the taller of the first two.
    for (Rows<Stall>* rows : {&screen.column, &screen.row, &screen.grid, &screen.flow}) Fill(*rows);
    EXPECT_THAT(Places(screen.column),
                ElementsAre(QRectF(0, 0, 600, 10), QRectF(0, 15, 600, 20), QRectF(0, 40, 600, 30)));
    EXPECT_THAT(Places(screen.row),
                ElementsAre(QRectF(0, 10, 200, 10), QRectF(205, 5, 200, 20), QRectF(410, 0, 200, 30)));
    EXPECT_THAT(Places(screen.grid),
                ElementsAre(QRectF(0, 0, 300, 10), QRectF(305, 0, 300, 20), QRectF(0, 25, 300, 30)));
    EXPECT_THAT(Places(screen.flow),
                ElementsAre(QRectF(0, 0, 200, 10), QRectF(205, 0, 200, 20), QRectF(0, 25, 200, 30)));
    EXPECT_EQ(screen.column.ScreenRect().height(), 70);
}

TEST_F(RowsTest, RowsFollowTheirObjects) {
    Fill(screen.column);
    screen.column.At(2)->Owner().MoveFirst();
    screen.column.At(1)->Owner().SetActive(false);
    EXPECT_THAT(Places(screen.column), ElementsAre(QRectF(0, 0, 600, 30), QRectF(0, 35, 600, 20)));
    EXPECT_EQ(screen.column.Count(), 3);

    screen.column.At(0)->Owner().SetParent(&screen.row.Container());
    // The stall "ccc" has just left for the other container, so index 0 now means the hidden "a",
    // and "bb" is what remains.
    screen.column.Remove(*screen.column.At(0));
    Frame();
    EXPECT_THAT(Places(screen.column), ElementsAre(QRectF(0, 0, 600, 20)));
    EXPECT_THAT(Places(screen.row), ElementsAre(QRectF(0, 0, 200, 30)));
}

TEST_F(RowsTest, RowsWithRowsGoWithoutComplaintAndComeAgain) {
    const std::function<void()> ways[] = {[&] { screen.column.Clear(); },
                                          [&] { screen.Owner().DestroyChildren(); }};
    // The rows go once through their container and once behind its back, by way of the object
    // tree. Each stall holds rows of its own, so nested ones go too.
    for (const auto& empty : ways) {
        EXPECT_TRUE(screen.column.Add("a").notes.Add().text.HasView());
        empty();
        EXPECT_EQ(screen.column.Count(), 0);
        Frame();
    }
    screen.column.Add("bb").notes.Add();
    EXPECT_THAT(Places(screen.column), ElementsAre(QRectF(0, 0, 600, 20)));
    screen.Owner().Destroy();
    Frame();
}

// The list makes its cells anew from the items it still has; the second one stands at 100 again.
TEST_F(RowsTest, AListOutlivesTheDestructionOfItsCells) {
    screen.list.UpdateItems({std::make_shared<QString>("one"), std::make_shared<QString>("two")});
    screen.Owner().DestroyChildren();
    Frame();
    ASSERT_EQ(screen.list.LiveCells().size(), 2u);
    EXPECT_EQ(screen.list.LiveCells()[1]->name.GetText(), "two");
    EXPECT_EQ(screen.list.LiveCells()[1]->name.ScreenRect().y(), 100);
}

TEST_F(RowsTest, ControlsAddedLaterReachTheView) {
    Stall& stall = screen.column.Add("a");
    Text ofScreen(&screen, "extra"), ofRow(&stall, "extra");
    Frame();
    EXPECT_TRUE(ofScreen.HasView());
    EXPECT_TRUE(ofRow.HasView());
    // The two texts are locals and die before the fixture does, so the views are closed first.
    views.Close();
}

TEST_F(RowsTest, ALineOfMarkupKeepsItsIndent) {
    Text label(&screen, "extra");
    const auto widthOf = [&](const QString& text) {
        label.SetText(text);
        Frame();
        return label.ScreenRect().width();
    };
    // The second line is the longer one and sets the width, so four spaces that were dropped would
    // leave both widths equal.
    EXPECT_GT(widthOf("1.\n    <b>Fee</b>"), widthOf("1.\n<b>Fee</b>") + 20);
    views.Close();
}

}  // namespace
