#pragma once

#include <QLatin1String>

/// Where the server sends its news.
namespace Trovenna::Topic {

inline constexpr QLatin1String MAINTENANCE("/topic/maintenance");
inline constexpr QLatin1String RACE_STATUS("/topic/race-status");
inline constexpr QLatin1String TOPIC_SPECIAL_RACE_STATUS("/topic/special-race-status");
inline constexpr QLatin1String TOPIC_EVENT_STATUS("/topic/event-status");
inline constexpr QLatin1String TOPIC_CURRENT_WEATHER("/topic/current-weather");
inline constexpr QLatin1String TOPIC_JACKPORT_NOTIFICATION("/topic/jackpots");
inline constexpr QLatin1String TOPIC_NEW_RECORD_NOTIFICATION("/topic/new-record");
inline constexpr QLatin1String TOPIC_GUILD_NOTIFICATION("/topic/guild");

// Followed by a race's id.
inline constexpr QLatin1String RACE_GATE("/topic/race-gate/");
inline constexpr QLatin1String LIVE_RACE("/topic/live-race/");
inline constexpr QLatin1String TOPIC_LIVE_SPECIAL_RACE("/topic/live-special-race/");
inline constexpr QLatin1String LIVE_RACE_SO_FAR("/user/topic/live-race/current-data/");

}  // namespace Trovenna::Topic
