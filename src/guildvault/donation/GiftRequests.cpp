/*
 * Turns a gift into the steps that an Action can run: the deed, the call that posts it, and what
 * follows a refusal. ForCoins() and ForItems() choose the endpoint and body by kind, and Posting()
 * builds the common part. Whether a wallet action is named decides between a wallet step and a
 * plain success message.
 */
#include "guildvault/donation/GiftRequests.h"

#include "api/GuildApiHelper.h"
#include "api/records/GuildVaultRecords.h"
#include "engine/Log.h"
#include "kit/deeds/Truths.h"

namespace Trovenna::GiftRequests {

namespace {

/// Without a wallet action the server settles it by itself.
template <class Body>
Action::Steps Posting(const Deed& deed, void (*endpoint)(const Body&, const DeedCallback&), const Body& body,
                      const QString& nameInLog, const QString& walletAction = {}) {
    // Captures by value, since the steps run after this function has returned and its arguments
    // are gone.
    const auto refused = [=](const QByteArray& answer) {
        Log::Error(nameInLog + " Callback error");
        ShowTransactionError(answer);
    };
    Action::Steps steps{.deed = deed, .send = std::bind_front(endpoint, body), .refused = refused};
    if (walletAction.isEmpty())
        steps.toast = "Transaction successful.";
    else
        steps.wallet = WalletStep{walletAction, GuildApiHelper::PostGuildVaultCheckNonce};
    return steps;
}

// Each line is filled by position, amount first and key second: 3 boosters with id 7 become {3,
// 7}. A type used for Line must declare its fields in that order.
template <class Line>
QList<Line> AmountsAndKeys(const QList<Gift>& gifts) {
    QList<Line> lines;
    for (const Gift& gift : gifts) lines.append({gift.Amount(), gift.key});
    return lines;
}

}  // namespace

Action::Steps ForCoins(int guildId, const QString& currency, double amount) {
    const GuildVaultDonationBody_Coin body{guildId, RaceItemRewardDetail_CurrencyDetail{amount, currency}};
    const Deed deed("give " + currency, guildId, Truths::OfBalances());
    // SEKO goes through the wallet. For the other currencies the empty action name makes Posting()
    // leave the wallet step out, and the deed is marked as costing each time.
    const bool isInWallet = currency == "SEKO";
    return Posting(isInWallet ? deed : deed.CostingEachTime(), GuildApiHelper::PostGuildVaultCoinDonation,
                   body, "Donate_Coin", isInWallet ? "donateCoin" : "");
}

// Expects gifts of a single kind. COIN has no branch here and belongs to ForCoins(); what is
// neither a booster nor a ticket is posted as an NFT.
Action::Steps ForItems(int guildId, GuildVaultItemType kind, const QList<Gift>& gifts) {
    const Deed deed("give " + EnumName(kind), guildId, Truths::OfBalances());
    if (kind == GuildVaultItemType::NON_NFT)
        return Posting(deed.CostingEachTime(Deed::Unseen), GuildApiHelper::PostGuildVaultNonNftDonation,
                       {guildId, AmountsAndKeys<RaceItemRewardDetail_BoosterDetail>(gifts)}, "Donate_NonNft");
    if (kind == GuildVaultItemType::NFT_TICKET)
        return Posting(deed, GuildApiHelper::PostGuildVaultNftTicketDonation,
                       {guildId, AmountsAndKeys<GuildVaultDonationBody_NftTicketDetail>(gifts)},
                       "Donate_NffTicket", "donateNftTicket");
    // NFT items are single pieces, so their tokens are sent without amounts.
    QList<int> tokens;
    for (const Gift& gift : gifts) tokens << gift.key;
    return Posting(deed, GuildApiHelper::PostGuildVaultNftDonation, {guildId, tokens}, "Donate_Nft",
                   "donateNft");
}

}  // namespace Trovenna::GiftRequests
