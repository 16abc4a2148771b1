/*
 * Pushes topic messages through a connected service and watches which texts the banner runs, in
 * what order, and when it holds them back. A push reaches the game only on a subscribed topic, so
 * the set-up connects before a test begins. What the banner shows is sampled every 0.1 s.
 */
#include "realtime/ConnectionFixture.h"
#include "support/Player.h"

using namespace Trovenna;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

struct BannerTest : ConnectionFixture, Player {
    MessageNotificationPanel* banner = nullptr;

    void SetUp() override {
        ConnectionFixture::SetUp();
        game.world.scenes.Define("MainMenu", [](auto&) {});
        game.world.scenes.Define("Login", [](auto&) {});
        Enter("MainMenu");
        banner = &service->Owner().AddChild("banner").Add<MessageNotificationPanel>();
        service->_messageNotificationPanel = banner;
        Connect();
    }
    void Enter(const QString& scene) {
        game.world.scenes.Load(scene);
        game.Run(0.1);
    }
    bool IsShown() { return On<Control>("_rtfmBgPanel").IsShown(); }

    /// The messages that run over the banner within some time.
    QStringList Watch(double seconds) {
        QStringList seen;
        for (double passed = 0; passed < seconds; passed += 0.1) {
            game.Run(0.1);
            const QString text = Read("_textNotification");
            // A text counts while the panel is up and the banner is busy. Equal texts in a row
            // count once, so two runs of one message can't be told apart.
            if (IsShown() && !banner->CanShow() && (seen.isEmpty() || seen.last() != text)) seen << text;
        }
        return seen;
    }
    static QByteArray Jackpot(const QByteArray& horse) {
        return R"({"horseName":")" + horse + R"(","ownerName":"Aki","raceName":"Tokyo Cup"})";
    }
};

TEST_F(BannerTest, ShowsNewRecordsThenJackpotsThenGuildNews) {
    GameApp::Instance()->UserInfomation.id = 1;
    GameApp::Instance()->UserInfomation.guild_id = 7;
    Push("/topic/guild", R"({"guildId":8,"body":"not ours"})");
    Push("/topic/guild", R"({"guildId":7,"body":"The vault is full"})");
    // Pushed in the reverse of their rank, with no frame run in between, so the order below comes
    // from the rank and not from the arrival. Of two jackpots the later one goes first.
    Push("/topic/jackpots", "[" + Jackpot("Blue Comet") + "," + Jackpot("Red Comet") + "]");
    // 83,456.7 ms become 01:23.456: the fraction is cut off, not rounded.
    Push("/topic/new-record",
         R"([{"horseName":"Storm","ownerName":"Ben","raceName":"Derby","raceClass":"master",)"
         R"("raceField":"turf","raceDistance":1800,"recordTime":83456.7}])");

    EXPECT_THAT(
        Watch(22),
        ElementsAre(
            "<color=red>Storm</color>, owned by <color=#00D2FF>Ben</color>, set a new record in the \"<color=#FFAA00>Derby</color>\" race. Race type: <b>MASTER</b> - <b>TURF</b> - <b>1800m</b>. Record time: 01:23.456",
            "<color=red>Red Comet</color> of <color=#00D2FF>Aki</color> has got jackpot prize in \"<color=#FFAA00>Tokyo Cup</color>\" race",
            "<color=red>Blue Comet</color> of <color=#00D2FF>Aki</color> has got jackpot prize in \"<color=#FFAA00>Tokyo Cup</color>\" race",
            "The vault is full"));
    EXPECT_FALSE(IsShown());
}

TEST_F(BannerTest, ShowsNamesLiterally) {
    // Tags in a name must not style the text, and %2 must not be taken for a place that
    // QString::arg fills in.
    Push("/topic/jackpots", "[" + Jackpot("<size=900>Big</size> %2") + "]");
    const QStringList seen = Watch(1);
    EXPECT_THAT(RichText::ToHtml(seen.value(0), {}).toStdString(),
                HasSubstr("&lt;size=900&gt;Big&lt;/size&gt; %2"));
}

TEST_F(BannerTest, WaitsWhileTheSceneHasNoRoom) {
    Enter("Login");
    Push("/topic/jackpots", "[" + Jackpot("Blue Comet") + "]");
    EXPECT_THAT(Watch(10), IsEmpty());
    Enter("MainMenu");
    EXPECT_EQ(Watch(1).size(), 1);
}

TEST_F(BannerTest, StaysAwayForAQuarterOfAnHourAfterThePlayerClosedIt) {
    const QByteArray jackpot = "[" + Jackpot("Blue Comet") + "]";
    Push("/topic/jackpots", jackpot);
    EXPECT_EQ(Watch(1).size(), 1);
    Press("_btnClose");
    EXPECT_FALSE(IsShown());

    // Closing gives 900 s of quiet: 890 s and the 5 s of watching still fall within it, the next 5
    // s end it.
    game.Frame(890);
    Push("/topic/jackpots", jackpot);
    EXPECT_THAT(Watch(5), IsEmpty());
    game.Frame(5);
    Push("/topic/jackpots", jackpot);
    EXPECT_EQ(Watch(1).size(), 1);
}

TEST_F(BannerTest, MakesRoomForEveryScreenThatNeedsIts) {
    Component& one = game.Add<AnchorPositionForJackpotNotification>();
    Component& other = game.Add<AnchorPositionForJackpotNotification>();
    // One anchor is switched off, the other destroyed: both ways of leaving count, but Y is 0
    // again only when neither needs the room.
    one.Owner().SetActive(false);
    EXPECT_GT(On<Control>("_rtfmBgPanel").Y(), 0);
    other.Owner().Destroy();
    game.Frame();
    EXPECT_EQ(On<Control>("_rtfmBgPanel").Y(), 0);
}

}  // namespace
