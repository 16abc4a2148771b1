/*
 * Turns requests about a guild's people into calls on MembershipOffice and shows the people with
 * MemberCards. A change builds an office for the asking account and runs one of its methods, which
 * refuses by throwing, so the shared success answer is reached only when nothing was refused. The
 * lists go through ListPeople, which searches, sorts and pages them. The handlers hold the Game by
 * reference, so it has to outlive the router.
 */
#include "server/guild/members/MemberEndpoints.h"

#include "server/Search.h"
#include "server/economy/Payments.h"
#include "server/guild/GuildRights.h"
#include "server/guild/members/MemberCards.h"
#include "server/guild/members/MembershipOffice.h"
#include "server/http/Fields.h"
#include "server/http/Paging.h"

namespace server {

namespace {

using MemberCard = Trovenna::GuildMemberRecord;
using MemberRank = std::array<int, 5>;  // the higher, the better

// Arrays compare from the left, so {3, 0, 0, 10} ranks above {2, 9, 9, 50}. The fifth number isn't
// given and is 0 for everybody.
MemberRank ByRaces(const MemberCard& card) {
    const Trovenna::Career& career = card.career;
    return {career.first_count, career.second_count, career.third_count, career.total_number_of_races};
}

MemberRank ByHorses(const MemberCard& card) {
    return {card.horse_in_guild, card.career.first_count, card.career.total_number_of_races};
}

QList<int> IdsOf(const QList<Guilds::Person>& people) {
    QList<int> ids;
    for (const Guilds::Person& person : people) ids << person.accountId;
    return ids;
}

/// Without a sort key they stay in their order.
Answer ListPeople(Game& game, const Request& request, const Guild& guild, const QList<int>& ids,
                  MemberRank (*rank)(const MemberCard&) = ByRaces) {
    const MemberCards cards(game, guild);
    const QString search = request.Query("search").trimmed(), sort = request.Query("sort");
    // The cards are built for everybody before the page is cut, since search and sort need the
    // name, address and career.
    QList<MemberCard> found;
    for (const int id : ids)
        if (const MemberCard card = cards.Of(id);
            Holds(card.user_name, search) || card.wallet_address.startsWith(search, Qt::CaseInsensitive))
            found << card;

    // Sorting goes upward, so a plain rank puts the weakest first, and rank-desc, turned round
    // below, the best.
    if (sort.startsWith("rank")) std::ranges::stable_sort(found, {}, rank);
    if (sort.contains("name"))
        std::ranges::stable_sort(found, {}, [](const MemberCard& card) { return card.user_name.toLower(); });
    if (sort.endsWith("-desc")) std::ranges::reverse(found);

    const Paging paging(request);
    Trovenna::GuildMemberResponse page{200, {.records = paging.Cut(found)}};
    // The count is that of all matches, not just of those on this page.
    paging.Number(page.data, int(found.size()));
    return Accept(page);
}

Answer ShowMember(Game& game, const Request& request) {
    // This path has the player first and the guild second, the other way round from the other
    // paths with two numbers.
    const Guild guild = RequireGuild(game.state, request.Id(1));
    // The two dates stay only for a manager or master of this very guild; those of another guild
    // don't see them.
    MemberCard card = MemberCards(game, guild).Of(request.Id(0));
    // Who has applied or is banned is the business of those who run the guild.
    if (request.account.guildId != guild.id || request.account.guildRole == Role::Member)
        card.date_submission = card.block_since = {};
    return Accept(Trovenna::GuildMemberDetailResponse{200, card});
}

Answer MembershipChanged() {
    return Accept(Trovenna::MessageResponse{.code = 200, .message = "Success"});
}

void AddPeopleLists(Router& router, Game& game) {
    // Makes the handler for one list. It holds the list by copy, as the parameter is gone by the
    // time a request comes.
    const auto managed = [&game](Guilds::List list) {
        return [&game, list](const Request& request) {
            const Guild guild = RequireManager(game.state, request.account, request.Id(0));
            return ListPeople(game, request, guild, IdsOf(game.state.guilds.On(list, guild.id)));
        };
    };
    const auto members = [&game](const Request& request) {
        const Guild guild = RequireGuild(game.state, request.Id(0));
        return ListPeople(game, request, guild, IdsOf(game.state.guilds.Members(guild.id)));
    };
    // Owners needn't be members, so outsiders turn up here too. They are ranked first by how many
    // horses they have in this guild.
    const auto owners = [&game](const Request& request) {
        const Guild guild = RequireGuild(game.state, request.Id(0));
        return ListPeople(game, request, guild, game.state.guildHorses.OwnersIn(guild.id), ByHorses);
    };
    router.Add({
        {"GET", "/guilds/members/{0}", members},
        {"GET", "/guilds/horse-owner/{0}", owners},
        {"GET", "/guilds/{0}/application", managed(Guilds::List::Applications)},
        {"GET", "/guilds/{0}/user-blacklist", managed(Guilds::List::Blacklist)},
        {"GET", "/guilds/{0}/{1}/member-detail", With(game, ShowMember)},
    });
}

}  // namespace

void AddMemberEndpoints(Router& router, Game& game) {
    using Office = MembershipOffice;
    // Wraps a method that the asking account carries out on guild {0} without naming another
    // player. The office is made anew for each request.
    const auto own = [&game](void (Office::*deed)()) {
        return [&game, deed](const Request& request) {
            (Office(game, request.account, request.Id(0)).*deed)();
            return MembershipChanged();
        };
    };
    // The same for a method done to another player, whose id is {1}.
    const auto toPlayer = [&game](void (Office::*deed)(int)) {
        return [&game, deed](const Request& request) {
            (Office(game, request.account, request.Id(0)).*deed)(request.Id(1));
            return MembershipChanged();
        };
    };
    const auto setRole = [&game](const Request& request) {
        // SetRole itself refuses a role that it doesn't know, so the text from the body goes in as
        // it is.
        Office(game, request.account, request.Id(0)).SetRole(request.Id(1), ReadFields(request.body)["role"]);
        return MembershipChanged();
    };
    const auto withdraw = [&game](const Request& request) {
        const auto fields = ReadFields(request.body);
        // The path names no guild, so it is the asking account's own. Withdraw still requires its
        // master.
        Office(game, request.account, request.account.guildId)
            .Withdraw(fields["item_type"], ReadAmount(fields["amount"]));
        return MembershipChanged();
    };
    router.Add({
        {"POST", "/guilds/join-guilds/{0}", own(&Office::Join)},
        {"PUT", "/guilds/{0}/leave-guild", own(&Office::Leave)},
        {"POST", "/guilds/{0}/disband", own(&Office::Disband)},
        {"PUT", "/guilds/{0}/approve/{1}/join", toPlayer(&Office::Approve)},
        {"PUT", "/guilds/{0}/reject/{1}/join", toPlayer(&Office::Reject)},
        {"PUT", "/guilds/{0}/members/{1}/roles", setRole},
        {"POST", "/guilds/{0}/cede-to/{1}/master-guild", toPlayer(&Office::Cede)},
        {"PUT", "/guilds/{0}/members/{1}/kick", toPlayer(&Office::Kick)},
        {"PUT", "/guilds/{0}/add/{1}/user-black-list", toPlayer(&Office::Ban)},
        {"PUT", "/guilds/{0}/cancel/{1}/user-black-list", toPlayer(&Office::Unban)},
        {"PUT", "/guilds/master/withdraw", withdraw},
    });
    AddPeopleLists(router, game);
}

}  // namespace server
