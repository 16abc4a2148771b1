/*
 * Carries a control's placement over to a Quick item and answers where that item stands on the
 * screen. `SetControl` and `SetItem` may come in either order, since both call `Apply`, which does
 * what it can with what is there. From then on each `placementChanged` applies everything anew.
 */
#include "engine/view/ControlLink.h"

#include <QMatrix4x4>

#include "engine/view/HitTest.h"

namespace engine {

namespace {

/// What an item holds comes first: its size follows from theirs.
void LayOut(QQuickItem& item) {
    for (QQuickItem* child : item.childItems()) LayOut(*child);
    item.ensurePolished();
}

}  // namespace

ControlLink::~ControlLink() {
    Release();
}

void ControlLink::SetControl(QObject* control) {
    if (m_control == control) return;
    Release();
    // Anything that isn't a `Control` leaves the link empty.
    m_control = qobject_cast<Control*>(control);
    if (m_control) connect(m_control, &Control::placementChanged, this, &ControlLink::Apply);
    Apply();
    Q_EMIT changed();
}

void ControlLink::SetItem(QQuickItem* item) {
    m_item = item;
    Apply();
    Q_EMIT changed();
}

void ControlLink::applyTo(QMatrix4x4* matrix) const {
    // The shift acts as a transform and leaves the item's x and y to its layout.
    if (!m_shift.isNull()) matrix->translate(m_shift.x(), m_shift.y());
}

void ControlLink::Release() {
    if (!m_control) return;
    if (m_control->GetView() == this) m_control->SetView(nullptr);  // unless another shows it by now
    m_control->disconnect(this);
}

void ControlLink::Apply() {
    if (!m_control) return;
    m_control->SetView(this);
    if (!m_item) return;  // a thing of a 3D scene places itself
    m_item->setVisible(m_control->IsShown());
    m_item->setScale(m_control->Scale());
    m_item->setRotation(m_control->Rotation());
    // Stays set, so that an alpha that comes back to 1 is still written.
    m_faded |= m_control->Alpha() != 1;  // until then the looks may fade the item themselves
    if (m_faded) m_item->setOpacity(m_control->Alpha());
    // The transform is marked as changed only when the position differs from the last one.
    if (std::exchange(m_shift, m_control->Position()) != m_control->Position()) update();
    const bool sized = m_control->Width() >= 0 || m_control->Height() >= 0;
    if (m_control->Width() >= 0) m_item->setWidth(m_control->Width());
    if (m_control->Height() >= 0) m_item->setHeight(m_control->Height());
    // Negative means no size given. Once neither is given any more, the item goes back to its
    // implicit size.
    if (m_sized && !sized) {
        m_item->resetWidth();
        m_item->resetHeight();
    }
    m_sized = sized;
}

QPointF ControlLink::ToScreen(QPointF inItem) const {
    // Without an item there is no root either, so this one check covers both.
    const QQuickItem* screen = RootOf(m_item);
    return screen ? m_item->mapToItem(screen, inItem) : inItem;
}

QRectF ControlLink::ScreenRect() const {
    const QQuickItem* screen = RootOf(m_item);
    return screen ? m_item->mapRectToItem(screen, QRectF({}, m_item->size())) : QRectF();
}

void ControlLink::LayOutNow() const {
    if (m_item) LayOut(*m_item);
}

}  // namespace engine
