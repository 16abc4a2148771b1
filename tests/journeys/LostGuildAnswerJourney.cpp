/*
 * These journeys lose the server's answer to what is done in and for a guild: founding, upgrading,
 * donating, withdrawing, creating races and renting. A deed fills the server with sample guilds or
 * a sample vault, enters as the fitting player and stops at its last tap. LoseTheAnswerTo then
 * compares the purse named in the table with what Enter noted. That purse may belong to the player
 * or to guild 1, so the samples have to be there before Enter looks.
 */
#include "guild/form/GuildForm.h"
#include "hub/lists/RaceBrowser.h"
#include "journeys/LostAnswer.h"
#include "server/guild/SampleGuilds.h"
#include "server/guild/farm/GuildFarmOffice.h"
#include "server/guildvault/stock/SampleVault.h"
#include "support/GuildFarmer.h"
#include "support/SampleGuildPeople.h"
#include "support/VaultKeeper.h"

using namespace Trovenna;

namespace {

/// The answers to what a guild costs its master and its members, and to what its master does with its money.
struct LostGuildAnswerJourney : LostAnswer,
                                testing::WithParamInterface<LostAnswer::DeedOf<LostGuildAnswerJourney>> {
    // The guilds are added before Enter, which notes the revenue and the vault of guild 1 along
    // with the player's own purses.
    void EnterGuildAs(const QString& name) {
        server::SampleGuilds(server->World()).Add();
        Enter(name);
        OpenGuild();
    }
    // The tab is given as a pointer to a member, because the vault window it belongs to can be
    // reached once it is open and not when the deed begins.
    void OpenDonation(Toggle GuildVaultSettingWindow::* tab) {
        server::SampleVault(server->World()).Add();
        Enter("kai");
        OpenGuild();
        Tap("btnGuildVault");
        Await([] { return !VaultKeeper::Vault()._guildVaultSettingScrollView.IsLoading(); });
        (VaultKeeper::Vault().*tab).Press();
        // Pressing the tab loads the list a second time. Donating before that has ended would
        // start from a tab that isn't filled yet.
        Await([] { return !VaultKeeper::Vault()._guildVaultSettingScrollView.IsLoading(); });
        VaultKeeper::Vault()._btnDonate.Press();
    }
    // Goes as far as the first question. If the vault can pay, that is the last tap; if not, a
    // second popup offers the revenue, and the deed has to answer it.
    void FillInARace() {
        Tap("btnGuildRace");
        Tap("btnGuildCreateRace_Expand");
        Play(1, 0.05);  // until the fees are known
        Type("form._ipfRaceName", "Founders Cup");
        Tap("form._btnCreateRace");
        Answer("MessegerPopup2", "m_btnOk");
    }

    // The deeds

    void AGuildIsFounded() {
        server::SampleGuilds(server->World()).Add();
        Enter("jin");
        Tap("btnGuild");
        Tap("_btnCreateGuild");
        // The form must be in sight before its fields are filled in.
        Await([] { return On<GuildForm>("form").IsShown(); });
        Type("form._ipfGuildName", "Seven");
        Type("form._ipfGuildTag", "007");
        // A description of 60 letters.
        Type("form._ipfGuildDescription", QString(60, 'x'));
        On<Toggle>("form._toggleSystemPolicy").Press();
        Tap("_btnCreate");
        Answer("MessegerPopup2", "m_btnOk");
    }

    void AGuildIsUpgraded() {
        // The player's own ORVA must stay as it is, so the proof lies in the level: the table
        // waits for "Level 4".
        EnterGuildAs("gil");
        Tap("btnGoUpgradeGuildScreen");
        Tap("settingUpgrade._btnEdit");
        Tap("settingUpgrade._btnUpgrade");
        Answer("MessegerPopup2", "m_btnOk");
    }

    void CoinsAreGivenToAGuild() {
        OpenDonation(&GuildVaultSettingWindow::_tgCoin);
        // From 1500 this leaves 1487.5, which the form must show as "1,487.5" when the donation is
        // booked once.
        VaultKeeper::Donation().coins._ipfInputDonation.Type("12.5");
        VaultKeeper::Donation()._btnDonate.Press();
        Answer("GuildConfirmDonationPopup", "_btnYes");
    }

    void BoostersAreGivenToAGuild() {
        OpenDonation(&GuildVaultSettingWindow::_tgNonNft);
        // The boosters of the player load on their own after the window opens, and the gift at 0
        // exists when there is at least one. Choosing it gives a single booster, the -1 of the
        // table.
        Await([] { return VaultKeeper::Donation().owned.Total() > 0; });
        VaultKeeper::GiftAt(0)._tgChoose.Press();
        VaultKeeper::Donation()._btnDonate.Press();
        Answer("GuildConfirmDonationPopup", "_btnYes");
    }

    void TheRevenueIsWithdrawn() {
        EnterGuildAs("gil");
        Tap("btnGuildManagement");
        GuildPeople::Management().tgGuildBalance.Press();
        // The field is usable once the balance is known. After the withdrawal it goes back to "0",
        // which the table takes as the sign that the 20 have been dealt with.
        Await([] { return GuildPeople::Management().guildBalanceView.inputField.IsUsable(); });
        GuildPeople::Management().guildBalanceView.inputField.Type("20");
        Tap("guildBalanceView.btnWithdraw");
        Answer("MessegerPopup", "m_btnOk");
    }

    void TheRevenuePaysForARace() {
        // Nothing is put into the vault here, so the 20 for the race can come from the revenue
        // after the extra question.
        EnterGuildAs("gil");
        FillInARace();
        Answer("MessegerPopup", "m_btnOk");
    }

    void ARaceIsCreated() {
        server::SampleGuilds(server->World()).Add();
        // The 1000 go into the vault between the sample and Enter, which is why EnterGuildAs isn't
        // used. Guild 1 has to exist before it is given coins, and given later they would count as
        // a change: the table expects the vault to lose exactly 20.
        State().vaults.Give(1, server::Goods::OfCoins("ORVA_NEW", 1000));
        Enter("gil");
        OpenGuild();
        FillInARace();
    }

    void AGuildsHorseIsRented() {
        server::SampleGuilds(server->World()).Add();
        const server::Account ana = State().accounts.FindByEmail(server::SampleData::Email).value();
        const int horse = State().horses.OwnedBy(ana.id).first().id;
        server::GuildFarmOffice farm(server->World());
        // Three steps that build on each other: the horse enters the farm, is put into guild 1 and
        // is then offered for 1 or 7 days. Kai picks place 1, the second of them.
        farm.Transfer(ana.id, horse, server::GuildFarmOffice::Way::In);
        farm.Put(ana, 1, {horse});
        farm.Offer(ana, horse, {1, 7});
        Enter("kai");
        OpenGuild();
        Tap("btnGuildInfo");
        Tap("card.button");
        Tap("buttons._btnBorrow");
        GuildFarmer::Lending().objDurationParent.At(1)->tgDuration.Press();
        Tap("btnBorrow");
        Answer("MessegerPopup2", "m_btnOk");
    }
};

// A change of 0 means that the player's own ORVA must not move. The check of the screen carries
// the proof in those rows, so it should name something that is true after the deed and not before.
const LostGuildAnswerJourney::ParamType GuildDeeds[] = {
    {&LostGuildAnswerJourney::AGuildIsFounded, "/guilds", "ORVA_NEW", -100,
     [] {
         // The guild's page has to be open and to bear the new name, so a page of one of the
         // sample guilds wouldn't do.
         return Player::On<Control>("goContent").IsShown() &&
                Player::Read("informationElement.txtName").endsWith("Seven");
     }},
    {&LostGuildAnswerJourney::AGuildIsUpgraded, "/upgrade-level", "ORVA_NEW", 0,
     [] { return Player::Read("settingUpgrade.present.level") == "Level 4"; }},
    {&LostGuildAnswerJourney::CoinsAreGivenToAGuild, "/donate-coins", "ORVA_NEW", -12.5,
     [] { return VaultKeeper::Donation().coins._textOwningOrva.GetText() == "1,487.5"; }},
    {&LostGuildAnswerJourney::BoostersAreGivenToAGuild, "/donate-boosters", LostAnswer::Boosters, -1,
     [] { return VaultKeeper::Donation().owned.Total() > 0; }},
    {&LostGuildAnswerJourney::TheRevenueIsWithdrawn, "/master/withdraw", LostAnswer::Revenue, -20,
     [] { return GuildPeople::Management().guildBalanceView.inputField.GetText() == "0"; }},
    {&LostGuildAnswerJourney::TheRevenuePaysForARace, "/guild-revenue/1", LostAnswer::Revenue, -20,
     [] { return Player::On<Button>("form._btnCreateRace").IsUsable(); }},
    {&LostGuildAnswerJourney::ARaceIsCreated, "/create/1", LostAnswer::Vault, -20,
     [] { return Player::On<Control>("goContent").IsShown(); }},
    {&LostGuildAnswerJourney::AGuildsHorseIsRented, "/rent", "ORVA_NEW", 0,
     [] { return GuildFarmer::Deeds() == "CancelRenting"; }},
};

}  // namespace

// Founding shows the measure: Jin's 1500 must end at 1400, while a second payment would leave
// 1300.
TEST_P(LostGuildAnswerJourney, GameAndServerAgreeAndNothingIsPaidTwice) {
    LoseTheAnswerTo(GetParam());
}

// Digits in a path are dropped from the name, so "/guild-revenue/1" in row 5 gives
// "guildrevenue5".
INSTANTIATE_TEST_SUITE_P(Deeds, LostGuildAnswerJourney, testing::ValuesIn(GuildDeeds),
                         LostAnswer::NameOf<LostGuildAnswerJourney>);
