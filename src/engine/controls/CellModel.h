#pragma once

#include <QAbstractListModel>
#include <vector>

#include "engine/objects/Object.h"

namespace engine {

/// The objects that a list or a container of rows shows, for the repeater of its looks.
class CellModel : public QAbstractListModel, public Referable {
public:
    struct Cell {
        Ref<Object> object;
        int index = -1;  ///< in a list: of its item; -1 while it waits out of sight
        double offset = 0;
        int column = 0;
    };

    const std::vector<Cell>& All() const { return m_cells; }
    int Count() const { return int(m_cells.size()); }
    int PlaceOf(const Object* object) const;  ///< -1 for one that isn't here

    void Insert(int place, Object& object);
    /// The view hears of it only with Announce, so that it makes the picture of a cell that is filled
    /// already.
    void Append(Object& object);
    void Announce();
    void Remove(int place);
    void MoveUp(int from, int to);
    void Set(int place, const Cell& cell);  ///< the same object, with another item or at another offset

    int rowCount(const QModelIndex&) const override { return Count() - m_unannounced; }
    QVariant data(const QModelIndex& place, int role) const override;
    QHash<int, QByteArray> roleNames() const override;

private:
    enum Role { ControlsRole = Qt::UserRole, PlacementRole, OffsetRole, ColumnRole, ShownRole };

    void Follow(Object& object);

    std::vector<Cell> m_cells;
    int m_unannounced = 0;  ///< the last ones
};

}  // namespace engine
