/*
 * Holds a control's state and tells the looks of changes by signals. Controls enter themselves in
 * their component's list, parts also in that of their whole, and the destructor undoes both. Touch
 * dropping in Placement compares the world's input with what DropTouch noted.
 */
#include "engine/controls/Control.h"

#include "engine/View.h"
#include "engine/World.h"

namespace engine {

Control::Control(Component* owner, const QString& name, Need need)
    : m_owner(owner), m_name(name), m_need(need) {
    // A Placement has no component and registers nowhere.
    if (!owner) return;
    owner->m_controls.push_back(this);
    View::ControlsChanged(owner->Owner());
}

Control::Control(Control* whole, const QString& name, Need need)
    : Control(whole->Owner(), whole->Name() + "." + name, need) {
    m_whole = whole;
    whole->m_parts.push_back(this);
}

Control::~Control() {
    // Whole and part may go in either order, so each clears the other's pointer to it.
    for (Control* part : m_parts) part->m_whole = nullptr;
    if (m_whole) std::erase(m_whole->m_parts, this);
    if (m_owner) std::erase(m_owner->m_controls, this);
    if (Owner()) View::ControlsChanged(m_owner->Owner());
}

Component* Control::Owner() const {
    return m_owner && !m_owner->IsDestroyed() ? m_owner : nullptr;
}

Object* Control::GetObject() const {
    return m_owner ? &m_owner->Owner() : nullptr;
}

void Control::CentreOn(QPointF onScreen) {
    // Shifts by the distance still missing: at position 10 with its centre at 100, a target of 130
    // gives 40. Without a view the target itself becomes the position.
    SetPosition(m_view ? m_position + onScreen - ScreenRect().center() : onScreen);
}

QVariantMap Control::Parts() const {
    QVariantMap parts;
    for (Control* part : m_parts)
        parts.insert(part->Name().mid(m_name.size() + 1), QVariant::fromValue<QObject*>(part));
    return parts;
}

void Control::SetShown(bool shown) {
    Change(m_shown, shown);
}
void Control::SetPosition(QPointF position) {
    Change(m_position, position);
}
void Control::SetSize(QSizeF size) {
    Change(m_size, size);
}
void Control::SetScale(double scale) {
    Change(m_scale, scale);
}
void Control::SetRotation(double degrees) {
    Change(m_rotation, degrees);
}
void Control::SetAlpha(double alpha) {
    Change(m_alpha, alpha);
}

void Placement::SetOrder(int order) {
    m_order = order;
    Q_EMIT orderChanged();
}

void Placement::SetTouchable(bool touchable) {
    m_touchable = touchable;
    Q_EMIT orderChanged();
}

void Placement::SetBlocking(bool blocking) {
    m_blocking = blocking;
    Q_EMIT orderChanged();
}

void Placement::DropTouch(double seconds) {
    m_droppedTouch = World::Current().input.CurrentTouch();
    // At 12.0 with 0.6 seconds, touches begun before 12.6 are dropped. Zero seconds leave an
    // earlier limit in force.
    if (seconds > 0) m_takesTouchesFrom = Device().time->SinceStart() + seconds;
}

bool Placement::DropsTouch() const {
    const Input& input = World::Current().input;
    // Zero means that no touch was noted, and must not match a current touch of zero.
    return (m_droppedTouch != 0 && m_droppedTouch == input.CurrentTouch()) ||
           input.TouchedAt() < m_takesTouchesFrom;
}

}  // namespace engine
