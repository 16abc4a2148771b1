#pragma once

#include "ui/widgets/lists/DataScrollView.h"

// Lists of guilds, their members and their horses.
namespace Trovenna {

struct GuildFarmMyHorseRecord;
struct GuildMemberRecord;
struct GuildRankingData;
struct GuildRecord;
enum class GuildInfoTab;
enum class GuildManagementTab;

struct GuildRankingItemData {
    std::shared_ptr<GuildRankingData> RankingData;
    int Position = 0;
};
using GuildContext = ListContext;
template <class CellType>
using GuildRankingScrollView = DataScrollView<CellType>;

/// A member or a horse of a guild: one of the two records is there.
struct GuildItemData {
    std::shared_ptr<GuildFarmMyHorseRecord> HorseRecord;
    std::shared_ptr<GuildMemberRecord> MemberRecord;
    Trovenna::GuildInfoTab GuildInfoTab{};
    int GuildId = 0;
    Trovenna::GuildManagementTab GuildManagementTab{};
};
template <class CellType>
using GuildScrollView = DataScrollView<CellType>;

/// A guild that can be joined.
struct JoinGuildGuildListScrollItemData {
    std::shared_ptr<GuildRecord> Record;
};
using JoinGuildGuildListScrollContext = ListContext;
template <class CellType>
class JoinGuildScrollView : public DataScrollView<CellType> {
public:
    using DataScrollView<CellType>::DataScrollView;
    void JumpTo(int index) { this->ScrollTo(index); }  ///< leaves the selection as it is
};

}  // namespace Trovenna
