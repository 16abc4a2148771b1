/*
 * Turns times into text in two ways: calendar dates go through Format, and remaining times are
 * split into units and put together by Join. The calendar functions take milliseconds since the
 * epoch, or UnixSeconds that are converted first. The countdowns never go below zero, but they
 * differ in how they round and in what they do with whole days.
 */
#include "base/DateTimeUtils.h"

#include <QStringList>

#include "engine/data/NumberText.h"

namespace Trovenna::DateTimeUtils {
namespace {

constexpr qint64 kMinute = 60, kHour = 60 * kMinute, kDay = 24 * kHour;

QString Format(qint64 milliseconds, const char* format) {
    return QDateTime::fromMSecsSinceEpoch(milliseconds).toString(QLatin1String(format));
}

QString Join(std::initializer_list<qint64> numbers) {
    QStringList parts;
    for (const qint64 number : numbers) parts += engine::TwoDigits(number);
    return parts.join(u':');
}

}  // namespace

QString GetDate(qint64 milliseconds) {
    return Format(milliseconds, "dd/MM/yyyy HH:mm:ss");
}

QString GetDateTimeNoSecond(qint64 milliseconds) {
    return Format(milliseconds, "dd/MM/yyyy\nHH:mm");
}

QString GetTimeNoSecond(qint64 milliseconds) {
    return Format(milliseconds, "HH:mm");
}

QString GetDateOfWeekShortString(qint64 milliseconds) {
    return Format(milliseconds, "ddd");
}

QString GetDateOfWeekLongString(qint64 milliseconds) {
    return Format(milliseconds, "dddd");
}

QString GetDateOnly(UnixSeconds time) {
    // Without this test, a missing time would be shown as a date at the start of the epoch.
    return time ? Format(time.Milliseconds(), "dd/MM/yyyy") : QStringLiteral("---");
}

QString GetDateTime(UnixSeconds time) {
    return GetDate(time.Milliseconds());
}

QString GetDateTimeNoSecond2(UnixSeconds time) {
    return Format(time.Milliseconds(), "dd/MM/yyyy HH:mm");
}

// Part seconds are cut off, and the hours are not wrapped at 24: 108000000 ms are 108000 s, shown
// as "30:00:00". A negative length counts as 0.
QString CountDownLength(qint64 milliseconds) {
    const qint64 seconds = std::max<qint64>(milliseconds, 0) / 1000;
    return Join({seconds / kHour, seconds % kHour / kMinute, seconds % kMinute});
}

QString CountDownTo(qint64 target, qint64 now) {
    return CountDownLength(target - now);
}

// The comparison also sends NaN to 0, which must not reach the cast. For example, 93784000 ms are
// 93784 s: one day, two hours, three minutes and four seconds, or "01:02:03:04".
QString ConvertMilisecondToDdHhMmSs(double milliseconds) {
    const qint64 seconds = milliseconds > 0 ? static_cast<qint64>(milliseconds) / 1000 : 0;
    return Join({seconds / kDay, seconds % kDay / kHour, seconds % kHour / kMinute, seconds % kMinute});
}

// Rounds to the nearest second where CountDownLength cuts: 1600 ms left show as 2 seconds here and
// as 1 there. With 25 hours left the text is "01:00:00", as the remainder by kDay drops the full
// day.
QString CountDownAtSync(qint64 target, qint64 now) {
    const qint64 seconds = std::max<qint64>(qRound64((target - now) / 1000.0), 0);
    return Join({seconds % kDay / kHour, seconds % kHour / kMinute, seconds % kMinute});
}

}  // namespace Trovenna::DateTimeUtils
