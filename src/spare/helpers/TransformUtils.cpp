/*
 * Empties containers of their children and moves single edges of controls in screen coordinates.
 * The four edge setters work out where the edge belongs on the screen and leave the resizing to
 * MoveEdge. MoveToPool builds on HideAllChildren, because being hidden is what lets DPool lend a
 * copy again.
 */
#include "spare/helpers/TransformUtils.h"

#include "engine/controls/Control.h"
#include "spare/helpers/DPool.h"

namespace Trovenna::TransformUtils {
namespace {

void MoveEdge(Control& rectangle, void (QRectF::*setEdge)(qreal), double onScreen) {
    // Moving one edge of a QRectF changes its size and keeps the opposite edge. A left edge moved
    // from 100 to 150 with the right at 300 gives a width of 150 and a centre at 225.
    QRectF place = rectangle.ScreenRect();
    (place.*setEdge)(onScreen);
    // An edge moved past its opposite would give a negative size, so 0 is the least.
    rectangle.SetSize(place.size().expandedTo({0, 0}));
    rectangle.LayOutNow();  // its looks may place it anew for its new size
    // Has to come last, or the layout could undo the position.
    rectangle.CentreOn(place.center());
}

}  // namespace

void DestroyAllChildren(Object& parent) {
    parent.DestroyChildren();
}

void HideAllChildren(Object& parent) {
    for (Object* child : parent.Children()) child->SetActive(false);
}

int GetChildIndex(const Object& parent, const Object& child) {
    return child.Parent() == &parent ? child.SiblingIndex() : -1;
}

void MoveToPool(Object& parent) {
    HideAllChildren(parent);
    if (const DPool* pool = DPool::I())
        for (Object* child : parent.Children()) child->SetParent(&pool->Owner());
}

void SetLeft(Control& rectangle, const Control& frame, double offset) {
    MoveEdge(rectangle, &QRectF::setLeft, frame.ScreenRect().left() + offset);
}

void SetRight(Control& rectangle, const Control& frame, double offset) {
    // Inside means to the left here, hence the minus: a frame ending at 1000 with an offset of 20
    // puts the edge at 980.
    MoveEdge(rectangle, &QRectF::setRight, frame.ScreenRect().right() - offset);
}

void SetTop(Control& rectangle, const Control& frame, double offset) {
    MoveEdge(rectangle, &QRectF::setTop, frame.ScreenRect().top() + offset);
}

void SetBottom(Control& rectangle, const Control& frame, double offset) {
    MoveEdge(rectangle, &QRectF::setBottom, frame.ScreenRect().bottom() - offset);
}

}  // namespace Trovenna::TransformUtils
