/*
 * Ties each topic to its address, to whether every connection subscribes to it, and to the
 * function that acts on its messages. RouteMessage finds the row by address and calls its handler,
 * which reads the JSON and then sends a signal, fills a notification queue, passes a live frame to
 * the race's receiver or applies maintenance. AddressOf uses a topic's number as the index of its
 * row, so the order of the table matters and is checked at compile time.
 */
#include "realtime/TopicRouter.h"

#include <algorithm>
#include <array>
#include <ranges>
#include <type_traits>

#include "api/records/AccountRecords.h"
#include "api/records/RaceRecords.h"
#include "api/records/TournamentRecords.h"
#include "api/records/WeatherRecords.h"
#include "base/RaceStatus.h"
#include "engine/data/EnumNames.h"
#include "engine/data/Json.h"
#include "engine/data/Record.h"
#include "realtime/MaintenanceNotice.h"
#include "realtime/Notifications.h"
#include "realtime/StompWebSocketManager.h"
#include "routes/HubSignals.h"
#include "routes/RaceSignals.h"
#include "routes/SpecialRaceSignals.h"

namespace Trovenna {

namespace {

/// A member may hold its value, or a text with the value's JSON.
Json Unpacked(const Json& value) {
    // Both {"data": [{"raceId": 7}]} and {"data": "[{\"raceId\": 7}]"} give the same list. One
    // call takes off one layer of text, so the list and each entry in it need a call of their own.
    return value.IsText() ? Json::Parse(value.ToText().toUtf8()) : value;
}

RaceStatusDetail ReadStatus(const Json& entry) {
    RaceStatusDetail status;
    status.raceId = int(entry["raceId"].ToLong());
    status.lastStatus = entry["lastStatus"].ToText();
    status.newStatus = entry["newStatus"].ToText();
    status.cancelBy = entry["cancelBy"].ToText();
    return status;
}

void TellSpecialRaceStatus(const RaceStatusDetail& status) {
    Signals::Get<OnLoadSpecialRaceStatusRealTime>().Dispatch(status);
}

void TellRaceStatus(const RaceStatusDetail& status) {
    // An entry for race 0 names no race and is dropped. For the others the list hears first, and
    // the stream only when the race is now waiting or live.
    if (status.raceId == 0) return;
    Signals::Get<OnReloadListRunTime>().Dispatch(status);
    if (status.newStatus == RaceStatus::WAITING || status.newStatus == RaceStatus::LIVE)
        Signals::Get<OnReloadRaceStreamRunTime>().Dispatch(status);
}

/// Every screen acts on every entry, and no two hundred races change at once.
template <void (*Tell)(const RaceStatusDetail&)>
void HandleRaceStatuses(const QByteArray& body) {
    constexpr qsizetype Most = 200;
    const Json entries = Unpacked(Json::Parse(body)["data"]);
    // A longer list is dropped whole, not cut: 200 entries are all told, 201 do nothing.
    if (entries.Members().size() > Most) return;
    // The entry that stands last in the message is told first.
    for (const Json::Member& entry : entries.Members() | std::views::reverse)
        Tell(ReadStatus(Unpacked(entry.value)));
}

void HandleGate(const QByteArray& body) {
    const Json push = Json::Parse(body);
    // A text that isn't a number gives 0, which the check of raceId below takes as no race.
    const auto number = [&](const char* name) { return push[name].ToText().toInt(); };
    const RaceGateStatus gate{.raceId = number("raceId"),
                              .total = number("total"),
                              .horseId = number("horseId"),
                              .raceClass = number("raceClass"),
                              .userId = number("userId"),
                              .gate = push["gate"].ToText(),
                              .type = push["type"].ToText()};
    const auto isThere = [&](const char* name) { return push.Contains(name); };
    // Total and type may be missing. Without one of these five the gate isn't told, but the list
    // below may still be.
    if (std::ranges::all_of(std::array{"raceId", "horseId", "raceClass", "userId", "gate"}, isThere))
        Signals::Get<OnReloadGateRunTime>().Dispatch(gate);
    // The list gets a default status, not the gate's race, so its listeners can't tell from it
    // which race has changed.
    if (gate.raceId != 0) Signals::Get<OnReloadListRunTime>().Dispatch({});
}

void HandleEventStatus(const QByteArray& body) {
    const auto event = ReadRecord<TournamentStatusDataRealTime>(body);
    if (!event.status.isEmpty()) Signals::Get<OnLoadTournamentStatusRealTime>().Dispatch(event);
}

void HandleWeather(const QByteArray& body) {
    if (WeatherRecord weather; TryReadRecord(body, weather))
        Signals::Get<OnUpdateWeatherRealTimeSignal>().Dispatch(weather);
}

void HandleMaintenance(const QByteArray& body) {
    const auto notice = ReadRecord<MaintenanceDtoRes>(body);
    if (!notice.publicAddresses.isEmpty()) ApplyMaintenance(notice);
}

void HandleLiveFrame(const QByteArray& body) {
    // Without a receiver the frame is dropped; nothing keeps it for a race scene that opens later.
    if (StompWebSocketManager* receiver = StompWebSocketManager::Instance()) receiver->UpdateMessage(body);
}

// The table

enum class Subscribed { ALWAYS, WHEN_ASKED };
using enum Subscribed;

/// Acts on a message: a function of its own, or one of the notifications.
template <auto Handle>
void By(const QByteArray& body, Notifications& notifications) {
    // The choice must fall at compile time: a member pointer can't be called like a plain
    // function, so the other branch wouldn't compile for it.
    if constexpr (std::is_member_pointer_v<decltype(Handle)>)
        (notifications.*Handle)(body);
    else
        Handle(body);
}

/// No row compiles without one.
struct Handler {
    using Function = void (*)(const QByteArray& body, Notifications& notifications);
    // Declaring this takes away the default constructor, so a row can't leave its handler out. It
    // isn't explicit, which lets a row name By<...> directly.
    constexpr Handler(Function function) : function(function) {}
    Function function;
};

struct Row {
    Topic topic;
    const char* address;  // ends with "/" where a race's id follows
    Subscribed subscribed;
    Handler handler;
};

constexpr Row Rows[] = {
    {Topic::MAINTENANCE, "/topic/maintenance", ALWAYS, By<HandleMaintenance>},
    {Topic::RACE_STATUS, "/topic/race-status", ALWAYS, By<HandleRaceStatuses<TellRaceStatus>>},
    {Topic::TOPIC_SPECIAL_RACE_STATUS, "/topic/special-race-status", ALWAYS,
     By<HandleRaceStatuses<TellSpecialRaceStatus>>},
    {Topic::TOPIC_JACKPORT_NOTIFICATION, "/topic/jackpots", ALWAYS,
     By<&Notifications::HandleTopicEvent_JackpotNotification>},
    {Topic::TOPIC_NEW_RECORD_NOTIFICATION, "/topic/new-record", ALWAYS,
     By<&Notifications::HandleTopicEvent_NewRecordNotification>},
    {Topic::TOPIC_GUILD_NOTIFICATION, "/topic/guild", ALWAYS,
     By<&Notifications::HandleTopicEvent_GuildNotification>},
    {Topic::TOPIC_EVENT_STATUS, "/topic/event-status", WHEN_ASKED, By<HandleEventStatus>},
    {Topic::TOPIC_CURRENT_WEATHER, "/topic/current-weather", WHEN_ASKED, By<HandleWeather>},
    {Topic::RACE_GATE, "/topic/race-gate/", WHEN_ASKED, By<HandleGate>},
    {Topic::LIVE_RACE, "/topic/live-race/", WHEN_ASKED, By<HandleLiveFrame>},
    {Topic::TOPIC_LIVE_SPECIAL_RACE, "/topic/live-special-race/", WHEN_ASKED, By<HandleLiveFrame>},
    {Topic::LIVE_RACE_SO_FAR, "/user/topic/live-race/current-data/", WHEN_ASKED, By<HandleLiveFrame>},
};

consteval bool HaveAllTopics() {
    // A row left out in the middle shifts those after it and fails here. One left out at the end
    // shifts nothing, so only the count below finds it.
    for (std::size_t i = 0; i < std::size(Rows); ++i)
        if (Rows[i].topic != Topic(i)) return false;
    return std::size(Rows) == EnumSize<Topic>();
}
static_assert(HaveAllTopics(), "Every topic has its row here, in the order of Topic.h.");

}  // namespace

QString AddressOf(Topic topic, const QString& raceId) {
    // LIVE_RACE with "42" gives "/topic/live-race/42". Without an id the bare prefix is left, by
    // which OnCloseRace finds the gates of all races.
    return Rows[int(topic)].address + raceId;
}

QStringList AddressesOfEveryConnection() {
    QStringList addresses;
    for (const Row& row : Rows)
        if (row.subscribed == ALWAYS) addresses << row.address;
    return addresses;
}

void RouteMessage(const QString& address, const QByteArray& body, Notifications& notifications) {
    for (const Row& row : Rows) {
        const QLatin1String own(row.address);
        // "/topic/race-gate/7" matches its row by the prefix, "/topic/race-status" only as a
        // whole. No prefix in the table begins another row's address, so a message reaches one
        // handler at most though the loop runs on; an unknown address reaches none.
        if (own.endsWith(u'/') ? address.startsWith(own) : address == own)
            row.handler.function(body, notifications);
    }
}

}  // namespace Trovenna
