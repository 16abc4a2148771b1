#pragma once

#include <QElapsedTimer>
#include <QQuickWindow>
#include <QTimer>

#include "engine/view/QuickViewHost.h"
#include "engine/view/TapGuard.h"

namespace engine {

/// The window of the game. It runs the game's frames: in step with the screen while something moves, by a
/// timer while the picture stands still, so that nothing is drawn for nothing.
class GameWindow : public QQuickWindow {
public:
    GameWindow(World& world, QuickViewHost& views);
    ~GameWindow() override;

    /// What a phone does when another app comes to the front: the game pauses and no frame runs.
    void SetInBackground(bool background);

protected:
    bool event(QEvent* event) override;
    void resizeEvent(QResizeEvent* event) override;

private:
    void StepWhenDue(double atLeast);
    void HoldCursor();

    World& m_world;
    QuickViewHost& m_views;
    TapGuard m_taps{*m_views.Root()};
    QTimer m_timer;
    double m_last;
    bool m_background = false;
};

}  // namespace engine
