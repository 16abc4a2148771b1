#include "desktop/Browser.h"

#include <sched.h>
#include <sys/wait.h>
#include <unistd.h>

#include <QClipboard>
#include <QGuiApplication>

#include "desktop/PageMemory.h"
#include "engine/Log.h"
#include "engine/controls/WebPage.h"

namespace desktop {

namespace {

/// The sandbox needs namespaces of its own for users, processes and the network, and refuses root. Some
/// systems grant them without any right inside, which it needs as well.
bool CanSandbox() {
    if (geteuid() == 0) return false;
    const pid_t child = fork();
    if (child == 0) _exit(unshare(CLONE_NEWUSER | CLONE_NEWPID | CLONE_NEWNET) != 0 || chroot("/") != 0);
    int status = 1;
    return child > 0 && waitpid(child, &status, 0) == child && status == 0;
}

/// A page can't read the clipboard, but after a tap no setting keeps it from writing there, where the game
/// looks for the wallet's answers. What it writes is taken back.
void GuardClipboard() {
    static QString kept;
    QClipboard* const clipboard = QGuiApplication::clipboard();
    kept = clipboard->text();
    const auto check = [clipboard] {
        if (FindPages().isEmpty()) return;
        if (!clipboard->ownsClipboard() || clipboard->text().isEmpty())
            kept =
                clipboard->text();  // the player has copied something elsewhere, or the game has emptied it
        else if (clipboard->text() != kept)
            clipboard->setText(kept);
    };
    [[maybe_unused]] static const auto once =
        QObject::connect(clipboard, &QClipboard::dataChanged, clipboard, check, Qt::QueuedConnection);
}

/// Without its sandbox WebEngine would end the whole game, so it isn't started then.
QString FindBrowser() {
    static const bool canRun = qEnvironmentVariableIsSet("QTWEBENGINE_DISABLE_SANDBOX") || CanSandbox();
    if (!canRun) {
        engine::Log::Warn("No web page is shown: the browser's sandbox can't start here");
        return {};
    }
    GuardClipboard();
    static auto* const memory = new PageMemory(qApp);
    memory->Watch();
    return "qrc:/Trovenna/desktop/BrowserPage.qml";
}

}  // namespace

void UseBrowser() {
    QCoreApplication::setAttribute(Qt::AA_ShareOpenGLContexts);
    // Foreign code gets no way to the graphics driver, which would run inside the game's own process.
    if (!qEnvironmentVariableIsSet("QTWEBENGINE_CHROMIUM_FLAGS"))
        qputenv("QTWEBENGINE_CHROMIUM_FLAGS", "--disable-gpu");
    engine::WebPage::findBrowser = FindBrowser;
}

}  // namespace desktop
