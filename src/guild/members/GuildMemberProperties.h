#pragma once

#include "api/records/GuildRecords.h"
#include "guild/management/GuildManagementProperties.h"

namespace Trovenna {

/// For "GuildMemberProfileWindow".
struct GuildMemberProperties : WindowProperties {
    static constexpr char MyProfile[] = "My Profile";
    static constexpr char MemberProfile[] = "Member Profile";
    static constexpr char UserProfile[] = "User Profile";  ///< of an applicant or a player on the blacklist

    GuildMemberProperties() = default;
    GuildMemberProperties(GuildMemberRecord record, QString title, int guildId, GuildManagementTab tab = {})
        : MemberRecord(std::move(record)), Title(std::move(title)), GuildId(guildId), ActiveTab(tab) {}

    GuildMemberRecord MemberRecord;
    QString Title;
    int GuildId = 0;
    GuildManagementTab ActiveTab{};  ///< which of the two a user profile shows
};

}  // namespace Trovenna
