#include "engine/device/qt/SoundThread.h"

#include <QElapsedTimer>

#include "engine/device/qt/Speaker.h"

namespace engine {
namespace {

/// After a longer pause the machine slept or the process stood still: the sounds go on from now.
constexpr qint64 LongestStep = 1000;  // milliseconds

}  // namespace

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
    Speaker speaker;
    QElapsedTimer sinceStep;
    sinceStep.start();
    while (!isInterruptionRequested()) {
        const bool isAudible = m_mixer.WaitForSound(std::chrono::milliseconds(50));
        const qint64 passed = std::min(sinceStep.restart(), LongestStep);
        if (isAudible && speaker.IsThere()) {
            speaker.Play(m_mixer);
        } else {
            speaker.Rest();
            m_mixer.Read(int(passed * OggClip::Rate / 1000));
        }
        msleep(10);
    }
}

}  // namespace engine
