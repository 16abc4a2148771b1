// A guild's vault, donating to it, its donors and its reward templates.
#include "gallery/SignIn.h"
#include "support/VaultKeeper.h"

namespace Trovenna::VaultKeeper {
namespace {

using VaultStep = std::function<void()>;

/// The pieces behind the vault's first row of items.
QByteArray CommonDragonHelms() {
    // Fifty pieces, ids and tokens 1 to 50, that differ in nothing but their numbers, so one row
    // of the vault has many pieces behind it.
    QList<GuildVaultNftDetailRecord> pieces;
    for (int token = 1; token <= 50; ++token)
        pieces.append({.id = token,
                       .body_part = "HEAD",
                       .img = PictureAddress("items/EMBER_DRAGON_HEAD.png"),
                       .item_token = token,
                       .name = "Ember Dragon Helm",
                       .rarity_type = "COMMON"});
    return PageOf<GuildVaultNftDetailResponse>(pieces, 2, 55);
}

/// The master takes the steps one after the other. What ends in `emptied` is answered with an empty list.
Sample VaultSample(const QString& name, const std::vector<VaultStep>& steps,
                   const QStringList& emptied = {}) {
    // The sample runs long after this function has returned, so the lambda captures by copy: name,
    // steps and emptied refer to temporaries of the caller.
    return {"vault-" + name, [=](TestGame& game) {
                Gallery::SignIn(game);
                StockVault(*game.http);
                game.http->Always("/3/items", 200, CommonDragonHelms());
                // Comes after the helms because detail-empty names their path, "/3/items", and is
                // meant to get the empty list instead.
                for (const QString& path : emptied) game.http->Always(path, 200, R"({"code":200,"data":{}})");
                Become("MASTER");
                for (const VaultStep& step : steps) {
                    step();
                    // Each step gets half a second of game time, so that what it opens is there
                    // when the next one looks for it. The six steps of confirm-many take 3
                    // seconds.
                    game.Run(0.5);
                }
            }};
}

Samples VaultSamples() {
    // Steps are lambdas so that Vault(), GiftAt() and the like are looked up when the step runs;
    // while this list is built no window is open yet.
    const VaultStep vault = [] { OpenVault(); }, templates = [] { OpenVault(false); };
    const VaultStep items = [] { Vault()._tgNft.Press(); }, boosters = [] { Vault()._tgNonNft.Press(); };
    const VaultStep detail = [] { HoldingAt(0)._btnShowDetail.Press(); },
                    donate = [] { Vault()._btnDonate.Press(); };
    // The second gift is ticked first and the first one after it; confirm-many uses both to donate
    // more than one.
    const VaultStep tick = [] { GiftAt(1)._tgChoose.Press(); },
                    tickMore = [] { GiftAt(0)._tgChoose.Press(); };
    const VaultStep send = [] { Donation()._btnDonate.Press(); },
                    edit = [] { TemplateAt(0)._btnEdit.Press(); };
    // The currency is switched twice before the amount is typed.
    const VaultStep allSeko = [] {
        for (int i = 0; i < 2; ++i) Donation().coins._btnSwitchCurrency.Press();
        Donation().coins._ipfInputDonation.Type("9");
    };
    // The steps build on each other, so their order counts: a gift can be ticked only once the
    // donation is open. Names get "vault-" in front, and the program's word filter matches parts
    // of names, so "vault-donate" picks all four donation samples.
    return {
        VaultSample("coins", {vault}),
        VaultSample("empty", {vault}, {"/coin-rewards"}),
        VaultSample("items", {vault, items}),
        VaultSample("boosters", {vault, boosters}),
        VaultSample("detail", {vault, items, detail}),
        VaultSample("detail-empty", {vault, items, detail}, {"/3/items"}),
        VaultSample("donate-coins", {vault, donate, allSeko}),
        VaultSample("donate-items", {vault, items, donate, tick}),
        VaultSample("donate-boosters", {vault, boosters, donate, tick}),
        VaultSample("donate-empty", {vault, items, donate}, {"/nft-list"}),
        VaultSample("confirm-one", {vault, boosters, donate, tick, send}),
        VaultSample("confirm-many", {vault, items, donate, tick, tickMore, send}),
        VaultSample("donors", {OpenRanking}),
        VaultSample("donors-empty", {OpenRanking}, {"/3/ranking-donate", "/my-ranking-donate"}),
        VaultSample("templates", {templates}),
        VaultSample("templates-empty", {templates}, {"/3/list"}),
        VaultSample("editor", {templates, edit, [] { EntryAt(2)._ipfQuantity.Type("0"); }}),
        VaultSample("editor-choices", {templates, edit, [] { EntryAt(1)._dropdownItemName.Open(); }}),
        VaultSample("editor-empty", {templates, [] { Vault()._btnCreateRewardPackage.Press(); }}),
        VaultSample("editor-unread", {templates, edit}, {"/detail/1"}),
    };
}

// Passes the function rather than its result, so the list is made when main calls it.
const Gallery::Room vaultRoom(VaultSamples);

}  // namespace
}  // namespace Trovenna::VaultKeeper
