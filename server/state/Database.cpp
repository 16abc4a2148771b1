/*
 * Runs prepared SQL on one SQLite connection and groups writes into transactions that can nest.
 * The constructor takes the lock first and opens the state after it, since opening may rename
 * files. Insert and Value go through Run, which throws on failure. The count in m_transactions
 * tells a new Transaction whether it is the outermost.
 */
#include "server/state/Database.h"

#include <sys/file.h>

#include <QSqlError>
#include <cerrno>
#include <stdexcept>

#include "server/state/StateFile.h"
#include "server/state/Table.h"

namespace server {

namespace {

/// The system drops the lock with its process, however that ends. The state file has none of its own, for it
/// gets renamed, and others read it.
bool IsHeldByAnother(QFile& lock) {
    // LOCK_NB answers at once instead of waiting. Where the lock file can't be opened, the server
    // goes on without a lock.
    return lock.open(QIODevice::ReadWrite) && flock(lock.handle(), LOCK_EX | LOCK_NB) != 0 &&
           errno == EWOULDBLOCK;
}

}  // namespace

Database::Database(const QString& file) : m_lock(file + ".lock") {
    if (file != ":memory:" && IsHeldByAnother(m_lock))
        throw std::runtime_error("Another server uses " + file.toStdString() +
                                 ". Stop it, or take another file with --state.");
    m_connection = StateFile::Open(file);
    Run("PRAGMA synchronous = NORMAL");
    Run("PRAGMA foreign_keys = ON");
    Run("PRAGMA user_version = " + QString::number(StateFile::Layout()));
    // These run on a filled file too, so each must bear being repeated.
    for (const QString& statement : TableLayout::AllStatements()) Run(statement);
}

Database::~Database() {
    StateFile::Close(m_connection);
}

void Database::NoteAddress(const QString& address) {
    // True for :memory:, whose lock file is never opened.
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
    // Inner ones may share a name, as SQLite takes the innermost savepoint that has it.
    m_database.Run(m_isInner ? "SAVEPOINT part" : "BEGIN");
    ++m_database.m_transactions;
}

Database::Transaction::~Transaction() {
    --m_database.m_transactions;
    if (m_isKept) return;
    // Not through Run, which throws: after some failures the database has dropped everything by itself.
    QSqlQuery query(m_database.m_connection);
    query.exec(m_isInner ? "ROLLBACK TO part" : "ROLLBACK");
    // ROLLBACK TO leaves the savepoint open, so it still has to be released.
    if (m_isInner) query.exec("RELEASE part");
}

void Database::Transaction::Keep() {
    m_database.Run(m_isInner ? "RELEASE part" : "COMMIT");
    // Set only after the statement has succeeded; when it throws, the destructor rolls back.
    m_isKept = true;
}

}  // namespace server
