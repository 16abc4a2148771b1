/*
 * Keeps the cells in step with the rows that Qt's views know of. Changes to rows are wrapped in
 * Qt's begin and end calls, except in Append, whose cells stay uncounted at the end until
 * Announce. Insert, Remove and MoveUp therefore work on announced places.
 */
#include "engine/controls/CellModel.h"

#include <algorithm>

#include "engine/controls/Control.h"

namespace engine {

int CellModel::PlaceOf(const Object* object) const {
    const auto cell = std::ranges::find_if(m_cells, [=](const Cell& each) { return each.object == object; });
    return cell == m_cells.end() ? -1 : int(cell - m_cells.begin());
}

void CellModel::Follow(Object& object) {
    object.controlsChanged.AddListener(this, [this, &object] {
        // The place is looked up when the signal comes, as rows may have moved since.
        const QModelIndex now = index(PlaceOf(&object));
        Q_EMIT dataChanged(now, now, {ControlsRole});
    });
}

void CellModel::Insert(int place, Object& object) {
    Follow(object);
    beginInsertRows({}, place, place);
    m_cells.insert(m_cells.begin() + place, {&object});
    endInsertRows();
}

void CellModel::Append(Object& object) {
    Follow(object);
    m_cells.push_back({&object});
    ++m_unannounced;
}

void CellModel::Announce() {
    if (m_unannounced == 0) return;
    // With five cells, two of them unannounced, rows 3 to 4 are inserted. The counter is reset
    // between begin and end, where Qt expects the row count to change.
    beginInsertRows({}, rowCount({}), Count() - 1);
    m_unannounced = 0;
    endInsertRows();
}

void CellModel::Remove(int place) {
    if (Object* object = m_cells[place].object.Get()) object->controlsChanged.RemoveListener(this);
    beginRemoveRows({}, place, place);
    m_cells.erase(m_cells.begin() + place);
    endRemoveRows();
}

// Needs `to` below `from`. From 3 to 1, A B C D becomes A D B C.
void CellModel::MoveUp(int from, int to) {
    beginMoveRows({}, from, from, {}, to);
    std::rotate(m_cells.begin() + to, m_cells.begin() + from, m_cells.begin() + from + 1);
    endMoveRows();
}

void CellModel::Set(int place, const Cell& cell) {
    m_cells[place] = cell;
    // An unannounced cell changes silently; the view reads it after Announce. The roles for
    // controls and placement are left out because the object stays the same.
    if (place < rowCount({}))
        Q_EMIT dataChanged(index(place), index(place), {OffsetRole, ColumnRole, ShownRole});
}

QVariant CellModel::data(const QModelIndex& place, int role) const {
    const Cell& cell = m_cells[place.row()];
    switch (role) {
        case ControlsRole:
            // A cell may outlast its object, and then gives an empty map.
            return cell.object ? cell.object->ControlsByName() : QVariantMap();
        case PlacementRole:
            return QVariant::fromValue<QObject*>(cell.object ? &cell.object->GetPlacement() : nullptr);
        case OffsetRole:
            return cell.offset;
        case ColumnRole:
            return cell.column;
        case ShownRole:
            return cell.index >= 0;
    }
    return {};
}

QHash<int, QByteArray> CellModel::roleNames() const {
    return {{ControlsRole, "cell"},
            {PlacementRole, "cellPlacement"},
            {OffsetRole, "cellOffset"},
            {ColumnRole, "column"},
            {ShownRole, "cellShown"}};
}

}  // namespace engine
