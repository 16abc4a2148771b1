/*
 * Checks that a number in a text counts up from zero and ends at exactly the text that was set.
 * The tests open a Prize, set its words and read the item tree as a player would see it. They then
 * force the running animations to their end and read the tree again.
 */
#include <QQuickItem>

#include "engine/controls/Text.h"
#include "engine/view/ViewTest.h"

namespace {

struct Prize : engine::Component {
    engine::Text words{this, "words"};
};

/// What a player reads there.
QString Read(const QQuickItem& item) {
    // A hidden or fully transparent item hides its children too, so the walk stops here. A closed
    // popup therefore reads as "".
    if (!item.isVisible() || item.opacity() == 0) return {};
    QString text = item.property("text").toString();
    for (const QQuickItem* child : item.childItems()) text += Read(*child);
    return text;
}

// Animations are found among the QObject children, the items to descend into among the visual
// ones. Completing them by name spares the test any waiting.
void FinishMoves(const QQuickItem& item) {
    for (QObject* child : item.children())
        if (child->inherits("QQuickPropertyAnimation")) QMetaObject::invokeMethod(child, "complete");
    for (const QQuickItem* child : item.childItems()) FinishMoves(*child);
}

using CountingTest = ViewTest;

TEST_F(CountingTest, APrizeCountsUpToItsOwnText) {
    Prize& prize = Open<Prize>("Prize.qml");
    // Only the leading number counts: "740/700" starts as "0/700", while text without a number or
    // with tags is there at once.
    for (const auto& [text, start] : {std::pair{"1,250.5 ORVA", "0 ORVA"},
                                      {"×12", "×0"},
                                      {"740/700", "0/700"},
                                      {"---", "---"},
                                      {"<b>150</b>", "<b>150</b>"}}) {
        prize.words.SetText(text);
        EXPECT_EQ(Read(*views.Root()), start);
        FinishMoves(*views.Root());
        EXPECT_EQ(Read(*views.Root()), text);
    }
}

TEST_F(CountingTest, APopupClosedEarlyOpensAgainWithAllOfIt) {
    Prize& prize = Open<Prize>("Prize.qml");
    prize.words.SetText("300");
    // Closed before FinishMoves, so the count to 300 is cut off and has to start afresh at "0".
    prize.Owner().SetActive(false);
    Frame();
    EXPECT_EQ(Read(*views.Root()), "");
    prize.Owner().SetActive(true);
    Frame();
    EXPECT_EQ(Read(*views.Root()), "0");
    FinishMoves(*views.Root());
    EXPECT_EQ(Read(*views.Root()), "300");
}

}  // namespace
