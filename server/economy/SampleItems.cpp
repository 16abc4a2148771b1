/*
 * Fills a new state with items, tickets, boosters and tired horses. Everything is worked out from
 * counters and ids instead of chance, so the same accounts and horses give the same items. These
 * must be there beforehand: the shop needs at least one bot as a seller, and both sample accounts
 * are looked up without a check.
 */
#include "server/economy/SampleItems.h"

#include "server/economy/Energy.h"
#include "server/state/SampleData.h"

namespace server {

namespace {

/// By body part.
const QList<QStringList> Models{{"STORM_GUARD_HEAD", "EMBER_DRAGON_HEAD"},
                                {"STORM_GUARD_BODY", "EMBER_DRAGON_BODY"},
                                {"STORM_GUARD_LEG", "EMBER_DRAGON_LEG", "CS_ARMOR_LEG"},
                                {"EMBER_DRAGON_SKIN", "JAPAN_FLAG_RED"}};

// For n = 7 and two models this gives the second model, grade 3 and stat (7 + 1) % 6 = 2. Adding n
// / 6 shifts the stats after every six items; otherwise an even stat would always meet the first
// of two models.
Item Piece(int ownerId, const QStringList& models, int n) {
    return {
        .ownerId = ownerId, .model = models[n % models.size()], .grade = n % 5 + 1, .stat = (n + n / 6) % 6};
}

void MakeOutfits(State& state) {
    // Empty outfits are left out because splitting one would still give a single empty model.
    QSqlQuery horse = state.database.Run("SELECT id, owner_id, outfit FROM horses WHERE outfit <> ''");
    while (horse.next())
        for (const QString& model : horse.value(2).toString().split(',')) {
            // The horse's id stands in for n, so all pieces of one horse share grade and stat.
            Item item = Piece(horse.value(1).toInt(), {model}, horse.value(0).toInt());
            item.horseId = horse.value(0).toInt();
            // Add is enough here, since the outfit column already names these models.
            state.items.Add(item);
        }
}

void StockShop(State& state) {
    QList<int> sellers;
    for (QSqlQuery bot = state.database.Run("SELECT id FROM accounts WHERE is_bot"); bot.next();)
        sellers << bot.value(0).toInt();
    for (const QStringList& models : Models)
        for (int n = 0; n < 45; ++n) {
            // Every third item is the game's own, the others go round the bots.
            Item item = Piece(n % 3 == 0 ? 0 : sellers[n % sellers.size()], models, n);
            item.currency = n % 4 == 1 ? "TALIN_NEW" : "SEKO";
            // Item 5 has grade 1 and costs 10 + 7.5 = 17.5 TALIN_NEW; item 7 has grade 3 and costs
            // 90 + 10.5 = 100.5 SEKO.
            item.price = item.grade * item.grade * 10 + n * 1.5;
            state.items.Add(item);
        }
}

void FillBag(State& state, int accountId, int pieces) {
    for (const QStringList& models : Models)
        for (int n = 0; n < pieces; ++n) state.items.Add(Piece(accountId, models, n));
    // Eight kinds of energy, the first of them nearly a full stack, fourteen tonics and ten balms.
    QMap<Trovenna::BoostType, int> kindsLeft{{Trovenna::BoostType::ENERGY, 8},
                                             {Trovenna::BoostType::STATS, 14},
                                             {Trovenna::BoostType::ABILITY, 10}};
    // Counts down per type, so the first kinds of each type in the order of All() are given and
    // the rest passed over.
    for (const BoosterKind& kind : BoosterKind::All())
        if (kindsLeft[kind.type]-- > 0)
            state.boosters.Give(accountId, kind.id, kind.id == 1 ? 990 : 3 + kind.id % 7);
    for (const auto& [type, quantity] : {std::pair{"GOLD", 1}, {"SILVER", 3}, {"BRONZE", 12}})
        state.items.GiveTickets(accountId, type, quantity);
}

}  // namespace

void AddSampleItems(State& state, qint64 now) {
    MakeOutfits(state);
    StockShop(state);
    const int ana = state.accounts.FindByEmail(SampleData::Email)->id;
    FillBag(state, ana, 12);
    FillBag(state, state.accounts.FindByEmail("jin@trovenna.example")->id, 2);

    // The list must hold at least seven horses, as the sixth and seventh are set to be rested only
    // some time after now.
    const QList<Horse> horses = state.horses.OwnedBy(ana);
    Energy::SetRestedAt(state.database, horses[5].id, now + Energy::TimeForPoint * 45);
    Energy::SetRestedAt(state.database, horses[6].id, now + Energy::TimeForPoint * Energy::Most);
}

}  // namespace server
