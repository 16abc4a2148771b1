#pragma once

#include <QEvent>
#include <QQuickItem>
#include <memory>

namespace engine {

/// A gesture belongs to what it began on: where the first tap of a double tap has closed a screen, such as a
/// popup, or opened another, the second one must not press what is there now. Nor when the same popup is back
/// with the next question.
class TapGuard {
public:
    explicit TapGuard(const QQuickItem& root) : m_root(root) {}

    /// Whether the event is such a second tap, which nobody may get. It prolongs nothing: whoever taps on is
    /// heard again soon.
    bool Takes(const QEvent& event);

private:
    void Follow(const QQuickItem* screen);

    const QQuickItem& m_root;
    const QQuickItem* m_screen = nullptr;  ///< that the gesture began on, to compare only
    bool m_wasHidden = false;              ///< since then
    std::unique_ptr<QObject> m_watch;      ///< of that screen
    QPointF m_place;
    quint64 m_lastTap = 0;  ///< milliseconds
};

}  // namespace engine
