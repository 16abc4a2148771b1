#include "server/messaging/Adverts.h"

#include "server/Clock.h"
#include "server/http/Answer.h"

namespace server {

Adverts::Adverts(Database& database) : m_database(database) {
    database.Run(
        "CREATE TABLE IF NOT EXISTS advert_duties (account_id INTEGER PRIMARY KEY REFERENCES accounts, daily INTEGER, claim INTEGER)");
    database.Run(
        "CREATE TABLE IF NOT EXISTS advert_days (account_id INTEGER REFERENCES accounts, day INTEGER, watched INTEGER, paid INTEGER, PRIMARY KEY (account_id, day))");
}

Adverts::Duties Adverts::DutiesOf(int accountId) {
    QSqlQuery row =
        m_database.Run("SELECT daily, claim FROM advert_duties WHERE account_id = ?", {accountId});
    return row.next() ? Duties{row.value(0).toBool(), row.value(1).toBool()} : Duties();
}

void Adverts::SetDuties(int accountId, Duties duties) {
    m_database.Run("REPLACE INTO advert_duties VALUES (?, ?, ?)", {accountId, duties.daily, duties.claim});
}

Adverts::Day Adverts::DayOf(int accountId, qint64 now) {
    QSqlQuery row = m_database.Run("SELECT watched, paid FROM advert_days WHERE account_id = ? AND day = ?",
                                   {accountId, now / server::Day});
    return row.next() ? Day{row.value(0).toBool(), row.value(1).toInt()} : Day();
}

void Adverts::SaveDay(int accountId, qint64 now, Day day) {
    m_database.Run("REPLACE INTO advert_days VALUES (?, ?, ?, ?)",
                   {accountId, now / server::Day, day.hasWatchedDaily, day.paid});
}

void Adverts::RequireDaily(int accountId, qint64 now) {
    if (DutiesOf(accountId).daily && !DayOf(accountId, now).hasWatchedDaily)
        throw Refusal{401, "The user hasn't actually seen any ads today"};
}

}  // namespace server
