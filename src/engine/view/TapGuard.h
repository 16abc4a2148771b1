#pragma once

#include <QEvent>
#include <QPointer>
#include <QQuickItem>
#include <optional>

namespace engine {

/// A gesture belongs to what it began on: where the first tap of a double tap has closed a screen, such as a
/// popup, the second one must not press what lay behind.
class TapGuard {
public:
    explicit TapGuard(const QQuickItem& root) : m_root(root) {}

    /// Whether the event is such a second tap, which nobody may get.
    bool Takes(const QEvent& event);

private:
    const QQuickItem* ScreenAt(QPointF place) const;

    const QQuickItem& m_root;
    std::optional<QPointer<const QQuickItem>> m_screen;  ///< that the gesture began on
    QPointF m_place;
    quint64 m_lastTap = 0;  ///< milliseconds
};

}  // namespace engine
