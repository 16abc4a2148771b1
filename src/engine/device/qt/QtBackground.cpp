/*
 * Runs work on the pool's thread, then queues what follows to the home object's thread.
 */
#include "engine/device/qt/QtBackground.h"

namespace engine {

void QtBackground::Run(std::function<void()> work, std::function<void()> done) {
    m_thread.start([this, work = std::move(work), done = std::move(done)] {
        work();
        QMetaObject::invokeMethod(&m_home, done, Qt::QueuedConnection);
    });
}

}  // namespace engine
