#pragma once

#include "api/records/MailRecords.h"

namespace Trovenna {

/// One mail as the mailbox shows it.
struct Email {
    explicit Email(const EmailRecord& record);
    /// One that the game writes itself: it has no rewards and no time.
    Email(int id, const QString& icon, const QString& title, const QString& content, bool isRead,
          bool isClaimReward);

    int Id;
    QString Icon;  ///< the server sends none
    QString Title;
    QString Content;  ///< each "[[Unix time]]" in it has become a local date
    bool IsRead;
    bool IsClaimReward;
    QList<Reward> Items;
    QString CreateTime;

    bool HasReward() const { return !Items.isEmpty(); }
    void MarkRead() { IsRead = true; }
    void ClaimReward();
};

}  // namespace Trovenna
