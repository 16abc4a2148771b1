#include <QCommandLineParser>
#include <QGuiApplication>
#include <QIcon>

#include "desktop/DesktopGame.h"
#include "race/RaceScene.h"

#ifdef __GLIBC__
#include <malloc.h>
#endif

int main(int argc, char** argv) {
#ifdef __GLIBC__
    // Without a graphics card each frame takes and returns large blocks; keeping them doubles its speed.
    mallopt(M_MMAP_THRESHOLD, 32 << 20);
    mallopt(M_TRIM_THRESHOLD, 512 << 20);
    mallopt(M_TOP_PAD, 64 << 20);
#endif
    QGuiApplication application(argc, argv);
    application.setApplicationName("trovenna");
    application.setOrganizationName("trovenna");
    application.setWindowIcon(QIcon(":/assets/pictures/app_icon.png"));

    QCommandLineParser line;
    line.setApplicationDescription("Trovenna, the horse-racing game");
    line.addHelpOption();
    line.addOption({"data", "Folder for what the game keeps, instead of the user's own.", "folder"});
    line.addOption({"race-tools", "Show controls for the game mode and all cameras in a race."});
    line.addOption(
        {"play-recording", "Play the race that auto mode recorded in place of the server's steps."});
    line.process(application);
    Trovenna::RaceOptions::chosen = {line.isSet("race-tools"), line.isSet("play-recording")};

    desktop::DesktopGame game(line.value("data"));
    game.Start();
    return application.exec();
}
