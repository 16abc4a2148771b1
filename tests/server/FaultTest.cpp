/*
 * Sends requests to the fixture's server and checks both the faults it can be told to play and the
 * requests it turns away. Order hands the server an instruction over its control paths, and the
 * game's own requests, sent through Get, Call or Send, then show its effect. An ordered answer
 * replaces the real one until it is used up, so the order of requests matters within a test.
 * Delays follow the fixture's clock, which Pass moves on by seconds.
 */
#include "ServerFixture.h"

class FaultTest : public ServerFixture {};

TEST_F(FaultTest, AnswersOnceAsOrdered) {
    Order("/answers", R"({"path": "/currentTime", "status": 500, "message": "Down"})");
    Order("/answers", R"({"path": "/currentTime", "body": "not JSON", "times": 2})");
    EXPECT_EQ(Get("/currentTime").Message(), "Down");
    EXPECT_EQ(Get("/currentTime").text, "not JSON");
    EXPECT_EQ(Get("/currentTime").text, "not JSON");
    // Both orders are used up by now: the first answered one request and the second, with its
    // "times" of 2, the next two. The fourth request therefore gets the real time.
    EXPECT_EQ(Get("/currentTime").Json()["current_time"].toInteger(), clock.Now());

    Order("/answers", R"({"path": "/stomp/*", "drop": true})");
    // A dropped connection brings no HTTP status, which reads as 0. The star covers "info", and
    // without "times" the order holds for one request.
    EXPECT_EQ(Call("GET", "/stomp/info").status, 0);
    EXPECT_EQ(Call("GET", "/stomp/info").status, 200);
}

TEST_F(FaultTest, DelaysAnAnswer) {
    Order("/answers", R"({"path": "/currentTime", "delay": 3000})");
    const auto late = Send("GET", "/api/v1/currentTime");
    // A delayed answer must not hold up the others, so a request sent later is answered first.
    EXPECT_EQ(Get("/app-version?version=1.0").Data()["has_new_version"], false);
    // The delay is 3000 milliseconds: after two seconds the answer is still held back, and the
    // third lets it go.
    Pass(2);
    EXPECT_FALSE(late->isFinished());
    Pass(1);
    EXPECT_EQ(Finish(*late).status, 200);
}

TEST_F(FaultTest, ClosesForMaintenance) {
    Order("/maintenance", R"({"on": true})");
    EXPECT_EQ(Get("/currentTime").status, 503);
    Order("/maintenance", R"({"on": false})");
    EXPECT_EQ(Get("/currentTime").status, 200);
}

TEST_F(FaultTest, RefusesOrdersItDoesNotUnderstand) {
    // A known order with a body it can't use gets 400, whether the JSON lacks what is needed or
    // can't be parsed. An order of an unknown name gets 404.
    EXPECT_EQ(Call("POST", "/control/answers", "{}").status, 400);
    EXPECT_EQ(Call("POST", "/control/answers", "[").status, 400);
    EXPECT_EQ(Call("POST", "/control/nothing", "{}").status, 404);
}

TEST_F(FaultTest, StrangersPagesGiveNoOrdersAndReadNoAnswers) {
    const QByteArray here = server->Address().mid(7).toUtf8();
    struct Case {
        QByteArray host, origin, type;
        int status;
    };
    // The Host may be the server's address or localhost at the same port, and an Origin, where
    // there is one, must be the server's own. Browsers send "null" as the origin of a sandboxed
    // page, so it counts as a stranger.
    for (const Case& call : {Case{here, "", "application/json", 200},
                             {here, "http://" + here, "application/json", 200},
                             {"localhost:" + here.split(':').last(), "", "application/json", 200},
                             {here, "", "text/plain", 400},
                             {here, "https://strangers.example", "application/json", 403},
                             {here, "null", "application/json", 403},
                             {"strangers.example", "", "application/json", 403}}) {
        QNetworkRequest request(QUrl(server->Address() + "/control/version"));
        request.setRawHeader("Host", call.host);
        request.setRawHeader("Content-Type", call.type);
        if (!call.origin.isEmpty()) request.setRawHeader("Origin", call.origin);
        const std::unique_ptr<QNetworkReply> reply(network.post(request, "{}"));
        EXPECT_EQ(Finish(*reply).status, call.status) << (call.host + ' ' + call.origin).constData();
    }
}

/// What is pushed is read over WebSockets, which a browser opens for any page.
TEST_F(FaultTest, StrangersPagesGetNoWebSocketAndNobodyOneThatIsNotThere) {
    const std::tuple<const char*, QByteArray, int> cases[] = {{"/push", "https://strangers.example", 403},
                                                              {"/stomp/1/a/websocket", "null", 403},
                                                              {"/elsewhere", "", 404}};
    for (const auto& [path, origin, status] : cases) {
        QNetworkRequest request(QUrl(server->Address() + path));
        // These headers make the GET a WebSocket handshake. Without them the server would see a
        // plain request and the refusal would prove nothing about sockets.
        request.setRawHeader("Connection", "Upgrade");
        request.setRawHeader("Upgrade", "websocket");
        request.setRawHeader("Sec-WebSocket-Version", "13");
        request.setRawHeader("Sec-WebSocket-Key", "dHJvdHRpbmcgaG9yc2VzIQ==");
        if (!origin.isEmpty()) request.setRawHeader("Origin", origin);
        const std::unique_ptr<QNetworkReply> reply(network.get(request));
        const auto told = [&] { return reply->attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt(); };
        // Waits for the status alone, not for the end of the reply.
        EXPECT_TRUE(Until([&] { return told() > 0; }));
        EXPECT_EQ(told(), status) << path;
    }
}

TEST_F(FaultTest, HandsOutOnlyFilesOfItsCatalogue) {
    // The climb out of the folder is tried plainly and percent-encoded, then come an encoded
    // absolute path, an empty name and a picture's path.
    for (const QString path :
         {"/files/pictures/../../CMakeLists.txt", "/files/pictures/%2e%2e%2f%2e%2e%2fCMakeLists.txt",
          "/files/%2fetc%2fpasswd", "/files/", "/_horse/_avatar/_glass/g_char_01.png"})
        EXPECT_EQ(Call("GET", path).status, 404) << path.toStdString();
}

TEST_F(FaultTest, TakesAnotherPortOnlyWhereItMay) {
    const auto listens = [](const QList<quint16>& ports) {
        return server::GameServer({.assets = "", .ports = ports}).Listen();
    };
    // The fixture's server already holds its port, so Listen fails with that one alone. Port 0
    // lets the system choose a free one, which makes the second list succeed.
    EXPECT_FALSE(listens({server->Port()}));
    EXPECT_TRUE(listens({server->Port(), 0}));
}
