/*
 * Turns a player's or guild's wish for a race into a Race and the moment it stops taking horses.
 * The first broken rule throws a Refusal with code 400, and nothing is stored here. Four readers
 * fill the same Race one after another, and their order matters: the money is checked against the
 * gate limits, and the opening time against the creation time.
 */
#include "server/hub/RaceOrder.h"

#include <QDateTime>
#include <QRegularExpression>

#include "engine/data/Decimal.h"
#include "server/Clock.h"
#include "server/account/Accounts.h"
#include "server/account/Names.h"
#include "server/http/Answer.h"

namespace server {

namespace {

using engine::Decimal;
using Trovenna::CreateRaceSettings;

void Require(bool holds, const char* message) {
    if (!holds) throw Refusal{400, message};
}

// Gives milliseconds since the epoch, and 0 for a text that is missing or no ISO date, so callers
// test for 0.
qint64 TimeOf(const std::optional<QString>& text) {
    const QDateTime time = QDateTime::fromString(text.value_or(""), Qt::ISODateWithMs);
    return time.isValid() ? time.toMSecsSinceEpoch() : 0;
}

// The pattern has to cover the whole text: CLASS_12 doesn't pass as CLASS_1.
bool Matches(const QString& text, const QString& pattern) {
    return QRegularExpression(QRegularExpression::anchoredPattern(pattern)).match(text).hasMatch();
}

void ReadTrack(const CreateRaceSettings& wish, Race& race) {
    race.name = wish.name.value_or("");
    race.region = race.course = wish.course.value_or("");
    race.field = wish.field_type.value_or("");
    race.distance = wish.distance;
    const QString racingClass = wish.race_class.value_or("");
    // CLASS_3 gives 3. FREE_STYLE ends in a letter, which toInt turns into 0, the number of free
    // style.
    race.racingClass = racingClass.right(1).toInt();
    Require(!race.name.trimmed().isEmpty() && Matches(racingClass, "CLASS_[1-7]|FREE_STYLE") &&
                Matches(race.field, "DIRT|TURF") && race.distance >= 1000 && race.distance <= 3200 &&
                race.distance % 200 == 0,
            "Race name, class name, field name, distance are required.");
    Require(!race.name.contains("  "), "Race name can not contain two space characters or more");
    // Counted in code points, so a letter that takes two UTF-16 units counts once.
    Require(race.name.toUcs4().size() <= 60 && Matches(race.name, QString("(%1| )+").arg(NameCharacter)),
            "A race's name has up to 60 letters, digits and spaces.");
    RequireReadable(race.name);

    if (!wish.conditions_request) return;
    const auto& on = *wish.conditions_request;
    // The order must follow the numbers of Factor, as the position in this list becomes the
    // factor.
    const bool counts[] = {on.field,     on.distance, on.weather, on.characteristic,
                           on.attribute, on.doping,   on.armor,   on.skin};
    for (std::size_t i = 0; i < std::size(counts); ++i)
        if (!counts[i]) race.SwitchOff(Factor(i));
}

void ReadGates(const CreateRaceSettings& wish, Race& race) {
    race.minGate = wish.min_gate;
    race.maxGate = wish.max_gate;
    race.password = wish.password.value_or("");
    Require(race.minGate <= race.maxGate, "Max Horse must be greater than or equal to Min Horse");
    Require(race.minGate >= 2 && race.maxGate <= 12, "A race has 2 to 12 horses.");
    Require(Matches(race.password, R"(([\p{L}\p{Nd}]{5,10})?)"),
            "Password must be 5-10 characters long and only contain alphanumeric");
}

void ReadMoney(const CreateRaceSettings& wish, Race& race) {
    race.entryFee = CoinsOf(wish.entry_fee);  // as purses will pay it
    Require(race.entryFee >= 0, "An amount can't be negative.");
    // Place p lies at index p - 1. ReadGates must have limited maxGate before this.
    race.prizes.resize(race.maxGate);
    for (const Trovenna::PrizeInfo& prize : wish.prize.value_or(QList<Trovenna::PrizeInfo>())) {
        Require(prize.value >= 0, "An amount can't be negative.");
        // Skipped before its place is checked, so a zero for place 12 passes in a race of 8.
        if (prize.value == 0) continue;
        Require(prize.position >= 1 && prize.position <= race.maxGate,
                "There is a prize for a place too many.");
        race.prizes[prize.position - 1] = Decimal::FromDouble(prize.value).Round(5).ToDouble();
    }
    // Summed from the rounded places and not from the wish, so a place named twice counts once,
    // with its last amount.
    Decimal total;
    for (const double prize : race.prizes) total += Decimal::FromDouble(prize);
    race.prize = total.ToDouble();
    if (race.entryFee == 0) return;
    Require(total > 0, "Prize pool cannot be empty");
    // The smallest allowed field has to cover the prizes: a fee of 10 and 4 horses allow 40 at
    // most.
    Require(total <= Decimal::FromDouble(race.entryFee) * race.minGate,
            "The total prize must be less than or equal to the total entry fees");
}

/// Gives the moment at which the race takes no more horses.
qint64 ReadTimes(const CreateRaceSettings& wish, Race& race) {
    // A missing or past opening time becomes the creation time.
    race.openAt = qMax(race.createdAt, TimeOf(wish.race_open_at));
    if (wish.start_type == "DEFAULT") {
        race.startType = StartType::WhenFull;
        return race.openAt + Day;
    }
    if (wish.start_type == "START_AFTER_OPEN") {
        race.startType = StartType::AfterOpen;
        Require(wish.finished_after > 0, "Race Close At must not be empty");
        return race.openAt + wish.finished_after * Minute;
    }
    // Unknown start types also get here and are refused by the next check.
    const qint64 closesAt = TimeOf(wish.finished_at);
    Require(wish.start_type == "START_AT" && closesAt > 0, "Race Close At must not be empty");
    // Tests the wish itself, since race.openAt has already fallen back to the creation time.
    Require(TimeOf(wish.race_open_at) > 0, "Race Open At must not be empty");
    Require(closesAt > race.openAt, "Race Close At must be greater than Race Open At");
    return closesAt;
}

}  // namespace

RaceOrder ReadRaceOrder(const CreateRaceSettings& wish, int authorId, qint64 now) {
    Race race;
    race.authorId = authorId;
    race.createdAt = now;
    ReadTrack(wish, race);
    ReadGates(wish, race);
    ReadMoney(wish, race);
    const qint64 closesAt = ReadTimes(wish, race);
    return {race, closesAt};
}

}  // namespace server
