#pragma once

#include <atomic>

#include "engine/device/Audio.h"
#include "engine/device/qt/OggClip.h"

namespace engine {

/// A clip that is being played. The game steers it from the main thread while the mixer takes its samples.
class Sound {
public:
    Sound(const QString& clip, bool loop, double volume);

    void Pause() { Change(AudioSource::Playing, AudioSource::Paused); }
    void Resume() { Change(AudioSource::Paused, AudioSource::Playing); }
    void Stop() { m_state = AudioSource::Stopped; }
    AudioSource::State State() const { return m_state; }
    void SetVolume(double volume) { m_volume = float(volume); }

    bool IsAudible() const { return State() == AudioSource::Playing && (m_volume > 0 || m_lastVolume > 0); }

    /// Adds the next stereo samples to those that are there already.
    void AddTo(float* samples, int count);

private:
    void Change(AudioSource::State from, AudioSource::State to) { m_state.compare_exchange_strong(from, to); }
    int Read(float* samples, int count);

    OggClip m_clip;
    const bool m_loop;
    std::atomic<AudioSource::State> m_state;
    std::atomic<float> m_volume;
    float m_lastVolume;  ///< that of the samples taken last; for the mixer's thread
};

}  // namespace engine
