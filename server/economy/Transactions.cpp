#include "server/economy/Transactions.h"

#include <QUuid>

#include "server/http/Answer.h"
#include "server/state/Table.h"

namespace server {

namespace {

struct Order {
    QString nonce;
    int accountId = 0;
    QString kind;
    QByteArray details;
    Transactions::Status status = Transactions::Status::Prepared;
    int checks = 0;
};
const Table<Order> OrderTable{"transactions", {"nonce PRIMARY KEY", "account_id REFERENCES accounts"}};

}  // namespace

QString Transactions::Prepare(int accountId, const QString& kind, const QByteArray& details) {
    const QString nonce = QUuid::createUuid().toString(QUuid::WithoutBraces);
    OrderTable.Insert(m_database, {nonce, accountId, kind, details});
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
    const auto order = OrderTable.First(m_database, "WHERE nonce = ? AND account_id = ?", {nonce, accountId});
    if (!order) return Status::Failed;
    if (order->status != Status::Confirmed) return order->status;
    if (order->checks > 0) {
        SetStatus(nonce, order->status, order->checks - 1);
        return order->status;
    }

    Status outcome = allFail ? Status::Failed : Status::Done;
    try {
        Database::Transaction allOrNothing(m_database);
        if (outcome == Status::Done) m_effects.value(order->kind)(accountId, order->details);
        allOrNothing.Keep();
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
