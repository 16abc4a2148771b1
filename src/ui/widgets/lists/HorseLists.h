#pragma once

#include "ui/widgets/lists/DataScrollView.h"

// Lists of horses: to choose from, to lend, in a tournament's pool.
namespace Trovenna {

struct HorseDetailData;
struct HorseSubData;
struct LendingRecord;
struct ProfitRecord;
struct StableRecord;
enum class SpecialRaceScreen;
enum class TournamentStatus;

/// A small portrait in the strip that a horse is picked from.
struct HorseAvatarItemData {
    std::shared_ptr<HorseSubData> Data;
    bool selected = false;
};
using HoreAvatarContext = ListContext;
template <class CellType>
using HorseAvatarScrollView = DataScrollView<CellType>;

/// One of the player's horses.
struct ProfileHorseItemData {
    std::shared_ptr<HorseDetailData> Record;
};
using ProfileHorseContext = ListContext;
template <class CellType>
using ProfileHorseGridView = List<CellType>;

/// A horse that can be borrowed or is lent.
struct LendingItemData {
    std::shared_ptr<LendingRecord> Record;
};
using LendingContext = ListContext;
template <class CellType>
using LendingGridView = List<CellType>;

/// What a lent horse has earned.
struct LendingProfitItemData {
    int Position = 0;
    std::shared_ptr<ProfitRecord> Record;
};
using LendingProfitContext = ListContext;
template <class CellType>
using LendingProfitScrollView = DataScrollView<CellType>;

/// A horse in a tournament's pool.
struct SpecialRaceItemData {
    SpecialRaceScreen screen{};
    TournamentStatus tounamentStatus{};
    std::shared_ptr<StableRecord> Data;
};
using SpecialRaceContext = ListContext;
template <class CellType>
using SpecialRaceGridView = List<CellType>;

}  // namespace Trovenna
