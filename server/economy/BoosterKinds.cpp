/*
 * Defines the boosters that exist and finds them by number. The Families table is checked while
 * compiling, then MakeKinds spreads it into one BoosterKind for each grade that has a number.
 * All() builds this list once, and Find and Of search it. A new booster therefore needs only a new
 * row, and the static_assert stops the build if its numbers clash with others.
 */
#include "server/economy/BoosterKinds.h"

#include <algorithm>
#include <array>
#include <vector>

namespace server {

namespace {

using Trovenna::BoostType;

/// A booster in up to five grades. Bags, horses and vaults are saved with a grade's number, so it keeps it
/// for good, and a new one takes the next above all others.
struct Family {
    const char* name;
    BoostType type;
    const char* effect;
    double price;  // of the first grade
    const char* currency;
    // The place is the grade less one, and 0 means that the family has no such grade. The balms
    // list three numbers, so their fourth and fifth are 0.
    std::array<int, 5> numbers;
};

// The highest number here is 90, so the next new grade takes 91.
constexpr Family Families[] = {
    {"Carrot", BoostType::ENERGY, "NOT_FULL", 1.5, "ORVA_NEW", {1, 21, 41, 61, 76}},
    {"Oat Mash", BoostType::ENERGY, "FULL", 40, "ORVA_NEW", {2, 22, 42, 62, 77}},
    {"Apple", BoostType::ENERGY, "NOT_FULL", 1.2, "TALIN_NEW", {3, 23, 43, 63, 78}},
    {"Bran Feast", BoostType::ENERGY, "FULL", 45, "TALIN_NEW", {4, 24, 44, 64, 79}},
    {"Sugar Cube", BoostType::ENERGY, "NOT_FULL", 1, "ORVA_NEW", {5, 25, 45, 65, 80}},
    {"Clover Hay", BoostType::ENERGY, "FULL", 42, "ORVA_NEW", {6, 26, 46, 66, 81}},
    {"Mint Drop", BoostType::ENERGY, "NOT_FULL", 1.15, "TALIN_NEW", {7, 27, 47, 67, 82}},
    {"Alfalfa Bale", BoostType::ENERGY, "FULL", 48, "ORVA_NEW", {8, 28, 48, 68, 83}},
    {"Salt Lick", BoostType::ENERGY, "NOT_FULL", 2, "ORVA_NEW", {9, 29, 49, 69, 84}},
    {"Speed Tonic", BoostType::STATS, "SPEED", 12, "ORVA_NEW", {10, 30, 50, 70, 85}},
    {"Stamina Tonic", BoostType::STATS, "STAMINA", 10, "ORVA_NEW", {11, 31, 51, 71, 86}},
    {"Focus Tonic", BoostType::STATS, "IQ", 8, "TALIN_NEW", {12, 32, 52, 72, 87}},
    {"Spirit Tonic", BoostType::STATS, "SPIRIT", 8, "ORVA_NEW", {13, 33, 53, 73, 88}},
    {"Muscle Tonic", BoostType::STATS, "MUSCLE", 10, "TALIN_NEW", {14, 34, 54, 74, 89}},
    {"Agility Tonic", BoostType::STATS, "AGILITY", 9, "ORVA_NEW", {15, 35, 55, 75, 90}},
    {"Turf Balm", BoostType::ABILITY, "TURF", 20, "ORVA_NEW", {16, 36, 56}},
    {"Dirt Balm", BoostType::ABILITY, "DIRT", 20, "ORVA_NEW", {17, 37, 57}},
    {"Sprint Balm", BoostType::ABILITY, "SHORT", 18, "TALIN_NEW", {18, 38, 58}},
    {"Mile Balm", BoostType::ABILITY, "MEDIUM", 18, "ORVA_NEW", {19, 39, 59}},
    {"Stayer Balm", BoostType::ABILITY, "LONG", 18, "TALIN_NEW", {20, 40, 60}},
};

// The first grade must be there, while later ones may be left out. Their zeros are dropped, or two
// gaps would look like a number used twice. Sorting brings equal numbers next to each other, which
// is all that adjacent_find sees.
constexpr bool HaveNumbersOfTheirOwn() {
    std::vector<int> numbers;
    for (const Family& family : Families) {
        if (family.numbers[0] == 0) return false;
        std::ranges::remove_copy(family.numbers, std::back_inserter(numbers), 0);
    }
    std::ranges::sort(numbers);
    return std::ranges::adjacent_find(numbers) == numbers.end();
}
static_assert(HaveNumbersOfTheirOwn(), "each grade of a booster needs a number that no other has");

// MakeKinds uses one index for these names and for Family::numbers, so both need the same length
// and order.
constexpr std::array Grades{"Plain", "Fine", "Select", "Royal", "Fabled"};

QList<BoosterKind> MakeKinds() {
    QList<BoosterKind> kinds;
    // The grade is the outer loop, so all Plain boosters come before the first Fine one; OfferFor
    // in the booster endpoints relies on this. The price grows with the grade and is rounded to
    // two decimals: Mint Drop at 1.15 costs 3.45 as Select. All grades of a family share one
    // picture name, such as MINT_DROP.
    for (std::size_t i = 0; i < Grades.size(); ++i)
        for (const Family& family : Families)
            if (const int grade = int(i) + 1; family.numbers[i])
                kinds.append({family.numbers[i], QString("%1 %2").arg(Grades[i], family.name),
                              QString(family.name).toUpper().replace(' ', '_'), family.type, family.effect,
                              grade, qRound(family.price * grade * 100) / 100., family.currency});
    return kinds;
}

}  // namespace

const QList<BoosterKind>& BoosterKind::All() {
    // The list is built at the first call and never changes, so pointers from Find and references
    // from Of stay valid while the server runs.
    static const QList<BoosterKind> kinds = MakeKinds();
    return kinds;
}

const BoosterKind* BoosterKind::Find(int id) {
    const auto kind = std::ranges::find(All(), id, &BoosterKind::id);
    return kind == All().end() ? nullptr : &*kind;
}

const BoosterKind& BoosterKind::Of(int savedId) {
    // Stands in for a number that the table doesn't know, so callers need no null check. As an
    // energy booster it fits no slot.
    static const BoosterKind unknown{.name = "Unknown Booster", .type = BoostType::ENERGY};
    const BoosterKind* kind = Find(savedId);
    return kind ? *kind : unknown;
}

QString RarityOf(int grade) {
    static const QStringList rarities{"COMMON", "RARE", "EPIC", "LEGENDARY", "MYTHIC"};
    // Counts from 1, so grade 4 gives LEGENDARY. value() returns an empty string for a grade
    // outside 1 to 5 and doesn't fail.
    return rarities.value(grade - 1);
}

}  // namespace server
