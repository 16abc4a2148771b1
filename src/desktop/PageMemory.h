#pragma once

#include <QTimer>

class QQuickItem;

namespace desktop {

/// Closes a web page that fills the memory. What a page stores is held by the game's own process, and nothing
/// in the browser limits it.
class PageMemory : QTimer {
public:
    explicit PageMemory(QObject* parent);

    void Watch() { start(); }  ///< from now on, until the last page has gone

private:
    void Look();

    bool m_hasSeenPage = false;
};

/// All web pages that are on a window.
QList<QQuickItem*> FindPages();

}  // namespace desktop
