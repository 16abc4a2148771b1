/*
 * Moves horses between wallet, farm, guild and renter, and divides what rented horses win. A
 * horse's status is not stored but worked out from its place and its renter, and the deeds of the
 * market ask for the status that they start from. Ending an offer, a rental or a stay in a guild
 * goes through ReturnToGuild, which clears offer and renter together. When a rented horse enters a
 * race, its guild and shares are stored as a run, and the settled race is divided by that run.
 */
#include "server/guild/farm/GuildFarmOffice.h"

#include "engine/data/Decimal.h"
#include "server/guild/GuildLevels.h"
#include "server/guild/GuildRights.h"
#include "server/http/Answer.h"

namespace server {

namespace {

using Stall = GuildFarmOffice::Stall;

// The wanted status must be one of these four, since the complaint is looked up by it and would be
// empty for another.
void RequireStallStatus(const Stall& stall, const QString& status) {
    static const QHash<QString, QString> complaints{{"IN_FARM", "%1 is not waiting in the farm."},
                                                    {"GUILD_FARM", "%1 is not free in a guild farm."},
                                                    {"ON_MARKET", "%1 is not on the market."},
                                                    {"RENTING", "%1 is not rented."}};
    if (stall.Status() != status) throw Refusal{400, complaints[status].arg(stall.horse.name)};
}

}  // namespace

// The order of the tests matters. Rent leaves the offered days in the place, so the renter has to
// be asked about before the offer: a rented horse with days 3 and 7 on offer is RENTING, not
// ON_MARKET.
QString GuildFarmOffice::Stall::Status() const {
    if (!place.horseId) return {};
    if (!place.guildId) return "IN_FARM";
    if (horse.renterId) return "RENTING";
    return place.offeredDays.isEmpty() ? "GUILD_FARM" : "ON_MARKET";
}

GuildFarmOffice::Stall GuildFarmOffice::StallOf(int horseId) const {
    const std::optional<Horse> horse = m_state.horses.Find(horseId);
    if (!horse) throw Refusal{400, "There is no such horse."};
    // A horse that is not in the guild farm gets an empty place with horseId 0, and so an empty
    // status.
    return {*horse, m_state.guildHorses.Find(horseId).value_or(GuildHorse())};
}

// Between wallet and farm

void GuildFarmOffice::CheckTransfer(int accountId, int horseId, Way way) const {
    const Stall stall = StallOf(horseId);
    FarmRules::CheckTransfer(m_state, accountId, stall.horse, way, stall.Status() == "IN_FARM");
}

void GuildFarmOffice::Transfer(int accountId, int horseId, Way way) {
    CheckTransfer(accountId, horseId, way);
    // Charged before the horse moves, so a charge that throws leaves it where it was.
    FarmRules::ChargeTransfer(m_state, StallOf(horseId).horse);
    // Serves to bring the horse in as well: it saves a new place without guild, which is what
    // IN_FARM means.
    if (way == Way::In) return ReturnToFarm(horseId);
    m_state.guildHorses.Remove(horseId);
    m_state.horses.Move(horseId, "");
}

// Between farm and guild

/// Also players who aren't its members may let a guild have their horses.
void GuildFarmOffice::Put(const Account& player, int guildId, const QList<int>& horseIds) {
    const Guild guild = RequireGuild(m_state, guildId);
    if (horseIds.isEmpty()) throw Refusal{400, "Choose a horse first."};
    if (m_state.guilds.IsOn(Guilds::List::Blacklist, guildId, player.id))
        throw Refusal{400, "You are on this guild's blacklist."};
    // Counts all the chosen horses at once: with room for two more, a request for three is refused
    // as a whole.
    if (m_state.guildHorses.CountIn(guildId) + horseIds.size() > GuildLevelOf(guild.level).horses)
        throw Refusal{400, "This guild's farm has no room for so many horses."};
    for (int id : horseIds) {
        const Stall stall = StallOf(id);
        FarmRules::RequireOwner(player.id, stall.horse);
        // Also refuses an id that is listed twice, as the first round has already put the horse
        // into the guild.
        RequireStallStatus(stall, "IN_FARM");
        if (m_state.guildHorses.BannedSince(guildId, id))
            throw Refusal{400, stall.horse.name + " is on this guild's blacklist."};
        m_state.guildHorses.Save({.horseId = id, .guildId = guildId, .since = m_now});
    }
}

void GuildFarmOffice::TakeOut(const Account& player, int horseId) {
    const Stall stall = StallOf(horseId);
    if (!stall.place.guildId) throw Refusal{400, "This horse is in no guild."};
    // The owner may take the horse home at any time, which also ends a rental. Others must be
    // managers of its guild, and the horse must be neither rented nor entered in a race.
    if (stall.horse.ownerId != player.id) {
        RequireManager(m_state, player, stall.place.guildId);
        if (stall.horse.renterId) throw Refusal{400, "This horse is rented."};
        if (m_state.races.IsEntered(horseId)) throw Refusal{400, "This horse is joining in the race."};
    }
    ReturnToFarm(horseId);
}

// With accountId 0 all the guild's horses go home. Otherwise only that player's do, and those that
// the player merely rents go back to the guild.
void GuildFarmOffice::SendHome(int guildId, int accountId) {
    for (const GuildHorse& place : m_state.guildHorses.In(guildId)) {
        const Horse horse = m_state.horses.Find(place.horseId).value();
        if (!accountId || horse.ownerId == accountId)
            ReturnToFarm(horse.id);
        else if (horse.renterId == accountId)
            ReturnToGuild(place);
    }
    if (!accountId) m_state.guildHorses.Forget(guildId);
}

/// Its offer and its rental are over.
void GuildFarmOffice::ReturnToGuild(GuildHorse place) {
    place.offeredDays.clear();
    // The place decides where the horse ends up: with a guild it stays there, and with guildId 0
    // it waits in the farm.
    m_state.guildHorses.Save(place);
    m_state.guildHorses.EndRental(place.horseId, m_now);
    // Names no renter, unlike the call in Rent, so the status is no longer RENTING.
    m_state.horses.Move(place.horseId, Farm);
    FarmRules::ReturnRentersGear(m_state, place.horseId);
}

void GuildFarmOffice::ReturnToFarm(int horseId) {
    // The new place has no guild and an empty career, so the runs counted in the old guild don't
    // follow the horse into the next.
    ReturnToGuild({.horseId = horseId, .since = m_now});
}

// The market

/// A member for their own horse, a manager for any.
void GuildFarmOffice::RequireLender(const Account& player, const Stall& stall) const {
    (stall.horse.ownerId == player.id ? RequireMember : RequireManager)(m_state, player, stall.place.guildId);
}

void GuildFarmOffice::Offer(const Account& player, int horseId, const QList<int>& days) {
    Stall stall = StallOf(horseId);
    RequireStallStatus(stall, "GUILD_FARM");
    RequireLender(player, stall);
    FarmRules::RequireActive(stall.horse);
    FarmRules::CheckDurations(days);
    stall.place.offeredDays = days;
    m_state.guildHorses.Save(stall.place);
}

void GuildFarmOffice::EndOffer(const Account& player, int horseId) {
    const Stall stall = StallOf(horseId);
    RequireStallStatus(stall, "ON_MARKET");
    RequireLender(player, stall);
    ReturnToGuild(stall.place);
}

void GuildFarmOffice::Rent(const Account& player, int horseId, int days) {
    const Stall stall = StallOf(horseId);
    RequireStallStatus(stall, "ON_MARKET");
    // Only members of the guild that the horse stands in may rent it.
    RequireMember(m_state, player, stall.place.guildId);
    if (!stall.place.offeredDays.contains(days)) throw Refusal{400, "This duration is not on offer."};
    // The rental runs from now for whole days: 3 days end at m_now + 3 * Day, when EndDueRentals
    // finds it.
    m_state.guildHorses.AddRental(
        {0, horseId, stall.place.guildId, player.id, days, m_now, m_now + days * Day});
    m_state.horses.Move(horseId, Farm, player.id);
}

void GuildFarmOffice::EndRental(const Account& player, int horseId) {
    const Stall stall = StallOf(horseId);
    RequireStallStatus(stall, "RENTING");
    // Owner and renter may each end it early, and here the owner need not be a member.
    if (player.id != stall.horse.ownerId && player.id != stall.horse.renterId)
        RequireManager(m_state, player, stall.place.guildId);
    ReturnToGuild(stall.place);
}

// The blacklist

void GuildFarmOffice::Ban(const Account& player, int guildId, int horseId) {
    RequireManager(m_state, player, guildId);
    const Stall stall = StallOf(horseId);
    if (m_state.guildHorses.BannedSince(guildId, horseId))
        throw Refusal{400, "This horse is on the blacklist already."};
    m_state.guildHorses.AddBan(guildId, {horseId, m_now});
    // The horse leaves this guild at once, even from a rental. If it stands in another guild, it
    // stays there.
    if (stall.place.guildId == guildId) ReturnToFarm(horseId);
}

void GuildFarmOffice::Unban(const Account& player, int guildId, int horseId) {
    RequireManager(m_state, player, guildId);
    if (!m_state.guildHorses.BannedSince(guildId, horseId))
        throw Refusal{400, "This horse is not on the blacklist."};
    m_state.guildHorses.RemoveBan(guildId, horseId);
}

// By the clock

void GuildFarmOffice::EndDueRentals() {
    for (const GuildRental& rental : m_state.guildHorses.RentalsDue(m_now))
        ReturnToGuild(StallOf(rental.horseId).place);
}

// Races

void GuildFarmOffice::KeepShares(const Entry& entry) {
    // The shares are stored as they are on entering. If the guild changes them or the rental ends
    // before the race is settled, the split stays the same.
    if (const std::optional<GuildRental> rental = m_state.guildHorses.RunningRental(entry.horseId))
        m_state.guildHorses.AddRun({entry.raceId, entry.horseId, entry.enteredAt, rental->guildId,
                                    m_state.guilds.Find(rental->guildId).shares});
}

void GuildFarmOffice::SharePrizes(const Race& race) {
    for (const Entry& entry : m_state.races.Entries(race.id)) {
        const std::optional<GuildRun> run = m_state.guildHorses.RunOf(entry);
        if (!run) continue;
        // Counted for each run, also one without a prize.
        Count(*run, entry);
        if (entry.prize > 0) Share(*run, entry.ownerId, RaceResults::CurrencyOf(race), entry.prize);
        // The jackpot is divided apart from the prize, as it has its own currency.
        if (race.jackpot && entry.place == 1)
            Share(*run, entry.ownerId, RaceResults::JackpotCurrency, RaceResults::Jackpot);
    }
}

void GuildFarmOffice::Count(const GuildRun& run, const Entry& entry) {
    // One race with at most one place set: a second place gives 1, 0, 1, 0.
    const Career result{1, entry.place == 1, entry.place == 2, entry.place == 3};
    Guild guild = m_state.guilds.Find(run.guildId);
    guild.career += result;
    guild.experience += entry.experience;
    m_state.guilds.Save(guild);

    GuildHorse place = StallOf(run.horseId).place;
    place.career += result;
    // The guild keeps the result in any case, but the horse's place only if it still stands in
    // that guild.
    if (place.guildId == guild.id) m_state.guildHorses.Save(place);
}

/// The system's share goes to nobody, and so does what can't be split.
void GuildFarmOffice::Share(const GuildRun& run, int renterId, const QString& currency, double prize) {
    const auto part = [prize](int percent) {
        // Rounds down to 4 places, so the parts never add up to more than the prize: 40 percent of
        // 12.34567 is 4.938268 and becomes 4.9382.
        return (engine::Decimal::FromDouble(prize) * percent / 100).Floor(4).ToDouble();
    };
    const auto purse = Accounts::Purse::InGame;
    // Takes back what goes to the others, which presumes that the renter has been paid the whole
    // prize. Of 10 with the default shares, the renter gives back 7 and keeps 3, the owner gets 4
    // and the guild 2.
    m_state.accounts.Pay(renterId, purse, currency, part(run.shares.renter) - prize);
    m_state.accounts.Pay(StallOf(run.horseId).horse.ownerId, purse, currency, part(run.shares.owner));
    m_state.guilds.Earn(run.guildId, currency, part(run.shares.guild));
    // The guild's part is noted for the horse as well, which is the revenue that its page shows.
    m_state.guildHorses.AddRevenue(run.guildId, run.horseId, currency, part(run.shares.guild));
}

}  // namespace server
