#include "content/sound/MusicManager.h"

namespace Trovenna {

namespace {

const QString MUSIC_KEY = "Music";

// As the mixer takes them, in decibels.
constexpr double On = 1;
constexpr double Off = -80;

}  // namespace

double MusicManager::MusicVolume() const {
    return Device().preferences->GetNumber(MUSIC_KEY, On) > 0 ? 1 : 0;
}

void MusicManager::SetMusicVolume(double volume) {
    musicSource->SetVolume(volume > 0 ? 1 : 0);
    Device().preferences->Set(MUSIC_KEY, volume > 0 ? On : Off);
}

}  // namespace Trovenna
