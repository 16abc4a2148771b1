/*
 * Opens a drop-down at many heights on the screen and checks that its list stays in full view,
 * leaves the control uncovered and remains tall enough to use.
 */
#include <QQuickItem>
#include <QQuickWindow>

#include "engine/controls/DropDown.h"
#include "engine/view/ViewTest.h"

namespace {

struct Choice : engine::Component {
    engine::DropDown choice{this, "choice"};
};

QQuickItem* FindList(QQuickItem* item) {
    // Matched by class name, so the test needs no access to the list inside the control.
    if (item->inherits("QQuickListView")) return item;
    for (QQuickItem* child : item->childItems())
        if (QQuickItem* found = FindList(child)) return found;
    return nullptr;
}

using ChoiceTest = ViewTest;

TEST_F(ChoiceTest, AnOpenListStaysOnTheScreenWhereverItsControlStands) {
    QQuickWindow window;
    views.Root()->setParentItem(window.contentItem());
    engine::DropDown& choice = Open<Choice>("Choice.qml").choice;
    choice.SetOptions(QString("one two three four five six seven").split(' '));
    const QRectF screen({}, views.Root()->size());
    // Tries 14 heights from 0 to 910. Near the bottom there is no room below, so the list has to
    // open elsewhere.
    for (int y = 0; y < 980; y += 70) {
        choice.SetPosition({100, qreal(y)});
        choice.Open();
        QCoreApplication::processEvents();
        const QQuickItem* list = FindList(views.Root());
        ASSERT_TRUE(list);
        const QRectF place =
            list->parentItem()->mapRectToItem(views.Root(), list->parentItem()->boundingRect());
        EXPECT_TRUE(screen.contains(place)) << y << ": from " << place.top() << " to " << place.bottom();
        EXPECT_FALSE(place.intersects(choice.ScreenRect())) << y;
        EXPECT_GT(list->height(), 300) << y;
        choice.Close();
        Frame();
    }
    // The window is local and ends first, so the shared root item must leave it before that.
    views.Root()->setParentItem(nullptr);
}

}  // namespace
