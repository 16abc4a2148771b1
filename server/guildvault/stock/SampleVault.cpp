/*
 * Stocks a sample guild's vault through gifts of its members, saves reward templates for the guild
 * and gives one player goods of their own. Amounts and kinds follow from loop counters and from a
 * count of the gifts made so far, so the order of the gifts decides both who gives and how much.
 * All of it is kept together or not at all.
 */
#include "server/guildvault/stock/SampleVault.h"

#include "server/Clock.h"
#include "server/economy/Shelf.h"
#include "server/guild/SampleGuilds.h"

namespace server {

namespace {

constexpr int StockedGuild = SampleGuilds::FirstGuild;
constexpr int KindsInVault = 12;  // of boosters, and of armour and skins

// Pieces of one group share model and grade and differ only in stat, which runs from 0 to 5. Group
// 7 has grade 1 + 7 % 5 = 3.
Item SamplePiece(int group, int number) {
    return {
        .model = Item::Models()[group % Item::Models().size()], .grade = 1 + group % 5, .stat = number % 6};
}

using TemplateEntry = Trovenna::GuildRewardPackageDetail;

TemplateEntry PieceEntry(int group) {
    const Item item = SamplePiece(group, 0);
    return {.amount = 1,
            .item_type = item.Part(),
            .parent_sub_type = item.SetName(),
            .rarity_type = RarityOf(item.grade)};
}

TemplateEntry BoosterEntry(int kindId, double amount) {
    const Label label(BoosterKind::Of(kindId));
    return {.amount = amount,
            .designated_item = label.name,
            .item_type = "BOOSTER",
            .parent_sub_type = label.kind};
}

TemplateEntry PlainEntry(const QString& kind, const QString& name, double amount) {
    return {.amount = amount, .item_type = kind, .parent_sub_type = name};
}

}  // namespace

void SampleVault::Add() {
    Database::Transaction whole(m_state.database);
    // A piece that was paid out is still listed, so a vault stocked once counts as stocked even
    // when its pieces are gone. Leaving here skips Keep.
    if (!m_state.vaults.HoldingsOf(StockedGuild, Goods::Piece).isEmpty()) return;
    // The guild must have its members before they are read as donors, since Donate divides by
    // their number.
    SampleGuilds(m_game).Add();
    m_donors = m_state.guilds.Members(StockedGuild);
    AddGifts();
    AddTemplates();
    FillBag(m_state.accounts.FindByEmail(SampleGuilds::MemberEmail)->id);
    whole.Keep();
}

void SampleVault::AddGifts() {
    // Each donor gives each currency once. On turn 5 the factor is 1 + 35 % 17 = 2, which makes 5
    // coins, or 1 of SEKO.
    for (const QString& currency : Goods::Currencies)
        for (int n = 0; n < m_donors.size(); ++n)
            Donate(Goods::OfCoins(currency, (1 + m_turn * 7 % 17) * (currency == "SEKO" ? 0.5 : 2.5)));
    for (int kindId = 1; kindId <= KindsInVault; ++kindId)
        Donate(Goods::OfBoosters(kindId, 8 + kindId * 5 % 17));
    // The count of gifts rises by one with each type, so the three types get 4, 9 and 14 in some
    // order.
    for (const QString& type : Goods::TicketTypes) Donate(Goods::OfTickets(type, 4 + m_turn % 3 * 5));
    for (int group = 0; group < KindsInVault; ++group)
        for (int n = 0; n < (group == 0 ? 55 : 1 + group % 3); ++n)
            Donate(Goods::OfPiece(m_state.items.Add(SamplePiece(group, n))));
}

/// The members take turns. Every fourth gave only before this month, and so was every third gift made.
void SampleVault::Donate(const Goods& gift) {
    // Forty days are longer than any month, so an old gift falls before this month on whatever day
    // this runs. Give books only the stock, and so the donation is logged beside it.
    const int turn = m_turn++, donor = turn % int(m_donors.size());
    const qint64 now = m_game.clock.Now();
    const bool isOld = donor % 4 == 3 || turn % 3 == 0;
    m_state.vaults.Give(StockedGuild, gift);
    m_state.donations.Log(StockedGuild, m_donors[donor].accountId, {gift}, isOld ? now - 40 * Day : now);
}

void SampleVault::AddTemplates() {
    const auto add = [this](const QString& code, const QList<TemplateEntry>& entries) {
        m_state.rewardTemplates.Save({.guildId = StockedGuild, .code = code, .entries = entries});
    };
    const QStringList codes{"Spring Cup", "Runner Up", "Third Place", "Newcomers",   "Night Sprint",
                            "Long Haul",  "Mud Run",   "Anniversary", "Consolation", "Derby 2"};
    // Number 6 asks for 3 boosters, 45 TALIN_NEW and 6 / 3 = 2 bronze tickets, and for no piece,
    // as 6 is even.
    for (int n = 1; const QString& code : codes) {
        QList<TemplateEntry> entries{BoosterEntry(n, 1 + n % 4),
                                     PlainEntry("COIN", n % 2 ? "ORVA_NEW" : "TALIN_NEW", 7.5 * n)};
        if (n % 2) entries << PieceEntry(n);
        if (n % 3 == 0) entries << PlainEntry("TICKET", "BRONZE", n / 3);
        add(code, entries);
        ++n;
    }
    // A donor gives at most 17 * 2.5 = 42.5 ORVA_NEW, far from this sum. These two are saved last
    // and so come first in the guild's list.
    add(GreedyTemplate, {PieceEntry(4), PlainEntry("COIN", "ORVA_NEW", 100'000)});
    add(ModestTemplate, {PieceEntry(0), BoosterEntry(1, 3), PlainEntry("TICKET", "SILVER", 1),
                         PlainEntry("COIN", "ORVA_NEW", 30)});
}

void SampleVault::FillBag(int accountId) {
    for (int n = 0; n < 55; ++n) {
        Item item = SamplePiece(n, n / 9);
        // The owner is set before the piece is stored, because SamplePiece leaves it open.
        item.ownerId = accountId;
        m_state.items.Add(item);
    }
    for (int kindId = 1; kindId <= 21; ++kindId) m_state.boosters.Give(accountId, kindId, 2 + kindId % 9);
    for (int amount = 2; const QString& type : Goods::TicketTypes)
        m_state.items.GiveTickets(accountId, type, amount++);
}

}  // namespace server
