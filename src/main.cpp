/*
 * Sets up the Qt application, reads the command line, starts the game with the data folder from it
 * and runs the event loop.
 */
#include <QCommandLineParser>
#include <QGuiApplication>
#include <QIcon>

#include "desktop/DesktopGame.h"

int main(int argc, char** argv) {
    QGuiApplication application(argc, argv);
    application.setApplicationName("trovenna");
    application.setOrganizationName("trovenna");
    application.setWindowIcon(QIcon(":/assets/pictures/app_icon.png"));

    QCommandLineParser line;
    line.setApplicationDescription("Trovenna, the horse-racing game");
    line.addHelpOption();
    line.addOption({"data", "Folder for what the game keeps, instead of the user's own.", "folder"});
    // Ends the process for --help or an unknown option, before the game exists.
    line.process(application);

    desktop::DesktopGame game(line.value("data"));
    game.Start();
    return application.exec();
}
