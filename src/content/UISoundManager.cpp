/*
 * Keeps one audio source for music and one for effects, and finds clips by name in tables read
 * from JSON. InitBMGByFieldType has to run before PlayInGameMusic, as it picks the list in which
 * race pieces are looked up. PlayPiece notes what it starts in _currentMusic; OnUpdate reads that
 * to go on with the loop when an opening piece ends. Screen music arrives through a fade out and a
 * fade in, which share m_fade with the race pieces that cut them short.
 */
#include "content/UISoundManager.h"

#include <QRandomGenerator>

#include "base/Broadcast.h"
#include "engine/Log.h"
#include "engine/controls/Selectable.h"

namespace Trovenna {

using namespace DataAsset;

namespace {

// Each half of a cross-fade takes this long, so a whole switch lasts two seconds.
constexpr double FadeSeconds = 1;

AudioConfigList ToSounds(const Json& list) {
    return ToList(list, [](const Json& sound) {
        return AudioConfig{sound["m_name"].ToText(), ToClip(sound["m_clip"])};
    });
}

// The JSON keys are numbers as text: "0" and "1" become the sets 0 and 1.
DictionaryBGM ToSets(const Json& table) {
    DictionaryBGM sets;
    for (const Json::Member& set : table.Members())
        sets[set.key.toInt()] = ToSounds(set.value["audioConfig"]);
    return sets;
}

// The first match wins. The pointer leads into the given list, so it holds only while that list
// stays unchanged.
const AudioConfig* Find(const AudioConfigList& sounds, const QString& name) {
    const auto found = std::find_if(sounds.begin(), sounds.end(),
                                    [&](const AudioConfig& sound) { return sound.m_name == name; });
    return found == sounds.end() ? nullptr : &*found;
}

double MusicVolume() {
    return Device().preferences->GetNumber("KeyMusic");
}
double SoundVolume() {
    return Device().preferences->GetNumber("Sound");
}

/// Codes end in _1 or _2 for the sets 0 and 1. Without a code it's one of them by chance.
int SetNumber(const QString& musicCode) {
    if (musicCode.isEmpty()) return QRandomGenerator::global()->bounded(2);
    // "Turf_2" gives "2" and so set 1; a bare "2" gives the same. Text that is no number becomes 0
    // and then -1, which RaceMusic has to cope with.
    return musicCode.section(u'_', musicCode.contains(u'_') ? 1 : 0).toInt() - 1;
}

}  // namespace

UISoundManager::UISoundManager(const Json& sounds)
    : m_audioConfig(ToSounds(sounds["m_audioConfig"])),
      normalTurfBGMConfig(ToSets(sounds["normalTurfBGMConfig"])),
      normalDirtBGMConfig(ToSets(sounds["normalDirtBGMConfig"])),
      specialTurfBGMConfig(ToSounds(sounds["specialTurfBGMConfig"])),
      specialDirtBGMConfig(ToSounds(sounds["specialDirtBGMConfig"])),
      specialRandomBGMConfig(ToSounds(sounds["specialRandomBGMConfig"])),
      countDownBGMConfig(ToSounds(sounds["countDownBGMConfig"])) {}

void UISoundManager::OnStarted() {
    OnChangeVolume();
    // Comes after OnChangeVolume because it overrides the volumes from the preferences.
    if (Broadcast::Is(Broadcast::Alone)) {
        m_auMusic->SetVolume(1);
        m_auSound->SetVolume(1);
    }
    Signals::Get<OnControlPressed>().AddListener(this, [this](Selectable*) { SoundClick("click"); });
}

void UISoundManager::OnUpdate() {
    if (m_auMusic->GetState() != AudioSource::Stopped) return;
    // The new name ends in "-loop", so this doesn't match again once the loop has started.
    if (_currentMusic == "Intro" || _currentMusic == "InGame") PlayInGameMusic(_currentMusic + "-loop", true);
}

// A fade that is running goes on writing the music's volume after this. The fade in reads the
// preference at each step and so still ends at the new value.
void UISoundManager::OnChangeVolume() {
    m_auMusic->SetVolume(MusicVolume());
    m_auSound->SetVolume(SoundVolume());
}

void UISoundManager::StopSound(bool sound, bool music) {
    if (sound) m_auSound->Stop();
    if (music) m_auMusic->Pause();
}

void UISoundManager::SoundClick(const QString& name) {
    if (const QString clip = SoundPLay(name); !clip.isEmpty()) m_auSound->PlayOnce(clip);
}

QString UISoundManager::SoundPLay(const QString& name) const {
    // Searched from the back: of two entries with one name the later counts, while Find takes the
    // earlier.
    const auto found = std::find_if(m_audioConfig.rbegin(), m_audioConfig.rend(),
                                    [&](const AudioConfig& sound) { return sound.m_name == name; });
    return found == m_audioConfig.rend() ? QString() : found->m_clip;
}

void UISoundManager::SwichMusic(const QString& name) {
    const QString clip = SoundPLay(name);
    // An unknown name leaves the present music and its fade as they are.
    if (clip.isEmpty()) return;
    m_fade.Kill();
    // Starts from the volume of this moment, so a switch in the middle of a fade makes no jump:
    // from 0.3 it goes down to 0.
    m_fade = Tween::Number(m_auMusic->Volume(), 0, FadeSeconds,
                           [this](double volume) { m_auMusic->SetVolume(volume); });
    // The clip is captured by value, since this call has long returned when the fade ends.
    m_fade.For(this).OnComplete([this, clip] {
        m_auMusic->Play(clip, true);
        // Without this, a race piece of the same name would later count as already playing and not
        // start.
        _currentMusic.clear();
        FadeMusicIn();
    });
}

void UISoundManager::FadeMusicIn() {
    // To the volume as it is set by then: the player may be changing it.
    m_fade =
        Tween::Number(0, 1, FadeSeconds, [this](double part) { m_auMusic->SetVolume(MusicVolume() * part); });
    m_fade.For(this);
}

void UISoundManager::InitBMGByFieldType(bool isSpecialRace, const QString& fieldType,
                                        const QString& musicCode) {
    Log::Line("BGM: " + musicCode);
    // An empty code is drawn by lot once, here. The list is kept, so the pieces of one race come
    // from the same set.
    _currentBGMConfig = RaceMusic(isSpecialRace, fieldType == "DIRT", SetNumber(musicCode));
}

// In special races only set 0 follows the ground: code _1 gives the turf or dirt list, _2 the
// shared one. In normal races a set that isn't there, such as 4 or -1, falls back to set 0, and to
// an empty list if that is missing too.
AudioConfigList UISoundManager::RaceMusic(bool isSpecialRace, bool isDirt, int set) const {
    if (isSpecialRace && set != 0) return specialRandomBGMConfig;
    if (isSpecialRace) return isDirt ? specialDirtBGMConfig : specialTurfBGMConfig;
    const DictionaryBGM& sets = isDirt ? normalDirtBGMConfig : normalTurfBGMConfig;
    return sets.value(set, sets.value(0));  // the server may name music that this version doesn't have
}

QString UISoundManager::GetAudioClip(const QString& name) const {
    const AudioConfig* piece = Find(_currentBGMConfig, name);
    return piece ? piece->m_clip : QString();
}

void UISoundManager::PlayInGameMusic(const QString& name, bool loop) {
    if (name == _currentMusic) {
        Log::Line("BGM return - " + name);
    } else if (const AudioConfig* piece = Find(_currentBGMConfig, name)) {
        PlayPiece(*piece, loop);
    } else if (name == "Intro" || name == "InGame") {
        // Music without an opening piece begins with its loop. This goes one call deep at most, as
        // names with "-loop" don't come back here; for other missing pieces the present music
        // plays on.
        PlayInGameMusic(name + "-loop", true);
    }
}

// Uses the music source, so the count takes the place of the race music. OnUpdate adds nothing
// after it, because its name is neither "Intro" nor "InGame".
void UISoundManager::PlayCountDownMusic(const QString& name) {
    if (Broadcast::Is(Broadcast::InMenu) || name == _currentMusic) return;
    if (const AudioConfig* piece = Find(countDownBGMConfig, name)) PlayPiece(*piece, false);
}

void UISoundManager::PlayPiece(const AudioConfig& piece, bool loop) {
    Log::Line("Playing BGM: " + piece.m_name + " - " + piece.m_clip);
    if (m_fade.IsRunning()) {  // or the screen's music would soon take its place
        m_fade.Kill();
        // The fade may have stopped at any volume, even 0, and the piece would keep it.
        m_auMusic->SetVolume(MusicVolume());
    }
    _currentMusic = piece.m_name;
    m_auMusic->Play(piece.m_clip, loop);
}

}  // namespace Trovenna
