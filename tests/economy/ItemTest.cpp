/*
 * Plays the item popups of a horse against a scripted server: doping slots, energy recovery,
 * armour and the details of an item. A test sets the answers, opens a popup by a signal or with
 * its properties, taps buttons by name and compares the requests and texts that result. An answer
 * has to be set before the tap that asks for it, unless the test wants the request to stay open;
 * it then finds that request and ends it with Answer or Fail. Time stands in for waiting, so Run
 * comes before a look at anything that arrives later.
 */
#include <cmath>

#include "economy/EconomyTest.h"
#include "economy/armour/WeaponSelectPopup.h"
#include "economy/items/ItemController.h"
#include "kit/PagedListBase.h"
#include "routes/ProfileRoutes.h"

using namespace Trovenna;

namespace {

// The opening helpers run the clock themselves, so a test can tap as soon as they return.
struct ItemTest : EconomyTest {
    void SetUp() override {
        EconomyTest::SetUp();
        // Counting the signal tells a doping that was accepted, which reloads the horse once, from
        // one that was refused, which must leave the count at 0.
        Signals::Get<ReloadCurrentHorseSignal>().AddListener(&game->owner, [this] { ++reloads; });
    }
    // Sends the signal of a slot directly, so no view with slots has to be on the screen.
    void TapSlot(const DopingSlot& slot) {
        Signals::Get<OnDopingSlotTapped>().Dispatch(slot);
        Run(1);
    }
    void Pick(int index) {
        TapCard<DopingElement>(index);
        Run(0.2);
    }
    // Builds new properties with a new sample horse at every call, so a test that opens the popup
    // again does not inherit what the last one changed.
    void OpenEnergy() {
        auto energy = std::make_shared<EnergyRecoverProperties>();
        energy->HorseData = std::make_shared<HorseDetailData>(SampleHorse(4));
        OpenPopup(ScreenIds::EnergyRecoverPopup, energy);
        Run(0.5);
    }
    // With false the chosen piece is put on through /items/{piece}/horses/4/weapons; with true it
    // replaces another through /items/4/horse/{piece}/change-equipment.
    void ChooseArmour(bool isChange) {
        auto choice = std::make_shared<WeaponSelectPopupProperties>();
        choice->HorseId = 4;
        choice->IsChangeWeapon = isChange;
        OpenPopup(ScreenIds::WeaponSelectPopup, choice);
        Run(1);
    }
    /// The buttons that the details of an item offer.
    QString Offered(const DopingItemInformationProperties& details) {
        // The details are copied into a new object, so the caller can go on altering its own and
        // pass it again.
        OpenPopup(ScreenIds::DopingItemInformationPopup,
                  std::make_shared<DopingItemInformationProperties>(details));
        Run(0.5);
        QStringList offered;
        // The names come out in this fixed order, whatever the layout. A button that is shown but
        // disabled is left out, so an empty result means that nothing can be done with the item.
        for (const char* name : {"btnUse", "btnChange", "btnRemove", "btnChangeWeapon", "btnRemoveWeapon"})
            if (Front(name).IsShown() && Front(name).IsInteractable()) offered << name;
        return offered.join(' ');
    }

    int reloads = 0;
};

}  // namespace

TEST_F(ItemTest, ADopingGoesIntoAnEmptySlot) {
    // Two stacks, 201 and 202, so that the path of the request tells which of them was used.
    Answer("/doping/selection", PageOf<BoostResponse>({SampleStack(1), SampleStack(2)}));
    TapSlot({4, BoostSlotType::TURF, 2});
    EXPECT_EQ(Asked("/doping/selection"), "dopingType=TURF&horseId=4&page=1&limit=6&position=2");
    Pick(0);
    Pick(0);
    EXPECT_FALSE(Front("btnUse").IsInteractable()) << "a second tap takes the choice back";

    // Looking at the details and closing them leads back to the list. The pick of the other stack
    // then replaces the first one, as the 202 in the path below shows.
    Pick(0);
    Tap("btnView");
    Tap("btnClose");
    Pick(1);
    Tap("btnUse");
    // 0 is under the minimum and 6 is over what the stack allows, while the 5 sent below passes.
    // An empty field is no error to report, but it keeps the button off all the same.
    for (const auto& [typed, error] : {std::pair{"0", "You must enter the number greater than 0"},
                                       {"6", "You don't have enough items"},
                                       {"", ""}}) {
        Type("inputFieldAmount", typed);
        EXPECT_EQ(Read("txtError"), error);
        EXPECT_FALSE(Front("btnUse").IsInteractable());
    }
    Type("inputFieldAmount", "4");
    Tap("btnAdd");
    // The reference lets the same button be pressed again right after the tap, whatever is in
    // front by then. No answer has been set for the path, so the first request is still open and
    // the count of 1 proves that a double tap uses the doping once.
    Button& use = Front("btnUse");
    Tap("btnUse");
    use.Press();
    const QString path = "/items/202/horses/4/boost";
    EXPECT_EQ(Count(path), 1);
    EXPECT_EQ(Sent(path), R"(PUT {"amount": 5,"boost_type": "DOPING","slot_type": "TURF","position": 2})");
    game->http->Find(path)->Answer(200, "{}");
    Run(1);
    EXPECT_EQ(Popup(), "MiniPopup");
    EXPECT_EQ(Toast(), "Use doping successfully!");
    EXPECT_EQ(reloads, 1);
}

TEST_F(ItemTest, AFilledSlotIsChangedOrEmptied) {
    // The 55 names what sits in the slot and goes into the path for both change and removal. The
    // new stack goes into the body instead, as 203.
    const DopingSlot filled{4, BoostSlotType::PLUS, 0, BoostEquippedData{2, SampleStack(1).boost, 55}};
    const QString path = "/doping/55/horses/4";
    Answer("/selection/change", PageOf<BoostResponse>({SampleStack(3)}));
    Refuse(path, 400, R"({"code":"E2001","message":"The horse is racing."})");
    TapSlot(filled);
    Tap("btnChange");
    Pick(0);
    // The first tap leads on to the amount and the second sends it. Nothing is typed in between,
    // so the amount is the 1 it starts with.
    Tap("btnUse");
    Tap("btnUse");
    EXPECT_EQ(Sent(path), R"(PUT {"amount": 1,"new_boost_id": 203,"slot_type": "PLUS"})");
    EXPECT_EQ(Message(), "Notification: The horse is racing.");
    EXPECT_EQ(reloads, 0);
    Tap("m_btnOk");
    Tap("btnClose");

    // The path now answers with success, which lets the removal through where the change was
    // refused. A removal has no body, hence nothing after the verb.
    Answer(path, "{}");
    TapSlot(filled);
    Tap("btnRemove");
    EXPECT_EQ(Sent(path), "DELETE ");
    EXPECT_EQ(Toast(), "Remove doping successfully!");
}

TEST_F(ItemTest, PaidEnergyNeedsAKnownPriceThatTheBalanceCovers) {
    const QString path = "/items/horses/4/energy";
    Answer(path, "{}");
    OpenEnergy();
    // 79.9 is short of the price of 80. The question still comes first; the balance is compared
    // after the OK, and the request is never sent.
    App().ResouceDatas = {{79.9, "TALIN_NEW"}};
    Tap("btnFullRecover");
    EXPECT_EQ(Message(),
              "Energy Recover: Your horse will recover full energy level with 80<sprite=1>. Are you sure?");
    Tap("m_btnOk");
    EXPECT_TRUE(Message().contains("You do not have enough <sprite=1>  to"));
    Tap("m_btnOk");
    EXPECT_EQ(Count(path), 0);

    // This is the largest double below 80. It has to count as 80, so the comparison needs a
    // tolerance, but one small enough to refuse the 79.9 above.
    App().ResouceDatas = {{std::nextafter(80.0, 0.0), "TALIN_NEW"}};  // as a sum of doubles may come out
    OpenEnergy();
    Tap("btnFullRecover");
    Tap("m_btnOk");
    EXPECT_EQ(Sent(path), R"(PUT {"pay_for_energy": true,"recover_type": "FULL"})");
    EXPECT_EQ(Toast(), "You have successfully recovered your horse's energy");

    // Master data without content takes the known price away. A tap must then end in an error and
    // a new request for the data, not in a payment at a price of nothing.
    Answer("/items/master-data", R"({"data":{}})");
    ItemController::Instance()->GetMasterData();
    OpenEnergy();
    // Taken after the explicit read above, so the one extra request can be put down to the tap.
    const int asked = Count("/items/master-data");
    Tap("btnRecover1h");
    EXPECT_TRUE(Message().contains("Something went wrong"));
    EXPECT_EQ(Count("/items/master-data"), asked + 1);
    EXPECT_EQ(Count(path), 1);
}

TEST_F(ItemTest, EnergyThatMayHaveBeenPaidForIsNotOfferedAgainBeforeTheTruthIsKnown) {
    Answer("/horse/4", WriteRecord(HorseDetailResponse{200, SampleHorse(4)}));
    OpenEnergy();
    Tap("btnRecover1h");
    // Keeps the balance from being read again, so that the doubt left by the failed payment lasts
    // for the rest of the test. It has to stand before the OK that starts the payment.
    game->http->Never("/user/user-items");
    Tap("m_btnOk");
    // A lost connection does not tell whether the server took the payment, unlike a refusal with a
    // reason.
    game->http->Find("/items/horses/4/energy")->Fail();
    Run(1);
    Tap("m_btnOk");
    OpenEnergy();
    Tap("btnRecover1h");
    EXPECT_TRUE(Message().contains("may still be on its way")) << "a question would outlast the doubt";
    Tap("m_btnOk");

    Tap("btnFullRecover");
    EXPECT_TRUE(Message().contains("full energy level")) << "that is something else";
}

// After a request with an unknown outcome, a popup that offers the same thing has to go, while one
// that offers something else, or was opened afterwards, has to stay.
TEST_F(ItemTest, WhatMayHaveBeenUsedClosesOnlyWhatOffersIt) {
    // Sets the energy that horse 4 is read with and gives the game four seconds to read it. The
    // calls below all pass different values, so that the horse is seen to change each time.
    const auto readHorse = [this](int energy) {
        HorseDetailData horse = SampleHorse(4);
        horse.current_energy = energy;
        Answer("/horse/4", WriteRecord(HorseDetailResponse{200, horse}));
        Run(4);
    };
    const auto offerDoping = [this](int horseId) {
        auto doping = std::make_shared<DopingUseItemProperties>();
        doping->Data = {.Record = SampleStack(1), .HorseId = horseId};
        OpenPopup(ScreenIds::DopingUseItemPopup, doping);
        Run(0.5);
        // The typed 3 serves as a mark: if it is still there later, the popup was neither closed
        // nor built anew.
        Type("inputFieldAmount", "3");
    };
    /// From the list of energy boosters, or from the horse's item window.
    const auto offerEnergy = [this](const QString& recover, bool isInWindow) {
        DopingItemInformationProperties details;
        // From the list the record names horse 4. From the item window it has 0, and the horse is
        // found through ShownHorse, which is why that is set below.
        details.Data = {.Record = SampleStack(1, recover), .HorseId = isInWindow ? 0 : 4};
        details.IsDopingInShop = isInWindow;
        Offered(details);
    };
    ItemController::Instance()->ShownHorse = std::make_shared<HorseDetailData>(SampleHorse(4));
    // An error 500 leaves the outcome as open as a broken connection does.
    Refuse("/items/horses/4/energy", 500);
    Refuse("/items/201/horses/4/boost", 500);
    Answer("/items/users/boost", PageOf<BoostResponse>({SampleStack(1, "NOT_FULL")}));
    OpenEnergy();
    Tap("btnRecover1h");
    Tap("m_btnOk");
    Tap("m_btnOk");
    offerEnergy("NOT_FULL", false);
    readHorse(5);
    EXPECT_EQ(Popup(), "DopingItemInformationPopup") << "that was paid for";
    Run(50);
    Tap("btnClose");

    for (const bool isInWindow : {false, true}) {
        offerEnergy(isInWindow ? "FULL" : "NOT_FULL", isInWindow);
        Tap("btnUse");
        // Replaces the error 500 set above, so that the request stays open until the test lets it
        // fail. The first round uses a booster from the list, the second one from the item window.
        game->http->Never("/items/horses/4/energy");
        Tap("m_btnOk");
        game->http->Find("/items/horses/4/energy")->Fail();
        Run(1);
        Tap("m_btnOk");
        EXPECT_EQ(Popup(), "") << "it may be used up";
        offerEnergy("NOT_FULL", isInWindow);
        readHorse(isInWindow ? 6 : 7);
        EXPECT_EQ(Popup(), "DopingItemInformationPopup") << "the player knows, and looks again";
        Tap("btnClose");
        if (!isInWindow) Run(50);
    }
    offerDoping(4);
    for (const int energy : {10, 20}) readHorse(energy);
    EXPECT_EQ(On<InputField>("inputFieldAmount").GetText(), "3") << "energy fills no slot";
    Tap("btnClose");
    OpenEnergy();
    // The list is not closed by a change of energy but read again, once for each of the two
    // changes.
    Tap("btnList");
    for (const int energy : {30, 40}) {
        const int read = Count("/items/users/boost");
        readHorse(energy);
        EXPECT_EQ(Count("/items/users/boost"), read + 1) << "the booster may be gone";
    }
    Tap("btnClose");
    Run(50);

    offerDoping(4);
    Tap("btnUse");
    EXPECT_EQ(Popup(), "MessegerPopup2");
    Tap("m_btnOk");
    EXPECT_EQ(Popup(), "") << "the slot may be filled";
    offerDoping(4);
    readHorse(50);
    EXPECT_EQ(Popup(), "DopingUseItemPopup") << "the player knows, and chooses again";

    // Holds back the read of horse 4 until a popup for horse 5 is open, so that the late answer
    // meets a popup it has nothing to do with.
    game->http->Never("/horse/4");
    Tap("btnUse");
    Tap("m_btnOk");
    offerDoping(5);
    game->http->Find("/horse/4")->Answer(200, WriteRecord(HorseDetailResponse{200, SampleHorse(4)}));
    Run(2);
    EXPECT_EQ(Popup(), "DopingUseItemPopup") << "that is about another horse";
}

TEST_F(ItemTest, FurtherPagesOfEnergyAreEnergyAndStayAfterAView) {
    // The 2 announces a second page, which the list asks for without being scrolled. Both pages
    // hold one stack, so two rows mean that both have arrived.
    Answer("/items/users/boost", PageOf<BoostResponse>({SampleStack(1, "NOT_FULL")}, 2));
    OpenEnergy();
    Tap("btnList");
    EXPECT_EQ(Asked("/items/users/boost"), "boostType=ENERGY&page=2&limit=6");
    Pick(1);
    Tap("btnView");
    Tap("btnClose");
    EXPECT_EQ(On<ListBase>("scrollView.rows").Count(), 2);
    EXPECT_EQ(Count("/items/users/boost"), 2);
    Tap("btnUse");
    Tap("m_btnOk");
    // A booster pays for the recovery, so pay_for_energy is false, and the type is taken from the
    // stack that was picked.
    EXPECT_EQ(Sent("/items/horses/4/energy"), R"(PUT {"pay_for_energy": false,"recover_type": "NOT_FULL"})");
}

TEST_F(ItemTest, AFailedNextPageIsNeitherSkippedNorAskedForAtOnce) {
    const QString path = "/items/horse/4/weapons";
    ChooseArmour(false);
    game->http->Find(path)->Answer(200, PageOf<WeaponResponse>({SamplePiece(1)}, 2));
    Run(0.1);
    // The request for page 2 went out as soon as page 1 was in, and this is the one that fails.
    // The count must stay at 2 during the half second that follows, or the list would hammer a
    // server in trouble.
    game->http->Find(path)->Answer(500, "{}");
    Run(0.5);
    EXPECT_EQ(Count(path), 2);
    // Set late, so that it serves the retry. That must ask for page 2 again; going on to page 3
    // would lose a piece.
    Answer(path, PageOf<WeaponResponse>({SamplePiece(2)}, 2));
    Press("scrollView.btnRetry");
    EXPECT_EQ(Asked(path), "limit=5&type=HEAD&page=2");
    EXPECT_EQ(On<ListBase>("scrollView.rows").Count(), 2);
}

TEST_F(ItemTest, ArmourIsWornOrReplacedAndThePanelAlwaysGoes) {
    // Both signals write into one list, which makes their order testable: "busy free 4" means that
    // the loading panel goes before horse 4 is reloaded.
    QStringList told;
    Signals::Get<SetActiveLoadingPanelSignal>().AddListener(&game->owner,
                                                            [&](bool on) { told << (on ? "busy" : "free"); });
    Signals::Get<ReloadHoreDataSignal>().AddListener(&game->owner,
                                                     [&](int id) { told << QString::number(id); });
    Answer("/items/horse/4/weapons", PageOf<WeaponResponse>({}));
    ChooseArmour(false);
    EXPECT_EQ(Asked("/items/horse/4/weapons"), "limit=5&type=HEAD&page=1");
    EXPECT_FALSE(Front("btnUse").IsInteractable());

    Answer("/items/horse/4/weapons", PageOf<WeaponResponse>({SamplePiece(1), SamplePiece(2)}));
    Answer("/items/101/horses/4/weapons", "{}");
    ChooseArmour(false);
    // No card was tapped, yet piece 101 is used: the first of the list is chosen from the start.
    // An empty list, as above, leaves the button off.
    Tap("btnUse");
    EXPECT_EQ(Message(), "CONFIRMATION: Are you sure using this item?");
    Tap("m_btnOk");
    EXPECT_EQ(told.join(' '), "busy free 4");

    told.clear();
    ChooseArmour(true);
    TapCard<WeaponSelectPopup::Piece>(1);
    Tap("btnUse");
    Tap("m_btnOk");
    // Stops the test here if no request went out, since the next line needs one to fail.
    ASSERT_EQ(Count("/items/4/horse/102/change-equipment"), 1);
    game->http->Find("/change-equipment")->Fail();
    Run(1);
    // The panel goes after a failure too, but no horse id follows, because nothing is known to
    // have changed.
    EXPECT_EQ(told.join(' '), "busy free");
    Tap("m_btnOk");

    told.clear();
    ChooseArmour(true);
    Tap("btnUse");
    Tap("m_btnOk");
    EXPECT_EQ(Count("/change-equipment"), 1) << "the last change is in doubt";
    // The second change is stopped before the panel is even shown, so nothing is left that would
    // have to be freed.
    EXPECT_EQ(told.join(' '), "");
}

TEST_F(ItemTest, TheDetailsOfferWhatFitsTheirOrigin) {
    DopingItemInformationProperties booster, piece, ticket;
    booster.Data.Record = SampleStack(1, "FULL");
    EXPECT_EQ(Offered(booster), "btnUse");
    HorseDetailData rested = SampleHorse(4);
    // A horse at full energy has no use for a booster. This matters once the details come from the
    // item window, where ShownHorse decides.
    rested.current_energy = rested.max_energy;
    ItemController::Instance()->ShownHorse = std::make_shared<HorseDetailData>(rested);
    booster.IsDopingInShop = true;
    EXPECT_EQ(Offered(booster), "");

    ticket.TicketRecord.emplace().quantity = 3;
    EXPECT_EQ(Offered(ticket), "");
    EXPECT_EQ(Read("item.txtLabelAmount") + Read("item.txtAmount") + Read("item.txtType"), "Amount:3GOLD");

    piece.WeaponData = WeaponAPIProperty{SamplePiece(1)};
    EXPECT_EQ(Offered(piece), "");
    EXPECT_EQ(Read("item.txtLabelAmount") + Read("item.txtId") + Read("item.txtType"), "Rarity:101ARMOR");
    // The same piece passes through the next steps, and each adds to the last: a card element
    // brings btnUse, the two flags put change and removal in its place, and IsViewOnly overrules
    // them all.
    piece.WeaponData->ItemCardElement.emplace();
    EXPECT_EQ(Offered(piece), "btnUse");
    piece.WeaponData->CanRemoveWeapon = piece.WeaponData->CanChangeWeapon = true;
    EXPECT_EQ(Offered(piece), "btnChangeWeapon btnRemoveWeapon");
    piece.IsViewOnly = true;
    EXPECT_EQ(Offered(piece), "");
}

TEST_F(ItemTest, ThePopupsGoWithTheirScene) {
    OpenEnergy();
    Tap("btnFullRecover");
    game->world.scenes.Load("Login");
    Run(1);
    EXPECT_FALSE(UIFrameManager::Instance()->IsOpen(ScreenIds::EnergyRecoverPopup));
    // The question was asked before the scene changed. An OK given afterwards must not pay for a
    // horse whose popup is gone.
    Tap("m_btnOk");
    EXPECT_EQ(Count("/energy"), 0);
}

TEST_F(ItemTest, WhatAHorseWearsIsToldUntilTheNextTap) {
    auto worn = std::make_shared<ArmorSkinInfoPopupProperties>();
    worn->listWeaponData = {SamplePiece(1), SamplePiece(2, "LEG")};
    // The piece for the leg comes second and has no effect, so the text shows both that bodyPart
    // picks the piece and that a missing effect is put into words.
    worn->listWeaponData[1].effect = {};
    worn->bodyPart = BodyPart::LEG;
    OpenPopup(ScreenIds::ArmorSkinInfoPopup, worn, Opening::Over);
    Run(0.5);
    EXPECT_EQ(Read("textType") + ' ' + Read("textAttributes"), "LEG No effect");
    for (const Input::Phase phase : {Input::Began, Input::Ended}) {
        game->world.input.Touch(phase, {5, 5});
        Run(0.5);
    }
    EXPECT_EQ(Popup(), "");

    // The properties are shared, so the popup now opens with an empty list. With nothing to tell
    // it must not stay open.
    worn->listWeaponData.clear();
    OpenPopup(ScreenIds::ArmorSkinInfoPopup, worn, Opening::Over);
    Run(0.5);
    EXPECT_EQ(Popup(), "");
}
