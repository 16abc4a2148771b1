#pragma once

#include "api/records/RaceRecords.h"
#include "server/Game.h"

namespace server {

/// Shows players, guilds and horses in the records that many answers share.
class Cards {
public:
    explicit Cards(Game& game) : m_game(game) {}

    Trovenna::User User(const Account& account) const;
    Trovenna::Owner Owner(const Account& account) const;
    Trovenna::Guild GuildOf(const Account& account) const;
    static Trovenna::HorseBloodLine BloodLine(int id);
    static Trovenna::Career CareerOf(const Career& career);

    QString Avatar(const Horse& horse) const;

    static Trovenna::RaceConditionsInfo Conditions(const Race& race);
    static QList<Trovenna::JackpotRaceInfo> Jackpots(const Race& race);
    Trovenna::RaceAuthorUser Author(const Race& race) const;
    Trovenna::GuildCreateRaceDescriptionInfo Host(const Race& race) const;

    /// How its keeper holds it: OWNER, LENDING or GUILD.
    static QString OwnStatusOf(const Horse& horse);
    static QList<Trovenna::HorseAbility> AbilitiesOf(const Horse& horse, const Training& training);

    /// What all may know: that a horse is doped, but not with what. `time` is when the horse is seen: of
    /// later races its career knows nothing.
    Trovenna::HorseDetailData Detail(const Horse& horse, qint64 time = Races::AnyTime) const;
    // In a race a horse belongs to the player for whom it runs, also when it has another keeper since.
    Trovenna::Horse InGate(const Entry& entry, qint64 time = Races::AnyTime) const;
    Trovenna::HorseDetailData InRace(const Horse& horse, int playerId, qint64 time = Races::AnyTime) const;

    /// With its boosters too, if the horse is this player's, rented by them, or in their guild's farm.
    Trovenna::HorseDetailData ShownTo(const Account& player, const Horse& horse) const {
        return ShownTo(player, horse, Detail(horse));
    }
    Trovenna::HorseDetailData ShownTo(const Account& player, const Horse& horse,
                                      Trovenna::HorseDetailData card) const;

private:
    Game& m_game;
};

}  // namespace server
