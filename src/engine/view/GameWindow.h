#pragma once

#include <QQuickWindow>
#include <QTimer>

#include "engine/view/FieldRelease.h"
#include "engine/view/QuickViewHost.h"
#include "engine/view/TapGuard.h"

namespace engine {

/// The window of the game. It runs the game's frames: in step with the screen while something moves, by a
/// timer while the picture stands still, so that nothing is drawn for nothing.
class GameWindow : public QQuickWindow {
public:
    GameWindow(World& world, QuickViewHost& views);
    ~GameWindow() override;

    /// Why the game can't be seen: then it pauses, as on a phone, and no frame runs until no reason is left.
    enum Absence { Minimised = 1, Suspended = 2, InOtherApp = 4 };
    void SetAway(Absence reason, bool isAway);

protected:
    bool event(QEvent* event) override;
    void resizeEvent(QResizeEvent* event) override;

private:
    void StepWhenDue(double atLeast);
    void HoldCursor();

    /// Qt stops where one finger's control has taken an event, so that whoever holds a list could press
    /// nothing else. Fingers that lift therefore come first, and those that land by themselves; only the list
    /// that another one drags hears nothing of them.
    bool HearFingers(QTouchEvent& event);

    World& m_world;
    QuickViewHost& m_views;
    TapGuard m_taps{*m_views.Root()};
    FieldRelease m_fields;
    QTimer m_timer;
    double m_last;
    int m_absences = 0;     ///< the reasons that hold now
    bool m_isBack = false;  ///< from an absence that the game has been told of, with no frame since
};

}  // namespace engine
