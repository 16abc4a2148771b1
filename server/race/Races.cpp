/*
 * Keeps races, their entries and the best time of each course in three database tables, and
 * answers questions about them. Whole structs go through the Table objects, while counts, joins
 * and changes of one column are SQL written out here. An entry's place doubles as its state: 0
 * while it awaits a result, above 0 once the horse has run. Statuses are compared as the enum's
 * numbers, so several queries rely on the order of RaceStatus.
 */
#include "server/race/Races.h"

#include "server/Clock.h"
#include "server/Search.h"
#include "server/state/Table.h"

namespace server {

namespace {

const Table<Race> RaceTable{"races", {"id PRIMARY KEY"}};
// The two keys let a horse enter a race once and give each gate to one horse.
const Table<Entry> EntryTable{
    "entries",
    {"race_id REFERENCES races", "horse_id REFERENCES horses", "owner_id REFERENCES accounts",
     "PRIMARY KEY (race_id, horse_id)", "UNIQUE (race_id, gate)"}};

// The first four fields are the key, so each combination of them has a single best time.
struct CourseRecord {
    QString region;
    int distance = 0;
    QString field;
    int racingClass = 0;
    BestTime best;
};
const Table<CourseRecord> RecordTable{"best_times", {"PRIMARY KEY (region, distance, field, racing_class)"}};

// A comparison yields 1 or 0, so each sum counts the entries with that place. Over no rows the
// sums are NULL, which toInt() reads as 0.
const QString Results =
    "count(*), sum(place = 1) AS first, sum(place = 2) AS second, sum(place = 3) AS third";

// The total stands at the given column and the three places follow it, so a place is also its
// offset: with column 1, second places are read from column 3.
Career ReadResults(const QSqlQuery& row, int column) {
    const auto count = [&](int place) { return row.value(column + place).toInt(); };
    return {count(0), count(1), count(2), count(3)};
}

// A column name can't be bound as a value, so it is joined into the SQL; only these two literals
// can come out.
QString RivalColumn(Races::Rivals rivals) {
    return rivals == Races::Rivals::Horses ? "horse_id" : "owner_id";
}

/// The numbers of the races whose names hold a text. The database knows no capitals but A to Z.
QStringList RacesCalled(Database& database, const QString& text) {
    QStringList ids;
    for (QSqlQuery race = database.Run("SELECT id, name FROM races"); race.next();)
        if (Holds(race.value(1).toString(), text)) ids << race.value(0).toString();
    return ids;
}

}  // namespace

// The names stand in the order of the enum and must change together with it: Live is 3 and gives
// "LIVE".
QString NameOf(RaceStatus status) {
    static constexpr std::array names{"OPEN", "SCHEDULING", "WAITING", "LIVE", "RESULT", "CLOSED", "CANCEL"};
    return names[std::size_t(status)];
}

QString NameOfClass(int racingClass) {
    return racingClass ? "Class " + QString::number(racingClass) : QString("FreeStyle");
}

QString NameOfGate(int gate) {
    return "GATE_" + QString::number(gate);
}

// A status ends when the next begins. From Live on the answer stays endAt, the last time that a
// race stores.
qint64 Race::NextStatusAt() const {
    switch (status) {
        case RaceStatus::Open:
            return schedulingAt;
        case RaceStatus::Scheduling:
            return waitingAt;
        case RaceStatus::Waiting:
            return startAt;
        default:
            return endAt;
    }
}

Races::Races(Database& database) : m_database(database) {
    database.Run("CREATE INDEX IF NOT EXISTS races_by_status ON races (status, open_at)");
    // With all that careers and leaderboards count, which grow with every race.
    database.Run("CREATE INDEX IF NOT EXISTS results_by_horse ON entries (horse_id, race_id, place)");
    database.Run("CREATE INDEX IF NOT EXISTS results_by_owner ON entries (owner_id, race_id, place)");
    // Holds only entries without a result, so it doesn't grow with the races already run.
    database.Run("CREATE INDEX IF NOT EXISTS entries_to_run ON entries (place) WHERE place = 0");
}

int Races::Add(const Race& race) {
    return RaceTable.Insert(m_database, race);
}

// Save() leaves this column out, so the mark needs a statement of its own.
void Races::MarkRecord(int raceId, int horseId) {
    m_database.Run("UPDATE races SET record_horse_id = ? WHERE id = ?", {horseId, raceId});
}

// For a guild's race all races of that guild count, whoever made them; with guild 0 only the
// author's own do. Dividing by Day and multiplying again cuts the time down to the start of its
// day.
int Races::CreatedOnDayOf(const Race& race) {
    return m_database
        .Value(
            "SELECT count(*) FROM races WHERE guild_id = ? AND (guild_id != 0 OR author_id = ?) AND region = ? AND created_at >= ?",
            {race.guildId, race.authorId, race.region, race.createdAt / Day * Day})
        .toInt();
}

// Changes to other fields, such as the prize, don't reach the database this way.
void Races::Save(const Race& race) {
    RaceTable.Update(m_database, race,
                     {"status", "open_at", "scheduling_at", "waiting_at", "start_at", "end_at"});
}

std::optional<Race> Races::Find(int id) {
    return RaceTable.First(m_database, "WHERE id = ?", {id});
}

Races::Page Races::List(const Filter& filter) {
    // Gives the WHERE clause something to hold when no filter is set.
    QStringList conditions{"TRUE"};
    QVariantList values;
    // Values are bound by position, so each condition has to bring its own at the same moment; one
    // added out of turn would shift all that follow.
    const auto require = [&](const QString& condition, const QVariantList& with = {}) {
        conditions << condition;
        values << with;
    };
    if (!filter.statuses.isEmpty()) {
        QVariantList statuses;
        for (const RaceStatus status : filter.statuses) statuses << int(status);
        require("status IN (?" + QString(", ?").repeated(statuses.size() - 1) + ")", statuses);
    }
    // The leading 0 keeps the SQL valid for an empty list: two ids give "IN (0, ?, ?)", none gives
    // "IN (0)". A list that isn't set puts no limit on the ids at all.
    if (filter.ids)
        require("id IN (0" + QString(", ?").repeated(filter.ids->size()) + ")",
                QVariantList(filter.ids->begin(), filter.ids->end()));
    if (!filter.region.isEmpty()) require("region = ?", {filter.region});
    if (!filter.name.isEmpty()) require("id IN (" + RacesCalled(m_database, filter.name).join(',') + ")");
    if (filter.racingClass) require("racing_class = ?", {*filter.racingClass});
    if (filter.isPrivate) require("(password != '') = ?", {*filter.isPrivate});
    if (filter.onlyFree) require("entry_fee = 0");
    if (filter.withoutSpecial) require("NOT is_special");
    if (filter.onlyPlayerMade) require("author_id != 0 AND guild_id = 0");
    if (filter.ownerId) require("id IN (SELECT race_id FROM entries WHERE owner_id = ?)", {filter.ownerId});
    if (filter.authorId) require("author_id = ?", {filter.authorId});
    if (filter.guildId) require("guild_id = ?", {filter.guildId});

    const QString where = "WHERE " + conditions.join(" AND ");
    // Counted before the values for ORDER BY and LIMIT are added, since this query has no
    // placeholders for them. The total therefore spans all pages.
    Page page{.total = m_database.Value("SELECT count(*) FROM races " + where, values).toInt()};
    QStringList order{"id IN (SELECT race_id FROM entries WHERE owner_id = ?) DESC"};
    values << filter.ownersFirst;
    // The first key puts finished races behind the others. The second is 0 for all unfinished
    // ones, which leaves their order to the keys below, and the start time for finished ones:
    // starts at 100 and 200 come out as 200, 100.
    if (filter.finishedLast) {
        order << "status > ?"
              << "start_at * (status > ?) DESC";
        values << int(RaceStatus::Live) << int(RaceStatus::Live);
    }
    // The id settles equal start times; without it a race could show up on two pages or on none.
    order << (filter.newestFirst ? "start_at DESC" : "start_at") << "id";
    // A page below 1 counts as the first; page 3 with a limit of 10 skips 20 races. The product is
    // 64 bits wide so that a huge page number can't overflow.
    values << filter.limit << qint64(filter.limit) * (qMax(filter.page, 1) - 1);
    page.races =
        RaceTable.Select(m_database, where + " ORDER BY " + order.join(", ") + " LIMIT ? OFFSET ?", values);
    return page;
}

QList<Race> Races::Unfinished() {
    return RaceTable.Select(m_database, "WHERE status <= ? ORDER BY start_at, id", {int(RaceStatus::Live)});
}

// Two times are on the same day if division by Day gives the same whole number.
QList<Race> Races::SpecialRacesOfDay(qint64 time) {
    return RaceTable.Select(m_database, "WHERE is_special AND start_at / ? = ? ORDER BY start_at, id",
                            {Day, time / Day});
}

qint64 Races::LastStart() {
    constexpr qint64 LongNotice = Hour;  // such races stand beside the calendar, as do those of players
    return m_database
        .Value("SELECT max(start_at) FROM races WHERE author_id = 0 AND start_at - open_at < ?", {LongNotice})
        .toLongLong();
}

void Races::AddEntry(const Entry& entry) {
    EntryTable.Insert(m_database, entry);
}

// Stats and outfit stay as LineUp() stored them, so the same run can be worked out again later.
void Races::SaveEntry(const Entry& entry) {
    EntryTable.Update(m_database, entry, {"place", "time", "prize", "experience"});
}

void Races::RemoveEntry(int raceId, int horseId) {
    m_database.Run("DELETE FROM entries WHERE race_id = ? AND horse_id = ?", {raceId, horseId});
}

// Copies what the race needs from the horses, so later changes to a horse don't touch it. This
// must come before the run is first worked out, as RaceRuns keeps that by race id.
void Races::LineUp(int raceId) {
    m_database.Run(
        "UPDATE entries SET (stats, outfit) = (SELECT stats, outfit FROM horses WHERE id = horse_id) WHERE race_id = ?",
        {raceId});
}

bool Races::IsEntered(int horseId) {
    return m_database.Value("SELECT 1 FROM entries WHERE horse_id = ? AND place = 0", {horseId}).isValid();
}

// The status alone would also match races that are over; place = 0 rules out entries that have
// their result.
bool Races::IsLinedUp(int horseId) {
    return m_database
        .Value(
            "SELECT 1 FROM entries JOIN races ON id = race_id WHERE horse_id = ? AND place = 0 AND status > ?",
            {horseId, int(RaceStatus::Open)})
        .isValid();
}

bool Races::IsAtCourse(int horseId) {
    return m_database
        .Value("SELECT 1 FROM entries JOIN races ON id = race_id WHERE horse_id = ? AND status IN (?, ?)",
               {horseId, int(RaceStatus::Waiting), int(RaceStatus::Live)})
        .isValid();
}

// The order matters beyond display: in RaceRun all horses draw from one generator in turn, so
// another order would give another race.
QList<Entry> Races::Entries(int raceId) {
    return EntryTable.Select(m_database, "WHERE race_id = ? ORDER BY gate", {raceId});
}

// Entries of cancelled races have place -1 and drop out along with those still to be run.
QList<Entry> Races::Past(int horseId, int most) {
    return EntryTable.Select(
        m_database,
        "JOIN races ON id = race_id WHERE horse_id = ? AND place > 0 ORDER BY start_at DESC, id DESC LIMIT ?",
        {horseId, most});
}

int Races::NormalRacesRunBy(int accountId) {
    return m_database
        .Value(
            "SELECT count(*) FROM entries JOIN races ON race_id = id WHERE owner_id = ? AND place > 0 AND NOT is_special AND guild_id = 0",
            {accountId})
        .toInt();
}

// The comparison is strict, so a race's own start time as the limit leaves that race out.
Career Races::CareerOf(Rivals rivals, int id, qint64 before) {
    QSqlQuery row =
        m_database.Run("SELECT " + Results + " FROM entries JOIN races ON race_id = id WHERE place > 0 AND " +
                           RivalColumn(rivals) + " = ? AND start_at < ?",
                       {id, before});
    // A count without GROUP BY yields one row even when nothing matches.
    row.next();
    return ReadResults(row, 0);
}

// With since at 0 the first placeholder is true and the start times no longer matter. Whoever has
// no finished race gets no row.
QList<Races::Standing> Races::Standings(Rivals rivals, qint64 since) {
    QSqlQuery row = m_database.Run(
        "SELECT " + RivalColumn(rivals) + ", " + Results +
            " FROM entries WHERE place > 0 AND (? OR race_id IN (SELECT id FROM races WHERE start_at >= ?)) GROUP BY 1 ORDER BY first DESC, second DESC, third DESC, 1",
        {since == 0, since});
    QList<Standing> standings;
    while (row.next()) standings.append({row.value(0).toInt(), ReadResults(row, 1)});
    return standings;
}

std::optional<BestTime> Races::Best(const Race& race) {
    const auto held =
        RecordTable.First(m_database, "WHERE region = ? AND distance = ? AND field = ? AND racing_class = ?",
                          {race.region, race.distance, race.field, race.racingClass});
    return held ? std::optional(held->best) : std::nullopt;
}

// Overwrites whatever is held without comparing times; RaceResults::Announce() does that
// beforehand.
void Races::SaveBest(const Race& race, const BestTime& best) {
    RecordTable.Replace(m_database, {race.region, race.distance, race.field, race.racingClass, best});
}

}  // namespace server
