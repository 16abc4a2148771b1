/*
 * Fills an empty farm with sample horses in one transaction, which is kept only at the very end.
 * Add lets Fill give each guild its free, offered and rented horses, then adds the banned ones and
 * those of a single player. The guilds, at least one member in each and that player's account have
 * to be there already, as they are used without a check.
 */
#include "server/guild/farm/SampleGuildFarm.h"

#include "server/Clock.h"
#include "server/guild/SampleGuilds.h"
#include "server/guild/farm/GuildFarmOffice.h"
#include "server/profile/VariedHorse.h"
#include "server/race/OldRaces.h"

namespace server {

void SampleGuildFarm::Add() {
    Database::Transaction whole(m_state.database);
    // A single horse in the farm, sample or not, is enough to leave everything as it is.
    if (m_state.database.Value("SELECT 1 FROM guild_horses").isValid()) return;

    constexpr int guildId = SampleGuilds::FirstGuild;
    Fill(guildId, InFirstGuild);
    // Five more guilds get 4, 5, 6, 7 and 8 horses.
    for (int other = 1; other < 6; ++other) Fill(guildId + other, 3 + other);

    const QList<Guilds::Person> members = m_state.guilds.Members(guildId);
    for (int i = 0; i < Banned; ++i)
        m_state.guildHorses.AddBan(guildId,
                                   {AddHorse(members.last().accountId, {}).id, m_now - (2 + i * 9) * Day});

    const int kai = m_state.accounts.FindByEmail(SampleGuilds::MemberEmail)->id;
    for (int i = 0; i < ToRegister; ++i) AddHorse(kai, {});
    for (int i = 0; i < Waiting; ++i)
        m_state.guildHorses.Save(
            {.horseId = AddHorse(kai, GuildFarmOffice::Farm).id, .since = m_now - (i + 1) * Day * 4});
    whole.Keep();
}

/// Of four horses two are free, one is on the market and one is rented.
void SampleGuildFarm::Fill(int guildId, int horses) {
    const QList<Guilds::Person> members = m_state.guilds.Members(guildId);
    const auto member = [&](int turn) { return members[turn % members.size()].accountId; };

    QList<Horse> herd;
    for (int i = 0; i < horses; ++i) herd << AddHorse(member(i), GuildFarmOffice::Farm);
    // Has to come before the careers are read below, as it gives the horses their past races.
    RunOldRaces(m_state, herd, m_now);

    for (int i = 0; i < horses; ++i) {
        const Horse& horse = herd[i];
        const Career all = m_state.races.CareerOf(Races::Rivals::Horses, horse.id);
        // Whole-number division rounds down: 4 first places become 2, and 1 becomes 0, which then
        // earns no ORVA_NEW.
        const Career here{all.races * 2 / 3, all.first * 2 / 3, all.second * 2 / 3, all.third * 2 / 3};
        // Horse 1 is offered for 3, 7 and 14 days, horse 3 for all five periods. The cut starts at
        // index 2 at the latest and takes two or more, so an odd horse has a days.last() for its
        // rental below.
        const QList<int> days = i % 2 ? QList{1, 3, 7, 14, 30}.mid(i % 3, 2 + i % 5) : QList<int>();
        m_state.guildHorses.Save({horse.id, guildId, m_now - (2 + i * 7 % 60) * Day, days, here});
        if (here.Wins() > 0)
            m_state.guildHorses.AddRevenue(guildId, horse.id, "TALIN_NEW", here.Wins() * 12.5);
        if (here.first > 0) m_state.guildHorses.AddRevenue(guildId, horse.id, "ORVA_NEW", here.first * 4);
        if (i % 4 != 3) continue;

        // Horse 3 was rented a fifth of a day ago. The longest period on offer is at least 3 days,
        // so no sample rental is over yet.
        const qint64 start = m_now - Day / (2 + i);
        m_state.guildHorses.AddRental(
            {0, horse.id, guildId, member(i + 1), days.last(), start, start + days.last() * Day});
        m_state.horses.Move(horse.id, GuildFarmOffice::Farm, member(i + 1));
    }
}

Horse SampleGuildFarm::AddHorse(int ownerId, const QString& farm) {
    static const QStringList firstWords{"Alpine",  "Bronze",  "Cosmic", "Dapper", "Emerald",
                                        "Fabled",  "Gallant", "Hazel",  "Indigo", "Jolly",
                                        "Kindred", "Lunar",   "Marble"};
    static const QStringList lastWords{"Anthem", "Beacon", "Charm",  "Drifter", "Envoy",  "Flare",
                                       "Glider", "Herald", "Knight", "Lyric",   "Minuet", "Oracle"};
    // 13 first and 12 last words share no factor, so a name returns only after 156 horses, and Add
    // makes 139.
    const int turn = m_turn++;
    Horse horse = VariedHorse(turn);
    horse.ownerId = ownerId;
    horse.name = firstWords[turn % firstWords.size()] + ' ' + lastWords[turn % lastWords.size()];
    horse.farm = farm;
    horse.id = m_state.horses.Add(horse);
    return horse;
}

}  // namespace server
