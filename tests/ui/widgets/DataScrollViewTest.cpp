/*
 * Drives the data lists by jumps and scroll offsets and reads the result from their live cells,
 * selection and scroll position. Row shows its item's index as text, so a cell tells which entry
 * it holds. The fixture gives both lists a window of 500, and the numbers in the tests follow from
 * rows that are 100 long.
 */
#include <gtest/gtest.h>

#include "engine/controls/Text.h"
#include "support/TestGame.h"
#include "ui/widgets/lists/GuildLists.h"
#include "ui/widgets/lists/HorseLists.h"
#include "ui/widgets/lists/ItemLists.h"
#include "ui/widgets/lists/RaceLists.h"

using namespace Trovenna;

namespace {

struct Row : Cell<TopHorseItemData, TopHorseContext> {
    Text name{this, "name"};
    static bool IsSame(const TopHorseItemData& before, const TopHorseItemData& now) {
        return before.Index == now.Index;
    }
    void UpdateContent(const std::shared_ptr<TopHorseItemData>& item) override {
        name.SetText(QString::number(item->Index));
        ++bindings;
    }
    // Shared by all rows and kept from test to test, so a test sets it to 0 before it counts.
    static inline int bindings = 0;
};

struct Screen : Component {
    TopHorseScrollView<Row> horses{this, "horses"};
    JoinGuildScrollView<Row> guilds{this, "guilds"};
};

struct DataScrollViewTest : testing::Test {
    DataScrollViewTest() {
        screen.horses.SetWindowLength(500);
        screen.guilds.SetWindowLength(500);
    }
    static List<Row>::Items Items(int count) {
        List<Row>::Items items;
        // The index equals the place in the list, so entry 500 reads "500".
        for (int i = 0; i < count; ++i)
            items.push_back(std::make_shared<TopHorseItemData>(TopHorseItemData{i}));
        return items;
    }
    // Five rows of 100 fill the window of 500, so the third live cell is the middle one after a
    // jump.
    QString Middle() { return screen.horses.LiveCells()[2]->name.GetText(); }

    TestGame game;
    Screen& screen = game.Add<Screen>();
};

}  // namespace

TEST_F(DataScrollViewTest, AJumpSelectsAndCentres) {
    screen.horses.UpdateData(Items(1000));
    EXPECT_EQ(screen.horses.SharedContext().SelectedIndex, -1);
    screen.horses.JumpTo(500);
    EXPECT_EQ(Middle(), "500");
    EXPECT_TRUE(screen.horses.LiveCells()[2]->IsSelected());

    Row::bindings = 0;
    // Moves the list 30 off centre, so the second jump has to scroll back, yet without binding a
    // row again.
    screen.horses.Scrolled(screen.horses.Offset() + 30);
    screen.horses.JumpTo(500);  // selected already: nothing to refresh
    EXPECT_EQ(Row::bindings, 0);
    EXPECT_EQ(Middle(), "500");
}

TEST_F(DataScrollViewTest, AJumpHoldsWhenTheWindowGetsItsLength) {
    screen.horses.UpdateData(Items(1000));
    screen.horses.JumpTo(500);
    // Only three rows fit now, which makes the second cell the middle one; the entry jumped to
    // stays centred.
    screen.horses.SetWindowLength(300);
    EXPECT_EQ(screen.horses.LiveCells()[1]->name.GetText(), "500");
    // Scrolling by hand ends the hold of the jump, so the next change of length keeps the offset
    // of 100.
    screen.horses.Scrolled(100);  // the player goes elsewhere
    screen.horses.SetWindowLength(500);
    EXPECT_EQ(screen.horses.Offset(), 100);
}

TEST_F(DataScrollViewTest, SomeListsJumpWithoutSelecting) {
    screen.guilds.UpdateData(Items(100));
    screen.guilds.JumpTo(50);
    EXPECT_EQ(screen.guilds.SharedContext().SelectedIndex, -1);
    EXPECT_EQ(screen.guilds.LiveCells()[2]->name.GetText(), "50");
}

TEST_F(DataScrollViewTest, ThePositionGoesFromTheFirstToTheLastEntry) {
    screen.horses.UpdateData(Items(11));
    EXPECT_EQ(screen.horses.GetScrollPosition(), 0);
    // Eleven rows of 100 in a window of 500 can scroll by 600. 162 / 600 * 10 is 2.7, which is cut
    // to 2.
    screen.horses.Scrolled(162);  // 2.7 of 10
    EXPECT_EQ(screen.horses.GetScrollPosition(), 2);
    screen.horses.Scrolled(600);
    EXPECT_EQ(screen.horses.GetScrollPosition(), 10);
    screen.horses.UpdateData(Items(3));  // all in sight: time for the next page
    EXPECT_EQ(screen.horses.GetScrollPosition(), 2);
    // An empty list gives 0, not the -1 that its last index would be.
    screen.horses.UpdateData({});
    EXPECT_EQ(screen.horses.GetScrollPosition(), 0);
}
