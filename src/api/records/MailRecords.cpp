/*
 * Lists the mail structs for description, with PushMessage from PushRecords.h among them, hence
 * the second include.
 */
#include "api/records/MailRecords.h"

#include "api/records/PushRecords.h"
#include "engine/data/DescribeRecords.h"

using namespace Trovenna;
DESCRIBE_RECORDS(Reward, EmailRecord, MailBoxData, MailBoxResponse, Unread, MailBoxUnread, FCMResponse,
                 NotificationData, WarningNotificationData, WarningNotificationResponse, PushMessage)
