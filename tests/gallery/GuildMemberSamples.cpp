// A guild's lists, its rankings, its management and its people's profiles.
#include "gallery/SignIn.h"
#include "support/SampleGuildPeople.h"

namespace Trovenna::GuildPeople {
namespace {

/// A guild with so many of everything, to which the player goes in this role.
Sample PeopleSample(
    const QString& name, int count, const QString& role, void (*open)(), void (*act)() = [] {}) {
    return {
        "guild-" + name, [=](TestGame& game) {
            Gallery::SignIn(game);
            Become(role);
            TestHttp& http = *game.http;
            // The number of pages: 3 for a filled list, 1 for a filled ranking, where the
            // comparison's true becomes 1, and 0 when there is nobody. So "info-farm" with 10 gets
            // 3, "ranking-horses" with 10 gets 1, and "ranking-empty" gets 0.
            const int pages = count > 0 && !name.startsWith("ranking") ? 3 : count > 0;
            for (const char* path : {"/members/1", "/horse-owner/1", "/1/application", "/1/user-blacklist"})
                http.Always(path, 200, People(count, pages));
            http.Always("/guild-farms/1", 200, WriteRecord(SampleGuildHorsePage(count, pages)));
            http.Always("/1/horse-blacklist", 200, WriteRecord(SampleHorseBlacklist(count, pages)));
            // A count of 0 also makes the guild's information fail with status 500.
            // "management-balance-failed" relies on this, and it is why "management-balance"
            // passes 1.
            http.Always("/guilds/information/1", count > 0 ? 200 : 500,
                        WriteRecord(GuildInformationResponse{200, OwnGuildAs(role)}));
            open();
            // Gives the opened screen time to receive its answers before act presses something on
            // it.
            game.Run(0.5);
            act();
        }};
}

Samples GuildMemberSamples() {
    // Captureless, so they convert to the function pointer that PeopleSample expects; the screen
    // is looked up at the time of the press.
    const auto members = [] { Lists().tgMember.Press(); };
    const auto balance = [] { Management().tgGuildBalance.Press(); };
    const auto horses = [] { Management().tgHorseBlacklist.Press(); };
    return {
        PeopleSample("info-farm", 10, "MEMBER", OpenLists),
        PeopleSample("info-farm-empty", 0, "MEMBER", OpenLists),
        PeopleSample("info-members", 10, "MASTER", OpenLists, members),
        PeopleSample("info-members-empty", 0, "MASTER", OpenLists, members),
        PeopleSample("ranking-horses", 10, "MEMBER", OpenRanking),
        PeopleSample("ranking-members", 10, "MEMBER", OpenRanking, [] { Ranking().tgTopMember.Press(); }),
        PeopleSample("ranking-owners", 10, "MEMBER", OpenRanking, [] { Ranking().tgTopOwner.Press(); }),
        PeopleSample("ranking-empty", 0, "MEMBER", OpenRanking),
        PeopleSample("management-applications", 10, "MANAGER", OpenManagement),
        PeopleSample("management-empty", 0, "MANAGER", OpenManagement),
        PeopleSample("management-horses", 10, "MANAGER", OpenManagement, horses),
        PeopleSample("management-no-permission", 0, "MEMBER", OpenManagement),
        PeopleSample("management-balance", 1, "MASTER", OpenManagement, balance),
        PeopleSample("management-balance-failed", 0, "MASTER", OpenManagement, balance),
        PeopleSample("profile-member", 0, "MASTER", [] { OpenProfile(Person(3)); }),
        PeopleSample("profile-master", 0, "MEMBER", [] { OpenProfile(Person(1, "MASTER")); }),
        PeopleSample("profile-own", 0, "MEMBER",
                     [] { OpenProfile(Person(7), GuildMemberProperties::MyProfile); }),
        PeopleSample("profile-applicant", 0, "MANAGER",
                     [] { OpenProfile(Person(5, ""), GuildMemberProperties::UserProfile); }),
    };
}

// Only the function's address is stored here; the samples are built when the gallery calls it.
const Gallery::Room guildMemberRoom(GuildMemberSamples);

}  // namespace
}  // namespace Trovenna::GuildPeople
