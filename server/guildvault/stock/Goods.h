#pragma once

#include <QList>
#include <QStringList>

namespace Trovenna {
struct RaceItemRewardDetail;
}

namespace server {

/// So much of one thing that a guild's vault can keep.
struct Goods {
    enum Kind { Coin, Piece, Booster, Tickets };

    /// Their places in these lists, from 1, are their ids. Vaults are saved with them: a new one goes to the
    /// end.
    static inline const QStringList Currencies{"ORVA_NEW", "TALIN_NEW", "SEKO"};
    static inline const QStringList TicketTypes{"GOLD", "SILVER", "BRONZE"};

    Kind kind = Coin;
    int id = 0;         // of the currency, the booster kind or the ticket type; a piece's token
    double amount = 0;  // of coins to five decimals, of all else whole

    static Goods OfCoins(const QString& currency, double amount);
    static Goods OfPiece(int token) { return {Piece, token, 1}; }
    static Goods OfBoosters(int kindId, int amount) { return {Booster, kindId, double(amount)}; }
    static Goods OfTickets(const QString& type, int amount);
    /// What a race promises for one place.
    static QList<Goods> In(const Trovenna::RaceItemRewardDetail& reward);

    QString Currency() const { return Currencies.value(id - 1); }
    QString TicketType() const { return TicketTypes.value(id - 1); }

    /// Refuses what doesn't exist, and amounts that aren't above 0 or are finer than they may be.
    void Check() const;

    /// Books are kept in hundred-thousandths, so that they add up exactly.
    qint64 Units() const { return qRound64(amount * UnitsInOne); }
    static double FromUnits(qint64 units) { return double(units) / UnitsInOne; }

private:
    static constexpr double UnitsInOne = 100'000;
};

}  // namespace server
