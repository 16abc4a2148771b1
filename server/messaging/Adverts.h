#pragma once

#include "server/state/Database.h"

namespace server {

/// Who must watch adverts, and what each player has watched on a UTC day.
class Adverts {
public:
    static constexpr int DailyLimit = 5;  // of adverts that pay

    struct Duties {
        bool daily = false;  // one a day, before entering a race
        bool claim = false;  // one before each claim
    };
    struct Day {
        bool hasWatchedDaily = false;
        int paid = 0;
    };

    explicit Adverts(Database& database) : m_database(database) {}

    Duties DutiesOf(int accountId);
    void SetDuties(int accountId, Duties duties);

    Day DayOf(int accountId, qint64 now);
    void SaveDay(int accountId, qint64 now, Day day);

    /// Whether the player must still watch one to go on, now or before the next claim.
    bool Owes(int accountId, qint64 now);
    /// Refuses a player who still owes today's advert, in the words that make the game show it.
    void RequireDaily(int accountId, qint64 now);

private:
    bool OwesDaily(int accountId, qint64 now);

    Database& m_database;
};

}  // namespace server
