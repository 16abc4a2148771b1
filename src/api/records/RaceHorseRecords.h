#pragma once

#include <QList>
#include <QString>

#include "api/records/CommonRecords.h"
#include "engine/data/DataType.h"

// The horses of a race as the race engine runs them, step by step.
namespace Trovenna {

/// Where a horse is 100 ms after its last step.
struct HorseStep {
    QString p;      // phase of the run, such as SPURT
    float t = 0;    // ms since the gates opened
    qint64 rt = 0;  // race time in ms, 0 until the finish
    float v = 0;    // speed in m/s
    float mv = 0;   // top speed in m/s
    float d = 0;    // metres from the start
    float a = 0;    // acceleration
    float s = 0;
    float sps = 0;

    QString toString() const;  ///< "v:17.25,a:0.5,s:3,d:120.4"
};

// What the horse wears

struct MasterEffect {
    QString masterEffectType;
    double value = 0;
    QString unit;
};

struct HorseWeaponEffect {
    QList<MasterEffect> effect;
    QString recover;
};

struct HorseWeaponItemRecord {
    int id = 0;
    QString name;
    QString modelName;
    int itemToken = 0;
    QString ownStatus;
    QString bodyPart;
    QString rarityType;
    QString status;
    bool active = false;
    QString img;
    HorseWeaponEffect effect;
    QString description;
};

struct HorseSetItem {
    bool wearingFullSet = false;
    QList<MasterEffect> effect;
};

struct HorseBoostEffect {
    MasterEffect effect;
};

struct HorseBoostItemRecord {
    int id = 0;
    QString name;
    QString boostType;
    QString rarityType;
    QString slot;
    QString description;
    int amount = 0;
    QString img;
    int level = 0;
    HorseBoostEffect effect;
};

struct HorseItemEquippedData {
    QList<HorseWeaponItemRecord> horseWeaponItems;
    HorseSetItem setItem;
    QList<HorseBoostItemRecord> horseBoosters;
};

// The horse

struct HorseOwer {
    QString name;
    int id = 0;
    QString guild_tag;

    QString Name() const;  ///< a long name loses its middle
};

struct HorseCareer {
    int winCount = 0;
    int loseCount = 0;
    int firstCount = 0;
    int secondCount = 0;
    int thirdCount = 0;

    int TotalRace() const;
    float WinRate() const;       ///< percent
    float ThirdRate() const;     ///< percent of races among the first three
    QString CareerShow() const;  ///< "12 3/2/1"
};

struct HorseAbilities {
    int abilitiesCode = 0;
    QString name;
    int level = 0;
};

struct HorseStatIngame {
    QString statsType;
    int currentValue = 0;
};

/// The server writes some keys in two ways; either may be filled.
struct RaceHorseData {
    int id = 0;
    QString name;
    QString avatar;
    QString sub_avatar;
    QString subAvatar;
    QString runType;
    HorseOwer owner;
    QString gender;
    HorseBloodLine bloodLine;
    HorseBloodLine blood_line;
    QList<HorseAbilities> horseAbilities;
    QList<HorseStatIngame> horseStats;
    QList<HorseStep> steps;
    HorseCareer career;
    QString gate;
    Guild guild;
    bool highlight = false;
    bool is_new_record = false;
    HorseItemEquippedData horseEquipment;
    qint64 race_time = 0;

    QString SubAvatar() const { return subAvatar.isEmpty() ? sub_avatar : subAvatar; }
    const HorseBloodLine& BloodLine() const { return bloodLine.code.isEmpty() ? blood_line : bloodLine; }
    QString color() const { return BloodLine().color; }
    int TotalRace() const { return career.TotalRace(); }
    QString winrate() const;
    QString thirdrate() const;
    QString careerShow() const { return career.CareerShow(); }
};

/// One entry for each gate; an empty gate has a horse with id 0.
struct RaceResData {
    QList<RaceHorseData> horses;
};

}  // namespace Trovenna

namespace engine {

template <>
inline constexpr std::size_t MostInList<Trovenna::RaceHorseData> = 1000;
template <>
inline constexpr std::size_t MostInList<Trovenna::HorseStep> = 6000;  // ten minutes
template <>
inline constexpr std::size_t MostInList<QList<Trovenna::HorseStep>> = 1000;

}  // namespace engine
