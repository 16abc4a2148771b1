#include <QKeyEvent>
#include <QQuickItem>
#include <QQuickWindow>

#include "engine/controls/Button.h"
#include "engine/controls/InputField.h"
#include "engine/view/ViewTest.h"

using namespace engine;

namespace {

struct Form : Component {
    InputField first{this, "first"}, locked{this, "locked"}, last{this, "last"};
    Button send{this, "send"};
    int sent = 0;

    void OnCreated() override {
        locked.SetInteractable(false);
        send.clicked.AddListener(this, [this] { ++sent; });
    }
    QString Typed() const { return first.GetText() + '|' + last.GetText(); }
};

struct Cover : Component {
    void OnCreated() override { Owner().GetPlacement().SetBlocking(true); }
};

class FormTest : public ViewTest {
protected:
    FormTest() {
        views.Root()->setParentItem(window.contentItem());
        QFocusEvent focus(QEvent::FocusIn);
        QCoreApplication::sendEvent(&window, &focus);
    }
    ~FormTest() override { views.Root()->setParentItem(nullptr); }

    void Type(const QString& keys) {
        const QHash<QChar, int> special{
            {'\t', Qt::Key_Tab}, {'<', Qt::Key_Backtab}, {'\n', Qt::Key_Return}, {'\b', Qt::Key_Backspace}};
        for (const QChar key : keys) {
            Frame();
            QCoreApplication::processEvents();
            QKeyEvent press(QEvent::KeyPress, special.value(key), {},
                            special.contains(key) ? QString() : key);
            QCoreApplication::sendEvent(&window, &press);
        }
    }

    QQuickWindow window;
};

TEST_F(FormTest, TabMovesOnAndReturnConfirms) {
    Form& form = Open<Form>("Form.qml");
    Type("\tana\tsecret\n");
    EXPECT_EQ(form.Typed(), "ana|secret");
    EXPECT_EQ(form.sent, 1);
    Type("<bob");
    EXPECT_EQ(form.Typed(), "bob|secret");
}

TEST_F(FormTest, WhatTheRulesPutIntoAnEmptiedFieldGivesWayToTheNextKey) {
    Form& form = Open<Form>("Form.qml");
    form.first.changed.AddListener(&form, [&form](const QString& text) {
        if (text.isEmpty()) form.first.SetText("1");
    });
    Type("\t7\b5");
    EXPECT_EQ(form.Typed(), "5|");
}

TEST_F(FormTest, WhatASearchHeldIsMarkedWhenItOpensAgain) {
    Form& search = Open<Form>("Search.qml");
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
    Form& late = Open<Form>("Form.qml");
    Type("y\n");
    EXPECT_EQ(form.Typed() + late.Typed(), "an||");
    EXPECT_EQ(form.sent + late.sent, 0);

    cover.Owner().GetPlacement().SetBlocking(false);
    Type("\tb");
    EXPECT_EQ(late.Typed(), "b|");
}

}  // namespace
