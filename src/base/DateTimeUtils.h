#pragma once

#include <QDateTime>
#include <QString>

#include "engine/data/UnixSeconds.h"

/// Dates in the device's time zone, and the time left until something happens.
namespace Trovenna::DateTimeUtils {
using engine::UnixSeconds;

QString GetDate(qint64 milliseconds);                   // 31/12/2024 09:30:00
QString GetDateTimeNoSecond(qint64 milliseconds);       // the date above the time
QString GetTimeNoSecond(qint64 milliseconds);           // 09:30
QString GetDateOfWeekShortString(qint64 milliseconds);  // Tue
QString GetDateOfWeekLongString(qint64 milliseconds);   // Tuesday

QString GetDateOnly(UnixSeconds time);           // 31/12/2024, "---" for none
QString GetDateTime(UnixSeconds time);           // 31/12/2024 09:30:00
QString GetDateTimeNoSecond2(UnixSeconds time);  // 31/12/2024 09:30

/// Hours, minutes and seconds; a day and more counts as hours: "30:00:00".
QString CountDownLength(qint64 milliseconds);
/// The same until a Unix time in milliseconds.
QString CountDownTo(qint64 target, qint64 now);
/// Days, hours, minutes and seconds.
QString ConvertMilisecondToDdHhMmSs(double milliseconds);
/// Hours, minutes and seconds until a Unix time in milliseconds; whole days aren't shown.
QString CountDownAtSync(qint64 target, qint64 now = QDateTime::currentMSecsSinceEpoch());

}  // namespace Trovenna::DateTimeUtils
