/*
 * Keeps horses and their training in two tables and answers lookups on them. Writes are split by
 * purpose: Save, Train, Move and Rename touch different columns, so a stale copy of a horse can't
 * overwrite what another of them has stored, apart from level and experience, which Save and Train
 * share. An entry with place 0 stands for a race still to be finished, and Move and FreeBots both
 * go by it.
 */
#include "server/profile/Horses.h"

#include "server/http/Answer.h"
#include "server/state/Table.h"

namespace server {

namespace {

const Table<Horse> HorseTable{"horses", {"id PRIMARY KEY", "owner_id REFERENCES accounts"}};

// Adds the key to Training, which doesn't know its horse.
struct TrainedHorse {
    int horseId = 0;
    Training training;
};
const Table<TrainedHorse> TrainingTable{"trainings", {"horse_id PRIMARY KEY REFERENCES horses"}};

}  // namespace

Career& Career::operator+=(const Career& other) {
    races += other.races;
    first += other.first;
    second += other.second;
    third += other.third;
    return *this;
}

QString RankOf(int stat) {
    QString name;
    // The last rank reached wins, so Ranks must rise: 74 gives B and 75 gives A. A negative stat
    // reaches none and gets an empty name.
    for (const Rank& rank : Ranks)
        if (stat >= rank.from) name = rank.name;
    return name;
}

Horses::Horses(Database& database) : m_database(database) {
    database.Run("CREATE INDEX IF NOT EXISTS horses_by_owner ON horses (owner_id)");
}

int Horses::Add(const Horse& horse) {
    return HorseTable.Insert(m_database, horse);
}

void Horses::Save(const Horse& horse) {
    // Other changes made to `horse`, such as its stats, are not stored by this call.
    HorseTable.Update(m_database, horse, {"level", "experience", "points"});
}

void Horses::Move(int id, const QString& farm, int renterId) {
    // A return is a move to the same farm with no renter; it skips the check below, so a rental
    // can end while the horse still has a race to run. An unknown id makes value() throw.
    const bool comesBack = renterId == 0 && Find(id).value().farm == farm;
    if (!comesBack &&
        m_database.Value("SELECT 1 FROM entries WHERE horse_id = ? AND place = 0", {id}).isValid())
        throw Refusal{400, "This horse is in a race."};
    m_database.Run("UPDATE horses SET farm = ?, renter_id = ? WHERE id = ?", {farm, renterId, id});
}

std::optional<Horse> Horses::Find(int id) {
    return HorseTable.First(m_database, "WHERE id = ?", {id});
}

QList<Horse> Horses::OwnedBy(int accountId) {
    return HorseTable.Select(m_database, "WHERE owner_id = ? ORDER BY id", {accountId});
}

QList<Horse> Horses::OwnedOrRentedBy(int accountId) {
    // The one account is compared with both columns, so a horse that its owner has rented out
    // appears in the lists of both players.
    return HorseTable.Select(m_database, "WHERE ? IN (owner_id, renter_id) ORDER BY id", {accountId});
}

Training Horses::TrainingOf(int horseId) {
    // A horse without a row gets an empty training, so callers need no case for untrained horses.
    return TrainingTable.First(m_database, "WHERE horse_id = ?", {horseId}).value_or(TrainedHorse()).training;
}

void Horses::Train(const Horse& horse, const Training& training) {
    // Both writes belong together: points moved in the training show up in the stats, and one
    // without the other would break that sum.
    TrainingTable.Replace(m_database, {horse.id, training});
    HorseTable.Update(m_database, horse, {"stats", "level", "experience"});
}

void Horses::Rename(int horseId, const QString& name) {
    m_database.Run("UPDATE horses SET name = ? WHERE id = ?", {name, horseId});
}

bool Horses::IsNameTaken(const QString& name) {
    return m_database.Value("SELECT 1 FROM horses WHERE name = ? COLLATE NOCASE", {name}).isValid();
}

QList<Horse> Horses::FreeBots(int racingClass) {
    // The class is bound twice, once to test for 0, which lets any class pass, and once to
    // compare. An empty farm leaves out horses that are lent or held elsewhere.
    return HorseTable.Select(
        m_database,
        "WHERE owner_id IN (SELECT id FROM accounts WHERE is_bot) AND (? = 0 OR racing_class = ?) AND farm = '' AND id NOT IN (SELECT horse_id FROM entries WHERE place = 0)",
        {racingClass, racingClass});
}

}  // namespace server
