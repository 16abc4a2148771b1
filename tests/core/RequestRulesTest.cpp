/*
 * Fixes which answers reach the code that asked and which the request service settles itself, with
 * or without a notice to the player. The tests send through WebRequestManager, often by way of a
 * small screen that records its answers and how its requests ended, while a fake server gives,
 * delays or withholds the replies. Run moves the game's time on, so a check on a popup depends on
 * the seconds that went by before it. Further tests cover the busy popup and the overlay, which
 * stay up as long as one request still holds them, notices during scene changes, request headers
 * and the settings of the servers.
 */
#include "api/MainMenuApiHelper.h"
#include "api/NetworkManager.h"
#include "api/ReachSignals.h"
#include "api/records/RaceRecords.h"
#include "core/Messages.h"
#include "core/OtherLoginPopup.h"
#include "engine/data/Record.h"
#include "support/GameTest.h"
#include "ui/FadeAnimation.h"

using namespace Trovenna;

namespace {

// Refuse("/thing", ...) and Find("/thing") pick out requests to this address by its last part, so
// the two have to change together.
const QString Address = "https://api.dev.trovenna.example/api/v1/thing";

/// A screen in the main menu that asks the server for something and shows that it is busy.
struct Screen : Component {
    void Ask(const QByteArray& body = {}) {
        // The callback is tied to this screen, holds a busy popup until the request ends, and
        // notes the end apart from the answer. A request can thus end without OnAnswer being
        // called, which shows as a new entry in ends while answers stays empty.
        WebRequestManager::Instance()->Send(METHODE::GET, Address, {}, body,
                                            RequestCallback(this, &Screen::OnAnswer)
                                                .Holding(ShowBusyPopup())
                                                .WhenEnded([this](RequestEnd end) { ends.push_back(end); }));
    }
    // Notes status and body as one text, for example "200 body". The busy popup must already be
    // down by the time a feature hears of its answer, and the check here fails if it isn't.
    void OnAnswer(bool, int code, const QByteArray& body) {
        answers << QString("%1 %2").arg(code).arg(QString::fromUtf8(body));
        EXPECT_NE(Player::Popup(), "LoadingPopup");
    }
    QStringList answers;
    std::vector<RequestEnd> ends;
};

// Starts in the main menu with a stored sign-in and puts a Screen into the active scene. The Ref
// turns false once its owner is destroyed, which some tests do on purpose.
struct RequestTest : GameTest {
    void SetUp() override {
        StartSignedIn();
        screen = &game->world.scenes.Active().Add("Screen").Add<Screen>();
    }
    Ref<Screen> screen;
};

// Shown in txtContent of the other-device popup. The ordinary notice for the same refusal reads
// slightly differently: "logged into" instead of "logged onto".
const QString OtherDevice = "Your account is currently logged onto another device";
const QString Disconnected = "Information: Disconnect, please try again.";

}  // namespace

// Success, redirect, 400 and 500 alike are handed on unchanged and without a notice. value(0)
// yields an empty text when no answer came, so a missing answer fails the comparison instead of
// reading past the end of the list.
TEST_F(RequestTest, FeaturesGetEveryAnswerTheyCanActOn) {
    for (int status : {200, 201, 204, 302, 400, 500}) {
        Refuse("/thing", status, "body");
        screen->Ask();
        Run(1);
        EXPECT_EQ(screen->answers.value(0), QString("%1 body").arg(status));
        EXPECT_EQ(screen->ends.back(), RequestEnd::Answered);
        EXPECT_EQ(Popup(), "") << status;
        screen->answers.clear();
    }
}

// These statuses are kept from OnAnswer. The end tells two silent outcomes apart: 404 and a 401
// with an unfamiliar message are Unnoticed, while the 401 about ads shows nothing either but
// counts as Settled.
TEST_F(RequestTest, TheServiceSettlesEverythingElseAndNoScreenStaysBusy) {
    struct Case {
        int status;
        const char* body;
        QString message;
        // Rows that leave this out expect the service to have dealt with the answer itself.
        RequestEnd end = RequestEnd::Settled;
    };
    // For 403 the body decides. Code 0 or a body that isn't JSON is told as a lost connection,
    // code 7 passes on the server's own words, and the message "Forbidden" means an expired
    // session even though its code is 7 as well.
    for (const Case& each : {
             Case{402, "", "Information: \nCheck your connection and try again."},
             Case{422, "", "Information: \nCheck your connection and try again."},
             Case{502, "", "Information: \nCheck your connection and try again."},
             Case{503, "<html>503</html>", "Information: \nCheck your connection and try again."},
             Case{503, "no healthy upstream", "Information: \nCheck your connection and try again."},
             Case{404, "", "", RequestEnd::Unnoticed},
             Case{401, R"({"message":"No"})", "", RequestEnd::Unnoticed},
             Case{401, R"({"message":"The user hasn't actually seen any ads today"})", ""},
             Case{401, R"({"message":"Your account is currently logged onto another device"})",
                  "Oops!: Your account is currently logged into another device"},
             Case{403, R"({"code":0,"message":"Blocked"})", Disconnected},
             Case{403, "<html>proxy</html>", Disconnected},
             Case{403, R"({"code":7,"message":"Not yours"})", "Information: Not yours"},
             Case{403, R"({"code":7,"message":"Forbidden"})",
                  "Oops!: Your session has expired.\nPlease login again"},
         }) {
        SCOPED_TRACE(QString("%1 %2").arg(each.status).arg(each.body).toStdString());
        Refuse("/thing", each.status, each.body);
        screen->Ask();
        Run(4);  // of two notices within 3 seconds only the first is shown
        EXPECT_TRUE(screen->answers.isEmpty());
        EXPECT_EQ(screen->ends.back(), each.end);
        EXPECT_EQ(Message(), each.message);
        EXPECT_NE(Popup(), "LoadingPopup");
        // Clears this row's notice, so that Message() can't read a leftover in the next round.
        UIFrameManager::Instance()->CloseAllWindow();
    }
}

// Two requests fail, yet one press on OK leaves no popup behind and the scene stays the same. The
// signal for listeners is not held back like the message: it is sent at least twice.
TEST_F(RequestTest, LostConnectionsGiveOneMessageAndThePlayerStays) {
    int unreachable = 0, answered = 0;
    Signals::Get<OnServerUnreachable>().AddListener(screen.Get(), [&] { ++unreachable; });
    Signals::Get<OnServerAnswered>().AddListener(screen.Get(), [&] { ++answered; });
    game->http->offline = true;
    screen->Ask();
    screen->Ask();
    Run(0.5);
    EXPECT_GE(unreachable, 2);  // with the real-time connection's own question
    EXPECT_EQ(Message(), Disconnected);
    Press("m_btnOk");
    EXPECT_EQ(Popup(), "");
    EXPECT_EQ(Scene(), "MainMenu");

    game->http->offline = false;
    // A refusal also proves that the server can be reached, so a 404 is enough for
    // OnServerAnswered.
    Refuse("/thing", 404);
    screen->Ask();
    Run(0.1);
    EXPECT_GE(answered, 1);
}

// Both notices arise while a scene is loading. The first has to outlast the change, and the second
// must not queue up behind it, which the empty popup after OK shows.
TEST_F(RequestTest, AMessageWaitsForTheSceneThatLoadsAndTheFirstIsRead) {
    // Sends with neither headers nor a callback, so the notice comes from the service alone, and
    // hands back the request for the test to end by hand.
    const auto ask = [this] {
        WebRequestManager::Instance()->Send(METHODE::GET, Address, {}, {}, {});
        return game->http->Last();
    };
    App().CurrentRaceDetailData = std::make_shared<RaceDetailData>();
    for (const QString scene : {"Game", "MainMenu", "Login"}) {
        SCOPED_TRACE(scene.toStdString());
        App().ChangeScene(scene);
        Run(0.5);
        ask()->Answer(502);
        ask()->Fail();
        // Goes frame by frame, so that even a single frame without the blocking cover would be
        // noticed before the scene is there.
        while (!game->world.scenes.IsLoaded(scene)) {
            EXPECT_TRUE(FadeAnimation::Instance()->Owner().GetPlacement().IsBlocking());
            game->Frame();
        }
        Run(1);
        EXPECT_EQ(Message(), "Information: \nCheck your connection and try again.");
        Press("m_btnOk");
        EXPECT_EQ(Popup(), "");
        EXPECT_EQ(Scene(), scene);
    }
}

// A silent request reports its status to its callback even for refusals that the service otherwise
// settles. Whether the stored sign-in is dropped depends on the headers: ask({}) leaves it in
// place, while the same refusal of a request with CreateHeaders(true) removes it.
TEST_F(RequestTest, ASilentRequestTellsOnlyOfTheSignInThatItWasSentWith) {
    struct Case {
        int status;
        const char* body;
    };
    for (const Case& each :
         {Case{401, R"({"message":"Your account is currently logged onto another device"})"},
          Case{401, R"({"message":"User account is disabled"})"},
          Case{403, R"({"code":403,"message":"Forbidden"})"}}) {
        SCOPED_TRACE(each.body);
        // The round before ended with the sign-in erased, so each case begins with a new one.
        Restart();
        StartSignedIn();
        Refuse("/thing", each.status, each.body);
        int status = 0;
        const auto ask = [&](const HttpHeaders& headers) {
            RequestCallback callback(&game->owner, [&](bool, int code, const QByteArray&) { status = code; });
            WebRequestManager::Instance()->Send(METHODE::GET, Address, headers, {}, callback.Silently());
            Run(1);
        };
        ask({});
        EXPECT_EQ(status, each.status);
        EXPECT_TRUE(game->secrets->values.contains("tn_login_info"));
        ask(NetworkManager::Instance()->CreateHeaders(true));
        EXPECT_FALSE(game->secrets->values.contains("tn_login_info"));
    }
}

// The probes are 5 seconds apart, longer than the 3 seconds in which a second notice is held back,
// so that limit can't explain a single popup. The log is counted because Popup() would read the
// same if the window had been opened again.
TEST_F(RequestTest, WhatTheGameRepeatsByItselfOpensNoNoticeTwice) {
    Refuse("/thing", 503);
    for (int i = 0; i < 3; ++i) {
        WebRequestManager::Instance()->Probe(Address, {});
        Run(5);
    }
    EXPECT_EQ(Popup(), "MessegerPopupM");
    EXPECT_EQ(game->log.filter("open window MessegerPopupM").size(), 1);
}

// Two requests are busy at once, and the refusal of the second must leave the popup up for the
// first.
TEST_F(RequestTest, ARequestTakesDownOnlyItsOwnBusyPopup) {
    screen->Ask();
    // Taken before the second Ask(), after which Last() means the newer request.
    const auto slow = game->http->Last();
    screen->Ask();
    game->http->Last()->Answer(404, "");
    Run(1);
    EXPECT_EQ(Popup(), "LoadingPopup");

    ShowMessage("News", "meanwhile");
    Press("m_btnOk");
    EXPECT_EQ(Popup(), "LoadingPopup") << "a message doesn't take its place";
    ShowMessage("News", "more");
    // The late answer finds no screen any more but still has to let go of the busy popup, or it
    // would be left over once the news is closed.
    screen->Owner().Destroy();
    slow->Answer(200, "late");
    Run(1);
    EXPECT_EQ(Message(), "News: more");
    Press("m_btnOk");
    EXPECT_EQ(Popup(), "");
}

// ShowBusyPopup() returns a handle that keeps the popup up while it is held. CloseAllWindow() ends
// what the older handle stood for.
TEST_F(RequestTest, ABusyPopupFromBeforeSigningOutHoldsNoLaterOne) {
    Busy before = ShowBusyPopup();
    UIFrameManager::Instance()->CloseAllWindow();
    // The handle made here is a temporary that dies with this statement. The popup is gone right
    // after it although before is still held, so the old handle no longer counts.
    EXPECT_FALSE(ShowBusyPopup() == before);
    EXPECT_EQ(Popup(), "");
    const Busy later = ShowBusyPopup();
    // Letting go of the old handle must not close the popup that the later one holds either.
    before.reset();
    EXPECT_EQ(Popup(), "LoadingPopup");
}

// The blocking cover stays while one of the requests that put it up is still open. Neither a
// request without a cover nor the first of two covering ones may lift it.
TEST_F(RequestTest, ARequestTakesDownOnlyItsOwnOverlay) {
    const auto isCovered = [] { return FadeAnimation::Instance()->Owner().GetPlacement().IsBlocking(); };
    const auto cover = [this] {
        MainMenuApiHelper::GetAvailableHorseListID({}, {screen.Get(), &Screen::OnAnswer});
        return game->http->Last();
    };
    // Declarators are evaluated from left to right, so first is the older request.
    const auto first = cover(), second = cover();
    Refuse("/thing", 404);
    screen->Ask();
    first->Answer(404, "");
    Run(1);
    EXPECT_TRUE(isCovered());
    screen->Owner().Destroy();
    // The screen is gone, but its request must still lift the cover, or the game would stay
    // blocked.
    second->Answer(200, "");
    Run(1);
    EXPECT_FALSE(isCovered());
}

// A message lifts the cover even though the request behind it is still open. While the message is
// up, a further request puts up no cover either, since that would keep the player from pressing
// OK.
TEST_F(RequestTest, NoMessageLiesBeneathACover) {
    const auto isCovered = [] { return FadeAnimation::Instance()->Owner().GetPlacement().IsBlocking(); };
    MainMenuApiHelper::GetAvailableHorseListID({}, {screen.Get(), &Screen::OnAnswer});
    Run(1);
    EXPECT_TRUE(isCovered());
    ShowMessage("News", "meanwhile");
    Run(1);
    EXPECT_FALSE(isCovered());
    MainMenuApiHelper::GetAvailableHorseListID({}, {screen.Get(), &Screen::OnAnswer});
    Run(1);
    EXPECT_FALSE(isCovered());
}

// With the connection lost a probe stays quiet, unlike one that is refused with 503.
TEST_F(RequestTest, AProbeShowsNothing) {
    for (const QString path :
         {"/tournament/current-race", "/lumacast/track-view", "/fcm/warning-notification"})
        game->http->Find(path)->Answer(500);  // so that the main menu waits for nothing
    Run(2);
    game->http->offline = true;
    WebRequestManager::Instance()->Probe(Address, {});
    Run(1);
    EXPECT_EQ(Popup(), "");
}

// OnLogin() arms the popup and the first refusal uses that up: it shows the text about another
// device although the server speaks of a disabled account. The second refusal, with nothing armed,
// shows the server's words with a full stop added.
TEST_F(RequestTest, AnotherDeviceIsAnnouncedAboveEverythingOncePerSignIn) {
    OtherLoginPopup::Instance()->OnLogin();
    Refuse("/thing", 401, R"({"message":"User account is disabled"})");
    screen->Ask();
    Run(0.5);
    EXPECT_EQ(Read("txtContent"), OtherDevice);
    EXPECT_FALSE(OtherLoginPopup::Instance()->IsOnLogin());
    On<Button>("btnOk").Press();

    screen->Ask();
    Run(0.5);
    EXPECT_EQ(Read("txtContent"), "User account is disabled.");
}

// Three failures give two log lines: the repeated certificate error is left out, and the new
// reason is written.
TEST_F(RequestTest, TheLogSaysOnceWhyTheServerIsAway) {
    for (const char* error : {"The certificate has expired", "The certificate has expired", "Refused"}) {
        screen->Ask();
        game->http->Last()->Fail(true, error);
        Run(1);
    }
    EXPECT_EQ(game->log.filter("The certificate has expired").size(), 1);
    EXPECT_EQ(game->log.filter("Refused").size(), 1);
}

// A 503 whose JSON says "Maintenance" is not told as a connection problem like the other 503
// answers, and OK on its notice quits the game.
TEST_F(RequestTest, MaintenanceEndsTheGame) {
    Refuse("/thing", 503, R"({"code":503,"message":"Maintenance"})");
    screen->Ask();
    Run(1);
    EXPECT_EQ(Popup(), "MessegerPopupM");
    EXPECT_EQ(
        Message(),
        "Maintenance Notice: Currently undergoing maintenance.\nPlease wait for a while till the resumption of service.\nClick OK to quit game.");
    EXPECT_TRUE(App().IsMaintenance);
    Press("m_btnOk");
    EXPECT_TRUE(game->phone->hasQuit);
}

TEST_F(RequestTest, ABodyGoesWithAnyMethodAndHeadersAreReplacedByName) {
    screen->Ask(R"({"a": 1})");
    auto request = game->http->Last();
    EXPECT_EQ(request->method, "GET");
    EXPECT_EQ(request->body, R"({"a": 1})");
    EXPECT_EQ(request->Header("Accept"), "application/json");
    EXPECT_EQ(request->timeout, 90);

    // Header names are matched without regard to case, so "accept" takes the place of the default
    // "Accept".
    WebRequestManager::Instance()->Send(METHODE::DELETE, Address, {{"accept", "text/plain"}}, "{}", {});
    request = game->http->Last();
    EXPECT_EQ(request->method, "DELETE");
    EXPECT_EQ(request->Header("Accept"), "text/plain");
    // Were "accept" merely added beside the default, there would be three.
    EXPECT_EQ(request->headers.size(), 2);
}

// The callback is tied to the destroyed screen, so the late answer must not call into it.
TEST_F(RequestTest, AnswersForScreensThatAreGoneDoNothing) {
    screen->Ask();
    screen->Owner().Destroy();
    Run(0.1);
    game->http->Find("/thing")->Answer(200, "late");
    EXPECT_FALSE(screen);
}

// The lists are compared in order: with true, Content-Type comes first, and a key that is given
// goes last as x-api-key.
TEST_F(RequestTest, HeadersNameThePlayer) {
    NetworkManager& server = *NetworkManager::Instance();
    const auto names = [](const HttpHeaders& headers) {
        QStringList names;
        for (const HttpHeader& header : headers)
            names << QString::fromLatin1(header.name + ": " + header.value);
        return names;
    };
    EXPECT_EQ(names(server.CreateHeaders(false)),
              QStringList({"Authorization: Bearer token-7", "X-CLIENT-NAME: TNAPP",
                           "Access-Control-Allow-Origin: *"}));
    EXPECT_EQ(names(server.CreateHeaders(true, "key")),
              QStringList({"Content-Type: application/json", "Authorization: Bearer token-7",
                           "X-CLIENT-NAME: TNAPP", "Access-Control-Allow-Origin: *", "x-api-key: key"}));
}

TEST(ServerSettingsTest, AnotherPortIsForEveryAddressOfThisMachineAndNoOther) {
    const auto read = [](Mode mode) { return engine::WriteRecord(ServerSettings::For(mode)); };
    QByteArray local = read(Mode::LOCAL);
    const QByteArray real = read(Mode::PROD);
    EXPECT_EQ(local.count("127.0.0.1"), local.count("127.0.0.1:8080"));
    ServerSettings::localPort = 8123;
    // replace() changes local in place, which is why it isn't const.
    EXPECT_EQ(read(Mode::LOCAL), local.replace(":8080", ":8123"));
    EXPECT_EQ(read(Mode::PROD), real);
    // localPort is shared by the whole process, so later tests would inherit 8123.
    ServerSettings::localPort = 8080;
}

TEST(ServerSettingsTest, EveryEnvironmentHasItsServer) {
    for (Mode mode : {Mode::LOCAL, Mode::DEV, Mode::STAGE, Mode::PROD})
        EXPECT_TRUE(ServerSettings::For(mode).apiServer.startsWith("http")) << int(mode);
    const ServerSettings local = ServerSettings::For(Mode::LOCAL);
    EXPECT_EQ(local.apiGamePath, "/api/v1");
    EXPECT_FALSE(local.walletLink.isEmpty() || local.walletPage.isEmpty());
    EXPECT_EQ(local.lumacastPartnerName, "TROVENNA");
    EXPECT_TRUE(local.GUILD_SYSTEM_POLICY_URL.endsWith("/guild-policy"));
    // An environment that gives just "privacyPolicy" still gets a guild policy address, taken from
    // it.
    EXPECT_EQ(ServerSettings::FromJson(R"({"DEV":{"privacyPolicy":"P"}})", Mode::DEV).GUILD_SYSTEM_POLICY_URL,
              "P");
    EXPECT_EQ(
        ServerSettings::FromJson(R"({"DEV":{"lumacastPartnerName":"N"}})", Mode::DEV).lumacastPartnerName,
        "N");
    // A document without the requested environment yields an empty partner id rather than an
    // error.
    EXPECT_TRUE(ServerSettings::FromJson("{}", Mode::DEV).lumacastPartnerId.isEmpty());
}
