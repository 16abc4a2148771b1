/*
 * Checks what a label hands to the Qt item that draws it. The tests set the words of a Line, find
 * the item named "line" under the root and read its properties.
 */
#include <QFont>
#include <QQuickItem>

#include "engine/controls/Text.h"
#include "engine/view/ViewTest.h"

namespace {

struct Line : engine::Component {
    engine::Text words{this, "words"};
};

// Searches depth first and gives null when nothing has the name, so the tests assert the result
// before using it.
QQuickItem* FindLine(QQuickItem* item) {
    if (item->objectName() == "line") return item;
    for (QQuickItem* child : item->childItems())
        if (QQuickItem* found = FindLine(child)) return found;
    return nullptr;
}

using LabelTest = ViewTest;

TEST_F(LabelTest, ALabelOfOneLineRunsItsParagraphsTogether) {
    Open<Line>("Line.qml").words.SetText("<u>Hi</u>\nAna");
    const QQuickItem* line = FindLine(views.Root());
    ASSERT_TRUE(line);
    EXPECT_FALSE(line->property("truncated").toBool());
    EXPECT_EQ(line->property("lineCount"), 1);
}

TEST_F(LabelTest, AWalletAddressKeepsItsX) {
    engine::Text& words = Open<Line>("Line.qml").words;
    const QQuickItem* line = FindLine(views.Root());
    ASSERT_TRUE(line);
    // A word joiner goes between a digit and an x that has more behind it. The "6x" at the end
    // stays as it is, and so does the address inside the link's attribute, which must still open.
    for (const auto& [text, shown] : {std::pair{"سلام 0x5a 6x", "سلام 0\u2060x5a 6x"},
                                      {"6x7 > 5", "6\u2060x7 > 5"},
                                      {"<link=\"0x5a\">0x5a</link>", "<a href=\"0x5a\">0\u2060x5a</a>"}}) {
        words.SetText(text);
        EXPECT_EQ(line->property("text").toString(), shown);
        EXPECT_FALSE(line->property("font").value<QFont>().styleStrategy() & QFont::PreferNoShaping)
            << "other scripts need it";
    }
}

}  // namespace
