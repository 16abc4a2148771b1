/*
 * Types amounts into fields all over the game, by mouse and keys or by finger and composed words,
 * and checks the text shown and the amount it stands for. Each Place has a function that prepares
 * the server's answers, walks to the screen and returns its field. The parameterised tests run the
 * same taps and texts against every place; the tests of Hand look at single fields more closely.
 * Taps and typing go through TouchScreen, so focus, caret and covered spots matter as they do to a
 * player.
 */
#include "economy/boosters/DopingUseItemPopup.h"
#include "economy/shop/ShopBuyItemPopup.h"
#include "economy/shop/ShopSellItemPopup.h"
#include "guild/management/GuildManagementWindow.h"
#include "kit/AmountField.h"
#include "restless/TouchScreen.h"
#include "routes/EconomyRoutes.h"
#include "support/GameTest.h"
#include "support/Lender.h"
#include "support/SampleGuildPeople.h"
#include "support/SampleGuildRace.h"
#include "support/SampleItems.h"
#include "support/VaultKeeper.h"

namespace Trovenna {
namespace {

struct Hand;

/// Somewhere in the game that an amount is typed.
struct Place {
    const char* name;
    // Leaves the screen open, since the returned field belongs to it.
    AmountField& (*open)(Hand&);
    bool isWhole = false;
};

/// The game on a screen. Its player has 1250 ORVA, 80 TALIN and 3.5 SEKO, and leads a guild.
struct Hand : GameTest, testing::WithParamInterface<Place> {
    void SetUp() override {
        // Has to exist before the first Wait, which refreshes it after every frame.
        screen = std::make_unique<TouchScreen>(game->world);
        StartSignedIn();
        App().IsLoginViaWallet = true;
        App().GetUserToken();
        Wait();
    }
    void Wait(int frames = 60) {
        for (; frames > 0; --frames) {
            game->Frame();
            screen->Refresh();
        }
    }
    void Tap(QPointF point) {
        isPhone ? screen->Touch({point}) : screen->Tap(point);
        Wait(2);
    }
    void TapField(const AmountField& field, QPointF from = {0.5, 40}) {
        const QRectF place = field.ScreenRect();  // with a title above
        // The x of from is a share of the width, its y a distance up from the bottom edge. In a
        // field at left 100, 200 wide, with its bottom at 500, the default hits (200, 460).
        Tap({place.left() + place.width() * from.x(), place.bottom() - from.y()});
    }
    // Near the top edge of the screen, to take the focus away from the field.
    void TapElsewhere() { Tap({960, 4}); }
    void Write(const QString& keys) {
        // Corrections need single keys, even on a phone: Compose would enter '<' as a character,
        // and would commit "1.2.3" as one word, so the second point would not come as a key of its
        // own.
        const bool isSlip = keys.contains('<') || keys.contains('\b') || keys.count('.') > 1;
        isPhone && !isSlip ? screen->Compose(keys) : screen->Type(keys);
        Wait(2);
    }
    template <class Popup>
    void Open(const ScreenId<Popup>& id, std::shared_ptr<Popup> popup) {
        OpenPopup(id, popup);
        Wait();
    }
    template <class Pressable>
    void Do(Pressable& control) {
        // Presses the control directly, without a touch, so this works for controls that are
        // covered or out of view.
        control.Press();
        Wait();
    }

    std::unique_ptr<TouchScreen> screen;
    bool isPhone = false;  ///< with fingers, and a keyboard that composes words
};

// The places

AmountField& Field(const char* name) {
    return Player::On<AmountField>(name);
}

AmountField& Sale(Hand& hand) {
    auto sale = std::make_shared<ShopSellItemProperties>();
    sale->itemRecord.item = SamplePiece(1);
    hand.Open(ScreenIds::ShopSellItemPopup, sale);
    return Field("_ipfSellPrice");
}

AmountField& Exchange(Hand& hand) {
    hand.Open(ScreenIds::ExchangePopup, std::make_shared<ExchangeProperties>(BalanceType::TALIN_TO_ORVA));
    return Field("input");
}

AmountField& Withdrawal(Hand& hand) {
    using namespace GuildPeople;
    // The role and the answers come before the window is opened, because it asks for them as it
    // opens.
    GuildPeople::Become("MASTER");
    hand.Answer("/1/application", People(1, 1));
    hand.Answer("/guilds/information/1", WriteRecord(GuildInformationResponse{200, OwnGuildAs("MASTER")}));
    OpenManagement();
    hand.Wait();
    hand.Do(Management().tgGuildBalance);
    return Management().guildBalanceView.inputField;
}

void OpenGuildRace(Hand& hand) {
    // As with the other openers, the role and the vault are in place before the window is created.
    SampleGuildRace::TakeRole("MASTER");
    SampleGuildRace::ServeVault(*hand.game->http);
    OpenMenuWindow(ScreenIds::GuildCreateRaceWindow, std::make_shared<GuildCreateRaceWindowProperties>());
    hand.Wait();
}

AmountField& EntryFee(Hand& hand) {
    OpenGuildRace(hand);
    return Field("form._ipfEntryFee");
}

AmountField& Prize(Hand& hand) {
    OpenGuildRace(hand);
    // The prize fields are on a panel that this button brings up.
    hand.Do(Player::On<Button>("form._btnShowPrizePoolSettingPanel"));
    return Field("form._createRacePrizePoolPanel.place2");
}

AmountField& RewardCoins(Hand& hand) {
    OpenGuildRace(hand);
    hand.Do(Player::On<Button>("_btnShowGuildCreateRaceItemRewardSettingPanel"));
    auto& line = SampleGuildRace::AddLine(GuildVaultItemType::COIN);
    // A line needs a chosen coin before an amount is typed, and the frames after it let the choice
    // take effect.
    line._dropdownItemName.Choose(0);
    hand.Wait();
    return line._ipfAmount;
}

void OpenVault(Hand& hand, bool showsHoldings) {
    VaultKeeper::StockVault(*hand.game->http);
    VaultKeeper::Become("MASTER");
    VaultKeeper::OpenVault(showsHoldings);
    hand.Wait();
}

AmountField& Donation(Hand& hand) {
    OpenVault(hand, true);
    hand.Do(VaultKeeper::Vault()._btnDonate);
    return VaultKeeper::Donation().coins._ipfInputDonation;
}

AmountField& BoosterGift(Hand& hand) {
    OpenVault(hand, true);
    // The tab is switched before the donation is opened, which makes it offer boosters where
    // Donation offers coins.
    hand.Do(VaultKeeper::Vault()._tgNonNft);
    hand.Do(VaultKeeper::Vault()._btnDonate);
    return VaultKeeper::GiftAt(20)._ipfAmount;  // of 25
}

GuildRewardPackageSettingElement& TemplateEntry(Hand& hand, int type) {
    OpenVault(hand, false);
    hand.Do(VaultKeeper::Vault()._btnCreateRewardPackage);
    hand.Do(VaultKeeper::Editor()._btnAdd);
    // The type decides which quantity field is used: 3 goes with the coins, 1 with the tickets.
    VaultKeeper::EntryAt(0)._dropdownItemType.Choose(type);
    hand.Wait();
    // The entry is fetched anew, as the frames since the choice may have rebuilt the row.
    return VaultKeeper::EntryAt(0);
}

AmountField& TemplateCoins(Hand& hand) {
    return TemplateEntry(hand, 3)._ipfCoinQuantity;
}

AmountField& TemplateTickets(Hand& hand) {
    return TemplateEntry(hand, 1)._ipfQuantity;
}

AmountField& LendingPrice(Hand& hand) {
    using namespace Lender;
    // The answers cover the whole walk: the market, then the player's own cards, then the details
    // of the card that is pressed.
    hand.Answer("/lending/market", CardPage({SampleCard(1)}));
    hand.Answer("/lending/my-asset", CardPage({SampleCard(1)}));
    hand.Answer("/lending/1/details",
                WriteRecord(LendingDetailResponse{200, SampleContract("IN_FARM", true)}));
    hand.Do(Player::On<Button>("m_btnLending"));
    hand.Do(Market().tgMyAsset);
    hand.Do(CardAt(0).card.button);
    hand.Do(Farm().btnLending);
    return Contract().objInputDuration.rows[1].inputPrice;
}

AmountField& Purchase(Hand& hand) {
    // The answer is set for number 3, the same that BoosterOffer gets below.
    hand.Answer("/booster-shops/check/3", "900");
    auto offer = std::make_shared<ShopBuyItemProperties>();
    offer->itemRecord = BoosterOffer(3, 1, "ORVA_NEW");
    hand.Open(ScreenIds::ShopBuyItemPopup, offer);
    return Field("inputAmount");
}

AmountField& Doping(Hand& hand) {
    auto doping = std::make_shared<DopingUseItemProperties>();
    doping->Data.Record = SampleStack(3);
    hand.Open(ScreenIds::DopingUseItemPopup, doping);
    return Field("inputFieldAmount");
}

constexpr bool Whole = true;
// The names become part of the test names, so they may hold letters, digits and underscores.
// Places without Whole take coins with decimals.
const Place Places[] = {{"Sale", Sale},
                        {"Exchange", Exchange},
                        {"Withdrawal", Withdrawal},
                        {"EntryFee", EntryFee},
                        {"Prize", Prize},
                        {"RewardCoins", RewardCoins},
                        {"Donation", Donation},
                        {"TemplateCoins", TemplateCoins},
                        {"BoosterGift", BoosterGift, Whole},
                        {"TemplateTickets", TemplateTickets, Whole},
                        {"LendingPrice", LendingPrice, Whole},
                        {"Purchase", Purchase, Whole},
                        {"Doping", Doping, Whole}};

// Keeps the tests that run once for each place apart from those of Hand, which run once and do not
// ask for a parameter.
struct TypedAmounts : Hand {};

/// Key by key, as players do. What a field held gives way to what is typed after a tap.
TEST_P(TypedAmounts, AreWhatTheTextSays) {
    const auto& [name, open, isWhole] = GetParam();
    AmountField& field = open(*this);
    // A comma before exactly three digits groups thousands, so "1,000" is 1000; otherwise it is a
    // decimal comma, and "1,05" is 1.05. A second point is dropped, wide digits turn into plain
    // ones, and coins stop at five decimals. In "12<.3" the caret steps back behind the 1, which
    // makes "1.32". Whole amounts keep the text but count no fraction: "12,50" is 12.
    const struct {
        const char *keys, *shown;
        double amount;
    } coins[] = {{"20.5", "20.5", 20.5},   {"0,5", "0,5", 0.5},          {"1,05", "1,05", 1.05},
                 {"7.", "7.", 7},          {"1.2.3", "1.23", 1.23},      {"0.0", "0.0", 0},
                 {"12<.3", "1.32", 1.32},  {"２５", "25", 25},           {"1.2345678", "1.23456", 1.23456},
                 {"1,000", "1,000", 1000}, {"1,0005", "1,0005", 1.0005}, {"1,704.6", "1,704.6", 1704.6}},
      things[] = {{"2", "2", 2},  {"12", "12", 12},       {"1<2", "21", 21},        {"1\b3", "3", 3},
                  {"２", "2", 2}, {"12,50", "12,50", 12}, {"1,000", "1,000", 1000}, {"1.0005", "1.0005", 1}};
    const auto check = [&](const auto& cases) {
        for (const auto& [keys, shown, amount] : cases) {
            // The text of the case before is still there; the tap has to make the new keys replace
            // it.
            TapField(field);
            Write(keys);
            EXPECT_EQ(field.GetText(), shown) << keys << (isPhone ? " on a phone" : " on a desk");
            // A cap limits the amount, not the text: under a cap of 25, "1,000" would still be
            // shown but count as 25.
            const double most = field.cap ? field.cap() : amount;
            // The qualified call asks AmountField itself, even where the field is of a derived
            // class with its own Amount().
            EXPECT_EQ(field.AmountField::Amount(), std::min(amount, most)) << keys;
            TapElsewhere();
            // Leaving the field must not change the amount; the text is not compared again here.
            EXPECT_EQ(field.AmountField::Amount(), std::min(amount, most)) << keys << ", in the end";
        }
    };
    for (const bool onPhone : {false, true}) {
        isPhone = onPhone;
        isWhole ? check(things) : check(coins);
    }
}

/// Wherever the field is tapped, and however often: nobody aims, and many tap twice to mark.
TEST_P(TypedAmounts, GiveWayToWhatIsTyped) {
    // Shares of the width, and distances up from the bottom: 93 reaches the title above the box, 3
    // is just inside the lower edge.
    const QPointF leftRim{0.01, 93}, icon{0.1, 40}, middle{0.5, 40}, rightRim{0.99, 3};
    AmountField& field = GetParam().open(*this);
    const auto check = [&](const char* key, const char* after) {
        Write(key);
        // The whole text is compared, so a digit left from before would show, as in "23" instead
        // of "3".
        EXPECT_EQ(field.GetText(), key) << after << (isPhone ? " on a phone" : " on a desk");
        TapElsewhere();
    };
    for (const bool onPhone : {false, true}) {
        isPhone = onPhone;
        for (const QPointF place : {leftRim, icon, middle, rightRim}) {
            TapField(field, place);
            check("2", "one tap");
            for (const double pause : {0.1, 0.7}) {
                TapField(field, place);
                // 6 or 42 frames between the taps: a quick double tap, and a slow one that must
                // still mark the amount.
                Wait(int(pause * 60));
                TapField(field, place);
                check("3", "two taps");
            }
            TapField(field, place);
            Write("1");
            // The field keeps its focus here, so the next tap brings no change of focus that could
            // mark the text; the 2 must still replace the 1.
            screen->CloseKeyboard();
            TapField(field, place);
            check("2", "a tap without a keyboard");
        }
    }
}

INSTANTIATE_TEST_SUITE_P(Of, TypedAmounts, testing::ValuesIn(Places),
                         [](const auto& info) { return std::string(info.param.name); });

TEST_F(Hand, AFingerThatMissesTheAmountOfAGiftTakesNothingBack) {
    AmountField& amount = BoosterGift(*this);
    TapField(amount);
    Write("4");
    // Just left of the field, above it and just right of it. Such a tap must neither clear the
    // amount nor undo the choice of the gift.
    for (const QPointF beside : {QPointF(-0.03, 40), {0.5, 100}, {1.05, 40}}) {
        TapField(amount, beside);
        EXPECT_EQ(amount.GetText(), "4");
        EXPECT_TRUE(VaultKeeper::GiftAt(20)._tgChoose.IsOn());
    }
}

/// The list scrolls while they type: by its own speed, or by the wheel.
TEST_F(Hand, WhatIsTypedForAGiftReachesNoOther) {
    using VaultKeeper::GiftAt;
    BoosterGift(*this);
    // Chooses the gifts 0 to 19, so that the rows that scroll into view have an amount of their
    // own to lose.
    for (int row = 0; row < 20; ++row) GiftAt(row)._tgChoose.Press();
    for (const bool onPhone : {false, true}) {
        isPhone = onPhone;
        // Another gift for the second round, since the first one already holds a typed amount.
        const int first = onPhone ? 2 : 1;
        GuildVaultDonationElement& cell = GiftAt(first);
        Wait();
        TapField(cell._ipfAmount);
        Write("5");
        // Called just to scroll: the list reuses its cells, so the one that was typed into now
        // shows another gift.
        GiftAt(10);
        Wait();
        ASSERT_NE(cell.Index(), first) << "it serves another gift by now";
        // No tap came before this key, so it must not land in the gift that has moved into the
        // cell.
        Write("9");
        EXPECT_EQ(cell._ipfAmount.GetText(), "1");
        // A fresh tap makes the cell take keys again, now for the gift it shows.
        TapField(cell._ipfAmount);
        Write("4");
        EXPECT_EQ(cell._ipfAmount.GetText(), "4");
        // Scrolls back: the 5 has stayed with its gift, not with the cell.
        EXPECT_EQ(GiftAt(first)._ipfAmount.GetText(), "5");
    }
}

TEST_F(Hand, ALaterTapCorrectsADigit) {
    AmountField& price = LendingPrice(*this);
    TapField(price);
    Write("60");
    // The amount was just typed, so this tap sets the caret at the left rim instead of marking
    // everything, and the 1 lands before "60".
    TapField(price, {0.01, 40});
    Write("1");
    EXPECT_EQ(price.GetText(), "160");
    TapElsewhere();
    TapField(price);
    // 70 frames are beyond the 42 after which a second tap still marks the whole amount. The next
    // tap therefore sets the caret, and the 2 goes before "160".
    Wait(70);
    TapField(price, {0.01, 40});
    Write("2");
    EXPECT_EQ(price.GetText(), "2160");
}

TEST_F(Hand, APriceGivesWayAlsoAfterAQuestion) {
    AmountField& price = LendingPrice(*this);
    // A real tap in the middle of the button, unlike Do, so that the focus moves as it would for a
    // player.
    const auto press = [this](const char* button) {
        Tap(Player::On<Button>(button).ScreenRect().center());
        Wait();
    };
    for (const bool onPhone : {false, true}) {
        isPhone = onPhone;
        // The second amount is typed after the question was cancelled, and must replace "60"
        // rather than join it.
        for (const char* typed : {"60", "80"}) {
            TapField(price);
            Write(typed);
            press("btnLending");
            EXPECT_EQ(Player::Popup(), "MessegerPopup2");
            // The amount must still stand in the field while the question is open.
            EXPECT_EQ(price.GetText(), typed);
            press("m_btnCancel");
        }
    }
}

}  // namespace
}  // namespace Trovenna
