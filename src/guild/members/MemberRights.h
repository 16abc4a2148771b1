#pragma once

#include "api/records/CommonRecords.h"

namespace Trovenna {

/// What one player of a guild may do to another. It decides only which buttons are shown; the server checks
/// for itself.
struct MemberRights {
    bool demote = false;
    bool promote = false;
    bool kick = false;
    bool blacklist = false;
    bool cede = false;

    static constexpr MemberRights Of(GuildRole viewer, GuildRole target);
};

constexpr MemberRights MemberRights::Of(GuildRole viewer, GuildRole target) {
    using enum GuildRole;
    const struct {
        GuildRole viewer, target;
        MemberRights rights;
    } table[] = {
        {MASTER, MANAGER, {.demote = true, .kick = true, .blacklist = true, .cede = true}},
        {MASTER, MEMBER, {.promote = true, .kick = true, .blacklist = true, .cede = true}},
        {MASTER, GUEST, {.blacklist = true}},
        {MANAGER, MEMBER, {.kick = true, .blacklist = true}},
    };
    for (const auto& row : table)
        if (row.viewer == viewer && row.target == target) return row.rights;
    return {};
}

}  // namespace Trovenna
