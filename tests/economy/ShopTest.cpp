/*
 * Plays the shop against a scripted server: the lists and their filters, buying boosters and
 * armour, selling a piece and taking an offer back. Boosters are bought with one request, whereas
 * a deal in armour is first prepared by the server, in some cases passed to a wallet, and then
 * followed through check-nonce until its outcome is known. Many tests therefore leave a request
 * open or change its answer midway, to see what the popups do while a deal is undecided. Answers
 * have to be set before the step that asks for them.
 */
#include <cmath>

#include "economy/EconomyTest.h"
#include "economy/shop/ShopBuyItemPopup.h"
#include "economy/shop/ShopController.h"

using namespace Trovenna;

namespace {

struct ShopTest : EconomyTest {
    // Announces three pages however few offers there are, so that paging has somewhere to go. The
    // start menu has to be set before the button is pressed, because it decides which list is
    // asked for first.
    void Open(const QList<ItemShopRecord>& offers, ShopMenu start = ShopMenu::DEFAULT) {
        Answer("/item-shops", PageOf<ItemShopResponse>(offers, 3));
        App().ShopStartMenu = start;
        Press("m_btnShopAP");
    }
    void Menu(const QString& node) {
        TapMenu(node);
        Run(0.5);
    }
    void Look(int index) {
        TapCard(index);
        Run(0.5);
    }
    // Goes to the sale of piece 101 by way of the inventory. The shelf itself is empty, so the
    // card that is tapped can only be the player's own.
    void OpenSale() {
        Answer("/items/users/weapons", PageOf<WeaponResponse>({SamplePiece(1)}));
        Open({});
        Menu("inventory");
        EXPECT_EQ(Card(0)->txtFooter.GetText(), "SELL NOW");
        Look(0);
        Tap("btnSell");
    }
    // Types key by key, since the price field refuses a text that grows by several characters at
    // once. The text is read anew for each key because the field may have refused the last one.
    void TypePrice(const QString& keys) {
        auto& field = On<InputField>("_ipfSellPrice");
        for (const QChar key : keys) field.Type(field.GetText() + key);
    }
    QString Listed() const { return Asked("/item-shops"); }
};

}  // namespace

TEST_F(ShopTest, EachShelfAsksForItsOwnList) {
    Open({BoosterOffer(1, 10, "ORVA_NEW")});
    EXPECT_EQ(Listed(), "limit=20&page=1&boostType=ENERGY");
    // A menu without a submenu stands for its first entry, such as HEAD for armour. The inventory
    // has paths of its own and says type where the shop says bodyPart; what the player is selling
    // comes from the shop's path with yourItems added.
    const struct {
        const char *node, *path, *query;
    } shelves[] = {{"buy.booster.doping", "/item-shops", "boostType=DOPING"},
                   {"buy.armor", "/item-shops", "bodyPart=HEAD"},
                   {"buy.skin", "/item-shops", "bodyPart=SKIN"},
                   {"inventory", "/items/users/weapons", "type=HEAD"},
                   {"inventory.booster", "/items/users/boost", "boostType=ENERGY"},
                   {"selling", "/item-shops", "bodyPart=HEAD&yourItems=true"},
                   {"selling.armor.leg", "/item-shops", "bodyPart=LEG&yourItems=true"}};
    for (const auto& [node, path, query] : shelves) {
        Menu(node);
        EXPECT_EQ(Asked(path), QString("limit=20&page=1&") + query);
    }
}

TEST_F(ShopTest, WhatTheFiltersShowIsWhatIsAsked) {
    Open({PieceOffer(1, 2, "SEKO")}, ShopMenu::BODY);
    // Goes to page 2 first, so that the page=1 expected below proves that a filter starts the list
    // over. Otherwise a short filtered list could be asked for a page it does not have.
    Press("items.bar.m_btnNext");
    EXPECT_EQ(Listed(), "limit=20&page=2&bodyPart=BODY");
    Choose("distributor", 2);
    Choose("rarity", 2);
    Choose("sort", 3);
    Flip("yourItems");
    Press("btnSearch");
    // The & must reach the server as %26, or it would end the search and begin another parameter.
    Type("inputName", "a&b");
    Tap("btnSearchItem");
    EXPECT_EQ(
        Listed(),
        "limit=20&page=1&bodyPart=BODY&distributor=USER&rarity=RARE&sort=item_name&search=a%26b&yourItems=true");

    // Rarity and search move along to the boosters, while the distributor and yourItems are
    // dropped from the query. The third sort choice now means boost_name where it meant item_name
    // for armour.
    Menu("buy.booster");
    Choose("sort", 3);
    EXPECT_EQ(Listed(), "limit=20&page=1&boostType=ENERGY&rarity=RARE&sort=boost_name&search=a%26b");
    EXPECT_EQ(On<DropDown>("sort").Options().size(), 5u);

    Press("items.bar.m_btnNext");
    Press("btnBack");
    EXPECT_TRUE(IsHome());
    Press("m_btnShopAP");
    EXPECT_EQ(Listed(), "limit=20&page=2&boostType=ENERGY") << "the same page, without the filters";
}

TEST_F(ShopTest, ArmourTakesAWallet) {
    App().IsLoginViaWallet = false;
    Open({PieceOffer(1, 2, "SEKO")}, ShopMenu::HEAD);
    EXPECT_EQ(Message(),
              "Information: Please login by MetaMask to use this feature.\nDo you want to switch?");
    // The list must not be asked for while the question stands. Declining it leaves the login
    // button, which asks again.
    EXPECT_EQ(Count("/item-shops"), 0);
    Tap("m_btnCancel");
    EXPECT_TRUE(On<Control>("objLoginMetamask").IsShown());
    Press("btnLogin");
    EXPECT_TRUE(Message().endsWith("Do you want to switch?"));
    Tap("m_btnCancel");
    Menu("buy.booster");
    EXPECT_FALSE(On<Control>("objLoginMetamask").IsShown());
    EXPECT_TRUE(Card(0));
}

// The cap is the smaller of what is missing to 999 and what the balance pays for at 0.1 each. With
// 990 held that is 9; a balance of 0.35 lowers it to 3 and one of 0.05 to nothing. Holding 1200
// must give nothing as well, not a negative number.
TEST_F(ShopTest, BoostersAreCappedByTheStackAndTheBalance) {
    const struct {
        const char* held;
        double balance;
        const char *most, *info;
    } cases[] = {{"990", 1000, "9", ""},
                 {"990", 0.35, "3", ""},
                 {"990", 0.05, "", "You do not have enough <sprite=0> to"},
                 {"999", 1000, "", "Your item has reached"},
                 {"1200", 1000, "", "Your item has reached"}};
    Open({BoosterOffer(1, 0.1, "ORVA_NEW")});
    Look(0);
    for (const auto& [held, balance, most, info] : cases) {
        Answer("/booster-shops/check/1", held);
        App().ResouceDatas = {{balance, "ORVA_NEW"}};
        Tap("btnBuy");
        Type("inputAmount", "50");
        EXPECT_EQ(On<InputField>("inputAmount").GetText(), most) << held << ' ' << balance;
        // At least one character is compared even where no text is expected, since an empty prefix
        // would match any text.
        EXPECT_EQ(Read("txtInfo").left(qMax(1, int(strlen(info)))), info);
        EXPECT_EQ(Front("btnBuyAmount").IsInteractable(), *most != 0);
        Tap("btnClose");
    }
}

TEST_F(ShopTest, WhatIsTypedBeforeTheCountIsKnownStaysUpToTheCap) {
    // The count held, what is left of a typed 120, and whether it can be bought. An unreadable
    // count gives no cap to cut the 120 down to, so the text stays but buying is off.
    const std::tuple<const char*, const char*, bool> cases[] = {
        {"0", "120", true}, {"990", "9", true}, {"999", "", false}, {"n/a", "120", false}};
    Open({BoosterOffer(1, 1, "ORVA_NEW")});
    App().ResouceDatas = {{1000, "ORVA_NEW"}};
    Look(0);
    for (const auto& [held, amount, canBuy] : cases) {
        // Holds the count back while the amount is typed, so that the cap arrives after the text
        // and has to be applied to it.
        game->http->Never("/booster-shops/check/1");
        Tap("btnBuy");
        InputField& field = On<InputField>("inputAmount");
        for (const QChar key : QString("120")) {
            field.Type(field.GetText() + key);
            EXPECT_FALSE(Front("btnBuyAmount").IsInteractable() || Front("btnMinus").IsInteractable());
        }
        EXPECT_EQ(field.GetText(), "120");
        game->http->Find("/booster-shops/check/1")->Answer(200, held);
        Run(0.5);
        EXPECT_EQ(field.GetText(), amount) << held;
        EXPECT_EQ(Front("btnBuyAmount").IsInteractable(), canBuy) << held;
        Tap("btnClose");
    }
}

// The count for the first booster is left open while its popups are closed and the second is
// opened. The 0 that then arrives would allow a full stack, but btnMax must go on waiting for the
// second booster's own count.
TEST_F(ShopTest, TheCountOfAnotherBoosterSetsNoCap) {
    Open({BoosterOffer(1, 1, "ORVA_NEW"), BoosterOffer(2, 1, "ORVA_NEW")});
    Look(0);
    Tap("btnBuy");
    Tap("btnClose");
    Tap("btnClose");
    Look(1);
    Tap("btnBuy");
    game->http->Find("/booster-shops/check/1")->Answer(200, "0");
    Run(0.5);
    EXPECT_FALSE(Front("btnMax").IsInteractable());
}

TEST_F(ShopTest, WhatThePlayerHoldsCanBeCountedAgain) {
    Open({BoosterOffer(1, 1, "ORVA_NEW")});
    Look(0);
    Answer("/booster-shops/check/1", "n/a");
    Tap("btnBuy");
    EXPECT_EQ(Read("txtInfo"), "The number that you already have could not be read.");
    // From here on the same path gives a readable count. The retry must clear the message, hide
    // itself and free the buttons without the popup being opened again.
    Answer("/booster-shops/check/1", "990");
    Tap("btnRetry");
    EXPECT_EQ(Read("txtInfo"), "");
    EXPECT_FALSE(Front("btnRetry").IsShown());
    EXPECT_TRUE(Front("btnMax").IsInteractable());
}

TEST_F(ShopTest, ThePreviewWaitsForTheFeeAndTheSaleDoesNot) {
    // The fee is part of the master data that is asked for during SetUp, so the request has to be
    // blocked between the restart and SetUp.
    Restart();
    game->http->Never("/item-shops/master-data");
    SetUp();
    OpenSale();
    TypePrice("100");
    EXPECT_EQ(Read("txtFee") + Read("txtReceive"), "");
    EXPECT_TRUE(Front("btnOffer").IsInteractable());
    // 5 percent of the 100 already typed. The preview has to fill in when the fee arrives, without
    // another key.
    game->http->Find("/item-shops/master-data")->Answer(200, R"({"data":{"fee_percent":5}})");
    EXPECT_EQ(Read("txtFee"), "5  <sprite=3>");
}

TEST_F(ShopTest, ABoosterIsBoughtAsTheQuestionSays) {
    // Three times 1.15 comes out just below 3.45 as a double, so the price has to be rounded
    // before it is shown.
    Open({BoosterOffer(1, 1.15, "ORVA_NEW")});
    Answer("/booster-shops/check/1", "0");
    Look(0);
    Tap("btnBuy");
    Type("inputAmount", "3");
    Tap("btnBuyAmount");
    EXPECT_EQ(Message(), "Confirm: You are about to buy Oat Mash with 3.45<sprite=0> \nAre you sure?");
    // Declining leads back to the popup with its amount intact, which is why the next tap can buy
    // without typing again.
    Tap("m_btnCancel");
    EXPECT_EQ(Read("txtTotalPrice"), "3.45");

    Answer("/booster-shops/buy", "{}");
    Tap("btnBuyAmount");
    Tap("m_btnOk");
    EXPECT_EQ(Sent("/booster-shops/buy"), R"(POST {"amount": 3,"shop_id": 301})");
    EXPECT_EQ(Toast(), "Buy item successfully!");
    EXPECT_EQ(Popup(), "MiniPopup");
}

TEST_F(ShopTest, WhatMayHaveBeenBoughtIsNotOfferedAgainBeforeTheTruthIsKnown) {
    Open({BoosterOffer(1, 1.15, "ORVA_NEW")});
    Answer("/booster-shops/check/1", "0");
    Look(0);
    Tap("btnBuy");
    Type("inputAmount", "3");
    Tap("btnBuyAmount");
    // Keeps the balance unread until the test answers it further down. That answer is what ends
    // the doubt.
    game->http->Never("/user/user-items");
    Tap("m_btnOk");
    game->http->Find("/booster-shops/buy")->Fail();
    Run(1);
    Tap("m_btnOk");
    // Asks the controller directly, so the refusal is shown to come from there and not from a
    // disabled button.
    ShopController::Instance()->BuyItem(301, "Oat Mash", "ORVA_NEW", 3.45, 3, true);
    Run(1);
    EXPECT_TRUE(Message().contains("may still be on its way")) << "a question would outlast the doubt";
    Tap("m_btnOk");

    // Opened while the first purchase is still in doubt. When the doubt over 301 ends, this popup
    // must keep its amount of 2 at a price of 1.
    auto other = std::make_shared<ShopBuyItemProperties>();
    other->itemRecord = BoosterOffer(2, 1, "ORVA_NEW");
    Answer("/booster-shops/check/2", "0");
    OpenPopup(ScreenIds::ShopBuyItemPopup, other);
    Run(1);
    Type("inputAmount", "2");
    int ended = 0;
    Signals::Get<OnPurchaseInDoubt>().AddListener(&game->owner, [&](int offer) { ended = offer; });
    game->http->Find("/user/user-items")
        ->Answer(200, R"({"data":{"items":[{"item_type":"ORVA_NEW","amount":9}]}})");
    Run(2);
    EXPECT_EQ(ended, 301);
    EXPECT_EQ(Read("txtTotalPrice"), "2") << "that is another offer";
}

TEST_F(ShopTest, AShortfallNamesItsCoinAndSendsNothing) {
    // The icon expected for each offer in turn. The fourth costs exactly the 10 TALIN that are
    // held, so it does not lack that coin; the message names the same icon as for the offer in
    // SEKO.
    const char* const missing[] = {"<sprite=3>", "<sprite=1>", "<sprite=5>", "<sprite=3>"};
    Open({PieceOffer(1, 3.51, "SEKO"), PieceOffer(2, 81, "TALIN_NEW"), PieceOffer(3, 11, "TALIN"),
          PieceOffer(4, 10, "TALIN")},
         ShopMenu::HEAD);
    // Adds to the balances that are already there, where other tests replace them.
    App().ResouceDatas << ResourcesData{10, "TALIN"};
    for (int index = 0; index < 4; ++index) {
        Look(index);
        Tap("btnBuy");
        Tap("m_btnOk");
        EXPECT_EQ(
            Message(),
            QString("Notification: You do not have enough %1  to purchase\nthis item.").arg(missing[index]));
        Tap("m_btnOk");
    }
    EXPECT_EQ(Count("/item-shops/buy"), 0);
}

TEST_F(ShopTest, APurchaseInTalinNeedsNoWalletAndRenewsTheList) {
    Open({PieceOffer(1, 80, "TALIN_NEW")}, ShopMenu::HEAD);
    App().ResouceDatas = {{std::nextafter(80.0, 0.0), "TALIN_NEW"}};  // as a sum of doubles may come out
    Answer("/item-shops/buy", Prepared);
    Answer("/item-shops/check-nonce", R"({"data":{"status":"SUCCESS"}})");
    Look(0);
    Tap("btnBuy");
    Tap("m_btnOk");
    EXPECT_EQ(Sent("/item-shops/buy"), R"(POST {"currency": "TALIN_NEW","price": 80,"token_id": 101})");
    // The purchase is complete without the wallet app being opened; check-nonce alone confirms it.
    // The second request for the list then replaces the offer that is gone.
    EXPECT_TRUE(game->phone->opened.isEmpty());
    EXPECT_EQ(Toast(), "Transaction successful.");
    EXPECT_EQ(Count("/item-shops"), 2);
}

TEST_F(ShopTest, AnOfferThatHasChangedShowsItsNewPrice) {
    Open({PieceOffer(1, 3.5, "SEKO")}, ShopMenu::HEAD);
    Refuse("/item-shops/buy", 400, R"({"message":"The price has changed."})");
    // Set after the shop has loaded at 3.5, so the 3 can only come from a list read again after
    // the refusal.
    Answer("/item-shops", PageOf<ItemShopResponse>({PieceOffer(1, 3, "SEKO")}, 3));
    Look(0);
    Tap("btnBuy");
    Tap("m_btnOk");
    EXPECT_TRUE(Message().contains("The price has changed."));
    Tap("m_btnOk");
    Look(0);
    Tap("btnBuy");
    EXPECT_TRUE(Message().contains(" with 3<")) << Message().toStdString();
}

TEST_F(ShopTest, AnAnswerWithoutTransactionOpensNoWallet) {
    Open({PieceOffer(1, 3.5, "SEKO")}, ShopMenu::HEAD);
    // A success without the data of a transaction must be treated as an error, since there is
    // nothing that a wallet could sign.
    Answer("/item-shops/buy", R"({"code":200})");
    Look(0);
    Tap("btnBuy");
    Tap("m_btnOk");
    EXPECT_TRUE(game->phone->opened.isEmpty());
    EXPECT_TRUE(Message().contains("Something went wrong"));
    Tap("m_btnOk");
    EXPECT_EQ(Popup(), "");
}

TEST_F(ShopTest, AnOwnOfferCanOnlyBeTakenBack) {
    // The last argument makes the offer the player's own, which puts btnCancel in the place of
    // buying and selling.
    ItemShopRecord own = PieceOffer(1, 12.5, "SEKO", 7);
    // A player chooses this name, so its tag has to appear as plain text and must not format the
    // label.
    own.owner.name = "<b>Ana";
    Open({own}, ShopMenu::HEAD);
    Look(0);
    EXPECT_EQ(Read("item.txtOwner"), RichText::Escape("<b>Ana"));
    EXPECT_EQ(Read("item.txtAttribute"), "SPEED: +4\nTURF: +1");
    EXPECT_FALSE(Front("btnBuy").IsShown() || Front("btnSell").IsShown());
    Answer("/item-shops/cancel", Prepared);
    Tap("btnCancel");
    Tap("m_btnOk");
    EXPECT_EQ(Sent("/item-shops/cancel"), R"(POST {"currency": "SEKO","price": 12.5,"token_id": 101})");
    EXPECT_TRUE(game->phone->opened.value(0).contains("cancelItemNFT"));
}

TEST_F(ShopTest, ASaleShowsItsFeeAndSurvivesAWalletThatRefuses) {
    OpenSale();
    EXPECT_FALSE(Front("btnOffer").IsInteractable());
    Choose("coin", 1);
    // The trailing dot is a price half typed and still counts as 1010. The fee is 5 percent, 50.5,
    // which leaves 959.5; the request then carries the plain number.
    TypePrice("1010.");
    EXPECT_EQ(Read("txtFee"), "50.5  <sprite=1>");
    EXPECT_EQ(Read("txtReceive"), "959.5  <sprite=1>");
    Answer("/item-shops/sell", Prepared);
    Tap("btnOffer");
    EXPECT_TRUE(Message().endsWith(" with 1010<sprite=1>. Are you sure?")) << Message().toStdString();
    Tap("m_btnOk");
    EXPECT_EQ(Sent("/item-shops/sell"), R"(POST {"currency": "TALIN","price": 1010,"token_id": 101})");
    // Off while the sale is on its way, so that the piece cannot be offered twice.
    EXPECT_FALSE(Front("btnOffer").IsInteractable());

    // Once the deal has expired nothing can come of it any more, so the popup opens up again and
    // keeps the price for another try.
    Answer("/item-shops/check-nonce", R"({"data":{"status":"EXPIRED"}})");
    ComeBackWith("400|0xAna");
    EXPECT_TRUE(Toast().startsWith("Your transaction was unsuccessful."));
    EXPECT_TRUE(Front("btnOffer").IsInteractable());
    EXPECT_EQ(On<InputField>("_ipfSellPrice").GetText(), "1010");
}

TEST_F(ShopTest, ASaleThatEndsLateClosesNothingElse) {
    OpenSale();
    TypePrice("7");
    Answer("/item-shops/sell", Prepared);
    Tap("btnOffer");
    Tap("m_btnOk");
    // The wallet has agreed, but the state of the deal cannot be read. It is asked for again
    // later, and the success set below arrives while a message is in front that must not be
    // closed.
    Refuse("/item-shops/check-nonce", 500);
    ComeBackWith("200|0xAna");
    EXPECT_TRUE(Toast().startsWith("Your transaction was unsuccessful."));
    ShowMessage("News", "Read them");
    Answer("/item-shops/check-nonce", R"({"data":{"status":"SUCCESS"}})");
    Run(5);
    EXPECT_EQ(Toast(), "Transaction successful.");
    EXPECT_EQ(Message(), "News: Read them");
}

TEST_F(ShopTest, ASaleThatEndsLateLeavesThatOfAnotherPieceOpen) {
    Answer("/items/users/weapons", PageOf<WeaponResponse>({SamplePiece(1), SamplePiece(2)}));
    Open({});
    Menu("inventory");
    Answer("/item-shops/sell", Prepared);
    Refuse("/item-shops/check-nonce", 500);
    // The first round sends a sale whose outcome stays open and closes both popups. The second
    // stops after the price is typed, so the late success of piece 101 finds the popup of 102,
    // which must keep its 7.
    for (const int piece : {0, 1}) {
        Look(piece);
        Tap("btnSell");
        TypePrice("7");
        if (piece) break;
        Tap("btnOffer");
        Tap("m_btnOk");
        ComeBackWith("200|0xAna");
        Tap("btnClose");
        Tap("btnClose");
    }
    Answer("/item-shops/check-nonce", R"({"data":{"status":"SUCCESS"}})");
    Run(5);
    EXPECT_EQ(Toast(), "Transaction successful.");
    EXPECT_EQ(On<InputField>("_ipfSellPrice").GetText(), "7");
}

TEST_F(ShopTest, ASaleThatWasOnItsWayAtASignOutLocksNothingAfterwards) {
    OpenSale();
    TypePrice("7");
    Tap("btnOffer");
    Tap("m_btnOk");
    // Held on to here because later requests would take its place as the last one.
    const auto sale = game->http->Last();
    ASSERT_TRUE(sale->address.endsWith("/sell")) << sale->address.toStdString();
    App().ChangeScene("Login");
    Run(4);
    // Fails after the sign-out. A failed sale would otherwise leave a doubt that bars the next
    // one, but this one belongs to a session that is over.
    sale->Fail();
    App().ChangeScene("MainMenu");
    Run(4);
    OpenSale();
    TypePrice("7");
    EXPECT_TRUE(Front("btnOffer").IsInteractable());
}

TEST_F(ShopTest, APriceHasFifteenDigitsAndIsNeverPasted) {
    // The text before, the text the field is handed and what it then shows. A refused text brings
    // back the one before: a second dot, a sixth decimal, a sixteenth digit on either side of the
    // dot, or more than one new character, as with 100 in an empty field.
    const struct {
        const char *before, *typed, *shown;
    } cases[] = {{"", "100", ""},
                 {"1.5", "1.5.", "1.5"},
                 {"12.34567", "12.345678", "12.34567"},
                 {"123456789012345", "1234567890123456", "123456789012345"},
                 {"123456789012.345", "123456789012.3456", "123456789012.345"},
                 {"12345", "7", "7"},  // one key over a marked text
                 {"12345", "123999", "12345"}};
    OpenSale();
    auto& price = On<InputField>("_ipfSellPrice");
    for (const auto& [before, typed, shown] : cases) {
        // Sets the starting text without the checks for typing, which would turn away most of
        // these as pasted.
        price.SetTextSilently(before);
        price.Type(typed);
        EXPECT_EQ(price.GetText(), shown) << typed;
    }
}
