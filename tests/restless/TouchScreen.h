#pragma once

#include <QAnimationDriver>
#include <QPointer>
#include <QQuickRenderControl>
#include <QQuickWindow>

#include "engine/controls/Control.h"
#include "engine/view/FieldRelease.h"
#include "engine/view/QuickViewHost.h"

/// The game's real looks, laid out and moved on the test's clock but never drawn. A touch meets what lies on
/// top.
class TouchScreen {
public:
    /// Something that takes touches.
    struct Spot {
        QPointer<QQuickItem> item;
        QPointer<engine::Control> control;  ///< the nearest one that it shows or lies in
        QString name;                       ///< the same for all rows of a list
    };

    explicit TouchScreen(engine::World& world);
    ~TouchScreen();

    void Refresh();  ///< after each of the game's frames
    const QStringList& Warnings() const { return m_views.Warnings(); }

    std::vector<Spot> Spots() const;                         ///< also those that something else covers
    std::optional<QPointF> WhereToTouch(const Spot&) const;  ///< none where it is covered
    engine::Control* ControlAt(QPointF point) const;         ///< that a touch meets, or none

    void Tap(QPointF point);                   ///< by mouse
    void Touch(const QList<QPointF>& places);  ///< with a finger each, all at once
    void Swipe(QPointF from, QPointF to);
    void TurnWheel(QPointF point, int steps);
    void PressKey(Qt::Key key);
    void Compose(const QString& words);  ///< as phones do: the letters stand unfinished until the word is
    void CloseKeyboard();                ///< the field keeps the keys, as after a phone's Back
    void Type(const QString& keys);      ///< with '\b' for the backspace key, and '<' for the left one

private:
    struct Animations : QAnimationDriver {
        qint64 elapsed() const override { return now - startedAt; }
        void start() override { startedAt = now, QAnimationDriver::start(); }
        qint64 now = 0, startedAt = 0;
    };

    struct Window : QQuickWindow {
        using QQuickWindow::QQuickWindow;
        bool event(QEvent* event) override;
        engine::FieldRelease fields;
    };

    void Send(QInputEvent&& event);
    void Mouse(QEvent::Type type, QPointF point);

    engine::World& m_world;
    Animations m_animations;
    engine::QuickViewHost m_views;
    QQuickRenderControl m_layout;
    Window m_window{&m_layout};
    std::unique_ptr<QPointingDevice> m_glass;
    quint64 m_timestamp = 0;
};
