/*
 * Holds a scroll position that both the game and the view can change, and keeps the two directions
 * apart. ScrollTo emits positionChanged for the view to follow; Moved stores what the view reports
 * and tells only the game's listeners through `moved`.
 */
#pragma once

#include "engine/controls/Control.h"

namespace engine {

/// Content larger than its window. The position goes from 0, the start, to 1, the end.
class ScrollView : public Control {
    Q_OBJECT
    Q_PROPERTY(double position READ Position NOTIFY positionChanged)
    Q_PROPERTY(bool scrolls READ Scrolls NOTIFY positionChanged)

public:
    using Control::Control;

    double Position() const { return m_position; }
    void ScrollTo(double position) {
        m_position = qBound(0.0, position, 1.0);
        Q_EMIT positionChanged();
    }
    bool Scrolls() const { return m_scrolls; }
    void SetScrolls(bool scrolls) {
        m_scrolls = scrolls;
        Q_EMIT positionChanged();
    }

    Q_INVOKABLE void Moved(double position) {  ///< the player scrolled
        // No positionChanged here: the view that reports the position has it already.
        m_position = position;
        moved.Dispatch(position);
    }
    Q_INVOKABLE void LaidOut(double contentLength) { laidOut.Dispatch(contentLength); }

    Signal<double> moved;
    Signal<double> laidOut;

Q_SIGNALS:
    void positionChanged();

private:
    double m_position = 0;
    bool m_scrolls = true;
};

}  // namespace engine
