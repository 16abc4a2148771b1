#pragma once

#include "engine/device/Audio.h"

namespace engine {

class SoundThread;

/// The game's sounds, mixed by the game itself. The sound device is opened with the first one. Clips are Ogg
/// Vorbis, from the resources.
class GameAudio : public Audio {
public:
    GameAudio();

    std::unique_ptr<AudioSource> CreateSource() override;
    void SetSuspended(bool suspended) override;

private:
    std::shared_ptr<SoundThread> m_thread;
};

}  // namespace engine
