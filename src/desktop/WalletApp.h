#pragma once

#include <QObject>
#include <QPointer>
#include <QQuickItem>

#include "engine/view/GameWindow.h"

namespace desktop {

/// Plays the phone's wallet app on a desktop, for links to the local server's wallet page: it covers the
/// game, which is in the background meanwhile, lets the player decide, and leaves the answer on the
/// clipboard.
class WalletApp : public QObject {
    Q_OBJECT

public:
    WalletApp(engine::GameWindow& window, engine::QuickViewHost& views) : m_window(window), m_views(views) {}
    ~WalletApp() override { delete m_page; }

    /// Takes the address if it is one for the wallet; also one wrapped for the other kind of wallet.
    bool Open(const QString& address);

    // What the page tells.
    Q_INVOKABLE void Answer(const QString& text);
    Q_INVOKABLE void Leave();  ///< back to the game without an answer

private:
    void Show(const QUrl& page);

    engine::GameWindow& m_window;
    engine::QuickViewHost& m_views;
    QPointer<QQuickItem> m_page;
};

}  // namespace desktop
