#pragma once

#include <AL/al.h>
#include <AL/alc.h>

#include <vector>

#include "engine/device/qt/Mixer.h"

namespace engine {

/// The machine's sound device, over OpenAL.
class Speaker {
public:
    Speaker();
    ~Speaker();
    Speaker(const Speaker&) = delete;

    bool IsThere() const;  ///< false on a machine without a device, and after it was unplugged

    void Play(Mixer& mixer);  ///< takes what is needed for the next moment
    void Rest();              ///< plays what it still has; then the device sleeps until there is more

private:
    void TakeBackBuffers();
    bool IsPlaying() const;

    ALCdevice* m_device;
    ALCcontext* m_context = nullptr;
    ALuint m_source = 0;
    std::vector<ALuint> m_freeBuffers;
};

}  // namespace engine
