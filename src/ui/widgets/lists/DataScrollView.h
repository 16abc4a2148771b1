#pragma once

#include "engine/controls/List.h"

namespace Trovenna {
using namespace engine;

/// A long list in which one entry may be selected. The headers beside this one name what the game lists; the
/// screens bring the cells:
///
///     class DopingElement : public Cell<DopingItemData> { ... };
///     DopingScrollView<DopingElement> listDoping{this, "listDoping", {.cellSize = 220}};
template <class CellType>
class DataScrollView : public List<CellType> {
public:
    using List<CellType>::List;

    void UpdateData(typename List<CellType>::Items items) { this->UpdateItems(std::move(items)); }

    void UpdateSelection(int index) {
        if (this->SharedContext().SelectedIndex == index) return;
        this->SharedContext().SelectedIndex = index;
        this->Refresh();
    }

    /// Selects an entry and brings it to the middle at once.
    void JumpTo(int index) {
        UpdateSelection(index);
        this->ScrollTo(index);
    }

    /// The entry that the list has come to: the first one at its start, the last one at its end. Whoever
    /// loads page by page asks for more when it comes near the number of entries.
    int GetScrollPosition() const { return int(this->Progress() * std::max(0, this->Count() - 1)); }
};

}  // namespace Trovenna
