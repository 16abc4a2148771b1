#pragma once

#include <deque>

#include "economy/shop/ShopShelf.h"
#include "engine/Signals.h"
#include "ui/widgets/TreeMenu.h"

namespace Trovenna {

/// The shop's menu: Buy, Inventory and Selling, each with its kinds of item.
class ShopTree : public TreeMenu {
public:
    ShopTree(Component* owner, const QString& name);

    Signal<const ShopShelf&> chosen;

    /// Unfolds down to this leaf of Buy; by default to the one that needs no wallet.
    void Open(ShopMenu start);
    void Close() { ChangeState(TreeMenuState::Closing); }

private:
    void AddBranch(const QString& title, ShopItemInformationSpace space);
    TreeMenu& AddNode(TreeMenu& parent, const QString& title);
    void AddLeaf(TreeMenu& parent, const QString& title, const ShopShelf& shelf);

    std::deque<TreeMenu> m_nodes;
    QHash<ShopMenu, TreeMenu*> m_buyLeaves;
};

}  // namespace Trovenna
