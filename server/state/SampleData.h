#pragma once

#include "server/state/State.h"

namespace server {

/// The people, guilds and horses that a new state begins with.
class SampleData {
public:
    // Who a newcomer signs in as.
    static constexpr auto Email = "ana@trovenna.example";
    static constexpr auto Password = "race-day";

    static constexpr auto BroadcastEmail = "broadcast@trovenna.example";  // the only one on the white list

    static void Fill(State& state, qint64 now);
};

}  // namespace server
