#include "server/economy/Transactions.h"

#include <QUuid>

#include "server/http/Answer.h"

namespace server {

Transactions::Transactions(Database& database) : m_database(database) {
    database.Run(
        "CREATE TABLE IF NOT EXISTS transactions (nonce TEXT PRIMARY KEY, account_id INTEGER REFERENCES accounts, kind TEXT, details BLOB, status INTEGER, checks INTEGER)");
}

QString Transactions::Prepare(int accountId, const QString& kind, const QByteArray& details) {
    const QString nonce = QUuid::createUuid().toString(QUuid::WithoutBraces);
    m_database.Run("INSERT INTO transactions VALUES (?, ?, ?, ?, ?, 0)",
                   {nonce, accountId, kind, details, int(Status::Prepared)});
    return nonce;
}

void Transactions::Decide(const QString& nonce, bool confirmed) {
    m_database.Run(
        "UPDATE transactions SET status = ?, checks = ? WHERE nonce = ? AND status = ?",
        {int(confirmed ? Status::Confirmed : Status::Failed), checksUntilDone, nonce, int(Status::Prepared)});
}

int Transactions::OwnerOf(const QString& nonce) {
    return m_database.Value("SELECT account_id FROM transactions WHERE nonce = ?", {nonce}).toInt();
}

Transactions::Status Transactions::Check(int accountId, const QString& nonce) {
    QSqlQuery row = m_database.Run(
        "SELECT kind, details, status, checks FROM transactions WHERE nonce = ? AND account_id = ?",
        {nonce, accountId});
    if (!row.next()) return Status::Failed;
    const auto status = Status(row.value(2).toInt());
    const int checks = row.value(3).toInt();
    if (status != Status::Confirmed) return status;
    if (checks > 0) {
        SetStatus(nonce, status, checks - 1);
        return status;
    }

    Status outcome = allFail ? Status::Failed : Status::Done;
    try {
        Database::Transaction allOrNothing(m_database);
        if (outcome == Status::Done)
            m_effects.value(row.value(0).toString())(accountId, row.value(1).toByteArray());
    } catch (const Refusal&) {
        outcome = Status::Failed;
    }
    SetStatus(nonce, outcome);
    return outcome;
}

bool Transactions::HasPending(int accountId, const QString& kind) {
    const QVariant nonce =
        m_database.Value("SELECT nonce FROM transactions WHERE account_id = ? AND kind = ? AND status = ?",
                         {accountId, kind, int(Status::Confirmed)});
    return nonce.isValid() && Check(accountId, nonce.toString()) == Status::Confirmed;
}

void Transactions::SetStatus(const QString& nonce, Status status, int checks) {
    m_database.Run("UPDATE transactions SET status = ?, checks = ? WHERE nonce = ?",
                   {int(status), checks, nonce});
}

}  // namespace server
