/*
 * Sends mouse, touch, wheel, key and focus events to a game window and compares what the input
 * state and the controls make of them. Table and Absences note what they hear in a list of words,
 * the story, which a test reads as a whole, so that order and repetition count too. Events are
 * given in window pixels, while positions in the game are in units. The input fixture keeps the
 * window away, so frames come from the test's own calls. The last group tells the window in
 * several ways that the game is out of sight and compares the pauses and returns a component hears
 * of.
 */
#include <QtTest/qtestkeyboard.h>
#include <QtTest/qtestmouse.h>
#include <QtTest/qtesttouch.h>

#include "engine/controls/Button.h"
#include "engine/controls/DropZone.h"
#include "engine/controls/List.h"
#include "engine/controls/Text.h"
#include "engine/view/GameWindow.h"
#include "engine/view/HitTest.h"
#include "engine/view/ViewTest.h"

using namespace engine;

namespace {

// The card's moves stay out of the story, since their number depends on the steps of a drag. They
// carry the ghost along instead, whose centre then shows the last point.
struct Table : Component {
    void OnCreated() override {
        button.clicked.AddListener(this, [this] { story << "tap"; });
        card.began.AddListener(this, [this](QPointF) { story << "began"; });
        card.moved.AddListener(this, [this](QPointF point, QPointF) { ghost.CentreOn(point); });
        card.ended.AddListener(this, [this](QPointF) { story << "ended"; });
        slot.dropped.AddListener(this, [this](Draggable& what) { story << "dropped " + what.Name(); });
    }

    Button button{this, "button"};
    Draggable card{this, "card"};
    DropZone slot{this, "slot"};
    Control ghost{this, "ghost"};
    QStringList story;
};

// The items carry nothing to show; tests use the cells for their number, their height and the
// presses of their button.
struct Entry : Cell<int> {
    Button button{this, "button"};
    static bool IsSame(int before, int now) { return before == now; }
    void UpdateContent(const std::shared_ptr<int>&) override {}
};

struct Catalogue : Component {
    List<Entry> list{this, "list", {.cellSize = 100}};
    Text text{this, "text"};
    Button other{this, "other"};
};

/// A real window of half the screen's size: a pixel is two units.
struct InputTest : ViewTest {
    InputTest() {
        qputenv("QML_NO_TOUCH_COMPRESSION", "1");      // or moves wait for a picture
        window.SetAway(GameWindow::InOtherApp, true);  // the test runs the frames
        window.resize(960, 540);
        window.show();
        QCoreApplication::processEvents();
    }
    // This body runs before the members are destroyed, so the views close while the window still
    // exists.
    ~InputTest() override { views.Close(); }

    void MouseTo(QPoint pixel) {
        QTest::mouseMove(&window, pixel);
        QCoreApplication::processEvents();
    }
    // Leaves the button down, so the caller has to end the drag. The card is led there by way of
    // points 30 and 70 pixels from the press, not in one leap.
    void DragCardTo(QPoint pixel) {
        QTest::mousePress(&window, Qt::LeftButton, {}, {50, 50});
        for (QPoint step : {QPoint(80, 50), QPoint(120, 50), pixel}) MouseTo(step);
    }

    /// A click that comes so many milliseconds after the last one.
    void ClickAfter(int pause, QPoint pixel) {
        // Press and release bear the same time stamp, so the pause between two clicks is exact: a
        // first call with 500 is stamped 100500.
        now += pause;
        for (const auto type : {QEvent::MouseButtonPress, QEvent::MouseButtonRelease}) {
            QMouseEvent event(type, pixel, pixel, Qt::LeftButton, Qt::LeftButton, {});
            event.setTimestamp(now);
            QCoreApplication::sendEvent(&window, &event);
        }
        Frame();
    }
    // The sequence commits itself when the temporary dies at the end of the statement, so chained
    // fingers arrive in one event. Sequences made with false as their last argument send nothing
    // until commit() is called.
    QTest::QTouchEventSequence Touch() { return QTest::touchEvent(&window, screen.get()); }

    const std::unique_ptr<QPointingDevice> screen{QTest::createTouchDevice()};
    quint64 now = 100'000;
    GameWindow window{game.world, views};
    Table& table = Open<Table>("Table.qml");
    Input& input = game.world.input;
};

// Both clicks come before a frame has run, yet their four phases are handed out one per frame, and
// then None. The position left is that of the second click, pixel (20, 10) doubled to (40, 20).
TEST_F(InputTest, TapsWithinOneFrameAreSeenBeginningAndEnding) {
    QTest::mouseClick(&window, Qt::LeftButton, {}, {50, 50});
    QTest::mouseClick(&window, Qt::LeftButton, {}, {20, 10});
    for (Input::Phase phase : {Input::Began, Input::Ended, Input::Began, Input::Ended, Input::None}) {
        EXPECT_EQ(input.TouchPhase(), phase);
        Frame();
    }
    EXPECT_EQ(input.TouchPosition(), QPointF(40, 20));
    EXPECT_EQ(table.story, QStringList({"tap", "tap"}));
}

TEST_F(InputTest, FingersAreToldApartAndPressButtons) {
    Touch().press(1, {50, 50}).press(2, {500, 400});
    EXPECT_EQ(input.Fingers().size(), 2u);
    EXPECT_EQ(input.TouchPosition(), QPointF(100, 100));
    Frame();
    // A finger that is lifted stays in the list as Ended until the next frame. Then only finger 2
    // is left and the touch phase speaks for it. Its 10 pixels of movement count as 20 units.
    Touch().release(1, {50, 50}).move(2, {510, 400});
    EXPECT_EQ(input.TouchPhase(), Input::Ended);
    EXPECT_EQ(input.Fingers().back().movement, QPointF(20, 0));
    Frame();
    EXPECT_EQ(input.Fingers().size(), 1u);
    EXPECT_EQ(input.TouchPhase(), Input::Held);
    EXPECT_EQ(table.story, QStringList("tap"));
    Touch().release(2, {510, 400});
}

TEST_F(InputTest, KeysAndOtherButtonsAreHeldUntilTheyOrTheFocusGo) {
    QTest::keyPress(&window, Qt::Key_W);
    QTest::mousePress(&window, Qt::RightButton, {}, {500, 400});
    // A wheel step is an angle of 120, so -240 reads as -2.
    QWheelEvent wheel({}, {}, {}, {0, -240}, {}, {}, Qt::NoScrollPhase, false);
    QCoreApplication::sendEvent(&window, &wheel);
    EXPECT_TRUE(input.IsKeyPressed(Qt::Key_W) && input.IsButtonPressed(Qt::RightButton));
    EXPECT_TRUE(input.Fingers().empty());
    EXPECT_EQ(input.Wheel(), -2);
    Frame();
    EXPECT_TRUE(input.IsKeyHeld(Qt::Key_W) && input.IsButtonHeld(Qt::RightButton));
    EXPECT_FALSE(input.IsKeyPressed(Qt::Key_W) || input.Wheel());

    QTest::mouseRelease(&window, Qt::RightButton, {}, {500, 400});
    EXPECT_TRUE(input.IsButtonReleased(Qt::RightButton));
    // The release of a key goes to whichever window has the focus by then, so a key must count as
    // let go once the focus leaves, or it would stay held.
    QFocusEvent away(QEvent::FocusOut);
    QCoreApplication::sendEvent(&window, &away);
    EXPECT_FALSE(input.IsKeyHeld(Qt::Key_W));
}

// Hiding and showing the table changes the answer without a move of the mouse, so the answer
// cannot be kept from the last mouse event. At pixel (800, 500) the table counts only once its
// placement blocks.
TEST_F(InputTest, KnowsWhatThePointerIsOver) {
    MouseTo({50, 50});
    EXPECT_TRUE(input.IsPointerOverInterface());
    table.Owner().SetActive(false);
    EXPECT_FALSE(input.IsPointerOverInterface());
    table.Owner().SetActive(true);
    MouseTo({800, 500});
    EXPECT_FALSE(input.IsPointerOverInterface());
    table.Owner().GetPlacement().SetBlocking(true);
    EXPECT_TRUE(input.IsPointerOverInterface());
}

// The popup lies over a table of the same layout and hides itself on the first tap, which leaves
// the table's button under the pointer when the second tap comes.
TEST_F(InputTest, TheSecondTapOfADoubleTapNeverReachesWhatTheFirstHasUncovered) {
    Table& popup = Open<Table>("Table.qml");
    popup.button.clicked.AddListener(&popup, [&] { popup.Owner().SetActive(false); });
    QTest::mouseDClick(&window, Qt::LeftButton, {}, {50, 50});
    EXPECT_EQ(popup.story, QStringList("tap"));
    EXPECT_TRUE(table.story.isEmpty());

    // The delay of 500 ms parts this click from the double tap before it, and the popup stays
    // hidden, so the table hears it.
    QTest::mouseClick(&window, Qt::LeftButton, {}, {50, 50}, 500);
    QTest::mouseDClick(&window, Qt::LeftButton, {}, {50, 50});
    EXPECT_GE(table.story.size(), 2) << "a double tap on one thing is its own affair";
}

// A popup that hides and shows itself within one click is the same object but a new question. The
// second tap was aimed at the old one, so the story may hold a single tap.
TEST_F(InputTest, TheSecondTapOfADoubleTapNeverAnswersTheNextQuestion) {
    table.button.clicked.AddListener(&table, [&] {  // the same popup asks it
        table.Owner().SetActive(false);
        table.Owner().SetActive(true);
    });
    QTest::mouseDClick(&window, Qt::LeftButton, {}, {50, 50});
    EXPECT_EQ(table.story, QStringList("tap"));

    Table* over = nullptr;
    // The earlier listener is still attached, so the table also hides and shows itself again on
    // this tap. The test for null keeps a later call from opening another table.
    table.button.clicked.AddListener(&table, [&] {
        if (!over) over = &Open<Table>("Table.qml");
    });
    QTest::mouseDClick(&window, Qt::LeftButton, {}, {50, 50});
    EXPECT_TRUE(over && over->story.isEmpty()) << "nor what it has opened";
}

// Nothing on the screen changes between these taps, so none may be swallowed, however fast they
// come: six from a second finger while the first rests, then three double clicks of two taps,
// twelve together.
TEST_F(InputTest, EveryTapCounts) {
    table.Owner().GetPlacement().SetBlocking(true);
    auto hand = QTest::touchEvent(&window, screen.get(), false);
    hand.press(1, {700, 500}).commit();  // rests beside the button
    for (int tap = 0; tap < 6; ++tap) {
        hand.stationary(1).press(2, {50, 50}).commit();
        hand.stationary(1).release(2, {50, 50}).commit();
    }
    EXPECT_EQ(table.story.size(), 6);
    hand.release(1, {700, 500}).commit();
    for (int tap = 0; tap < 3; ++tap) QTest::mouseDClick(&window, Qt::LeftButton, {}, {50, 50});
    EXPECT_EQ(table.story.size(), 12);
}

// The first click lands at pixel 110, beside the button, and the second follows within 200 ms at
// pixel 80, on it. Though quick enough for a double tap, the second counts, because the first
// pressed nothing.
TEST_F(InputTest, WhoeverMissesAButtonHitsItWithTheNextTap) {
    table.Owner().GetPlacement().SetBlocking(true);
    ClickAfter(500, {110, 50});
    ClickAfter(200, {80, 50});
    EXPECT_EQ(table.story, QStringList("tap"));
}

TEST_F(InputTest, WhoeverHoldsACardOrAListPressesButtonsToo) {
    Catalogue& catalogue = Open<Catalogue>("Catalogue.qml");
    catalogue.Owner().GetPlacement().SetPosition({800, 0});
    catalogue.list.UpdateItems(List<Entry>::Items(100, std::make_shared<int>(0)));
    Frame();
    int pressed = 0;
    catalogue.other.clicked.AddListener(&catalogue, [&] { ++pressed; });
    // At x = 50 the finger holds the card, at x = 500 the list, for the catalogue begins at 800
    // units, which is pixel 400. Two taps by the other finger in each round make the four presses.
    for (const int x : {50, 500}) {
        auto hand = QTest::touchEvent(&window, screen.get(), false);
        hand.press(1, {x, 90}).commit();
        for (int y = 80; y >= 50; y -= 10) hand.move(1, {x, y}).commit();
        for (int tap = 0; tap < 2; ++tap) {
            hand.stationary(1).press(2, {920, 350}).commit();
            hand.stationary(1).release(2, {920, 350}).commit();
        }
        hand.release(1, {x, 50}).commit();
    }
    EXPECT_EQ(pressed, 4);
    EXPECT_EQ(table.story, QStringList({"began", "ended"}));
    EXPECT_GT(catalogue.list.Offset(), 0);
}

// A tap elsewhere by a second finger must not take the list from the first one: its next 10 pixels
// still move the list by 20 units.
TEST_F(InputTest, AListFollowsTheFingerThatDragsIt) {
    Catalogue& catalogue = Open<Catalogue>("Catalogue.qml");
    catalogue.list.UpdateItems(List<Entry>::Items(100, std::make_shared<int>(0)));
    Frame();
    auto hand = QTest::touchEvent(&window, screen.get(), false);
    hand.press(1, {50, 190}).commit();
    for (int y = 180; y >= 100; y -= 10) hand.move(1, {50, y}).commit();
    const double offset = catalogue.list.Offset();
    hand.stationary(1).press(2, {200, 50}).commit();
    hand.stationary(1).release(2, {200, 50}).commit();
    hand.move(1, {50, 90}).commit();
    EXPECT_EQ(catalogue.list.Offset(), offset + 20);
    // The release and the new press come in one event. Finger 3 then goes from 190 to 150, and its
    // 40 pixels count in full as 80 units: 20 + 80 makes the 100 below.
    hand.release(1, {50, 90}).press(3, {50, 190}).commit();  // the other thumb goes on
    for (int y = 180; y >= 150; y -= 10) hand.move(3, {50, y}).commit();
    EXPECT_EQ(catalogue.list.Offset(), offset + 100);
    hand.release(3, {50, 150}).commit();
}

// After the cancel the release of finger 1 belongs to no press. The tap by finger 2 shows that the
// button has not been left waiting for the lost finger.
TEST_F(InputTest, ATouchThatTheSystemTakesIsNoTap) {
    Touch().press(1, {50, 50});
    QTouchEvent taken(QEvent::TouchCancel, screen.get());
    QCoreApplication::sendEvent(&window, &taken);
    Touch().release(1, {50, 50});
    EXPECT_TRUE(table.story.isEmpty());
    Touch().press(2, {50, 50});
    Touch().release(2, {50, 50});
    EXPECT_EQ(table.story, QStringList("tap"));
}

// A list can lose its finger in two ways, by a cancelled touch or by being hidden in the middle of
// a drag. After either, the next tap has to press a cell and not be taken for the rest of the
// drag.
TEST_F(InputTest, AListThatLosesItsFingerTakesTheNextTap) {
    Catalogue& catalogue = Open<Catalogue>("Catalogue.qml");
    catalogue.list.UpdateItems(List<Entry>::Items(100, std::make_shared<int>(0)));
    Frame();
    int pressed = 0;
    for (Entry* entry : game.world.FindAll<Entry>())
        entry->button.clicked.AddListener(entry, [&] { ++pressed; });
    auto hand = QTest::touchEvent(&window, screen.get(), false);
    hand.press(1, {50, 190}).commit();
    for (int y = 180; y >= 100; y -= 10) hand.move(1, {50, y}).commit();
    const double offset = catalogue.list.Offset();
    QTouchEvent taken(QEvent::TouchCancel, screen.get());
    QCoreApplication::sendEvent(&window, &taken);
    // A cancelled drag leaves the list where it was, with no jump back.
    EXPECT_EQ(catalogue.list.Offset(), offset);
    Touch().press(2, {50, 50});
    Touch().release(2, {50, 50});
    EXPECT_EQ(pressed, 1);

    hand.press(3, {50, 190}).commit();
    for (int y = 180; y >= 100; y -= 10) hand.move(3, {50, y}).commit();
    catalogue.Owner().SetActive(false);
    // The finger is lifted while the list is hidden, so the list has to forget the drag without
    // seeing its end.
    hand.release(3, {50, 100}).commit();
    catalogue.Owner().SetActive(true);
    Touch().press(4, {50, 50});
    Touch().release(4, {50, 50});
    EXPECT_EQ(pressed, 2);
}

// The second finger lands before the first is lifted, and each release counts as a click of its
// own.
TEST_F(InputTest, TwoFingersOnOneButtonCountTwice) {
    auto hand = QTest::touchEvent(&window, screen.get(), false);
    hand.press(1, {50, 50}).commit();
    hand.stationary(1).press(2, {60, 60}).commit();
    hand.release(1, {50, 50}).stationary(2).commit();
    hand.release(2, {60, 60}).commit();
    EXPECT_EQ(table.story.size(), 2);
}

// Both fingers are lifted in one event. The first click opens a window that blocks the screen, so
// the second button lies beneath it by the time its own click is due.
TEST_F(InputTest, TwoFingersAtOnceOpenOneThing) {
    Table& other = Open<Table>("Table.qml");
    other.Owner().GetPlacement().SetPosition({1000, 0});
    int opened = 0;
    // Inside the loop this name hides the fixture's touch device; Touch() goes on using the
    // member.
    for (Table* screen : {&table, &other})
        screen->button.clicked.AddListener(screen, [&] {
            ++opened;
            game.world.scenes.Active().Add("Window", [](Object& object) {
                object.Add<View>("viewtest/Card.qml");
                object.GetPlacement().SetBlocking(true);
            });
        });
    Touch().press(1, {50, 50}).press(2, {550, 50});
    Touch().release(1, {50, 50}).release(2, {550, 50});
    EXPECT_EQ(opened, 1);
}

// Five taps at 380 ms must answer exactly three messages, as when the first, third and fifth
// count. Were the pause measured from a tap that was itself ignored, a steady tapper would get no
// further than the first.
TEST_F(InputTest, WhoeverTapsOnAnswersEachMessage) {
    int open = 3;
    table.button.clicked.AddListener(&table, [&] {  // the same popup comes with the next one
        --open;
        table.Owner().SetActive(false);
        table.Owner().SetActive(true);
    });
    for (int tap = 0; tap < 5; ++tap) ClickAfter(380, {50, 50});
    EXPECT_EQ(open, 0);
}

TEST_F(InputTest, ATapOnARollingListOnlyStopsIt) {
    Catalogue& catalogue = Open<Catalogue>("Catalogue.qml");
    catalogue.list.UpdateItems(List<Entry>::Items(100, std::make_shared<int>(0)));
    Frame();
    int pressed = 0;
    for (Entry* entry : game.world.FindAll<Entry>())
        entry->button.clicked.AddListener(entry, [&] { ++pressed; });
    const auto tap = [this] {
        Touch().press(1, {50, 50});
        Touch().release(1, {50, 50});
    };
    // The search starts at the topmost item at unit (100, 100) and climbs to the flickable that
    // holds it. The class is private to Qt, so it is known by name and reached through
    // invokeMethod and property.
    const QQuickItem* view = TopmostAt(*views.Root(), {100, 100});
    while (view && !view->inherits("QQuickFlickable")) view = view->parentItem();
    ASSERT_TRUE(view);
    // A small upward speed is enough: the list only has to be moving when the tap comes.
    QMetaObject::invokeMethod(const_cast<QQuickItem*>(view), "flick", Q_ARG(qreal, 0), Q_ARG(qreal, -60));
    tap();
    EXPECT_EQ(pressed, 0);
    EXPECT_FALSE(view->property("moving").toBool());
    tap();
    EXPECT_EQ(pressed, 1);
}

TEST_F(InputTest, ATapOpensTheNearestLinkWithinAFingersReach) {
    Catalogue& catalogue = Open<Catalogue>("Catalogue.qml");
    catalogue.text.SetText("<link=upper>upper</link>\n\n<link=lower>lower</link>");
    QStringList opened;
    QObject::connect(&catalogue.text, &Text::linkPressed, [&](const QString& id) { opened << id; });
    Frame();
    const QRectF label = catalogue.text.ScreenRect();
    // The five heights are on the upper link, just above the middle, just below it, 30 units under
    // the label and 60 under it. The first two open the upper link, the next two the lower one,
    // and the last is out of reach.
    for (const double y : {label.top() + 10, label.center().y() - 8, label.center().y() + 8,
                           label.bottom() + 30, label.bottom() + 60}) {
        const QPoint pixel = QPointF(label.left() + 20, y).toPoint() / 2;
        Touch().press(1, pixel);
        Touch().release(1, pixel);
    }
    EXPECT_EQ(opened, QStringList({"upper", "upper", "lower", "lower"}));
}

TEST_F(InputTest, ThePhonesBackKeyIsTaken) {
    for (const auto type : {QEvent::KeyPress, QEvent::KeyRelease}) {
        QKeyEvent back(type, Qt::Key_Back, {});
        // Key events are born accepted, so the flag is cleared first; otherwise the test would
        // pass without the window doing anything.
        back.ignore();
        QCoreApplication::sendEvent(&window, &back);
        EXPECT_TRUE(back.isAccepted()) << "or Qt closes the game";
    }
}

// The press is at pixel (50, 50), where a plain click taps the button, so a missing tap in the
// story means that the drag has taken it. Pixel (350, 50) is over the slot and (350, 400) is not.
// The drop is told before the end of the drag.
TEST_F(InputTest, ADragDropsOnlyOnAZoneAndIsNoTap) {
    for (const auto& [pixel, story] :
         {std::pair(QPoint(350, 50), "began,dropped card,ended"), {{350, 400}, "began,ended"}}) {
        table.story.clear();
        DragCardTo(pixel);
        EXPECT_EQ(table.ghost.ScreenRect().center(), pixel * 2);
        QTest::mouseRelease(&window, Qt::LeftButton, {}, pixel);
        EXPECT_EQ(table.story.join(','), story);
    }
}

// The finger lands at x = 250, beside the card, and slides onto the spot where card and button
// are. Neither may take it over on the way, nor count the release there.
TEST_F(InputTest, AFingerDragsOnlyWhatItHasLandedOn) {
    auto hand = QTest::touchEvent(&window, screen.get(), false);
    hand.press(1, {250, 50}).commit();
    for (int x = 240; x >= 50; x -= 10) hand.move(1, {x, 50}).commit();
    hand.release(1, {50, 50}).commit();
    EXPECT_TRUE(table.story.isEmpty());
}

// The card is over the slot when its screen goes, yet the story has no drop. The end is told once,
// and the release that follows adds nothing.
TEST_F(InputTest, ADragEndsWithoutADropWhenItsScreenIsHidden) {
    DragCardTo({350, 50});
    table.Owner().SetActive(false);
    QTest::mouseRelease(&window, Qt::LeftButton, {}, {350, 50});
    EXPECT_EQ(table.story, QStringList({"began", "ended"}));
}

}  // namespace

namespace {

struct Absences : Component {
    void OnApplicationPause(bool paused) override { story << (paused ? "left" : "back"); }
    QStringList story;
};

struct AbsenceTest : ViewTest {
    // Sends the signal alone: qGuiApp->applicationState() keeps its old value, so code that asks
    // for the state would not see the change.
    void Tell(Qt::ApplicationState state) { Q_EMIT qGuiApp->applicationStateChanged(state); }

    GameWindow window{game.world, views};
    Absences& seen = game.world.scenes.Active().Add("Absences").Add<Absences>();
};

}  // namespace

// Three reasons for being away overlap here: minimised, inactive and in another app. The first
// brings the one pause, and the return waits until the last is gone.
TEST_F(AbsenceTest, TheGameStaysPausedUntilItIsSeenAgain) {
    window.showMinimized();
    Tell(Qt::ApplicationInactive);
    window.SetAway(GameWindow::InOtherApp, true);
    window.showNormal();
    Tell(Qt::ApplicationActive);
    EXPECT_EQ(seen.story, QStringList("left"));
    window.SetAway(GameWindow::InOtherApp, false);
    EXPECT_EQ(seen.story, QStringList({"left", "back"}));
}

// No window event announces a sleep; the only sign is a clock that has leapt. Three seconds pass
// for a slow frame, an hour for an absence, and both halves are told at once because the player is
// back already.
TEST_F(AbsenceTest, AMachineThatSleptWasAwayToo) {
    game.time->sinceStart += 3;
    QTest::qWait(50);
    EXPECT_EQ(seen.story, QStringList());
    game.time->sinceStart += 3600;
    EXPECT_TRUE(QTest::qWaitFor([this] { return !seen.story.isEmpty(); }));
    EXPECT_EQ(seen.story, QStringList({"left", "back"}));
}

// The hour passes during an absence the window knows of, so the leap of the clock must not be
// taken for a sleep and told a second time.
TEST_F(AbsenceTest, ALongAbsenceIsToldOnce) {
    window.SetAway(GameWindow::InOtherApp, true);
    game.time->sinceStart += 3600;
    window.SetAway(GameWindow::InOtherApp, false);
    QTest::qWait(50);
    EXPECT_EQ(seen.story, QStringList({"left", "back"}));
}
