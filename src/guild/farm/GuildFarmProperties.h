/*
 * Defines what the guild farm's windows are given when they open. The types are plain carriers: a
 * caller builds one, usually through make_shared, and passes it with the window's id. Their
 * defaulted arguments let a window's properties also be made without any data.
 */
#pragma once

#include "api/records/GuildRecords.h"
#include "ui/frame/WindowProperties.h"

namespace Trovenna {

/// For "GuildMyHorseWindow".
struct GuildMyHorseWindowProperties : WindowProperties {};

// PutHorseToFarm must stay first: a value-initialised status, as in the default argument below, is
// the one numbered 0.
enum class GuildPutHorseStatus {
    PutHorseToFarm,       ///< one horse, from the wallet into the farm
    PutHorseToGuildFarm,  ///< several, from the farm into a guild
};

/// For "GuildRegisterHorseToGuildWindow".
struct GuildRegisterHorseToGuildWindowProperties : WindowProperties {
    GuildRegisterHorseToGuildWindowProperties(HorseDetailListData firstPage = {},
                                              Trovenna::GuildPutHorseStatus way = {}, int intoGuild = 0)
        : ListHorse(std::move(firstPage)), GuildPutHorseStatus(way), guildId(intoGuild) {}

    HorseDetailListData ListHorse;
    // The field has the same name as its type, so the type has to be written with its namespace.
    Trovenna::GuildPutHorseStatus GuildPutHorseStatus;
    // The guild that receives the horses; 0 when the caller names none.
    int guildId;
};

/// For "GuildHorseInfoWindow" and "GuildHorseInBlackListInfoWindow".
struct GuildHorseInfoWindowProperties : WindowProperties {
    GuildHorseInfoWindowProperties(GuildHorseDetailData detail = {}, bool isFromBlacklist = false)
        : guildHorseDetailData(std::move(detail)), IsOpenFromBlacklist(isFromBlacklist) {}

    GuildHorseDetailData guildHorseDetailData;
    // Tells the two windows' uses apart, as both share this type through the alias below. Rows of
    // the blacklist pass true.
    bool IsOpenFromBlacklist;
};
using GuildHorseInBlackListInfoWindowProperties = GuildHorseInfoWindowProperties;

/// For "GuildLendingWindow".
struct GuildLendingWindowProperties : WindowProperties {
    GuildLendingWindowProperties(Trovenna::GuildHorseDetailData detail = {})
        : GuildHorseDetailData(std::move(detail)) {}

    Trovenna::GuildHorseDetailData GuildHorseDetailData;
};

}  // namespace Trovenna
