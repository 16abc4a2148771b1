/*
 * Keeps all players' mails in one table and turns its rows into the records that the endpoints
 * send. Listing and counting share one condition built from a Filter, so a page and its total
 * always speak of the same mails. Changes name both the account and the mail or kind, and do
 * nothing where no row fits.
 */
#include "server/messaging/Mails.h"

#include "engine/data/EnumNames.h"
#include "server/Clock.h"
#include "server/state/Table.h"

namespace server {

using namespace Trovenna;

namespace {

// Send fills a row by position, so a field added or moved here must be added or moved there too.
struct MailRow {
    int id = 0;
    int accountId = 0;
    QString kind;  // as requests name it
    QString title, content;
    qint64 sentAt = 0;
    QList<Reward> rewards;
    bool seen = false, claimed = false;
};
const Table<MailRow> MailTable{"mails", {"id PRIMARY KEY AUTOINCREMENT", "account_id REFERENCES accounts"}};

// Each "? OR" switches off the test beside it when true. For account 7 with no kind and no seen
// the values are 7, true, "", true, false, which leaves only the account to decide.
const QString Fitting = "account_id = ? AND (? OR kind = ?) AND (? OR seen = ?)";

QVariantList ValuesOf(const Mails::Filter& filter) {
    // The order must follow the five question marks in Fitting.
    return {filter.accountId, filter.kind.isEmpty(), filter.kind, !filter.seen, filter.seen.value_or(false)};
}

}  // namespace

void Mails::Send(int accountId, const Mail& mail) {
    MailTable.Insert(m_database, {0, accountId, engine::EnumName(mail.kind), mail.title, mail.content,
                                  mail.sentAt, mail.rewards, mail.seen, mail.claimed});
}

int Mails::Count(const Filter& filter) {
    return m_database.Value("SELECT COUNT(*) FROM mails WHERE " + Fitting, ValuesOf(filter)).toInt();
}

QList<EmailRecord> Mails::List(const Filter& filter, int limit, qint64 offset) {
    // Mails from one race share their time, so the id settles their order; without it a mail could
    // show up on two pages or on none. Limit and offset are appended because their question marks
    // come after those of Fitting.
    return Where(Fitting + " ORDER BY sent_at DESC, id DESC LIMIT ? OFFSET ?", ValuesOf(filter)
                                                                                   << limit << offset);
}

std::optional<EmailRecord> Mails::Find(int accountId, int id) {
    const QList<EmailRecord> found = Where("account_id = ? AND id = ?", {accountId, id});
    return found.isEmpty() ? std::nullopt : std::optional(found.first());
}

// The text becomes part of the SQL as it is. Anything that comes from a request belongs in the
// values, in the order of the question marks.
QList<EmailRecord> Mails::Where(const QString& rest, const QVariantList& values) {
    QList<EmailRecord> mails;
    for (const MailRow& mail : MailTable.Select(m_database, "WHERE " + rest, values))
        mails << EmailRecord{.claimed = mail.claimed,
                             .content = mail.content,
                             .id = mail.id,
                             .items = mail.rewards,
                             .seen = mail.seen,
                             .title = mail.title,
                             .created = UnixSeconds::Of(mail.sentAt)};
    return mails;
}

QList<Unread> Mails::UnreadOf(int accountId) {
    QList<Unread> counts;
    // The count is column 0 and the kind column 1, the order in which they are read below.
    QSqlQuery row = m_database.Run(
        "SELECT COUNT(*), kind FROM mails WHERE account_id = ? AND NOT seen GROUP BY kind", {accountId});
    while (row.next()) counts << Unread{row.value(0).toInt(), row.value(1).toString()};
    return counts;
}

void Mails::MarkRead(int accountId, int id) {
    m_database.Run("UPDATE mails SET seen = 1 WHERE account_id = ? AND id = ?", {accountId, id});
}

void Mails::MarkAllRead(int accountId, const QString& kind) {
    // An empty kind doesn't stand for all kinds here, as it does in a Filter.
    m_database.Run("UPDATE mails SET seen = 1 WHERE account_id = ? AND kind = ?", {accountId, kind});
}

void Mails::MarkClaimed(int accountId, int id) {
    // This only sets the flag; paying the rewards is up to the caller.
    m_database.Run("UPDATE mails SET claimed = 1 WHERE account_id = ? AND id = ?", {accountId, id});
}

void Mails::Delete(int accountId, int id) {
    m_database.Run("DELETE FROM mails WHERE account_id = ? AND id = ?", {accountId, id});
}

}  // namespace server
