/*
 * Checks which nodes of a tree menu are open and selected after their buttons are pressed. Shop
 * builds a small tree, and the fixture gives its nodes an action that logs their name. Open lists
 * the open nodes, with a star on the selected ones, and Ran hands over the log. A press on a node
 * passes down through the default children, so one press can add several names.
 */
#include <gtest/gtest.h>

#include "support/TestGame.h"
#include "ui/widgets/TreeMenu.h"

using namespace Trovenna;

namespace {

struct Shop : Component {
    TreeMenu menu{this, "menu"};
    // A node is given the address of its parent, so parents are declared first. Armour and skin
    // lie under buy, head and body under armour.
    TreeMenu buy{&menu, "buy"}, armour{&buy, "armour"}, head{&armour, "head"}, body{&armour, "body"},
        skin{&buy, "skin"};
    TreeMenu selling{&menu, "selling"};
};

struct TreeMenuTest : testing::Test {
    TreeMenuTest() {
        for (TreeMenu* node : {&shop.buy, &shop.armour, &shop.head, &shop.body, &shop.skin, &shop.selling})
            node->OnSelected = [this, node] { ran << node->Name().section('.', -1); };
        // A press on buy goes on to armour, and from there to head.
        shop.buy._treeMenuChildrenDefault = &shop.armour;
        shop.armour._treeMenuChildrenDefault = &shop.head;
        // Opens the top level, so buy and selling are open before a test presses anything.
        shop.menu.ChangeState(TreeMenuState::OpeningAndOpeningChildren);
    }
    void Press(const TreeMenu& node) {
        static_cast<Button&>(*node.Parts()["_btnTreeMenu"].value<QObject*>()).Press();
    }
    QString Open() const {
        QStringList open;
        for (const TreeMenu* node :
             {&shop.buy, &shop.armour, &shop.head, &shop.body, &shop.skin, &shop.selling})
            if (node->IsOpen()) open << node->Name().section('.', -1) + (node->IsSelected() ? "*" : "");
        return open.join(' ');
    }
    // Empties the log as it returns it, so each call gives only what ran since the one before.
    QStringList Ran() { return std::exchange(ran, {}); }

    TestGame game;
    Shop& shop = game.Add<Shop>();
    QStringList ran;
};

}  // namespace

TEST_F(TreeMenuTest, ASectionUnfoldsDownToItsDefaultChild) {
    EXPECT_EQ(Open(), "buy selling");
    Press(shop.buy);
    // The actions run from the top down, the pressed node first.
    EXPECT_EQ(Ran(), (QStringList{"buy", "armour", "head"}));
    EXPECT_EQ(Open(), "buy* armour* head* body skin selling");
}

TEST_F(TreeMenuTest, ChoosingASiblingFoldsTheOther) {
    Press(shop.buy);
    Press(shop.body);
    // Selling lies beside buy, so choosing it folds everything under buy, the chosen body
    // included.
    Press(shop.selling);
    EXPECT_EQ(Open(), "buy selling*");
    Press(shop.buy);  // the choice from before is forgotten
    EXPECT_EQ(Open(), "buy* armour* head* body skin selling");
}

TEST_F(TreeMenuTest, ASecondTapRunsTheActionAgainOrFoldsTheNode) {
    Press(shop.selling);
    Press(shop.selling);
    EXPECT_EQ(Ran(), (QStringList{"selling", "selling"}));
    // In this mode the second press folds the node and takes its selection away, where selling ran
    // its action twice and stayed selected.
    shop.buy.TreeMenuMode = TreeMenuMode::MultiTreeMenu;
    Press(shop.buy);
    Press(shop.buy);
    EXPECT_EQ(Open(), "buy selling");
}

TEST_F(TreeMenuTest, ANodeMayOnlySelect) {
    // Only the node's own action runs; the default child is neither opened nor selected.
    shop.buy.BlockOpenChildrens = true;
    Press(shop.buy);
    EXPECT_EQ(Ran(), QStringList{"buy"});
    EXPECT_EQ(Open(), "buy* selling");
    EXPECT_FALSE(shop.buy.Unfolds());
}

TEST_F(TreeMenuTest, TheOwnerChoosesAnotherDefaultAmongTheChildren) {
    shop.buy.SetTreeMenuChildrenDefaultCustom(&shop.skin);
    Press(shop.buy);
    EXPECT_TRUE(shop.skin.IsSelected());
    Press(shop.selling);
    // The node is refused and the choice of skin is dropped with it, so the press falls back to
    // armour, the default set in the fixture.
    shop.buy.SetTreeMenuChildrenDefaultCustom(&shop.selling);  // not a child of it
    Press(shop.buy);
    EXPECT_TRUE(shop.armour.IsSelected());
}

TEST_F(TreeMenuTest, AnActionMayChooseAnotherNode) {
    // The action moves the choice to selling while the press on buy is still being handled. Buy
    // must not unfold or take the selection back afterwards.
    shop.buy.OnSelected = [this] { shop.menu.SetCurrentTreeMenuChildren(&shop.selling); };
    Press(shop.buy);
    EXPECT_EQ(Open(), "buy selling*");
}
