#pragma once

#include <QPointer>
#include <QQuickItem>

#include "engine/controls/Control.h"

namespace engine {

/// Ties a picture to its control: shows, hides, fades, turns and sizes the item as the control says, and
/// tells the control where the item stands. The item takes `shift` as its transform, which moves it from its
/// place.
///
///     Text { id: label; required property QtObject control
///            transform: link.shift; ControlLink { id: link; control: label.control; item: label } }
class ControlLink : public QQuickTransform, public ControlView {
    Q_OBJECT
    Q_PROPERTY(QObject* control READ GetControl WRITE SetControl NOTIFY changed)
    Q_PROPERTY(QQuickItem* item READ Item WRITE SetItem NOTIFY changed)
    Q_PROPERTY(QObject* shift READ Shift CONSTANT)

public:
    ~ControlLink() override;

    QObject* GetControl() const { return m_control; }
    void SetControl(QObject* control);
    QQuickItem* Item() const { return m_item; }
    void SetItem(QQuickItem* item);
    QObject* Shift() { return this; }
    void applyTo(QMatrix4x4* matrix) const override;

    Q_INVOKABLE QPointF ToScreen(QPointF inItem) const;
    QRectF ScreenRect() const override;
    void LayOutNow() const override;

Q_SIGNALS:
    void changed();

private:
    void Apply();
    void Release();

    QPointer<Control> m_control;
    QPointer<QQuickItem> m_item;
    QPointF m_shift;
    bool m_sized = false;
    bool m_faded = false;
};

}  // namespace engine
