#include "server/guildvault/races/GuildRaceOffice.h"

#include "server/economy/ItemCards.h"
#include "server/http/Answer.h"

namespace server {

void GuildRaceOffice::Fund(const Race& race, const QString& feeCurrency, const GuildRaces::Rewards& rewards) {
    m_state.vaults.Spend(race.guildId, Goods::OfCoins(feeCurrency, race.creationFee));
    if (race.Payout() > 0) m_state.vaults.Spend(race.guildId, Goods::OfCoins(PrizeCurrency, race.Payout()));
    for (const QList<Goods>& all : rewards)
        for (const Goods& goods : all) m_state.vaults.Reserve(race.guildId, goods);
    m_state.guildRaces.Add(race.id, feeCurrency, rewards);
}

void GuildRaceOffice::Settle(const Race& race) {
    if (!race.guildId) return;
    const QList<Entry> entries = m_state.races.Entries(race.id);
    const GuildRaces::Rewards rewards = m_state.guildRaces.RewardsOf(race.id);
    for (int place = 1; place <= race.maxGate; ++place) {
        const auto winner = std::ranges::find(entries, place, &Entry::place);
        const bool isTaken = winner != entries.end();
        for (const Goods& goods : rewards[place])
            isTaken ? m_state.vaults.PayOut(race.guildId, goods, winner->ownerId)
                    : m_state.vaults.Release(race.guildId, goods);
        if (!isTaken && race.Payout() > 0) GiveBack(race, PrizeCurrency, race.prizes.value(place - 1));
    }
}

void GuildRaceOffice::Refund(const Race& race, Canceller canceller) {
    if (!race.guildId) return;
    for (const QList<Goods>& all : m_state.guildRaces.RewardsOf(race.id))
        for (const Goods& goods : all) m_state.vaults.Release(race.guildId, goods);
    GiveBack(race, PrizeCurrency, race.Payout());
    if (canceller == Canceller::Admin)
        GiveBack(race, m_state.guildRaces.FeeCurrencyOf(race.id), race.creationFee);
}

void GuildRaceOffice::GiveBack(const Race& race, const QString& currency, double amount) {
    if (amount > 0) m_state.vaults.Give(race.guildId, Goods::OfCoins(currency, amount));
}

void GuildRaceOffice::RequireConditions(const Race& race, int accountId) {
    if (!race.guildId) return;
    const auto conditions = m_state.guildRaces.ConditionsOf(race.guildId);
    if (m_state.guildHorses.CountIn(race.guildId, accountId) < conditions.horses_in_guild)
        throw Refusal{
            400, QString("To enter this race, the number of your horses in its guild must be at least %1.")
                     .arg(conditions.horses_in_guild)};
    if (m_state.races.NormalRacesRunBy(accountId) < conditions.total_race)
        throw Refusal{400, QString("To enter this race, the number of your normal races must be at least %1.")
                               .arg(conditions.total_race)};
}

QList<Trovenna::GuildRaceRewardDetail> GuildRaceOffice::RewardCards(const Race& race) {
    if (!race.guildId) return {};
    const GuildRaces::Rewards rewards = m_state.guildRaces.RewardsOf(race.id);
    QList<Trovenna::GuildRaceRewardDetail> places;
    for (const auto& [place, all] : rewards.asKeyValueRange()) {
        places << Trovenna::GuildRaceRewardDetail{place};
        for (const Goods& goods : all) AddCard(goods, places.last().reward_detail);
    }
    return places;
}

void GuildRaceOffice::AddCard(const Goods& goods, Trovenna::GuildRaceRewardDetailInfo& cards) {
    const ItemCards shown(m_game);
    const auto amount = float(goods.amount);
    switch (goods.kind) {
        case Goods::Coin:
            return cards.coins.append({goods.amount, goods.Currency()});
        case Goods::Tickets: {
            const auto ticket = shown.Record(Ticket{.type = goods.TicketType()});
            return cards.tickets.append({ticket.name, ticket.type, amount, ticket.img});
        }
        case Goods::Booster: {
            const auto booster = shown.Booster(BoosterKind::Of(goods.id));
            return cards.boosters.append({amount, booster.attribute, booster.boost_type, booster.description,
                                          booster.effect_type, booster.img, booster.level, booster.name,
                                          booster.rarity_type});
        }
        case Goods::Piece: {
            const auto piece = shown.Piece(m_state.items.Find(goods.id).value());
            return cards.items.append({amount, piece.body_part, piece.description, piece.img,
                                       piece.item_token, piece.name, piece.rarity_type});
        }
    }
}

}  // namespace server
