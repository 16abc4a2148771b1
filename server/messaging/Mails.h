#pragma once

#include <optional>

#include "api/records/MailRecords.h"
#include "server/state/Database.h"

namespace server {

struct Mail {
    Trovenna::EmailType kind{};
    QString title;
    QString content;  // "[[Unix seconds]]" in it is shown as a local date
    qint64 sentAt = 0;
    QList<Trovenna::Reward> rewards;
    bool seen = false;
    bool claimed = false;
};

/// The players' mailboxes. Everything names the account, so nobody reaches another's mail.
class Mails {
public:
    explicit Mails(Database& database) : m_database(database) {}

    void Send(int accountId, const Mail& mail);

    struct Filter {
        int accountId = 0;
        QString kind;  // empty: all
        std::optional<bool> seen;
    };
    int Count(const Filter& filter);
    QList<Trovenna::EmailRecord> List(const Filter& filter, int limit, qint64 offset);  // the newest first
    std::optional<Trovenna::EmailRecord> Find(int accountId, int id);
    QList<Trovenna::Unread> UnreadOf(int accountId);  // without the kinds that have none

    void MarkRead(int accountId, int id);
    void MarkAllRead(int accountId, const QString& kind);
    void MarkClaimed(int accountId, int id);
    void Delete(int accountId, int id);

private:
    QList<Trovenna::EmailRecord> Where(const QString& rest, const QVariantList& values);

    Database& m_database;
};

}  // namespace server
