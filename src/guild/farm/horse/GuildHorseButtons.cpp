/*
 * Decides which buttons a player gets for a horse in a guild's farm. GuildHorseViewer::Of works
 * out the player's role and ties to the horse, DeedsOf turns these and the lending status into a
 * set of bits, and InitButton shows or hides each button by its bit. Most rights stand in the
 * DeedsByStatus table, while IN_FARM and the renter's extra right are handled in DeedsOf.
 */
#include "guild/farm/horse/GuildHorseButtons.h"

#include "api/NetworkManager.h"
#include "guild/GuildController.h"

namespace Trovenna {

namespace {

// One bit for each deed, so that a set of them fits in an int and is joined with |. A new deed
// needs a bit of its own and a line in InitButton.
enum HorseDeed {
    Withdraw = 1 << 0,
    ToWallet = 1 << 1,
    Lend = 1 << 2,
    Borrow = 1 << 3,
    StopLending = 1 << 4,
    StopRenting = 1 << 5,
    Blacklist = 1 << 6,
    Expel = 1 << 7,
};

/// For somebody else's horse, and for one's own.
struct HorseDeeds {
    int others, owner;
};

// Each role holds a pair, others first and owner second. For a horse ON_MARKET, a member gets
// Borrow on somebody else's, and Withdraw, Borrow and StopLending on their own.
constexpr struct {
    const char* status;
    HorseDeeds guest, member, manager;
} DeedsByStatus[]{
    {"GUILD_FARM",
     {0, Withdraw},
     {0, Withdraw | Lend},
     {Expel | Blacklist | Lend, Withdraw | Blacklist | Lend}},
    {"ON_MARKET",
     {0, Withdraw},
     {Borrow, Withdraw | Borrow | StopLending},
     {Expel | Blacklist | Borrow | StopLending, Withdraw | Blacklist | Borrow | StopLending}},
    {"RENTING",
     {0, Withdraw | StopRenting},
     {0, Withdraw | StopRenting},
     {Blacklist | StopRenting, Withdraw | Blacklist | StopRenting}},
};

int DeedsOf(const QString& status, const GuildHorseViewer& viewer) {
    if (status == "IN_FARM") return viewer.isOwner ? ToWallet : 0;
    for (const auto& row : DeedsByStatus) {
        if (status != row.status || !viewer.role) continue;
        const bool isMember = viewer.role == GuildRole::MEMBER;
        const HorseDeeds& deeds = viewer.Manages() ? row.manager : isMember ? row.member : row.guest;
        // Adds what the table can't tell: a member who rents somebody else's horse has 0 there and
        // ends up with StopRenting.
        const bool rentsIt = status == "RENTING" && isMember && viewer.isRenter;
        return (viewer.isOwner ? deeds.owner : deeds.others) | (rentsIt ? StopRenting : 0);
    }
    return ToWallet;
}

}  // namespace

GuildHorseViewer GuildHorseViewer::Of(const GuildHorseDetailData& detail) {
    const LendingInfo& lending = detail.lending_info;
    GuildHorseViewer viewer{.isOwner = lending.is_owner,
                            .isRenter = lending.renter.id == NetworkManager::Instance()->UserInfo().user_id};
    const GuildController& guilds = *GuildController::Instance();
    const auto& own = guilds.MyGuildInfo;
    // No guild, or another guild than the horse's, makes a guest. Otherwise the role comes from
    // the player's own guild info, and stays empty while that is absent or itself says GUEST.
    if (!guilds.IsJoinedGuild() || (own && own->id != detail.guild_info.id))
        viewer.role = GuildRole::GUEST;
    else if (own && own->Role() != GuildRole::GUEST)
        viewer.role = own->Role();
    return viewer;
}

void GuildHorseButtons::InitButton(const QString& lendingStatus, const GuildHorseViewer& viewer) {
    const int deeds = DeedsOf(lendingStatus, viewer);
    _btnWithDrawFromGuild.SetShown(deeds & Withdraw);
    _btnWithDrawToWallet.SetShown(deeds & ToWallet);
    _btnLendingSetting.SetShown(deeds & Lend);
    _btnBorrow.SetShown(deeds & Borrow);
    _btnCancelLending.SetShown(deeds & StopLending);
    _btnCancelRenting.SetShown(deeds & StopRenting);
    btnSendBlacklist.SetShown(deeds & Blacklist);
    btnRemoveFromGuild.SetShown(deeds & Expel);
}

}  // namespace Trovenna
