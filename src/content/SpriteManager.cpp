#include "content/SpriteManager.h"

#include "base/Currency.h"
#include "base/GameBuildConfig.h"
#include "content/GameDataConfig.h"
#include "engine/Log.h"
#include "engine/controls/RichText.h"

namespace Trovenna {

using namespace DataAsset;

namespace {

/// Lists whose entries name their key; the first entry of a key counts.
template <class Key>
QHash<Key, Sprite> ToSprites(const Json& list, const QString& keyField, const QString& spriteField) {
    QHash<Key, Sprite> sprites;
    for (const Json& entry : list.Elements()) {
        Key key;
        // Enumeration keys are written as member names in the table, while other keys are taken as
        // text.
        if constexpr (std::is_enum_v<Key>)
            key = EnumFromName<Key>(entry[keyField].ToText());
        else
            key = entry[keyField].ToText();
        // Without this check the assignment would let the last entry of a key win.
        if (!sprites.contains(key)) sprites[key] = ToSprite(entry[spriteField]);
    }
    return sprites;
}

/// By the member's exact name or its number.
template <class Enum>
Sprite Find(const QHash<Enum, Sprite>& sprites, const QString& text) {
    bool isNumber = false;
    const int number = text.toInt(&isNumber);
    // For Gender, "1" and "FEMALE" both lead to the second member.
    const Enum member = isNumber ? Enum(number) : EnumFromName<Enum>(text);
    // Turning the member back into its name catches text that names no member, whatever
    // EnumFromName makes of it; "female" in small letters finds nothing. A number isn't checked
    // this way: one without an entry simply gives an empty sprite.
    return isNumber || EnumName(member) == text ? sprites.value(member) : Sprite();
}

Sprite OutsideOfProduction(const Sprite& standIn) {
    // In production a gap stays empty instead of showing a picture that belongs to something else.
    return GameBuildConfig::instance().serverMode == Mode::PROD ? Sprite() : standIn;
}

}  // namespace

// The lists are read by position. The order of m_spriteNormal and m_spriteActive must therefore
// match the members of SpriteIcon, and a member added in the middle of the enumeration shifts all
// entries behind it.
SpriteManager::SpriteManager(const Json& tables)
    : m_spriteNormal(ToList(tables["m_spriteData"]["m_spriteNormal"], ToSprite)),
      m_spriteActive(ToList(tables["m_spriteData"]["m_spriteActive"], ToSprite)),
      m_imgCourseConfig(ToSprites<QString>(tables["m_imgCourseConfig"], "name", "sprite")),
      m_imgRaceBGConfig(ToSprites<QString>(tables["m_imgRaceBGConfig"], "name", "sprite")),
      m_spriteUI(ToSprites<QString>(tables["m_spriteUI"], "name", "sprite")),
      m_horseGenderIcons(ToSprites<Gender>(tables["m_horseGenderIcons"], "gender", "spriteIcon")),
      m_flagIcons(ToSprites<Region>(tables["m_flagIcons"], "flag", "spriteFlag")),
      m_spriteTranparent(ToSprite(tables["m_spriteTranparent"])),
      m_dictionaryBloodlineIcon(ToMap<int>(tables["m_dictionaryBloodlineIcon"], ToSprite)),
      m_dictionaryCharacteristicIcon(ToMap<QString>(tables["m_dictionaryCharacteristicIcon"], ToSprite)),
      m_dictionaryRunTypeIcon(ToMap<QString>(tables["m_dictionaryRunTypeIcon"], ToSprite)),
      m_dictionaryRegionBackgroundSprite(
          ToMap<QString>(tables["m_dictionaryRegionBackgroundSprite"], ToSprite)),
      m_dictionaryWeaponFrameSprite(ToMap<bool>(tables["m_dictionaryWeaponFrameSprite"], ToSprite)),
      m_dictionaryHorseAbilitySprite(ToMap<QString>(tables["m_dictionaryHorseAbilitySprite"], ToSprite)),
      m_listGuildRewardItemSprites(
          ToSprites<QString>(tables["m_listGuildRewardItemSprites"], "item", "sprite")),
      m_listBgSpriteOfLeaderboardElement(ToList(tables["m_listBgSpriteOfLeaderboardElement"], ToSprite)),
      m_rankSymbols(ToList(tables["m_rankSymbols"], ToSprite)),
      m_imgCourseConfigDefault(ToSprite(tables["m_imgCourseConfigDefault"])),
      m_imgRaceBGDefault(ToSprite(tables["m_imgRaceBGDefault"])),
      m_dictionaryRaceFactorEnableSprite(
          ToMap<RaceFactorConditionKind>(tables["m_dictionaryRaceFactorEnableSprite"], ToSprite)),
      m_dictionaryRaceFactorDisableSprite(
          ToMap<RaceFactorConditionKind>(tables["m_dictionaryRaceFactorDisableSprite"], ToSprite)) {}

void SpriteManager::OnCreated() {
    DSingleton::OnCreated();
    // Gathers the addresses of all currency icons, so that rich text has them as common sprites.
    // This uses GameDataConfig, which is loaded here if nothing has asked for it before.
    SpriteSet inlineIcons;
    for (const QString& currency : Currency::Codes())
        inlineIcons << GameDataConfig::Instance().GetIconCurrency(currency).Address();
    RichText::SetCommonSprites(inlineIcons);
}

Sprite SpriteManager::GetSprite(SpriteIcon icon, bool active) const {
    // The member's number is the index: Lock is 1 and takes the second entry. Past the end of the
    // list, value gives an empty sprite.
    return (active ? m_spriteActive : m_spriteNormal).value(int(icon));
}

Sprite SpriteManager::GetImageUI(const QString& name) const {
    // Only warns; the lookup below still runs and gives an empty sprite.
    if (!m_spriteUI.contains(name)) Log::Warn("GetImageUI Not Config");
    return m_spriteUI.value(name);
}

Sprite SpriteManager::GetHorseGenderSprite(const QString& gender) const {
    return Find(m_horseGenderIcons, gender);
}

Sprite SpriteManager::GetFlagSprite(const QString& region) const {
    return Find(m_flagIcons, region);
}

Sprite SpriteManager::GetRegionBackgroundSprite(const QString& region) const {
    // The keys in the table have to be in capitals: "Tokyo" is looked up as "TOKYO", and a key in
    // small letters would never be found.
    return m_dictionaryRegionBackgroundSprite.value(region.toUpper());
}

Sprite SpriteManager::GetRaceFactorSprite_Enable(RaceFactorConditionKind kind) const {
    return m_dictionaryRaceFactorEnableSprite.value(kind);
}

Sprite SpriteManager::GetRaceFactorSprite_Disable(RaceFactorConditionKind kind) const {
    return m_dictionaryRaceFactorDisableSprite.value(kind);
}

Sprite SpriteManager::GetImageRaceCourse(const QString& name) const {
    return m_imgCourseConfig.value(name, OutsideOfProduction(m_imgCourseConfigDefault));
}

Sprite SpriteManager::GetImageRaceBackground(const QString& name) const {
    if (m_imgRaceBGConfig.contains(name)) return m_imgRaceBGConfig.value(name);
    Log::Warn("ImageRaceBGConfig Not Config");
    return OutsideOfProduction(m_imgRaceBGDefault);
}

Sprite SpriteManager::GetBgSpriteOfLeaderboardElement(int index) const {
    // The minimum below limits only the upper end, so negative indexes are answered here.
    if (index < 0) return {};
    // With three entries, index 7 becomes 2, the last one. With an empty list the index becomes
    // -1, for which value gives an empty sprite. The type is spelled out because std::min needs
    // both arguments to have the same one.
    return m_listBgSpriteOfLeaderboardElement.value(
        std::min<qsizetype>(index, m_listBgSpriteOfLeaderboardElement.size() - 1));
}

}  // namespace Trovenna
