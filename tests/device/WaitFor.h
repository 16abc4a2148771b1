#pragma once

#include <QCoreApplication>
#include <QDeadlineTimer>
#include <QTimer>

/// Lets the event loop run until the condition holds; false when it doesn't within some seconds.
template <class Condition>
bool WaitFor(Condition&& holds) {
    QTimer glance;  // other threads change things without waking this one
    glance.start(5);
    const QDeadlineTimer deadline(10'000);
    while (!holds()) {
        if (deadline.hasExpired()) return false;
        QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
    }
    return true;
}
