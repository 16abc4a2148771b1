/*
 * Tries a handful of small widgets that share one screen. The tests do what a player does, such as
 * pressing, choosing or focusing, and also set the same state from code. They then compare what
 * the listeners were told and what the widget shows, since many of the setters differ only in
 * whether they tell.
 */
#include <gtest/gtest.h>

#include "spare/widgets/ButtonToggle.h"
#include "spare/widgets/ScrollRectLoading.h"
#include "spare/widgets/ToggleUI.h"
#include "support/TestGame.h"
#include "ui/widgets/GroupStarElement.h"
#include "ui/widgets/InputFieldSprite.h"
#include "ui/widgets/TextDropdownCustom.h"
#include "ui/widgets/TextHyperLink.h"

using namespace Trovenna;

namespace {

struct WidgetScreen : Component {
    ScrollRectLoading scroll{this, "scroll"};
    ButtonToggle filter{this, "filter"};
    ToggleUI tab{this, "tab"};
    TextDropdownCustom rarity{this, "rarity"};
    InputFieldSprite password{this, "password", SpriteIcon::Lock, true};
    TextHyperLink rules{this, "rules"};
    GroupStarElement stars{this, "stars"};
};

struct WidgetTest : testing::Test {
    TestGame game;
    // Declared before the screen, so the sprites are in the game when the widgets are built.
    SpriteManager& sprites = game.Add<SpriteManager>();
    WidgetScreen& screen = game.Add<WidgetScreen>();
};

}  // namespace

TEST_F(WidgetTest, AFilterTellsOnlyTapsAndComesBackOff) {
    QList<bool> told;
    screen.filter.onClick.AddListener(&screen, [&](bool on) { told << on; });
    screen.filter.Press();
    // Switched off by code, which is not told. The next press therefore turns it on again, and the
    // log holds true twice with no false between.
    screen.filter.SetToggle(false);
    screen.filter.Press();
    // Hiding and showing the screen turns the filter off, again without telling.
    screen.Owner().SetActive(false);
    screen.Owner().SetActive(true);
    EXPECT_FALSE(screen.filter.IsOn());
    EXPECT_EQ(told, (QList<bool>{true, true}));
}

TEST_F(WidgetTest, ATabCallsBackUnlessItsOwnerAskedItNotTo) {
    QList<bool> told;
    screen.tab.SubscribeListener([&](bool on) { told << on; });
    // SetIsOn2 tells its true and the silent setter keeps its false to itself, so the press flips
    // the tab back on and tells the second true.
    screen.tab.SetIsOn2(true);
    screen.tab.SetIsOnWithoutNotification(false);
    screen.tab.toggle.Press();
    EXPECT_EQ(told, (QList<bool>{true, true}));
    // The silence lasts beyond this call: the next press is not told, nor is the SetIsOn2 that
    // ends it. The press after that is the third one told.
    screen.tab.SetIsOnWithoutCallback(false);
    screen.tab.toggle.Press();  // still silent
    screen.tab.SetIsOn2(false);
    EXPECT_EQ(told.size(), 2);
    screen.tab.toggle.Press();
    EXPECT_EQ(told.size(), 3);
    screen.tab.Hide();
    EXPECT_FALSE(screen.tab.toggle.IsOn());
}

TEST_F(WidgetTest, AFilterReadsItsTitleUntilThePlayerChooses) {
    screen.rarity.SetOptions(QStringList{"All", "Rare", "Epic"});
    screen.rarity.SetTitle("Rarity");
    EXPECT_EQ(screen.rarity.Caption(), "Rarity");
    screen.rarity.Choose(2);
    EXPECT_EQ(screen.rarity.Caption(), "Epic");
    // The first option reads "All" when the player picks it, though the same value stood under the
    // title before.
    screen.rarity.Choose(0);
    EXPECT_EQ(screen.rarity.Caption(), "All");
    // Setting the value from code counts as no choice, so the title comes back.
    screen.rarity.SetValueWithoutNotifyCustom(0);
    EXPECT_EQ(screen.rarity.Caption(), "Rarity");
}

TEST_F(WidgetTest, APasswordCanBeReadOnlyWhileItIsTyped) {
    // The icon is reached by its part name, and the unchecked cast relies on that part being an
    // Image.
    const auto& icon = static_cast<const Image&>(*screen.password.Parts()["m_icon"].value<QObject*>());
    screen.password.Focus();
    // The second argument picks the sprite for a focused field; after Leave the one for false is
    // expected.
    EXPECT_EQ(icon.GetSprite(), sprites.GetSprite(SpriteIcon::Lock, true));
    screen.password.tgShowHidePassword.Press();
    EXPECT_FALSE(screen.password.IsMasked());
    // Leaving masks the text again and switches the toggle off with it, so the two agree when the
    // field is next entered.
    screen.password.Leave();
    EXPECT_TRUE(screen.password.IsMasked());
    EXPECT_FALSE(screen.password.tgShowHidePassword.IsOn());
    EXPECT_EQ(icon.GetSprite(), sprites.GetSprite(SpriteIcon::Lock, false));
}

TEST_F(WidgetTest, LinksOpenInTheBrowser) {
    // Emits the signal directly in place of a tap on a link; the test's phone records the address
    // it is asked to open.
    Q_EMIT screen.rules.linkPressed("https://trovenna.example/rules");
    EXPECT_EQ(game.phone->opened, QStringList{"https://trovenna.example/rules"});
}

TEST_F(WidgetTest, ALevelBelowOneHasNoStars) {
    screen.stars.Init(3);
    EXPECT_TRUE(screen.stars.IsShown());
    // Three stars are shown first, so this also proves that a visible group is hidden again.
    screen.stars.Init(0);
    EXPECT_FALSE(screen.stars.IsShown());
}

TEST_F(WidgetTest, AScrollViewCountsFromItsBottom) {
    EXPECT_EQ(screen.scroll.VerticalPosition(), 1);
    // Moved takes the distance from the top and VerticalPosition counts from the bottom: 1 - 0.75
    // gives 0.25, and a list at its top reads 1.
    screen.scroll.Moved(0.75);
    EXPECT_EQ(screen.scroll.VerticalPosition(), 0.25);
}
