/*
 * Drives a small screen of controls the way a player would, by pressing, typing, choosing and
 * scrolling, and checks what they hold and which listeners they tell. The fixture puts the screen
 * into a fresh test world for each test. List tests feed it items whose text is their own index,
 * so a cell's label shows which item it was filled with. Calls that take effect at once are
 * checked directly; where time matters, the test has to run the game between steps. The rich text
 * tests at the end need no world and compare converted strings.
 */
#include <gtest/gtest.h>

#include "engine/controls/Button.h"
#include "engine/controls/DropDown.h"
#include "engine/controls/InputField.h"
#include "engine/controls/List.h"
#include "engine/controls/Text.h"
#include "engine/controls/Toggle.h"
#include "support/TestGame.h"

using namespace engine;

namespace {

// A list cell with a label, a button and an input field. The click goes through Clicked() to the
// handler in the list's shared context, which receives the index of the cell.
struct Row : Cell<QString> {
    Text name{this, "name"};
    Button pick{this, "pick"};
    InputField note{this, "note"};
    // Compares the texts and not the pointers, so items built anew with equal texts count as the
    // same ones. The test that keeps a field focused across UpdateItems depends on this.
    static bool IsSame(const QString& before, const QString& now) { return before == now; }
    void OnCreated() override {
        pick.clicked.AddListener(this, [this] { Clicked(); });
    }
    void UpdateContent(const std::shared_ptr<QString>& item) override {
        name.SetText(*item);
        ++bindings;
    }
    // Counts fillings over all cells. Being static it also outlives a test, so a test that reads
    // it must set it to 0 first.
    static inline int bindings = 0;
};

struct Screen : Component {
    Text label{this, "label"};
    Button button{this, "button"};
    Toggle one{this, "one"}, two{this, "two"};
    ToggleGroup group;
    DropDown choice{this, "choice"};
    InputField field{this, "field"};
    // Without spacing, row i begins at i * 100, which is how the tests turn row numbers into
    // scroll offsets.
    List<Row> rows{this, "rows", {.cellSize = 100}};
    List<Row> strip{this, "strip", {.cellSize = 100, .spacing = 10, .horizontal = true}};
};

struct ControlsTest : testing::Test {
    static List<Row>::Items Items(int count) {
        List<Row>::Items items;
        for (int i = 0; i < count; ++i) items.push_back(std::make_shared<QString>(QString::number(i)));
        return items;
    }
    TestGame game;
    // Must stay below game, as its initializer uses it and members are initialized in the order of
    // their declaration.
    Screen& screen = game.Add<Screen>();
};

}  // namespace

// Tries one obstacle at a time and lifts it before the next: not interactable, not shown, owner
// inactive. Just the first of the four presses may count.
TEST_F(ControlsTest, AButtonOnlyWorksWhileThePlayerCanUseIt) {
    int clicks = 0;
    screen.button.clicked.AddListener(&screen, [&] { ++clicks; });
    screen.button.Press();
    screen.button.SetInteractable(false);
    screen.button.Press();
    screen.button.SetInteractable(true);
    screen.button.SetShown(false);
    screen.button.Press();
    screen.button.SetShown(true);
    screen.Owner().SetActive(false);
    screen.button.Press();
    EXPECT_EQ(clicks, 1);
}

TEST_F(ControlsTest, OfAGroupOneToggleIsOn) {
    screen.one.SetGroup(&screen.group);
    screen.two.SetGroup(&screen.group);
    screen.one.SetOnSilently(true);
    bool twoWasOn = false;
    // Runs while the first toggle goes off. The second must already be on by then, so a listener
    // does not find the group without a choice.
    screen.one.changed.AddListener(&screen, [&](bool on) { twoWasOn = !on && screen.two.IsOn(); });
    screen.two.Press();
    EXPECT_TRUE(twoWasOn);
    // Pressing the toggle that is on changes nothing as long as the group does not allow none;
    // with allowsNone set, the same press turns it off.
    screen.two.Press();
    EXPECT_TRUE(screen.two.IsOn());
    screen.group.allowsNone = true;
    screen.two.Press();
    EXPECT_FALSE(screen.two.IsOn());
}

// Of five ways to set the value, one is reported: silent calls tell nobody, and Choose(1) picks
// what is already chosen. That leaves the 2. An index of -1 means no choice and gives an empty
// caption.
TEST_F(ControlsTest, ADropDownTellsOnlyWhatChanges) {
    QList<int> told;
    screen.choice.changed.AddListener(&screen, [&](int value) { told << value; });
    screen.choice.SetOptions(QStringList{"ALL", "TURF", "DIRT"});
    screen.choice.SetValueSilently(1);
    EXPECT_EQ(screen.choice.Caption(), "TURF");
    screen.choice.Choose(1);
    screen.choice.Choose(2);
    screen.choice.SetValueSilently(-1);
    EXPECT_EQ(screen.choice.Caption(), "");
    EXPECT_EQ(told, QList<int>{2});

    screen.choice.Open();
    screen.Owner().SetActive(false);
    EXPECT_FALSE(screen.choice.IsOpen());
}

// Type receives the whole new content, as after a keystroke, and the field works out what was
// inserted. The limit counts characters and not UTF-16 units: the horse takes two units in a
// QString, so the three characters kept here are four units long.
TEST_F(ControlsTest, AFieldCutsByCharactersAndMayBeRewrittenByItsListener) {
    screen.field.SetLimit(3);
    screen.field.Type(QString::fromUtf8("日本\U0001F40E馬"));
    EXPECT_EQ(screen.field.GetText(), QString::fromUtf8("日本\U0001F40E"));
    // The new sign stands in the middle of a full field. Cutting the end would lose the horse,
    // which was there before; the insertion is refused instead.
    screen.field.Type(QString::fromUtf8("日馬本\U0001F40E"));
    EXPECT_EQ(screen.field.GetText(), QString::fromUtf8("日本\U0001F40E")) << "what is full takes no more";
    screen.field.Type(QString::fromUtf8("馬本馬馬"));
    EXPECT_EQ(screen.field.GetText(), QString::fromUtf8("馬本馬"));
    // Compared with the text before, the first and last signs are unchanged and the middle one was
    // replaced by two. One place is free, so one of the two gets in and the last sign stays.
    screen.field.Type(QString::fromUtf8("馬日日馬"));
    EXPECT_EQ(screen.field.GetText(), QString::fromUtf8("馬日馬")) << "nor where a marked part gives way";
    // Writes back silently, because a change that is reported would call this same listener again.
    screen.field.changed.AddListener(
        &screen, [&](const QString& text) { screen.field.SetTextSilently(text.toUpper()); });
    screen.field.Type("abc");
    EXPECT_EQ(screen.field.GetText(), "ABC");
}

TEST_F(ControlsTest, BlanksAroundAnAddressDoNotCount) {
    screen.field.SetContent(InputField::Address);
    screen.field.Type(" ana@trovenna.example ");
    EXPECT_EQ(screen.field.GetText(), "ana@trovenna.example");
}

// With the default content, \r\n becomes a single space and the break at the end disappears. With
// Lines, both breaks stay, the last one too.
TEST_F(ControlsTest, OnlyAFieldOfSeveralLinesTakesLineBreaks) {
    screen.field.Type("Han River\r\nClub\n");
    EXPECT_EQ(screen.field.GetText(), "Han River Club");
    screen.field.SetContent(InputField::Lines);
    screen.field.Type("Han River\nClub\n");
    EXPECT_EQ(screen.field.GetText(), "Han River\nClub\n");
}

// Submit ends the input once. Typing on without a new Focus opens it again, so Leave has to report
// the longer text as well.
TEST_F(ControlsTest, WhoTypesOnAfterReturnEndsOnceMore) {
    QStringList told;
    screen.field.ended.AddListener(&screen, [&](const QString& text) { told << text; });
    screen.field.Focus();
    screen.field.Type("ana");
    screen.field.Submit();
    screen.field.Type("anastasia");
    screen.field.Leave();
    EXPECT_EQ(told, QStringList({"ana", "anastasia"}));
}

// Both signals write to one list, so a change or a submission that got through after hiding would
// show up as a second entry.
TEST_F(ControlsTest, KeysThatStayWithTheFieldOfAHiddenScreenDoNothing) {
    QStringList told;
    screen.field.changed.AddListener(&screen, [&](const QString& text) { told << text; });
    screen.field.submitted.AddListener(&screen, [&](const QString& text) { told << text; });
    screen.field.Type("ana");
    screen.Owner().SetActive(false);
    screen.field.Type("anastasia");
    screen.field.Submit();
    EXPECT_EQ(told, QStringList("ana"));
}

TEST_F(ControlsTest, AListMakesOnlyTheCellsInSight) {
    screen.rows.SetWindowLength(500);
    screen.rows.UpdateItems(Items(10000));
    EXPECT_EQ(screen.rows.LiveCells().size(), 6u);
    // Centres the row: 500 of window less 100 of row leaves 200 on either side, two rows. So row
    // 5000 is the third cell and the position, counted in rows, is 4998.
    screen.rows.ScrollTo(5000);
    const auto cells = screen.rows.LiveCells();
    EXPECT_LE(cells.size(), 6u);
    EXPECT_EQ(cells[2]->name.GetText(), "5000");
    EXPECT_DOUBLE_EQ(screen.rows.ScrollPosition(), 4998);
    // Cells are children of the screen's object. Still six after the jump, so they are used again
    // and not made anew.
    EXPECT_EQ(screen.Owner().ChildCount(), 6);

    Row::bindings = 0;
    // Scrolled takes an offset in the units of cellSize, ScrollPosition counts rows. Moving from
    // 4998 to 4999 brings one new row into sight, and the cells that stay must not be filled
    // again.
    screen.rows.Scrolled(4999 * 100);  // one row further
    EXPECT_EQ(Row::bindings, 1);

    // Two rows are shorter than the window, so the position of 4999 has to fall back to 0.
    screen.rows.UpdateItems(Items(2));
    EXPECT_EQ(screen.rows.LiveCells().size(), 2u);
    EXPECT_EQ(screen.rows.ScrollPosition(), 0);
    screen.rows.UpdateItems({});
    EXPECT_TRUE(screen.rows.LiveCells().empty());
}

// Cells are resized so that n of them and n - 1 gaps of 10 fill the window. At 320, three cells
// keep their 100; at 319 there are still three, of about 99.7; 415 stretches three to about 131.7;
// 430 has room for four; 60 gets one narrower cell.
TEST_F(ControlsTest, CellsSideBySideFillTheWindowWithoutOneThatIsCut) {
    screen.strip.UpdateItems(Items(20));
    for (const auto& [window, whole] : {std::pair(320.0, 3), {319.0, 3}, {415.0, 3}, {430.0, 4}, {60.0, 1}}) {
        screen.strip.SetWindowLength(window);
        EXPECT_NEAR(whole * (screen.strip.CellSize() + 10) - 10, window, 1e-6);
    }
    // Puts cell 7 at the start of the window. The turn changes the cell size from 60 to about
    // 108.3, so the offset must go from 490 to about 828 for the position to remain 7.
    screen.strip.ScrollTo(7, 0);
    screen.strip.SetWindowLength(700);  // the phone is turned
    EXPECT_NEAR(screen.strip.ScrollPosition(), 7, 1e-6);
}

TEST_F(ControlsTest, ACellGivesUpTheKeysBeforeItGetsAnotherItem) {
    screen.rows.SetWindowLength(500);
    screen.rows.UpdateItems(Items(20));
    Row& row = *screen.rows.LiveCells()[1];
    QString typedFor;
    // Reads the label at the moment the input ends. It still says "1" only if the field is left
    // before the cell is filled with its next item.
    row.note.ended.AddListener(&screen, [&](const QString&) { typedFor = row.name.GetText(); });
    row.note.Focus();
    screen.rows.UpdateItems(Items(20));
    EXPECT_TRUE(row.note.IsFocused()) << "the same has been read anew";
    // Row 1 ends at 200 and is out of sight at 600, so its cell is free for another item and must
    // let go of the focus.
    screen.rows.Scrolled(600);
    EXPECT_FALSE(row.note.IsFocused());
    EXPECT_EQ(typedFor, "1");
}

// When items shift without the player asking, a press could hit another row than the one aimed at.
// Rows that moved therefore stay mute for a moment, while those that kept item and place answer at
// once.
TEST_F(ControlsTest, WhereOtherItemsHaveComeByThemselvesNothingAnswersForAMoment) {
    struct Case {
        const char* what;
        int first, removed, pressed;  // the first row in sight, and two places among all
        bool isAsked, answers;
    };
    // In the last case 19 rows are 1900 long and a window of 500 can scroll to 1400 at most, so
    // the list slips from 1500 to 1400. Row 16 keeps its item but lies elsewhere on the screen,
    // and is mute as well.
    const Case cases[] = {{"the next one has moved up", 0, 0, 2, false, false},
                          {"the rows above have stayed", 0, 3, 2, false, true},
                          {"the player has sorted them", 0, 0, 2, true, true},
                          {"all have moved down, as none follow", 15, 19, 16, false, false}};
    int clicks = 0;
    screen.rows.SharedContext().OnCellClicked = {&screen, [&](int) { ++clicks; }};
    screen.rows.SetWindowLength(500);
    for (const Case& c : cases) {
        auto items = Items(20);
        screen.rows.UpdateItems(items);
        screen.rows.Scrolled(c.first * 100);
        // Lets the pause pass that refilling the list may itself have caused, so that the removal
        // below is judged alone.
        game.Run(1);
        const auto press = [&] {
            for (const Row* row : screen.rows.LiveCells())
                if (row->Index() == c.pressed) const_cast<Row*>(row)->pick.Press();
            // Reads the count and resets it, so every press is judged on its own.
            return std::exchange(clicks, 0) > 0;
        };
        items.erase(items.begin() + c.removed);
        screen.rows.UpdateItems(items, {.isAsked = c.isAsked});
        EXPECT_EQ(press(), c.answers) << c.what;
        game.Run(0.5);
        // The finger lands 0.5 s after the change, within the pause. A press 0.2 s later still
        // belongs to that touch and is ignored; once it has lifted and 0.1 s has passed, all cases
        // answer.
        game.world.input.Touch(Input::Began, {});
        game.Run(0.2);
        EXPECT_EQ(press(), c.answers) << c.what << ": the finger had landed before it could see";
        game.world.input.Touch(Input::Ended, {});
        game.Run(0.1);
        EXPECT_TRUE(press()) << c.what;
    }
}

TEST_F(ControlsTest, CellsShareTheSelectionAndReportTaps) {
    screen.rows.UpdateItems(Items(5));
    int clicked = -1;
    screen.rows.SharedContext().OnCellClicked = {&screen, [&](int index) { clicked = index; }};
    screen.rows.LiveCells()[3]->pick.Press();
    EXPECT_EQ(clicked, 3);
}

TEST_F(ControlsTest, ANameCantPassForAnotherOrForNone) {
    const auto shown = [this](const QString& name) {
        screen.label.SetText(name);
        return screen.label.GetText();
    };
    EXPECT_EQ(shown("Bolt\u202Egnik\u202C\u2066!"), "Boltgnik!");
    // Twenty marks on one letter are cut to four. The joiners between them must not start the
    // count again.
    EXPECT_EQ(shown("ส" + QString("\u0E47\u200D").repeated(20) + "!").count(u'\u0E47'), 4);
    for (const QString& name : QStringList{"👩\u200D❤️\u200D👩", "می\u200Cخواهم", "ကျွန်ုပ်တို့", "1 250", " "})
        EXPECT_EQ(shown(name), name);
    // Names made of characters that draw nothing get a placeholder. The list above holds joiners
    // and marks that real scripts and emoji need, which must survive.
    for (const QString& name : QStringList{"\u200B", "\u3164 \u2800", "\u202E\u202C", "\u00A0"})
        EXPECT_EQ(shown(name), "(no name)");
}

TEST(RichText, ShowsMarkupAndToleratesSlips) {
    struct Case {
        const char* text;
        const char* html;
    };
    // Slips are tolerated: open tags are closed at the end, stray closing ones dropped, unknown
    // ones shown as text. Alpha moves from the end of a colour to its front, where Qt expects it.
    // Sprites are 40 high and shrink with a size in percent, to 20 at 50%. One that opens a line
    // after a break gets a space that does not collapse before it.
    for (
        const Case& c : std::initializer_list<Case>{
            {"<color=#FF0000>red</color> & <b>bold</b>",
             "<font color=\"#FF0000\">red</font> &amp; <b>bold</b>"},
            {"<color=#FF000080>faint", "<font color=\"#80FF0000\">faint</font>"},
            {"<size=50%><sprite=0></size>",
             "<span style=\"font-size:17px\"><img src=\"a\" height=\"20\" width=\"20\" align=\"middle\"></span>"},
            {"<size=33>open", "<span style=\"font-size:33px\">open</span>"},
            {"stray</size> end", "stray end"},
            {"<sprite=1>x", "<img src=\"b\" height=\"40\" width=\"40\" align=\"middle\">x"},
            {"a\n<b><sprite=1></b>",
             "a<br><b>&nbsp;<img src=\"b\" height=\"40\" width=\"40\" align=\"middle\"></b>"},
            {"one\\ntwo\nthree", "one<br>two<br>three"},
            {"\\U0001F600", "\U0001F600"},
            {"a < b <unknown>", "a &lt; b &lt;unknown&gt;"},
        })
        EXPECT_EQ(RichText::ToHtml(QString::fromUtf8(c.text), {"a", "b"}), QString::fromUtf8(c.html))
            << c.text;
}

// Escaping first and converting then must equal plain HTML escaping: tags, the written-out \n and
// the sprite all appear as typed. HasSizes must not be misled by an escaped tag either.
TEST(RichText, WhatPlayersWriteShowsLiterally) {
    const QString name = "<b>Bolt</b>\\n & <sprite=0>";
    EXPECT_EQ(RichText::ToHtml(RichText::Escape(name), {"a"}), name.toHtmlEscaped());
    EXPECT_FALSE(RichText::HasSizes(RichText::Escape("<size=9>")));
    EXPECT_TRUE(RichText::HasSizes("a <size=9>"));
}
