/*
 * Puts the game's views into a window that is never shown, and feeds it touches, mouse, wheel and
 * keys as a device would. Input reaches both the game's own input state and the Qt window. Time
 * moves in Refresh alone, which steps animations, lays items out and deletes what is due, so it
 * belongs after each game frame. Spots lists what accepts touches, and WhereToTouch finds a point
 * where a spot is on top.
 */
#include "restless/TouchScreen.h"

#include <QtTest/qtesttouch.h>

#include <QGuiApplication>
#include <QInputMethod>
#include <QRegularExpression>

#include "engine/objects/Object.h"
#include "engine/view/ControlLink.h"
#include "engine/view/HitTest.h"
#include "engine/view/InputReader.h"

using namespace engine;

namespace {

Control* ControlShownBy(const QQuickItem* item) {
    // Climbs from the item towards the root; the first item with a linked control among its
    // children decides.
    for (; item; item = item->parentItem())
        for (const QObject* child : item->children())
            if (const auto* link = qobject_cast<const ControlLink*>(child); link && link->GetControl())
                return static_cast<Control*>(link->GetControl());
    return nullptr;
}

QString NameOf(const Control* control) {
    const Object* object = control ? control->GetObject() : nullptr;
    const View* view = object ? object->GetInParents<View>() : nullptr;
    return view ? view->Looks() + ": " + control->Name() : "(no control)";
}

void CollectSpots(QQuickItem& item, std::vector<TouchScreen::Spot>& spots) {
    // A hidden or disabled item takes its whole subtree out of the list.
    if (!item.isVisible() || !item.isEnabled()) return;
    // The property is asked as well, because a MouseArea has an "enabled" of its own that
    // isEnabled() does not tell.
    if (item.acceptedMouseButtons() && item.property("enabled").toBool() && !item.inherits("QQuickText")) {
        Control* const control = ControlShownBy(&item);
        spots.push_back({&item, control, NameOf(control)});
    }
    for (QQuickItem* child : item.childItems()) CollectSpots(*child, spots);
}

}  // namespace

TouchScreen::TouchScreen(World& world) : m_world(world), m_views(world), m_glass(QTest::createTouchDevice()) {
    m_animations.install();
    m_window.setGeometry(QRect({}, m_views.Root()->size().toSize()));
    m_window.contentItem()->setSize(m_window.size());
    m_views.Root()->setParentItem(m_window.contentItem());
    // No platform gives focus to a window that is not shown, so the event is sent by hand.
    QFocusEvent focus(QEvent::FocusIn);
    QCoreApplication::sendEvent(&m_window, &focus);
}

TouchScreen::~TouchScreen() {
    m_views.Close();
    // Members are destroyed in reverse order, the window before m_views, so the root leaves the
    // window first.
    m_views.Root()->setParentItem(nullptr);
}

bool TouchScreen::Window::event(QEvent* event) {
    fields.Read(*event, *this);
    return QQuickWindow::event(event);
}

void TouchScreen::Refresh() {
    m_animations.now = qint64(m_world.device.time->SinceStart() * 1000);
    // Animations move before the layout, which then works with their new values.
    if (m_animations.isRunning()) m_animations.advance();
    m_layout.polishItems();
    // Without a running event loop, objects given to deleteLater() would otherwise pile up.
    QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
}

std::vector<TouchScreen::Spot> TouchScreen::Spots() const {
    std::vector<Spot> spots;
    CollectSpots(*m_views.Root(), spots);
    return spots;
}

std::optional<QPointF> TouchScreen::WhereToTouch(const Spot& spot) const {
    if (!spot.item) return {};
    // Its middle may be covered by a button of its own, or by the popup that it lies behind.
    for (const double share : {0.5, 0.04}) {
        // For an item of 200 by 100 this tries (100, 50), then (8, 4) near the top left corner.
        const QPointF point =
            spot.item->mapToScene({spot.item->width() * share, spot.item->height() * share});
        if (m_views.Root()->contains(point) && TopmostAt(*m_views.Root(), point) == spot.item) return point;
    }
    return {};
}

Control* TouchScreen::ControlAt(QPointF point) const {
    return ControlShownBy(TopmostAt(*m_views.Root(), point));
}

void TouchScreen::Tap(QPointF point) {
    Mouse(QEvent::MouseButtonPress, point);
    Mouse(QEvent::MouseButtonRelease, point);
}

void TouchScreen::Touch(const QList<QPointF>& places) {
    // All fingers go down in one event before any is lifted. This path does not use Send, so the
    // game's input is told separately.
    for (const auto phase : {Input::Began, Input::Ended}) {
        auto event = QTest::touchEvent(&m_window, m_glass.get(), false);
        for (int finger = 0; finger < places.size(); ++finger) {
            const QPoint pixel = places[finger].toPoint();
            phase == Input::Began ? event.press(finger, pixel) : event.release(finger, pixel);
            m_world.input.Touch(phase, places[finger], finger);
        }
        event.commit(false);
    }
}

void TouchScreen::Swipe(QPointF from, QPointF to) {
    Mouse(QEvent::MouseButtonPress, from);
    for (int step = 1; step <= 6; ++step) Mouse(QEvent::MouseMove, from + (to - from) * step / 6);
    Mouse(QEvent::MouseButtonRelease, to);
}

void TouchScreen::TurnWheel(QPointF point, int steps) {
    Send(QWheelEvent(point, point, {}, {0, steps * QWheelEvent::DefaultDeltasPerStep}, {}, {},
                     Qt::NoScrollPhase, false));
}

void TouchScreen::PressKey(Qt::Key key) {
    Send(QKeyEvent(QEvent::KeyPress, key, {}));
    Send(QKeyEvent(QEvent::KeyRelease, key, {}));
}

void TouchScreen::Compose(const QString& words) {
    const auto tell = [this](const QString& unfinished, const QString& finished) {
        QInputMethodEvent event(unfinished, {});
        event.setCommitString(finished);
        if (QQuickItem* field = m_window.activeFocusItem()) QCoreApplication::sendEvent(field, &event);
    };
    // Splits behind each space, which stays with its word: "two lines" gives "two " and "lines".
    // The first grows as "t", "tw", "two", "two " and is then committed.
    for (const QString& word : words.split(QRegularExpression("(?<= )"))) {
        for (int length = 1; length <= word.size(); ++length) tell(word.left(length), {});
        tell({}, word);
    }
}

void TouchScreen::CloseKeyboard() {
    Q_EMIT QGuiApplication::inputMethod()->visibleChanged();  // tests have none that could be seen
}

void TouchScreen::Type(const QString& keys) {
    for (const QChar key : keys) {
        if (key == '\b' || key == '<')
            PressKey(key == '<' ? Qt::Key_Left : Qt::Key_Backspace);
        else
            Send(QKeyEvent(QEvent::KeyPress, key.toUpper().unicode(), {}, key));
    }
}

void TouchScreen::Mouse(QEvent::Type type, QPointF point) {
    // Qt names no changed button for a move, and no held one once the button is released.
    const Qt::MouseButton changed = type == QEvent::MouseMove ? Qt::NoButton : Qt::LeftButton;
    const Qt::MouseButton held = type == QEvent::MouseButtonRelease ? Qt::NoButton : Qt::LeftButton;
    Send(QMouseEvent(type, point, point, changed, held, {}));
}

void TouchScreen::Send(QInputEvent&& event) {
    // Events sent within one frame still lie 16 ms apart: after 1000 comes 1016 while the clock
    // stands at 1000, but 2000 once it has got there.
    m_timestamp = std::max(m_timestamp + 16, quint64(m_animations.now));
    event.setTimestamp(m_timestamp);
    ReadInput(event, 1, m_world.input);
    QCoreApplication::sendEvent(&m_window, &event);
}
