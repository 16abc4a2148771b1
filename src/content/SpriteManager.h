#pragma once

#include "base/DSingleton.h"
#include "content/DataAsset.h"

namespace Trovenna {
using namespace engine;

/// Pictures that come in a normal and a highlighted form.
enum class SpriteIcon { Person, Lock, Email, InputLine, ClassButton, ButonLeaderHighLight, Switch };

enum class Gender { MALE, FEMALE };
enum class Region { TOKYO, SEOUL };

/// What helps or hinders a horse in a race.
enum class RaceFactorConditionKind {
    Field,
    Distance,
    Weather,
    Characteristic,
    Attribute,
    Doping,
    Armor,
    Skin
};

/// The icons and backgrounds that stand for the server's codes all over the game. What isn't known has no
/// picture.
class SpriteManager : public DSingleton<SpriteManager> {
public:
    explicit SpriteManager(const Json& tables = DataAsset::Load("SpriteManager"));

    Sprite GetSprite(SpriteIcon icon, bool active) const;
    Sprite GetImageUI(const QString& name) const;
    Sprite GetTransparentSprite() const { return m_spriteTranparent; }

    // Horses.
    Sprite GetHorseGenderSprite(const QString& gender) const;
    Sprite GetBloodlineSprite(int id) const { return m_dictionaryBloodlineIcon.value(id); }
    Sprite GetCharacteristicSprite(const QString& code) const {
        return m_dictionaryCharacteristicIcon.value(code);
    }
    Sprite GetRunTypeSprite(const QString& code) const { return m_dictionaryRunTypeIcon.value(code); }
    Sprite GetHorseAbilitySprite(const QString& name) const {
        return m_dictionaryHorseAbilitySprite.value(name);
    }
    Sprite GetWeaponFrameSprite(bool ownHorse) const { return m_dictionaryWeaponFrameSprite.value(ownHorse); }

    // Races.
    Sprite GetFlagSprite(const QString& region) const;
    Sprite GetRegionBackgroundSprite(const QString& region) const;  ///< in any letter case
    Sprite GetRaceFactorSprite_Enable(RaceFactorConditionKind kind) const;
    Sprite GetRaceFactorSprite_Disable(RaceFactorConditionKind kind) const;
    /// An unknown course or background has a stand-in, but not on the public server.
    Sprite GetImageRaceCourse(const QString& name) const;
    Sprite GetImageRaceBackground(const QString& name) const;

    // Rankings and rewards.
    Sprite GetBgSpriteOfLeaderboardElement(int index) const;  ///< the last one serves all further ranks
    Sprite GetRankSprite(int index) const { return m_rankSymbols.value(index); }
    Sprite GetGuildRewardItemSprite(const QString& kind) const {
        return m_listGuildRewardItemSprites.value(kind);
    }

    void OnCreated() override;

private:
    QList<Sprite> m_spriteNormal;
    QList<Sprite> m_spriteActive;
    QHash<QString, Sprite> m_imgCourseConfig;
    QHash<QString, Sprite> m_imgRaceBGConfig;
    QHash<QString, Sprite> m_spriteUI;
    QHash<Gender, Sprite> m_horseGenderIcons;
    QHash<Region, Sprite> m_flagIcons;
    Sprite m_spriteTranparent;
    QHash<int, Sprite> m_dictionaryBloodlineIcon;
    QHash<QString, Sprite> m_dictionaryCharacteristicIcon;
    QHash<QString, Sprite> m_dictionaryRunTypeIcon;
    QHash<QString, Sprite> m_dictionaryRegionBackgroundSprite;
    QHash<bool, Sprite> m_dictionaryWeaponFrameSprite;
    QHash<QString, Sprite> m_dictionaryHorseAbilitySprite;
    QHash<QString, Sprite> m_listGuildRewardItemSprites;
    QList<Sprite> m_listBgSpriteOfLeaderboardElement;
    QList<Sprite> m_rankSymbols;
    Sprite m_imgCourseConfigDefault;
    Sprite m_imgRaceBGDefault;
    QHash<RaceFactorConditionKind, Sprite> m_dictionaryRaceFactorEnableSprite;
    QHash<RaceFactorConditionKind, Sprite> m_dictionaryRaceFactorDisableSprite;
};

}  // namespace Trovenna
