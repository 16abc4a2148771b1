#include "server/state/Database.h"

#include <sys/file.h>

#include <QCryptographicHash>
#include <QSqlError>
#include <QUuid>
#include <QtEndian>
#include <cerrno>
#include <stdexcept>

#include "server/state/Table.h"

namespace server {

namespace {

/// Another number for every other set of tables.
int LayoutNumber() {
    const QByteArray digest = QCryptographicHash::hash(TableLayout::AllStatements().join('\n').toUtf8(),
                                                       QCryptographicHash::Sha256);
    return qFromBigEndian<qint32>(digest.constData()) | 1;  // a new file has 0
}

/// The system drops the lock with its process, however that ends. The state file has none of its own, for it
/// gets renamed, and others read it.
bool IsHeldByAnother(QFile& lock) {
    return lock.open(QIODevice::ReadWrite) && flock(lock.handle(), LOCK_EX | LOCK_NB) != 0 &&
           errno == EWOULDBLOCK;
}

QSqlDatabase Open(const QString& file) {
    QSqlDatabase connection = QSqlDatabase::addDatabase("QSQLITE", QUuid::createUuid().toString());
    connection.setDatabaseName(file);
    connection.setConnectOptions("QSQLITE_BUSY_TIMEOUT=500");  // whoever else reads the file is soon done
    if (!connection.open())
        throw std::runtime_error("The state file can't be opened: " +
                                 connection.lastError().text().toStdString());
    return connection;
}

int LayoutOf(const QSqlDatabase& connection) {
    QSqlQuery query("PRAGMA user_version", connection);
    return query.next() ? query.value(0).toInt() : 0;
}

bool IsDamaged(const QSqlDatabase& connection) {
    QSqlQuery check("PRAGMA quick_check(1)", connection);
    if (check.next()) return check.value(0) != "ok";
    const QString fault = check.lastError().nativeErrorCode();
    return fault == "11" || fault == "26";  // malformed, or no database at all
}

void Close(QSqlDatabase& connection) {
    const QString name = connection.connectionName();
    connection = {};
    QSqlDatabase::removeDatabase(name);
}

}  // namespace

Database::Database(const QString& file) : m_lock(file + ".lock") {
    if (file != ":memory:" && IsHeldByAnother(m_lock))
        throw std::runtime_error("Another server uses " + file.toStdString() +
                                 ". Stop it, or take another file with --state.");
    m_connection = Open(file);
    const int layout = LayoutOf(m_connection);
    if (layout != LayoutNumber() && layout != 0) {
        Close(m_connection);
        QFile::remove(file + ".old");
        QFile::rename(file, file + ".old");
        m_connection = Open(file);
    }
    if (IsDamaged(m_connection))
        throw std::runtime_error("The state file " + file.toStdString() +
                                 " is damaged. Delete it to begin anew.");
    Run("PRAGMA synchronous = NORMAL");
    Run("PRAGMA foreign_keys = ON");
    Run("PRAGMA user_version = " + QString::number(LayoutNumber()));
    for (const QString& statement : TableLayout::AllStatements()) Run(statement);
}

Database::~Database() {
    Close(m_connection);
}

void Database::NoteAddress(const QString& address) {
    if (!m_lock.isOpen()) return;
    m_lock.resize(0);
    m_lock.write(address.toUtf8() + '\n');
    m_lock.flush();
}

QSqlQuery Database::Run(const QString& statement, const QVariantList& values) {
    QSqlQuery query(m_connection);
    query.setForwardOnly(true);
    bool done = query.prepare(statement);
    for (int i = 0; i < values.size(); ++i) query.bindValue(i, values[i]);
    done = done && query.exec();
    if (!done) throw std::runtime_error((statement + ": " + query.lastError().text()).toStdString());
    return query;
}

int Database::Insert(const QString& statement, const QVariantList& values) {
    return Run(statement, values).lastInsertId().toInt();
}

QVariant Database::Value(const QString& statement, const QVariantList& values) {
    QSqlQuery query = Run(statement, values);
    return query.next() ? query.value(0) : QVariant();
}

Database::Transaction::Transaction(Database& database)
    : m_database(database), m_isInner(database.m_transactions > 0) {
    m_database.Run(m_isInner ? "SAVEPOINT part" : "BEGIN");
    ++m_database.m_transactions;
}

Database::Transaction::~Transaction() {
    --m_database.m_transactions;
    if (m_isKept) return;
    // Not through Run, which throws: after some failures the database has dropped everything by itself.
    QSqlQuery query(m_database.m_connection);
    query.exec(m_isInner ? "ROLLBACK TO part" : "ROLLBACK");
    if (m_isInner) query.exec("RELEASE part");
}

void Database::Transaction::Keep() {
    m_database.Run(m_isInner ? "RELEASE part" : "COMMIT");
    m_isKept = true;
}

}  // namespace server
