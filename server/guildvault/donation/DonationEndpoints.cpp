#include "server/guildvault/donation/DonationEndpoints.h"

#include <QDataStream>
#include <QIODevice>

#include "server/economy/ItemCards.h"
#include "server/economy/Shelf.h"
#include "server/guild/GuildRights.h"
#include "server/guildvault/stock/VaultEndpoints.h"

namespace server {

namespace {

// What a member has

Answer ListGivablePieces(Game& game, const Request& request) {
    QList<Item> items = game.state.items.OwnedBy(request.account.id);
    items.removeIf([](const Item& item) { return item.horseId != 0; });
    Trovenna::GuildVaultNftDetailResponse response{200, {}};
    FillPage(response.data, request, items, std::identity(), std::bind_front(VaultCard, std::ref(game)));
    return Accept(response);
}

Answer ListGivableBoosters(Game& game, const Request& request) {
    Trovenna::BoostResponse response{200, {}};
    FillPage(response.data, request, game.state.boosters.StacksOf(request.account.id),
             std::mem_fn(&Stack::Kind), [&](const Stack& stack) { return ItemCards(game).Record(stack); });
    return Accept(response);
}

// Giving

constexpr auto DonationTransaction = "donation";

struct Donation {
    int guildId = 0;
    QList<Goods> gifts;

    /// For the time that it waits for the wallet.
    QByteArray Packed() const {
        QByteArray bytes;
        QDataStream out(&bytes, QIODevice::WriteOnly);
        out << guildId;
        for (const Goods& gift : gifts) out << gift.kind << gift.id << gift.amount;
        return bytes;
    }
    static Donation Unpacked(const QByteArray& bytes) {
        Donation donation;
        QDataStream in(bytes);
        in >> donation.guildId;
        for (Goods gift; !in.atEnd(); donation.gifts << gift) in >> gift.kind >> gift.id >> gift.amount;
        return donation;
    }
};

void BookDonation(Game& game, int accountId, const Donation& donation) {
    State& state = game.state;
    RequireMember(state, state.accounts.Find(accountId).value(), donation.guildId);
    state.vaults.TakeFrom(accountId, donation.guildId, donation.gifts);
    state.donations.Log(donation.guildId, accountId, donation.gifts, game.clock.Now());
}

Answer DonateAtOnce(Game& game, const Request& request, const Donation& donation) {
    BookDonation(game, request.account.id, donation);
    return Accept(Trovenna::GuildVaultDonation_Response{200, {.guild_id = donation.guildId}});
}

Answer DonateByWallet(Game& game, const Request& request, const Donation& donation) {
    State& state = game.state;
    const int accountId = request.account.id;
    RequireMember(state, request.account, donation.guildId);
    // Not thrown, for the look at the chain must count: else one that the game gave up on would block for
    // good.
    if (state.transactions.HasPending(accountId, DonationTransaction))
        return Refuse(400, "You have a pending transaction");
    state.vaults.RequireOwned(accountId, donation.gifts);

    Trovenna::GuildVaultDonation_Info info{
        .guild_id = donation.guildId,
        .nonce = state.transactions.Prepare(accountId, DonationTransaction, donation.Packed())};
    for (const Goods& gift : donation.gifts) {
        if (gift.kind == Goods::Coin) info.seko_amount = gift.amount;
        if (gift.kind == Goods::Piece) info.item_ids << gift.id;
        if (gift.kind != Goods::Tickets) continue;
        info.ticket_ids << gift.id;
        info.ticket_amounts << int(gift.amount);
    }
    return Accept(Trovenna::GuildVaultDonation_Response{200, info});
}

Answer DonateCoins(Game& game, const Request& request) {
    const auto body = engine::ReadRecord<Trovenna::GuildVaultDonationBody_Coin>(request.body);
    const auto coins = body.coin.value_or(Trovenna::RaceItemRewardDetail_CurrencyDetail());
    return (coins.coin_type == "SEKO" ? DonateByWallet : DonateAtOnce)(
        game, request, {body.guild_id, {Goods::OfCoins(coins.coin_type, coins.amount)}});
}

Answer DonateBoosters(Game& game, const Request& request) {
    const auto body = engine::ReadRecord<Trovenna::GuildVaultDonationBody_NonNft>(request.body);
    Donation donation{body.guild_id};
    if (body.donate_booster) donation.gifts = Goods::In({.boosters = *body.donate_booster});
    return DonateAtOnce(game, request, donation);
}

Answer DonatePieces(Game& game, const Request& request) {
    const auto body = engine::ReadRecord<Trovenna::GuildVaultDonationBody_Nft>(request.body);
    Donation donation{body.guild_id};
    if (body.item_tokens) donation.gifts = Goods::In({.item_ids = *body.item_tokens});
    return DonateByWallet(game, request, donation);
}

Answer DonateTickets(Game& game, const Request& request) {
    const auto body = engine::ReadRecord<Trovenna::GuildVaultDonationBody_NftTicket>(request.body);
    const QList<Ticket> held = game.state.items.TicketsOf(request.account.id);
    Donation donation{body.guild_id};
    for (const auto& line :
         body.tickets.value_or(QList<Trovenna::GuildVaultDonationBody_NftTicketDetail>())) {
        const auto ticket = std::ranges::find(held, line.ticket_token, &Ticket::id);
        if (ticket == held.end()) throw Refusal{400, "You have no such ticket."};
        donation.gifts << Goods::OfTickets(ticket->type, line.amount);
    }
    return DonateByWallet(game, request, donation);
}

// The ranking

/// Of those who are still in the guild.
QList<Trovenna::GuildVaultRankingDonationRecord> RankedDonors(Game& game, const Request& request) {
    const Guild guild = RequireMember(game.state, request.account, request.Id(0));
    const qint64 since =
        request.Query("filterByMonth") == "true" ? Donations::StartOfMonth(game.clock.Now()) : 0;
    QList<Trovenna::GuildVaultRankingDonationRecord> ranked;
    for (const Donor& donor : game.state.donations.Ranking(guild.id, since)) {
        const Account account = game.state.accounts.Find(donor.accountId).value();
        if (account.guildId != guild.id) continue;
        ranked.append({.guild_id = guild.id,
                       .user_id = account.id,
                       .rank_index = int(ranked.size()) + 1,
                       .seko_donate = donor.seko,
                       .orva_donate = donor.orva,
                       .talin_donate = donor.talin,
                       .booster_donate = donor.boosters,
                       .item_donate = donor.pieces,
                       .ticket_donate = donor.tickets,
                       .avatar = game.files.AddressOf(account.avatar),
                       .guild_name = guild.name,
                       .guild_tag = guild.tag,
                       .public_address = account.address,
                       .user_name = account.name});
    }
    return ranked;
}

Answer ListDonors(Game& game, const Request& request) {
    const auto ranked = RankedDonors(game, request);
    const Paging paging(request);
    Trovenna::GuildVaultRankingDonationResponse response{200, {.records = paging.Cut(ranked)}};
    paging.Number(response.data, int(ranked.size()));
    return Accept(response);
}

Answer ShowOwnDonations(Game& game, const Request& request) {
    for (const auto& donor : RankedDonors(game, request))
        if (donor.user_id == request.account.id)
            return Accept(Trovenna::GuildVault_MyRankingDonationResponse{200, donor});
    return {200, R"({"code":200,"data":null})"};
}

}  // namespace

void AddDonationEndpoints(Router& router, Game& game) {
    router.Add({
        {"GET", "/items/users/nft-list", With(game, ListGivablePieces)},
        {"GET", "/items/users/nonNft-list", With(game, ListGivableBoosters)},
        {"POST", "/guild/vault/donate-coins", With(game, DonateCoins)},
        {"POST", "/guild/vault/donate-boosters", With(game, DonateBoosters)},
        {"POST", "/guild/vault/donate-items", With(game, DonatePieces)},
        {"POST", "/guild/vault/donate-tickets", With(game, DonateTickets)},
        {"GET", "/guild/vault/{0}/ranking-donate", With(game, ListDonors)},
        {"GET", "/guild/vault/{0}/my-ranking-donate", With(game, ShowOwnDonations)},
    });
    game.state.transactions.AddKind(DonationTransaction, [&game](int accountId, const QByteArray& details) {
        BookDonation(game, accountId, Donation::Unpacked(details));
    });
}

}  // namespace server
