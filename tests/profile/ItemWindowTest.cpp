/*
 * Plays out dragging pieces of equipment between the item window's list and the horse, against a
 * server whose answers are set by hand. A test prepares the horse and the answers first, because
 * Open visits the horse and presses the button straight away. Drops then lead to requests, and the
 * results are read from the window and the profile together, so that the two can't drift apart
 * unnoticed. Further tests cover paging, the card to the shop and the shortening of names.
 */
#include "ProfileTest.h"
#include "economy/items/HorseScreenSignals.h"
#include "economy/items/ItemController.h"
#include "profile/items/ItemScrollView.h"

struct ItemWindowTest : ProfileTest {
    void Open(int pages = 1) {
        Visit();
        Answer("/horse/2/weapons", PiecesForHead(5, pages));
        Press("m_btnItems");
    }
    static ItemScrollView& List() { return On<ItemScrollView>("itemWindow.scrollView"); }

    // Goes through the whole gesture by hand, with the drop before the end, and requires the ghost
    // to show in between and to be gone afterwards. The last frames leave time for the answer to
    // what the drop has sent.
    void Drag(Draggable& what, const QString& zone) {
        what.Begin({1500, 400});
        what.Move({900, 500});
        EXPECT_TRUE(Shows("itemWindow.ghost"));
        On<DropZone>(zone).Drop(&what);
        what.End();
        EXPECT_FALSE(Shows("itemWindow.ghost"));
        Run(1);
    }
    void DragCardOntoHorse(int index) {
        Drag(List().rows.LiveCells()[index]->drag, "itemWindow.slotArmor.drop");
    }

    /// In the window's slot, and in that of the profile.
    static QString OnHead() {
        return Read("itemWindow.slotArmor.HEAD.txtName") + "|" + Read("m_equipmentSlots.HEAD.txtName");
    }
};

TEST_F(ItemWindowTest, CardsAreDraggedOnAndSlotsOff) {
    Open();
    EXPECT_EQ(Query("/horse/2/weapons"), "limit=5&type=HEAD&page=1");
    Answer("/items/101/horses/2/weapons", "{}");
    DragCardOntoHorse(0);
    EXPECT_EQ(OnHead(), "Storm Guard|Storm Guard");
    // One request came from opening the window, the second follows the change. The change itself
    // has "horses" in its path, so it isn't counted here.
    EXPECT_EQ(Count("/horse/2/weapons"), 2);

    // With a piece already on the head, another request is due than for an empty slot: horse 2
    // comes first in the path, then the new piece 102.
    Answer("/items/2/horse/102/change-equipment", "{}");
    DragCardOntoHorse(1);
    EXPECT_EQ(OnHead(), "Ember Dragon|Ember Dragon");
    // A reference, so the check at the end sees the same list after the piece has been taken off.
    const QList<WeaponData>& inPortraits = ItemController::Instance()->ShownHorse->weapon_items_equipped;
    ASSERT_EQ(inPortraits.size(), 1);
    EXPECT_EQ(inPortraits.first().item_token, 102);

    Answer("/items/102/horses/2/weapons", "{}");
    Drag(On<Draggable>("itemWindow.slotArmor.HEAD.drag"), "itemWindow.scrollView.drop");
    EXPECT_EQ(OnHead(), "|");
    EXPECT_TRUE(inPortraits.isEmpty());
}

TEST_F(ItemWindowTest, ARefusalOrADropWhereItCameFromChangesNothing) {
    horse.weapon_items_equipped = {SamplePiece("EMBER_DRAGON_HEAD", 7)};
    Open();
    Drag(List().rows.LiveCells()[0]->drag, "itemWindow.scrollView.drop");
    Drag(On<Draggable>("itemWindow.slotArmor.HEAD.drag"), "itemWindow.slotArmor.drop");
    EXPECT_EQ(Count("/horses/2/weapons") + Count("/change-equipment"), 0);

    Refuse("/change-equipment", 400, R"({"message":"Not today"})");
    DragCardOntoHorse(0);
    EXPECT_TRUE(Message().endsWith("Not today"));
    EXPECT_FALSE(Shows("tfmLoadingPanel"));
    EXPECT_EQ(OnHead(), "Ember Dragon|Ember Dragon");
}

TEST_F(ItemWindowTest, ThePanelLeavesAPlayerWhoseLastChangeIsInDoubt) {
    horse.weapon_items_equipped = {SamplePiece("EMBER_DRAGON_HEAD", 7)};
    Open();
    // Has to come after Open, which needs the horse answered. From here on the game can't learn
    // from the server whether the change went through.
    game->http->Never("/horse/2");
    DragCardOntoHorse(0);
    EXPECT_TRUE(Shows("tfmLoadingPanel"));
    game->http->Find("/change-equipment")->Fail();
    Run(1);
    Press("m_btnOk");
    DragCardOntoHorse(0);
    EXPECT_FALSE(Shows("tfmLoadingPanel"));
    Drag(On<Draggable>("itemWindow.slotArmor.HEAD.drag"), "itemWindow.scrollView.drop");
    EXPECT_FALSE(Shows("tfmLoadingPanel"));
    // The one request is the change that failed; neither of the later drags may add another.
    EXPECT_EQ(Count("/change-equipment") + Count("/horses/2/weapons"), 1);
}

TEST_F(ItemWindowTest, APieceIsTakenOffFromTheProfileBeforeTheWindowWasEverOpen) {
    // Both pieces are for the head. The later one, 7, is taken off, and the slot must then be
    // empty instead of falling back to 6.
    horse.weapon_items_equipped = {SamplePiece("STORM_GUARD_HEAD", 6), SamplePiece("EMBER_DRAGON_HEAD", 7)};
    Visit();
    Answer("/items/7/horses/2/weapons", "{}");
    Press("m_equipmentSlots.HEAD.btnClick");
    Press("btnRemoveWeapon");
    EXPECT_EQ(Message(), "CONFIRMATION: Are you sure remove this item?");
    Press("m_btnOk");
    EXPECT_EQ(OnHead(), "|");
    EXPECT_EQ(Count("/horse/2/weapons"), 0);
}

TEST_F(ItemWindowTest, FurtherPagesComeBeforeTheCardThatLeadsToTheShop) {
    Open(9);
    List().rows.Scrolled(300);
    const int before = List().rows.Count();
    List().LoadMore();
    Run(1);
    const auto& cards = List().rows.GetItems();
    EXPECT_GT(std::ssize(cards), before);
    EXPECT_EQ(List().rows.Offset(), 300);
    // The card to the shop has to move behind the pieces that have just arrived, without leaving a
    // copy in the middle.
    EXPECT_EQ(std::ranges::count(cards, ItemType::ADD_MORE, &ItemData::Type), 1);
    EXPECT_EQ(cards.back()->Type, ItemType::ADD_MORE);

    Answer("/horse/2/weapons", PiecesForHead(0));
    Choose("itemWindow.bodyPart", 2);
    // With no pieces the shop's card is the first one. It can't be dragged, and it passes the
    // chosen body part on: index 2 opens the shop at LEG.
    EXPECT_FALSE(List().rows.LiveCells().front()->drag.IsUsable());
    List().rows.LiveCells().front()->btnAddMore.Press();
    EXPECT_EQ(App().homeAction, HomeAction::SHOP);
    EXPECT_EQ(App().ShopStartMenu, ShopMenu::LEG);
}

TEST_F(ItemWindowTest, ALongNameKeepsBothItsEnds) {
    Open();
    ItemCardElement& cell = *List().rows.LiveCells().front();
    // Of 25 letters the first ten and the last ten remain, and "klmno" gives way to the dots.
    // Twenty letters stay whole.
    cell.SetNameWithMiddleEllipsis("abcdefghijklmnopqrstuvwxy");
    EXPECT_EQ(cell.card.txtName.GetText(), "abcdefghij...pqrstuvwxy");
    cell.SetNameWithMiddleEllipsis("abcdefghijklmnopqrst");
    EXPECT_EQ(cell.card.txtName.GetText(), "abcdefghijklmnopqrst");
}
