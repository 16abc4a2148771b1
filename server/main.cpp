#include <QCommandLineParser>
#include <QCoreApplication>
#include <QFile>
#include <QTextStream>

#include "server/GameServer.h"
#include "server/SampleWorld.h"

int main(int argc, char** argv) {
    QCoreApplication application(argc, argv);
    QCoreApplication::setApplicationName("trovenna-server");

    QCommandLineParser arguments;
    arguments.setApplicationDescription("The game server for playing and testing on one machine.");
    arguments.addHelpOption();
    arguments.addOptions({{"state", "Keep the state in <file>.", "file", "trovenna-server.db"},
                          {"port", "Listen on <port>; 0 takes any free one.", "port", "8080"},
                          {"assets", "Hand out the pictures and bundles of <folder>.", "folder", "assets"},
                          {"api-key", "Admit the broadcast that shows the key in <file>.", "file"}});
    arguments.process(application);

    QTextStream out(stdout), errors(stderr);
    QFile key(arguments.value("api-key"));
    if (arguments.isSet("api-key") && !key.open(QIODevice::ReadOnly)) {
        errors << "The key in " << key.fileName() << " can't be read." << Qt::endl;
        return 1;
    }
    bool isPort = false;
    const quint16 port = arguments.value("port").toUShort(&isPort);
    if (!isPort) {
        errors << arguments.value("port") << " is no port." << Qt::endl;
        return 1;
    }
    try {
        server::GameServer game({.stateFile = arguments.value("state"),
                                 .assets = arguments.value("assets"),
                                 .port = port,
                                 .apiKey = key.isOpen() ? key.readAll().trimmed() : QByteArray()});
        server::AddSampleWorld(game.World());
        if (!game.Listen()) {
            errors << "Port " << port << " is taken. Try another with --port." << Qt::endl;
            return 1;
        }
        out << "The game server listens at " << game.Address() << Qt::endl;
        return QCoreApplication::exec();
    } catch (const std::exception& error) {
        errors << error.what() << Qt::endl;
        return 1;
    }
}
