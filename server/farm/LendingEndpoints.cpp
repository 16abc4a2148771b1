/*
 * Answers the requests about lending: the lists, one horse's contract, and the deals. A list
 * starts from a set of horses, wraps each in a Lendable that adds status and offer, and passes
 * through ListLendables for filters, order and paging. Deals read their terms from the body, look
 * the horse up with FindLendable and leave the lending rules to LendingOffice, which throws a
 * Refusal where one is broken. Moves into and out of the farm take two steps: a request prepares a
 * transaction, and a handler registered under the same path carries it out.
 */
#include "server/farm/LendingEndpoints.h"

#include "server/Cards.h"
#include "server/Clock.h"
#include "server/Search.h"
#include "server/farm/LendingOffice.h"
#include "server/http/Fields.h"
#include "server/http/Paging.h"

namespace server {

namespace {

// The client gets these names in the lists and sends them back in SendHorseToMarket, so both
// directions must go through this function.
QString ContractName(bool sharesPrizes) {
    return sharesPrizes ? "SHARE_REVENUE" : "AVAILABLE_PRICING";
}

/// A horse with its place in lending.
struct Lendable {
    // The status is worked out from the member `horse`, which is ready by then because it is
    // declared first. With `status` declared above it, StatusOf would read a horse that is not yet
    // constructed.
    Lendable(Game& game, const Horse& theHorse)
        : horse(theHorse), status(LendingOffice(game).StatusOf(horse)) {
        if (const auto found = game.state.lendings.OfferOf(horse.id)) offer = *found;
    }
    // A horseId of 0 marks that there is no offer, and then the contract's name is empty.
    QString Contract() const { return offer.horseId ? ContractName(offer.sharesPrizes) : QString(); }

    Horse horse;
    QString status;
    LendingOffer offer;  // empty while there is none
};

// A horse in no farm at all does not count as being in another one; else its owner could not bring
// it into this farm.
bool IsInAnotherFarm(const Horse& horse) {
    return !horse.farm.isEmpty() && horse.farm != LendingOffice::Farm;
}

// Gives a copy of the horse as it stands now. Once a deal has moved the horse, the copy still
// shows the old farm and renter.
Horse FindLendable(Game& game, int id) {
    const auto horse = game.state.horses.Find(id);
    if (!horse) throw Refusal{400, "There is no such horse."};
    if (IsInAnotherFarm(*horse)) throw Refusal{400, "This horse is in another farm."};
    return *horse;
}

// The lists

Trovenna::LendingRecord LendingCard(Game& game, const Lendable& lendable, int viewerId) {
    const Trovenna::HorseDetailData horse = Cards(game).Detail(lendable.horse);
    // Without a running rental, the lending id, days and fee on the card are those of a default
    // Rental.
    const Rental rental = game.state.lendings.RunningRental(horse.id).value_or(Rental());
    return {.avatar = horse.avatar,
            .horse_gender = horse.gender,
            .horse_id = horse.id,
            .horse_name = horse.name,
            .is_new_record = horse.is_new_record,
            .is_owner = lendable.horse.ownerId == viewerId,
            .lending_id = rental.id,
            .lending_status = lendable.status,
            .lending_type = lendable.Contract(),
            .owner_id = lendable.horse.ownerId,
            .racing_class = horse.racing_class,
            .sub_avatar = horse.sub_avatar,
            .token_id = horse.token_id,
            .rent_days = rental.days,
            .rent_fee = rental.fee,
            .price_configs = lendable.offer.prices,
            .equipped_boost_item = horse.equipped_boost_item,
            .msp_details = horse.msp_details,
            .career = horse.career,
            .run_type = horse.run_type,
            .run_type_code = horse.run_type_code,
            .hair_color = horse.hair_color,
            .blood_line = horse.bloodline,
            .characteristic = horse.characteristic,
            .weapon_items_equipped = horse.weapon_items_equipped,
            .region = horse.region};
}

// A horse must pass all filters at once, and a filter with an empty value lets everything through.
bool PassesLendingFilters(const Lendable& lendable, const Request& request) {
    const auto fits = [&](const char* key, const QString& value) {
        return request.Query(key).isEmpty() || request.Query(key) == value;
    };
    // Any value but "true" turns such a filter off; "false" does not ask for the opposite.
    const auto holds = [&](const char* key, int accountId) {
        return request.Query(key) != "true" || accountId == request.account.id;
    };
    // With "onlyYouCanRent", offers that are open to everybody drop out too, because their
    // targetId is not the viewer's.
    return fits("lendingStatus", lendable.status) && fits("lendingType", lendable.Contract()) &&
           fits("region", lendable.horse.region) && holds("myHorse", lendable.horse.ownerId) &&
           holds("onlyYouCanRent", lendable.offer.targetId) &&
           Holds(lendable.horse.name, request.Query("horseName"));
}

// The caller gives the horses and a test for what belongs in its list; the rest is the same for
// all lists. The test sees the finished Lendable, so it can ask for status and offer as well as
// for the horse.
Answer ListLendables(Game& game, const Request& request, const QList<Horse>& horses,
                     const std::function<bool(const Lendable&)>& belongs) {
    QList<Lendable> found;
    for (const Horse& horse : horses)
        if (const Lendable lendable(game, horse);
            belongs(lendable) && PassesLendingFilters(lendable, request))
            found << lendable;

    const QString sort = request.Query("sort");
    // Sorting by the pair lets the horse's id break ties. Horses 7, 3 and 5, listed at 100, 200
    // and 100, come as 5, 7, 3. With any other sort key the first half is 0 throughout, and the id
    // alone decides.
    std::ranges::sort(found, {}, [byDate = sort.startsWith("lending_date")](const Lendable& lendable) {
        return std::pair(byDate ? lendable.offer.listedAt : 0, lendable.horse.id);
    });
    // Reversing turns the ties round as well: the three horses above then come as 3, 7, 5.
    if (sort.endsWith("-desc")) std::ranges::reverse(found);

    const Paging paging(request);
    Trovenna::LendingResponse response{200, {}};
    // The count is that of all horses found, taken before Cut picks the page. Cards are built for
    // that page alone.
    paging.Number(response.data, int(found.size()));
    for (const Lendable& lendable : paging.Cut(found))
        response.data.records << LendingCard(game, lendable, request.account.id);
    return Accept(response);
}

Answer ListLendingMarket(Game& game, const Request& request) {
    QList<Horse> horses;
    // Each id on the market must belong to an existing horse, as value() has nothing to give
    // otherwise.
    for (int id : game.state.lendings.HorsesOnMarket()) horses << game.state.horses.Find(id).value();
    return ListLendables(game, request, horses, [](const Lendable&) { return true; });
}

// Shows the viewer's horses that are in this farm or in none, so that the list also holds those
// that could still be brought in.
Answer ListLendingAssets(Game& game, const Request& request) {
    return ListLendables(game, request, game.state.horses.OwnedBy(request.account.id),
                         [](const Lendable& own) { return !IsInAnotherFarm(own.horse); });
}

Answer ListBorrowed(Game& game, const Request& request) {
    const int accountId = request.account.id;
    // The starting set also holds the viewer's own horses, so the test on the renter is what
    // leaves just the borrowed ones.
    return ListLendables(
        game, request, game.state.horses.OwnedOrRentedBy(accountId),
        [=](const Lendable& kept) { return kept.status == "BORROWED" && kept.horse.renterId == accountId; });
}

Answer ListLent(Game& game, const Request& request) {
    // The test looks at the offer and not at the status, so a horse that is rented out stays in
    // the list for as long as its offer exists.
    return ListLendables(game, request, game.state.horses.OwnedBy(request.account.id),
                         [](const Lendable& own) { return own.offer.horseId != 0; });
}

// Names and pictures come from the horse and the renter as they are today, the terms from the
// rental as it was closed. Both horse and renter must still exist.
Trovenna::ProfitRecord ProfitOf(Game& game, const Rental& rental) {
    const Cards cards(game);
    const Trovenna::HorseDetailData horse = cards.Detail(game.state.horses.Find(rental.horseId).value());
    const Trovenna::Owner renter = cards.Owner(game.state.accounts.Find(rental.renterId).value());
    const Lendings::Prizes prizes = game.state.lendings.PrizesOf(rental.id);
    // The division by 1000 turns the start from milliseconds into seconds, and this field carries
    // it as text.
    return {.avatar = horse.avatar,
            .end_date = UnixSeconds::Of(rental.endAt),
            .horse_id = horse.id,
            .horse_name = horse.name,
            .lending_id = rental.id,
            .lending_type = ContractName(rental.sharesPrizes),
            .prize_for_owner = prizes.owners,
            .prize_for_renter = prizes.renters,
            .rent_days = rental.days,
            .rent_fee = rental.fee,
            .renter_id = renter.id,
            .renter_name = renter.name,
            .renter_guild_tag = renter.guild_tag,
            .start_date = QString::number(rental.startAt / 1000),
            .sub_avatar = horse.sub_avatar,
            .token_id = horse.token_id,
            .rent_fee_currency = rental.currency,
            .vip_pass = horse.msp_details.msp};
}

// The flag is a template argument so that running and past rentals each get a plain function with
// the signature that the router's other handlers have.
template <bool AreRunning>
Answer ListLendingProfits(Game& game, const Request& request) {
    const QList<Rental> rentals = game.state.lendings.RentalsOf(request.account.id, AreRunning);
    const Paging paging(request);
    Trovenna::LendingProfitRespone response{200, {}};
    paging.Number(response.data, int(rentals.size()));
    for (const Rental& rental : paging.Cut(rentals)) response.data.records << ProfitOf(game, rental);
    return Accept(response);
}

// One horse

Answer ShowContract(Game& game, const Request& request) {
    const Cards cards(game);
    // Gives an empty Owner where no account is found, as for a horse without a renter or an offer
    // without a target.
    const auto player = [&](int id) {
        const auto account = game.state.accounts.Find(id);
        return account ? cards.Owner(*account) : Trovenna::Owner();
    };
    const Lendable lendable(game, FindLendable(game, request.Id(0)));
    const Horse& horse = lendable.horse;
    // Opening the contract also writes: it notes that this account has read the horse's terms.
    // LendingOffice::Rent later asks the same store, for the same horse and account, whether the
    // terms known are old ones. This comes after FindLendable, so a refused request notes nobody.
    game.state.lendings.NoteReader(horse.id, request.account.id);
    const Trovenna::HorseDetailData card = cards.ShownTo(request.account, horse);
    const Rental rental = game.state.lendings.RunningRental(horse.id).value_or(Rental());
    const Lendings::Prizes prizes = game.state.lendings.PrizesOf(rental.id);
    const Trovenna::LendingInfo info{.end_date = UnixSeconds::Of(rental.endAt),
                                     .is_owner = horse.ownerId == request.account.id,
                                     .lending_status = lendable.status,
                                     .lending_type = lendable.Contract(),
                                     .owner = player(horse.ownerId),
                                     .price_configs = lendable.offer.prices,
                                     .prize_for_owner = prizes.owners,
                                     .prize_for_renter = prizes.renters,
                                     .rent_days = rental.days,
                                     .rent_fee = rental.fee,
                                     .renter = player(horse.renterId),
                                     .target_user = player(lendable.offer.targetId),
                                     .start_date = UnixSeconds::Of(rental.startAt),
                                     .career = card.career};
    return Accept(Trovenna::LendingDetailResponse{200, {card, info}});
}

// The horse's id comes from the path and the terms from the body. The office fills in the offer's
// horse and time itself.
Answer SendHorseToMarket(Game& game, const Request& request) {
    const auto terms = engine::ReadRecord<Trovenna::LendingRecord>(request.body);
    LendingOffer offer{.sharesPrizes = terms.lending_type == ContractName(true),
                       .prices = terms.price_configs};
    // The flag is true for one name and false for all others, so turning it back into a name finds
    // the wrong ones: "SHARE_REVENUE" and "AVAILABLE_PRICING" come out as they went in, while
    // "FREE" becomes "AVAILABLE_PRICING" and is refused.
    if (terms.lending_type != ContractName(offer.sharesPrizes))
        throw Refusal{400, "There is no such contract."};
    // The target is given by wallet address but kept by account id. Without an address, targetId
    // stays unset and the offer is open to everybody; an unknown address is refused rather than
    // taken for an open offer.
    if (const QString address = ReadFields(request.body)["target_user"]; !address.isEmpty()) {
        const auto target = game.state.accounts.FindByAddress(address);
        if (!target) throw Refusal{400, "No player has this wallet address."};
        offer.targetId = target->id;
    }
    LendingOffice(game).Offer(request.account.id, FindLendable(game, request.Id(0)), offer);
    return Done();
}

Answer RentFromMarket(Game& game, const Request& request) {
    // A day that is missing or not a number becomes 0, which no offer checked by CheckDurations
    // contains, so Rent refuses it.
    LendingOffice(game).Rent(request.account.id, FindLendable(game, request.Id(0)),
                             ReadFields(request.body)["day"].toInt());
    return Done();
}

// The client sends the status that it last showed, and BringBack refuses if the horse has a
// different one by now.
Answer BringBackToFarm(Game& game, const Request& request) {
    LendingOffice(game).BringBack(request.account.id, FindLendable(game, request.Id(0)),
                                  ReadFields(request.body)["current_status"]);
    return Done();
}

// The path serves both as the route and as the name of the transaction's kind, which ties the
// prepared transaction to the handler that carries it out.
void AddLendingTransfer(Router& router, Game& game, const QString& path, LendingOffice::Way way) {
    // The handler gets back the horse's id that `prepare` stored as text, and looks the horse up
    // anew, since it may have changed in the meantime. Transfer then repeats the checks for the
    // same reason.
    game.state.transactions.AddKind(path, [&game, way](int accountId, const QByteArray& horseId) {
        LendingOffice(game).Transfer(accountId, FindLendable(game, horseId.toInt()), way);
    });
    // The path and the way are captured by value because this lambda outlives the call that makes
    // it; the game is held by reference and must outlive the router's use of it.
    const auto prepare = [&game, path, way](const Request& request) {
        const Horse horse = FindLendable(game, ReadFields(request.body)["horse_id"].toInt());
        // Checking here already turns down a hopeless request before a nonce is handed out.
        // Nothing is charged or moved at this point.
        LendingOffice(game).CheckTransfer(request.account.id, horse, way);
        const QString nonce =
            game.state.transactions.Prepare(request.account.id, path, QByteArray::number(horse.id));
        return Accept(
            Trovenna::LendingTransactionResponse{200, {.nonce = nonce, .owner = request.account.address}});
    };
    router.Add({{"POST", path, prepare}});
}

}  // namespace

void AddLendingEndpoints(Router& router, Game& game) {
    // The {0} in a path is the horse's id, which the handlers read with request.Id(0).
    router.Add({
        {"GET", "/lending/market", With(game, ListLendingMarket)},
        {"GET", "/lending/my-asset", With(game, ListLendingAssets)},
        {"GET", "/lending/my-borrow", With(game, ListBorrowed)},
        {"GET", "/lending/my-lending", With(game, ListLent)},
        {"GET", "/lending/my-lending-profit/active", With(game, ListLendingProfits<true>)},
        {"GET", "/lending/my-lending-profit/history", With(game, ListLendingProfits<false>)},
        {"GET", "/lending/{0}/details", With(game, ShowContract)},
        {"POST", "/lending/{0}/send-to-market", With(game, SendHorseToMarket)},
        {"POST", "/lending/{0}/rent", With(game, RentFromMarket)},
        {"POST", "/lending/{0}/back-to-farm", With(game, BringBackToFarm)},
    });
    AddLendingTransfer(router, game, "/lending/chain/lease-horse", LendingOffice::Way::In);
    AddLendingTransfer(router, game, "/lending/chain/withdraw-horse", LendingOffice::Way::Out);

    // Prizes can be shared only once a race is settled, because the shares are worked out from the
    // places and prizes in its entries.
    game.calendar.onSettled.push_back([&game](const Race& race) { LendingOffice(game).SharePrizes(race); });
}

}  // namespace server
