#include "realtime/TopicRouter.h"

#include <algorithm>
#include <array>
#include <ranges>

#include "api/records/AccountRecords.h"
#include "api/records/RaceRecords.h"
#include "api/records/TournamentRecords.h"
#include "api/records/WeatherRecords.h"
#include "base/RaceStatus.h"
#include "engine/data/Json.h"
#include "engine/data/Record.h"
#include "realtime/MaintenanceNotice.h"
#include "realtime/Notifications.h"
#include "realtime/Topic.h"
#include "routes/HubSignals.h"
#include "routes/RaceSignals.h"
#include "routes/SpecialRaceSignals.h"

namespace Trovenna {

namespace {

/// A member may hold its value, or a text with the value's JSON.
Json Unpacked(const Json& value) {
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
    if (status.raceId == 0) return;
    Signals::Get<OnReloadListRunTime>().Dispatch(status);
    if (status.newStatus == RaceStatus::WAITING || status.newStatus == RaceStatus::LIVE)
        Signals::Get<OnReloadRaceStreamRunTime>().Dispatch(status);
}

/// Every screen acts on every entry, and no two hundred races change at once.
void HandleRaceStatuses(const QByteArray& body, void (*tell)(const RaceStatusDetail&)) {
    constexpr qsizetype Most = 200;
    const Json entries = Unpacked(Json::Parse(body)["data"]);
    if (entries.Members().size() > Most) return;
    for (const Json::Member& entry : entries.Members() | std::views::reverse)
        tell(ReadStatus(Unpacked(entry.value)));
}

void HandleGate(const QByteArray& body) {
    const Json push = Json::Parse(body);
    const auto number = [&](const char* name) { return push[name].ToText().toInt(); };
    const RaceGateStatus gate{.raceId = number("raceId"),
                              .total = number("total"),
                              .horseId = number("horseId"),
                              .raceClass = number("raceClass"),
                              .userId = number("userId"),
                              .gate = push["gate"].ToText(),
                              .type = push["type"].ToText()};
    const auto isThere = [&](const char* name) { return push.Contains(name); };
    if (std::ranges::all_of(std::array{"raceId", "horseId", "raceClass", "userId", "gate"}, isThere))
        Signals::Get<OnReloadGateRunTime>().Dispatch(gate);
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

}  // namespace

void RouteMessage(const QString& topic, const QByteArray& body, Notifications& notifications) {
    if (topic == Topic::RACE_STATUS)
        HandleRaceStatuses(body, TellRaceStatus);
    else if (topic == Topic::TOPIC_SPECIAL_RACE_STATUS)
        HandleRaceStatuses(body, TellSpecialRaceStatus);
    else if (topic.startsWith(Topic::RACE_GATE))
        HandleGate(body);
    else if (topic == Topic::TOPIC_EVENT_STATUS)
        HandleEventStatus(body);
    else if (topic == Topic::TOPIC_CURRENT_WEATHER)
        HandleWeather(body);
    else if (topic == Topic::MAINTENANCE)
        HandleMaintenance(body);
    else if (topic == Topic::TOPIC_JACKPORT_NOTIFICATION)
        notifications.HandleTopicEvent_JackpotNotification(body);
    else if (topic == Topic::TOPIC_NEW_RECORD_NOTIFICATION)
        notifications.HandleTopicEvent_NewRecordNotification(body);
    else if (topic == Topic::TOPIC_GUILD_NOTIFICATION)
        notifications.HandleTopicEvent_GuildNotification(body);
}

}  // namespace Trovenna
