/*
 * Declares one method for each kind of notice, so that callers pass game data and need to know
 * neither topics nor JSON.
 */
#pragma once

#include <QStringList>

#include "server/push/StompBroker.h"
#include "server/race/Races.h"

namespace server {

/// Everything that the server tells its clients unasked, each in the form that its topic promises.
class Pushes {
public:
    explicit Pushes(StompBroker& broker) : m_broker(broker) {}

    enum class GateChange { Entered, Left };
    struct Winner {
        // Both are names as shown to players, not ids; they go into the message unchanged.
        QString horse, owner;
    };

    void StatusChanged(const Race& race, RaceStatus before, Canceller canceller = Canceller::System);
    void GateChanged(const Race& race, const Entry& entry, int registered, GateChange change);
    void JackpotWon(const Race& race, const Winner& winner);
    void RecordSet(const Race& race, const Winner& winner, int time);
    void TournamentChanged(int id, const QString& stage);
    void GuildUpgraded(int guildId, const QString& guild, const QString& level);
    void WeatherChanged(const QString& weather);
    void Maintenance(bool on, const QStringList& exemptAddresses);

private:
    // Held by reference, so the broker has to outlive this object.
    StompBroker& m_broker;
};

}  // namespace server
