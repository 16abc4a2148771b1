/*
 * Here the player signs a transaction in the wallet, and the answer to the request that reports it
 * to the server is lost. The deeds buy, sell, exchange, donate and move horses between the wallet
 * and the farms, and each ends with Approve, which lets the wallet decide for the player's
 * address. After that LoseTheAnswerTo waits until the screen named in the table appears and the
 * purse has changed once. All of them enter by wallet, and whatever the server needs beforehand is
 * added before that, so that it doesn't count as part of the change.
 */
#include "farm/special/HorseInPoolElement.h"
#include "journeys/LostAnswer.h"
#include "server/farm/LendingOffice.h"
#include "server/farm/SampleTournaments.h"
#include "server/guild/SampleGuilds.h"
#include "server/guild/farm/GuildFarmOffice.h"
#include "server/guildvault/stock/SampleVault.h"
#include "support/GuildFarmer.h"
#include "support/Lender.h"
#include "support/SampleTournament.h"
#include "support/VaultKeeper.h"

using namespace Trovenna;

namespace {

/// The player has confirmed a transaction in the wallet, and what the server says of it is lost.
struct LostTransactionJourney : LostAnswer,
                                testing::WithParamInterface<LostAnswer::DeedOf<LostTransactionJourney>> {
    // Static, because the table's check is a plain function without a fixture at hand. OpenShelf
    // sets it anew, so nothing is left over from an earlier test.
    static inline QString wanted;  ///< the card on the shelf

    void OpenShelf(const QString& shelf) {
        EnterByWallet("ana");
        Press("m_btnShopAP");
        Shopper::TapMenu(shelf);
        // The pause lets the chosen shelf begin to load. Without it the wait below could be
        // content with the cards of the shelf before.
        Play(0.4, 0.05);
        Await([] { return !On<PagedListBase>("items").IsLoading() && Shopper::Card(0); });
        // Noted before the tap, while the card is still on the shelf, so that IsOffTheShelf can
        // later tell that another one has taken its place.
        wanted = FirstOnShelf();
        Shopper::TapCard(0);
    }
    // Name and footer together, since two cards may share a name. There must be a card at place 0,
    // so the shelf needs more than the one that is traded.
    static QString FirstOnShelf() {
        const ItemCard* card = Shopper::Card(0);
        return card->txtName.GetText() + card->txtFooter.GetText();
    }
    static bool IsOffTheShelf() { return FirstOnShelf() != wanted; }
    // The address is that of whoever entered last, so Enter must come first.
    void Approve() { DecideInWallet(player.address); }

    // The deeds

    void AHelmIsBought() {
        // Its price of 100 is the change in the table, so the first card on the shelf has to be
        // this helm or cost the same.
        State().items.Add({.model = "STORM_GUARD_HEAD", .price = 100, .currency = "SEKO"});
        OpenShelf("buy.armor");
        Answer("ShopItemInformationPopup", "btnBuy");
        Answer("MessegerPopup2", "m_btnOk");
        Approve();
    }

    void AHelmIsOffered() {
        OpenShelf("inventory");
        Answer("ShopItemInformationPopup", "btnSell");
        AwaitPopup("ShopSellItemPopup");
        // The field passes through 1, 10 and 100, as it does when the digits are typed one after
        // the other. Offering costs no SEKO, hence the 0 in the table.
        for (const char* price : {"1", "10", "100"}) Type("_ipfSellPrice", price);
        Answer("ShopSellItemPopup", "btnOffer");
        Answer("MessegerPopup2", "m_btnOk");
        Approve();
    }

    void SekoIsDeposited() {
        EnterByWallet("ana");
        Press("m_btnBalance");
        Tap("SEKO_TO_ORVA");
        // 240 SEKO less 2 leave the "238" the table waits for.
        Type("input", "2");
        Answer("ExchangePopup", "btnDeposit");
        Answer("MessegerPopup", "m_btnOk");
        Approve();
    }

    void SekoIsClaimed() {
        EnterByWallet("ana");
        Order("/adverts", R"({"email":"ana@trovenna.example","claim":false})");
        Press("m_btnBalance");
        Tap("ORVA_TO_SEKO");
        // Typing doesn't wait for a popup as Answer does, so this has to.
        AwaitPopup("ExchangePopup");
        // The purse checked is the one that pays: 1500 ORVA less 50 are the 1450 to be shown.
        Type("input", "50");
        Answer("ExchangePopup", "btnWithdraw");
        Answer("MessegerPopup", "m_btnOk");
        Approve();
    }

    // Both directions begin here. A horse outside opens "FARM AVAILABLE" and one inside "FARM IN
    // FARM", so the last wait looks at the first word alone. Without the login by wallet, the tab
    // of her assets would ask her to switch instead.
    void OpenFirstAsset() {
        EnterByWallet("ana");
        Tap("m_btnLending");
        Await([] { return Lender::Shown() == "LIST"; });
        Lender::Market().tgMyAsset.Press();
        Await([] { return !Lender::Market().gridView.IsLoading(); });
        Lender::CardAt(0).card.button.Press();
        Await([] { return Lender::Shown().startsWith("FARM"); });
    }
    void AHorseGoesToTheLendingFarm() {
        OpenFirstAsset();
        Lender::Farm().btnInFarm.Press();
        Answer("FarmingConfirmPopup", "btnYes");
        Approve();
    }
    void AHorseLeavesTheLendingFarm() {
        using server::LendingOffice;
        const int ana = State().accounts.FindByEmail(server::SampleData::Email)->id;
        // The horse is put in on the server before she enters. Whatever that costs is thus already
        // in the balance that Enter notes, and the table's -1 is the way out alone.
        LendingOffice(server->World())
            .Transfer(ana, State().horses.OwnedBy(ana).first(), LendingOffice::Way::In);
        OpenFirstAsset();
        Lender::Farm().btnWithdraw.Press();
        Answer("FarmingConfirmPopup", "btnYes");
        Approve();
    }

    // The sample farm holds 120 horses, so adding one must show 121 and withdrawing one 119.
    void OpenTournament() {
        server::SampleTournaments(server->World()).Add();
        EnterByWallet("ana");
        Tap("m_btnSpecialRace");
        Await([] { return On<Toggle>("content.tabFarm").IsUsable(); });
        On<Toggle>("content.tabFarm").Press();
    }
    void AHorseGoesToTheTournament() {
        OpenTournament();
        Tap("content.farm.btnAdd");
        Tap("btnSelect");
        Tap("btnYes");
        Approve();
    }
    void AHorseLeavesTheTournament() {
        OpenTournament();
        Await([] { return On<Toggle>("content.filters.myHorse").IsUsable(); });
        On<Toggle>("content.filters.myHorse").Press();
        // Her own horses are 25, and the count stands directly before a '<' in the label. Waiting
        // for it makes sure the filter has been answered, so that the card at 0 is one she may
        // withdraw.
        Await([] {
            return Read("content.farm.txtTotalHorse").contains("25<") &&
                   InCell<Button, HorseInPoolElement>(0, "card.button").IsUsable();
        });
        InCell<Button, HorseInPoolElement>(0, "card.button").Press();
        Tap("btnWithdraw");
        Tap("btnYes");
        Approve();
    }

    void AHorseGoesToTheGuildsFarm() {
        server::SampleGuilds(server->World()).Add();
        EnterByWallet("ana");
        OpenGuild();
        Tap("btnMyHorse");
        Tap("_btnPutHorseToFarm");
        Tap("_btnConfirm");
        Tap("btnYes");
        Approve();
    }
    void AHorseLeavesTheGuildsFarm() {
        using server::GuildFarmOffice;
        server::SampleGuilds(server->World()).Add();
        const int ana = State().accounts.FindByEmail(server::SampleData::Email)->id;
        // This office takes the horse's id, where the LendingOffice takes the whole record.
        GuildFarmOffice(server->World())
            .Transfer(ana, State().horses.OwnedBy(ana).first().id, GuildFarmOffice::Way::In);
        EnterByWallet("ana");
        OpenGuild();
        Tap("btnMyHorse");
        Tap("card.button");
        Tap("buttons._btnWithDrawToWallet");
        Tap("btnYes");
        Approve();
    }

    // The same way to the vault as for gifts without a transaction, but entered by wallet, as Give
    // needs the wallet's consent. The list loads once on opening and once more for the chosen
    // kind, hence two waits.
    void OpenGifts(Toggle GuildVaultSettingWindow::* kind) {
        server::SampleVault(server->World()).Add();
        EnterByWallet("kai");
        OpenGuild();
        Tap("btnGuildVault");
        Await([] { return !VaultKeeper::Vault()._guildVaultSettingScrollView.IsLoading(); });
        (VaultKeeper::Vault().*kind).Press();
        Await([] { return !VaultKeeper::Vault()._guildVaultSettingScrollView.IsLoading(); });
        VaultKeeper::Vault()._btnDonate.Press();
    }
    void Give() {
        VaultKeeper::Donation()._btnDonate.Press();
        Answer("GuildConfirmDonationPopup", "_btnYes");
        Approve();
    }
    void ArmourIsGivenToTheGuild() {
        OpenGifts(&GuildVaultSettingWindow::_tgNft);
        // The full count is awaited, not just a first row, because the table looks for 54
        // afterwards: one piece given, and not two.
        Await([] { return VaultKeeper::Donation().owned.Total() == 55; });
        VaultKeeper::GiftAt(0)._tgChoose.Press();
        Give();
    }
    void SekoIsGivenToTheGuild() {
        OpenGifts(&GuildVaultSettingWindow::_tgCoin);
        CoinDonationForm& form = VaultKeeper::Donation().coins;
        // The third purse is the one with SEKO, the currency the table takes the 12.5 from.
        form.purses[2].Press();
        form._ipfInputDonation.Type("12.5");
        Give();
    }
};

// Several rows share a path, since one request reports different transactions; the row number
// keeps the names of their tests apart, as in "itemshopschecknonce0" and "itemshopschecknonce1".
// Where the change is 0, the screen must show that the item has gone.
const LostTransactionJourney::ParamType Transactions[] = {
    {&LostTransactionJourney::AHelmIsBought, "/item-shops/check-nonce", "SEKO", -100,
     LostTransactionJourney::IsOffTheShelf},
    {&LostTransactionJourney::AHelmIsOffered, "/item-shops/check-nonce", "SEKO", 0,
     LostTransactionJourney::IsOffTheShelf},
    {&LostTransactionJourney::SekoIsDeposited, "/lending/chain/check-nonce", "SEKO", -2,
     [] { return Player::Read("txtSeko") == "238" && Player::On<Button>("SEKO_TO_ORVA").IsUsable(); }},
    {&LostTransactionJourney::SekoIsClaimed, "/lending/chain/check-nonce", "ORVA_NEW", -50,
     [] { return Player::Read("txtOrva") == "1450" && Player::On<Button>("ORVA_TO_SEKO").IsUsable(); }},
    {&LostTransactionJourney::AHorseGoesToTheLendingFarm, "/lending/chain/check-nonce", "SEKO", -1,
     [] { return Lender::Shown() == "FARM IN FARM"; }},
    {&LostTransactionJourney::AHorseLeavesTheLendingFarm, "/lending/chain/check-nonce", "SEKO", -1,
     [] { return Lender::Shown() == "FARM AVAILABLE"; }},
    {&LostTransactionJourney::AHorseGoesToTheTournament, "/current-farm/check-nonce", "SEKO", -2,
     [] { return Player::Read("content.farm.txtTotalHorse").contains("121"); }},
    {&LostTransactionJourney::AHorseLeavesTheTournament, "/current-farm/check-nonce", "SEKO", -2,
     [] { return Player::Read("content.farm.txtTotalHorse").contains("119"); }},
    {&LostTransactionJourney::AHorseGoesToTheGuildsFarm, "/guilds/check-nonce", "SEKO", -1,
     [] { return Player::Read("card.txtStatus") == "IN FARM"; }},
    {&LostTransactionJourney::AHorseLeavesTheGuildsFarm, "/guilds/check-nonce", "SEKO", -1,
     [] { return !GuildFarmer::IsInSight<GuildHorseInfoWindow>(); }},
    {&LostTransactionJourney::ArmourIsGivenToTheGuild, "/guild/vault/check-nonce", "SEKO", 0,
     [] { return VaultKeeper::Donation().owned.Total() == 54; }},
    {&LostTransactionJourney::SekoIsGivenToTheGuild, "/guild/vault/check-nonce", "SEKO", -12.5,
     [] { return Player::On<Button>("_btnDonate").IsUsable(); }},
};

}  // namespace

// A horse sent to the lending farm has to leave 239 of 240 SEKO. A second transaction for the same
// move would leave 238 and fail the comparison.
TEST_P(LostTransactionJourney, GameAndServerAgreeAndNothingIsPaidTwice) {
    LoseTheAnswerTo(GetParam());
}

INSTANTIATE_TEST_SUITE_P(Transactions, LostTransactionJourney, testing::ValuesIn(Transactions),
                         LostAnswer::NameOf<LostTransactionJourney>);
