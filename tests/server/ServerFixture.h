/*
 * Runs a game server within the test's own process and talks to it over HTTP. Start builds the
 * server on the fixture's manual clock; Send, Finish and Call carry a request out and wait for its
 * answer, and Get, Post and Order put the right path before it. SignIn keeps the token that later
 * requests send along. Time moves only when a test advances the clock, and Pass also lets the
 * server tick.
 */
#pragma once

#include <gtest/gtest.h>

#include <QCoreApplication>
#include <QElapsedTimer>
#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>
#include <QNetworkAccessManager>
#include <QNetworkReply>
#include <QTemporaryDir>

#include "server/GameServer.h"
#include "server/state/SampleData.h"

/// A game server inside the test, reached as the game reaches it. Its time stands still until the test moves
/// it.
class ServerFixture : public testing::Test {
protected:
    struct Reply {
        int status = 0;  // 0: the connection was cut
        QByteArray text;

        // Text that isn't a JSON object gives an empty one, so Data is then undefined and Message
        // empty.
        QJsonObject Json() const { return QJsonDocument::fromJson(text).object(); }
        QJsonValue Data() const { return Json()["data"]; }
        QString Message() const { return Json()["message"].toString(); }
    };

    static constexpr char ApiKey[] = "the tests' key";

    ServerFixture() { Start(); }

    void Start(const QString& stateFile = ":memory:", const QString& assets = {}) {
        // The old server has to go first, as a second one can't open a state file that is still in
        // use. The clock and the token stay as they are across a restart.
        server.reset();
        server = std::make_unique<server::GameServer>(server::GameServer::Options{
            .stateFile = stateFile, .assets = assets, .clock = &clock, .chance = 1, .apiKey = ApiKey});
        ASSERT_TRUE(server->Listen());
    }

    /// Lets the server live through some time, second by second.
    void Pass(double seconds) {
        // Pass(2.5) moves the clock by 1000, 1000 and 500 ms, with a Tick after each step.
        for (double left = seconds; left > 0; left -= 1) {
            clock.Advance(qint64(std::min(left, 1.) * 1000));
            server->Tick();
        }
    }

    /// Handles what is under way until something is so.
    template <class Condition>
    bool Until(Condition condition) {
        // This measures real time, since the server's clock stands still. After 10 seconds the
        // wait gives up, and the result tells whether the condition holds.
        QElapsedTimer timer;
        timer.start();
        while (!condition() && timer.elapsed() < 10'000)
            QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents | QEventLoop::AllEvents, 50);
        return condition();
    }

    std::unique_ptr<QNetworkReply> Send(const QByteArray& method, const QString& path,
                                        const QByteArray& body = {},
                                        const QByteArray& type = "application/json") {
        QNetworkRequest request(QUrl(path.startsWith("http") ? path : server->Address() + path));
        request.setHeader(QNetworkRequest::ContentTypeHeader, type);
        if (!token.isEmpty()) request.setRawHeader("Authorization", "Bearer " + token.toUtf8());
        return std::unique_ptr<QNetworkReply>(network.sendCustomRequest(request, method, body));
    }

    Reply Finish(QNetworkReply& reply) {
        EXPECT_TRUE(Until([&] { return reply.isFinished(); }));
        // An answer such as 400 sets error(), too, so only a closed connection is singled out;
        // other answers keep their status and text.
        if (reply.error() == QNetworkReply::RemoteHostClosedError) return {};
        return {reply.attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt(), reply.readAll()};
    }

    Reply Call(const QByteArray& method, const QString& path, const QByteArray& body = {},
               const QByteArray& type = "application/json") {
        // The temporary reply lives until the whole expression ends, so Finish can still read from
        // it.
        return Finish(*Send(method, path, body, type));
    }
    Reply Get(const QString& path) { return Call("GET", "/api/v1" + path); }
    Reply Post(const QString& path, const QByteArray& body = {}) {
        return Call("POST", "/api/v1" + path, body);
    }
    void Order(const QString& path, const QByteArray& body = {}) {
        EXPECT_EQ(Call("POST", "/control" + path, body).status, 200);
    }

    Reply SignIn(const QString& email = server::SampleData::Email) {
        const Reply reply =
            Post("/auth/mobile-login/present", QString(R"({"username": "%1","password": "%2"})")
                                                   .arg(email, server::SampleData::Password)
                                                   .toUtf8());
        // An answer without a token empties this one, and the requests after it go out without an
        // Authorization header.
        token = reply.Data()["access_token"].toString();
        return reply;
    }

    server::State& State() { return server->World().state; }

    QTemporaryDir folder;  // for a state file; it outlives the server
    // The server is given a pointer to the clock, so the clock is declared before it and destroyed
    // after it.
    server::ManualClock clock;
    std::unique_ptr<server::GameServer> server;
    QNetworkAccessManager network;
    QString token;
};
