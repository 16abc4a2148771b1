/*
 * Starts one game server from the command line and keeps it running until its event loop is told
 * to quit. The key and lock files are opened first, then the server is built from the options,
 * given its sample world and only after that made to listen. What goes wrong on the way is thrown,
 * and main prints it to stderr and ends with exit code 1. With --games a timer also ends the
 * process once the lock on that file is free.
 */
#include <sys/file.h>

#include <QCommandLineParser>
#include <QCoreApplication>
#include <QFile>
#include <QTextStream>
#include <QTimer>
#include <stdexcept>

#include "server/GameServer.h"
#include "server/SampleWorld.h"

namespace {

// ExistingOnly makes a mistyped path an error. Without it, ReadWrite would create an empty file
// there.
void Open(QFile& file, QIODevice::OpenMode mode) {
    if (!file.open(mode | QIODevice::ExistingOnly))
        throw std::runtime_error(file.fileName().toStdString() + " can't be opened.");
}

/// Without a wish the usual port or, where that is taken, any.
QList<quint16> PortsFor(const QString& wish) {
    if (wish.isEmpty()) return {8080, 0};
    bool isPort = false;
    // toUShort also fails above 65535, so "70000" is refused just like "abc".
    const quint16 port = wish.toUShort(&isPort);
    if (!isPort) throw std::runtime_error(wish.toStdString() + " is no port.");
    return {port};
}

}  // namespace

int main(int argc, char** argv) {
    QCoreApplication application(argc, argv);
    QCoreApplication::setApplicationName("trovenna-server");

    QCommandLineParser arguments;
    arguments.setApplicationDescription("The game server for playing and testing on one machine.");
    arguments.addHelpOption();
    arguments.addOptions(
        {{"state", "Keep the state in <file>.", "file", "trovenna-server.db"},
         {"port", "Listen on <port>; 0 takes any. Else it is 8080 or, if taken, any.", "port"},
         {"assets", "Hand out the pictures and bundles of <folder>.", "folder", "assets"},
         {"api-key", "Admit the broadcast that shows the key in <file>.", "file"},
         {"games", "End when no game holds a lock on <file> any more.", "file"}});
    arguments.process(application);

    QTextStream out(stdout), errors(stderr);
    try {
        // Both files are declared before the server and so destroyed after it: a lock taken by the
        // timer is let go only when the server is gone.
        QFile key(arguments.value("api-key")), games(arguments.value("games"));
        if (arguments.isSet("api-key")) Open(key, QIODevice::ReadOnly);
        // Read-only, a network folder would refuse the lock.
        if (arguments.isSet("games")) Open(games, QIODevice::ReadWrite);
        server::GameServer game({.stateFile = arguments.value("state"),
                                 .assets = arguments.value("assets"),
                                 .ports = PortsFor(arguments.value("port")),
                                 .apiKey = key.isOpen() ? key.readAll().trimmed() : QByteArray()});
        server::AddSampleWorld(game.World());
        if (!game.Listen())
            throw std::runtime_error("Port " + arguments.value("port").toStdString() +
                                     " is taken. Try another with --port.");
        out << "The game server listens at " << game.Address() << Qt::endl;

        // The next game that waits for the lock gets it when all here is closed.
        QTimer watch;
        QObject::connect(&watch, &QTimer::timeout, [&games] {
            // LOCK_NB returns at once where plain LOCK_EX would block the event loop, and all
            // requests with it, while a game holds the lock.
            if (flock(games.handle(), LOCK_EX | LOCK_NB) == 0) QCoreApplication::quit();
        });
        if (games.isOpen()) watch.start(500);
        return QCoreApplication::exec();
    } catch (const std::exception& error) {
        errors << error.what() << Qt::endl;
        return 1;
    }
}
