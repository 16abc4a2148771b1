#pragma once

#include <QFile>
#include <QSqlDatabase>
#include <QSqlQuery>
#include <QVariant>

namespace server {

/// The server's one state file. Every statement is prepared; values never become part of its text.
class Database {
public:
    /// Opens the file, or what takes its place (see StateFile). Throws std::runtime_error when another server
    /// has it.
    explicit Database(const QString& file);
    ~Database();

    /// Leaves the server's address beside the state, for further games that want to join.
    void NoteAddress(const QString& address);

    /// Runs a statement and throws std::runtime_error when the database refuses it.
    QSqlQuery Run(const QString& statement, const QVariantList& values = {});

    /// Runs an INSERT and gives the new row's id.
    int Insert(const QString& statement, const QVariantList& values = {});

    /// The first column of the first row, or an invalid value.
    QVariant Value(const QString& statement, const QVariantList& values = {});

    /// What is written while it lives is kept whole by Keep, or dropped. One may stand inside another.
    class Transaction {
    public:
        explicit Transaction(Database& database);
        ~Transaction();

        void Keep();  // throws where the database can't, on a full disk for one; then all of it is dropped

    private:
        Database& m_database;
        bool m_isInner;
        bool m_isKept = false;
    };

private:
    QFile m_lock;  // two servers would stop each other's races
    QSqlDatabase m_connection;
    int m_transactions = 0;  // that are open, one inside the other
};

}  // namespace server
