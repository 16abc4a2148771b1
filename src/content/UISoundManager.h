#pragma once

#include <memory>

#include "base/DSingleton.h"
#include "content/DataAsset.h"
#include "content/sound/AudioConfig.h"

namespace Trovenna {
using namespace engine;

/// All music and effect sounds of the game, by name. Nothing is heard until the player has set the volumes,
/// which the preferences keep as "KeyMusic" and "Sound".
class UISoundManager : public DSingleton<UISoundManager> {
public:
    explicit UISoundManager(const Json& sounds = DataAsset::Load("Sounds"));

    void OnChangeVolume();                   ///< the player has set other volumes
    void StopSound(bool sound, bool music);  ///< the effects end, the music pauses
    void ResumeSound() { m_auMusic->Resume(); }

    // Effects: "click", "noti".
    void SoundClick(const QString& name);
    QString SoundPLay(const QString& name) const;  ///< the clip of an effect or of a screen's music, or none

    /// Cross-fades to the music of another screen: "Menu", "Race", "Rank", "Profile" or "Login".
    void SwichMusic(const QString& name);

    // A race, in pieces: "Intro", "Intro-loop", "InGame", "InGame-loop", "InGameTension", "Win".
    void InitBMGByFieldType(bool isSpecialRace, const QString& fieldType, const QString& musicCode);
    void PlayInGameMusic(const QString& name, bool loop);
    void PlayCountDownMusic(const QString& name);     ///< "Count3", "Count2", "Count1"
    QString GetAudioClip(const QString& name) const;  ///< a piece of the current race music, or none

    void OnStarted() override;
    void OnUpdate() override;

private:
    AudioConfigList RaceMusic(bool isSpecialRace, bool isDirt, int set) const;
    void PlayPiece(const AudioConfig& piece, bool loop);
    void FadeMusicIn();

    AudioConfigList m_audioConfig;
    DictionaryBGM normalTurfBGMConfig;
    DictionaryBGM normalDirtBGMConfig;
    AudioConfigList specialTurfBGMConfig;
    AudioConfigList specialDirtBGMConfig;
    AudioConfigList specialRandomBGMConfig;  ///< the other music of special races on any ground
    AudioConfigList countDownBGMConfig;

    std::unique_ptr<AudioSource> m_auMusic = Device().audio->CreateSource();
    std::unique_ptr<AudioSource> m_auSound = Device().audio->CreateSource();
    AudioConfigList _currentBGMConfig;
    QString _currentMusic;  ///< the race or countdown piece started last; none under a screen's music
    Tween m_fade;
};

}  // namespace Trovenna
