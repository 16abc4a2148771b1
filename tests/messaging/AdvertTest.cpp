/*
 * Plays a fake web page against the advert popup and checks what the game makes of its events,
 * failures and silences. Events go in as JSON text through Post; what they cause is read from
 * callbacks, from requests counted on the fake HTTP layer and from texts on the screen. The popup
 * is tried by itself first, then as the daily advert that is due at sign-in, and last as the
 * rewarded advert behind a button.
 */
#include "api/NetworkManager.h"
#include "core/Messages.h"
#include "engine/controls/WebPage.h"
#include "kit/Navigation.h"
#include "messaging/adverts/DailyAdManager.h"
#include "messaging/adverts/RewardCollectionPopupUI.h"
#include "routes/MessagingRoutes.h"
#include "routes/SessionSignals.h"
#include "support/GameTest.h"
#include "support/PopupButton.h"
#include "ui/popups/WarningPopupProperties.h"

using namespace Trovenna;

namespace {

const QString TrackView = "/lumacast/track-view";
const QString Boosters = "/lumacast/reward-boosters";
const QString Increment = "/lumacast/increment-view";

struct AdvertTest : GameTest {
    static WebPage& Page() { return On<WebPage>("_webView"); }
    static bool IsPlaying() { return UIFrameManager::Instance()->IsOpen(ScreenIds::LumacastAdPopup); }
    static Button& Close() { return PopupButton(ScreenIds::LumacastAdPopup, "_btnClose"); }
    // The data goes into the text as it stands, so it has to be valid JSON itself. One arg call
    // fills in both values, which leaves a %1 inside the data alone.
    static void Post(const QString& event, const QString& data = "{}") {
        Page().Post(QString(R"({"event":"%1","data":%2})").arg(event, data));
    }
    static void EndVideo() { Post("adVideoEnded", R"({"hasUser":true})"); }
};

struct AdvertPopupTest : AdvertTest {
    AdvertPopupTest() { StartSignedIn(); }

    void Open(const QString& type = "required", bool hasClose = true) {
        auto advert = std::make_shared<LumacastAdPopupProperties>();
        advert->Type = type;
        advert->ShowCloseBtn = hasClose;
        advert->OnAdCompleted = {&game->owner,
                                 [this](bool bypassed) { Note(bypassed ? "bypassed" : "watched"); }};
        advert->OnClose = {&game->owner, [this] { Note("left"); }};
        OpenPopup(ScreenIds::LumacastAdPopup, advert);
        Run(1);
    }
    void Play(const QString& type = "required", bool hasClose = true) {
        Open(type, hasClose);
        Page().TellLoaded();
    }
    // The popup has to be closed before it reports, else the text becomes "too early". Outcomes
    // are appended, so a second report shows up too, as "watchedwatched".
    void Note(const QString& outcome) { outcomes += IsPlaying() ? "too early" : outcome; }

    QString outcomes;
};

struct DailyAdTest : AdvertTest {
    DailyAdTest() { Answer(TrackView, R"({"data":{"daily_ad_enabled":true,"is_watched":false}})"); }
    void Enter() {
        StartSignedIn();
        Run(1);
    }
    void ComeBack() {
        game->world.NoticeFocus();
        Run(1);
    }
};

struct WatchAndEarnTest : AdvertTest {
    WatchAndEarnTest() {
        // Four entries make two rows: the Carrots of both forms add up to 1 + 2 = 3, the entry
        // with quantity 0 is dropped, and the one without a name is listed as Reward.
        Answer(Boosters, R"({"data":[{"quantity":1,"booster":{"name":"Carrot"}},{"quantity":0,"name":"Hay"},)"
                         R"({"quantity":4},{"quantity":2,"name":"Carrot"}]})");
        StartSignedIn();
        Press("m_btnWatchAndEarn");
    }
    void Watch() {
        Press("_btnCollect");
        Page().TellLoaded();
    }
    static QString Rewards() {
        QStringList rows;
        for (const RewardItemRowUI* row : On<Rows<RewardItemRowUI>>("_spawnedItems").All())
            rows << row->_itemName.GetText() + row->_itemQuantity.GetText();
        return rows.join(' ');
    }
};

}  // namespace

// The popup

TEST_F(AdvertPopupTest, ReportsOnceAndHearsNoJunk) {
    Play();
    WebPage& page = Page();
    const int first = page.Turn();
    const QString completed = R"({"event":"adCompleted"})";
    // The last entry is a valid adCompleted followed by LongestText spaces, so it is its length
    // alone that gets it refused.
    for (const QString& junk :
         QStringList{"", "[", "{}", R"({"event":7})", completed + QString(WebPage::LongestText, ' ')})
        page.Post(junk);
    EXPECT_EQ(outcomes, "");
    page.Post(completed);
    page.Post(completed);
    // A second showing is running now. An event with the turn of the first must not end it, else
    // "watched" would be there twice.
    Play();
    page.Post(completed, first);
    EXPECT_EQ(outcomes, "watched");
}

TEST_F(AdvertPopupTest, EveryFailureLetsThePlayerPass) {
    // Four ways to fail: the page does not load, it reports an error, it says nothing for 30
    // seconds, or no reward follows within 181 seconds of the video's end. There is no close
    // button, so without the bypass the player would be stuck.
    const std::function<void()> failures[] = {
        [] { Page().TellFailed(); },
        [] { Post("adError"); },
        [this] { Run(30); },
        [this] { Page().TellLoaded(), EndVideo(), Run(181); },
    };
    for (const auto& fail : failures) {
        Open("required", false);
        fail();
        EXPECT_EQ(std::exchange(outcomes, {}), "bypassed");
    }
}

TEST_F(AdvertPopupTest, APageThatNeverEndsCanBeLeft) {
    Play("required", false);
    // Each ended video starts the wait anew: 121 + 121 = 242 seconds pass here without a bypass,
    // though 181 seconds after one video would bring it. The close button is needed only after the
    // third.
    for (int i = 0; i < 2; ++i) {
        EXPECT_FALSE(Close().IsUsable());
        EndVideo();
        Run(121);
    }
    EndVideo();
    Close().Press();
    Press("_btnLeave");
    EXPECT_EQ(outcomes, "left");
}

TEST_F(AdvertPopupTest, LeavingARequiredOneAsksFirstAndWaitsForTheReward) {
    Play();
    Post("adVideoEnded", R"({"hasUser":false})");
    Close().Press();
    EXPECT_FALSE(Page().IsShown());
    Press("_btnKeepWatching");
    EXPECT_TRUE(Page().IsShown());

    EndVideo();
    Close().Press();
    EXPECT_FALSE(On<Control>("_leaveConfirmPanel").IsShown());
    // A rejected reward ends the waiting without a result: 200 seconds are more than the 181 after
    // which the popup would otherwise let the player pass.
    Post("reward-rejected");
    Run(200);
    EXPECT_EQ(outcomes, "");

    // An optional advert can be left at once and unasked, even when it is opened with ShowCloseBtn
    // off.
    Play("optional", false);
    Close().Press();
    EXPECT_EQ(outcomes, "left");
}

TEST_F(AdvertPopupTest, ThePageMakesWayForPopupsAndPlaysOn) {
    Play();
    const int turn = Page().Turn();
    ShowMessage("Information", "Hello");
    // Two popups lie over the advert now. Closing the upper one must not bring the page back while
    // the message is still there.
    OpenPopup(ScreenIds::WarningPopup, {}, Opening::Over);
    Run(1);
    PopupButton(ScreenIds::WarningPopup, "btnOk").Press();
    Run(1);
    EXPECT_FALSE(Page().IsShown());
    Press("m_btnOk");
    EXPECT_TRUE(Page().IsShown());
    EXPECT_EQ(Page().Turn(), turn);
}

TEST_F(AdvertPopupTest, WaitsForTheNetwork) {
    game->phone->online = false;
    Open();
    // Longer than the 30 seconds allowed for loading, which must not run out while the device is
    // offline.
    Run(40);
    EXPECT_EQ(Read("_txtStatus"), "No internet connection. Please check your network.");
    game->phone->online = true;
    Run(1.1);
    EXPECT_TRUE(Page().IsOpen());
    game->phone->online = false;
    // An error while offline is put down to the network: the page closes, but no bypass is
    // reported.
    Post("adError");
    EXPECT_FALSE(Page().IsOpen());
    EXPECT_EQ(outcomes, "");
}

TEST_F(AdvertPopupTest, SigningOutReportsNothingAndTellsTheNextPageOnly) {
    Play();
    WebPage& page = Page();
    const NetworkManager& network = *NetworkManager::Instance();
    EXPECT_TRUE(page.Html().contains(QString(R"(data-partner-id="%1" data-partner-name="%2")")
                                         .arg(network.LumacastPartnerId(), network.LumacastPartnerName())));
    App().ChangeScene("Login");
    EXPECT_FALSE(page.IsOpen() || IsPlaying());
    Run(40);
    for (const QString flag : {"1", "0"}) {
        Open();
        EXPECT_TRUE(page.Html().contains("data-force-logout=\"" + flag));
    }
    EXPECT_EQ(outcomes, "");
}

// The daily advert

TEST_F(DailyAdTest, InDoubtTheDayCountsAsWatched) {
    // A failed, unreadable or empty answer counts like a watched advert, so a server in trouble
    // doesn't put one in the player's way.
    const std::pair<int, QByteArray> answers[] = {
        {500, ""},
        {404, ""},
        {200, "<html>"},
        {200, "{}"},
        {200, R"({"data":{"daily_ad_enabled":true,"is_watched":true}})"}};
    for (const auto& [status, body] : answers) {
        Restart();
        Refuse(TrackView, status, body);
        Enter();
        // Asks once more by hand. The count stays 1 because the outcome of the first request is
        // kept.
        DailyAdManager::Instance()->CheckAndShowDailyAd();
        EXPECT_FALSE(IsPlaying());
        EXPECT_EQ(game->http->Count(TrackView), 1);
    }
}

TEST_F(DailyAdTest, IsDueAgainWithTheNextUtcDay) {
    // Two minutes before midnight UTC: the first return is still on 1 May and shows nothing, the
    // 120 seconds in the background lead into 2 May, and the advert is due again.
    game->time->unixAtStart = QDateTime({2024, 5, 1}, {23, 58}, Qt::UTC).toMSecsSinceEpoch();
    Answer("/lumacast/update-ad-required", "{}");
    Enter();
    EXPECT_EQ(Read("_txtTitle"), "Daily Advertisement");
    Post("adCompleted");
    Run(5);
    EXPECT_TRUE(game->world.scenes.IsLoaded("GameStreaming"));
    ComeBack();
    EXPECT_FALSE(IsPlaying());
    game->Background(120);
    ComeBack();
    EXPECT_TRUE(IsPlaying());
}

TEST_F(DailyAdTest, AFailedOneComesAgainWithThePlayerAndOnDemand) {
    Enter();
    Post("adError");
    EXPECT_EQ(game->http->Count("/lumacast/update-ad-required"), 0);
    ComeBack();
    ASSERT_TRUE(IsPlaying());

    // A demand while an advert is playing is met by that one; no second follows once it is
    // completed.
    Signals::Get<OnDailyAdDemanded>().Dispatch();
    Run(1);
    Post("adCompleted");
    Run(1);
    EXPECT_FALSE(IsPlaying());
}

TEST_F(DailyAdTest, OnTheWayInTheServerGetsItOnceAndThenDecides) {
    // The refused user information makes the advert play before the main menu is reached.
    // Afterwards the server decides: if it now lets the player in, the game goes on, otherwise a
    // message leads back to the sign-in instead of another advert.
    for (const bool isCounted : {true, false}) {
        SCOPED_TRACE(isCounted);
        Restart();
        Answer("/lumacast/update-ad-required", "{}");
        game->secrets->values["tn_login_info"] = R"({"user_id":7,"access_token":"token-7"})";
        Refuse("/user/information", 401, R"({"message":"The user hasn't actually seen any ads today"})");
        Start();
        ASSERT_TRUE(IsPlaying());
        if (isCounted) AnswerAsUsual();
        Post(isCounted ? "adCompleted" : "adError");
        Run(5);
        if (isCounted) {
            EXPECT_EQ(Scene(), "MainMenu");
            continue;
        }
        EXPECT_EQ(Message(),
                  "Information: Today's advertisement hasn't been counted.\nPlease sign in again.");
        Press("m_btnOk");
        Run(3);
        ASSERT_EQ(Scene(), "Login");
        Press("m_btnLoginUsername");
        Type("m_inputEmail", "ana@example.com");
        Type("m_inputPassword", "secret");
        Press("m_btnLogin");
        Press("m_btnCancel");
        Run(3);
        EXPECT_TRUE(IsPlaying()) << "the next sign-in has an advert of its own";
    }
}

TEST_F(DailyAdTest, WaitsForTheNetworkAndForgetsWhoHasSignedOut) {
    game->http->Never(TrackView);
    game->phone->online = false;
    Enter();
    EXPECT_EQ(game->http->Count(TrackView), 0);
    game->phone->online = true;
    Run(1.1);
    ASSERT_EQ(game->http->Count(TrackView), 1);

    App().ChangeScene("Login");
    // For a player who is signed in, "{}" counts as watched. This answer comes after the sign-out
    // and has to be dropped, or it would spare the next player the advert.
    game->http->Find(TrackView)->Answer(200, "{}");
    EXPECT_FALSE(DailyAdManager::Instance()->HasWatchedDailyAd());
}

TEST_F(DailyAdTest, LeavesTheWarningForAfterwards) {
    Answer("/fcm/warning-notification", R"({"data":[{"template":{"title":"Careful"}}]})");
    Enter();
    Post("adCompleted");
    EXPECT_EQ(Popup(), "WarningPopup");
}

// Watch and earn

TEST_F(WatchAndEarnTest, OneAdvertIsCountedOnceAndTheNextFollowsItsReward) {
    EXPECT_EQ(Rewards(), "Carrot×3 Reward×4");
    Watch();
    QStringList scripts;
    QObject::connect(&Page(), &WebPage::scriptRequested, [&](const QString& script) { scripts << script; });
    Refuse(Boosters, 500);
    Post("adCompleted");
    Post("adCompleted");
    ASSERT_EQ(game->http->Count(Increment), 1);
    game->http->Find(Increment)->Answer(200);
    Run(1);
    EXPECT_EQ(scripts, QStringList{"fetchRemainingViews();"});
    EXPECT_EQ(Read("_txtTitle") + ' ' + Rewards(), "REWARD Carrot×3 Reward×4");

    Watch();
    Post("adCompleted");
    game->http->Find(Increment)->Answer(404);
    EXPECT_EQ(Read("_txtTitle") + Rewards(), "ERROR");
}

TEST_F(WatchAndEarnTest, CountsWhatIsLeftByItself) {
    Watch();
    // What is left is dailyLimit minus adViewsToday, whatever remainingViews says: 5 - 1 = 4. 5 -
    // 7 is raised to 0, and 2147483647 + 2147483648 doesn't fit an int and is held at 2147483647.
    // When signed out, with an error or with a limit of 0, no text is shown.
    const std::pair<QString, QString> cases[] = {
        {R"({"loggedIn":true,"dailyLimit":5,"adViewsToday":1,"remainingViews":9})", "4"},
        {R"({"loggedIn":true,"dailyLimit":5,"adViewsToday":7})", "0"},
        {R"({"loggedIn":true,"dailyLimit":2147483647,"adViewsToday":-2147483648})", "2147483647"},
        {R"({"loggedIn":false,"dailyLimit":5})", ""},
        {R"({"loggedIn":true,"dailyLimit":5,"error":"x"})", ""},
        {R"({"loggedIn":true,"dailyLimit":0})", ""},
    };
    for (const auto& [counts, left] : cases) {
        Post("remainingViews", counts);
        EXPECT_EQ(On<Text>("_textRemaining").IsShown(), !left.isEmpty());
        EXPECT_TRUE(left.isEmpty() || Read("_textRemaining") == "Remaining Ads: <b>" + left + "</b>");
    }
}

TEST_F(WatchAndEarnTest, AFailedPageStaysHiddenAndALateAnswerOpensNothing) {
    Watch();
    Post("adError");
    // Closing a popup brings back a page that was only hidden. One that has failed must stay
    // hidden, with the error text in its place.
    ShowMessage("Information", "Hello");
    Press("m_btnOk");
    EXPECT_FALSE(Page().IsShown());
    EXPECT_EQ(Read("_errorText"), "Ad playback failed. Please try again.");
    Press("btnRetry");
    EXPECT_EQ(Read("_errorText"), "Loading ad...");
    EXPECT_FALSE(On<Button>("btnRetry").IsShown());

    Post("adCompleted");
    Press("_btnBack");
    game->http->Find(Increment)->Answer(400);
    EXPECT_EQ(Popup(), "");
    EXPECT_TRUE(On<Button>("m_btnWatchAndEarn").IsUsable());
}
