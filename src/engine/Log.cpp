/*
 * Passes each line to the listener, or to Qt's log when none is set; drops it while logging is
 * off.
 */
#include "engine/Log.h"

#include <QDebug>
#include <atomic>
#include <mutex>

namespace engine {
namespace {

std::atomic<bool> s_enabled = true;
std::mutex s_lock;
Log::Listener s_listener;

}  // namespace

void Log::SetEnabled(bool enabled) {
    s_enabled = enabled;
}

void Log::SetListener(Listener listener) {
    const std::scoped_lock guard(s_lock);
    s_listener = std::move(listener);
}

void Log::Write(Level level, const QString& text) {
    if (!s_enabled) return;
    // Copied under the lock, called without it: a listener that logs or calls SetListener itself
    // would otherwise deadlock.
    Listener listener;
    {
        const std::scoped_lock guard(s_lock);
        listener = s_listener;
    }
    if (listener)
        listener(level, text);
    else if (level == Info)
        qInfo().noquote() << text;
    else
        qWarning().noquote() << text;
}

}  // namespace engine
