/*
 * Drives a paged race list through a fake HTTP layer: a test opens a screen, reads the query of
 * the latest request, answers it by hand and then checks the rows, the bar and the list's flags. A
 * request stays open until the test answers it, so the order of pressing and answering decides
 * which state is seen. ListScreen joins the list to a filter drop-down, and the fixture keeps the
 * newest screen so that tests can reach both.
 */
#include "kit/PagedList.h"

#include <QUrlQuery>

#include "api/MainMenuApiHelper.h"
#include "api/records/RaceRecords.h"
#include "engine/data/Record.h"
#include "support/GameTest.h"

using namespace Trovenna;

namespace {

struct Row : Cell<Record> {
    Text txtName{this, "txtName"};
    Button btnOpen{this, "btnOpen"};
    void UpdateContent(const std::shared_ptr<Record>& race) override { txtName.SetText(race->name); }
};

struct ListScreen : Component {
    explicit ListScreen(Paging paging) : races(this, "races", {.cellSize = 200}, paging) {
        races.From(MainMenuApiHelper::GetEventHistoryList);
        region.SetOptions(QStringList{"All", "Tokyo"});
        // Values pair with the options by index: choosing 1 sends region=TOKYO, while choosing 0
        // gives the empty value, which drops region from the query.
        races.FilterBy(region, "region", {"", "TOKYO"});
        // Start comes last because it sends the first request, so a test has something to answer
        // as soon as Open returns.
        races.Start({{"limit", 10}, {"page", 1}});
    }
    PagedList<Row> races;
    DropDown region{this, "region"};
};

struct PagedListTest : GameTest {
    void SetUp() override { StartSignedIn(); }

    PagedList<Row>& Open(Paging paging = Paging::Bar) {
        // A second call adds another screen and repoints the member; the former list can then be
        // reached only through the reference returned earlier.
        screen = &game->Add<ListScreen>(paging);
        return screen->races;
    }
    std::shared_ptr<TestHttp::Request> Request() const { return game->http->Last(); }
    QString Query() const { return QUrl(Request()->address).query(); }

    // Builds one answer by filling the list with copies of a single record, so the rows of a page
    // share id and name. Zero rows with a page count above zero stands for a page that no longer
    // exists.
    static QByteArray Page(const QString& name, int rows, int pages, int id = 0) {
        RaceListResponse answer{200, {.total_page = pages}};
        answer.data.records.fill({.id = id, .name = name}, rows);
        return WriteRecord(answer);
    }

    ListScreen* screen = nullptr;
};

TEST_F(PagedListTest, TheBarAsksForPagesAndOnlyItsOwnListTakesThem) {
    auto& other = Open();
    // Answered before the second screen opens, because from then on Request() returns that
    // screen's request.
    Request()->Answer(200, Page("other", 10, 3));
    auto& list = Open();
    EXPECT_TRUE(list.IsLoading());
    Request()->Answer(200, Page("first", 10, 3));
    EXPECT_FALSE(list.bar.m_btnPre.IsInteractable());

    // The index counts from zero, so button 2 asks for page 3.
    list.bar.pageObj[2].m_pgBtn.Press();
    EXPECT_EQ(Query(), "limit=10&page=3");
    EXPECT_FALSE(other.IsLoading());
    Request()->Answer(200, Page("last", 2, 3));
    EXPECT_EQ(list.rows.LiveCells().at(0)->txtName.GetText(), "last");
    EXPECT_FALSE(list.bar.m_btnNext.IsInteractable());

    list.bar.m_btnPre.Press();
    EXPECT_EQ(Query(), "limit=10&page=2");
}

TEST_F(PagedListTest, FiltersStartAtTheFirstPageAndOnlyTheLatestAnswerCounts) {
    auto& list = Open();
    Request()->Answer(200, Page("all", 10, 3));
    list.bar.m_btnNext.Press();
    // Kept by its own pointer, since Choose sends a newer request and Request() would no longer
    // return this one.
    const auto superseded = Request();
    screen->region.Choose(1);
    EXPECT_EQ(Query(), "limit=10&page=1&region=TOKYO");
    Request()->Answer(200, Page("tokyo", 1, 1));
    // The answer for page 2 arrives after the filtered one and must be dropped, or ten unfiltered
    // rows would replace the Tokyo row.
    superseded->Answer(200, Page("late", 10, 3));
    EXPECT_EQ(list.rows.GetItems().at(0)->name, "tokyo");

    list.AskForSearch("Search", "Name");
    Run(1);
    Type("inputField", "a & b");
    Player::Press("btnSearch");
    // The query is decoded here rather than compared as text: an unescaped ampersand would cut the
    // value off after "a ".
    EXPECT_EQ(QUrlQuery(QUrl(Request()->address)).queryItemValue("search", QUrl::FullyDecoded), "a & b");
    screen->region.Choose(0);
    EXPECT_FALSE(Query().contains("region"));
}

TEST_F(PagedListTest, AnEmptyListOffersToEndItsFiltersWithOneRequest) {
    auto& list = Open();
    Request()->Answer(200, Page("", 0, 0));
    EXPECT_FALSE(list.IsNarrowed());
    screen->region.Choose(1);
    list.Filter("search", "nobody");
    Request()->Answer(200, Page("", 0, 0));
    EXPECT_TRUE(list.IsEmpty() && list.IsNarrowed());

    const int asked = game->http->Count("/race-history");
    list.btnShowAll.Press();
    // Two filters are cleared but one request goes out; clearing them one by one would give asked
    // + 2.
    EXPECT_EQ(game->http->Count("/race-history"), asked + 1);
    EXPECT_EQ(Query(), "limit=10&page=1");
    EXPECT_EQ(screen->region.Value(), 0);
    EXPECT_FALSE(list.IsNarrowed());
}

TEST_F(PagedListTest, APageThatIsGoneFallsBackToTheFirst) {
    auto& list = Open();
    Request()->Answer(200, Page("all", 10, 3));
    list.GoTo(3);
    // Page 3 comes back empty with two pages left, so the list asks for page 1 by itself, and the
    // next Answer goes to that request. Next then leads to page 2, which shows that the list stood
    // at page 1.
    Request()->Answer(200, Page("", 0, 2));
    Request()->Answer(200, Page("all", 10, 2));
    list.bar.m_btnNext.Press();
    EXPECT_EQ(Query(), "limit=10&page=2");
    Request()->Answer(200, Page("all", 10, 2));

    int opened = 0;
    // The reference is used across later answers, so the test relies on the first cell being
    // refilled rather than destroyed.
    Row& row = *list.rows.LiveCells().front();
    row.btnOpen.clicked.AddListener(&row, [&] { ++opened; });
    list.Reload();
    Request()->Answer(200, Page("", 0, 1));
    Request()->Answer(200, Page("other", 10, 1, 1));
    // The fallback has put a race with id 1 where id 0 was, so a press meant for the old row must
    // not open the new one.
    row.btnOpen.Press();
    EXPECT_EQ(opened, 0) << "nobody has asked for this page";
    list.Filter("search", "all");
    Run(1);
    Request()->Answer(200, Page("all", 10, 1));
    // No time passes between this answer and the press: rows that were asked for take a press at
    // once.
    row.btnOpen.Press();
    EXPECT_EQ(opened, 1);

    list.Filter("search", "nothing");
    Request()->Answer(200, Page("", 0, 0));
    EXPECT_TRUE(list.IsEmpty());
    EXPECT_FALSE(list.bar.IsShown());
}

TEST_F(PagedListTest, EveryFailureIsToldAndLeavesAWayOn) {
    auto& list = Open();
    Request()->Answer(200, Page("first", 10, 3));
    // Covers a refusal with a message, two failures without a body, and a success status whose
    // body is not JSON.
    for (const auto& [status, body] :
         {std::pair(400, R"({"message":"No"})"), {404, ""}, {502, ""}, {200, "<html>"}}) {
        list.bar.m_btnNext.Press();
        Request()->Answer(status, body);
        Run(1);
        EXPECT_NE(Message(), "") << status;
        Press("m_btnOk");
        EXPECT_TRUE(list.HasFailed() && list.bar.m_btnNext.IsInteractable()) << status;
        EXPECT_EQ(list.rows.Count(), 10);
    }
    list.btnRetry.Press();
    // Four failed presses have not moved the list: it still shows page 1, and the retry asks for
    // page 2.
    EXPECT_EQ(Query(), "limit=10&page=2");
}

TEST_F(PagedListTest, AListThatScrollsFillsItsWindowAndGoesOnAfterAFailure) {
    auto& list = Open(Paging::Scroll);
    Request()->Answer(200, Page("short", 2, 4));
    // Two rows do not fill the window, so the next page is requested without any scrolling; twelve
    // rows are enough to stop that.
    EXPECT_EQ(Query(), "limit=10&page=2");
    Request()->Answer(200, Page("second", 10, 4));
    EXPECT_EQ(list.rows.Count(), 12);
    EXPECT_FALSE(list.IsLoading());

    list.rows.Scrolled(1300);
    Request()->Answer(500, "{}");
    list.rows.Scrolled(1310);
    // A failed page is not asked for again by the very next scroll step; after two seconds the
    // same page 3 is requested.
    EXPECT_FALSE(list.IsLoading()) << "not at once";
    Run(2);
    EXPECT_EQ(Popup(), "");
    list.rows.Scrolled(1320);
    EXPECT_EQ(Query(), "limit=10&page=3");
    Request()->Answer(200, Page("third", 10, 4));
    EXPECT_EQ(list.rows.Count(), 22);
    EXPECT_EQ(list.rows.Offset(), 1320);

    // 22 cells of 200 come to 4400 before any spacing, less than the new window of 5000, so
    // resizing alone must fetch page 4.
    list.rows.SetWindowLength(5000);
    EXPECT_EQ(Query(), "limit=10&page=4") << "nobody can scroll what fits into sight";
}

}  // namespace
