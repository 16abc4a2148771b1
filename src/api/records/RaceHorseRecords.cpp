/*
 * Describes the race engine's horse data and computes the texts and rates shown for it. The rates
 * all rest on TotalRace and Percent, and RaceHorseData only formats what its career returns.
 */
#include "api/records/RaceHorseRecords.h"

#include <cmath>

#include "engine/data/DescribeRecords.h"
#include "engine/data/NumberText.h"

using namespace Trovenna;
DESCRIBE_RECORDS(HorseStep, MasterEffect, HorseWeaponEffect, HorseWeaponItemRecord, HorseSetItem,
                 HorseBoostEffect, HorseBoostItemRecord, HorseItemEquippedData, HorseOwer, HorseCareer,
                 HorseAbilities, HorseStatIngame, RaceHorseData, RaceResData)

namespace Trovenna {

namespace {

// Taking part as a double keeps the division from truncating: 3 of 12 gives 25. A horse without
// races gets 0 instead of a division by zero.
float Percent(double part, int whole) {
    return whole == 0 ? 0 : float(part / whole * 100);
}

}  // namespace

QString HorseStep::toString() const {
    // Rounds to two decimals by way of hundredths: 17.254 becomes 1725, then 17.25.
    const auto text = [](double value) { return engine::NumberText(std::nearbyint(value * 100) / 100); };
    return "v:" + text(v) + ",a:" + text(a) + ",s:" + text(s) + ",d:" + text(d);
}

QString HorseOwer::Name() const {
    // "abcdefghijkl" becomes "abcde...hijkl"; names under ten characters stay whole.
    return name.size() < 10 ? name : name.left(5) + "..." + name.right(5);
}

int HorseCareer::TotalRace() const {
    // Adds in 64 bits so that the sum can't overflow before it is narrowed.
    return int(qint64(winCount) + loseCount);
}

float HorseCareer::WinRate() const {
    // Counts first places; winCount matters only for the total.
    return Percent(firstCount, TotalRace());
}

float HorseCareer::ThirdRate() const {
    return Percent(double(firstCount) + secondCount + thirdCount, TotalRace());
}

QString HorseCareer::CareerShow() const {
    return QString("%1 %2/%3/%4").arg(TotalRace()).arg(firstCount).arg(secondCount).arg(thirdCount);
}

QString RaceHorseData::winrate() const {
    return engine::ShortNumberText(career.WinRate(), 2);
}

QString RaceHorseData::thirdrate() const {
    return engine::ShortNumberText(career.ThirdRate(), 2);
}

}  // namespace Trovenna
