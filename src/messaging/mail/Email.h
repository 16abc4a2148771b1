#pragma once

#include "api/records/MailRecords.h"

namespace Trovenna {

/// One mail as the mailbox shows it.
struct Email {
    explicit Email(const EmailRecord& record);

    int Id;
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
