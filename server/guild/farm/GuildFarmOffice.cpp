#include "server/guild/farm/GuildFarmOffice.h"

#include "server/http/Answer.h"

namespace server {

QString GuildFarmOffice::Stall::Status() const {
    if (!place.horseId) return {};
    if (!place.guildId) return "IN_FARM";
    if (horse.renterId) return "RENTING";
    return place.offeredDays.isEmpty() ? "GUILD_FARM" : "ON_MARKET";
}

GuildFarmOffice::Stall GuildFarmOffice::StallOf(int horseId) const {
    const std::optional<Horse> horse = m_state.horses.Find(horseId);
    if (!horse) throw Refusal{400, "There is no such horse."};
    return {*horse, m_state.guildHorses.Find(horseId).value_or(GuildHorse())};
}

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
    m_state.guildHorses.Save(place);
    m_state.guildHorses.EndRental(place.horseId, m_now);
    m_state.horses.Move(place.horseId, Farm);
}

void GuildFarmOffice::ReturnToFarm(int horseId) {
    ReturnToGuild({.horseId = horseId, .since = m_now});
}

}  // namespace server
