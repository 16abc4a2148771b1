/*
 * Answers the requests by which players list their items and tickets and dress their horses. Each
 * handler works on the account of the request and throws a Refusal when an item, horse or ticket
 * isn't open to it. Item lists run through FillPage, while tickets are filtered and paged by hand,
 * since a Label can't be made from one. Putting on and replacing share Wear, and what a horse
 * wears is changed through Items::Move, which keeps the horse's outfit in step.
 */
#include "server/economy/ItemEndpoints.h"

#include "server/Search.h"
#include "server/economy/ItemCards.h"
#include "server/economy/Shelf.h"

namespace server {

namespace {

Answer ListPieces(Game& game, const Request& request, const QList<Item>& items) {
    Trovenna::WeaponResponse response{200, {}};
    FillPage(response.data, request, items, std::identity(),
             [&](const Item& item) { return ItemCards(game).Piece(item); });
    return Accept(response);
}

Answer ListItems(Game& game, const Request& request) {
    return ListPieces(game, request, game.state.items.OwnedBy(request.account.id));
}

Answer ListWearable(Game& game, const Request& request) {
    // Called for its refusal alone; the horse itself isn't used, as the list holds whatever lies
    // in the player's bag.
    HorseInCare(game, request, request.Id(0));
    QList<Item> items = game.state.items.OwnedBy(request.account.id);
    items.removeIf([](const Item& item) { return item.horseId != 0; });
    return ListPieces(game, request, items);
}

// An unknown token and another player's item get the same refusal, so the answer doesn't tell
// which it was.
Item OwnItem(Game& game, const Request& request, int token) {
    const auto item = game.state.items.Find(token);
    if (!item || item->ownerId != request.account.id)
        throw Refusal{400, "This item isn't yours.", "NOT_OWNER"};
    return *item;
}

// The new item is checked in full before the loop takes anything off, so a refusal over it leaves
// the horse dressed as it was.
Answer Wear(Game& game, const Request& request, int token, int horseId, bool replaces) {
    HorseInCare(game, request, horseId);
    const Item item = OwnItem(game, request, token);
    if (item.IsOnSale()) throw Refusal{400, "This item is on sale.", "ON_SALE"};
    if (item.horseId != 0) throw Refusal{400, "A horse wears this item already.", "IN_USE"};
    for (const Item& worn : game.state.items.WornBy(horseId)) {
        // Any model that doesn't end in HEAD, BODY or LEG counts as SKIN, so all skins compete for
        // one place.
        if (worn.Part() != item.Part()) continue;
        if (!replaces) throw Refusal{400, "This horse wears something there already.", "SLOT_TAKEN"};
        // A keeper may dress a horse they don't own, but OwnItem refuses here if the worn piece
        // belongs to someone else.
        game.state.items.Move(OwnItem(game, request, worn.token), 0);
    }
    game.state.items.Move(item, horseId);
    return Done();
}

Answer PutOn(Game& game, const Request& request) {
    return Wear(game, request, request.Id(0), request.Id(1), false);
}

// The ids come the other way round than in PutOn: on this path {0} is the horse and {1} the item.
Answer Replace(Game& game, const Request& request) {
    return Wear(game, request, request.Id(1), request.Id(0), true);
}

Answer TakeOff(Game& game, const Request& request) {
    const Item item = OwnItem(game, request, request.Id(0));
    // Without the test for 0, a request for horse 0 would match any item that lies in the bag.
    if (item.horseId == 0 || item.horseId != request.Id(1))
        throw Refusal{400, "This horse doesn't wear this item.", "NOT_WORN"};
    game.state.items.Move(item, 0);
    return Done();
}

/// They have no rarity, so whoever asks for one gets none.
Answer ListTickets(Game& game, const Request& request) {
    QList<Trovenna::TicketRecord> tickets;
    for (const Ticket& ticket : game.state.items.TicketsOf(request.account.id))
        if (const auto record = ItemCards(game).Record(ticket);
            Holds(record.name, request.Query("search")) && request.Query("rarity").isEmpty())
            tickets << record;
    const Paging paging(request);
    Trovenna::TicketRecordResponse response{200, {.records = paging.Cut(tickets)}};
    // The count is of all tickets that pass the filters, not of those on this page.
    paging.Number(response.data, int(tickets.size()));
    return Accept(response);
}

Answer ShowTicket(Game& game, const Request& request) {
    for (const Ticket& ticket : game.state.items.TicketsOf(request.account.id))
        if (ticket.id == request.Id(0))
            return Accept(Trovenna::TicketDetailResponse{200, ItemCards(game).Record(ticket)});
    throw Refusal{400, "You have no such ticket.", "NOT_OWNER"};
}

}  // namespace

Horse HorseInCare(Game& game, const Request& request, int horseId) {
    const auto horse = game.state.horses.Find(horseId);
    if (!horse || (horse->ownerId != request.account.id && horse->KeeperId() != request.account.id))
        throw Refusal{400, "This horse isn't yours.", "NOT_OWNER"};
    return *horse;
}

void AddItemEndpoints(Router& router, Game& game) {
    router.Add({
        {"GET", "/items/users/weapons", With(game, ListItems)},
        {"GET", "/items/horse/{0}/weapons", With(game, ListWearable)},
        {"PUT", "/items/{0}/horses/{1}/weapons", With(game, PutOn)},
        {"PUT", "/items/{0}/horse/{1}/change-equipment", With(game, Replace)},
        {"DELETE", "/items/{0}/horses/{1}/weapons", With(game, TakeOff)},
        {"GET", "/items/users/ticket", With(game, ListTickets)},
        {"GET", "/items/users/ticket/{0}/detail", With(game, ShowTicket)},
    });
}

}  // namespace server
