#pragma once

#include <QAbstractItemModel>
#include <optional>

#include "engine/controls/Control.h"
#include "engine/objects/Object.h"

namespace engine {

class CellModel;

/// How the cells of a list are laid out.
struct ListLayout {
    double cellSize = 100;    ///< length of a row along the way it scrolls; see horizontal
    double spacing = 0;       ///< between cells
    int columns = 1;          ///< cells side by side in a row
    bool horizontal = false;  ///< its cells grow until a whole number fills the window: none is cut at rest
};

/// How other items come into a list.
struct ListChange {
    bool toStart = false;  ///< it is scrolled there
    bool isAsked = false;  ///< the player has paged, sorted or filtered, and looks for them
};

/// The part of List that doesn't depend on what is listed: which cells are in sight, and where.
///
/// A cell stays the same object and takes another item as the list scrolls, so that there are never more
/// cells than fit into sight, whatever the number of items.
class ListBase : public Control {
    Q_OBJECT
    Q_PROPERTY(QAbstractItemModel* cells READ Cells CONSTANT)
    Q_PROPERTY(double contentLength READ ContentLength NOTIFY rangeChanged)
    Q_PROPERTY(double offset READ Offset NOTIFY offsetChanged)
    Q_PROPERTY(double cellSize READ CellSize NOTIFY rangeChanged)
    Q_PROPERTY(double spacing READ Spacing NOTIFY rangeChanged)
    Q_PROPERTY(int columns READ Columns NOTIFY rangeChanged)
    Q_PROPERTY(bool horizontal READ IsHorizontal CONSTANT)
    Q_PROPERTY(int count READ Count NOTIFY rangeChanged)

public:
    ListBase(Component* owner, const QString& name, const ListLayout& layout, Need need);
    ListBase(Control* whole, const QString& name, const ListLayout& layout, Need need);
    ~ListBase() override;

    virtual int Count() const = 0;

    /// Where the list stands, counted in rows.
    double ScrollPosition() const { return m_offset / Step(); }
    /// Brings a row to a place of the window at once: 0 its start, 0.5 the middle, 1 its end.
    void ScrollTo(int index, double alignment = 0.5);
    void ScrollToStart() { SetOffset(0); }
    /// How much of the way is done: 0 at the start, 1 at the end, which a list that fits into sight shows as
    /// well.
    double Progress() const;

    // For the view.
    QAbstractItemModel* Cells() const;
    double ContentLength() const;
    double Offset() const { return m_offset; }
    double CellSize() const { return m_cellSize; }
    double Spacing() const { return m_layout.spacing; }
    int Columns() const { return m_layout.columns; }
    bool IsHorizontal() const { return m_layout.horizontal; }
    Q_INVOKABLE void SetWindowLength(double length);
    Q_INVOKABLE void Scrolled(double offset);

Q_SIGNALS:
    void rangeChanged();
    void offsetChanged();

protected:
    virtual Object& CreateCell() = 0;
    virtual void Bind(Object& cell, int index) = 0;
    /// Before the cell is filled with another item: what is pressed or typed there was meant for the old one.
    static void MakeRoom(Object& cell);

    void ItemsChanged();  ///< binds all cells in sight anew
    std::vector<Object*> CellsInSight() const;
    bool IsInSight() const;
    /// By how many items the places of the window have moved on from where the list stood at that offset.
    int PlacesSince(double offset) const;

private:
    struct Jump {
        int index;
        double alignment;
    };

    double Step() const { return m_cellSize + m_layout.spacing; }
    void FitCells();
    void SetOffset(double offset);
    void PlaceCells(bool bindAll);
    void PlaceOnce(bool bindAll);
    void MakeCells(int count);
    void Give(int place, int index);

    ListLayout m_layout;
    double m_cellSize = m_layout.cellSize;
    std::unique_ptr<CellModel> m_cells;
    double m_windowLength = 1000;  ///< until a view tells its own
    double m_offset = 0;
    bool m_placing = false;
    bool m_outdated = false;  ///< a cell changed the list while it was being filled
    /// The last one, until the player scrolls: the window may get its length later.
    std::optional<Jump> m_jump;
};

}  // namespace engine
