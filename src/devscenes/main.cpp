/*
 * Reads the command line, defines the preview scenes in the game's world and starts the one asked
 * for, by default the first in the table.
 */
#include <QCommandLineParser>
#include <QGuiApplication>

#include "desktop/DesktopGame.h"
#include "devscenes/PreviewScenes.h"

int main(int argc, char** argv) {
    QGuiApplication application(argc, argv);
    application.setApplicationName("trovenna-preview");
    application.setOrganizationName("trovenna");

    const QStringList scenes = Trovenna::PreviewSceneNames();
    QCommandLineParser line;
    line.setApplicationDescription("Trovenna's scenes for trying out looks, cameras and connections");
    line.addHelpOption();
    line.addOption({"data", "Folder for what the game keeps, instead of the user's own.", "folder"});
    line.addOption({"port", "Where the local game server listens, if not on 8080.", "port"});
    line.addOption({"preview", "The scene to start in: " + scenes.join(", ") + ".", "name", scenes.first()});
    // Ends the program itself on --help or an unknown option.
    line.process(application);
    // showHelp does not return: it prints the help and exits with code 1, so below this the name
    // is that of a known scene.
    if (!scenes.contains(line.value("preview"))) line.showHelp(1);
    if (line.isSet("port") && !desktop::DesktopGame::ChooseServerPort(line.value("port"))) line.showHelp(1);

    desktop::DesktopGame game(line.value("data"));
    // Start is given the name of one of these scenes, so they are defined first.
    Trovenna::DefinePreviewScenes(game.World().scenes);
    game.Start(line.value("preview"));
    return application.exec();
}
