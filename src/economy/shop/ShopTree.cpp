/*
 * Builds a menu of three branches whose leaves send their shelf through `chosen`. Nodes are linked
 * to their parents as they are added, and `Open` follows those links to steer the unfolding to one
 * leaf of Buy.
 */
#include "economy/shop/ShopTree.h"

#include "core/GameApp.h"

namespace Trovenna {

using enum ShopItemInformationSpace;

ShopTree::ShopTree(Component* owner, const QString& name) : TreeMenu(owner, name) {
    AddBranch("Buy", Buy);
    AddBranch("Inventory", Inventory);
    AddBranch("Selling", Selling);
}

void ShopTree::AddBranch(const QString& title, ShopItemInformationSpace space) {
    TreeMenu& branch = AddNode(*this, title);
    TreeMenu& armour = AddNode(branch, "Armor");
    AddLeaf(armour, "Head", {space, ShopMenu::HEAD});
    AddLeaf(armour, "Body", {space, ShopMenu::BODY});
    AddLeaf(armour, "Leg", {space, ShopMenu::LEG});
    AddLeaf(branch, "Skin", {space, ShopMenu::SKIN});
    if (space == Selling) return;
    TreeMenu& boosters = AddNode(branch, "Booster");
    AddLeaf(boosters, "Energy", {space, ShopMenu::ENERGY});
    AddLeaf(boosters, "Doping", {space, ShopMenu::DOPING});
    // Replaces Armor, which `AddNode` made the default as the branch's first child.
    if (space == Buy) branch._treeMenuChildrenDefault = &boosters;
}

TreeMenu& ShopTree::AddNode(TreeMenu& parent, const QString& title) {
    // A deque leaves its elements in place when it grows at the end; the pointers to parents,
    // defaults and leaves rely on that.
    TreeMenu& node = m_nodes.emplace_back(&parent, title.toLower());
    node.SetTitle(title);
    if (!parent._treeMenuChildrenDefault) parent._treeMenuChildrenDefault = &node;
    return node;
}

void ShopTree::AddLeaf(TreeMenu& parent, const QString& title, const ShopShelf& shelf) {
    TreeMenu& leaf = AddNode(parent, title);
    leaf.OnSelected = [this, shelf] { chosen.Dispatch(shelf); };
    if (shelf.space == Buy) m_buyLeaves[shelf.kind] = &leaf;
}

void ShopTree::Open(ShopMenu start) {
    Close();
    // Clears the path of an earlier call first. For HEAD the loop then points Armor at Head, Buy
    // at Armor and the root at Buy; a start without a leaf in Buy leaves the normal defaults.
    for (TreeMenu& node : m_nodes) node.SetTreeMenuChildrenDefaultCustom(nullptr);
    for (TreeMenu* node = m_buyLeaves.value(start); node && !node->IsRoot(); node = node->TreeMenuParent())
        node->TreeMenuParent()->SetTreeMenuChildrenDefaultCustom(node);
    ChangeState(TreeMenuState::OpeningAndOpeningChildren);
}

}  // namespace Trovenna
