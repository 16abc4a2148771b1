/*
 * Runs web pages inside the game with a real browser, from adverts that play and pay to pages that
 * misbehave. A test enters the menu, gets a WebPage, loads a document into it and calls Draw(),
 * which creates the picture that makes the page run. Awaits() then keeps the game going until the
 * page's messages or failures have arrived. The file has its own main(), because the browser must
 * be prepared before the application object exists.
 */
#include <QClipboard>
#include <QDeadlineTimer>
#include <QFile>
#include <QGuiApplication>
#include <QQuickWindow>

#include "core/GameApp.h"
#include "desktop/Browser.h"
#include "engine/controls/WebPage.h"
#include "engine/view/QuickViewHost.h"
#include "journeys/MenuJourney.h"
#include "messaging/adverts/DailyAdManager.h"

using namespace Trovenna;

namespace {

/// The whole game against the real server. Only the page is drawn, and by the real browser.
struct BrowserTest : MenuJourney {
    void SetUp() override {
        const QString looks = WebPage::findBrowser();
        QQmlComponent browser(&views.Engine(), QUrl(looks));
        // Skipping in SetUp() also skips the body of the test, so a machine without a browser
        // reports no failure.
        if (looks.isEmpty() || browser.errorString().contains("is not installed"))
            GTEST_SKIP() << "No browser can run here.";
        game.world.views = nullptr;
        window.resize(640, 360);
        window.show();
    }

    // The control and the parent are handed over at creation, so the picture has both from the
    // start. A second call replaces the picture of the page before. The assertion at the end
    // leaves only this function, not the test that called it.
    void Draw(WebPage& page) {
        QQmlComponent looks(&views.Engine(), QUrl("qrc:/Trovenna/controls/GameWebPage.qml"));
        picture.reset(
            looks.createWithInitialProperties({{"control", QVariant::fromValue<QObject*>(&page)},
                                               {"parent", QVariant::fromValue(window.contentItem())},
                                               {"width", 640},
                                               {"height", 360}}));
        ASSERT_TRUE(picture) << looks.errorString().toStdString();
    }
    /// The page that the game has just opened, led to the port of the test's server.
    void PlayAdvert() {
        ASSERT_TRUE(Sees([] { return On<WebPage>("_webView").IsOpen(); }));
        auto& page = On<WebPage>("_webView");
        // The document is loaded again under the address of the test's server but keeps its own
        // path, so that what it requests goes to that server.
        page.Load(QString(page.Html()), server->Address() + page.BaseAddress().path());
        Draw(page);
    }
    /// The page runs in real time; the game's time all but stands still meanwhile.
    bool Awaits(const std::function<bool()>& condition) {
        // The limit is 25 seconds of real time. Running out returns false and fails nothing by
        // itself, so a caller can wait once more, as the memory test does.
        const QDeadlineTimer patience(25'000);
        while (!patience.hasExpired())
            if (Sees(condition, 0.002, 0.0002)) return true;
        return false;
    }
    bool AwaitsText(const QString& label, const QString& text) {
        return Awaits([&] { return Read(label) == text; });
    }
    void Click() {
        for (const QEvent::Type type : {QEvent::MouseButtonPress, QEvent::MouseButtonRelease}) {
            // The buttons field tells what is held after the event: the left button on a press,
            // nothing on a release.
            const Qt::MouseButtons held = type == QEvent::MouseButtonPress ? Qt::LeftButton : Qt::NoButton;
            QMouseEvent event(type, QPointF(100, 100), QPointF(100, 100), Qt::LeftButton, held, {});
            QCoreApplication::sendEvent(&window, &event);
        }
    }

    // Members are destroyed from the last to the first. The picture goes before the window whose
    // content it sits in, and the QML engine that created it goes last.
    QuickViewHost views{game.world};
    QQuickWindow window;
    std::unique_ptr<QObject> picture;
};

struct PageHolder : Component {
    WebPage page{this, "page"};
};

}  // namespace

TEST_F(BrowserTest, TheDailyAdvertPlaysAndClosesByItself) {
    EnterMenu("ida@trovenna.example");
    PlayAdvert();
    // Nothing is tapped here: the page has to report by itself that the advert was watched. The
    // empty popup name below then shows that it has closed too.
    ASSERT_TRUE(Awaits([] { return DailyAdManager::Instance()->HasWatchedDailyAd(); }));
    EXPECT_EQ(Post("/lumacast/track-view").Data()["is_watched"], true);
    EXPECT_EQ(Popup(), "");
}

TEST_F(BrowserTest, AnAdvertPaysAndThePartnerCountsItForItsVisitor) {
    EnterMenu();
    Tap("m_btnWatchAndEarn");
    Tap("_btnCollect");
    PlayAdvert();
    // The three waits follow the course of one advert: five are left before it pays, the reward
    // appears, and then four are left.
    EXPECT_TRUE(AwaitsText("_textRemaining", "Remaining Ads: <b>5</b>"));
    EXPECT_TRUE(AwaitsText("_txtTitle", "REWARD"));
    EXPECT_TRUE(AwaitsText("_textRemaining", "Remaining Ads: <b>4</b>"));

    // Another player gets their own counts once the page has dropped the cookie.
    SignIn("jin@trovenna.example");
    Post("/lumacast/track-view");
    Order("/adverts", R"({"next": "fail"})");
    // This must be set before the next advert opens, as that page is the one to drop the cookie.
    // The count of 5 further down shows that the second player did not inherit the first one's 4.
    GameApp::Instance()->PendingLumacastLogout = true;
    Tap("_btnCollect");
    PlayAdvert();
    EXPECT_TRUE(AwaitsText("_textRemaining", "Remaining Ads: <b>5</b>"));
    EXPECT_TRUE(AwaitsText("_errorText", "Ad playback failed. Please try again."));
}

TEST_F(BrowserTest, AHostilePageAchievesNothing) {
    EnterMenu();
    WebPage& page = GameApp::Instance()->Owner().Add<PageHolder>().page;
    // Messages and failures go into the same list in the order they arrive, so one comparison at
    // the end shows that nothing else got through.
    QStringList texts;
    page.posted.AddListener(&game.owner, [&](const QString& text) { texts << text; });
    page.failed.AddListener(&game.owner, [&] { texts << "failed"; });
    QGuiApplication::clipboard()->setText("the wallet's answer");
    // Each attempt has 200 ms and reports "got" only if it yields something. Those marked void
    // yield nothing even when they work; the clipboard and the number of windows checked below
    // reveal them. The overlong message must not arrive either. The listener runs once, however
    // often the page is clicked.
    page.Load(
        R"(<body style="margin: 0; height: 100vh"><input type="file"><a download href="data:,x"></a><script>
        const attempt = async act => {
            const giveUp = new Promise(resume => setTimeout(resume, 200))
            try { if (await Promise.race([act(), giveUp])) postToGame("got " + act) } catch {}
        }
        onload = () => postToGame("ready")
        document.body.addEventListener("click", async () => {
            postToGame("x".repeat(100000))
            document.oncopy = event => { event.clipboardData.setData("text/plain", "forged"); event.preventDefault() }
            document.onpaste = event => postToGame(event.clipboardData.getData("text/plain"))
            for (const act of [
                () => void document.execCommand("copy"), () => navigator.clipboard.writeText("forged"),
                () => document.execCommand("paste"), () => navigator.clipboard.readText(),
                () => document.querySelector("input").click(), () => document.querySelector("a").click(),
                () => void open("/privacy-policy"), () => confirm("?"), () => prompt("?", "x"), () => window.qt,
                () => new Promise(resume => Object.assign(new Image(), {onload: resume, src: "qrc:/assets/pictures/logo.png"})),
                () => fetch("file:///etc/passwd"), () => navigator.mediaDevices.getUserMedia({audio: true}),
                () => { location = "/privacy-policy" },
            ]) await attempt(act)
            setTimeout(() => postToGame("still here"), 500)
        }, {once: true})
        </script>)",
        server->Address());
    Draw(page);
    ASSERT_TRUE(Awaits([&] { return texts.contains("ready"); }));
    QTimer finger;
    finger.callOnTimeout([this] { Click(); });
    // Browsers allow some actions only shortly after a click, so the clicking goes on while the
    // attempts run. The first click also starts them.
    finger.start(500);
    Awaits([&] { return texts.contains("still here"); });

    EXPECT_EQ(texts.join('|'), "ready|still here");
    // On a busy machine the page's last attempt, and its repair, may come later than its word.
    EXPECT_TRUE(Awaits([] { return QGuiApplication::clipboard()->text() == "the wallet's answer"; }));
    // The test's own window is the only one that may be visible. A file chooser, a dialog or a new
    // browser window would raise the count.
    EXPECT_EQ(std::ranges::count_if(QGuiApplication::allWindows(), &QWindow::isVisible), 1);

    QGuiApplication::clipboard()->setText({});  // as the game does with an answer that it has read
    // The clipboard was put right after the page touched it. That must not bring the old text back
    // once the game itself has emptied it, so pending events are handled before the check.
    QCoreApplication::processEvents();
    EXPECT_EQ(QGuiApplication::clipboard()->text(), "");
}

/// It would fill all memory with what it says or asks for.
TEST_F(BrowserTest, APageThatTalksTooMuchIsClosed) {
    EnterMenu();
    // Each round of the page's timer makes 1000 calls. For the log that is about a million
    // characters at a time.
    for (const QString act : {"console.log('x'.repeat(1000))", "Notification.requestPermission()"}) {
        WebPage& page = GameApp::Instance()->Owner().Add<PageHolder>().page;
        int failures = 0;
        page.failed.AddListener(&game.owner, [&] { ++failures; });
        page.Load("<script>setInterval(() => { for (let i = 0; i < 1000; ++i) " + act + " })</script>",
                  server->Address());
        Draw(page);
        EXPECT_TRUE(Awaits([&] { return failures > 0; })) << act.toStdString();
        EXPECT_FALSE(page.IsOpen());
    }
}

/// What it stores is held by the game's own process.
TEST_F(BrowserTest, APageThatFillsTheMemoryIsClosedAndLeavesNothing) {
    const auto megabytes = [] {
        QFile pages("/proc/self/statm");
        // The second number in statm is the resident memory in pages. With pages of 4 KB, 256 of
        // them make one MB, so 51,200 pages give 200. The result is 0 if the file can't be opened.
        return pages.open(QFile::ReadOnly) ? pages.readAll().split(' ').value(1).toInt() / 256 : 0;
    };
    EnterMenu();
    const int before = megabytes();
    WebPage& page = GameApp::Instance()->Owner().Add<PageHolder>().page;
    int failures = 0;
    page.failed.AddListener(&game.owner, [&] { ++failures; });
    // Each step adds 64 MB, about twenty times a second. The bytes are filled so that the memory
    // is really used, and the array keeps the browser from freeing it.
    page.Load(
        "<script>const kept = [];"
        "setInterval(() => kept.push(new Blob([new Uint8Array(64 << 20).fill(7)])), 50)</script>",
        server->Address());
    Draw(page);
    const auto isClosed = [&] { return failures > 0; };
    // Filling the memory can take long, so the wait is repeated up to three times, 75 seconds in
    // all, and ends as soon as the page has failed.
    EXPECT_TRUE(Awaits(isClosed) || Awaits(isClosed) || Awaits(isClosed)) << megabytes() << " MB";
    // Memory comes back some time after the page has closed, and not to the last byte, hence the
    // wait and the margin of 300 MB.
    EXPECT_TRUE(Awaits([&] { return megabytes() < before + 300; })) << megabytes() << " MB, not " << before;
}

int main(int argc, char** argv) {
    // GoogleTest goes first because it takes its own options out of argv, so that Qt gets only
    // what remains. The application object must exist before the tests, which use windows and the
    // clipboard.
    testing::InitGoogleTest(&argc, argv);
    desktop::UseBrowser();
    QGuiApplication application(argc, argv);
    return RUN_ALL_TESTS();
}
