#include "server/economy/BoosterKinds.h"

namespace server {

namespace {

using Trovenna::BoostType;

struct Family {
    const char* name;
    BoostType type;
    const char* effect;
    int grades;
    double price;  // of the first grade
    const char* currency;
};

constexpr Family Families[] = {
    {"Carrot", BoostType::ENERGY, "NOT_FULL", 5, 1.5, "ORVA_NEW"},
    {"Oat Mash", BoostType::ENERGY, "FULL", 5, 40, "ORVA_NEW"},
    {"Apple", BoostType::ENERGY, "NOT_FULL", 5, 1.2, "TALIN_NEW"},
    {"Bran Feast", BoostType::ENERGY, "FULL", 5, 45, "TALIN_NEW"},
    {"Sugar Cube", BoostType::ENERGY, "NOT_FULL", 5, 1, "ORVA_NEW"},
    {"Clover Hay", BoostType::ENERGY, "FULL", 5, 42, "ORVA_NEW"},
    {"Mint Drop", BoostType::ENERGY, "NOT_FULL", 5, 1.15, "TALIN_NEW"},
    {"Alfalfa Bale", BoostType::ENERGY, "FULL", 5, 48, "ORVA_NEW"},
    {"Salt Lick", BoostType::ENERGY, "NOT_FULL", 5, 2, "ORVA_NEW"},
    {"Speed Tonic", BoostType::STATS, "SPEED", 5, 12, "ORVA_NEW"},
    {"Stamina Tonic", BoostType::STATS, "STAMINA", 5, 10, "ORVA_NEW"},
    {"Focus Tonic", BoostType::STATS, "IQ", 5, 8, "TALIN_NEW"},
    {"Spirit Tonic", BoostType::STATS, "SPIRIT", 5, 8, "ORVA_NEW"},
    {"Muscle Tonic", BoostType::STATS, "MUSCLE", 5, 10, "TALIN_NEW"},
    {"Agility Tonic", BoostType::STATS, "AGILITY", 5, 9, "ORVA_NEW"},
    {"Turf Balm", BoostType::ABILITY, "TURF", 3, 20, "ORVA_NEW"},
    {"Dirt Balm", BoostType::ABILITY, "DIRT", 3, 20, "ORVA_NEW"},
    {"Sprint Balm", BoostType::ABILITY, "SHORT", 3, 18, "TALIN_NEW"},
    {"Mile Balm", BoostType::ABILITY, "MEDIUM", 3, 18, "ORVA_NEW"},
    {"Stayer Balm", BoostType::ABILITY, "LONG", 3, 18, "TALIN_NEW"},
};

constexpr std::array Grades{"Plain", "Fine", "Select", "Royal", "Fabled"};

QList<BoosterKind> MakeKinds() {
    QList<BoosterKind> kinds;
    for (int grade = 1; grade <= int(Grades.size()); ++grade)
        for (const Family& family : Families)
            if (grade <= family.grades)
                kinds.append({int(kinds.size()) + 1, QString("%1 %2").arg(Grades[grade - 1], family.name),
                              QString(family.name).toUpper().replace(' ', '_'), family.type, family.effect,
                              grade, qRound(family.price * grade * 100) / 100., family.currency});
    return kinds;
}

}  // namespace

const QList<BoosterKind>& BoosterKind::All() {
    static const QList<BoosterKind> kinds = MakeKinds();
    return kinds;
}

const BoosterKind* BoosterKind::Find(int id) {
    return id >= 1 && id <= All().size() ? &All()[id - 1] : nullptr;
}

QString RarityOf(int grade) {
    static const QStringList rarities{"COMMON", "RARE", "EPIC", "LEGENDARY", "MYTHIC"};
    return rarities.value(grade - 1);
}

}  // namespace server
