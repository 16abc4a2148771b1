/*
 * Checks the texts for dates and countdowns. The dates run in a fixed time zone, so the results
 * don't depend on the machine, while the countdowns work on plain lengths in milliseconds and need
 * no zone.
 */
#include "base/DateTimeUtils.h"

#include <gtest/gtest.h>

#include "support/TimeZone.h"

using namespace Trovenna;
using engine::UnixSeconds;

class Dates : public testing::Test {
protected:
    static constexpr qint64 kTime = 1735605000;  // 2024-12-31 00:30:00 UTC

private:
    // Tokyo is nine hours ahead of UTC, so 00:30 becomes 09:30 on the same day. As a member, the
    // zone is set before the test's body runs.
    const TimeZone m_zone{"Asia/Tokyo"};
};

TEST_F(Dates, AreWrittenInTheTimeZoneOfTheDevice) {
    // Plain numbers are taken as milliseconds, hence the factor of 1000, while UnixSeconds carries
    // its unit in its type.
    EXPECT_EQ(DateTimeUtils::GetDate(kTime * 1000), "31/12/2024 09:30:00");
    EXPECT_EQ(DateTimeUtils::GetDateTimeNoSecond(kTime * 1000), "31/12/2024\n09:30");
    EXPECT_EQ(DateTimeUtils::GetTimeNoSecond(kTime * 1000), "09:30");
    EXPECT_EQ(DateTimeUtils::GetDateOfWeekShortString(kTime * 1000), "Tue");
    EXPECT_EQ(DateTimeUtils::GetDateOnly(UnixSeconds(kTime)), "31/12/2024");
    EXPECT_EQ(DateTimeUtils::GetDateOfWeekLongString(kTime * 1000), "Tuesday");
    // A time that was not set shows dashes instead of a date.
    EXPECT_EQ(DateTimeUtils::GetDateOnly({}), "---");
    EXPECT_EQ(DateTimeUtils::GetDateTime(UnixSeconds(kTime)), "31/12/2024 09:30:00");
    EXPECT_EQ(DateTimeUtils::GetDateTimeNoSecond2(UnixSeconds(kTime)), "31/12/2024 09:30");
}

TEST(CountDown, CountsADayAsHours) {
    // 90,000,000 ms are 25 hours, and the hours run on past 24. Parts of a second are cut off, so
    // 3,661,999 ms show as 3661 seconds, and a negative length shows as zero.
    EXPECT_EQ(DateTimeUtils::CountDownLength(90'000'000), "25:00:00");
    EXPECT_EQ(DateTimeUtils::CountDownLength(3'661'999), "01:01:01");
    EXPECT_EQ(DateTimeUtils::CountDownLength(999), "00:00:00");
    EXPECT_EQ(DateTimeUtils::CountDownLength(-5000), "00:00:00");
}

TEST(CountDown, ShowsDaysWhereThereIsRoom) {
    EXPECT_EQ(DateTimeUtils::ConvertMilisecondToDdHhMmSs(90'061'000), "01:01:01:01");
    EXPECT_EQ(DateTimeUtils::ConvertMilisecondToDdHhMmSs(-1), "00:00:00:00");
}

TEST(CountDown, ToATimeLeavesOutWholeDays) {
    constexpr qint64 hour = 3'600'000;
    // Of 25 hours only the one beyond the whole day is shown. This countdown rounds to the nearest
    // second: 61,499 ms give 61 seconds and 61,500 give 62. A time already past gives zero.
    EXPECT_EQ(DateTimeUtils::CountDownAtSync(25 * hour, 0), "01:00:00");
    EXPECT_EQ(DateTimeUtils::CountDownAtSync(61'499, 0), "00:01:01");
    EXPECT_EQ(DateTimeUtils::CountDownAtSync(61'500, 0), "00:01:02");
    EXPECT_EQ(DateTimeUtils::CountDownAtSync(0, 5000), "00:00:00");
}
