/*
 * Adds up the sounds that are on into one stream of 16-bit stereo. One lock guards the list, so a
 * thread may add sounds while another reads.
 */
#include "engine/device/qt/Mixer.h"

#include <algorithm>

namespace engine {

void Mixer::Add(std::shared_ptr<Sound> sound) {
    const std::scoped_lock guard(m_lock);
    m_sounds.push_back(std::move(sound));
    m_added.notify_one();
}

std::vector<qint16> Mixer::Read(int count) {
    std::vector<float> sum(2 * count);
    if (!m_isSuspended) {
        const std::scoped_lock guard(m_lock);
        for (const auto& sound : m_sounds) sound->AddTo(sum.data(), count);
        std::erase_if(m_sounds, [](const auto& sound) { return sound->State() == AudioSource::Stopped; });
    }
    std::vector<qint16> samples(sum.size());
    // Sums beyond full volume are cut: 0.8 and 0.6 make 1.4, which becomes 32767 instead of
    // overflowing.
    std::transform(sum.begin(), sum.end(), samples.begin(),
                   [](float value) { return qint16(std::clamp(value, -1.0f, 1.0f) * 32767); });
    return samples;
}

void Mixer::PassOver(std::chrono::milliseconds passed) {
    constexpr std::chrono::milliseconds Longest(1000);
    // Reading moves the sounds on, so the result is simply dropped: 250 ms are 8000 stereo
    // samples, and a pause of a minute counts as 32000.
    Read(int(std::min(passed, Longest).count() * OggClip::Rate / 1000));
}

bool Mixer::WaitForSound(std::chrono::milliseconds atMost) {
    std::unique_lock guard(m_lock);
    return m_added.wait_for(guard, atMost, [this] {
        return !m_isSuspended && std::any_of(m_sounds.begin(), m_sounds.end(),
                                             [](const auto& sound) { return sound->IsAudible(); });
    });
}

}  // namespace engine
