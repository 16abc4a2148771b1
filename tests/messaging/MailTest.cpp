/*
 * Opens the mailbox against fake answers of the server and checks its rows, its requests and how
 * it recovers from failures. A test sets an answer, or holds a request open with Never, acts as
 * the player and then releases the request it finds by its path. Mails travel as a written page
 * response, so reading them is part of what is tested. Two tests need no game and check how the
 * text of a single mail is made.
 */
#include <QUrlQuery>

#include "base/DateTimeUtils.h"
#include "content/GameDataConfig.h"
#include "engine/controls/DropDown.h"
#include "engine/controls/Rows.h"
#include "engine/controls/Toggle.h"
#include "engine/data/Record.h"
#include "messaging/mail/EmailUiElement.h"
#include "routes/MessagingRoutes.h"
#include "support/GameTest.h"

using namespace Trovenna;

namespace {

const QString Pages = "/user/notifications";

struct MailTest : GameTest {
    static QByteArray Page(const QList<EmailRecord>& mails, int pages = 1) {
        return WriteRecord(MailBoxResponse{200, {.records = mails, .total_page = pages}});
    }
    // The first call signs in; later calls in the same test reuse the running game. The answer has
    // to be set before the button is pressed, since the press asks for the page.
    void Open(const QList<EmailRecord>& mails, int pages = 1) {
        if (!GameApp::Instance()) StartSignedIn();
        Answer(Pages, Page(mails, pages));
        Press("m_btnEmail");
    }
    static Rows<EmailUiElement>& Mails() { return On<Rows<EmailUiElement>>("_emailElements"); }
    static EmailUiElement& Row(int index = 0) { return *Mails().At(index); }
    QString LastQuery() const { return QUrl(game->http->Find(Pages)->address).query(); }
};

}  // namespace

TEST(EmailTest, TimePlaceholdersBecomeLocalDates) {
    const QString date = DateTimeUtils::GetDateTime(UnixSeconds(1700000000));
    EXPECT_EQ(Email({.content = "[[1700000000]] to [[[1700000000]]]"}).Content, date + " to [" + date + "]");
    // Kept as written: a word, single or empty brackets, a time some three million years ahead,
    // and a number too big for 64 bits.
    for (const QString text :
         {"[[soon]] [1700000000] [[]] ]", "[[99999999999999]]", "[[99999999999999999999999]]"})
        EXPECT_EQ(Email({.content = text}).Content, text);
}

TEST(EmailTest, OneOfTheGamesOwnKeepsItsWordsAndHasNoReward) {
    const Email mail(7, "gift", "Hello", "[[1700000000]]", true, false);
    EXPECT_EQ((QStringList{mail.Icon, mail.Title, mail.Content, mail.CreateTime}),
              (QStringList{"gift", "Hello", "[[1700000000]]", ""}));
    EXPECT_TRUE(mail.IsRead);
    EXPECT_FALSE(mail.IsClaimReward || mail.HasReward());
}

TEST_F(MailTest, TheServersMailsCountAndNotTheOpeners) {
    StartSignedIn();
    Answer(Pages, Page({{.id = 1, .title = "fresh"}}));
    // The opener hands over a mail of its own, id 2. The window must show the page it reads
    // itself, or outdated mails would stay.
    Show<OnShowMailBoxWindow>(MailBoxWindowProperties(MailBoxData{.records = {{.id = 2, .title = "old"}}}));
    Run(1);
    ASSERT_EQ(Mails().Count(), 1);
    EXPECT_EQ(Row()._txtTitle.GetText(), "fresh");
}

TEST_F(MailTest, EachAddressOpensItsOwnPageAndNothingElseOpensAny) {
    // Taking the inner link tag out of the first word forms a new one, so the text has to be
    // cleaned until none is left. Equal addresses share the number 0, and the longer one gets 1
    // although it begins with the shorter.
    Open(
        {{.content =
              R"(<li<link>nk="1">Win</link> https://a.example/x https://a.example/x/y https://a.example/x)"}});
    EXPECT_EQ(Row()._txtContent.GetText(), R"(Win <link="0"><u>https://a.example/x</u></link> )"
                                           R"(<link="1"><u>https://a.example/x/y</u></link> )"
                                           R"(<link="0"><u>https://a.example/x</u></link>)");
    // Only a number given to an address opens one: "1" and "0" do, while a foreign address, an
    // empty id and "10" don't.
    for (const QString id : {"1", "https://evil.example", "", "10", "0"})
        Q_EMIT Row()._txtContent.linkPressed(id);
    EXPECT_EQ(game->phone->opened, (QStringList{"https://a.example/x/y", "https://a.example/x"}));
}

TEST_F(MailTest, AFloodOfMailsOrLinksIsCut) {
    QList<EmailRecord> mails(30'000);
    for (int id = 0; id < mails.size(); ++id) mails[id].id = id;
    // Ten thousand tags nested in each other: not even a closing bracket of them may reach the
    // text.
    mails[0].content = QString("<link").repeated(10'000) + QString(">").repeated(10'000);
    // Of 900 addresses 100 become links, just as 100 of the 30,000 mails become rows.
    for (int link = 0; link < 900; ++link) mails[1].content += QString("https://a.example/%1 ").arg(link);
    Open(mails);
    EXPECT_EQ(Mails().Count(), 100);
    EXPECT_FALSE(Row()._txtContent.GetText().contains('>'));
    EXPECT_EQ(Row(1)._txtContent.GetText().count("<link="), 100);
}

TEST_F(MailTest, RewardsTakeTheirSlots) {
    // A list of old names alone is shown with the _NEW names while unclaimed and with its old ones
    // once claimed. An old ORVA beside a TALIN_NEW shows 0. In both cases with three items only
    // the second is shown, and GOLD has no slot.
    const struct {
        QList<Reward> items;
        bool claimed;
        QStringList shown;
    } cases[] = {
        {{{5, "ORVA"}, {7, "TALIN"}}, false, {"5 ORVA_NEW", "7 TALIN_NEW"}},
        {{{5, "ORVA"}, {7, "TALIN"}}, true, {"5 ORVA", "7 TALIN"}},
        {{{5, "ORVA"}, {7, "TALIN_NEW"}}, true, {"0 ORVA_NEW", "7 TALIN_NEW"}},
        {{{1, "ORVA_NEW"}, {2, "TALIN_NEW"}, {3, "ORVA"}}, false, {"2 TALIN_NEW"}},
        {{{1, "TALIN"}, {2, "ORVA_NEW"}, {3, "ORVA"}}, true, {"2 ORVA_NEW"}},
        {{{9, "ORVA"}}, true, {"9 ORVA"}},
        {{{9, "GOLD"}}, false, {}},
    };
    for (const auto& [items, claimed, expected] : cases) {
        Open({{.claimed = claimed, .items = items}});
        QStringList shown;
        for (const QString slot : {"_rewardEmail._objItemORVA", "_rewardEmail._objItemTALIN"})
            if (On<Control>(slot).IsShown())
                shown << Read(slot + ".amount") + ' ' +
                             QUrl(On<Image>(slot + ".icon").Source()).fileName().chopped(4);
        EXPECT_EQ(shown, expected);
        Press("_btnBack");
    }
}

TEST_F(MailTest, TabsFilterAndPagesMakeTheQuery) {
    Open({{.id = 1}}, 3);
    Press("paging.m_btnNext");
    EXPECT_EQ(LastQuery(), "page=2&type=RACE&limit=10");
    On<DropDown>("sortDropDown").Choose(1);
    // Changing the tab leaves page 2 for page 1, as another kind of mail has pages of its own, but
    // keeps the filter for unread ones.
    On<Toggle>("tabSystem.toggle").Press();
    Run(1);
    EXPECT_EQ(LastQuery(), "page=1&type=SYSTEM&seen=false&limit=10");
    Press("paging.page3.m_pgBtn");
    EXPECT_FALSE(On<Button>("paging.m_btnNext").IsUsable());

    // Opening the mailbox again resets page, tab and filter.
    Press("_btnBack");
    Press("m_btnEmail");
    EXPECT_EQ(LastQuery(), "page=1&type=RACE&limit=10");
    EXPECT_FALSE(On<Toggle>("tabSystem.toggle").IsOn());
}

TEST_F(MailTest, OnlyTheLatestPageCountsAndAFailureFreesTheButtons) {
    Open({{.id = 1, .title = "race"}}, 2);
    game->http->Never(Pages);
    On<Toggle>("tabEvent.toggle").Press();
    const auto events = game->http->Find(Pages);
    On<Toggle>("tabSystem.toggle").Press();
    // Id 2 comes twice: the later mail takes the place of the earlier, so two rows remain and the
    // first is "system".
    game->http->Find(Pages)->Answer(
        200, Page({{.id = 2, .title = "first"}, {.id = 3}, {.id = 2, .title = "system"}}, 2));
    events->Answer(200, Page({{.id = 4, .title = "event"}}));
    game->http->Find(Pages)->Answer(404);

    ASSERT_EQ(Mails().Count(), 2);
    EXPECT_EQ(Row()._txtTitle.GetText(), "system");
    EXPECT_TRUE(On<Button>("paging.page2.m_pgBtn").IsUsable());
}

TEST_F(MailTest, MailsOfAnotherKindNeverPassForThoseThatCouldNotBeRead) {
    Open({{.id = 1}});
    Refuse(Pages, 500);
    // With no answer for the new tab the race mails have to go, else they would pass for events.
    On<Toggle>("tabEvent.toggle").Press();
    Run(1);
    EXPECT_EQ(Mails().Count(), 0);

    Answer(Pages, Page({{.id = 2}}));
    Press("btnRetry");
    EXPECT_EQ(Mails().Count(), 1);
    EXPECT_TRUE(On<Button>("btnRetry").IsHidden());
}

TEST_F(MailTest, AMailThatWasDeletedWithoutAnAnswerGoes) {
    Open({{.id = 1}, {.id = 2}});
    Answer("/1/read", "{}");
    Press("_btnDelete");
    Press("m_btnOk");
    // Set before the delete fails, because the mailbox then reads the page again to find out
    // whether the mail is gone.
    Answer(Pages, Page({{.id = 2}}));
    game->http->Find("/1/delete")->Fail();
    Run(1);
    Press("m_btnOk");
    EXPECT_EQ(Mails().Count(), 1);

    Refuse("/2/delete", 400);
    Press("_btnDelete");
    Press("m_btnOk");
    EXPECT_EQ(Mails().Count(), 1);
}

TEST_F(MailTest, TheMailThatMovesUpIsNotDeletedByTheNextTap) {
    Open({{.id = 1}, {.id = 2}});
    Answer("/1/read", "{}");
    Answer("/1/delete", "{}");
    Press("_btnDelete");
    Player::Press("m_btnOk");
    Run(0.3);
    ASSERT_EQ(Mails().Count(), 1);
    // 0.3 seconds after the delete the second mail lies where the first was, and a tap there opens
    // nothing. The next tap, 0.5 seconds later, brings up the question as usual.
    for (const QString popup : {"", "MessegerPopup"}) {
        Player::Press("_btnDelete");
        Run(0.5);
        EXPECT_EQ(Popup(), popup);
    }
}

TEST_F(MailTest, AReopenedMailboxHasEachRowOnce) {
    Open({{.id = 1}});
    Press("_btnBack");
    game->http->Never(Pages);
    Press("m_btnEmail");
    game->http->Find(Pages)->Answer(200, Page({{.id = 1}}));
    game->http->Find(Pages)->Answer(500);
    EXPECT_EQ(Mails().Count(), 1);
}

TEST_F(MailTest, AClaimIsSentOnceAndARefusedOneCanBeTriedAgain) {
    Open({{.id = 8, .items = {{5, "ORVA"}}}});
    Press("_btnClickToCheck");
    Press("_btnClaim");
    Press("_btnClaim");
    EXPECT_EQ(game->http->Count("/8/claim"), 1);
    game->http->Find("/8/claim")->Answer(400);

    Press("_btnClaim");
    game->http->Find("/8/claim")->Answer(200);
    Run(0.5);
    EXPECT_EQ(Toast(), "Claim reward successful!");
    EXPECT_FALSE(Row()._btnClaim.IsUsable());
}

TEST_F(MailTest, MarkingAllGreysTheRowsAndShowsAllAgain) {
    Answer("/read-all", "{}");
    Open({{.id = 1}});
    Press("_btnReadAll");
    Press("m_btnOk");
    EXPECT_FALSE(Row().unreadMark.IsShown());

    // With the filter for unread mails still on, everything just marked as read would vanish from
    // the list, so the filter is dropped.
    On<DropDown>("sortDropDown").Choose(1);
    Press("_btnReadAll");
    Press("m_btnOk");
    EXPECT_FALSE(LastQuery().contains("seen"));
}

TEST_F(MailTest, ARefusedClaimReadsThePageAgainForTheFirstAnswerMayBeLost) {
    Open({{.id = 8, .items = {{5, "ORVA"}}}});
    Press("_btnClickToCheck");
    Press("_btnClaim");
    // The page now says claimed. The refusal makes the mailbox read it, which turns the claim
    // button off and lets the mail be deleted.
    Answer(Pages, Page({{.claimed = true, .id = 8, .items = {{5, "ORVA"}}}}));
    game->http->Find("/8/claim")->Answer(400, R"({"message":"Claimed already"})");
    Run(1);
    EXPECT_TRUE(Row()._btnClaim.IsHidden() || !Row()._btnClaim.IsInteractable());
    Answer("/8/delete", "{}");
    Answer("/8/read", "{}");
    Press("_btnDelete");
    Press("m_btnOk");
    EXPECT_EQ(game->http->Count("/8/delete"), 1);
}

TEST_F(MailTest, TheMailButtonWaitsForItsPageAndIsFreeAfterARefusal) {
    StartSignedIn();
    game->http->Never(Pages);
    Press("m_btnEmail");
    EXPECT_FALSE(On<Button>("m_btnEmail").IsInteractable());
    game->http->Find(Pages)->Answer(500);
    Run(1);
    EXPECT_TRUE(On<Button>("m_btnEmail").IsInteractable());
}
