#include <gtest/gtest.h>

#include "WaitFor.h"
#include "engine/device/qt/SystemTime.h"

TEST(TimeTest, AnAlarmRingsUnlessItIsLetGo) {
    engine::SystemTime time;
    QStringList rung;
    auto first = time.SetAlarm(0.001, [&] { rung << "first"; });
    const auto second = time.SetAlarm(0.002, [&] { rung << "second"; });
    first.reset();
    EXPECT_TRUE(WaitFor([&] { return !rung.isEmpty(); }));
    EXPECT_EQ(rung, QStringList("second"));
}
