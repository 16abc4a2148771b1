#pragma once

#include "engine/controls/RowsBase.h"

namespace engine {

/// A handful of rows that the screen makes one by one, each with a size of its own. For hundreds, take a
/// List.
///
///     Rows<GateRow> gates{this, "gates"};
///     gates.Clear();
///     for (const Gate& gate : race.gates) gates.Add().Show(gate);
///
/// A row is any component, on an object of its own. It is hidden, moved among its siblings, faded and
/// destroyed with that object: `row.Owner().SetActive(false)`, `row.Owner().MoveFirst()`.
template <class RowType>
class Rows : public RowsBase {
public:
    using RowsBase::RowsBase;

    /// A new last row, made from the arguments. While the screen is shown, its first hooks have run on
    /// return.
    template <class... Arguments>
    RowType& Add(Arguments&&... arguments) {
        return Container()
            .AddChild(Name() + " row")
            .template Add<RowType>(std::forward<Arguments>(arguments)...);
    }

    /// In the order they are shown in; hidden ones too.
    std::vector<RowType*> All() const {
        std::vector<RowType*> rows;
        for (Object* object : RowObjects()) rows.push_back(object->template Get<RowType>());
        return rows;
    }

    /// None beyond the last one.
    RowType* At(int index) const {
        const std::vector<RowType*> rows = All();
        return index >= 0 && index < int(rows.size()) ? rows[index] : nullptr;
    }

protected:
    bool IsRow(const Object& object) const override { return object.template Get<RowType>(); }
};

}  // namespace engine
