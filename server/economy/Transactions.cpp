/*
 * Stores what players have to confirm and carries it out once. Prepare writes a pending order,
 * Decide settles it and runs the effect of its kind, and Check tells the outcome only after the
 * order's checks have been used up. The effect and what the player is told are thus apart: the
 * state may have changed while the answer is still Pending.
 */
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
    Transactions::Status status = Transactions::Status::Pending;
    int checks = 0;  // that still find it pending, however it ended
};
const Table<Order> OrderTable{"transactions", {"nonce PRIMARY KEY", "account_id REFERENCES accounts"}};

}  // namespace

QString Transactions::Prepare(int accountId, const QString& kind, const QByteArray& details) {
    const QString nonce = QUuid::createUuid().toString(QUuid::WithoutBraces);
    OrderTable.Insert(m_database, {nonce, accountId, kind, details});
    return nonce;
}

void Transactions::Decide(const QString& nonce, bool confirmed) {
    auto order = OrderTable.First(m_database, "WHERE nonce = ?", {nonce});
    // An order is decided once; a second decision or an unknown nonce does nothing, so no effect
    // runs twice.
    if (!order || order->status != Status::Pending) return;
    // Failed stands unless the effect succeeds. A declined order keeps 0 checks, so its failure is
    // told at once.
    order->status = Status::Failed;
    if (confirmed) {
        order->checks = checksUntilDone;
        if (!allFail && Apply(order->kind, order->accountId, order->details)) order->status = Status::Done;
    }
    OrderTable.Update(m_database, *order, {"status", "checks"});
}

int Transactions::OwnerOf(const QString& nonce) {
    return m_database.Value("SELECT account_id FROM transactions WHERE nonce = ?", {nonce}).toInt();
}

bool Transactions::Apply(const QString& kind, int accountId, const QByteArray& details) {
    Database::Transaction allOrNothing(m_database);
    try {
        // The kind must have been added with AddKind, since calling an empty function throws
        // something that isn't caught here.
        m_effects.value(kind)(accountId, details);
    } catch (const Refusal&) {
        // Leaves before Keep, so what the effect did up to the refusal isn't kept.
        return false;
    }
    allOrNothing.Keep();
    return true;
}

Transactions::Status Transactions::Check(int accountId, const QString& nonce) {
    auto order = OrderTable.First(m_database, "WHERE nonce = ? AND account_id = ?", {nonce, accountId});
    if (!order) return Status::Failed;
    // With two checks set, the first two calls say Pending and the third tells the outcome. An
    // undecided order has none and stays Pending however often it is asked for.
    if (order->checks == 0) return order->status;
    --order->checks;
    OrderTable.Update(m_database, *order, {"checks"});
    return Status::Pending;
}

// Orders not yet decided have no checks and don't count. Each call uses up one check of the order
// it finds, so asking repeatedly is what brings it to an end.
bool Transactions::HasPending(int accountId, const QString& kind) {
    const QVariant nonce = m_database.Value(
        "SELECT nonce FROM transactions WHERE account_id = ? AND kind = ? AND checks > 0", {accountId, kind});
    return nonce.isValid() && Check(accountId, nonce.toString()) == Status::Pending;
}

}  // namespace server
