#pragma once

#include <QSqlDatabase>
#include <QSqlQuery>
#include <QVariant>

namespace server {

/// The server's one state file. Every statement is prepared; values never become part of its text.
class Database {
public:
    /// Opens the file; one that an older server wrote is put aside and a new one is begun.
    explicit Database(const QString& file);
    ~Database();

    /// Runs a statement and throws std::runtime_error when the database refuses it.
    QSqlQuery Run(const QString& statement, const QVariantList& values = {});

    /// Runs an INSERT and gives the new row's id.
    int Insert(const QString& statement, const QVariantList& values = {});

    /// The first column of the first row, or an invalid value.
    QVariant Value(const QString& statement, const QVariantList& values = {});

    /// Everything written while it lives is kept together, or dropped when an exception ends it. One may
    /// stand inside another.
    class Transaction {
    public:
        explicit Transaction(Database& database);
        ~Transaction();

    private:
        Database& m_database;
        int m_exceptions;
    };

private:
    QSqlDatabase m_connection;
};

}  // namespace server
