/*
 * Sends key, mouse, input method and focus events to a game window and checks which form or field
 * they reach. The fixture owns the window and tells it that it has the focus; its helpers turn
 * short strings and points into events. Form collects what was typed and how often its button was
 * clicked, and Cover blocks what lies beneath it. The tests open these on top of each other, close
 * them or take the window's focus away, then type on to see who has the keys.
 */
#include <QKeyEvent>
#include <QQuickItem>

#include "engine/controls/Button.h"
#include "engine/controls/InputField.h"
#include "engine/view/GameWindow.h"
#include "engine/view/ViewTest.h"

using namespace engine;

namespace {

struct Form : Component {
    InputField first{this, "first"}, locked{this, "locked"}, last{this, "last"};
    Button send{this, "send"};
    int sent = 0;

    // The locked field is not interactable, so Tab skips it: "\tana\tsecret" fills first and last.
    void OnCreated() override {
        first.SetContent(InputField::WholeNumber);
        locked.SetInteractable(false);
        send.clicked.AddListener(this, [this] { ++sent; });
    }
    // Joins the two usable fields, so "ana|" means that last is still empty.
    QString Typed() const { return first.GetText() + '|' + last.GetText(); }
};

struct Cover : Component {
    void OnCreated() override { Owner().GetPlacement().SetBlocking(true); }
};

class FormTest : public ViewTest {
protected:
    // The window is a member and already built when this body runs, so it can be sent an event
    // here.
    FormTest() { TellFocus(QEvent::FocusIn); }

    void TellFocus(QEvent::Type type) {
        QFocusEvent focus(type);
        QCoreApplication::sendEvent(&window, &focus);
    }

    // Plays a string as key presses: tab, newline and \b are the keys they name, '<' is Tab
    // backwards, and other characters are sent as text.
    void Type(const QString& keys) {
        const QHash<QChar, int> special{
            {'\t', Qt::Key_Tab}, {'<', Qt::Key_Backtab}, {'\n', Qt::Key_Return}, {'\b', Qt::Key_Backspace}};
        for (const QChar key : keys) {
            // A frame runs before each key, so a popup or cover changed just before the call has
            // taken effect when the key arrives. None runs after the last key.
            Frame();
            QCoreApplication::processEvents();
            // A character missing from the table gives key code 0, so only its text tells the
            // field what was typed.
            QKeyEvent press(QEvent::KeyPress, special.value(key), {},
                            special.contains(key) ? QString() : key);
            QCoreApplication::sendEvent(&window, &press);
        }
    }

    /// What a phone's keyboard shows of a word before it is done, and then the word.
    void Compose(const QString& unfinished, const QString& finished = {}) {
        QInputMethodEvent event(unfinished, {});
        // With both strings empty the event withdraws the unfinished word and commits nothing.
        event.setCommitString(finished);
        // The event goes straight to the item that has the focus, so a field must have it before
        // this is called.
        QCoreApplication::sendEvent(window.activeFocusItem(), &event);
    }
    void Send(QEvent::Type type, QPointF place) {
        const auto held = type == QEvent::MouseButtonPress ? Qt::LeftButton : Qt::NoButton;
        QMouseEvent event(type, place, place, Qt::LeftButton, held, {});
        QCoreApplication::sendEvent(&window, &event);
    }
    void Tap(QPointF place) {
        Send(QEvent::MouseButtonPress, place);
        Send(QEvent::MouseButtonRelease, place);
    }
    // Reads what a phone's keyboard would learn from the focused field, such as the label of its
    // Return key.
    int Asks(Qt::InputMethodQuery what) {
        QInputMethodQueryEvent query(what);
        QCoreApplication::sendEvent(window.activeFocusItem(), &query);
        return query.value(what).toInt();
    }

    GameWindow window{game.world, views};
};

TEST_F(FormTest, TabMovesOnAndReturnConfirms) {
    Form& form = Open<Form>("Form.qml");
    Type("\tana\tsecret\n");
    EXPECT_EQ(form.Typed(), "ana|secret");
    EXPECT_EQ(form.sent, 1);
    // Going back to first marks what it holds, so "bob" replaces "ana" and is not added to it.
    Type("<bob");
    EXPECT_EQ(form.Typed(), "bob|secret");
}

TEST_F(FormTest, ReturnGoesOnToWhatIsEmptyAndTheKeyboardSaysSo) {
    Form& form = Open<Form>("Form.qml");
    Type("\t");
    // The last field is still empty, so Return in first leads there and sends nothing. Once no
    // empty field is left, the key says Go.
    EXPECT_EQ(Asks(Qt::ImEnterKeyType), Qt::EnterKeyNext);
    Type("ana\n");
    EXPECT_EQ(form.sent, 0);
    EXPECT_EQ(Asks(Qt::ImEnterKeyType), Qt::EnterKeyGo);
    Type("secret\n");
    EXPECT_EQ(form.Typed(), "ana|secret");
    EXPECT_EQ(form.sent, 1);
    EXPECT_FALSE(form.last.IsFocused()) << "the keyboard would cover what comes of it";
}

TEST_F(FormTest, AWordThatIsStillComposedCounts) {
    Form& form = Open<Form>("Form.qml");
    form.first.changed.AddListener(
        &form, [&form](const QString& text) { form.first.SetTextSilently(QString(text).remove('!')); });
    Type("\t");
    Compose("하", "하");
    // The unfinished word counts in GetText already, and without its '!', while the item goes on
    // showing "나!". Rewriting the item now would disturb the composing.
    Compose("나!");
    EXPECT_EQ(form.Typed(), "하나|");
    EXPECT_EQ(window.activeFocusItem()->property("preeditText"), "나!") << "it is rewritten when it is done";
    Compose("", "나!");
    EXPECT_EQ(window.activeFocusItem()->property("text"), "하나");
    // The "x" is withdrawn before it is committed, so it must leave no trace.
    Compose("x");
    Compose("");
    EXPECT_EQ(form.Typed(), "하나|");
}

TEST_F(FormTest, ATapElsewhereLetsTheFieldGo) {
    Form& form = Open<Form>("Form.qml");
    // The second round is the one that shows the marking: "7" must replace "12" and not make
    // "127".
    for (const char* text : {"12", "7"}) {
        const QRectF place = form.first.ScreenRect();
        // ScreenRect is in the units of the unscaled root; the scale turns it into window points.
        Tap(place.center() * views.Root()->scale());
        EXPECT_TRUE(form.first.IsFocused());
        Type(text);
        EXPECT_EQ(form.Typed(), QString(text) + '|') << "a tap marks a number";
        Tap({5, 5});
        EXPECT_FALSE(form.first.IsFocused());
    }
    Type("\n");
    EXPECT_EQ(form.sent, 1) << "the form still has the keys";
}

TEST_F(FormTest, ATapSetsTheCaretAndTwoMarkAWord) {
    Form& form = Open<Form>("Form.qml");
    // Pulled in by 3 on all sides, so that taps on the corners still land inside the field.
    const QRectF box = form.last.ScreenRect().marginsRemoved({3, 3, 3, 3});
    const double scale = views.Root()->scale();
    Type("\t\tblue moon");
    // The tap puts the caret before the text, so "A " goes in front of "blue moon".
    Tap(box.topLeft() * scale);
    Type("A ");
    EXPECT_EQ(form.last.GetText(), "A blue moon");
    // Two taps in the corner mark the word nearest to it, "moon", which "sky" then replaces.
    for (int taps = 2; taps > 0; --taps) Tap(box.bottomRight() * scale);
    Type("sky");
    EXPECT_EQ(form.last.GetText(), "A blue sky");

    // Dragging from the end to the start marks the whole text, even though the button is let go
    // outside the field.
    Send(QEvent::MouseButtonPress, box.bottomRight() * scale);
    Send(QEvent::MouseMove, box.topLeft() * scale);
    Send(QEvent::MouseButtonRelease, {5, 5});
    Type("sea");
    EXPECT_EQ(form.last.GetText(), "sea");
}

TEST_F(FormTest, AFieldThatLostTheKeysDuringATapElsewhereGetsThemWithTheNextTap) {
    Form& form = Open<Form>("Form.qml");
    const QPointF field = form.last.ScreenRect().center() * views.Root()->scale();
    Tap(field);
    Send(QEvent::MouseButtonPress, {5, 5});
    // The focus goes between press and release, so the release finds no field to take it from. The
    // next tap must still give it back.
    window.activeFocusItem()->setFocus(false);  // an answer has come meanwhile
    Send(QEvent::MouseButtonRelease, {5, 5});
    Tap(field);
    EXPECT_TRUE(form.last.IsFocused());
}

TEST_F(FormTest, WhatTheRulesPutIntoAnEmptiedFieldGivesWayToTheNextKey) {
    Form& form = Open<Form>("Form.qml");
    // Backspace empties the field and the listener puts "1" there. The "5" replaces it, so the
    // result is "5" and not "15".
    form.first.changed.AddListener(&form, [&form](const QString& text) {
        if (text.isEmpty()) form.first.SetText("1");
    });
    Type("\t7\b5");
    EXPECT_EQ(form.Typed(), "5|");
}

TEST_F(FormTest, WhatASearchHeldIsMarkedWhenItOpensAgain) {
    Form& search = Open<Form>("Search.qml");
    // This form has the keys as soon as it opens, without a Tab. After reopening, one Backspace
    // removes all of "old"; unmarked text would end as "olnew".
    Type("\bold");
    EXPECT_EQ(search.Typed(), "old|");
    search.Owner().SetActive(false);
    Frame();
    search.Owner().SetActive(true);
    Type("\bnew");
    EXPECT_EQ(search.Typed(), "new|");
}

TEST_F(FormTest, APopupHasTheKeysWhileItIsInFront) {
    Form& under = Open<Form>("Form.qml");
    Type("\tan");
    Form& front = Open<Form>("Form.qml");
    // The "x" comes before a field has the focus and is lost. The third Tab wraps round to first,
    // where "c" replaces "a".
    Type("x\ta\tb\tc\n");
    EXPECT_EQ(front.Typed(), "c|b");
    front.Owner().SetActive(false);
    Type("a");
    EXPECT_EQ(under.Typed(), "ana|");
    EXPECT_EQ(under.sent, 0);
}

TEST_F(FormTest, WhatIsCoveredGetsNoKeys) {
    Form& form = Open<Form>("Form.qml");
    Type("\tan");
    Component& cover = Open<Cover>("Cover.qml");
    Type("x\n");
    // A form opened while the cover blocks gets no keys either, and receives them once the cover
    // lets go.
    Form& late = Open<Form>("Form.qml");
    Type("y\n");
    EXPECT_EQ(form.Typed() + late.Typed(), "an||");
    EXPECT_EQ(form.sent + late.sent, 0);

    cover.Owner().GetPlacement().SetBlocking(false);
    Type("\tb");
    EXPECT_EQ(late.Typed(), "b|");
}

TEST_F(FormTest, APopupThatClosesUnderACoverLeavesTheKeysToTheFormBelow) {
    Form& form = Open<Form>("Form.qml");
    Type("\tan");
    Form& question = Open<Form>("Form.qml");
    Type("x");
    Component& cover = Open<Cover>("Cover.qml");
    Type("x");
    // The form in front closes while the cover has the keys, so they must later go to the form
    // below, at the end of its "an".
    question.Owner().SetActive(false);
    Type("x");
    cover.Owner().GetPlacement().SetBlocking(false);
    Type("a");
    EXPECT_EQ(form.Typed(), "ana|");
}

TEST_F(FormTest, WhatGoesWhileThePlayerIsInAnotherAppKeepsNoKeys) {
    Form& form = Open<Form>("Form.qml");
    Type("\tan");
    Component& cover = Open<Cover>("Cover.qml");
    Type("x");
    // The cover goes while the window has no focus, so the field can get its keys back only when
    // the focus returns.
    TellFocus(QEvent::FocusOut);
    cover.Owner().GetPlacement().SetBlocking(false);
    Frame();
    TellFocus(QEvent::FocusIn);
    Type("a");
    EXPECT_EQ(form.Typed(), "ana|");

    Form& popup = Open<Form>("Form.qml");
    Type("\tb");
    TellFocus(QEvent::FocusOut);
    popup.Owner().SetActive(false);
    Frame();
    TellFocus(QEvent::FocusIn);
    Type("!");
    EXPECT_EQ(form.Typed(), "ana!|");
}

TEST_F(FormTest, ATappedFieldHasTheKeysAlsoWhereTheWindowWasNotToldOfItsFocus) {
    TellFocus(QEvent::FocusOut);
    Open<Form>("Form.qml");
    Form& form = Open<Form>("Form.qml");
    // Tap runs no frame of its own, unlike Type, so the new forms settle here first.
    Frame();
    QCoreApplication::processEvents();
    Tap(form.first.ScreenRect().center() * views.Root()->scale());
    Type("12");
    EXPECT_EQ(form.Typed(), "12|");
}

}  // namespace
