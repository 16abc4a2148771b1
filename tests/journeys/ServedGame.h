#pragma once

#include <QEventLoop>
#include <QTimer>
#include <QUrlQuery>

#include "engine/device/qt/QtHttp.h"
#include "engine/device/qt/QtWebSocket.h"
#include "server/ServerFixture.h"
#include "support/TestGame.h"

/// A game on a clock of the test's, connected to a real server over the real network.
class ServedGame : public ServerFixture {
protected:
    ServedGame() {
        // The test's own HTTP is kept, for the game's clock looks after it.
        m_testHttp = std::exchange(game.world.device.http, std::make_unique<Http>(*this));
        game.world.device.sockets = std::make_unique<Sockets>(*this);
    }

    /// Lets game and server live on until something is so, or for some time. Each frame takes a millisecond,
    /// for the network is real.
    template <class Condition>
    bool PlayUntil(Condition condition, double seconds = 120, double frame = 1.0 / 60) {
        for (const double end = game.time->sinceStart + seconds; game.time->sinceStart < end;) {
            QEventLoop network;
            QTimer::singleShot(1, &network, &QEventLoop::quit);
            network.exec();
            if (condition()) return true;
            game.Frame(frame);
            Pass(frame);
        }
        return false;
    }
    void Play(double seconds, double frame = 1.0 / 60) {
        PlayUntil([] { return false; }, seconds, frame);
    }

    /// Waits until the game opens the wallet, decides there as the owner of `address`, and comes back.
    void DecideInWallet(const QString& address, const QString& decision = "approve") {
        ASSERT_TRUE(PlayUntil([&] { return !game.phone->opened.isEmpty(); }, 200, 0.05));
        const QUrlQuery asked{QUrl(game.phone->opened.takeLast())};
        const QJsonObject order{{"action", asked.queryItemValue("action")},
                                {"data", asked.queryItemValue("data", QUrl::FullyDecoded)},
                                {"address", address},
                                {"decision", decision}};
        const Reply reply = Call("POST", "/wallet/decide", QJsonDocument(order).toJson());
        game.Background(5);
        game.phone->clipboard = reply.Json()["answer"].toString();
    }

    /// The server does what the next request to this path asks it to do, and the game never hears of it.
    void LoseAnswerTo(const QString& pathEnd) { m_lost = pathEnd; }

    TestGame game;

private:
    bool Loses(const engine::HttpRequest& request) {
        const bool isIt =
            !m_lost.isEmpty() && request.method != "GET" && QUrl(request.address).path().endsWith(m_lost);
        if (isIt) m_lost.clear();
        return isIt;
    }
    /// The game looks for its server where its settings say; the test's has any port.
    QString Lead(QString address) const {
        return address.replace("127.0.0.1:8080", "127.0.0.1:" + QString::number(server->Port()));
    }

    struct Http : engine::QtHttp {
        explicit Http(ServedGame& test) : test(test) {}
        std::shared_ptr<engine::HttpCall> Send(const engine::HttpRequest& request,
                                               Callback callback) override {
            engine::HttpRequest led = request;
            led.address = test.Lead(led.address);
            if (test.Loses(led))
                callback = [callback](const engine::HttpAnswer&) { callback(engine::HttpAnswer()); };
            return QtHttp::Send(led, std::move(callback));
        }
        ServedGame& test;
    };
    struct Socket : engine::QtWebSocket {
        explicit Socket(const ServedGame& test) : test(test) {}
        void Open(const QString& address) override { QtWebSocket::Open(test.Lead(address)); }
        const ServedGame& test;
    };
    struct Sockets : engine::WebSockets {
        explicit Sockets(const ServedGame& test) : test(test) {}
        std::unique_ptr<engine::WebSocket> Create() override { return std::make_unique<Socket>(test); }
        const ServedGame& test;
    };

    std::unique_ptr<engine::Http> m_testHttp;
    QString m_lost;
};
