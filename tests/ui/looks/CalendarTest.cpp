/*
 * Opens a calendar in a real window and checks that the first of a month stands in the column of
 * its weekday. Labels are found by their text and compared by the x of their centres, once the
 * items have been laid out.
 */
#include "ui/widgets/Calendar.h"

#include <QQuickItem>
#include <QQuickWindow>

#include "engine/view/ViewTest.h"

using namespace Trovenna;

namespace {

struct Month : Component {
    Calendar calendar{this, "calendar"};
};

/// The label in sight that reads so.
QQuickItem* Find(QQuickItem* item, const QString& text) {
    if (!item->isVisible() || item->opacity() == 0) return nullptr;
    if (item->property("text") == text) return item;
    for (QQuickItem* child : item->childItems())
        if (QQuickItem* found = Find(child, text)) return found;
    return nullptr;
}

// Children are laid out before their parent, whose own layout may depend on their sizes.
void LayOut(QQuickItem* item) {
    for (QQuickItem* child : item->childItems()) LayOut(child);
    item->ensurePolished();
}

using CalendarTest = ViewTest;

TEST_F(CalendarTest, DaysStandUnderTheirWeekdays) {
    QQuickWindow window;
    views.Root()->setParentItem(window.contentItem());
    Calendar& calendar = Open<Month>("Month.qml").calendar;
    const auto columnOf = [&](const QString& text) {
        const QQuickItem* label = Find(views.Root(), text);
        // A missing label gives NaN, which is near no number, so the check fails instead of
        // crashing.
        return label ? label->mapToItem(views.Root(), label->boundingRect().center()).x() : qQNaN();
    };
    // In 2023, 1 November was a Wednesday, 1 October a Sunday and 1 July a Saturday.
    for (const auto& [month, weekday] : {std::pair{11, "Wed"}, {10, "Sun"}, {7, "Sat"}}) {
        calendar.ShowMonthOf({2023, month, 1});
        LayOut(views.Root());
        EXPECT_NEAR(columnOf("1"), columnOf(weekday), 5) << month;
    }
    views.Root()->setParentItem(nullptr);
}

}  // namespace
