#include "engine/device/qt/Sound.h"

#include <algorithm>

namespace engine {

Sound::Sound(const QString& clip, bool loop, double volume)
    : m_clip(clip),
      m_loop(loop),
      m_state(m_clip.IsValid() ? AudioSource::Playing : AudioSource::Stopped),
      m_volume(float(volume)),
      m_lastVolume(m_volume) {}

void Sound::AddTo(float* samples, int count) {
    constexpr int PieceSize = 256;
    float piece[2 * PieceSize];
    while (count > 0 && m_state == AudioSource::Playing) {
        const int size = Read(piece, std::min(count, PieceSize));

        // The volume glides to its new value; a jump would be heard as a click.
        const float from = m_lastVolume, to = m_volume;
        for (int i = 0; i < 2 * size; ++i)
            samples[i] += piece[i] * (from + (to - from) * float(i) / (2 * size));
        m_lastVolume = to;

        samples += 2 * size;
        count -= size;
    }
}

/// A looping clip goes on from its start without a gap; one that has ended stops.
int Sound::Read(float* samples, int count) {
    int size = m_clip.Read(samples, count);
    if (size < count && m_loop) {
        m_clip.Rewind();
        size += m_clip.Read(samples + 2 * size, count - size);
    }
    if (size == 0) Change(AudioSource::Playing, AudioSource::Stopped);
    return size;
}

}  // namespace engine
