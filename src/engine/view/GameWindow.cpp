#include "engine/view/GameWindow.h"

#include <QCursor>
#include <QEvent>
#include <QGuiApplication>
#include <QKeyEvent>
#include <QScreen>
#include <QTouchEvent>

#include "engine/view/HitTest.h"
#include "engine/view/InputReader.h"

namespace engine {
namespace {

constexpr double Frame = 1.0 / 60;

/// A frame that took longer than this doesn't make the game jump: its time passes slower instead.
constexpr double LongestFrame = 0.1;

/// After this the machine must have slept, which counts as a stay in the background.
constexpr double LongestStall = 10;

/// 1280 x 720, or the largest of that shape that leaves room for its frame where the screen is too small.
QSize OpeningSize(QSize screen) {
    constexpr QSize Usual(1280, 720);
    if (Usual.boundedTo(screen) == Usual) return Usual;
    return Usual.scaled(screen * 7 / 8, Qt::KeepAspectRatio);
}

/// Android's, which an edge swipe presses too. Qt closes the game where nobody takes it.
bool IsBackKey(const QEvent& event) {
    return (event.type() == QEvent::KeyPress || event.type() == QEvent::KeyRelease) &&
           static_cast<const QKeyEvent&>(event).key() == Qt::Key_Back;
}

/// Qt doesn't end a list's drag when the system takes the finger, nor when the list is hidden: it would jump,
/// and the next tap would only stop it.
void EndDrags(QQuickItem& item) {
    if (item.inherits("QQuickFlickable") && item.property("dragging").toBool())
        for (const bool interactive : {false, true}) item.setProperty("interactive", interactive);
    for (QQuickItem* child : item.childItems()) EndDrags(*child);
}

}  // namespace

GameWindow::GameWindow(World& world, QuickViewHost& views)
    : m_world(world), m_views(views), m_last(world.device.time->SinceStart()) {
    setTitle("Trovenna");
    setColor(QColor(0x0B, 0x12, 0x20));
    resize(OpeningSize(screen()->availableSize()));
    views.Root()->setParentItem(contentItem());

    connect(this, &QQuickWindow::afterAnimating, this, [this] { StepWhenDue(Frame * 0.9); });
    connect(&m_timer, &QTimer::timeout, this, [this] { StepWhenDue(Frame * 1.2); });
    // Another window in front is no background: the player may be reading mail beside the game.
    connect(this, &QWindow::visibilityChanged, this,
            [this](Visibility visibility) { SetAway(Minimised, visibility == Minimized); });
    connect(qGuiApp, &QGuiApplication::applicationStateChanged, this,
            [this](Qt::ApplicationState state) { SetAway(Suspended, state == Qt::ApplicationSuspended); });
    m_timer.setTimerType(Qt::PreciseTimer);
    m_timer.start(int(Frame * 1000));
}

GameWindow::~GameWindow() {
    disconnect(this, &QWindow::visibilityChanged, this, nullptr);  // the base class hides it as it goes
    m_views.Close();
    m_views.Root()->setParentItem(nullptr);
}

void GameWindow::StepWhenDue(double atLeast) {
    const double now = m_world.device.time->SinceStart();
    if (m_absences || now - m_last < atLeast) return;
    const double passed = now - std::exchange(m_last, now);
    if (!std::exchange(m_isBack, false) && passed > LongestStall) {
        m_world.Pause();
        m_world.Resume();
    }
    m_world.Step(qMin(passed, LongestFrame), passed);
    HoldCursor();
}

void GameWindow::HoldCursor() {
    Input& input = m_world.input;
    const bool isHidden = cursor().shape() == Qt::BlankCursor;
    if (!input.IsCursorLocked()) {
        if (isHidden) unsetCursor();
        return;
    }
    if (!isHidden) setCursor(Qt::BlankCursor);

    const QPoint held = mapToGlobal((input.PointerPosition() * m_views.Root()->scale()).toPoint());
    QCursor::setPos(held);
    if (QCursor::pos() == held) input.PutPointer(input.PointerPosition());  // not every desktop allows it
}

void GameWindow::SetAway(Absence reason, bool isAway) {
    const int before = std::exchange(m_absences, isAway ? m_absences | reason : m_absences & ~reason);
    m_isBack |= before && !m_absences;
    if (m_absences)
        m_world.Pause();
    else
        m_world.Resume();
}

bool GameWindow::event(QEvent* event) {
    if (m_taps.Takes(*event) || IsBackKey(*event)) {
        event->accept();
        return true;
    }
    if (event->type() == QEvent::FocusIn) m_world.NoticeFocus();
    ReadInput(*event, m_views.Root()->scale(), m_world.input);
    m_fields.Read(*event, *this);
    if (event->type() == QEvent::TouchBegin || event->type() == QEvent::TouchCancel) EndDrags(*contentItem());
    if (event->type() == QEvent::TouchUpdate) return HearFingers(static_cast<QTouchEvent&>(*event));
    return QQuickWindow::event(event);
}

bool GameWindow::HearFingers(QTouchEvent& event) {
    QList<QEventPoint> known, landed;
    for (const QEventPoint& finger : event.points()) {
        const bool isHeard = event.exclusiveGrabber(finger) || !event.passiveGrabbers(finger).isEmpty();
        if (finger.state() == QEventPoint::Pressed)
            landed << finger;
        else if (isHeard)
            known.insert(finger.state() == QEventPoint::Released ? 0 : known.size(), finger);
    }
    const auto tellOf = [&](const QList<QEventPoint>& fingers) {
        if (fingers.isEmpty()) return;
        QTouchEvent part(event.type(), event.pointingDevice(), event.modifiers(), fingers);
        part.setTimestamp(event.timestamp());
        QQuickWindow::event(&part);
    };
    tellOf(known);
    landed.removeIf([this](const QEventPoint& finger) {
        return IsInList(TopmostAt(*contentItem(), finger.position()), "dragging");
    });
    tellOf(landed);
    return true;
}

void GameWindow::resizeEvent(QResizeEvent* event) {
    QQuickWindow::resizeEvent(event);
    m_views.FitInto(size());
}

}  // namespace engine
