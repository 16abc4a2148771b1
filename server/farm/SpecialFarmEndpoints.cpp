/*
 * Lists the horses in the current and the old tournament farm, and moves a player's horses in and
 * out for a fee. Reading goes through a SpecialFarmBook made for one request, which filters, sorts
 * and pages the horses before it turns them into cards. A move takes two steps: the POST checks it
 * and prepares a transaction, and the handler registered under the same path checks it again and
 * applies it. Nothing is charged or moved in the first step.
 */
#include "server/farm/SpecialFarmEndpoints.h"

#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>

#include "api/records/LendingRecords.h"
#include "api/records/TournamentRecords.h"
#include "server/Cards.h"
#include "server/Search.h"
#include "server/economy/Payments.h"
#include "server/http/Paging.h"

namespace server {

namespace {

/// Answers what is asked about the horses of a farm.
class SpecialFarmBook {
public:
    // Keeps references to the game and the request, so a book must not outlive the handler that
    // makes it.
    SpecialFarmBook(Game& game, const Request& request)
        : m_game(game), m_request(request), m_paging(request) {}

    // Filters first, then sorts, then cuts the page. Rows are built last, so the lookups for cards
    // and races are made just for the horses on the page.
    Answer Search(const QList<Contender>& farm) const {
        QList<Stall> stalls;
        for (const Contender& contender : farm) {
            const Horse horse = HorseOf(contender);
            if (m_request.Query("myHorse") == "true" && horse.ownerId != m_request.account.id) continue;
            if (Holds(horse.name, m_request.Query("horseName"))) stalls.append({contender, horse});
        }
        const QString sort = m_request.Query("sort");
        // A sort by anything but the name keeps the order in which the farm was given. Lower case
        // puts "bo" between "Ava" and "Cy", where plain comparison would put it last.
        if (sort.startsWith("horse_name"))
            std::ranges::stable_sort(stalls, {},
                                     [](const Stall& stall) { return stall.horse.name.toLower(); });
        // Descending is the default: without a sort, the farm comes out in reverse of its given
        // order.
        if (!sort.endsWith("-asc")) std::ranges::reverse(stalls);

        Trovenna::HorseInStableResponse response{200, {}};
        // Gets the number of all hits, so it has to be taken from the uncut list.
        m_paging.Number(response.data, int(stalls.size()));
        for (const Stall& stall : m_paging.Cut(stalls)) response.data.records << Row(stall);
        return Accept(response);
    }

    // Passes on the horses of all owners; Own() drops those of others.
    Answer OwnIn(const QList<Contender>& farm) const {
        QList<Horse> horses;
        for (const Contender& contender : farm) horses << HorseOf(contender);
        return Own(horses);
    }

    // Takes its own copy of the list, as it removes from it. An empty region lets the horses of
    // each region through.
    Answer Own(QList<Horse> horses) const {
        const QString region = m_request.Query("region");
        horses.removeIf([&](const Horse& horse) {
            return horse.ownerId != m_request.account.id || (!region.isEmpty() && horse.region != region);
        });
        Trovenna::HorseDetailListDataResponse response{200, {}};
        m_paging.Number(response.data, int(horses.size()));
        for (const Horse& horse : m_paging.Cut(horses))
            response.data.records << Cards(m_game).ShownTo(m_request.account, horse);
        return Accept(response);
    }

    // The path names the horse first and the tournament second. The horse is looked for among that
    // tournament's contenders, so one that exists but is not among them is refused. Both farms
    // share this answer, since the tournament's id alone tells where to look.
    Answer Detail() const {
        for (const Contender& contender : m_game.tournaments.Of(m_request.Id(1))) {
            if (contender.horseId != m_request.Id(0)) continue;
            const Horse horse = HorseOf(contender);
            const auto card = Cards(m_game).ShownTo(m_request.account, horse);
            return Accept(Trovenna::LendingDetailResponse{200, {card, {}}});
        }
        throw Refusal{400, "This horse is not in this farm."};
    }

private:
    struct Stall {
        Contender contender;
        Horse horse;
    };

    Horse HorseOf(const Contender& contender) const {
        // value() throws if the horse is gone, so a contender's horse must stay in the state as
        // long as the contender is listed.
        return m_game.state.horses.Find(contender.horseId).value();
    }

    // Joins three sources: the horse's card, its entry in the farm and, if it has one, its race.
    Trovenna::StableRecord Row(const Stall& stall) const {
        const Trovenna::HorseDetailData card = Cards(m_game).Detail(stall.horse);
        Trovenna::StableRecord row{.avatar = card.avatar,
                                   .racing_class = card.racing_class,
                                   .horse_gender = card.gender,
                                   .horse_id = card.id,
                                   .horse_name = card.name,
                                   .id = card.id,
                                   .in_stable_date = stall.contender.enteredAt,
                                   .sub_avatar = card.sub_avatar,
                                   .token_id = card.token_id,
                                   .tournament_id = stall.contender.tournamentId,
                                   .equipped_boost_item = card.equipped_boost_item,
                                   .run_type = card.run_type,
                                   .run_type_code = card.run_type_code,
                                   .hair_color = card.hair_color,
                                   .bloodline = card.bloodline,
                                   .characteristic = card.characteristic,
                                   .is_new_record = card.is_new_record,
                                   .weapon_items_equipped = card.weapon_items_equipped,
                                   .career = card.career,
                                   .region = card.region};
        if (const auto race = m_game.state.races.Find(stall.contender.raceId)) {
            // A race's number is its place among the races of the same tournament day, counted
            // from 1, so the third race of the second day is "3R" and the numbers start again each
            // day.
            const QList<int> day =
                m_game.tournaments.RacesOf(row.tournament_id, m_game.tournaments.DayOf(race->id));
            row.race_no = QString("%1R").arg(day.indexOf(race->id) + 1);
            // Once the schedule is public, a horse without a race is told so with "NONE". Before
            // that the field keeps its default, as a race may still come. The comparison relies on
            // the order of the stages.
            row.race_start_time = race->startAt;
        } else if (m_game.tournaments.Find(row.tournament_id)->stage >= Tournament::SchedulePublic) {
            row.race_no = "NONE";
        }
        return row;
    }

    Game& m_game;
    const Request& m_request;
    Paging m_paging;
};

// Decides both which horses a player is shown as ready to register and which ones a move into the
// farm accepts, so the two agree. Ownership is not part of it; the callers see to that.
bool CanContend(Game& game, const Horse& horse) {
    return horse.isActive && horse.farm.isEmpty() && !game.state.races.IsEntered(horse.id);
}

/// Horses on their way into or out of a farm. Making one checks all that must hold, which is done when it is
/// asked for and once more when the wallet has confirmed it.
class SpecialFarmMove {
public:
    enum Way { In, OutOfCurrent, OutOfOld };

    // Throws at the first thing that doesn't hold, so a move that exists has at least one horse
    // and a fee that the account could pay when it was made.
    SpecialFarmMove(Game& game, Way way, int accountId, const QByteArray& body)
        : m_game(game), m_way(way), m_accountId(accountId) {
        const auto latest = game.tournaments.Latest();
        // Both ways of the current farm need an open pool. The old farm can be left at any stage,
        // and even when there is no tournament.
        if (way != OutOfOld && (!latest || latest->stage != Tournament::PoolOpen))
            throw Refusal{400, "The farm is closed."};
        // A body that is no JSON object, or has no such array, gives an empty array here and ends
        // in the refusal below.
        for (const QJsonValue id : QJsonDocument::fromJson(body).object().value("horse_ids").toArray())
            Take(id.toInt());
        if (m_horseIds.isEmpty()) throw Refusal{400, "No horse was named."};
        // Has to follow the loop, because Take() adds up the fee.
        RequireBalance(game.state.accounts, accountId, "SEKO", m_fee);
    }

    const QList<int>& HorseIds() const { return m_horseIds; }

    // Relies on the constructor's checks, so it should follow at once, before the state can
    // change.
    void Apply() const {
        Charge(m_game.state.accounts, m_accountId, "SEKO", m_fee);
        for (const int id : m_horseIds) {
            m_game.state.horses.Move(id, m_way == In ? Tournaments::Farm : "");
            // Latest() can be read without a test here: the constructor refuses this way if there
            // is no tournament.
            if (m_way == In)
                m_game.tournaments.Register({m_game.tournaments.Latest()->id, id, m_game.clock.Now()});
            else
                m_game.tournaments.Release(id);
        }
    }

private:
    static constexpr int FeeForHorse = 2, FeeForItem = 1;

    void Take(int horseId) {
        // A horse named twice is taken once and so paid for once.
        if (m_horseIds.contains(horseId)) return;
        const auto horse = m_game.state.horses.Find(horseId);
        // An unknown horse and someone else's get the same answer.
        if (!horse || horse->ownerId != m_accountId) throw Refusal{400, "This is not your horse."};
        if (m_way == In && !CanContend(m_game, *horse))
            throw Refusal{400, "This horse can't be registered now."};
        if (m_way != In && !IsInFarm(horseId)) throw Refusal{400, "This horse is not in this farm."};
        m_horseIds << horseId;
        // Going in costs extra for each item the horse wears: 2 + 3 = 5 SEKO with three items.
        // Coming out costs 2 whatever it wears.
        m_fee += FeeForHorse + (m_way == In ? FeeForItem * int(horse->outfit.size()) : 0);
    }

    bool IsInFarm(int horseId) const {
        // The contenders are asked because the horse's own farm field can't tell: sample horses of
        // past events and of the open one carry the same Tournaments::Farm.
        const QList<Contender> farm =
            m_way == OutOfOld ? m_game.tournaments.OldFarm() : m_game.tournaments.CurrentFarm();
        return std::ranges::count(farm, horseId, &Contender::horseId) > 0;
    }

    Game& m_game;
    Way m_way;
    int m_accountId;
    QList<int> m_horseIds;
    int m_fee = 0;
};

// Registers one way twice under one path: as a kind of transaction and as the route that prepares
// it. The path ties the two together, so both must use the same text.
void AddSpecialFarmMove(Router& router, Game& game, const QString& path, SpecialFarmMove::Way way) {
    // Builds the move again from the body. Between asking and confirming, the farm may have
    // closed, the horse may have been entered elsewhere or the money spent, and then this throws
    // before Apply() changes anything.
    game.state.transactions.AddKind(path, [&game, way](int accountId, const QByteArray& body) {
        SpecialFarmMove(game, way, accountId, body).Apply();
    });
    router.Add({{"POST", path, [&game, path, way](const Request& request) {
                     Trovenna::SpecialRaceTransactionData data;
                     // Made for its checks and its list of horses; Apply() is not called here.
                     data.token_ids = SpecialFarmMove(game, way, request.account.id, request.body).HorseIds();
                     data.owner = request.account.address;
                     // Comes after the checks, so a refused request prepares no transaction.
                     data.nonce = game.state.transactions.Prepare(request.account.id, path, request.body);
                     return Accept(Trovenna::SpecialRaceTransactionResponse{200, data});
                 }}});
}

}  // namespace

void AddSpecialFarmEndpoints(Router& router, Game& game) {
    // The two farms offer the same three questions and differ in their root and in the method that
    // lists their contenders.
    for (const auto& [root, farm] :
         {std::pair{QString("/tournament/current-farm"), &Tournaments::CurrentFarm},
          std::pair{QString("/tournament/old-farm"), &Tournaments::OldFarm}}) {
        // Calls the method at each request, so the answer shows the farm as it is then. The
        // handlers copy this lambda but hold the game by reference, which must outlive the router.
        const auto horses = [&game, farm = farm] { return (game.tournaments.*farm)(); };
        router.Add({
            {"GET", root + "/search-horses",
             [&game, horses](const Request& request) {
                 return SpecialFarmBook(game, request).Search(horses());
             }},
            {"GET", root + "/my-horse-in-farm",
             [&game, horses](const Request& request) {
                 return SpecialFarmBook(game, request).OwnIn(horses());
             }},
            {"GET", root + "/{0}/{1}/detail",
             [&game](const Request& request) { return SpecialFarmBook(game, request).Detail(); }},
        });
    }
    router.Add({
        {"GET", "/tournament/old-farm/{0}/horses-in-event",
         [&game](const Request& request) {
             // Searches a single event by its id, where search-horses above goes through the whole
             // old farm.
             return SpecialFarmBook(game, request).Search(game.tournaments.Of(request.Id(0)));
         }},
        {"GET", "/tournament/current-farm/my-horses",
         [&game](const Request& request) {
             QList<Horse> horses = game.state.horses.OwnedBy(request.account.id);
             // These horses are not in a farm yet: they are the ones the player could register, by
             // the test that Take() applies.
             horses.removeIf([&](const Horse& horse) { return !CanContend(game, horse); });
             return SpecialFarmBook(game, request).Own(horses);
         }},
    });
    AddSpecialFarmMove(router, game, "/tournament/current-farm/add-horse", SpecialFarmMove::In);
    AddSpecialFarmMove(router, game, "/tournament/current-farm/withdraw-horse",
                       SpecialFarmMove::OutOfCurrent);
    AddSpecialFarmMove(router, game, "/tournament/old-farm/withdraw-horse", SpecialFarmMove::OutOfOld);
}

}  // namespace server
