#pragma once

#include <QObject>
#include <QThreadPool>

#include "engine/device/Background.h"

namespace engine {

/// One thread for all work, so that several large pictures don't fill the memory together.
class QtBackground : public Background {
public:
    QtBackground() { m_thread.setMaxThreadCount(1); }
    ~QtBackground() override { m_thread.clear(); }

    void Run(std::function<void()> work, std::function<void()> done) override;

private:
    QObject m_home;        ///< what is done after it has gone is dropped
    QThreadPool m_thread;  ///< its end waits for the work that has begun
};

}  // namespace engine
