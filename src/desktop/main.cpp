/*
 * Starts the desktop program: process-wide settings, then the Qt application, the command line and
 * the game with its first scene. With the option for storing the broadcast account it reads two
 * lines, saves them and ends without opening a window.
 */
#include <QCommandLineParser>
#include <QGuiApplication>
#include <QIcon>
#include <QTextStream>

#include "desktop/Browser.h"
#include "desktop/DesktopGame.h"
#include "race/RaceScene.h"
#include "race/broadcast/BroadcastAccount.h"

#ifdef __GLIBC__
#include <malloc.h>
#include <unistd.h>
#endif

namespace {

/// From standard input, where no list of processes shows it.
int StoreBroadcastAccount(const QString& dataFolder) {
    QTextStream input(stdin);
    // Braces evaluate their parts from left to right, so the first line read is the first part of
    // the account.
    const Trovenna::BroadcastAccount account{input.readLine(), input.readLine()};
    if (!account.IsComplete()) {
        QTextStream(stderr) << "Give the account's e-mail address and its password, one line each."
                            << Qt::endl;
        return 1;
    }
    // The same data folder as the game's has to be given, or the game won't find the account. The
    // application's event loop isn't running yet, so the wait for the store processes events
    // itself.
    const engine::Services device = engine::MakeDeviceServices({.dataFolder = dataFolder});
    while (!device.secrets->IsReady()) QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
    account.Store(*device.secrets);
    return 0;
}

}  // namespace

int main(int argc, char** argv) {
#ifdef __GLIBC__
    // What the game was started with, such as the locks of ./play, isn't for the browser that a link opens.
    close_range(3, ~0u, CLOSE_RANGE_CLOEXEC);
    // Without a graphics card each frame takes and returns large blocks; keeping them doubles its speed.
    mallopt(M_MMAP_THRESHOLD, 32 << 20);
    mallopt(M_TRIM_THRESHOLD, 512 << 20);
    mallopt(M_TOP_PAD, 64 << 20);
#endif
    // Qt wants the attribute for shared OpenGL contexts set before the application object exists.
    desktop::UseBrowser();
    QGuiApplication application(argc, argv);
    // Qt builds the user's standard folders from these names, so they are set before anything
    // looks for its data, and changing them moves those folders.
    application.setApplicationName("trovenna");
    application.setOrganizationName("trovenna");
    application.setWindowIcon(QIcon(":/assets/pictures/app_icon.png"));

    QCommandLineParser line;
    line.setApplicationDescription("Trovenna, the horse-racing game");
    line.addHelpOption();
    line.addOption({"data", "Folder for what the game keeps, instead of the user's own.", "folder"});
    line.addOption({"port", "Where the local game server listens, if not on 8080.", "port"});
    line.addOption({"race-tools", "Show controls for the game mode and all cameras in a race."});
    line.addOption(
        {"play-recording", "Play the race that auto mode recorded in place of the server's steps."});
    line.addOption(
        {"broadcast", "Sign in with the stored broadcast account and show one race after another."});
    line.addOption(
        {"store-broadcast-account", "Read its e-mail address and password from standard input, and end."});
    line.addOption(
        {"configuration", "Folder with the broadcast's api_key.txt, instead of the user's own.", "folder"});
    // Ends the program itself after --help or an unknown option.
    line.process(application);
    // showHelp doesn't return: a port such as "abc" prints the help and ends with code 1.
    if (line.isSet("port") && !desktop::DesktopGame::ChooseServerPort(line.value("port"))) line.showHelp(1);
    if (line.isSet("store-broadcast-account")) return StoreBroadcastAccount(line.value("data"));
    // Set before the game is made, so the choice is there for whatever scene comes first.
    Trovenna::RaceOptions::chosen = {line.isSet("race-tools"), line.isSet("play-recording")};

    desktop::DesktopGame game(line.value("data"), line.value("configuration"));
    game.Start(line.isSet("broadcast") ? "LoginStreaming" : "SplashScene");
    return application.exec();
}
