#pragma once

#include "ui/widgets/lists/DataScrollView.h"

// Lists of races and rankings.
namespace Trovenna {

struct HorseLeaderBoard;
struct RaceDetailData;
struct Record;
struct SpecialRaceEventHistoryRecord;
struct UserLeaderBoard;
enum class SpecialRaceScreen;

/// A race as the list tells it, or whole: one of the two records is there.
struct RaceListItemData {
    std::shared_ptr<Trovenna::Record> Record;
    std::shared_ptr<Trovenna::RaceDetailData> RaceDetailData;
    Trovenna::SpecialRaceScreen SpecialRaceScreen{};
};
using RaceListContext = ListContext;
template <class CellType>
using RaceListScrollView = DataScrollView<CellType>;

/// A past event of special races.
struct SpecialRaceEventListItemData {
    std::shared_ptr<SpecialRaceEventHistoryRecord> Record;
    Trovenna::SpecialRaceScreen SpecialRaceScreen{};
    int ID = 0;
};
using SpecialRaceEventListContext = ListContext;
template <class CellType>
using SpecialRaceEventListScrollView = DataScrollView<CellType>;

struct TopHorseItemData {
    int Index = 0;
    std::shared_ptr<HorseLeaderBoard> Data;
};
using TopHorseContext = ListContext;
template <class CellType>
using TopHorseScrollView = DataScrollView<CellType>;

struct TopUserItemData {
    int Index = 0;
    std::shared_ptr<UserLeaderBoard> Data;
};
using TopUserContext = ListContext;
template <class CellType>
using TopUserScrollView = DataScrollView<CellType>;

}  // namespace Trovenna
