/*
 * Finds what a touch would meet by walking the item tree from front to back. `TopmostAt` does the
 * search, and `ScreenAt` and `IsInterfaceAt` judge what it found. The other functions climb from
 * an item through its parents.
 */
#include "engine/view/HitTest.h"

#include <algorithm>

#include "engine/view/QuickViewHost.h"

namespace engine {
namespace {

bool IsScene(const QQuickItem& item) {
    return item.inherits("QQuick3DViewport");
}

}  // namespace

const QQuickItem* RootOf(const QQuickItem* item) {
    while (item && item->objectName() != QuickViewHost::RootName) item = item->parentItem();
    return item;
}

const QQuickItem* TopmostAt(const QQuickItem& item, QPointF point) {
    const bool inside = item.contains(point);
    // Without clipping, children may reach beyond their parent, so a point outside still goes on
    // to them.
    if (!item.isVisible() || !item.isEnabled() || (item.clip() && !inside)) return nullptr;

    QList<QQuickItem*> children = item.childItems();
    // Stable, so that siblings with the same z keep their order. With z of 0, 1, 0 the second is
    // asked first, then the third, then the first.
    std::ranges::stable_sort(children, {}, &QQuickItem::z);
    for (auto child = children.crbegin(); child != children.crend(); ++child)
        if (const QQuickItem* found = TopmostAt(**child, item.mapToItem(*child, point))) return found;

    // A mouse area has an "enabled" of its own.
    const bool takesTouches = item.acceptedMouseButtons() && item.property("enabled").toBool();
    return inside && (takesTouches || IsScene(item)) ? &item : nullptr;
}

const QQuickItem* ScreenAt(const QQuickItem& root, QPointF point) {
    // Climbs until the size matches; reaching `root` itself counts as none.
    const QQuickItem* item = TopmostAt(root, point);
    while (item && item != &root && item->size() != root.size()) item = item->parentItem();
    return item == &root ? nullptr : item;
}

bool IsInterfaceAt(const QQuickItem& root, QPointF point) {
    const QQuickItem* found = TopmostAt(root, point);
    return found && !IsScene(*found);
}

bool IsInList(const QQuickItem* item, const char* state) {
    // Goes on past a list that doesn't say so, since one further out may.
    for (; item; item = item->parentItem())
        if (item->inherits("QQuickFlickable") && item->property(state).toBool()) return true;
    return false;
}

}  // namespace engine
