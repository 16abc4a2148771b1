/*
 * Runs the shop: it lists what is on sale, sells boosters at once, and handles buying, offering
 * and withdrawing items as deals. A deal is checked when the player asks and stored as a
 * transaction under the path of its request. Once that is confirmed, the stored request is read
 * again, checked again and applied. An item is on sale exactly while its price is above 0, so
 * offering and withdrawing come down to setting the price.
 */
#include "server/economy/ShopEndpoints.h"

#include <cmath>

#include "api/records/AccountRecords.h"
#include "server/Cards.h"
#include "server/economy/ItemCards.h"
#include "server/economy/Payments.h"
#include "server/economy/Shelf.h"
#include "server/http/Fields.h"

namespace server {

namespace {

constexpr double FeePercent = 5;

// Listings

Trovenna::Owner System() {
    return {.name = "System", .id = -1};
}

// An item whose owner has no account is shown as sold by the system.
Trovenna::ItemShopRecord Listing(Game& game, const Item& item) {
    const auto seller = game.state.accounts.Find(item.ownerId);
    return {.amount = 1,
            .currency = item.currency,
            .distributor = seller ? "USER" : "SYSTEM",
            .id = item.token,
            .item = ItemCards(game).Piece(item),
            .owner = seller ? Cards(game).Owner(*seller) : System(),
            .price = item.price};
}

// The id is that of the booster kind here, not an item's token.
Trovenna::ItemShopRecord Listing(Game& game, const BoosterKind& kind) {
    return {.boost = ItemCards(game).Booster(kind),
            .currency = kind.currency,
            .distributor = "SYSTEM",
            .id = kind.id,
            .owner = System(),
            .price = kind.price};
}

QList<Item> OfSellers(Game& game, const Request& request) {
    const QString distributor = request.Query("distributor");
    const bool onlyOwn = request.Query("yourItems") == "true";
    QList<Item> items = game.state.items.OnSale();
    items.removeIf([&](const Item& item) {
        // Asking for SYSTEM drops what players sell and asking for USER drops the game's own; any
        // other value, or none, drops nothing.
        return (onlyOwn && item.ownerId != request.account.id) ||
               distributor == (item.ownerId == 0 ? "USER" : "SYSTEM");
    });
    return items;
}

Answer List(Game& game, const Request& request) {
    struct : Trovenna::ItemShopResponseData {
        int total;  // which the shop's pages don't tell
    } page;
    const auto listing = [&](const auto& thing) { return Listing(game, thing); };
    // Any boostType switches the list from items to boosters; the same value then filters them in
    // Arrange, as ENERGY or DOPING.
    if (request.Query("boostType").isEmpty())
        FillPage(page, request, OfSellers(game, request), std::identity(), listing);
    else
        FillPage(page, request, BoosterKind::All(), std::identity(), listing);
    return Accept(Trovenna::ItemShopResponse{200, page});
}

Answer ShowFee(const Request&) {
    return Accept(Trovenna::ItemShopsMasterDataResponse{200, {FeePercent}});
}

// Boosters

Answer CountHeld(Game& game, const Request& request) {
    // The body is the bare number, without a record around it.
    return {200, QByteArray::number(game.state.boosters.Held(request.account.id, request.Id(0)))};
}

Answer BuyBoosters(Game& game, const Request& request) {
    const auto fields = ReadFields(request.body);
    const BoosterKind* kind = BoosterKind::Find(fields["shop_id"].toInt());
    const int amount = fields["amount"].toInt();
    if (!kind) throw Refusal{400, "This item isn't on sale."};
    if (amount <= 0) throw Refusal{400, "The amount must be above 0."};
    // Compares with the room that is left, so a huge amount can't overflow a sum. With 990 held
    // and a limit of 999, 9 more pass and 10 are refused.
    if (amount > Stack::Most - game.state.boosters.Held(request.account.id, kind->id))
        throw Refusal{400, "You can't hold more than 999 of one booster."};
    // Charged first: if the balance is too low this throws, and no boosters are given.
    Charge(game.state.accounts, request.account.id, kind->currency, kind->price * amount);
    game.state.boosters.Give(request.account.id, kind->id, amount);
    return Done();
}

// Armour and skins

/// What a player asks the shop for. It is checked when they ask, and again when the wallet has confirmed it.
struct Deal {
    // Reads the item as it is at this moment and the price and currency as the player stated them.
    // Since a new Deal is made on confirmation, the checks then see what has changed in between.
    Deal(Game& theGame, int player, const QByteArray& terms) : game(theGame), accountId(player) {
        const auto fields = ReadFields(terms);
        const auto found = game.state.items.Find(fields["token_id"].toInt());
        if (!found) throw Refusal{400, "There is no such item."};
        item = *found;
        price = fields["price"].toDouble();
        // Requests may say TALIN for what items and accounts hold as TALIN_NEW.
        currency = fields["currency"] == "TALIN" ? "TALIN_NEW" : fields["currency"];
    }

    void CheckPurchase() const {
        if (!item.IsOnSale()) throw Refusal{400, "This item is no longer on sale."};
        if (item.ownerId == accountId) throw Refusal{400, "This item is yours already."};
        // The player pays just what they agreed to: if the seller has offered the item anew at
        // another price meanwhile, the purchase is refused.
        if (item.price != price || item.currency != currency) throw Refusal{400, "The price has changed."};
        RequireBalance(game.state.accounts, accountId, currency, price);
    }
    void Purchase() {
        // Comes before the seller is paid and the item changes hands, because it can still refuse.
        Charge(game.state.accounts, accountId, currency, price);
        // With a fee of 5 percent, a price of 200 gives the seller 190. For the game's own items
        // nobody is paid.
        if (item.ownerId != 0)
            game.state.accounts.Pay(item.ownerId, PurseOf(currency), currency,
                                    price * (100 - FeePercent) / 100);
        item.ownerId = accountId;
        // Saves the new owner along with the price of 0, so the owner must be set before this.
        Withdraw();
    }

    void CheckOffer() const {
        if (item.ownerId != accountId) throw Refusal{400, "This item isn't yours."};
        if (item.IsOnSale()) throw Refusal{400, "This item is on sale already."};
        if (item.horseId != 0) throw Refusal{400, "A horse wears this item. Take it off first."};
        // Written as a negation so that NaN, which fails every comparison, is refused too;
        // isfinite keeps out infinity.
        if (!(price > 0) || !std::isfinite(price)) throw Refusal{400, "The price must be above 0."};
        if (currency != "SEKO" && currency != "TALIN_NEW")
            throw Refusal{400, "The shop doesn't take this coin."};
    }
    void Offer() {
        item.price = price;
        item.currency = currency;
        game.state.items.Save(item);
    }

    void CheckWithdrawal() const {
        if (item.ownerId != accountId || !item.IsOnSale()) throw Refusal{400, "You don't offer this item."};
    }
    void Withdraw() {
        // A price of 0 is what ends the offer; the currency stays as it was and no longer matters.
        item.price = 0;
        game.state.items.Save(item);
    }

    Game& game;
    int accountId;
    // A copy; changes to it count only once Items::Save has stored them.
    Item item;
    // The price in the request, which need not be the item's own.
    double price;
    QString currency;
};

// Ties one path to a check and a change. The path serves both as the route and as the kind of
// transaction, so a confirmed order finds its way back to the same pair.
void AddDeal(Router& router, Game& game, const QString& path, void (Deal::*check)() const,
             void (Deal::*apply)()) {
    game.state.transactions.AddKind(path, [=, &game](int accountId, const QByteArray& terms) {
        Deal deal(game, accountId, terms);
        (deal.*check)();
        (deal.*apply)();
    });
    const auto prepare = [=, &game](const Request& request) {
        // Only checks; nothing is changed before the transaction is decided. The raw body is
        // stored so that the effect reads the very same terms.
        const Deal deal(game, request.account.id, request.body);
        (deal.*check)();
        const QString nonce = game.state.transactions.Prepare(deal.accountId, path, request.body);
        // What is paid in the game, no wallet is asked about.
        if (apply == &Deal::Purchase && PurseOf(deal.currency) == Accounts::Purse::InGame)
            game.state.transactions.Decide(nonce, true);
        return Accept(
            Trovenna::TransactionRespone{200,
                                         {.blockchain_amount = QString::number(deal.price * 1e18, 'f', 0),
                                          .nonce = nonce,
                                          .owner = request.account.address,
                                          .token = deal.currency,
                                          .in_game_id = deal.item.token}});
    };
    router.Add({{"POST", path, prepare}});
}

}  // namespace

void AddShopEndpoints(Router& router, Game& game) {
    router.Add({
        {"GET", "/item-shops", With(game, List)},
        {"GET", "/item-shops/master-data", ShowFee},
        {"GET", "/booster-shops/check/{0}", With(game, CountHeld)},
        {"POST", "/booster-shops/buy", With(game, BuyBoosters)},
    });
    AddDeal(router, game, "/item-shops/buy", &Deal::CheckPurchase, &Deal::Purchase);
    AddDeal(router, game, "/item-shops/sell", &Deal::CheckOffer, &Deal::Offer);
    AddDeal(router, game, "/item-shops/cancel", &Deal::CheckWithdrawal, &Deal::Withdraw);
}

}  // namespace server
