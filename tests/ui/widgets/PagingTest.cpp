/*
 * Reads two page bars the way a player sees them, as strings such as "1 (2) 3 4 ... 12". The first
 * bar is told its current and last page from outside and asks for a page through a global signal.
 * The second is set up once with a page count, then moves by its own buttons and tells its
 * listener the new page.
 */
#include <gtest/gtest.h>

#include "spare/widgets/CustomPagingUI.h"
#include "support/TestGame.h"
#include "ui/widgets/ButtonPaging.h"

using namespace Trovenna;

namespace {

struct PagedScreen : Component {
    ButtonPaging bar{this, "bar"};
    CustomPagingUI steps{this, "steps"};
};

struct PagingTest : testing::Test {
    /// What the player reads, the current page in brackets.
    QString Bar(int current, int last) {
        screen.bar.Pagging(current, last);
        QStringList shown;
        for (const RaceListPagging& page : screen.bar.pageObj)
            if (page.IsShown())
                shown << QString(page.m_objCurrent.IsShown() ? "(%1)" : "%1").arg(page.m_txtPage.GetText());
        return shown.join(' ');
    }
    // Looks a part up by its name. The cast is unchecked, so the name must exist and T must be the
    // part's real type.
    template <class T>
    T& Part(const char* name) {
        return static_cast<T&>(*screen.steps.Parts()[name].template value<QObject*>());
    }
    QString Steps() {
        QStringList shown;
        // The names stand in the order in which the parts are read, because the result is joined
        // in this order.
        for (const char* name : {"_pagingButton_1stPage", "_goLeftSymbolOfMorePage", "_pagingButton_2ndPage",
                                 "_pagingButton_3rdPage", "_pagingButton_4thPage", "_goRightSymbolOfMorePage",
                                 "_pagingButton_5thPage"}) {
            if (!Part<Control>(name).IsShown()) continue;
            // The two symbols for a gap are no PagingButton, so they must be sorted out before the
            // cast below.
            if (!QString(name).startsWith("_paging")) {
                shown << "...";
                continue;
            }
            const auto& page = Part<PagingButton>(name);
            shown << QString(page._objSelected.IsShown() ? "(%1)" : "%1").arg(page.PageNum());
        }
        return shown.join(' ');
    }
    void Next() { Part<Button>("_btnNext").Press(); }

    TestGame game;
    PagedScreen& screen = game.Add<PagedScreen>();
};

}  // namespace

TEST_F(PagingTest, TheBarShowsTheEndsAndWhatIsAroundTheCurrentPage) {
    struct Case {
        int current, last;
        const char* bar;
    };
    // A last page of 0 still shows page 1. A gap may stand for a single page, as for 5 in "1 2 (3)
    // 4 ... 6", but none is shown where the numbers run on, as in "8 9 10".
    for (const Case& c : std::initializer_list<Case>{
             {1, 0, "(1)"},
             {1, 1, "(1)"},
             {2, 5, "1 (2) 3 4 5"},
             {5, 5, "1 2 3 4 (5)"},
             {1, 10, "(1) 2 3 4 ... 10"},
             {3, 6, "1 2 (3) 4 ... 6"},
             {5, 10, "1 2 3 4 (5) 6 ... 10"},
             {7, 10, "1 ... 5 6 (7) 8 9 10"},
             {7, 20, "1 ... 5 6 (7) 8 9 ... 20"},
             {10, 10, "1 ... 8 9 (10)"},
         })
        EXPECT_EQ(Bar(c.current, c.last), c.bar) << c.current << " of " << c.last;
}

TEST_F(PagingTest, APageIsAskedForByItsNumber) {
    QList<int> asked;
    Signals::Get<OnBtnPageClickSignal>().AddListener(&screen, [&](int page) { asked << page; });
    Bar(7, 10);
    // The entry that shows the gap after page 1 is pressed as well and asks for nothing. The
    // current page, 7, does ask.
    for (RaceListPagging& page : screen.bar.pageObj) page.m_pgBtn.Press();
    EXPECT_EQ(asked, (QList<int>{1, 5, 6, 7, 8, 9, 10}));
    screen.bar.SetPaggingIteractable(false);
    // The count stays at 7 because a bar that is switched off ignores the press.
    screen.bar.pageObj[0].m_pgBtn.Press();
    EXPECT_EQ(asked.size(), 7);
}

TEST_F(PagingTest, TheOtherBarStepsByItself) {
    QList<int> told;
    screen.steps.OnClickPagingButton.AddListener(&screen, [&](int page) { told << page; });
    // Setup itself tells nothing: the first page in the list of told ones is 2, from the first
    // Next.
    screen.steps.Setup(12);
    EXPECT_EQ(Steps(), "(1) 2 3 4 ... 12");
    Next();
    EXPECT_EQ(Steps(), "1 (2) 3 4 ... 12");
    // Four steps lead from 2 to 6, where one neighbour is left on both sides. Five more lead to
    // 11, where the gap before 12 closes and the middle shows 9, 10 and 11.
    for (int i = 0; i < 4; ++i) Next();
    EXPECT_EQ(Steps(), "1 ... 5 (6) 7 ... 12");
    for (int i = 0; i < 5; ++i) Next();
    EXPECT_EQ(Steps(), "1 ... 9 10 (11) 12");
    Part<PagingButton>("_pagingButton_1stPage")._btnClick.Press();
    Part<PagingButton>("_pagingButton_1stPage")._btnClick.Press();  // tells again
    EXPECT_EQ(told, (QList<int>{2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 1, 1}));
}

TEST_F(PagingTest, FewPagesHaveNoGapsAndTheLastNoNext) {
    screen.steps.Setup(3);
    EXPECT_EQ(Steps(), "(1) 2 3");
    EXPECT_FALSE(Part<Button>("_btnPrevious").IsInteractable());
    Next();
    Next();
    EXPECT_EQ(screen.steps.CurrentPage(), 3);
    EXPECT_FALSE(Part<Button>("_btnNext").IsInteractable());
    screen.steps.SetInteractionAllButtons(false);
    EXPECT_FALSE(Part<Button>("_btnPrevious").IsInteractable());
    // Switching the buttons on again gives back only what the page allows: on page 3 of 3 Previous
    // works and Next stays off.
    screen.steps.SetInteractionAllButtons(true);
    EXPECT_TRUE(Part<Button>("_btnPrevious").IsInteractable());
    EXPECT_FALSE(Part<Button>("_btnNext").IsInteractable());
}
