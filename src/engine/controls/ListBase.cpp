#include "engine/controls/ListBase.h"

#include <algorithm>
#include <cmath>

namespace engine {

/// The cells that exist, for the view's repeater.
class ListBase::CellModel : public QAbstractListModel {
public:
    struct Cell {
        Ref<Object> object;
        int index = -1;  ///< of its item; -1 while it waits out of sight
        double offset = 0;
        int column = 0;
    };
    enum Role { ControlsRole = Qt::UserRole, OffsetRole, ColumnRole, ShownRole };

    int rowCount(const QModelIndex& = {}) const override { return int(cells.size()); }

    QVariant data(const QModelIndex& place, int role) const override {
        const Cell& cell = cells[place.row()];
        switch (role) {
            case ControlsRole: return cell.object ? cell.object->ControlsByName() : QVariantMap();
            case OffsetRole: return cell.offset;
            case ColumnRole: return cell.column;
            case ShownRole: return cell.index >= 0;
        }
        return {};
    }

    QHash<int, QByteArray> roleNames() const override {
        return {{ControlsRole, "cell"}, {OffsetRole, "cellOffset"}, {ColumnRole, "column"}, {ShownRole, "cellShown"}};
    }

    void Add(Object& object) {
        beginInsertRows({}, int(cells.size()), int(cells.size()));
        cells.push_back({&object});
        endInsertRows();
    }

    void Moved(int row) { Q_EMIT dataChanged(index(row), index(row), {OffsetRole, ColumnRole, ShownRole}); }

    std::vector<Cell> cells;
};

ListBase::ListBase(Component* owner, const QString& name, const ListLayout& layout, Need need)
    : Control(owner, name, need), m_layout(layout), m_cells(std::make_unique<CellModel>()) {}

ListBase::~ListBase() = default;

QAbstractItemModel* ListBase::Cells() const { return m_cells.get(); }

double ListBase::ContentLength() const {
    const int rows = (Count() + m_layout.columns - 1) / m_layout.columns;
    return rows == 0 ? 0 : rows * Step() - m_layout.spacing;
}

void ListBase::SetLayout(const ListLayout& layout) {
    m_layout = layout;
    ItemsChanged();
}

void ListBase::SetWindowLength(double length) {
    if (length <= 0 || m_windowLength == length) return;
    m_windowLength = length;
    PlaceCells(false);
    if (m_jump) ScrollTo(m_jump->index, m_jump->alignment);
}

void ListBase::Scrolled(double offset) {
    if (offset != m_offset) m_jump.reset();
    SetOffset(offset);
}

void ListBase::SetOffset(double offset) {
    if (m_offset == offset) return;
    m_offset = offset;
    PlaceCells(false);
    Q_EMIT offsetChanged();
}

void ListBase::ScrollTo(int index, double alignment) {
    m_jump = {index, alignment};
    const int row = index / m_layout.columns;
    const double wanted = row * Step() - (m_windowLength - m_layout.cellSize) * alignment;
    SetOffset(std::clamp(wanted, 0.0, std::max(0.0, ContentLength() - m_windowLength)));
}

double ListBase::Progress() const {
    const double range = ContentLength() - m_windowLength;
    return range <= 0 ? 1 : std::clamp(m_offset / range, 0.0, 1.0);
}

void ListBase::ItemsChanged() {
    m_jump.reset();
    m_offset = std::clamp(m_offset, 0.0, std::max(0.0, ContentLength() - m_windowLength));
    PlaceCells(true);
    Q_EMIT rangeChanged();
    Q_EMIT offsetChanged();
}

void ListBase::PlaceCells(bool bindAll) {
    const int rowsInSight = int(std::ceil(m_windowLength / Step())) + 1;
    const int firstRow = std::max(0, int(std::floor(m_offset / Step())));
    const int first = firstRow * m_layout.columns;
    const int end = std::min(Count(), (firstRow + rowsInSight) * m_layout.columns);

    const int slots = std::max(int(m_cells->cells.size()), std::min(Count(), rowsInSight * m_layout.columns));
    while (int(m_cells->cells.size()) < slots) m_cells->Add(CreateCell());

    // Each item has its fixed cell, so that scrolling by one row binds one row.
    std::vector<int> wanted(m_cells->cells.size(), -1);
    for (int index = first; index < end; ++index) wanted[index % wanted.size()] = index;

    for (int i = 0; i < int(wanted.size()); ++i) {
        CellModel::Cell& cell = m_cells->cells[i];
        if (!cell.object || (cell.index == wanted[i] && !(bindAll && wanted[i] >= 0))) continue;
        const bool moved = cell.index != wanted[i];
        cell.index = wanted[i];
        if (cell.index >= 0) {
            cell.offset = cell.index / m_layout.columns * Step();
            cell.column = cell.index % m_layout.columns;
            Bind(*cell.object, cell.index);
        }
        cell.object->SetActive(cell.index >= 0);
        if (moved || bindAll) m_cells->Moved(i);
    }
}

std::vector<Object*> ListBase::CellsInSight() const {
    std::vector<CellModel::Cell> shown;
    for (const CellModel::Cell& cell : m_cells->cells)
        if (cell.object && cell.index >= 0) shown.push_back(cell);
    std::sort(shown.begin(), shown.end(), [](const auto& a, const auto& b) { return a.index < b.index; });
    std::vector<Object*> objects;
    for (const CellModel::Cell& cell : shown) objects.push_back(cell.object.Get());
    return objects;
}

}  // namespace engine
