#include "server/messaging/Mails.h"

#include "engine/data/EnumNames.h"
#include "engine/data/Record.h"

namespace server {

using namespace Trovenna;

namespace {

const QString Fitting = "account_id = ? AND (? OR kind = ?) AND (? OR seen = ?)";

QVariantList ValuesOf(const Mails::Filter& filter) {
    return {filter.accountId, filter.kind.isEmpty(), filter.kind, !filter.seen, filter.seen.value_or(false)};
}

}  // namespace

Mails::Mails(Database& database) : m_database(database) {
    database.Run(
        "CREATE TABLE IF NOT EXISTS mails (id INTEGER PRIMARY KEY AUTOINCREMENT, account_id INTEGER REFERENCES accounts, kind TEXT, title TEXT, content TEXT, sent_at INTEGER, rewards BLOB, seen INTEGER, claimed INTEGER)");
}

void Mails::Send(int accountId, const Mail& mail) {
    m_database.Run("INSERT INTO mails VALUES (NULL, ?, ?, ?, ?, ?, ?, ?, ?)",
                   {accountId, engine::EnumName(mail.kind), mail.title, mail.content, mail.sentAt,
                    engine::WriteRecord(mail.rewards), mail.seen, mail.claimed});
}

int Mails::Count(const Filter& filter) {
    return m_database.Value("SELECT COUNT(*) FROM mails WHERE " + Fitting, ValuesOf(filter)).toInt();
}

QList<EmailRecord> Mails::List(const Filter& filter, int limit, qint64 offset) {
    return Where(Fitting + " ORDER BY sent_at DESC, id DESC LIMIT ? OFFSET ?", ValuesOf(filter)
                                                                                   << limit << offset);
}

std::optional<EmailRecord> Mails::Find(int accountId, int id) {
    const QList<EmailRecord> found = Where("account_id = ? AND id = ?", {accountId, id});
    return found.isEmpty() ? std::nullopt : std::optional(found.first());
}

QList<EmailRecord> Mails::Where(const QString& rest, const QVariantList& values) {
    QList<EmailRecord> mails;
    for (QSqlQuery row = m_database.Run("SELECT * FROM mails WHERE " + rest, values); row.next();)
        mails << EmailRecord{.claimed = row.value("claimed").toBool(),
                             .content = row.value("content").toString(),
                             .id = row.value("id").toInt(),
                             .items = engine::ReadRecord<QList<Reward>>(row.value("rewards").toByteArray()),
                             .seen = row.value("seen").toBool(),
                             .title = row.value("title").toString(),
                             .created = row.value("sent_at").toLongLong() / 1000};
    return mails;
}

QList<Unread> Mails::UnreadOf(int accountId) {
    QList<Unread> counts;
    QSqlQuery row = m_database.Run(
        "SELECT COUNT(*), kind FROM mails WHERE account_id = ? AND NOT seen GROUP BY kind", {accountId});
    while (row.next()) counts << Unread{row.value(0).toInt(), row.value(1).toString()};
    return counts;
}

void Mails::MarkRead(int accountId, int id) {
    m_database.Run("UPDATE mails SET seen = 1 WHERE account_id = ? AND id = ?", {accountId, id});
}

void Mails::MarkAllRead(int accountId, const QString& kind) {
    m_database.Run("UPDATE mails SET seen = 1 WHERE account_id = ? AND kind = ?", {accountId, kind});
}

void Mails::MarkClaimed(int accountId, int id) {
    m_database.Run("UPDATE mails SET claimed = 1 WHERE account_id = ? AND id = ?", {accountId, id});
}

void Mails::Delete(int accountId, int id) {
    m_database.Run("DELETE FROM mails WHERE account_id = ? AND id = ?", {accountId, id});
}

}  // namespace server
