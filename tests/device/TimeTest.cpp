/*
 * Checks, with real timers and threads, that a dropped alarm stays silent and that background work
 * reports back to the thread that asked for it.
 */
#include <gtest/gtest.h>

#include <QThread>

#include "WaitFor.h"
#include "engine/device/qt/QtBackground.h"
#include "engine/device/qt/SystemTime.h"

TEST(TimeTest, AnAlarmRingsUnlessItIsLetGo) {
    engine::SystemTime time;
    QStringList rung;
    auto first = time.SetAlarm(0.001, [&] { rung << "first"; });
    const auto second = time.SetAlarm(0.002, [&] { rung << "second"; });
    // This alarm is due first, so it would head the list if dropping its handle didn't stop it.
    first.reset();
    EXPECT_TRUE(WaitFor([&] { return !rung.isEmpty(); }));
    EXPECT_EQ(rung, QStringList("second"));
}

TEST(BackgroundTest, WorkIsDoneElsewhereAndToldHere) {
    const QThread* const here = QThread::currentThread();
    // Starts as the test's own thread, so work that never runs fails the check.
    const QThread *worker = here, *told = nullptr;
    engine::QtBackground background;
    background.Run([&] { worker = QThread::currentThread(); }, [&] { told = QThread::currentThread(); });
    EXPECT_TRUE(WaitFor([&] { return told != nullptr; }));
    EXPECT_NE(worker, here);
    EXPECT_EQ(told, here);
}
