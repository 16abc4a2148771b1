// What a push costs from the socket to the screens. The yardstick beside each is the parsing of its JSON
// alone, that of the frame and that of the body inside: the whole way should cost at most twice as much.
#include <benchmark/benchmark.h>

#include <QJsonDocument>

#include "Goal.h"
#include "api/records/RaceRecords.h"
#include "realtime/Notifications.h"
#include "realtime/TopicRouter.h"
#include "realtime/sockjs/SockJS.h"
#include "routes/HubSignals.h"
#include "support/TestGame.h"

using namespace Trovenna;

namespace {

struct Push {
    QString topic;
    QByteArray body;
};

const Push RaceStatus{
    "/topic/race-status",
    R"({"data":{"51207":{"raceId":51207,"lastStatus":"SCHEDULING","newStatus":"WAITING","cancelBy":""}}})"};
const Push RaceGate{
    "/topic/race-gate/51207",
    R"({"raceId":51207,"total":7,"horseId":3391,"raceClass":3,"userId":1207,"gate":"GATE_7","type":"JOIN"})"};
const Push GuildNews{"/topic/guild",
                     R"({"guildId":17,"nameLevel":"Gold","title":"Vault","body":"The vault is full"})"};

/// As it comes from the socket.
QString FrameOf(const Push& push) {
    const QString frame = "MESSAGE\ndestination:" + push.topic +
                          "\nsubscription:sub-3\nmessage-id:71204\ncontent-type:application/json\n\n" +
                          QString::fromUtf8(push.body) + QChar(u'\0');
    return "a[" + QString::fromLatin1(Escape::Quote(frame)) + "]";
}

void Route(const char* what, const Push& push) {
    TestGame game;
    Notifications notifications;
    Component& screen = game.Add<Component>();
    int heard = 0;
    Signals::Get<OnReloadListRunTime>().AddListener(&screen, [&](const RaceStatusDetail&) { ++heard; });

    SockJS session("http://server/stomp");
    session.Received.AddListener(
        &screen, [&](const StompFrame& frame) { RouteMessage(frame.Topic(), frame.content, notifications); });
    game.http->Last()->Answer(200, R"({"websocket":true})");
    game.sockets->last->Receive("o");

    const QString frame = FrameOf(push);
    const QByteArray frameJson = frame.sliced(1).toUtf8();
    const auto parse = [&] {
        benchmark::DoNotOptimize(QJsonDocument::fromJson(frameJson));
        benchmark::DoNotOptimize(QJsonDocument::fromJson(push.body));
    };
    const auto [routed, parsed] = bench::Race([&] { game.sockets->last->Receive(frame); }, parse);
    bench::TellTimes(what, routed, "parsing its JSON", parsed, bench::AtMost(2));
}

}  // namespace

int main() {
    Route("routing a race's status", RaceStatus);
    Route("routing a race's gate", RaceGate);
    Route("routing guild news", GuildNews);
}
