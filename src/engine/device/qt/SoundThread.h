#pragma once

#include <QThread>

#include "engine/device/qt/Mixer.h"

namespace engine {

/// The thread that sounds come from: opening a device may take long, and music goes on while the game is
/// busy. Where there is no device, or nothing to be heard, the sounds move on all the same.
class SoundThread : public QThread {
public:
    ~SoundThread() override;

    /// Starts a clip; the thread itself starts with the first one.
    std::shared_ptr<Sound> Play(const QString& clip, bool loop, double volume);
    void SetSuspended(bool suspended) { m_mixer.SetSuspended(suspended); }

protected:
    void run() override;

private:
    Mixer m_mixer;
};

}  // namespace engine
