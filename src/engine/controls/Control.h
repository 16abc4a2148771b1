#pragma once

#include <QObject>
#include <QPointF>
#include <QRectF>
#include <QSizeF>
#include <QVariantMap>
#include <vector>

#include "engine/Signals.h"
#include "engine/objects/Ref.h"

namespace engine {

class Component;
class Object;

/// What a view tells about the place of what it draws. All in screen units.
class ControlView {
public:
    virtual ~ControlView() = default;
    virtual QRectF ScreenRect() const = 0;
    virtual void LayOutNow() const = 0;
};

/// Something that a screen shows: its state, without its looks. A component declares it as a member by the
/// name under which the looks find it:
///
///     Text txtTitle{this, "txtTitle"};
///     Button btnBack{this, "btnBack", Optional};
///
/// It works the same when no view shows it. A plain Control serves as a group that is shown, hidden or moved.
///
/// A control may be made of others, declared the same way. Its looks find them as `control.parts.btnNext`.
class Control : public QObject, public Referable {
    Q_OBJECT
    Q_PROPERTY(bool shown READ IsShown NOTIFY placementChanged)
    Q_PROPERTY(double x READ X NOTIFY placementChanged)
    Q_PROPERTY(double y READ Y NOTIFY placementChanged)
    Q_PROPERTY(double width READ Width NOTIFY placementChanged)
    Q_PROPERTY(double height READ Height NOTIFY placementChanged)
    Q_PROPERTY(double scale READ Scale NOTIFY placementChanged)
    Q_PROPERTY(double rotation READ Rotation NOTIFY placementChanged)
    Q_PROPERTY(double alpha READ Alpha NOTIFY placementChanged)
    Q_PROPERTY(QVariantMap parts READ Parts NOTIFY partsChanged)

public:
    enum Need { Required, Optional };  ///< whether the looks must show the control

    Control(Component* owner, const QString& name, Need need = Required);
    Control(Control* whole, const QString& name, Need need = Required);
    ~Control() override;

    Component* Owner() const;                       ///< none once it is destroyed
    virtual Object* GetObject() const;              ///< the one it belongs to
    const QString& Name() const { return m_name; }  ///< of a part: behind that of the whole and a point
    QVariantMap Parts() const;
    bool IsOptional() const { return m_need == Optional; }

    bool IsShown() const { return m_shown; }
    void SetShown(bool shown);
    /// It, or what it is a part of.
    bool IsHidden() const { return !m_shown || (m_whole && m_whole->IsHidden()); }

    // Relative to where the looks place the control.
    double X() const { return m_position.x(); }
    double Y() const { return m_position.y(); }
    QPointF Position() const { return m_position; }
    void SetPosition(QPointF position);

    // In place of the size that the looks give it; -1 leaves it to them.
    double Width() const { return m_size.width(); }
    double Height() const { return m_size.height(); }
    void SetSize(QSizeF size);

    double Scale() const { return m_scale; }
    void SetScale(double scale);
    double Rotation() const { return m_rotation; }  ///< degrees, clockwise
    void SetRotation(double degrees);
    double Alpha() const { return m_alpha; }
    void SetAlpha(double alpha);

    /// The place as it is laid out now; empty when nothing shows the control.
    QRectF ScreenRect() const { return m_view ? m_view->ScreenRect() : QRectF(); }
    void LayOutNow() const {
        if (m_view) m_view->LayOutNow();
    }

    void CentreOn(QPointF onScreen);  ///< moves it there from wherever the looks place it

    bool HasView() const { return m_view != nullptr; }
    ControlView* GetView() const { return m_view; }
    void SetView(ControlView* view) { m_view = view; }

    /// The screen that the control belongs to has gone out of sight.
    virtual void OnScreenHidden() {}

Q_SIGNALS:
    void placementChanged();
    void partsChanged();

private:
    friend class Component;
    friend class Object;

    template <class T>
    void Change(T& field, const T& value) {
        if (field == value) return;
        field = value;
        Q_EMIT placementChanged();
    }

    Component* m_owner;
    QString m_name;
    Need m_need;
    Control* m_whole = nullptr;
    std::vector<Control*> m_parts;
    ControlView* m_view = nullptr;
    bool m_shown = true;
    QPointF m_position;
    QSizeF m_size{-1, -1};
    double m_scale = 1;
    double m_rotation = 0;
    double m_alpha = 1;
};

/// The place of a whole object on the screen, and whether it takes part in drawing and touches.
class Placement : public Control {
    Q_OBJECT
    Q_PROPERTY(int order READ Order NOTIFY orderChanged)
    Q_PROPERTY(bool touchable READ IsTouchable NOTIFY orderChanged)
    Q_PROPERTY(bool blocking READ IsBlocking NOTIFY orderChanged)

public:
    explicit Placement(Object& object)
        : Control(static_cast<Component*>(nullptr), QString(), Optional), m_object(object) {}

    Object* GetObject() const override { return &m_object; }

    /// Higher ones are drawn over lower ones, whatever their siblings' order.
    int Order() const { return m_order; }
    void SetOrder(int order);
    bool IsTouchable() const { return m_touchable; }  ///< off: touches fall through it and all it holds
    void SetTouchable(bool touchable);
    bool IsBlocking() const { return m_blocking; }  ///< on: nothing under it is touched
    void SetBlocking(bool blocking);

    /// What stood here has made room for something else. A touch that is under way began on what is gone, and
    /// presses nothing here. Nor does one that begins within the next seconds.
    void DropTouch(double seconds = 0);
    static constexpr double TimeToSee = 0.6;  ///< seconds until a player has seen what stands here now
    bool DropsTouch() const;

Q_SIGNALS:
    void orderChanged();

private:
    Object& m_object;
    int m_order = 0;
    bool m_touchable = true;
    bool m_blocking = false;
    int m_droppedTouch = 0;
    double m_takesTouchesFrom = 0;
};

}  // namespace engine
