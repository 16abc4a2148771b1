#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Text.h"

namespace Trovenna {
using namespace engine;

enum class TreeMenuMode {
    SingleTreeMenu,  ///< a tap on the selected node runs its action again
    MultiTreeMenu,   ///< it collapses the node
};

enum class TreeMenuState {
    None,
    Opening,                   ///< shown, its children hidden
    Closing,                   ///< hidden
    OpeningAndResetToDefault,  ///< changes nothing, like the next one
    ClosingAndResetToDefault,
    OpeningAndOpeningChildren,  ///< shown, and its children too
};

/// A node of a menu whose sections unfold. Selecting a node runs its action, unfolds it and folds its
/// siblings. Nodes stand below each other as they are declared; the root has no title and only holds the
/// first ones:
///
///     TreeMenu menu{this, "menu"};
///     TreeMenu buy{&menu, "buy"}, buyHead{&buy, "head"}, buyBody{&buy, "body"};
///     ...
///     buyHead.OnSelected = [this] { ShowItems(BodyPart::HEAD); };
///     menu.ChangeState(TreeMenuState::OpeningAndOpeningChildren);
class TreeMenu : public Control {
    Q_OBJECT
    Q_PROPERTY(bool root READ IsRoot CONSTANT)
    Q_PROPERTY(bool open READ IsOpen NOTIFY changed)
    Q_PROPERTY(bool unfolded READ IsUnfolded NOTIFY changed)
    Q_PROPERTY(bool selected READ IsSelected NOTIFY changed)
    Q_PROPERTY(bool unfolds READ Unfolds CONSTANT)
    Q_PROPERTY(QList<QObject*> nodes READ Nodes CONSTANT)

public:
    TreeMenu(Component* owner, const QString& name) : Control(owner, name) {}
    TreeMenu(TreeMenu* parent, const QString& name);

    // Set by the owner.
    std::function<void()> OnSelected;
    Trovenna::TreeMenuMode TreeMenuMode = Trovenna::TreeMenuMode::SingleTreeMenu;
    bool BlockOpenChildrens = false;               ///< only selects, never unfolds
    TreeMenu* _treeMenuChildrenDefault = nullptr;  ///< selected when the node unfolds; none for no child
    void SetTitle(const QString& title) { _txtTreeMenuTitle.SetText(title); }
    QString Title() const { return _txtTreeMenuTitle.GetText(); }

    void ChangeState(TreeMenuState state);
    bool IsHaveState(TreeMenuState state) const { return _currentTreeMenuState == state; }
    bool IsSelected() const { return _isSelected; }

    TreeMenu* TreeMenuParent() const { return _treeMenuParent; }
    const std::vector<TreeMenu*>& TreeMenuChildrens() const { return _treeMenuChildrens; }
    TreeMenu* CurrentChildrenSelected() const { return _currentChildrenSelected; }
    void SetCurrentTreeMenuChildren(TreeMenu* child);  ///< none folds them all
    /// In place of the default child; anything but a child of this node takes that back.
    void SetTreeMenuChildrenDefaultCustom(TreeMenu* child);

    // For the view.
    bool IsRoot() const { return !_treeMenuParent; }
    bool IsOpen() const;
    bool IsUnfolded() const { return IsHaveState(TreeMenuState::OpeningAndOpeningChildren); }
    bool Unfolds() const { return !BlockOpenChildrens && !_treeMenuChildrens.empty(); }
    QList<QObject*> Nodes() const { return {_treeMenuChildrens.begin(), _treeMenuChildrens.end()}; }

Q_SIGNALS:
    void changed();

private:
    void Press();
    void Run() const;
    void FollowSelection();
    void FollowState(TreeMenuState parentState);

    Button _btnTreeMenu{this, "_btnTreeMenu", Optional};
    Text _txtTreeMenuTitle{this, "_txtTreeMenuTitle", Optional};
    TreeMenu* _treeMenuParent = nullptr;
    std::vector<TreeMenu*> _treeMenuChildrens;
    TreeMenu* _treeMenuChildrenDefaultCustom = nullptr;
    TreeMenu* _currentChildrenSelected = nullptr;
    TreeMenuState _currentTreeMenuState = TreeMenuState::None;
    bool _isSelected = false;
};

}  // namespace Trovenna
