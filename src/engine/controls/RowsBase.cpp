/*
 * Keeps the row objects of a control under one container object and mirrors them, in order, in the
 * model that the view reads. The container is made at the first request, and its change signal
 * leads to FollowContainer, which brings the model in line with the children that IsRow accepts.
 * Rows are not recorded anywhere else: counting, clearing and dropping touches all start from the
 * container's present children.
 */
#include "engine/controls/RowsBase.h"

#include "engine/controls/CellModel.h"

namespace engine {

RowsBase::RowsBase(Component* owner, const QString& name, Need need)
    : Control(owner, name, need), m_home(owner->Owner()), m_cells(std::make_unique<CellModel>()) {}

RowsBase::RowsBase(Control* whole, const QString& name, Need need)
    : Control(whole, name, need), m_home(whole->Owner()->Owner()), m_cells(std::make_unique<CellModel>()) {}

RowsBase::~RowsBase() {
    EndReferences();
    if (m_container) m_container->Destroy();
}

QAbstractItemModel* RowsBase::Cells() const {
    return m_cells.get();
}

Object& RowsBase::Container() {
    if (m_container) return *m_container;
    Object& container = m_home.AddChild(Name());
    container.changed.AddListener(this, &RowsBase::FollowContainer);
    m_container = &container;
    return container;
}

void RowsBase::Clear() {
    // RowObjects hands back a list of its own, so destroying rows can't disturb this loop.
    for (Object* row : RowObjects()) row->Destroy();
}

void RowsBase::DropTouch() {
    for (Object* row : RowObjects()) row->GetPlacement().DropTouch(Placement::TimeToSee);
}

std::vector<Object*> RowsBase::RowObjects() const {
    if (!m_container) return {};
    std::vector<Object*> rows = m_container->Children();
    std::erase_if(rows, [this](const Object* child) { return !IsRow(*child); });
    return rows;
}

void RowsBase::FollowContainer() {
    const int before = m_cells->Count();
    // Goes from the back, because removing a cell shifts only those behind it, which have been
    // looked at already.
    for (int place = before; place-- > 0;) {
        const Ref<Object>& row = m_cells->All()[place].object;
        if (!row || m_container != row->Parent()) m_cells->Remove(place);
    }
    int place = 0;
    for (Object* row : RowObjects()) {
        row->GetPlacement().SetShown(row->IsActive());
        // Cells before `place` already match the rows, so a row found elsewhere lies further back
        // and can only move up. With cells A, B, C and rows A, C, B, place 1 finds C at 2 and
        // moves it to 1; B then fits at 2.
        if (place == m_cells->Count() || m_cells->All()[place].object != row) {
            const int former = m_cells->PlaceOf(row);
            if (former < 0)
                m_cells->Insert(place, *row);
            else
                m_cells->MoveUp(former, place);
        }
        ++place;
    }
    if (place != before) Q_EMIT countChanged();
}

}  // namespace engine
