/*
 * Answers the requests to list, show, found, edit and upgrade guilds. A handler that changes a
 * guild works on its own copy: it checks the player's standing, reads the fields, and saves only
 * at the end, so a Refusal thrown on the way leaves the stored guild as it was. Founding and
 * editing share WriteCharter for the rules on names, tags and descriptions. What goes back to the
 * player about a guild or a level is built in GuildCards.
 */
#include "server/guild/GuildEndpoints.h"

#include <QRegularExpression>

#include "server/Search.h"
#include "server/account/Names.h"
#include "server/economy/Payments.h"
#include "server/guild/GuildCards.h"
#include "server/guild/GuildLevels.h"
#include "server/guild/GuildRights.h"
#include "server/http/Fields.h"
#include "server/http/FormData.h"
#include "server/http/Paging.h"

namespace server {

namespace {

constexpr double FoundingFee = 100;
constexpr auto GuildCurrency = "ORVA_NEW";

QStringList StandardLogos() {
    QStringList logos;
    for (int number = 1; number <= 8; ++number) logos << QString("pictures/guilds/guild_%1.png").arg(number);
    return logos;
}

/// Players name a logo by its address. No other address is taken: everybody's game would load it.
QString StandardLogoAt(Game& game, const QString& address) {
    // Compares addresses but returns the path, which is what a guild stores; GuildCard turns it
    // into an address again.
    for (const QString& logo : StandardLogos())
        if (game.files.AddressOf(logo) == address) return logo;
    throw Refusal{400, "There is no such logo."};
}

int CountIn(const QString& text, const QString& complaint) {
    bool isNumber = false;
    // Empty text, letters and numbers too large for an int all leave isNumber false. The caller
    // words the complaint.
    const int count = text.toInt(&isNumber);
    if (!isNumber || count < 0) throw Refusal{400, complaint};
    return count;
}

// Looking

Answer ListGuilds(Game& game, const Request& request) {
    QList<Guild> guilds = game.state.guilds.All();
    const QString search = request.Query("search");
    const bool withMyHorse = request.Query("myHorse") == "true";
    guilds.removeIf([&](const Guild& guild) {
        if (withMyHorse && game.state.guildHorses.CountIn(guild.id, request.account.id) == 0) return true;
        return !Holds(guild.name, search) && !Holds(guild.tag, search);
    });

    const QString sort = request.Query("sort");
    if (sort.startsWith("name"))
        std::ranges::stable_sort(guilds, {}, [](const Guild& guild) { return guild.name.toCaseFolded(); });
    else
        std::ranges::stable_sort(guilds, {}, &Guild::createdAt);
    // Descending unless asked otherwise: "name-asc" runs from A to Z, "name" from Z to A, and no
    // sort at all puts the newest guild first.
    if (!sort.endsWith("-asc")) std::ranges::reverse(guilds);

    Trovenna::GuildListResponse response{200, {}};
    const Paging paging(request);
    // Counts what the filter left, before the page is cut. Cards are built only for that page, as
    // each takes several lookups.
    paging.Number(response.data, int(guilds.size()));
    for (const Guild& guild : paging.Cut(guilds))
        response.data.records << GuildCard(game, guild, request.account);
    return Accept(response);
}

Answer ShowGuild(Game& game, const Request& request) {
    const Guild guild = RequireGuild(game.state, request.Id(0));
    return Accept(Trovenna::GuildInformationResponse{200, GuildCard(game, guild, request.account)});
}

Answer ShowFoundingTerms(Game& game, const Request& request) {
    // The first value is the same test that FoundGuild makes; whether the player can pay isn't
    // looked at here.
    Trovenna::GuildMasterResponse response{200, {request.account.guildId == 0, FoundingFee, {}}};
    for (const QString& logo : StandardLogos()) response.data.logos << game.files.AddressOf(logo);
    return Accept(response);
}

// Founding and editing

struct GuildCharter {
    // All still text as the player sent it. Founding and editing name their fields differently, so
    // each handler picks its own and passes them on in this shape.
    QString name, tag, description, needsApproval, racesToJoin;
};

void WriteCharter(State& state, const GuildCharter& charter, Guild& guild) {
    // The name is made of runs of allowed characters with one blank between them, so a leading,
    // trailing or double blank fails. The closing \z, unlike $, doesn't let a final line break
    // through.
    static const QRegularExpression name(QString("\\A%1+( %1+)*\\z").arg(NameCharacter)),
        tag("\\A[A-Za-z0-9]{3}\\z");
    // Counts code points, so a letter that takes two UTF-16 units still counts once.
    const qsizetype letters = charter.name.toUcs4().size();
    if (letters < 3 || letters > 20 || !name.match(charter.name).hasMatch())
        throw Refusal{400, "A guild's name has 3 to 20 letters or digits, with single blanks between words."};
    RequireReadable(charter.name);
    if (!tag.match(charter.tag).hasMatch()) throw Refusal{400, "A guild's tag has 3 letters or digits."};
    if (charter.description.size() < 50 || charter.description.size() > 2000)
        throw Refusal{400, "A guild's description has 50 to 2000 characters."};
    for (const Guild& other : state.guilds.All()) {
        // Lets a master save other changes under the guild's present name and tag.
        if (other.id == guild.id) continue;
        if (other.name.compare(charter.name, Qt::CaseInsensitive) == 0)
            throw Refusal{400, "Another guild has this name."};
        if (other.tag.compare(charter.tag, Qt::CaseInsensitive) == 0)
            throw Refusal{400, "Another guild has this tag."};
    }
    guild.name = charter.name;
    guild.tag = charter.tag;
    guild.description = charter.description;
    guild.needsApproval = charter.needsApproval == "true";
    // This can still refuse after the fields above are set, which does no harm as long as callers
    // save the guild only afterwards.
    guild.racesToJoin = CountIn(charter.racesToJoin, "The number of races can't be read.");
}

Answer FoundGuild(Game& game, const Request& request) {
    if (request.account.guildId != 0) throw Refusal{400, "You are already in a guild."};
    const auto fields = ReadFields(request.body);
    Guild guild{.avatar = StandardLogoAt(game, fields["avatar"]), .createdAt = game.clock.Now()};
    WriteCharter(game.state,
                 {fields["name"], fields["guild_tag"], fields["description"], fields["need_approval"],
                  fields["total_race"]},
                 guild);
    // Comes after the logo and the charter have been checked, so a refused charter costs nothing.
    Charge(game.state.accounts, request.account.id, GuildCurrency, FoundingFee);
    const int id = game.state.guilds.Add(guild);
    game.state.guilds.Admit(id, request.account.id, Role::Master, guild.createdAt);
    return Accept(Trovenna::CreateGuildResponse{200, id});
}

Answer EditGuild(Game& game, const Request& request) {
    Guild guild = RequireMaster(game.state, request.account, request.Id(0));
    const auto [fields, files] = FormData::Read(request.headers.value("content-type"), request.body);
    WriteCharter(
        game.state,
        {fields["name"], fields["tag"], fields["description"], fields["needApproval"], fields["totalRace"]},
        guild);
    // An uploaded picture wins over a chosen logo, and with neither the present one stays. The
    // upload is stored only after the charter has passed.
    if (files.contains("avatarFile"))
        guild.avatar = game.state.uploads.Add(files["avatarFile"].content);
    else if (!fields["avatar"].isEmpty())
        guild.avatar = StandardLogoAt(game, fields["avatar"]);
    game.state.guilds.Save(guild);
    return Done();
}

Answer EditGuildShares(Game& game, const Request& request) {
    Guild guild = RequireMaster(game.state, request.account, request.Id(0));
    const QString complaint = "The shares must total 100%.";
    const auto share = [&, fields = ReadFields(request.body)](const char* name) {
        // Keeps the sum within an int: two shares of 2000000000 would overflow it. A share capped
        // at 101 is still too large for a total of 100, so it is refused all the same.
        return std::min(CountIn(fields[name], complaint), 101);
    };
    Guild::Shares& shares = guild.shares;
    // The system's share is carried over from the stored guild and can't be set here. If it is 10,
    // the other three must total 90.
    shares = {shares.system, share("profit_guild"), share("profit_owner"), share("profit_renter")};
    if (shares.system + shares.guild + shares.owner + shares.renter != 100) throw Refusal{400, complaint};
    game.state.guilds.Save(guild);
    return Done();
}

// Levels

Answer ShowGuildUpgrade(Game& game, const Request& request) {
    const int level = RequireMaster(game.state, request.account, request.Id(0)).level;
    // At the top level both cards are the same, since GuildLevelCard clamps the level.
    return Accept(Trovenna::GuildUpgradingResponse{200, {GuildLevelCard(level + 1), GuildLevelCard(level)}});
}

Answer UpgradeGuild(Game& game, const Request& request) {
    Guild guild = RequireMaster(game.state, request.account, request.Id(0));
    if (guild.level >= TopGuildLevel) throw Refusal{400, "The guild is at the top level."};
    // Raises the level in the local copy only; the checks below may still refuse.
    const GuildLevel& next = GuildLevelOf(++guild.level);
    // Multiplied out, so that a guild without races causes no division by zero. Level 3 asks for
    // 8% of wins: with 150 races, 12 wins give 1200 against 1200 and pass, 11 give 1100 and don't.
    if (guild.experience < next.experience || guild.career.races < next.races ||
        100. * guild.career.first < next.winRate * guild.career.races)
        throw Refusal{400, "The guild doesn't meet the requirements of the next level."};
    // Paid from the guild's revenue, not by its master. Experience and races are only compared, so
    // they keep counting towards later levels.
    SpendRevenue(game.state, guild.id, GuildCurrency, next.fee);
    game.state.guilds.Save(guild);
    game.pushes.GuildUpgraded(guild.id, guild.name, GuildLevelCard(guild.level).name);
    return Done();
}

}  // namespace

void AddGuildEndpoints(Router& router, Game& game) {
    // The routes themselves check no rights: handlers for the master alone call RequireMaster,
    // with the id that {0} takes from the path.
    router.Add({
        {"GET", "/guilds/guilds-list", With(game, ListGuilds)},
        {"GET", "/guilds/information/{0}", With(game, ShowGuild)},
        {"GET", "/guilds/guild-master-data", With(game, ShowFoundingTerms)},
        {"POST", "/guilds", With(game, FoundGuild)},
        {"POST", "/guilds/{0}", With(game, EditGuild)},
        {"PUT", "/guilds/{0}/profit-percentage", With(game, EditGuildShares)},
        {"GET", "/guilds/{0}/info/upgrade-guild", With(game, ShowGuildUpgrade)},
        {"POST", "/guilds/{0}/upgrade-level", With(game, UpgradeGuild)},
    });
}

}  // namespace server
