/*
 * Shows a list of any length through a few reused cells. A new offset, window length or set of
 * items leads to PlaceCells, which works out the indexes in sight, makes missing cells and has the
 * subclass bind those that take another item. ScrollTo is remembered in m_jump and repeated when
 * the window length changes, until the player scrolls or the items change.
 */
#include "engine/controls/ListBase.h"

#include <algorithm>
#include <cmath>

#include "engine/Log.h"
#include "engine/controls/CellModel.h"
#include "engine/controls/InputField.h"

namespace engine {

ListBase::ListBase(Component* owner, const QString& name, const ListLayout& layout, Need need)
    : Control(owner, name, need), m_layout(layout), m_cells(std::make_unique<CellModel>()) {}

ListBase::ListBase(Control* whole, const QString& name, const ListLayout& layout, Need need)
    : Control(whole, name, need), m_layout(layout), m_cells(std::make_unique<CellModel>()) {}

ListBase::~ListBase() {
    EndReferences();
    for (const CellModel::Cell& cell : m_cells->All())
        if (cell.object) cell.object->Destroy();
}

QAbstractItemModel* ListBase::Cells() const {
    return m_cells.get();
}

double ListBase::ContentLength() const {
    // Rounds up: 7 items in 3 columns make 3 rows. No spacing follows the last one.
    const int rows = (Count() + m_layout.columns - 1) / m_layout.columns;
    return rows == 0 ? 0 : rows * Step() - m_layout.spacing;
}

void ListBase::SetWindowLength(double length) {
    if (length <= 0 || m_windowLength == length) return;
    m_windowLength = length;
    if (m_layout.horizontal) FitCells();
    // Other cell sizes move even cells that keep their index, so a horizontal list places all of
    // them anew.
    PlaceCells(m_layout.horizontal);
    if (m_jump) ScrollTo(m_jump->index, m_jump->alignment);
    Q_EMIT rangeChanged();
}

void ListBase::FitCells() {
    constexpr double Slack = 0.02;  // of a cell, that the window may lack
    // The position is read in rows before the cell size changes, and turned back into an offset
    // afterwards, so that the same row stays at the start.
    const double position = ScrollPosition(), room = m_windowLength + m_layout.spacing;
    const double cells = std::floor(room / (m_layout.cellSize + m_layout.spacing) + Slack);
    // With cells of 100, no spacing and a window of 350, three fit and grow to about 116.7; at 399
    // the slack admits four of 99.75.
    m_cellSize = room / std::max(1.0, cells) - m_layout.spacing;
    SetOffset(position * Step());
}

void ListBase::Scrolled(double offset) {
    // An offset that is already set doesn't count as scrolling, so the jump stays.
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
    // Row 10 with a step of 100, no spacing, a window of 300 and alignment 0.5 gives 1000 - 200 *
    // 0.5 = 900, which puts it in the middle.
    const double wanted = row * Step() - (m_windowLength - m_cellSize) * alignment;
    SetOffset(std::clamp(wanted, 0.0, std::max(0.0, ContentLength() - m_windowLength)));
}

double ListBase::Progress() const {
    const double range = ContentLength() - m_windowLength;
    return range <= 0 ? 1 : std::clamp(m_offset / range, 0.0, 1.0);
}

void ListBase::ItemsChanged() {
    m_jump.reset();
    // Set directly, because the cells must be bound anew even where the offset stays the same.
    m_offset = std::clamp(m_offset, 0.0, std::max(0.0, ContentLength() - m_windowLength));
    PlaceCells(true);
    Q_EMIT rangeChanged();
    Q_EMIT offsetChanged();
}

void ListBase::PlaceCells(bool bindAll) {
    constexpr int MostRounds = 100;
    if (m_placing) {  // the round under way is followed by another
        m_outdated = true;
        return;
    }
    m_placing = true;
    m_outdated = false;
    PlaceOnce(bindAll);
    // Later rounds bind everything, since a cell that changed the list may have outdated cells
    // already filled.
    for (int round = 1; round < MostRounds && std::exchange(m_outdated, false); ++round) PlaceOnce(true);
    if (m_outdated) Log::Error("The cells of " + Name() + " never stop changing their list.");
    m_placing = false;
}

void ListBase::PlaceOnce(bool bindAll) {
    // One row more than fills the window, as rows may be cut at both ends: a window of 300 with a
    // step of 100 shows rows 0 to 3 at offset 50.
    const int rowsInSight = int(std::ceil(m_windowLength / Step())) + 1;
    const int firstRow = std::max(0, int(std::floor(m_offset / Step())));
    const int first = firstRow * m_layout.columns;
    const int end = std::min(Count(), (firstRow + rowsInSight) * m_layout.columns);
    MakeCells(std::min(Count(), rowsInSight * m_layout.columns));
    if (!Owner()) return;

    // Each item has its fixed cell, so that scrolling by one row binds one row.
    std::vector<int> wanted(m_cells->Count(), -1);
    // With 4 cells, going from items 0-3 to 1-4 gives item 4 to place 0 and leaves the others
    // alone.
    for (int index = first; index < end; ++index) wanted[index % wanted.size()] = index;
    // Count is asked again for each place, because binding an earlier cell may have shortened the
    // list.
    for (int place = 0; place < int(wanted.size()); ++place)
        if (m_cells->All()[place].index != wanted[place] || (bindAll && wanted[place] >= 0))
            Give(place, wanted[place] < Count() ? wanted[place] : -1);
    m_cells->Announce();
}

void ListBase::MakeCells(int count) {
    // Backwards, so that a removal doesn't shift places still to be checked. Surplus cells are
    // kept and only switched off by Give.
    for (int place = m_cells->Count(); place-- > 0;)
        if (!m_cells->All()[place].object) m_cells->Remove(place);
    while (Owner() && m_cells->Count() < count) {
        Object& cell = CreateCell();
        // The cells are the list's own: one that somebody destroys is made anew.
        cell.changed.AddListener(this, [this, &cell] {
            if (cell.IsDestroyed()) PlaceCells(false);
        });
        m_cells->Append(cell);
    }
}

void ListBase::Give(int place, int index) {
    const Ref<Object> object = m_cells->All()[place].object;
    if (object) object->SetActive(index >= 0);  // so that it is created before it is filled
    // Checked again after SetActive, which may run code that destroys the cell or shortens the
    // list.
    if (object && index >= 0 && index < Count()) Bind(*object, index);
    m_cells->Set(place, {object, index, index / m_layout.columns * Step(), index % m_layout.columns});
}

void ListBase::MakeRoom(Object& cell) {
    for (const Component* part : cell.Components())
        for (Control* control : part->Controls())
            if (auto* field = qobject_cast<InputField*>(control)) field->GiveUpKeys();
    cell.GetPlacement().DropTouch();
}

bool ListBase::IsInSight() const {
    return !IsHidden() && Owner() && Owner()->IsActive();
}

int ListBase::PlacesSince(double offset) const {
    // With 3 columns and a step of 100, going from offset 200 to 0 gives 6: item 0 now stands
    // where item 6 stood.
    return int(std::lround((offset - m_offset) / Step())) * m_layout.columns;
}

std::vector<Object*> ListBase::CellsInSight() const {
    std::vector<CellModel::Cell> shown;
    for (const CellModel::Cell& cell : m_cells->All())
        if (cell.object && cell.index >= 0) shown.push_back(cell);
    // Places follow the index modulo the number of cells, so their own order isn't that of the
    // items.
    std::sort(shown.begin(), shown.end(), [](const auto& a, const auto& b) { return a.index < b.index; });
    std::vector<Object*> objects;
    for (const CellModel::Cell& cell : shown) objects.push_back(cell.object.Get());
    return objects;
}

}  // namespace engine
