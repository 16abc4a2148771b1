/*
 * Checks that pictures are drawn in the order of their objects in the game. Each expectation is a
 * string of names from back to front, read from the item tree after a frame. Objects are moved,
 * reordered or given new parents, and the string has to follow.
 */
#include "engine/controls/Control.h"
#include "engine/view/ViewTest.h"

using namespace engine;

namespace {

struct OrderTest : ViewTest {
    Object& Card(const QString& name, Object& parent) {
        Object& card = Open<Component>("Card.qml", &parent).Owner();
        card.GetPlacement().setObjectName(name);
        return card;
    }

    /// From the back to the front; what a picture holds follows it in brackets.
    QString Drawn(const QQuickItem& holder) {
        QList<QQuickItem*> items = holder.childItems();
        // Qt draws siblings by z and those of equal z in child order, so the sort has to be stable
        // to give the same result.
        std::ranges::stable_sort(items, {}, &QQuickItem::z);
        QString names;
        for (const QQuickItem* item : items) {
            const auto* placement = item->property("placement").value<QObject*>();
            if (!placement) continue;
            const QString inside = Drawn(*item);
            names += placement->objectName() + (inside.isEmpty() ? "" : '(' + inside + ')');
        }
        return names;
    }
    QString Drawn() {
        Frame();
        return Drawn(*views.Root());
    }
};

TEST_F(OrderTest, PicturesStandAsTheirObjectsDo) {
    Object& back = game.world.scenes.Active().Add("back");
    Object& front = game.world.scenes.Active().Add("front");
    Object& a = Card("a", front);
    Object& b = Card("b", back);
    Object& c = Card("c", back);
    EXPECT_EQ(Drawn(), "bca");
    b.MoveLast();
    EXPECT_EQ(Drawn(), "cba");
    front.MoveFirst();
    EXPECT_EQ(Drawn(), "acb");
    // An order of its own lifts c above b, although it comes first among its siblings.
    c.GetPlacement().SetOrder(1);
    EXPECT_EQ(Drawn(), "abc");
    back.SetParent(&a);
    EXPECT_EQ(Drawn(), "a(bc)");
}

TEST_F(OrderTest, APreparedPictureWaitsUnseenInItsPlace) {
    Object& hidden =
        game.world.scenes.Active().Add("hidden", [](Object& object) { object.SetActive(false); });
    Object& later = Card("later", hidden);
    Card("front", game.world.scenes.Active().Add("above"));
    EXPECT_EQ(Drawn(), "front");

    later.Get<View>()->Prepare();
    EXPECT_EQ(Drawn(), "laterfront");
    // The newest item is last among the children but is drawn at the back, so its place comes from
    // z. The last line makes sure that showing the object uses this same item.
    const QQuickItem* picture = views.Root()->childItems().constLast();
    EXPECT_FALSE(picture->isVisible());
    hidden.SetActive(true);
    EXPECT_EQ(Drawn(), "laterfront");
    EXPECT_TRUE(picture->isVisible());
    EXPECT_EQ(views.Root()->childItems().constLast(), picture);
}

}  // namespace
