/*
 * Recognises links to the local wallet page and shows that page over the game, which is marked as
 * away meanwhile. The page ends the visit through Answer or Leave.
 */
#include "desktop/WalletApp.h"

#include <QClipboard>
#include <QGuiApplication>
#include <QHostAddress>
#include <QJsonDocument>
#include <QJsonObject>
#include <QQmlComponent>
#include <QUrlQuery>

namespace desktop {
namespace {

/// The wallet page behind a link; empty when the link leads elsewhere.
QUrl WalletPage(const QString& address) {
    QUrl url(address);
    if (url.scheme() == "tpdapp") {
        // The wrapped form carries JSON in its "params" query item, and the page's address is the
        // "url" in it.
        const QString wrapped = QUrlQuery(url).queryItemValue("params", QUrl::FullyDecoded);
        url = QUrl::fromUserInput(QJsonDocument::fromJson(wrapped.toUtf8()).object().value("url").toString());
    }
    return QHostAddress(url.host()).isLoopback() && url.path() == "/wallet" ? url : QUrl();
}

}  // namespace

bool WalletApp::Open(const QString& address) {
    const QUrl page = WalletPage(address);
    if (page.isEmpty()) return false;
    // The game is in the middle of a frame now, and a phone takes a moment too.
    QMetaObject::invokeMethod(this, [this, page] { Show(page); }, Qt::QueuedConnection);
    return true;
}

void WalletApp::Show(const QUrl& page) {
    m_window.SetAway(engine::GameWindow::InOtherApp, true);
    delete m_page;
    QQmlComponent component(&m_views.Engine(), QUrl("qrc:/Trovenna/desktop/WalletApp.qml"));
    m_page = qobject_cast<QQuickItem*>(component.createWithInitialProperties({
        {"page", page},
        {"app", QVariant::fromValue<QObject*>(this)},
        {"parent", QVariant::fromValue<QObject*>(m_views.Root())},
    }));
    // A page that can't be made must not leave the game in the background.
    if (!m_page) return Leave();
    // Keeps the QML engine's garbage collector from deleting the page; this class does that.
    QQmlEngine::setObjectOwnership(m_page, QQmlEngine::CppOwnership);
    m_page->setZ(1e12);
}

void WalletApp::Answer(const QString& text) {
    QGuiApplication::clipboard()->setText(text);
    Leave();
}

void WalletApp::Leave() {
    // The page itself may be calling, so it is deleted after the call has returned.
    if (m_page) m_page->deleteLater();
    m_window.SetAway(engine::GameWindow::InOtherApp, false);
}

}  // namespace desktop
