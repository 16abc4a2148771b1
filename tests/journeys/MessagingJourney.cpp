/*
 * Plays mail, push messages and adverts from the main menu on, with a running server behind the
 * game. A test signs in with EnterMenu, works the controls by their names, and compares the labels
 * with the counts, balances and stacks that it expects. Sees paces it all: it lets frames pass
 * until a condition holds and the fades are idle, so that a step does not overtake the answer to
 * the one before. For adverts the test takes the place of the web page, and sends through Post the
 * events that the page would send.
 */
#include "api/API.h"
#include "api/ServerRequest.h"
#include "base/DateTimeUtils.h"
#include "core/GameApp.h"
#include "core/login/EnterGame.h"
#include "engine/controls/Rows.h"
#include "engine/controls/Toggle.h"
#include "engine/controls/WebPage.h"
#include "journeys/MenuJourney.h"
#include "kit/Questions.h"
#include "messaging/adverts/DailyAdManager.h"
#include "messaging/mail/EmailUiElement.h"
#include "support/PopupButton.h"

using namespace Trovenna;

namespace {

/// Mail, push messages and adverts, with the real server at the other end. The test speaks for the advert's
/// page; tests/browser has the real one.
struct MessagingJourney : MenuJourney {
    /// Until the second answer, which makes the rows anew, has come too.
    void OpenTab(const QString& tab) {
        Tap("m_btnEmail");
        // A usable first page button stands for a loaded list. Waiting for it before the tab is
        // pressed keeps the first list's answer from arriving in the middle of the change.
        ASSERT_TRUE(Sees([] { return On<Button>("paging.page1.m_pgBtn").IsUsable(); }));
        On<Toggle>(tab + ".toggle").Press();
        ASSERT_TRUE(Sees([] { return On<Button>("paging.page1.m_pgBtn").IsUsable(); }));
    }
    static Rows<EmailUiElement>& Mails() { return On<Rows<EmailUiElement>>("_emailElements"); }

    // Gives the number of receivers that the server reports, so 0 means that nobody was
    // subscribed. The priority goes into the JSON as it is and must not hold quotes.
    int Notify(const QByteArray& priority = "normal") {
        const QByteArray message = R"({"priority":")" + priority + R"(","notification":{"title":"News"}})";
        return Call("POST", "/control/notification", message).Json()["reached"].toInt();
    }
    // The subscription takes a while to reach the server, so each check sends another message
    // until one has a receiver. More than one can therefore arrive.
    bool Reaches() {
        return Sees([&] { return Notify() == 1; }) && Reads("txtTitle", "News");
    }
    // Returns once the toggle can be pressed again, which is taken as the end of the change. A
    // single Notify right after it then counts under the new setting.
    void SwitchNotifications() {
        auto& toggle = On<Toggle>("m_btnNotification");
        toggle.Press();
        ASSERT_TRUE(Sees([&] { return toggle.IsUsable(); }, 9, 0.001));
    }

    // The page has to be open and reported as loaded before it speaks, hence the order of the
    // three steps.
    void Post(const QString& event) {
        ASSERT_TRUE(Sees([] { return On<WebPage>("_webView").IsOpen(); }));
        On<WebPage>("_webView").TellLoaded();
        On<WebPage>("_webView").Post(R"({"event":")" + event + R"(","data":{"hasUser":true}})");
    }
    // Sums the stacks in the server's own state, not what the game shows, since a player's
    // boosters can lie in several stacks.
    int Boosters() {
        int sum = 0;
        for (const server::Stack& stack : State().boosters.StacksOf(GameApp::Instance()->UserInfomation.id))
            sum += stack.amount;
        return sum;
    }
};

}  // namespace

TEST_F(MessagingJourney, AMailIsReadClaimedAndDeleted) {
    EnterMenu();
    EXPECT_TRUE(Reads("allUnread", "7"));
    OpenTab("tabEvent");
    EXPECT_TRUE(Reads("tabEvent.unread", "2"));
    // Taken only after OpenTab, because the second answer replaces the rows and an earlier
    // reference would be left without its row.
    EmailUiElement& gift = *Mails().At(1);
    gift._btnClickToCheck.Press();
    EXPECT_TRUE(Reads("tabEvent.unread", "1"));
    EXPECT_FALSE(gift.unreadMark.IsShown());

    // The first OK answers the question whether to delete, the second closes the refusal. The mail
    // stays, so its reward can still be claimed.
    gift._btnDelete.Press();
    Tap("m_btnOk");
    EXPECT_EQ(Message(), "Information: Please claim reward before delete");
    Tap("m_btnOk");
    // Read before the claim, so that the wait below can tell the 7 that are added from what was
    // there.
    const double before = GameApp::Instance()->GetResourcesAmount("TALIN_NEW");
    gift._btnClaim.Press();
    EXPECT_TRUE(Sees([] { return Toast() == "Claim reward successful!"; }));
    EXPECT_TRUE(Sees([=] { return GameApp::Instance()->GetResourcesAmount("TALIN_NEW") == before + 7; }));
    gift._btnDelete.Press();
    Tap("m_btnOk");
    EXPECT_TRUE(Sees([] { return Mails().Count() == 2; }));

    // One of the seven unread mails was read, which leaves 6 in the menu. Claiming and deleting
    // take nothing more off.
    Tap("_btnBack");
    EXPECT_TRUE(Reads("allUnread", "6"));
}

TEST_F(MessagingJourney, EventMailHasDatesAndLinksAndIsMarkedAlone) {
    // The server's clock counts milliseconds, so it is divided by 1000 before a day of 86400
    // seconds is added. The same formatter as the game's gives the text to compare.
    const QString start = DateTimeUtils::GetDateTime(UnixSeconds(clock.Now() / 1000 + 24 * 3600));
    EnterMenu();
    OpenTab("tabEvent");
    Text& text = Mails().At(0)->_txtContent;
    EXPECT_TRUE(text.GetText().startsWith("From " + start));
    // The ids are the links' positions in the text, counted from 0, and each must open its own
    // address.
    for (const QString id : {"0", "1"}) Q_EMIT text.linkPressed(id);
    EXPECT_EQ(game.phone->opened,
              (QStringList{"https://trovenna.example/festival", "https://trovenna.example/festival/rules"}));

    ASSERT_TRUE(Reads("tabEvent.unread", "2"));
    Tap("_btnReadAll");
    EXPECT_EQ(Message(), "Confirm: Mark all mail as read?");
    Tap("m_btnOk");
    EXPECT_TRUE(Sees([] { return !On<Text>("tabEvent.unread").IsShown(); }));
    // Two labels joined, not forty-one: 4 unread in one tab and 1 in the other. With the 2 event
    // mails they make the 7 of the menu, so marking one tab has left the others alone.
    EXPECT_EQ(Read("tabRace.unread") + Read("tabSystem.unread"), "41");
}

TEST_F(MessagingJourney, OverAHundredUnreadAreNotCounted) {
    EnterMenu("rin@trovenna.example");
    EXPECT_TRUE(Reads("allUnread", "99+"));
    Tap("m_btnEmail");
    EXPECT_TRUE(Reads("tabSystem.unread", "99+"));
}

TEST_F(MessagingJourney, PushMessagesComeWhileTheyAreSwitchedOn) {
    EnterMenu();
    // An open question must outlast a push message: 6 seconds after the news it is still the one
    // on the screen.
    Ask({"Confirm", "Sure?"}, {});
    ASSERT_TRUE(Reaches());
    Play(6, 0.1);
    EXPECT_EQ(Message(), "Confirm: Sure?");
    Tap("m_btnOk");

    Tap("m_btnSetting");
    SwitchNotifications();
    EXPECT_EQ(Notify(), 0);
    SwitchNotifications();
    // A message of this priority shows its title in another label than a normal one does.
    EXPECT_EQ(Notify("WARNING"), 1);
    EXPECT_TRUE(Reads("txtTitleMessage", "News"));
}

TEST_F(MessagingJourney, ARejectedDailyAdvertComesAgainAtTheGates) {
    EnterMenu("ida@trovenna.example");
    Post("adVideoEnded");
    Post("reward-rejected");
    EXPECT_EQ(Read("_txtStatus"), "Reward failed. Please try again.");
    PopupButton(ScreenIds::LumacastAdPopup, "_btnClose").Press();
    Tap("_btnLeave");
    EXPECT_EQ(Popup(), "");

    // Entering a race through the game's own request brings the advert back, as today's has not
    // been watched yet.
    ServerRequest(METHODE::POST, API::AcceptHorseIntoTheRace, {1}).Send({});
    EXPECT_TRUE(Reads("_txtTitle", "Daily Advertisement"));
    Post("adCompleted");
    EXPECT_TRUE(Sees([] { return DailyAdManager::Instance()->HasWatchedDailyAd(); }));
    // Qualified because this struct's own Post hides the inherited one. The refusal is now about
    // the horse, so the advert no longer stands in the way.
    EXPECT_EQ(ServerFixture::Post("/races/1/enter", "{}").Message(), "This is not your horse.");
}

TEST_F(MessagingJourney, FiveAdvertsADayPay) {
    EnterMenu();
    const int before = Boosters();
    Tap("m_btnWatchAndEarn");
    Tap("_btnCollect");
    for (int advert = 1; advert <= 6; ++advert) {
        Post("adCompleted");
        EXPECT_TRUE(Reads("_txtTitle", advert <= 5 ? "REWARD" : "ERROR"));
        // Each advert pays 4 boosters up to the fifth: after the fifth the sum is 20 higher, and
        // after the sixth it is still 20.
        EXPECT_EQ(Boosters(), before + 4 * std::min(advert, 5));
        Tap("_btnCollect");
    }
    // After the last collect no event is posted, so the wait runs until loading is given up.
    EXPECT_TRUE(Reads("_errorText", "Loading timed out. Please check your connection and try again."));
}

TEST_F(MessagingJourney, ASignInElsewhereRemovesThePage) {
    EnterMenu();
    NoticeSignIn();
    Tap("m_btnWatchAndEarn");
    Tap("_btnCollect");
    // Proves that push messages did arrive, so that the 0 receivers below mean a subscription that
    // has ended and not one that never began.
    ASSERT_TRUE(Reaches());
    SignIn();
    // The advert is completed only after the other sign-in, so its reward must not open a popup
    // any more.
    Post("adCompleted");
    EXPECT_TRUE(Sees([&] { return !On<WebPage>("_webView").IsOpen() && Notify() == 0; }, 20, 0.01));
    EXPECT_FALSE(UIFrameManager::Instance()->IsOpen(ScreenIds::RewardCollectionPopup));
}
