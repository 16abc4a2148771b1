#pragma once

#include <QMap>

#include "api/records/MailRecords.h"

namespace Trovenna {

/// What the push service brings to a device.
struct PushMessage {
    QString priority;
    QMap<QString, QString> data;    // its "priority" counts before the message's own
    NotificationData notification;  // without title and body there is nothing to show
};

}  // namespace Trovenna
