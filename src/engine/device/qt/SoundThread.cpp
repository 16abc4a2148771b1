/*
 * Runs the loop that has the speaker play what the mixer holds, with a pause of 10 ms in each
 * turn.
 */
#include "engine/device/qt/SoundThread.h"

#include <QElapsedTimer>

#include "engine/device/qt/Speaker.h"

namespace engine {

SoundThread::~SoundThread() {
    requestInterruption();
    wait();
}

std::shared_ptr<Sound> SoundThread::Play(const QString& clip, bool loop, double volume) {
    auto sound = std::make_shared<Sound>(clip, loop, volume);
    m_mixer.Add(sound);
    if (!isRunning()) start();
    return sound;
}

void SoundThread::run() {
    // Lives in run, so that the device is opened, used and closed on this thread.
    Speaker speaker;
    QElapsedTimer sinceStep;
    sinceStep.start();
    while (!isInterruptionRequested()) {
        const bool isAudible = m_mixer.WaitForSound(std::chrono::milliseconds(50));
        // Restarted in each turn, also after playing, so that PassOver never skips time that was
        // heard.
        const std::chrono::milliseconds passed(sinceStep.restart());
        if (isAudible && speaker.IsThere()) {
            speaker.Play(m_mixer);
        } else {
            speaker.Rest();
            m_mixer.PassOver(passed);
        }
        msleep(10);
    }
}

}  // namespace engine
