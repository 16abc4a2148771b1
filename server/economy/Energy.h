#pragma once

#include <algorithm>

#include "server/Clock.h"
#include "server/profile/Horses.h"

namespace server {

/// A horse's energy at one moment. It comes back point by point, so a horse remembers only when it is rested.
struct Energy {
    static constexpr int Most = 100;
    static constexpr qint64 TimeForPoint = 15 * Hour;  // what the game's energy bar counts with

    Energy(const Horse& horse, qint64 now) : m_timeToRest(std::max<qint64>(0, horse.restedAt - now)) {}

    int Points() const { return std::max(0, Most - int((m_timeToRest + TimeForPoint - 1) / TimeForPoint)); }
    bool IsFull() const { return m_timeToRest == 0; }
    qint64 TimeToNextPoint() const { return IsFull() ? 0 : (m_timeToRest - 1) % TimeForPoint + 1; }

    static void SetRestedAt(Database& database, int horseId, qint64 time) {
        database.Run("UPDATE horses SET rested_at = ? WHERE id = ?", {time, horseId});
    }

private:
    qint64 m_timeToRest;
};

}  // namespace server
