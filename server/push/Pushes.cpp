/*
 * Turns events of the server into JSON and hands them to the broker, one topic for each kind of
 * event, with a second one for special races. Two race notices are written from records, the
 * others from JSON objects built on the spot. Nothing is stored here, and the broker decides
 * whether a message goes out at once or waits in a draft. The shape of a body differs between
 * topics, some taking a list and others a single object, so it can't be unified without changing
 * the clients.
 */
#include "server/push/Pushes.h"

#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>

#include "api/records/AccountRecords.h"
#include "api/records/RaceRecords.h"
#include "engine/data/Record.h"

namespace server {

namespace {

QByteArray Text(const QJsonObject& object) {
    return QJsonDocument(object).toJson(QJsonDocument::Compact);
}
QByteArray Text(const QJsonArray& array) {
    return QJsonDocument(array).toJson(QJsonDocument::Compact);
}

}  // namespace

// The race must already carry its new status, as the old one comes in separately.
void Pushes::StatusChanged(const Race& race, RaceStatus before, Canceller canceller) {
    // Indexed by the number of the Canceller value, so the order here must follow that enum.
    static constexpr const char* cancellers[] = {"SYSTEM", "ADMIN", "USER"};
    // The canceller is named only for a cancelled race; otherwise the field is an empty text,
    // whatever the argument says.
    const Trovenna::RaceStatusDetail change{
        race.id, NameOf(before), NameOf(race.status),
        race.status == RaceStatus::Cancel ? cancellers[int(canceller)] : ""};
    // The outer object is put together by hand because its key is the race's id: race 7 gives
    // {"data":{"7":{...}}}.
    m_broker.PublishToAll(
        race.isSpecial ? "/topic/special-race-status" : "/topic/race-status",
        "{\"data\":{\"" + QByteArray::number(race.id) + "\":" + engine::WriteRecord(change) + "}}");
}

// The count is sent as it was passed in, so the caller has to take it after the entry was added or
// removed.
void Pushes::GateChanged(const Race& race, const Entry& entry, int registered, GateChange change) {
    const Trovenna::RaceGateStatus status{.raceId = race.id,
                                          .total = registered,
                                          .horseId = entry.horseId,
                                          .raceClass = race.racingClass,
                                          .userId = entry.ownerId,
                                          .gate = NameOfGate(entry.gate),
                                          .type = change == GateChange::Entered ? "JOIN" : "CANCEL"};
    m_broker.PublishToAll("/topic/race-gate/" + QString::number(race.id), engine::WriteRecord(status));
}

void Pushes::JackpotWon(const Race& race, const Winner& winner) {
    // The topic carries a list, so even a single winner is wrapped in an array.
    m_broker.PublishToAll("/topic/jackpots", Text(QJsonArray{QJsonObject{{"horseName", winner.horse},
                                                                         {"ownerName", winner.owner},
                                                                         {"raceName", race.name}}}));
}

void Pushes::RecordSet(const Race& race, const Winner& winner, int time) {
    // Also a list of one. The class goes out by its name here, while GateChanged sends the bare
    // number.
    m_broker.PublishToAll("/topic/new-record",
                          Text(QJsonArray{QJsonObject{{"horseName", winner.horse},
                                                      {"ownerName", winner.owner},
                                                      {"raceName", race.name},
                                                      {"raceClass", NameOfClass(race.racingClass)},
                                                      {"raceField", race.field},
                                                      {"raceDistance", race.distance},
                                                      {"recordTime", time}}}));
}

void Pushes::TournamentChanged(int id, const QString& stage) {
    m_broker.PublishToAll("/topic/event-status", Text(QJsonObject{{"id", id}, {"status", stage}}));
}

void Pushes::GuildUpgraded(int guildId, const QString& guild, const QString& level) {
    m_broker.PublishToAll("/topic/guild", Text(QJsonObject{{"guildId", guildId},
                                                           {"nameLevel", level},
                                                           {"title", "Guild upgraded"},
                                                           {"body", guild + " has reached " + level + '!'}}));
}

void Pushes::WeatherChanged(const QString& weather) {
    // The weather's one text serves as both name and code.
    m_broker.PublishToAll("/topic/current-weather", Text(QJsonObject{{"name", weather}, {"code", weather}}));
}

void Pushes::Maintenance(bool on, const QStringList& exemptAddresses) {
    // Clients ignore a notice that exempts nobody.
    QStringList addresses = exemptAddresses;
    // The filler only keeps the list from being empty. It goes into a copy, so the caller's list
    // stays as it was.
    if (addresses.isEmpty()) addresses << "0x0";
    // The one switch sets all four flags, so parts can't be closed separately through this method.
    const QJsonObject flags{{"webAllPage", on}, {"webExchange", on}, {"mobile", on}, {"system", on}};
    m_broker.PublishToAll("/topic/maintenance",
                          Text(QJsonObject{{"publicAddresses", QJsonArray::fromStringList(addresses)},
                                           {"maintenance", flags}}));
}

}  // namespace server
