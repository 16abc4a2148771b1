/*
 * Stores which adverts an account must watch and what it has watched, one row per account for the
 * duties and one per account and day for the rest. A missing row reads as the defaults, so a new
 * account owes nothing and has watched nothing. Saving replaces the whole row: to change one
 * field, read the record, alter it and save it, all with the same day in mind.
 */
#include "server/messaging/Adverts.h"

#include "server/Clock.h"
#include "server/http/Answer.h"
#include "server/state/Table.h"

namespace server {

namespace {

struct AdvertDuties {
    int accountId = 0;
    Adverts::Duties duties;
};
const Table<AdvertDuties> DutyTable{"advert_duties", {"account_id PRIMARY KEY REFERENCES accounts"}};

struct AdvertDay {
    int accountId = 0;
    qint64 day = 0;  // since 1970
    Adverts::Day watched;
};
const Table<AdvertDay> DayTable{"advert_days",
                                {"account_id REFERENCES accounts", "PRIMARY KEY (account_id, day)"}};

}  // namespace

Adverts::Duties Adverts::DutiesOf(int accountId) {
    return DutyTable.First(m_database, "WHERE account_id = ?", {accountId}).value_or(AdvertDuties()).duties;
}

void Adverts::SetDuties(int accountId, Duties duties) {
    DutyTable.Replace(m_database, {accountId, duties});
}

Adverts::Day Adverts::DayOf(int accountId, qint64 now) {
    // The division drops the time of day, so a new day starts with an empty record and nothing has
    // to be reset. The prefix is needed because plain Day means the struct in here.
    return DayTable.First(m_database, "WHERE account_id = ? AND day = ?", {accountId, now / server::Day})
        .value_or(AdvertDay())
        .watched;
}

void Adverts::SaveDay(int accountId, qint64 now, Day day) {
    DayTable.Replace(m_database, {accountId, now / server::Day, day});
}

bool Adverts::Owes(int accountId, qint64 now) {
    // The claim duty counts whatever has been watched; the daily one ends with the day's advert.
    return DutiesOf(accountId).claim || OwesDaily(accountId, now);
}

bool Adverts::OwesDaily(int accountId, qint64 now) {
    return DutiesOf(accountId).daily && !DayOf(accountId, now).hasWatchedDaily;
}

void Adverts::RequireDaily(int accountId, qint64 now) {
    if (OwesDaily(accountId, now)) throw Refusal{401, "The user hasn't actually seen any ads today"};
}

}  // namespace server
