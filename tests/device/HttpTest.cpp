/*
 * Runs QtHttp against small servers in the same process and checks both what arrives at the server
 * and what the caller gets back. A WebServer records each request and sends the raw bytes that its
 * function returns, so a test can also play broken, silent or cut answers. Client and servers
 * share one event loop, hence nothing moves until WaitFor turns it, and answers come through
 * callbacks after Send has returned. The last two tests use plain Qt servers instead, to look at
 * the TLS greeting and at certificates.
 */
#include <gtest/gtest.h>

#include <QProcess>
#include <QSslKey>
#include <QSslServer>
#include <QTemporaryDir>

#include "WaitFor.h"
#include "WebServer.h"
#include "engine/device/qt/QtHttp.h"

using engine::HttpAnswer;
using engine::HttpRequest;

namespace {

// Each test gets its own client, and all requests of a test go through it, so a connection kept
// from an earlier request may serve a later one.
class HttpTest : public testing::Test {
protected:
    /// Sends a request and waits for its answer.
    HttpAnswer Fetch(const HttpRequest& request) {
        // Stays empty until the callback has run, which tells "no answer yet" from an answer with
        // an empty body.
        std::optional<HttpAnswer> answer;
        http.Send(request, [&](const HttpAnswer& received) { answer = received; });
        // Send has to return before it answers, even when it refuses the request at once. Callers
        // rely on that order, as they get the call to cancel only from its return value.
        EXPECT_FALSE(answer) << "answered inside the call";
        EXPECT_TRUE(WaitFor([&] { return answer.has_value(); })) << request.address.toStdString();
        // After a timeout the test goes on with a default answer instead of reading an empty
        // optional.
        return answer.value_or(HttpAnswer());
    }

    engine::QtHttp http;
};

TEST_F(HttpTest, SendsRequestsAsTheyAreGiven) {
    WebServer server;
    // The request line must arrive byte for byte: %2F stays escaped, since a plain slash would
    // change the path, and x[] stays unescaped. A body may go with any method, GET included, and
    // needn't be text.
    struct {
        QByteArray method, path, body;
    } const cases[] = {
        {"GET", "/a%2Fb+c%20d/%C3%A9?q=a+b%2B%26&empty=&x[]=1", ""},
        {"GET", "/verify", R"({"code":1})"},
        {"DELETE", "/race/7", R"({"id":7})"},
        {"POST", "/user?type=ANDROID", "\x01\xff\r\n"},
        {"POST", "/xhr?t=1", ""},
        {"PROPFIND", "/", "x"},
    };
    for (const auto& [method, path, body] : cases) {
        HttpRequest request{.method = method, .address = server.Address(path), .body = body};
        request.SetHeader("Authorization", "first");
        // The name differs from the one before only in case, so this value has to replace "first"
        // rather than join it.
        request.SetHeader("authorization", "Bearer t");
        EXPECT_EQ(Fetch(request).body, "ok");

        const WebServer::Request& sent = server.requests.last();
        EXPECT_EQ(sent.FirstLine(), method + ' ' + path + " HTTP/1.1");
        EXPECT_EQ(sent.body, body);
        EXPECT_EQ(sent.Header("Authorization"), "Bearer t");
        // Nobody named a type for the body, so none may be made up on the way.
        EXPECT_TRUE(sent.Header("Content-Type").isNull());
    }
}

TEST_F(HttpTest, ShowsAnAnswerThatIsStillOpenAndLetsItBeCancelledThere) {
    // One chunk of two bytes, "o" and a line feed. The chunk of size 0 that would end the answer
    // never comes, so it stays open.
    WebServer server([](const WebServer::Request&) {
        return QByteArray("HTTP/1.1 200 OK\r\nTransfer-Encoding: chunked\r\n\r\n2\r\no\n\r\n");
    });
    QByteArray seen;
    std::shared_ptr<engine::HttpCall> call;
    HttpRequest request{.method = "POST", .address = server.Address()};
    // The call is captured by reference because it is only known once Send has returned. If this
    // ran inside Send, the pointer would still be null.
    request.received = [&](const QByteArray& soFar) {
        // Cancelling first and reading afterwards is deliberate: neither the bytes nor this
        // function itself may vanish while the callback runs.
        call->Cancel();
        seen = soFar;
    };
    call = http.Send(request, [](const HttpAnswer&) { ADD_FAILURE() << "it has no end"; });
    // Cancelling has to end the connection too, not merely silence the callbacks.
    EXPECT_TRUE(WaitFor([&] { return server.closed == 1; }));
    EXPECT_EQ(seen, "o\n");
}

TEST_F(HttpTest, SendsFormsInTheirOrder) {
    WebServer server;
    HttpRequest request{.method = "POST", .address = server.Address()};
    // In this encoding a space becomes + and a real + becomes %2B, so "1+1=2" is sent as
    // 1%2B1%3D2. The ö goes as its two UTF-8 bytes, %C3%B6.
    request.form = {{"name", "Bolt & Söhne"}, {"a b", "1+1=2"}};
    Fetch(request);
    EXPECT_EQ(server.requests.last().Header("Content-Type"), "application/x-www-form-urlencoded");
    EXPECT_EQ(server.requests.last().body, "name=Bolt+%26+S%C3%B6hne&a+b=1%2B1%3D2");

    // A field with a file name turns the whole form into multipart. The length 7 is given because
    // the picture's last byte is a zero, at which a plain C string would end.
    request.form = {{"avatarFile", QByteArray("\x89PNG\r\n\0", 7), "a\"b\r\nX: é.png", "image/png"},
                    {"name", "Bolt"}};
    Fetch(request);
    const QByteArray type = server.requests.last().Header("Content-Type");
    ASSERT_TRUE(type.startsWith("multipart/form-data; boundary="));
    // A boundary is chosen by the sender, so it is taken from the header. In the body each part
    // starts with two dashes and the boundary, and two more dashes after the last one end the
    // form.
    const QByteArray line = "--" + type.mid(type.indexOf('=') + 1);
    // A quote or line break in a file name would end the quoted name or begin a header of its own,
    // so they become %22, %0D and %0A. The é stays as plain UTF-8.
    EXPECT_EQ(
        server.requests.last().body,
        line +
            "\r\nContent-Disposition: form-data; name=\"avatarFile\"; filename=\"a%22b%0D%0AX: é.png\"\r\n" +
            "Content-Type: image/png\r\n\r\n" + QByteArray("\x89PNG\r\n\0", 7) + "\r\n" + line +
            "\r\nContent-Disposition: form-data; name=\"name\"\r\n\r\nBolt\r\n" + line + "--\r\n");
}

TEST_F(HttpTest, RefusesWhatIsNotSafeToSend) {
    WebServer server;
    const QString address = server.Address();
    // Three addresses that aren't HTTP, then a line break in the method, in a header's value and
    // in a header's name. Each of these breaks would let one request carry lines that nobody asked
    // for.
    const HttpRequest refused[] = {
        {.address = "file:///etc/hostname"},
        {.address = "ftp://127.0.0.1/"},
        {.address = "no address"},
        {.method = "GET / HTTP/1.1\r\nX: y\r\n\r\nGET", .address = address},
        {.address = address, .headers = {{"Name", "Bolt\r\nAdmin: 1"}}},
        {.address = address, .headers = {{"Name: Bolt\nAdmin", "1"}}},
    };
    for (const HttpRequest& request : refused) {
        const HttpAnswer answer = Fetch(request);
        EXPECT_EQ(answer.outcome, HttpAnswer::ConnectionError);
        EXPECT_FALSE(answer.error.isEmpty());
    }
    // The last three have a working address, so an empty list shows that they were stopped before
    // sending.
    EXPECT_TRUE(server.requests.isEmpty());
}

TEST_F(HttpTest, TellsAnswersFromBrokenConnections) {
    // A whole answer keeps its status and body, even if it reports an error such as 400 or 503.
    // One that is cut, can't be unpacked or isn't HTTP gives status 0 and no body, whatever its
    // first line said: the 404 that lacks its 9 bytes is a ConnectionError, not a ProtocolError.
    // The 304 is whole despite its Content-Length, as HTTP gives it no body.
    struct {
        QByteArray sent;
        HttpAnswer::Outcome outcome;
        int status;
        QByteArray body;
    } const cases[] = {
        {WebServer::Ok("{}"), HttpAnswer::Success, 200, "{}"},
        {"HTTP/1.1 204 No Content\r\n\r\n", HttpAnswer::Success, 204, ""},
        {WebServer::Ok(QByteArray::fromBase64("H4sIAAAAAAACA8vIBACsKpPYAgAAAA=="),
                       "Content-Encoding: gzip\r\n"),
         HttpAnswer::Success, 200, "hi"},
        {"HTTP/1.1 304 Not Modified\r\nContent-Length: 9\r\n\r\n", HttpAnswer::Success, 304, ""},
        {"HTTP/1.1 400 Bad\r\nContent-Length: 2\r\n\r\nno", HttpAnswer::ProtocolError, 400, "no"},
        {"HTTP/1.1 401 Who\r\nWWW-Authenticate: Basic\r\nContent-Length: 2\r\n\r\nno",
         HttpAnswer::ProtocolError, 401, "no"},
        {"HTTP/1.1 503 Later\r\nContent-Length: 2\r\n\r\nno", HttpAnswer::ProtocolError, 503, "no"},
        {"HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\ncut", HttpAnswer::ConnectionError, 0, ""},
        {"HTTP/1.1 404 Lost\r\nContent-Length: 9\r\n\r\n", HttpAnswer::ConnectionError, 0, ""},
        {"HTTP/1.1 200 OK\r\nContent-Encoding: gzip\r\nContent-Length: 3\r\n\r\n\xff\xff\xff",
         HttpAnswer::ConnectionError, 0, ""},
        {"gibberish\r\n\r\n", HttpAnswer::ConnectionError, 0, ""},
        {"", HttpAnswer::ConnectionError, 0, ""},
    };
    for (const auto& [sent, outcome, status, body] : cases) {
        WebServer server([&](const auto&) { return sent; });
        // Hanging up is what makes the short answers end. Otherwise the client would go on waiting
        // for the rest of the 9 bytes.
        server.closesAfterAnswer = true;
        const HttpAnswer answer = Fetch({.address = server.Address()});
        EXPECT_EQ(answer.outcome, outcome) << sent.toStdString();
        EXPECT_EQ(answer.status, status) << sent.toStdString();
        EXPECT_EQ(answer.body, body) << sent.toStdString();
    }
    // Nothing is expected to listen on port 1, so the system refuses the connection at once.
    const HttpAnswer refused = Fetch({.address = "http://127.0.0.1:1/"});
    EXPECT_EQ(refused.outcome, HttpAnswer::ConnectionError);
    EXPECT_TRUE(refused.error.contains("refused"));
    // Names under .invalid never resolve. The error that Qt words for this would usually name the
    // host, which must not get into the log.
    EXPECT_FALSE(Fetch({.address = "http://nobody.invalid/"}).error.contains("nobody")) << "it is logged";
}

TEST_F(HttpTest, NoAnswerThatEndsTooEarlyIsTakenForWhole) {
    for (int i = 0; i < 200; ++i) {  // Qt itself notices it or not, as its threads happen to meet
        // The server sends 100 of the 9000000 bytes it announces and hangs up. With "Connection:
        // close" the end of the connection looks like a regular end, so only the announced length
        // gives the cut away.
        WebServer server([](const auto&) {
            return QByteArray("HTTP/1.1 200 OK\r\nConnection: close\r\nContent-Length: 9000000\r\n\r\n") +
                   QByteArray(100, 'x');
        });
        server.closesAfterAnswer = true;
        ASSERT_EQ(Fetch({.address = server.Address()}).outcome, HttpAnswer::ConnectionError) << i;
    }
}

TEST_F(HttpTest, ReadsTextInItsCharset) {
    // In ISO-8859-1 the é is the single byte E9, which is not valid UTF-8 here. The capital in
    // "Charset" and the quotes around its value are both allowed and must not hide it.
    WebServer server([](const auto&) {
        return WebServer::Ok("caf\xe9", "Content-Type: text/plain; Charset=\"ISO-8859-1\"\r\n");
    });
    EXPECT_EQ(Fetch({.address = server.Address()}).Text(), QString("café"));
}

/// Some servers cut a name by its bytes.
TEST_F(HttpTest, ABrokenLetterSpoilsNoOther) {
    // C3 starts a letter of two bytes, but a space follows. Only the C3 may become U+FFFD: the
    // space stays, and the three bytes E9 A6 AC after it are still read as 馬.
    WebServer server([](const auto&) { return WebServer::Ok("caf\xc3 \xe9\xa6\xac"); });
    const HttpAnswer answer = Fetch({.address = server.Address()});
    EXPECT_EQ(answer.Utf8(), QString("caf\uFFFD 馬").toUtf8());
}

TEST_F(HttpTest, FollowsRedirects) {
    // After 302 and 303 a POST goes on as a GET without its body, while 307 and 308 repeat method
    // and body unchanged.
    struct {
        QByteArray method;
        int status;
        QByteArray methodThen, bodyThen;
    } const cases[] = {
        {"GET", 301, "GET", ""},        {"POST", 302, "GET", ""},     {"POST", 303, "GET", ""},
        {"POST", 307, "POST", "horse"}, {"PUT", 308, "PUT", "horse"},
    };
    for (const auto& [method, status, methodThen, bodyThen] : cases) {
        // The new place is given without a host, so it has to be resolved against the old address,
        // and its %2F must survive that.
        WebServer server([&](const WebServer::Request& request) {
            return request.FirstLine().contains("/old") ? WebServer::MovedTo("/new?a=%2F", status)
                                                        : WebServer::Ok();
        });
        HttpRequest request{.method = method, .address = server.Address("/old")};
        if (method != "GET") request.body = "horse";
        request.SetHeader("Authorization", "Bearer t");
        EXPECT_EQ(Fetch(request).body, "ok");
        EXPECT_EQ(server.requests.last().FirstLine(), methodThen + " /new?a=%2F HTTP/1.1");
        EXPECT_EQ(server.requests.last().body, bodyThen);
        // The redirect stays on the same server, so the token goes along. ATokenStaysWithItsServer
        // has the opposite case.
        EXPECT_EQ(server.requests.last().Header("Authorization"), "Bearer t");
    }
}

TEST_F(HttpTest, RedirectsLeadNeitherToFilesNorInCircles) {
    // A local file must not be read because a server points to it. "/again" leads back to the same
    // answer each time, so the client has to stop by itself.
    for (const QByteArray to : {"file:///etc/hostname", "/again"}) {
        WebServer server([&](const auto&) { return WebServer::MovedTo(to, 302); });
        EXPECT_EQ(Fetch({.address = server.Address()}).outcome, HttpAnswer::ConnectionError);
    }
}

TEST_F(HttpTest, ATokenStaysWithItsServer) {
    for (const char* host : {"localhost", "127.0.0.1"})
        for (int status : {302, 307, 308}) {
            WebServer other;  // on a port of its own
            const QByteArray address = other.Address().replace("127.0.0.1", host).toLatin1();
            WebServer server([&](const auto&) { return WebServer::MovedTo(address, status); });
            Fetch({.method = "POST",
                   .address = server.Address(),
                   .headers = {{"Authorization", "Bearer t"}, {"x-api-key", "k"}, {"Accept", "a/b"}}});
            // The redirect itself is followed; only what is secret stays behind.
            ASSERT_EQ(other.requests.size(), 1);
            EXPECT_TRUE(other.requests[0].Header("Authorization").isNull()) << host << status;
            EXPECT_TRUE(other.requests[0].Header("x-api-key").isNull()) << host << status;
            EXPECT_EQ(other.requests[0].Header("Accept"), "a/b");

            // Between pages of one server 307 and 308 repeat the body, as FollowsRedirects shows.
            // Towards another server it is dropped. The list still holds the first request too,
            // which had no body anyway.
            Fetch({.method = "POST", .address = server.Address(), .body = "password"});
            for (const auto& request : other.requests) EXPECT_EQ(request.body, "") << host << status;
        }
}

/// A purchase that the server has taken, but couldn't confirm, must not be made twice.
TEST_F(HttpTest, NeverSendsAChangeTwice) {
    // The server takes the request and hangs up without a word, so the client can't know whether
    // it was carried out.
    WebServer server([](const auto&) { return QByteArray(); });
    server.closesAfterAnswer = true;
    // An empty body is tried as well, since a POST without one is a change all the same.
    for (const QByteArray body : {"buy", ""}) {
        server.requests.clear();
        EXPECT_EQ(Fetch({.method = "POST", .address = server.Address(), .body = body}).outcome,
                  HttpAnswer::ConnectionError);
        EXPECT_EQ(server.requests.size(), 1);
    }
}

/// Only what has surely reached nobody may be sent again without a doubt.
TEST_F(HttpTest, TellsWhatHasNeverLeft) {
    // Sends a POST that must fail, and tells whether the client thinks that some of it may have
    // reached a server.
    const auto hasLeft = [this](const QString& address, const QByteArray& body) {
        const HttpAnswer answer = Fetch({.method = "POST", .address = address, .body = body});
        EXPECT_EQ(answer.outcome, HttpAnswer::ConnectionError) << address.toStdString();
        return answer.hasLeft;
    };
    const QString closed = "http://127.0.0.1:1/";
    for (const QByteArray body : {"buy", ""}) {
        // Here no connection ever comes about: one port refuses, the other name doesn't resolve.
        for (const QString& nobody : {closed, QString("http://nobody.invalid/")})
            EXPECT_FALSE(hasLeft(nobody, body)) << nobody.toStdString() << body.toStdString();
        // With 0 the server hangs up without an answer. With 303 and 307 it sends the client on to
        // a port that refuses. That last step alone reached nobody, but the first request did
        // arrive, so the whole must count as having left.
        for (const int status : {0, 303, 307}) {
            const QByteArray answer = status ? WebServer::MovedTo(closed.toLatin1(), status) : QByteArray();
            WebServer server([&](const auto&) { return answer; });
            server.closesAfterAnswer = true;
            EXPECT_TRUE(hasLeft(server.Address(), body)) << answer.toStdString() << body.toStdString();
        }
    }
}

/// The server hangs up while a further request comes: before it has read it, or after. Then it may be gone.
TEST_F(HttpTest, WhatAKeptConnectionHasCarriedHasLeft) {
    // Only "look" is answered, which leaves an open connection for the request that follows. Any
    // other body gets no answer, so the client learns its fate only when the connection closes.
    WebServer server([](const WebServer::Request& request) {
        return request.body == "look" ? WebServer::Ok() : QByteArray();
    });
    int unsent = 0;
    // The rounds go through all mixes of 8 delays, 2 bodies and a server that goes on listening or
    // not, 32 in all. Round 29, for instance, has 29 % 8 = 5 turns, the body "buy" as 29 / 8 = 3
    // is odd, and a server that is gone as 29 / 16 = 1.
    for (int round = 0; round < 400; ++round) {
        const QByteArray body = round / 8 % 2 ? "buy" : "";
        const bool isGone = round / 16 % 2;
        // The last connection may still seem to be there.
        HttpAnswer look;
        for (int tries = 0; look.body != "ok" && tries < 9; ++tries)
            look = Fetch({.method = "POST", .address = server.Address(), .body = "look"});
        ASSERT_EQ(look.body, "ok") << round;
        // Forgets the "look" requests, so that whatever is listed from here on is the request
        // under test.
        server.requests.clear();
        std::optional<HttpAnswer> answer;
        http.Send({.method = "POST", .address = server.Address(), .body = body},
                  [&](const HttpAnswer& received) { answer = received; });
        // Each turn lets the request get a little further before the server hangs up, from not at
        // all to perhaps read.
        for (int turn = round % 8; turn > 0; --turn) QCoreApplication::processEvents();
        // Without a listener a new connection is refused. That refusal must not hide what the kept
        // connection has already carried.
        if (isGone) server.StopListening();
        server.CloseAll();
        ASSERT_TRUE(WaitFor([&] {
            // The request may have come over a new connection, which the server would leave open
            // without an answer. It is closed here, or the wait would never end.
            if (!server.requests.isEmpty()) server.CloseAll();
            return answer.has_value();
        }));
        // A request that the server has read must never be said not to have left. The reverse is
        // allowed: in doubt the client says that it has.
        ASSERT_TRUE(answer->hasLeft || server.requests.isEmpty()) << round;
        // How often this happens depends on timing, so the number is recorded but not checked.
        unsent += !answer->hasLeft;
        if (isGone) server.ListenAgain();
    }
    RecordProperty("never left", unsent);
}

TEST_F(HttpTest, GivesUpInTime) {
    // The headers never end, so the answer never begins. The limit goes from 0.05 over 0.2 and 0.8
    // to 3.2 seconds until one of them lets the request reach the server; each try has to fail in
    // any case.
    WebServer server([](const auto&) { return QByteArray("HTTP/1.1 200 OK\r\n"); });
    // On a busy machine the first limit may be over before the request is out.
    for (double limit = 0.05; server.requests.empty() && limit < 5; limit *= 4)
        EXPECT_EQ(Fetch({.address = server.Address(), .timeout = limit}).outcome,
                  HttpAnswer::ConnectionError);
    // Giving up closes the connection as well.
    EXPECT_TRUE(WaitFor([&] { return server.closed > 0; }));
}

TEST_F(HttpTest, GivesUpAnAnswerThatFallsSilent) {
    // Three of nine bytes come, then nothing more, while the connection stays open.
    WebServer server(
        [](const auto&) { return QByteArray("HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\nhal"); });
    QByteArray seen;
    HttpRequest request{.address = server.Address(), .longestSilence = 0.05};
    request.received = [&](const QByteArray& soFar) { seen = soFar; };
    // As above the limit is multiplied by 4, until one is long enough for the first bytes to be
    // seen. They are shown to the caller even though the request fails in the end.
    for (; seen.isEmpty() && request.longestSilence < 5; request.longestSilence *= 4)
        EXPECT_EQ(Fetch(request).outcome, HttpAnswer::ConnectionError);
    EXPECT_EQ(seen, "hal");
}

TEST_F(HttpTest, WhatComesForOthersIsNoReasonToWaitForADownloadThatHangs) {
    WebServer server([](const WebServer::Request& request) {
        return request.FirstLine().contains("hang") ? QByteArray() : WebServer::Ok();
    });
    bool isGivenUp = false;
    http.Send({.address = server.Address("/hang"), .longestSilence = 0.2},
              [&](const HttpAnswer&) { isGivenUp = true; });
    // Each check makes a whole request of its own, so there is steady traffic while "/hang" stays
    // silent. Its 0.2 seconds must be counted for it alone, or the others would keep it alive for
    // good.
    EXPECT_TRUE(WaitFor([&] {
        Fetch({.address = server.Address(), .longestSilence = 30});
        return isGivenUp;
    }));
}

TEST_F(HttpTest, RefusesAnswersThatAreTooLong) {
    const QByteArray packed = QByteArray::fromBase64(
        "H4sIAAAAAAACA+3BMQEAAADCoPVPbQwfoAAAAAAAAAAAAAAAAAAAAIC3AYbSVKsAQAAA");  // 16384 zeros
    WebServer server([&](const WebServer::Request& request) {
        return request.FirstLine().contains("packed") ? WebServer::Ok(packed, "Content-Encoding: gzip\r\n")
                                                      : WebServer::Ok(QByteArray(16384, 'x'));
    });
    // The limit is the largest size allowed: 16384 bytes pass at 16384 and fail at 16383. For the
    // packed answer the unpacked size counts, as its packed bytes are far below both limits.
    for (const QByteArray path : {"/plain", "/packed"}) {
        EXPECT_EQ(Fetch({.address = server.Address(path), .maxSize = 16384}).body.size(), 16384);
        EXPECT_EQ(Fetch({.address = server.Address(path), .maxSize = 16383}).outcome,
                  HttpAnswer::ConnectionError);
    }
}

TEST_F(HttpTest, CancelledRequestsAreNeverAnswered) {
    WebServer server([](const WebServer::Request& request) {
        return request.FirstLine().contains("wait") ? QByteArray() : WebServer::Ok();
    });
    const auto unwanted = [](const HttpAnswer&) { ADD_FAILURE() << "a cancelled request was answered"; };
    // Cancelled before the event loop turns, so it must not reach the server either. The counts of
    // 1 and 2 further down would be off if it did.
    http.Send({.address = server.Address("/never-sent")}, unwanted)->Cancel();
    const auto call = http.Send({.address = server.Address("/wait")}, unwanted);
    ASSERT_TRUE(WaitFor([&] { return server.requests.size() == 1; }));
    call->Cancel();
    EXPECT_TRUE(WaitFor([&] { return server.closed == 1; }));
    // Cancelling again, after all is over, must do no harm.
    call->Cancel();

    {
        // The client goes away with a request still open, which must end it without calling back.
        // Dropping the returned call, on the other hand, doesn't cancel: the server still gets
        // this request.
        engine::QtHttp shortLived;
        shortLived.Send({.address = server.Address("/wait")}, unwanted);
        ASSERT_TRUE(WaitFor([&] { return server.requests.size() == 2; }));
    }
    // Turns the event loop once more, so that a late answer to a cancelled request would still be
    // noticed.
    EXPECT_EQ(Fetch({.address = server.Address("/last")}).body, "ok");
}

TEST_F(HttpTest, RequestsThatWaitForNewsHoldUpNoOthers) {
    WebServer server([](const WebServer::Request& request) {
        return request.FirstLine().contains("wait") ? QByteArray() : WebServer::Ok();
    });
    // By default Qt runs six requests at a time to one host and port, so twenty that never end
    // would block the next one. The empty callback is allowed too.
    for (int i = 0; i < 20; ++i) http.Send({.method = "POST", .address = server.Address("/wait")}, {});
    EXPECT_EQ(Fetch({.address = server.Address("/now")}).body, "ok");
    EXPECT_TRUE(WaitFor([&] { return server.requests.size() == 21; }));
}

/// Packed, a few megabytes can hold gigabytes, which would hold up the game until they are all unpacked.
TEST_F(HttpTest, AnAnswerIsRefusedWhileItUnpacks) {
    // The first four bytes are the length that qCompress puts before the zlib data. Without them
    // it is what HTTP calls deflate. The 64 MiB of zeros are 64 times the limit below.
    const QByteArray zeros = qCompress(QByteArray(64 << 20, 0), 9).mid(4);
    WebServer server([&](const auto&) { return WebServer::Ok(zeros, "Content-Encoding: deflate\r\n"); });
    // This is the processor time of the whole process, the test's server included. It is recorded
    // only, as it differs from machine to machine.
    const clock_t start = clock();
    EXPECT_EQ(Fetch({.address = server.Address(), .maxSize = 1 << 20}).outcome, HttpAnswer::ConnectionError);
    RecordProperty("milliseconds", int((clock() - start) * 1000 / CLOCKS_PER_SEC));
}

/// Over it, Qt loses requests when the server ends the connection.
TEST_F(HttpTest, OffersNoHttp2) {
    // It speaks no TLS and only collects the client's first message, which is sent unencrypted.
    QTcpServer server;
    ASSERT_TRUE(server.listen(QHostAddress::LocalHost));
    http.Send({.address = QString("https://localhost:%1/").arg(server.serverPort())}, {});
    ASSERT_TRUE(WaitFor([&] { return server.hasPendingConnections(); }));
    QTcpSocket& connection = *server.nextPendingConnection();
    QByteArray greeting;
    // The greeting may come in pieces, so it is gathered until there is enough to judge.
    ASSERT_TRUE(WaitFor([&] { return (greeting += connection.readAll()).size() > 100; }));
    EXPECT_TRUE(greeting.startsWith('\x16')) << "that of TLS";
    // TLS lists the protocols on offer each with its length before it, so HTTP/2 would show as a
    // byte 2 followed by "h2".
    EXPECT_FALSE(greeting.contains("\x02h2"));
}

/// Anyone can make a certificate for any name; only those that an authority has signed count.
TEST_F(HttpTest, RefusesServersThatOnlyVouchForThemselves) {
    const QTemporaryDir folder;
    const QString key = folder.filePath("key.pem"), certificate = folder.filePath("certificate.pem");
    QProcess openssl;
    // Makes a key and a certificate signed with that same key. It does name localhost, so the
    // missing authority is the only thing wrong with it. With "-nodes" the key has no password and
    // can be read below.
    openssl.start("openssl",
                  {"req", "-x509", "-newkey", "rsa:2048", "-nodes", "-subj", "/CN=localhost", "-addext",
                   "subjectAltName=DNS:localhost", "-keyout", key, "-out", certificate});
    ASSERT_TRUE(openssl.waitForFinished());

    QSslConfiguration configuration = QSslConfiguration::defaultConfiguration();
    QFile keyFile(key);
    ASSERT_TRUE(keyFile.open(QFile::ReadOnly));
    configuration.setPrivateKey(QSslKey(&keyFile, QSsl::Rsa));
    configuration.setLocalCertificateChain(QSslCertificate::fromPath(certificate));

    QSslServer server;
    server.setSslConfiguration(configuration);
    ASSERT_TRUE(server.listen(QHostAddress::LocalHost));
    const HttpAnswer answer = Fetch({.address = QString("https://localhost:%1/").arg(server.serverPort())});
    EXPECT_EQ(answer.outcome, HttpAnswer::ConnectionError);
    // A failure of another kind, such as a refused connection, would give the same outcome, so the
    // text has to name the certificate.
    EXPECT_TRUE(answer.error.contains("certificate")) << answer.error.toStdString();
}

}  // namespace
