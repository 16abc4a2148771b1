/*
 * Keeps one selected child per node and passes changes of state down the tree. A selection goes
 * through the parent: SetCurrentTreeMenuChildren lets the children compare themselves with it in
 * FollowSelection, and the chosen one runs its action and unfolds. Unfolding goes through
 * ChangeState, which sets the children's states and then selects one of them in turn, so the two
 * methods call each other level by level.
 */
#include "ui/widgets/TreeMenu.h"

namespace Trovenna {

TreeMenu::TreeMenu(TreeMenu* parent, const QString& name) : Control(parent, name), _treeMenuParent(parent) {
    parent->_treeMenuChildrens.push_back(this);
    _btnTreeMenu.clicked.AddListener(this, [this] { Press(); });
}

bool TreeMenu::IsOpen() const {
    return IsRoot() || IsHaveState(TreeMenuState::Opening) ||
           IsHaveState(TreeMenuState::OpeningAndOpeningChildren);
}

void TreeMenu::Press() {
    if (!_isSelected)
        _treeMenuParent->SetCurrentTreeMenuChildren(this);
    else if (TreeMenuMode == Trovenna::TreeMenuMode::MultiTreeMenu)
        _treeMenuParent->SetCurrentTreeMenuChildren(nullptr);
    else
        Run();
}

void TreeMenu::Run() const {
    if (OnSelected) OnSelected();
}

void TreeMenu::SetCurrentTreeMenuChildren(TreeMenu* child) {
    if (child == _currentChildrenSelected) {
        if (child) child->Run();
        return;
    }
    _currentChildrenSelected = child;
    for (TreeMenu* node : _treeMenuChildrens) node->FollowSelection();
}

void TreeMenu::SetTreeMenuChildrenDefaultCustom(TreeMenu* child) {
    const bool isMine = child && child->_treeMenuParent == this;
    _treeMenuChildrenDefaultCustom = isMine ? child : nullptr;
}

void TreeMenu::FollowSelection() {
    // What is selected is asked for each node anew: a node's action may have chosen another one meanwhile.
    _isSelected = _treeMenuParent->_currentChildrenSelected == this;
    Q_EMIT changed();
    if (!_isSelected) return ChangeState(TreeMenuState::Opening);
    Run();
    // The action may have selected a sibling, which cleared _isSelected here; unfolding all the
    // same would leave both open.
    if (_isSelected && !BlockOpenChildrens) ChangeState(TreeMenuState::OpeningAndOpeningChildren);
}

void TreeMenu::FollowState(TreeMenuState parentState) {
    if (parentState == TreeMenuState::Opening || parentState == TreeMenuState::Closing)
        ChangeState(TreeMenuState::Closing);
    else if (parentState == TreeMenuState::OpeningAndOpeningChildren)
        ChangeState(TreeMenuState::Opening);
}

void TreeMenu::ChangeState(TreeMenuState state) {
    const bool changesNothing =
        state == TreeMenuState::OpeningAndResetToDefault || state == TreeMenuState::ClosingAndResetToDefault;
    if (IsHaveState(state) || changesNothing) return;
    // Picked before the selection is cleared: a child already selected, then the custom default,
    // then the default. Clearing makes even the same child count as new below, so it unfolds
    // instead of only running its action.
    TreeMenu* toSelect = _currentChildrenSelected;
    if (!toSelect) toSelect = _treeMenuChildrenDefaultCustom;
    if (!toSelect) toSelect = _treeMenuChildrenDefault;
    _currentTreeMenuState = state;
    if (state == TreeMenuState::Closing) _isSelected = false;
    _currentChildrenSelected = nullptr;
    Q_EMIT changed();
    for (TreeMenu* node : _treeMenuChildrens) node->FollowState(state);
    if (IsUnfolded()) SetCurrentTreeMenuChildren(toSelect);
}

}  // namespace Trovenna
