#pragma once

#include <QString>
#include <memory>

namespace engine {

/// One source of sound, playing one clip at a time. A clip is named by its resource path.
class AudioSource {
public:
    enum State { Stopped, Playing, Paused };

    virtual ~AudioSource() = default;

    virtual void Play(const QString& clip, bool loop) = 0;  ///< from its start
    /// A short effect, over whatever plays; Stop ends it too.
    virtual void PlayOnce(const QString& clip) = 0;
    virtual void Pause() = 0;
    virtual void Resume() = 0;
    virtual void Stop() = 0;
    virtual State GetState() const = 0;  ///< a clip that came to its end is Stopped, a paused one is not

    virtual void SetVolume(double volume) = 0;  ///< 0 to 1
    virtual double Volume() const = 0;
};

class Audio {
public:
    virtual ~Audio() = default;
    virtual std::unique_ptr<AudioSource> CreateSource() = 0;
    /// While the game is in the background: all sources stand still.
    virtual void SetSuspended(bool suspended) = 0;
};

}  // namespace engine
