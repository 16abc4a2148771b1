#include "desktop/Browser.h"

#include <sched.h>
#include <sys/wait.h>
#include <unistd.h>

#include <QCoreApplication>

#include "engine/Log.h"
#include "engine/controls/WebPage.h"

namespace desktop {

namespace {

/// The sandbox needs a user namespace, and refuses root.
bool CanSandbox() {
    if (geteuid() == 0) return false;
    const pid_t child = fork();
    if (child == 0) _exit(unshare(CLONE_NEWUSER) != 0);
    int status = 1;
    return child > 0 && waitpid(child, &status, 0) == child && status == 0;
}

/// Without its sandbox WebEngine would end the whole game, so it isn't started then.
QString FindBrowser() {
    static const bool canRun = qEnvironmentVariableIsSet("QTWEBENGINE_DISABLE_SANDBOX") || CanSandbox();
    if (canRun) return "qrc:/Trovenna/desktop/BrowserPage.qml";
    engine::Log::Warn("No web page is shown: the browser's sandbox can't start here");
    return {};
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
