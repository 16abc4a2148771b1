/*
 * Carries out on a desktop what the game asks of a phone, through Qt and the session bus. An
 * address must first pass a check of its scheme, then the game's own windows may take it, then the
 * system, and the player is told only when both have declined. The hooks in the options may be
 * empty, so each is tested before it is called.
 */
#include "engine/device/qt/DesktopPhone.h"

#include <QClipboard>
#include <QDBusConnection>
#include <QDBusMessage>
#include <QDesktopServices>
#include <QGuiApplication>
#include <QNetworkInformation>
#include <QUrl>

#include "engine/Log.h"

namespace engine {
namespace {

/// Web pages, stores and wallets. Anything else, such as a file, could start a program.
bool IsOpenable(const QUrl& address) {
    static const QStringList apps{"tpdapp", "market", "itms-apps"};
    // QUrl keeps schemes in lower case, so plain comparison is enough. A web address needs a host
    // as well, while an app's address passes by its scheme alone.
    const bool isWeb = address.scheme() == u"http" || address.scheme() == u"https";
    return address.isValid() && (isWeb ? !address.host().isEmpty() : apps.contains(address.scheme()));
}

}  // namespace

void DesktopPhone::SetClipboard(const QString& text) {
    QGuiApplication::clipboard()->setText(text);
}

QString DesktopPhone::Clipboard() const {
    return QGuiApplication::clipboard()->text();
}

void DesktopPhone::OpenAddress(const QString& address) {
    const QUrl url = QUrl::fromEncoded(address.toUtf8());
    if (!IsOpenable(url))
        return Log::Warn("An address that is neither of the web nor of a known app was not opened.");
    if (m_options.openInside && m_options.openInside(address)) return;
    if (QDesktopServices::openUrl(url)) return;
    Log::Warn("Nothing on this machine opens " + url.scheme() + " addresses.");
    if (m_options.tellUnopened) m_options.tellUnopened(address);
}

void DesktopPhone::Quit() {
    QCoreApplication::quit();
}

bool DesktopPhone::IsOnline() const {
    if (m_options.serverIsHere) return true;
    // The backend is loaded once, at the first call. Without one there may be no instance to ask,
    // so canTell is tested first and the machine then counts as online, as it does when the
    // reachability is unknown.
    static const bool canTell =
        QNetworkInformation::loadBackendByFeatures(QNetworkInformation::Feature::Reachability);
    return !canTell ||
           QNetworkInformation::instance()->reachability() != QNetworkInformation::Reachability::Disconnected;
}

/// The desktop keeps the screen on as long as the connection that asked for it lives.
void DesktopPhone::KeepScreenOn(bool on) {
    // The fixed name lets the call with false find and drop the connection that the call with true
    // has opened.
    const QString connection = "screen";
    if (!on) return QDBusConnection::disconnectFromBus(connection);
    auto wish = QDBusMessage::createMethodCall("org.freedesktop.ScreenSaver", "/org/freedesktop/ScreenSaver",
                                               "org.freedesktop.ScreenSaver", "Inhibit");
    wish.setArguments({QCoreApplication::applicationName(), "The game is on."});
    QDBusConnection::connectToBus(QDBusConnection::SessionBus, connection).send(wish);
}

void DesktopPhone::PickPicture(std::function<void(const QString& path)> chosen) {
    // Without a dialog the answer is an empty path. It is queued, so the callback doesn't run
    // inside this call.
    if (m_options.pickPicture)
        m_options.pickPicture(std::move(chosen));
    else
        QMetaObject::invokeMethod(qApp, [chosen] { chosen({}); }, Qt::QueuedConnection);
}

}  // namespace engine
