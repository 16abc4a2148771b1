/*
 * Opens the SQLite state file and sees to it that its tables suit this server. Layout turns the
 * table statements into a number, which a file carries as its user_version. When the numbers
 * differ, Open has Exchange put the file aside under its own number and bring back an earlier one
 * that fits. Where nothing can be written, the state lives in memory. Connections opened here are
 * closed before their file is renamed.
 */
#include "server/state/StateFile.h"

#include <QCryptographicHash>
#include <QDebug>
#include <QFileInfo>
#include <QSqlError>
#include <QSqlQuery>
#include <QStorageInfo>
#include <QUuid>
#include <QtEndian>
#include <stdexcept>

#include "server/state/Table.h"

namespace server {

namespace {

void Tell(const QString& news) {
    qInfo().noquote() << "State:" << news;  // ./play shows these lines
}

QSqlDatabase Connect(const QString& file) {
    // Each connection gets a name of its own, since addDatabase replaces one that has the same
    // name.
    QSqlDatabase connection = QSqlDatabase::addDatabase("QSQLITE", QUuid::createUuid().toString());
    connection.setDatabaseName(file);
    connection.setConnectOptions("QSQLITE_BUSY_TIMEOUT=500");  // whoever else reads the file is soon done
    if (!connection.open())
        throw std::runtime_error("The state file can't be opened: " +
                                 connection.lastError().text().toStdString());
    return connection;
}

// Gives 0 for a new file, and also where the number can't be read.
int LayoutOf(const QSqlDatabase& connection) {
    QSqlQuery query("PRAGMA user_version", connection);
    return query.next() ? query.value(0).toInt() : 0;
}

bool IsDamaged(const QSqlDatabase& connection) {
    QSqlQuery check("PRAGMA quick_check(1)", connection);
    if (check.next()) return check.value(0) != "ok";
    // A check that fails to run counts as damage only with these two codes, so a file that is
    // merely busy doesn't.
    const QString fault = check.lastError().nativeErrorCode();
    return fault == "11" || fault == "26";  // malformed, or no database at all
}

bool IsReadable(const QString& file) {
    // Opening a missing file would create it.
    if (!QFile::exists(file)) return false;
    try {
        QSqlDatabase connection = Connect(file);
        const bool isReadable = LayoutOf(connection) == StateFile::Layout() && !IsDamaged(connection);
        StateFile::Close(connection);
        return isReadable;
    } catch (const std::runtime_error&) {
        return false;
    }
}

bool HasRoomBeside(const QString& file) {
    constexpr qint64 NewState = 10'000'000;
    const QString folder = QFileInfo(file).path();
    return QFileInfo(folder).isWritable() && QStorageInfo(folder).bytesAvailable() > NewState;
}

/// Never over another file. What the database keeps beside one goes with it.
bool Move(const QString& from, const QString& to) {
    if (!QFile::rename(from, to)) return false;
    for (const char* part : {"-journal", "-wal"}) {
        QFile::remove(to + part);  // left by a file that is gone
        QFile::rename(from + part, to + part);
    }
    return true;
}

QString KeptAs(const QString& file, int layout) {
    return file + '.' + QString::number(layout) + ".old";
}

bool PutAside(const QString& file, int layout) {
    const QString kept = KeptAs(file, layout);
    QString earlier = kept;  // somebody has copied it back by hand, or it is damaged
    // The newest gets the plain name, the one TakeBack looks for; what had it before moves on to
    // .2, .3 and so on.
    for (int number = 2; QFile::exists(earlier); ++number) earlier = kept + '.' + QString::number(number);
    if (earlier != kept) Move(kept, earlier);
    if (!Move(file, kept)) return false;
    Tell("What you last had belongs to another version of the game. It is kept in " + kept +
         ", and is back when you play that version again.");
    return true;
}

bool TakeBack(const QString& file, bool isReturning) {
    // Connect may have left an empty file here, and Move would refuse to replace it.
    if (QFileInfo(file).size() == 0) QFile::remove(file);
    const QString kept = KeptAs(file, StateFile::Layout());
    if (IsReadable(kept) && Move(kept, file)) return true;
    // Earlier versions named it so. Whoever has deleted the state wants none of theirs.
    if (isReturning && IsReadable(file + ".old") && Move(file + ".old", file)) return true;
    if (QFile::exists(kept)) Tell("What you had with this version can't be read: " + kept + " is damaged.");
    return false;
}

/// Makes way for this server's own state where the file has other tables, or none. False: it can't be kept.
bool Exchange(const QString& file, int layout) {
    // Room is checked before anything moves, so where it is lacking the file stays in place.
    if (!HasRoomBeside(file) || (layout != 0 && !PutAside(file, layout))) {
        Tell("Nothing new can be written beside " + file +
             ", which stays as it is. You begin anew, and all is forgotten when you close the game.");
        return false;
    }
    if (TakeBack(file, layout != 0))
        Tell("What you had with this version is back. You may have to sign in again.");
    else if (layout != 0)
        Tell("You begin anew, and have to sign in again.");
    return true;
}

}  // namespace

int StateFile::Layout() {
    const QByteArray digest = QCryptographicHash::hash(TableLayout::AllStatements().join('\n').toUtf8(),
                                                       QCryptographicHash::Sha256);
    // Any change in the statements' text, even a space, gives another number. The lowest bit is
    // set, so the number is never 0: four zero bytes give 1.
    return qFromBigEndian<qint32>(digest.constData()) | 1;  // a new file has 0
}

QSqlDatabase StateFile::Open(const QString& file) {
    QSqlDatabase connection = Connect(file);
    const int layout = LayoutOf(connection);
    // A file with content but number 0 isn't exchanged: it is either damaged, which the check
    // below finds, or used as it is.
    const bool isNew = layout == 0 && QFileInfo(file).size() == 0;
    if (file != ":memory:" && layout != Layout() && (layout != 0 || isNew)) {
        Close(connection);
        connection = Connect(Exchange(file, layout) ? file : ":memory:");
    }
    if (IsDamaged(connection))
        throw std::runtime_error("The state file " + file.toStdString() +
                                 " is damaged. Delete it to begin anew.");
    return connection;
}

void StateFile::Close(QSqlDatabase& connection) {
    // Qt wants no copy of a connection in use when it is removed, so the handle is emptied first,
    // and the name read before that.
    const QString name = connection.connectionName();
    connection = {};
    QSqlDatabase::removeDatabase(name);
}

}  // namespace server
