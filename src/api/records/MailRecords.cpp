#include "api/records/MailRecords.h"

#include "engine/data/DescribeRecords.h"

using namespace Trovenna;
DESCRIBE_RECORDS(Reward, EmailRecord, MailBoxData, MailBoxResponse, Unread, MailBoxUnread, FCMResponse,
                 NotificationData, WarningNotificationData, WarningNotificationResponse)
