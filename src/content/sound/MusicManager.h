#pragma once

#include <memory>

#include "base/DSingleton.h"

namespace Trovenna {
using namespace engine;

/// Sounds that a scene's own objects make: see MusicUI and PlayOnAwake. It knows only on and off, and keeps
/// that apart from the volumes of UISoundManager.
class MusicManager : public DSingleton<MusicManager> {
public:
    double MusicVolume() const;  ///< 1 or 0
    void SetMusicVolume(double volume);

    const std::unique_ptr<AudioSource> effectSource = Device().audio->CreateSource();
    const std::unique_ptr<AudioSource> musicSource = Device().audio->CreateSource();
};

}  // namespace Trovenna
