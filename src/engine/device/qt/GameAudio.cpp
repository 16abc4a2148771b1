/*
 * Hands out sound sources that all play through one shared sound thread. A source keeps a handle
 * to the sounds it has started, so pausing, resuming, stopping and the volume reach the main clip
 * and the effects alike, while its state is that of the main clip alone.
 */
#include "engine/device/qt/GameAudio.h"

#include <QFile>
#include <vector>

#include "engine/device/qt/SoundThread.h"

namespace engine {
namespace {

class GameAudioSource : public AudioSource {
public:
    explicit GameAudioSource(std::shared_ptr<SoundThread> thread) : m_thread(std::move(thread)) {}
    // The sounds are shared with others, so letting go of the handles alone need not silence them.
    ~GameAudioSource() override { Stop(); }

    void Play(const QString& clip, bool loop) override {
        // Only the former main clip gives way; effects started by PlayOnce go on.
        if (m_clip) m_clip->Stop();
        m_clip = Start(clip, loop);
    }
    void PlayOnce(const QString& clip) override { Start(clip, false); }

    void Pause() override {
        for (const auto& sound : m_sounds) sound->Pause();
    }
    void Resume() override {
        for (const auto& sound : m_sounds) sound->Resume();
    }
    void Stop() override {
        for (const auto& sound : m_sounds) sound->Stop();
    }
    State GetState() const override { return m_clip ? m_clip->State() : Stopped; }

    void SetVolume(double volume) override {
        m_volume = volume;
        for (const auto& sound : m_sounds) sound->SetVolume(volume);
    }
    double Volume() const override { return m_volume; }

private:
    std::shared_ptr<Sound> Start(const QString& clip, bool loop) {
        // Sounds that have ended are cleared out here, at the next start, so the list doesn't grow
        // with each effect. The main clip has its own handle and can still be asked for its state
        // after it has left the list.
        std::erase_if(m_sounds, [](const auto& sound) { return sound->State() == Stopped; });
        return m_sounds.emplace_back(m_thread->Play(clip, loop, m_volume));
    }

    std::shared_ptr<SoundThread> m_thread;
    std::shared_ptr<Sound> m_clip;                 ///< the one that the source is about
    std::vector<std::shared_ptr<Sound>> m_sounds;  ///< the clip and the short effects over it
    double m_volume = 1;
};

}  // namespace

GameAudio::GameAudio() : m_thread(std::make_shared<SoundThread>()) {
    // On a machine without sound cards only a sound server can play, and the cards' library would fill the
    // log.
    const char* const drivers = "ALSOFT_DRIVERS";
    // This has to happen before the first sound opens the device. A value that is already in the
    // environment is kept.
    if (!QFile::exists("/dev/snd") && !qEnvironmentVariableIsSet(drivers)) qputenv(drivers, "pipewire,pulse");
}

std::unique_ptr<AudioSource> GameAudio::CreateSource() {
    return std::make_unique<GameAudioSource>(m_thread);
}

void GameAudio::SetSuspended(bool suspended) {
    m_thread->SetSuspended(suspended);
}

}  // namespace engine
