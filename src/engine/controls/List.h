#pragma once

#include <memory>
#include <vector>

#include "engine/controls/ListBase.h"
#include "engine/objects/Callback.h"

namespace engine {

/// What a list and all its cells share.
struct ListContext {
    int SelectedIndex = -1;
    Callback<int> OnCellClicked;
};

/// One row or tile of a list. It is made once and takes one item after another.
template <class ItemType, class ContextType = ListContext>
class Cell : public Component {
public:
    using Item = ItemType;
    using Context = ContextType;

    int Index() const { return m_index; }
    bool IsSelected() const { return m_context && m_context->SelectedIndex == m_index; }

    /// Fills the controls. The item is shared: what the cell changes in it, its screen sees.
    virtual void UpdateContent(const std::shared_ptr<Item>& item) = 0;

protected:
    Context& SharedContext() const { return *m_context; }
    void Clicked() const { m_context->OnCellClicked(m_index); }

private:
    template <class CellType>
    friend class List;
    int m_index = -1;
    std::shared_ptr<Item> m_given;
    std::shared_ptr<Context> m_context;
};

/// A list or grid of any length. It may change under the player's finger: what was pressed is what answers,
/// or nothing. Nor does anything answer for a moment where other items have come by themselves: the tap was
/// meant for what stood there.
///
///     List<RaceRow> races{this, "races", {.cellSize = 120}};
///     races.UpdateItems(records);
template <class CellType>
class List : public ListBase {
public:
    using Item = typename CellType::Item;
    using Items = std::vector<std::shared_ptr<Item>>;
    using Context = typename CellType::Context;

    List(Component* owner, const QString& name, const ListLayout& layout = {}, Need need = Required)
        : ListBase(owner, name, layout, need), m_context(std::make_shared<Context>()) {}
    List(Control* whole, const QString& name, const ListLayout& layout = {}, Need need = Required)
        : ListBase(whole, name, layout, need), m_context(std::make_shared<Context>()) {}

    Context& SharedContext() const { return *m_context; }

    const Items& GetItems() const { return m_items; }
    void UpdateItems(Items items, ListChange change = {}) {
        const Items before = std::exchange(m_items, std::move(items));
        const double offset = Offset();
        ItemsChanged();
        if (change.toStart) ScrollToStart();
        if (!change.isAsked && IsInSight()) GuardMoved(before, offset);
    }
    void Refresh() { ItemsChanged(); }
    int Count() const override { return int(m_items.size()); }

    /// The cells in sight, in order.
    std::vector<CellType*> LiveCells() const {
        std::vector<CellType*> cells;
        for (Object* object : CellsInSight()) cells.push_back(object->template Get<CellType>());
        return cells;
    }

protected:
    Object& CreateCell() override {
        return Owner()->Owner().AddChild(Name() + " cell", [this](Object& object) {
            object.SetActive(false);
            object.Add<CellType>().m_context = m_context;
        });
    }

    void Bind(Object& object, int index) override {
        CellType& cell = *object.template Get<CellType>();
        const std::shared_ptr<Item> item = m_items[index];  // a copy: the cell may change the list
        if (cell.m_given && !IsSame(*cell.m_given, *item)) MakeRoom(object);
        cell.m_index = index;
        cell.m_given = item;
        cell.UpdateContent(item);
    }

private:
    /// Whether both stand for the same thing, also where it has been read anew. The ids tell, be they the
    /// items' own or those of the records in them. Where they are kept elsewhere, the cell needs an IsSame of
    /// its own.
    template <class Any>
    static bool IsSame(const Any& before, const Any& now) {
        const auto areSame = [](const auto& one, const auto& other) {
            return one && other ? IsSame(*one, *other) : !one == !other;
        };
        if constexpr (requires { CellType::IsSame(before, now); })
            return CellType::IsSame(before, now);
        else if constexpr (requires { before.id == now.id; })
            return before.id == now.id;
        else if constexpr (requires { *before.Data; })
            return areSame(before.Data, now.Data);
        else if constexpr (requires { *before.Record; })
            return areSame(before.Record, now.Record);
        else
            static_assert(sizeof(Any) == 0, "This cell needs an IsSame of its own: its items have no id.");
    }

    void GuardMoved(const Items& before, double offsetBefore) {
        const int shift = PlacesSince(offsetBefore);
        for (CellType* cell : LiveCells()) {
            const int former = cell->m_index + shift;  // who stood at this place of the window
            if (former >= 0 && former < int(before.size()) && cell->m_given &&
                !IsSame(*before[former], *cell->m_given))
                cell->Owner().GetPlacement().DropTouch(Placement::TimeToSee);
        }
    }

    std::shared_ptr<Context> m_context;
    Items m_items;
};

}  // namespace engine
