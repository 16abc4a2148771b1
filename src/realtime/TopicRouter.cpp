#include "realtime/TopicRouter.h"

#include <ranges>

#include "api/records/AccountRecords.h"
#include "api/records/RaceRecords.h"
#include "api/records/TournamentRecords.h"
#include "api/records/WeatherRecords.h"
#include "engine/data/Json.h"
#include "engine/data/Record.h"
#include "farm/SpecialRaceSignals.h"
#include "hub/HubSignals.h"
#include "race/RaceSignals.h"
#include "realtime/MaintenanceNotice.h"
#include "realtime/Notifications.h"
#include "realtime/Topic.h"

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

void TellRaceStatus(const RaceStatusDetail& status) {
    if (status.raceId == 0) return;
    Signals::Get<OnReloadListRunTime>().Dispatch(status);
    if (status.newStatus == "WAITING" || status.newStatus == "LIVE")
        Signals::Get<OnReloadRaceStreamRunTime>().Dispatch(status);
}

void HandleRaceStatuses(const QString& topic, const Json& statuses) {
    for (const Json::Member& entry : statuses.Members() | std::views::reverse) {
        const RaceStatusDetail status = ReadStatus(Unpacked(entry.value));
        if (topic == Topic::TOPIC_SPECIAL_RACE_STATUS)
            Signals::Get<OnLoadSpecialRaceStatusRealTime>().Dispatch(status);
        else
            TellRaceStatus(status);
    }
}

bool IsGate(const Json& message) {
    for (const char* key : {"raceId", "horseId", "raceClass", "userId", "gate"})
        if (!message.Contains(key)) return false;
    return true;
}

void HandleEventStatus(const QByteArray& body) {
    const auto event = ReadRecord<TournamentStatusDataRealTime>(body);
    if (!event.status.isEmpty()) Signals::Get<OnLoadTournamentStatusRealTime>().Dispatch(event);
}

void HandleWeather(const QByteArray& body) {
    if (WeatherRecord weather; TryReadRecord(body, weather))
        Signals::Get<OnUpdateWeatherRealTimeSignal>().Dispatch(weather);
}

void HandleOther(const QString& topic, const QByteArray& body) {
    const Json message = Json::Parse(body);
    if (message.Contains("data"))
        HandleRaceStatuses(topic, Unpacked(message["data"]));
    else if (IsGate(message))
        Signals::Get<OnReloadGateRunTime>().Dispatch(ReadRecord<RaceGateStatus>(body));

    if (!message["publicAddresses"].Elements().isEmpty())
        ApplyMaintenance(ReadRecord<MaintenanceDtoRes>(body));
    if (message["raceId"].ToLong() != 0) Signals::Get<OnReloadListRunTime>().Dispatch({});
}

}  // namespace

void RouteMessage(const QString& topic, const QByteArray& body, Notifications& notifications) {
    if (topic == Topic::TOPIC_EVENT_STATUS)
        HandleEventStatus(body);
    else if (topic == Topic::TOPIC_CURRENT_WEATHER)
        HandleWeather(body);
    else if (topic == Topic::TOPIC_JACKPORT_NOTIFICATION)
        for (const auto& notice : ReadRecord<QList<JackpotRaceRewardNofData>>(body) | std::views::reverse)
            notifications.UpdateJackpotNotificationQueue(notice);
    else if (topic == Topic::TOPIC_NEW_RECORD_NOTIFICATION)
        for (const auto& notice : ReadRecord<QList<NewRecordNofData>>(body) | std::views::reverse)
            notifications.UpdateNewRecordNotificationQueue(notice);
    else if (topic == Topic::TOPIC_GUILD_NOTIFICATION)
        notifications.UpdateGuildQueue(ReadRecord<GuildNofData>(body));
    else
        HandleOther(topic, body);
}

}  // namespace Trovenna
