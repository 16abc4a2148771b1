/*
 * Lets an owner train, level up, rename and reset a horse, and shows the fees beforehand. The
 * changing handlers follow one pattern: load a copy of the horse, refuse by throwing while nothing
 * is stored yet, charge if there is a fee, then save. Stats, level and training go back together
 * through Horses::Train, because spent points are counted in both the stats and the training. The
 * fee routes use the same constants and LevelFee as the charges, so the price shown is the price
 * taken.
 */
#include "server/profile/CareEndpoints.h"

#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>
#include <QRegularExpression>

#include "api/records/HorseRecords.h"
#include "server/economy/Payments.h"
#include "server/guild/farm/GuildFarmOffice.h"
#include "server/http/Fields.h"

namespace server {

namespace {

const QString Coin = "ORVA_NEW";
constexpr float NameFee = 50;
const Trovenna::ResetHorseStatsPointFee ResetFees{{Coin, 30}, {"TALIN_NEW", 20}};

// Goes by the level that the horse is about to leave: from level 4 to 5 it costs 40.
float LevelFee(const Horse& horse) {
    return float(horse.level * 10);
}

// Asks for the owner, not the keeper, so a renter is refused too. An unknown horse and somebody
// else's get the same answer.
Horse OwnHorse(Game& game, const Request& request) {
    const auto horse = game.state.horses.Find(request.Id(0));
    if (!horse || horse->ownerId != request.account.id) throw Refusal{400, "This is not your horse."};
    return *horse;
}

Horse OwnIdleHorse(Game& game, const Request& request) {
    const Horse horse = OwnHorse(game, request);
    if (game.state.races.IsLinedUp(horse.id)) throw Refusal{400, "This horse is currently in race."};
    return horse;
}

// Takes nothing: it tells the fee and whether the balance covers it, where a balance equal to the
// fee is enough.
Answer ShowFee(Game& game, const Request& request, float fee) {
    const double balance = game.state.accounts.Balance(request.account.id, PurseOf(Coin), Coin);
    return Accept(Trovenna::HorseFeeResponse{200, {balance >= fee, fee}});
}

Answer ShowRanks(const Request&) {
    QList<Trovenna::StatInfo> ranks;
    for (const Rank& rank : Ranks) {
        // A rank ends one below the start of the next, which is known only once the next one
        // comes: D is 0 to 44, C 45 to 59, and S keeps the upper limit of 100. This needs Ranks in
        // rising order.
        if (!ranks.isEmpty()) ranks.last().max = float(rank.from - 1);
        ranks.append({float(rank.from), Training::MostInStat, rank.name});
    }
    return Accept(Trovenna::horseStat{200, {ranks, ranks, ranks, ranks, ranks, ranks}});
}

Answer SpendPoints(Game& game, const Request& request) {
    Horse horse = OwnIdleHorse(game, request);
    Training training = game.state.horses.TrainingOf(horse.id);
    // A body that is no JSON array, or no JSON, turns into an empty array and is refused below.
    const QJsonArray updates = QJsonDocument::fromJson(request.body).array();
    if (updates.isEmpty()) throw Refusal{400, "There are no points to save."};

    // The loop changes local copies, so a refusal at a later update drops the earlier ones as
    // well. A stat that is named twice is checked against what the first update has left.
    for (const QJsonValue& update : updates) {
        const auto name = std::ranges::find(Horse::StatNames, update["stats_type"].toString());
        // For an unknown name this is one past the last stat, so it must not be used as an index
        // before the check of `name` below.
        const auto stat = std::size_t(name - Horse::StatNames.begin());
        const int points = update["point"].toInt();
        if (name == Horse::StatNames.end() || points <= 0) throw Refusal{400, "These points can't be saved."};
        // Comes before the sum below: with at most `unspent` points, that sum can't overflow on a
        // huge number from the request.
        if (points > training.unspent) throw Refusal{400, "This horse doesn't have so many points."};
        if (horse.stats[stat] + points > Training::MostInStat)
            throw Refusal{400, "A stat can't be above 100."};
        training.unspent -= points;
        training.spent[stat] += points;
        horse.stats[stat] += points;
    }
    game.state.horses.Train(horse, training);
    return Done();
}

Answer ResetPoints(Game& game, const Request& request) {
    Horse horse = OwnIdleHorse(game, request);
    Training training = game.state.horses.TrainingOf(horse.id);
    if (training.AllSpent() == 0) throw Refusal{400, "This horse has no points to reset."};
    if (game.state.lendings.OfferOf(horse.id))  // renters pay for the stats that they have seen
        throw Refusal{400, "This horse is on the lending market. Bring it back first."};
    // Any region other than TOKYO pays the second fee, 20 TALIN_NEW instead of 30 ORVA_NEW.
    const auto& fee =
        horse.region == "TOKYO" ? ResetFees.fee_for_reset_point_jp : ResetFees.fee_for_reset_point_kr;
    Charge(game.state.accounts, horse.ownerId, fee.currency, fee.fee);

    // Has to run before the loop, which empties `spent`. With 2 points in speed and 3 in IQ,
    // `unspent` grows by 5 and those stats fall by 2 and 3; what the horse had without training
    // stays.
    training.unspent += training.AllSpent();
    for (std::size_t i = 0; i < horse.stats.size(); ++i)
        horse.stats[i] -= std::exchange(training.spent[i], 0);
    game.state.horses.Train(horse, training);
    return Done();
}

Answer LevelUp(Game& game, const Request& request) {
    Horse horse = OwnHorse(game, request);
    if (!horse.farm.isEmpty() && horse.farm != GuildFarmOffice::Farm)  // there its owner still trains it
        throw Refusal{400, "A horse in a farm can't level up."};
    if (horse.level >= Training::MostLevels) throw Refusal{400, "This horse has reached the max level."};
    // Experience beyond the need is carried over: at level 4 a horse with 450 pays 400 and keeps
    // 50. With less than 400 the copy goes below zero and is thrown away by the refusal.
    horse.experience -= Training::ExperienceToLeave(horse.level);
    if (horse.experience < 0) throw Refusal{400, "This horse needs more Exp."};
    // Must come before the level is raised, or the player would pay the fee of the next level.
    Charge(game.state.accounts, horse.ownerId, Coin, LevelFee(horse));

    Training training = game.state.horses.TrainingOf(horse.id);
    ++horse.level;
    training.unspent += Training::PointsForLevel;
    game.state.horses.Train(horse, training);
    return Done();
}

/// The name that is asked for, if the player may give it to this horse.
QString NewName(Game& game, const Request& request) {
    static const QRegularExpression form(QRegularExpression::anchoredPattern("[A-Za-z0-9]+( [A-Za-z0-9]+)*"));
    // Called for its refusal alone; the horse itself is not needed.
    OwnHorse(game, request);
    const QString name = ReadFields(request.body)["name"];
    // The pattern is anchored, so `contains` has to match the whole name: "Storm 7" passes, while
    // two spaces in a row or a space at either end do not.
    if (name.size() < 3 || name.size() > 20 || !name.contains(form))
        throw Refusal{400, "A horse's name has 3 to 20 letters, digits and single spaces."};
    // The horse's own present name counts as taken too, even in another letter case.
    if (game.state.horses.IsNameTaken(name)) throw Refusal{400, "This name is already taken."};
    return name;
}

Answer Rename(Game& game, const Request& request) {
    // Checks again what validate-horse-name may have approved, since that route reserves nothing
    // and the name may have gone in the meantime.
    const QString name = NewName(game, request);
    Charge(game.state.accounts, request.account.id, Coin, NameFee);
    game.state.horses.Rename(request.Id(0), name);
    return Done();
}

}  // namespace

void AddCareEndpoints(Router& router, Game& game) {
    router.Add({
        {"GET", "/master-data/horse/horse-stats", ShowRanks},
        {"POST", "/horse/{0}/update-stats", With(game, SpendPoints)},

        {"GET", "/master-data/horse/fee-for-reset-point",
         [](const Request&) { return Accept(Trovenna::ResetHorseStatsPointFeeResponse{200, ResetFees}); }},
        {"POST", "/horse/{0}/reset-stats", With(game, ResetPoints)},

        {"GET", "/master-data/horse/fee-for-horse-level-up/{0}",
         [&game](const Request& request) {
             return ShowFee(game, request, LevelFee(OwnHorse(game, request)));
         }},
        {"POST", "/user/horse/{0}/level-up", With(game, LevelUp)},

        {"GET", "/master-data/horse/fee-for-changing-horse-name/{0}",
         [&game](const Request& request) { return ShowFee(game, request, NameFee); }},
        {"POST", "/horse/{0}/validate-horse-name",
         [&game](const Request& request) {
             NewName(game, request);
             return Done();
         }},
        {"POST", "/horse/{0}/update-name", With(game, Rename)},
    });
}

}  // namespace server
