/*
 * Holds a page of mails with their attached rewards, the unread counts, and the notices shown on a
 * device. PushRecords.h builds on NotificationData.
 */
#pragma once

#include <QList>
#include <QString>

#include "api/records/CommonRecords.h"

// The mailbox, and the notices that are pushed to the device.
namespace Trovenna {

enum class EmailType { EVENT, RACE, SYSTEM };

struct Reward {
    int amount = 0;
    QString item_type;  // a currency
};

struct EmailRecord {
    // Separate from seen, so a mail can be read while its items are still unclaimed.
    bool claimed = false;
    QString content;
    int id = 0;
    QList<Reward> items;
    bool seen = false;
    QString title;
    UnixSeconds created;
};

struct MailBoxData {
    QList<EmailRecord> records;
    int limit = 0;
    int page = 0;
    int total = 0;
    int total_page = 0;
};

struct MailBoxResponse {
    int code = 0;
    MailBoxData data;
};

struct Unread {
    int unread_number = 0;
    QString notification_type;  // an EmailType
};

struct MailBoxUnread {
    int code = 0;
    // A list directly under data, with no page around it; each entry counts one type.
    QList<Unread> data;
};

// Push messages

struct FCMResponse {
    int code = 0;
    QString data;
};

struct NotificationData {
    int id = 0;
    QString title;
    QString body;
};

struct WarningNotificationData {
    int id = 0;
    // The underscore is needed because template is a C++ keyword.
    NotificationData template_;
    QString type;
    QString status;
    QString priority;
};

struct WarningNotificationResponse {
    int code = 0;
    QList<WarningNotificationData> data;
};

}  // namespace Trovenna
