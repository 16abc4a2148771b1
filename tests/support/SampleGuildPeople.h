/*
 * Makes up the members of guild 1, sets the player's own role in it, and opens and finds the
 * windows that show them. Become writes straight into the GameApp and GuildController singletons,
 * so both must exist first, and no server is asked. The open functions bring a window up with its
 * properties, and the matching accessors then fetch it through InSight. A person is derived from a
 * number alone, so a test can build the same one again to compare with what a window shows.
 */
#pragma once

#include "core/GameApp.h"
#include "guild/GuildController.h"
#include "guild/info/GuildInfoWindow.h"
#include "guild/management/GuildManagementWindow.h"
#include "guild/members/GuildMemberProfileWindow.h"
#include "guild/ranking/GuildRankingWindow.h"
#include "support/GuildFarmer.h"

/// The people of guild 1, and the windows that show them.
namespace Trovenna::GuildPeople {

using GuildFarmer::InSight;
using GuildFarmer::IsInSight;

/// Number 7 is the player, and has no races.
inline GuildMemberRecord Person(int number, const QString& role = "MEMBER") {
    // Seven names are used in turn, so person 8 is called Gil again but has id 8. One is long and
    // one holds markup, which a label may treat differently from plain text.
    static const QStringList names{"Gil",  "Mei", "Seo-yeon of the Han River", "<b>Kai</b>", "Haru",
                                   "Noor", "Ana"};
    // Multiples of 12 keep the divisions below exact: person 1 has 24 races, 8 firsts and 2
    // seconds. Person 7 has zero in all three, the case where a win rate has nothing to divide by.
    const int races = number == 7 ? 0 : 12 * (number % 5 + 1);
    // Person 5 has an empty avatar. For the others the number picks one of eight pictures: 1 takes
    // user_2 and 8 takes user_1.
    return {
        .avatar = number == 5 ? QString() : PictureAddress(QString("users/user_%1.png").arg(number % 8 + 1)),
        .career = {.total_number_of_races = races, .first_count = races / 3, .second_count = races / 12},
        .guild_name = "Morning Riders",
        .guild_tag = "MRN",
        .horse_in_guild = 3,
        .id = number,
        .join_date = UnixSeconds(1'700'049'600),
        .vip_pass = number == 2,
        .role = role,
        .total_rented_horse = 1,
        .user_name = names[(number - 1) % names.size()],
        .wallet_address = "0x52908400098527886E0F7030069857D2E4169EE7",
        .date_submission = UnixSeconds(1'710'072'000),
        .block_since = UnixSeconds(1'720'094'400)};
}

/// The master, a manager, and members.
inline QByteArray People(int count, int pages = 1) {
    // The total is the count times the pages, so 10 people on 3 pages announce 30. The page number
    // stays 1.
    GuildMemberResponse page{200, {10, 1, pages, count * pages}};
    for (int n = 1; n <= count; ++n)
        page.data.records << Person(n, n == 1 ? "MASTER" : n == 2 ? "MANAGER" : "MEMBER");
    return WriteRecord(page);
}

inline GuildRecord OwnGuildAs(const QString& role) {
    return {.guild_tag = "MRN", .id = 1, .prize_talin = 40.25, .prize_orva = 1500, .role_in_guild = role};
}
// Sets the guild id and the guild record together, so that the user's data and the guild's name
// the same guild.
inline void Become(const QString& role) {
    GameApp::Instance()->UserInfomation.guild_id = 1;
    GuildController::Instance()->MyGuildInfo = OwnGuildAs(role);
}

inline GuildInfoWindow& Lists() {
    return InSight<GuildInfoWindow>();
}
inline GuildManagementWindow& Management() {
    return InSight<GuildManagementWindow>();
}
inline GuildMemberProfileWindow& Profile() {
    return InSight<GuildMemberProfileWindow>();
}
inline GuildRankingWindow& Ranking() {
    return InSight<GuildRankingWindow>();
}

inline void OpenLists() {
    OpenMenuWindow(ScreenIds::GuildInfoWindow, std::make_shared<GuildInfoProperties>(1));
}
inline void OpenManagement() {
    OpenMenuWindow(ScreenIds::GuildManagementWindow, std::make_shared<GuildManagementProperties>(1));
}
inline void OpenRanking() {
    OpenMenuWindow(ScreenIds::GuildRankingWindow, std::make_shared<GuildRankingProperties>(1, 60));
}
// Without a title it opens as a plain member profile; the tab is then the enum's zero value.
inline void OpenProfile(const GuildMemberRecord& person,
                        const QString& title = GuildMemberProperties::MemberProfile,
                        GuildManagementTab tab = {}) {
    OpenMenuWindow(ScreenIds::GuildMemberProfileWindow,
                   std::make_shared<GuildMemberProperties>(person, title, 1, tab));
}

/// What the profile in sight offers, such as "Approve Reject".
inline QString Offers() {
    // Buttons are told by the "btn" prefix, which mid(3) cuts off. The back button is left out by
    // its address, hidden ones by IsShown, and the order is that of Controls(). With nothing to
    // offer the result is empty.
    QStringList shown;
    for (const Control* control : Profile().Controls())
        if (control->Name().startsWith("btn") && control != &Profile().btnBack && control->IsShown())
            shown << control->Name().mid(3);
    return shown.join(' ');
}

}  // namespace Trovenna::GuildPeople
