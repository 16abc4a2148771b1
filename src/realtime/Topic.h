#pragma once

namespace Trovenna {

/// The kinds of news that the server sends. TopicRouter.cpp has a table of them, with a row for each.
enum class Topic {
    MAINTENANCE,
    RACE_STATUS,
    TOPIC_SPECIAL_RACE_STATUS,
    TOPIC_JACKPORT_NOTIFICATION,
    TOPIC_NEW_RECORD_NOTIFICATION,
    TOPIC_GUILD_NOTIFICATION,
    TOPIC_EVENT_STATUS,
    TOPIC_CURRENT_WEATHER,

    // Every race has its own.
    RACE_GATE,
    LIVE_RACE,
    TOPIC_LIVE_SPECIAL_RACE,
    LIVE_RACE_SO_FAR,
};

}  // namespace Trovenna
