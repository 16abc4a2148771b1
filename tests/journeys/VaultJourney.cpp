/*
 * Plays the guild vault against a running server: donations of coins and items, the ranking of
 * donors, and the reward templates of the guild's master. EnterAs fills the vault, signs a member
 * or the master in and opens the guild; each test goes on from there. Amounts are read before and
 * after a deed and compared with each other or with the server's accounts. Since lists load by
 * pages, their rows may be touched only after AwaitRows.
 */
#include "core/GameApp.h"
#include "guildvault/vault/GuildVaultDonationDetailPopup.h"
#include "journeys/MenuJourney.h"
#include "server/guild/SampleGuilds.h"
#include "server/guildvault/stock/SampleVault.h"
#include "support/Shopper.h"
#include "support/VaultKeeper.h"

namespace Trovenna::VaultKeeper {
namespace {

struct VaultJourney : MenuJourney {
    void EnterAs(const QString& email) {
        // Filled before the sign-in, so that whatever the game reads of the vault finds the
        // samples there.
        server::SampleVault(server->World()).Add();
        player = State().accounts.FindByEmail(email).value();
        EnterMenu(email);
        Tap("btnGuild");
        Await([] { return On<Control>("goContent").IsShown(); });
    }
    // Throws where an ASSERT would merely leave the helper: the exception ends the whole test,
    // however deep the call, and carries the message that is on the screen.
    void Await(const std::function<bool()>& condition) {
        if (!Sees(condition)) throw std::runtime_error(("It didn't come about. " + Message()).toStdString());
    }
    // An empty list never satisfies this, so it doesn't suit a test that expects no rows.
    void AwaitRows(PagedListBase& list) {
        Await([&] { return !list.IsLoading() && list.Total() > 0; });
    }
    void Answer(const QString& popup, const QString& button) {
        Await([&] { return Popup() == popup; });
        Shopper::Front(button).Press();
    }
    void Acknowledge(const QString& message) {
        Await([&] { return Message() == message; });
        Shopper::Front("m_btnOk").Press();
    }
    // The toggle is passed as a pointer to a member, such as &GuildVaultSettingWindow::_tgCoin.
    // The rows are awaited twice, once for the tab that the window opens with and once for the
    // chosen one.
    void OpenDonation(Toggle GuildVaultSettingWindow::* tab) {
        Tap("btnGuildVault");
        AwaitRows(Vault()._guildVaultSettingScrollView);
        (Vault().*tab).Press();
        AwaitRows(Vault()._guildVaultSettingScrollView);
        Vault()._btnDonate.Press();
    }
    void Donate() {
        Donation()._btnDonate.Press();
        Answer("GuildConfirmDonationPopup", "_btnYes");
    }
    void Pick(DropDown& choice, const QString& text) {
        // Searched anew at each call, because the options may arrive while Await is running.
        const auto place = [&] { return std::ranges::find(choice.Options(), text, &DropDown::Option::text); };
        Await([&] { return place() != choice.Options().end(); });
        choice.Choose(int(place() - choice.Options().begin()));
    }
    static double Held(int row) {
        return HoldingAt(row)._textQuantity.GetText().toUtf8().replace(",", "").toDouble();
    }

    server::Account player;
};

TEST_F(VaultJourney, AMemberGivesOrvaAndThenRefusesSekoInTheWallet) {
    EnterAs(server::SampleGuilds::MemberEmail);
    OpenDonation(&GuildVaultSettingWindow::_tgCoin);
    // Rows 0 and 2 of the coin tab, remembered to be compared after the window has been opened
    // again.
    const double orva = Held(0), seko = Held(2);
    CoinDonationForm& form = Donation().coins;
    Donation()._btnDonate.Press();
    Acknowledge("Information: The amount of balance to donate must be greater than 0.");
    form._ipfInputDonation.Type("12.5");
    Donate();
    // The member had 1,500, less the 12.5 just given.
    Await(
        [&] { return Toast() == "Transaction successful." && form._textOwningOrva.GetText() == "1,487.5"; });

    form.purses[2].Press();
    Donate();
    DecideInWallet(player.address, "refuse");
    Await([] { return Toast().startsWith("Your transaction was unsuccessful."); });
    EXPECT_TRUE(Donation()._btnDonate.IsUsable());

    Donation()._btnClose.Press();
    AwaitRows(Vault()._guildVaultSettingScrollView);
    EXPECT_EQ(Held(0), orva + 12.5);
    EXPECT_EQ(Held(2), seko);
    EXPECT_EQ(State().accounts.Balance(player.id, server::Accounts::Purse::Wallet, "SEKO"), 240);
}

TEST_F(VaultJourney, ItemsTickedOnTwoPagesArriveBehindTheirRow) {
    EnterAs(server::SampleGuilds::MemberEmail);
    OpenDonation(&GuildVaultSettingWindow::_tgNft);
    auto& owned = Donation().owned;
    AwaitRows(owned);
    GiftAt(0)._tgChoose.Press();
    GiftAt(9)._tgChoose.Press();  // of the kind that the vault has 55 of, as is the last one
    owned.bar.m_btnNext.Press();
    AwaitRows(owned);
    // The first page's tick at this row must not show on the second page, though the row number is
    // the same.
    EXPECT_FALSE(GiftAt(0)._tgChoose.IsOn());
    GiftAt(4)._tgChoose.Press();
    owned.bar.m_btnPre.Press();
    AwaitRows(owned);
    EXPECT_TRUE(GiftAt(9)._tgChoose.IsOn());
    // Takes the first tick back, which leaves two items: row 9 of the first page and row 4 of the
    // second.
    GiftAt(0)._tgChoose.Press();

    Donate();
    DecideInWallet(player.address);
    // Two of 55 items are given away, which leaves 53, and the vault's 55 of that kind become 57.
    Await([&] { return Toast() == "Transaction successful." && owned.Total() == 53; });
    Donation()._btnCancel.Press();
    AwaitRows(Vault()._guildVaultSettingScrollView);
    EXPECT_EQ(Held(0), 57);
    HoldingAt(0)._btnShowDetail.Press();
    Await([] { return The<GuildVaultDonationDetailPopup>().items.Total() == 57; });
}

TEST_F(VaultJourney, TheDonorsOfThisMonthAreNotThoseOfAllTime) {
    EnterAs(server::SampleGuilds::MemberEmail);
    Tap("btnGuildRankingOfContributor");
    const auto names = [&] {
        AwaitRows(Ranking().donors);
        QStringList shown;
        for (int row = 0; row < 10; ++row) {
            shown << RowOf(Ranking().donors, row)._textName.GetText();
            // The first three places, rows 0 to 2, have a medal.
            EXPECT_EQ(RowOf(Ranking().donors, row).place.imgMedal.IsShown(), row < 3);
        }
        return shown;
    };
    const QStringList ofMonth = names();
    EXPECT_TRUE(Reads("_textNoticeTheTimeToRankReset", "Rank will be reset on the first day of the month"));
    Ranking()._tgAllTime.Press();
    EXPECT_NE(names(), ofMonth);
    Await([] {
        const auto* own = Ranking()._myRankingElement.At(0);
        // The player's own row may not be there yet, and shows "--" until its amount is known.
        return own && own->_textName.GetText() == "Kai" && own->_textAmountOrva.GetText() != "--";
    });
}

TEST_F(VaultJourney, TheMasterMakesATemplateFindsItAgainAndDeletesIt) {
    EnterAs(server::SampleGuilds::MasterEmail);
    Tap("btnGuildRewardTemplate");
    auto& templates = Vault()._guildRewardSettingScrollView;
    AwaitRows(templates);
    Vault()._btnCreateRewardPackage.Press();
    EXPECT_EQ(Editor()._textTitle.GetText(), "Detail Setting");
    // Type, collection, name, rarity and quantity. A part stays empty where the entry makes no
    // such choice, as the collection's name and rarity do for a coin.
    const QStringList entries{"NFT Item|LEG|Storm Guard|EPIC|1", "Ticket|SILVER|||2",
                              "Booster|DOPING|Fine Speed Tonic||3", "Coin|TALIN|||12.5"};
    for (int row = 0; row < entries.size(); ++row) {
        Editor()._btnAdd.Press();
        auto& entry = EntryAt(row);
        // Four parts are taken off for the four choices, so the quantity is what remains at index
        // 0: of "Coin|TALIN|||12.5" that is "12.5".
        QStringList wanted = entries[row].split(u'|');
        for (DropDown* choice : {&entry._dropdownItemType, &entry._dropdownCollection,
                                 &entry._dropdownItemName, &entry._dropdownRarity})
            if (const QString text = wanted.takeFirst(); !text.isEmpty()) Pick(*choice, text);
        entry._ipfQuantity.IsShown() ? entry._ipfQuantity.Type(wanted[0])
                                     : entry._ipfCoinQuantity.Type(wanted[0]);
    }
    Editor()._btnSave.Press();
    Acknowledge("Information: Package Code cannot be empty");
    Editor()._ipfRewardCode.Type("Autumn Cup");
    Editor()._btnSave.Press();
    // Twelve sample templates and the new one. Three of its four entries are no NFT items, hence
    // the "3" below.
    Await([&] { return !Editor().IsShown() && templates.Total() == 13; });
    EXPECT_EQ(TemplateAt(0)._textNonNftAmount.GetText(), "3");

    TemplateAt(0)._btnEdit.Press();
    // Entries() reads the choices back, so their options must have been loaded before it's
    // compared with what was entered.
    Await([] {
        return !EntryAt(0)._dropdownRarity.Options().empty() &&
               !EntryAt(2)._dropdownItemName.Options().empty();
    });
    EXPECT_EQ(Editor()._textTitle.GetText(), "Edit Template");
    EXPECT_EQ(Entries(), entries);
    Editor()._btnCancel.Press();

    TemplateAt(0)._btnDelete.Press();
    Acknowledge("Confirm: Are you sure you want to delete this reward template?");
    Await([&] { return templates.Total() == 12; });
    EXPECT_NE(TemplateAt(0)._textRewardCode.GetText(), "Autumn Cup");
}

}  // namespace
}  // namespace Trovenna::VaultKeeper
